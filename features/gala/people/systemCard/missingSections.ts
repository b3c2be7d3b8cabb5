/*
 * Finds the gaps in a profile by running a fixed list of checks and keeping the sections that
 * fail. List order is result order, and CardDetails relies on it for its buttons and for where the
 * editor opens.
 */
import type { ProfileView } from "@/core/queries/ownProfile"
import { hasUsableName } from "@/ui/selfDiscoverable"

/** What the service writes for a school that isn't set. */
const NO_SCHOOL = "—"

export const schoolOf = ({ school }: ProfileView): string => (school === NO_SCHOOL ? "" : school)

/** By their names in the card editor, the most telling first. */
const SECTIONS = [
  { section: "basics", label: "missingName", isFilled: ({ name }: ProfileView) => hasUsableName(name) },
  { section: "avatar", label: "missingAvatar", isFilled: ({ avatarUrl }: ProfileView) => avatarUrl },
  {
    section: "school",
    label: "missingSchool",
    // Needs both: a school without a grade is still a gap.
    isFilled: (profile: ProfileView) => schoolOf(profile) && profile.grade,
  },
  {
    section: "company",
    label: "missingCompany",
    // Either one is enough, so only a profile with neither lacks this section.
    isFilled: ({ role, company }: ProfileView) => role || company,
  },
  { section: "tags", label: "missingTags", isFilled: ({ tags }: ProfileView) => tags.length > 0 },
  { section: "bio", label: "missingBio", isFilled: ({ bio }: ProfileView) => bio.trim() },
] as const

export const galaSystemProfileMissing = (profile: ProfileView) =>
  SECTIONS.filter(({ isFilled }) => !isFilled(profile))
