import { queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { api } from "../api/api"
import { looseText } from "./readableList"

const tags = v.fallback(v.array(v.string()), [])

const OwnProfileSchema = v.looseObject({
  name: looseText,
  avatarUrl: looseText,
  company: looseText,
  role: looseText,
  bio: looseText,
  tags,
  /** Those of the tags that came from persona tests. */
  probeTags: tags,
  portraitPct: v.fallback(v.number(), 0),
})

/** The member's own profile, as others see it. */
export type OwnProfile = v.InferOutput<typeof OwnProfileSchema>

export const ownProfileQuery = () =>
  queryOptions({
    queryKey: ["profile", "me"],
    queryFn: async () => v.parse(OwnProfileSchema, await api("/api/profile/me")),
  })
