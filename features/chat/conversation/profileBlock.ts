import { isRecord, parseJson } from "@/core/json"
import { USER_KINDS, type UserKind } from "@/core/queries/portraitPct"

const FIRST_BLOCK = /<save_profile>([\s\S]*?)<\/save_profile>/
const ALL_BLOCKS = /<save_profile>[\s\S]*?<\/save_profile>/g

export type ProfileChange = { role?: string; company?: string; tags?: string[]; kind?: UserKind }

const textOf = (value: unknown) => (typeof value === "string" && value !== "" ? value : undefined)

const isUserKind = (value: unknown): value is UserKind => USER_KINDS.some((kind) => kind === value)

/**
 * The assistant may end a reply with what it has learnt about the member. Gives the reply without that block and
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
    shownText: reply.replace(ALL_BLOCKS, "").trim(),
    change: {
      ...(role && { role }),
      ...(company && { company }),
      ...(tags && { tags }),
      ...(isUserKind(kind) && { kind }),
    },
  }
}
