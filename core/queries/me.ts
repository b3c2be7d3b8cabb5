import { queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { api } from "../api/api"
import { looseText } from "./readableList"

const MeSchema = v.looseObject({ name: looseText, school: looseText, avatarUrl: looseText })

/** The member's own account record. */
export type Me = v.InferOutput<typeof MeSchema>

export const meQuery = () =>
  queryOptions({ queryKey: ["me"], queryFn: async () => v.parse(MeSchema, await api("/api/me")) })
