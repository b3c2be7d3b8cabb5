import * as v from "valibot"
import { looseNumber, looseText } from "./readableList"
import { serverQuery } from "./serverQuery"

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
  portraitPct: looseNumber,
})

/** The member's own profile, as others see it. */
export type OwnProfile = v.InferOutput<typeof OwnProfileSchema>

export const ownProfileQuery = () =>
  serverQuery({ key: ["profile", "me"], path: "/api/profile/me", schema: OwnProfileSchema })
