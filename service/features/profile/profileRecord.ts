/*
 * Builds a profile as one flat object: fields taken from the member first, then whatever the
 * features contribute through their `profileFields` hook. Owner and visitor are told apart by
 * object identity, so both arguments must be the community's own member objects, not copies.
 */
import type { ProfileView } from "@/core/queries/ownProfile"
import type { Community } from "../../community"
import type { FeatureHooks } from "../../featureHooks"
import { allTagsOf, type Member, portraitPct } from "../../members/member"
import { isoTime } from "../../time"

/** The app reads a field that is left out as empty. */
export type ProfileRecord = Partial<ProfileView>

type Gatherer = { community: Community; features: readonly FeatureHooks[] }

/** A member's card, with what every feature adds to it for this viewer. */
export function profileRecord(
  { community, features }: Gatherer,
  member: Member,
  viewer: Member | undefined,
): ProfileRecord {
  const card: ProfileRecord = {
    id: member.id,
    name: member.name,
    nickname: member.nickname,
    englishName: member.englishName,
    school: member.school || "—",
    grade: member.grade,
    city: member.city,
    role: member.role,
    company: member.company,
    bio: member.bio,
    tags: member === viewer ? allTagsOf(member) : member.tags,
    avatarUrl: member.avatarUrl,
    litDims: Object.keys(member.portraitDimKeys),
    dimKeys: member.portraitDimKeys,
    portraitPct: portraitPct(member),
    kind: member.kind,
    voyage: member.voyage ? { k: member.voyage.k, customText: member.voyage.customText } : undefined,
    memberNo: member.memberNo,
    joinedAt: isoTime(member.joinedAt),
    ...(member === viewer ? { tone: "self", email: member.email } : { tone: "member" }),
  }
  // Object.assign skips undefined, so a feature without the hook adds nothing. On a shared key the
  // later feature wins over earlier ones and over the card itself, which makes the order of
  // `features` matter.
  return Object.assign(
    card,
    ...features.map(({ profileFields }) => profileFields?.(community, member, viewer)),
  )
}
