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

/** How a list calls a member whom its reader doesn't know yet. */
export const maskedName = ({ name }: Member) => `${firstCharacter(name) || "船"}**`

/**
 * All that is told of the card of a member who goes without their name. A search by class or city would find them, and so
 * would one by a school in words of their own.
 */
export const schoolOfNameless = ({ school }: Member): string =>
  SCHOOLS.find((known) => school.includes(known)) ?? ""

/** How a text calls a member whom its reader may know. */
export const nameOf = ({ members }: Community, memberId: string) => members.get(memberId)?.name || "一位同学"
