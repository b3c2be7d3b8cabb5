type OwnRecord = {
  name?: string | null
  role?: string | null
  company?: string | null
  tags?: unknown
  probeTags?: unknown
  shadow?: boolean
}

const countOf = (list: unknown) => (Array.isArray(list) ? list.length : 0)

/** An e-mail address in place of a name tells nobody who the member is. */
export const hasUsableName = (name: string | null | undefined): boolean => !!name && !name.includes("@")

/** The tags that the member wrote, without those that came from persona tests. */
const selfAuthoredTagCount = (tags: unknown, probeTags: unknown): number =>
  Math.max(0, countOf(tags) - countOf(probeTags))

/** Whether the member's card says enough for others to find them. */
export function isSelfDiscoverable(profile: OwnRecord | null | undefined): boolean {
  if (!profile || !hasUsableName(profile.name)) return false
  const { role, company, tags, probeTags } = profile
  return !!role?.trim() || !!company?.trim() || selfAuthoredTagCount(tags, probeTags) > 0
}

/** Whether a search finds the member now: in shadow nobody does, whatever their card says. */
export const isFoundBySearch = (profile: OwnRecord | null | undefined): boolean =>
  isSelfDiscoverable(profile) && !profile?.shadow
