import type { MemberCard } from "@/core/queries/members"
import type { Member } from "./member"

/** What a small avatar square shows. */
const initialsOf = (name: string) =>
  /^[A-Za-z]/.test(name)
    ? name
        .split(/\s+/)
        .map((word) => word.charAt(0).toUpperCase())
        .join("")
        .slice(0, 2)
    : name.charAt(0)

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
