import { cutText } from "@/core/cutText"
import { onOneLine } from "@/core/textLine"

/** The parameters of a route or of an address. */
export type Parameters = Readonly<Record<string, unknown>>

/** A parameter's text, the first one where it was given several times; "" for anything else. */
export function firstText(value: unknown): string {
  const first: unknown = Array.isArray(value) ? value[0] : value
  return typeof first === "string" ? first : ""
}

export const withoutWeb = (path: string): string => path.replace(/^\/web(?=\/|$)/, "")

export const withoutEndSlash = (path: string): string => path.replace(/\/+$/, "") || "/"

export type Address = { path: string; parameters: Record<string, string> }

/** What an address of the service asks the app for. The first of several equal parameters counts. */
export const readAddress = ({ pathname, searchParams }: URL): Address => ({
  path: withoutEndSlash(withoutWeb(pathname)),
  parameters: Object.fromEntries([...searchParams].reverse()),
})

// biome-ignore lint/suspicious/noControlCharactersInRegex: they are what must go.
const INVISIBLE = /[\x00-\x1f\x7f-\x9f\u202a-\u202e\u2066-\u2069]/g

/** A stranger's text, fit for one line: nothing invisible in it, single blanks, at most `units` long. */
export const cleanLine = (text: string, units: number): string =>
  cutText(onOneLine(text.replace(INVISIBLE, " ")), units)

/** The same for a text that other members may see: what was invisible doesn't even leave a blank. */
export const publicText = (text: string, units: number): string =>
  cleanLine(text.replace(INVISIBLE, ""), units)
