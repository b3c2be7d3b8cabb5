import * as v from "valibot"
import { ownValue } from "../ownValue"
import type { Campus } from "./expeditionArchive"
import { looseText } from "./recordFields"

/** The service has two names for the second campus. */
const CAMPUS_BY_NAME: Readonly<Record<string, Campus>> = { zur: "zur", dod: "dod", pku: "dod" }

export const campusNamed = (name: unknown): Campus | undefined =>
  typeof name === "string" ? ownValue(CAMPUS_BY_NAME, name) : undefined

/** The campus of a record, always under the same name. A word that names none stays as it came. */
export const campusText = v.pipe(
  looseText,
  v.transform((name): string => campusNamed(name) ?? name),
)
