import { randomUUID } from "node:crypto"
import type { GlowPoolCandidate } from "@/features/glow/model/candidate"
import { GLOW_BASELINE_TEST_IDS } from "@/features/persona/glowBaselineTests"
import { personaFromKey } from "@/features/persona/personaTests"
import { type Community, defineState } from "../../community"
import type { Member } from "../../members/member"
import { visibleTo } from "../safety/blocks"

const ARCHETYPES_SHOWN = 3

/**
 * By member id. Not the stand-ins of anonymous posts: a returned light tells whose signature this is, and would tell
 * the author of those posts with it.
 */
export const signatureIds = defineState(() => new Map<string, string>())

export function signatureIdOf(community: Community, memberId: string): string {
  const id = signatureIds(community).get(memberId) ?? randomUUID()
  signatureIds(community).set(memberId, id)
  return id
}

export const hasBaseline = ({ portraitDimKeys }: Member) =>
  GLOW_BASELINE_TEST_IDS.every((id) => Object.hasOwn(portraitDimKeys, id))

export const isInPool = (member: Member) => member.glowMatchingActive === true && hasBaseline(member)

/** The others in the pool whom the viewer may come across. */
export const poolSeenBy = (viewer: Member, community: Community) =>
  visibleTo(viewer, community).filter((member) => member.id !== viewer.id && isInPool(member))

/**
 * The rarest results first, since the first one gives the card its headline. The social test's is left out: the app has
 * no story for most of its titles.
 */
function archetypesOf({ members }: Community, { portraitDimKeys }: Member): string[] {
  const everybody = [...members.values()]
  return Object.entries(portraitDimKeys)
    .filter(([test]) => test !== "social")
    .map(([test, key]) => ({
      title: personaFromKey(test, key)?.title ?? key,
      holders: everybody.filter((member) => member.portraitDimKeys[test] === key).length,
    }))
    .sort((one, other) => one.holders - other.holders)
    .slice(0, ARCHETYPES_SHOWN)
    .map(({ title }) => title)
}

function signatureOf(community: Community, member: Member, viewer: Member): GlowPoolCandidate {
  const results = Object.entries(member.portraitDimKeys)
  return {
    id: signatureIdOf(community, member.id),
    school: member.school,
    archetypes: archetypesOf(community, member),
    matchedCount: results.filter(([test, key]) => viewer.portraitDimKeys[test] === key).length,
    dimCount: results.length,
  }
}

/** All that the viewer learns of these members, the best match first. */
export const signaturesOf = (community: Community, members: Member[], viewer: Member) =>
  members
    .map((member) => signatureOf(community, member, viewer))
    .sort((one, other) => other.matchedCount - one.matchedCount)
