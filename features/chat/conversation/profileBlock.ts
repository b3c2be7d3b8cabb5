import { isRecord, parseJson } from "@/core/json"
import { USER_KINDS, type UserKind } from "@/core/queries/portraitPct"

const FIRST_BLOCK = /<save_profile>([\s\S]*?)<\/save_profile>/
const ALL_BLOCKS = /<save_profile>[\s\S]*?<\/save_profile>/g
/** Its end is still to come, or was lost. Where words follow the mark, they only speak of it. */
const UNFINISHED_BLOCK = /<save_profile>\s*(\{(?![\s\S]*<\/save_profile>)[\s\S]*)?$/
/** Such as "<save_pro", which the next piece may complete. */
const BEGUN_MARK = /<s?a?v?e?_?p?r?o?f?i?l?e?$/

export type ProfileChange = { role?: string; company?: string; tags?: string[]; kind?: UserKind }

const textOf = (value: unknown) => (typeof value === "string" && value !== "" ? value : undefined)

const isUserKind = (value: unknown): value is UserKind => USER_KINDS.some((kind) => kind === value)

/** A reply for another use than to be shown here. */
export const withoutBlocks = (reply: string): string =>
  reply.replace(ALL_BLOCKS, "").replace(UNFINISHED_BLOCK, "").trim()

/**
 * The assistant may put what it has learnt about the member into a reply. Gives the reply without that block and
 * what to save, or undefined when there is no block worth acting on.
 */
export function readProfileBlock(reply: string): { shownText: string; change: ProfileChange } | undefined {
  const block = parseJson(FIRST_BLOCK.exec(reply)?.[1])
  if (!isRecord(block)) return undefined
  const role = textOf(block.role)
  const company = textOf(block.company)
  const isTagList =
    Array.isArray(block.tags) && block.tags.length > 0 && block.tags.every((tag) => typeof tag === "string")
  const tags: string[] | undefined = isTagList ? (block.tags as string[]) : undefined
  const kind = textOf(block.kind)
  const namesKind = kind !== undefined && kind !== "null"
  if (!role && !company && !tags && !namesKind) return undefined
  return {
    shownText: withoutBlocks(reply),
    change: {
      ...(role && { role }),
      ...(company && { company }),
      ...(tags && { tags }),
      ...(isUserKind(kind) && { kind }),
    },
  }
}

/** What the member reads of a reply; empty where that would be blanks. */
export function wordsOf(reply: string): string {
  const words = readProfileBlock(reply)?.shownText ?? reply.replace(UNFINISHED_BLOCK, "")
  return words.trim() && words
}

/** The same while the reply is still growing. */
export const wordsSoFar = (reply: string): string => wordsOf(reply.replace(BEGUN_MARK, ""))
