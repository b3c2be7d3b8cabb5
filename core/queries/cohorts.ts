import * as v from "valibot"
import { looseNumber, looseText, numberOrNull, readableList } from "./recordFields"
import { pagedQuery, serverQuery } from "./serverQuery"

const COHORT_PAGE_SIZE = 30

const FacetSchema = v.object({ key: v.string(), count: looseNumber })
const facets = readableList(FacetSchema)

const MyCohortSchema = v.object({
  label: looseText,
  /** People on the class's published admission roster. */
  rosterTotal: numberOrNull,
  onBoard: numberOrNull,
  /** Classmates not yet aboard, as the service counts them. */
  gap: numberOrNull,
})

const OverviewSchema = v.object({
  facets: v.nullish(v.object({ grades: facets, schools: facets, companies: facets, cities: facets })),
  myCohort: v.nullish(MyCohortSchema, null),
})

const MemberSchema = v.object({
  userId: v.string(),
  name: looseText,
  memberNo: v.fallback(v.union([v.number(), v.string()]), 0),
  grade: looseText,
  subtitle: looseText,
  city: looseText,
})

const PageSchema = v.object({ items: readableList(MemberSchema) })

/** A bucket of members: a class year, a school, a company or a city. */
export type CohortFacet = v.InferOutput<typeof FacetSchema>
/** How far the member's own class has come aboard. */
export type MyCohort = v.InferOutput<typeof MyCohortSchema>
export type CohortOverview = v.InferOutput<typeof OverviewSchema>
export type CohortMember = v.InferOutput<typeof MemberSchema>
export type CohortPage = v.InferOutput<typeof PageSchema>
export type CohortKind = "grade" | "school" | "company" | "city"

/** The overview and every bucket, for a refresh. */
export const ALL_COHORTS = { queryKey: ["cohorts"] }

export const cohortOverviewQuery = () =>
  serverQuery({
    key: ["cohorts", "facets"],
    path: "/api/cohorts",
    schema: OverviewSchema,
    staleTime: 60_000,
    keptOnDevice: true,
  })

/** The members of one bucket. Only a full page has another after it. */
export const cohortMembersQuery = (by: CohortKind, value: string) =>
  pagedQuery({
    key: ["cohorts", "browse", by, value],
    path: (offset) => `/api/cohorts?by=${by}&value=${encodeURIComponent(value)}&offset=${offset ?? 0}`,
    schema: PageSchema,
    nextCursor: ({ items }, pages) =>
      items.length === COHORT_PAGE_SIZE ? String(pages.length * COHORT_PAGE_SIZE) : null,
    staleTime: 30_000,
    keptOnDevice: true,
  })
