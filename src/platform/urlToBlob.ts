import { File } from "expo-file-system";

/** A file of the phone's, such as a picked picture or a recording, for sending. */
// oxlint-disable-next-line typescript/require-await -- A browser needs time to read it.
export async function urlToBlob(address: string): Promise<Blob> {
  const file = new File(address);
  if (!file.exists) throw new Error("The file is gone");
  return file;
}
