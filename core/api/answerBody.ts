import { parseJson } from "../json"

const announcesJson = (response: Response) =>
  response.headers.get("Content-Type")?.includes("application/json") === true

/**
 * The value of an answer in JSON, or undefined. Fails when the connection is lost within the body: a browser's `fetch`
 * fails by itself then, while the phone's hands over the part that has come as if it were whole.
 */
export async function readJson(response: Response): Promise<unknown> {
  const value = parseJson(await response.text())
  if (value === undefined && announcesJson(response)) throw new Error("The answer broke off")
  return value
}

/** Parsed where it is announced as JSON, else the text. Fails as `readJson` does. */
export const readJsonOrText = (response: Response): Promise<unknown> =>
  announcesJson(response) ? readJson(response) : response.text()
