/*
 * Serves one endpoint that groups the members visible to the asker by year, school, company or
 * city. Without `by` it returns the size of each bucket together with the asker's own class; with
 * `by` and `value` it returns one page of a bucket. Both forms use the same bucket functions, so a
 * key from the first answer works as `value` in the second.
 */
import { ownValue } from "@/core/ownValue"
import type { CohortFacet, CohortOverview, CohortPage, MyCohort } from "@/core/queries/cohorts"
import type { Feature } from "../../feature"
import { memberRouter, refusal } from "../../http/context"
import type { Member } from "../../members/member"
import { visibleTo } from "../safety/blocks"
import { crowd } from "./crowd"

const PAGE_SIZE = 30

/**
 * A grade of "2019 · 本科" gives "2019"; one that does not start with four digits gives the empty
 * string, which counts as no year.
 */
const yearOf = ({ grade }: Member) => grade.match(/^\d{4}/)?.[0] ?? ""

const BUCKET_OF = {
  grade: yearOf,
  school: ({ school }: Member) => school,
  company: ({ company }: Member) => company,
  city: ({ city }: Member) => city,
}

/** The fullest bucket first. */
function facetsOf(members: Member[], bucketOf: (member: Member) => string): CohortFacet[] {
  const counts = new Map<string, number>()
  // Members with an empty field are left out, so there is no nameless bucket.
  for (const key of members.map(bucketOf)) if (key) counts.set(key, (counts.get(key) ?? 0) + 1)
  return [...counts].map(([key, count]) => ({ key, count })).sort((one, other) => other.count - one.count)
}

/** There are no admission rosters here: each class has a made-up size that stays the same. */
const rosterSizeOf = (year: string) => 120 + (Number(year) % 7) * 6

/**
 * Counts over everybody it is given, the member included, so blocks do not alter the size of the
 * class. Without a year there is no class, hence null.
 */
function cohortOf(member: Member, everybody: Iterable<Member>): MyCohort | null {
  const year = yearOf(member)
  if (!year) return null
  const onBoard = [...everybody].filter(
    (other) => other.school === member.school && yearOf(other) === year,
  ).length
  const rosterTotal = rosterSizeOf(year)
  const label = `${member.school} ${year} 级`.trim()
  // For 2019 the roster is 120 + 3 * 6 = 138, so 40 on board leave a gap of 98. More members than
  // the roster holds give 0, not a negative gap.
  return { label, rosterTotal, onBoard, gap: Math.max(0, rosterTotal - onBoard) }
}

const router = memberRouter()

router.get("/api/cohorts", (c) => {
  const { member, community } = c.var
  const { by, value, offset = "0" } = c.req.query()
  const others = visibleTo(member, community).filter(({ id, name }) => name && id !== member.id)

  if (by === undefined) {
    const facets = {
      grades: facetsOf(others, yearOf).sort((one, other) => other.key.localeCompare(one.key)),
      schools: facetsOf(others, BUCKET_OF.school),
      companies: facetsOf(others, BUCKET_OF.company),
      cities: facetsOf(others, BUCKET_OF.city),
    }
    return c.json({ facets, myCohort: cohortOf(member, community.members.values()) } satisfies CohortOverview)
  }

  const bucketOf = ownValue(BUCKET_OF, by)
  // Digits only, so that -1 or 1.5 never reaches `slice`. An offset of 60 takes places 60 to 89 in
  // the order of member numbers, and one past the end gives an empty page, not a refusal.
  if (!bucketOf || !value || !/^\d+$/.test(offset)) throw refusal(400, "没有这一组")
  const items = others
    .filter((other) => bucketOf(other) === value)
    .sort((one, other) => one.memberNo - other.memberNo)
    .slice(Number(offset), Number(offset) + PAGE_SIZE)
    .map(({ id, name, memberNo, grade, company, role, city }) => ({
      userId: id,
      name,
      memberNo,
      grade,
      subtitle: company || role,
      city,
    }))
  return c.json({ items } satisfies CohortPage)
})

export const cohorts: Feature = { endpoints: [router], scenes: { crowd: { steps: [crowd] } } }
