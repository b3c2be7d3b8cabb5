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

/** How a member stands in lists and suggestions. */
export const memberCard = ({ id, name, avatarUrl, school, grade, company, role, tags }: Member) => ({
  id,
  name,
  initials: initialsOf(name),
  avatarUrl: avatarUrl || null,
  school,
  grade,
  company,
  role,
  tags,
})
