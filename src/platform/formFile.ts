interface FileName {
  name: string;
  type: string;
}

/** A file of the phone's as a part of a form, which a phone sends by its address. */
// oxlint-disable-next-line typescript/require-await -- A browser needs time to read it.
export async function formFile(uri: string, { name, type }: FileName): Promise<Blob> {
  return { uri, name, type } as unknown as Blob;
}
