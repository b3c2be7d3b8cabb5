/*
 * Builds the query for the member's bio; one schema gives both the check and the type.
 */
import * as v from "valibot"
import { statedText } from "./recordFields"
import { serverQuery } from "./serverQuery"

const BioSchema = v.object({ bio: statedText })

/** The member's own introduction. */
export type Bio = v.InferOutput<typeof BioSchema>

export const bioQuery = () =>
  serverQuery({ key: ["bio"], path: "/api/bio", schema: BioSchema, keptOnDevice: true })
