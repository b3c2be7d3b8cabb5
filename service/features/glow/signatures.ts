import type { GlowPoolCandidate } from "@/features/glow/model/candidate"
import { GLOW_BASELINE_TEST_IDS } from "@/features/persona/glowBaselineTests"
import { personaFromKey } from "@/features/persona/personaTests"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { schoolsOfNameless } from "../../members/memberCard"
import { idForViewer } from "../safety/standIns"

const MOST_ARCHETYPES = 2

/** So many members, at least, fit what a signature shows: their profiles show the same results under their names. */
const LEAST_FITTING = 3

/** A returned light tells its sender whose signature this is, and must tell nobody else who holds the same one. */
export const signatureIdOf = (memberId: string, viewerId: string) => idForViewer("glow", viewerId, memberId)

export const hasBaseline = ({ portraitDimKeys }: Member) =>
  GLOW_BASELINE_TEST_IDS.every((id) => Object.hasOwn(portraitDimKeys, id))

export const isInPool = (member: Member) => member.glowMatchingActive === true && hasBaseline(member)

/** The others in the pool, also across a block and in shadow: a signature that left with a name would tell whose it was. */
export const poolSeenBy = (viewer: Member, { members }: Community) =>
  [...members.values()].filter((member) => member !== viewer && isInPool(member))

/** A figure that enough of the members reach. */
const reachedByEnough = (figures: number[]) =>
  figures.sort((one, other) => other - one)[LEAST_FITTING - 1] ?? 0

/**
 * Two results at most, the commonest first, and figures that are no higher than those of enough others who fit. The
 * social test's result is left out: the app has no story for most of its titles.
 */
function signatureOf(community: Community, member: Member, viewer: Member): GlowPoolCandidate {
  const { portraitDimKeys } = member
  const schoolOf = schoolsOfNameless(community)
  const school = schoolOf(member)
  const hasSame = (test: string) => (other: Member) => other.portraitDimKeys[test] === portraitDimKeys[test]
  const everybody = [...community.members.values()]
  let fitting = everybody.filter((one) => schoolOf(one) === school && one !== viewer && hasBaseline(one))
  const tests = Object.keys(portraitDimKeys)
    .filter((test) => test !== "social")
    .sort()
    .map((test) => ({ test, count: fitting.filter(hasSame(test)).length }))
    .sort((one, other) => other.count - one.count)

  const archetypes: string[] = []
  for (const { test } of tests) {
    const holders = fitting.filter(hasSame(test))
    if (archetypes.length === MOST_ARCHETYPES || holders.length < LEAST_FITTING) continue
    fitting = holders
    const key = portraitDimKeys[test] ?? ""
    archetypes.push(personaFromKey(test, key)?.title ?? key)
  }

  const testsOf = (one: Member) => Object.entries(one.portraitDimKeys)
  const matchesOf = (one: Member) =>
    testsOf(one).filter(([test, key]) => viewer.portraitDimKeys[test] === key).length
  const dimCount = Math.min(
    testsOf(member).length,
    reachedByEnough(fitting.map((one) => testsOf(one).length)),
  )
  fitting = fitting.filter((one) => testsOf(one).length >= dimCount)
  const matchedCount = Math.min(matchesOf(member), reachedByEnough(fitting.map(matchesOf)))
  return { id: signatureIdOf(member.id, viewer.id), school, archetypes, matchedCount, dimCount }
}

/**
 * All that the viewer learns of these members, the best match first. Equal ones stand by their random ids: in the order
 * of the members' own numbers, neighbours would tell of each other.
 */
export const signaturesOf = (community: Community, members: Member[], viewer: Member) =>
  members
    .map((member) => signatureOf(community, member, viewer))
    .sort((one, other) => other.matchedCount - one.matchedCount || one.id.localeCompare(other.id))
