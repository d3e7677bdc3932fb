import { environment } from "../environment";

/** The local platform plays the identity service and its providers for a browser app. */
export async function askIdentity<Answer>(path: string, fields?: object) {
  const response = await fetch(
    `${environment.serverUrl}/identity/${path}`,
    fields && {
      method: "POST",
      headers: { "Content-Type": "application/json" },
      body: JSON.stringify(fields),
    },
  );
  const answer = (await response.json()) as Answer & { message?: string };
  if (!response.ok) throw new Error(answer.message);
  return answer;
}
