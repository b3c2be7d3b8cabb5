import * as v from "valibot"
import { looseText } from "./queries/recordFields"

export const EXTRACTION_SOURCES = ["image", "pdf", "ppt", "url", "text"] as const
export type ExtractionSource = (typeof EXTRACTION_SOURCES)[number]

export const ExtractedFieldsSchema = v.object({
  name: looseText,
  nickname: looseText,
  englishName: looseText,
  school: looseText,
  /** The class year alone. */
  grade: looseText,
  program: looseText,
  city: looseText,
  company: looseText,
  role: looseText,
  tags: v.nullish(v.array(v.string()), []),
  bio: looseText,
})

/** What the service has found about the member in their material; empty where it found nothing. */
export type ExtractedFields = v.InferOutput<typeof ExtractedFieldsSchema>
