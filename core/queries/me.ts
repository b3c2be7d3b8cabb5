import * as v from "valibot"
import { looseText } from "./readableList"
import { serverQuery } from "./serverQuery"

const MeSchema = v.looseObject({ name: looseText, school: looseText, avatarUrl: looseText })

/** The member's own account record. */
export type Me = v.InferOutput<typeof MeSchema>

export const meQuery = () => serverQuery({ key: ["me"], path: "/api/me", schema: MeSchema })
