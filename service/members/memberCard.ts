import { SCHOOLS } from "@/core/cardFields"
import type { MemberCard } from "@/core/queries/members"
import type { Community } from "../community"
import type { Member } from "./member"

/** Not `charAt`, which would cut a rare character such as 𠮷 in half. */
const firstCharacter = (word: string) => [...word][0] ?? ""

/** What a small avatar square shows. */
const initialsOf = (name: string) =>
  /^[A-Za-z]/.test(name)
    ? name
        .split(/\s+/)
        .slice(0, 2)
        .map((word) => firstCharacter(word).toUpperCase())
        .join("")
    : firstCharacter(name)

/** A member as lists and suggestions show them. */
export const memberCard = ({
  id,
  name,
  avatarUrl,
  school,
  grade,
  company,
  role,
  tags,
}: Member): MemberCard => ({
  id,
  name,
  initials: initialsOf(name),
  avatarUrl,
  school,
  grade,
  company,
  role,
  tags,
})

const masked = (character: string) => `${character || "船"}**`

/** How a short list calls a member whom its reader knows. */
export const abbreviatedName = ({ name }: Member) => masked(firstCharacter(name))

const knownSchool = ({ school }: Member): string => SCHOOLS.find((known) => school.includes(known)) ?? ""

function hasAtLeast(count: number, { members }: Community, isMeant: (member: Member) => boolean): boolean {
  let found = 0
  for (const member of members.values()) if (isMeant(member) && ++found === count) return true
  return false
}

const LEAST_NAMESAKES = 3

/** How a list calls a member whom its reader doesn't know yet: by a rare first character, a search would find them. */
export function maskedName(community: Community, member: Member): string {
  const [first, school] = [firstCharacter(member.name), knownSchool(member)]
  const isShared = hasAtLeast(
    LEAST_NAMESAKES,
    community,
    (other) => firstCharacter(other.name) === first && knownSchool(other) === school,
  )
  return masked(isShared ? first : "")
}

const LEAST_OF_A_SCHOOL = 4

/**
 * All that is told of the card of a member who goes without their name. A search by class or city would find them, and so
 * would one by a school in words of their own. While one of the schools has only a few members, nothing is told of anybody.
 */
export function schoolsOfNameless(community: Community): (member: Member) => string {
  const areMany = SCHOOLS.every((school) =>
    hasAtLeast(LEAST_OF_A_SCHOOL, community, (member) => knownSchool(member) === school),
  )
  return areMany ? knownSchool : () => ""
}

/** How a text calls a member whom its reader may know. */
export const nameOf = ({ members }: Community, memberId: string) => members.get(memberId)?.name || "一位同学"
