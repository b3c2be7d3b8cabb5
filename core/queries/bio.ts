import * as v from "valibot"
import { looseText } from "./readableList"
import { serverQuery } from "./serverQuery"

const BioSchema = v.object({ bio: looseText })

/** The member's own introduction. */
export type Bio = v.InferOutput<typeof BioSchema>

export const bioQuery = () => serverQuery({ key: ["bio"], path: "/api/bio", schema: BioSchema })
