import * as v from "valibot"
import { readRecord } from "../json"
import { filledText, looseText, numberOrNull, readableList } from "../queries/recordFields"
import type { ChatMatches } from "./messages"

const PersonSchema = v.object({
  id: filledText,
  name: looseText,
  initials: looseText,
  avatarUrl: looseText,
  school: looseText,
  grade: looseText,
  company: looseText,
  role: looseText,
  tags: v.fallback(readableList(v.string()), []),
  /** Normally 0 to 100; null for a person whom the service hasn't scored. */
  score: numberOrNull,
  reasons: v.fallback(readableList(v.object({ kind: looseText, text: v.string() })), []),
})

/** Somebody whom the assistant suggests, with every gap of the record filled. */
export type Person = v.InferOutput<typeof PersonSchema>

/** The people of a reply that has just arrived come unchecked; whoever can't be invited is left out. */
export const readPeople = ({ items }: ChatMatches): Person[] =>
  readRecord(readableList(PersonSchema), items) ?? []
