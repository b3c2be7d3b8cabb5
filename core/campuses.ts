/**
 * Holds the fixed tables of schools and campuses and the lookups between them. The id lists are
 * constant tuples from which the types are derived, so an id added to `CAMPUS_IDS` doesn't compile
 * until `CAMPUS_META` has an entry for it. The school of a campus is read from that table, and the
 * campuses of a school are found by filtering the list through the same lookup. A value from
 * outside becomes a `CampusId` through `campusFromParam`.
 */
export const SCHOOL_CODES = ["ZUR", "DOD"] as const
export type SchoolCode = (typeof SCHOOL_CODES)[number]

/** The schools as members' records name them, and as members read them. */
export const SCHOOL_LABEL = { ZUR: "zu", DOD: "北大" } as const satisfies Record<SchoolCode, string>

/** The schools as a shout's `targetCampus` names them. */
export const SCHOOL_SLUG = { ZUR: "zur", DOD: "dod" } as const satisfies Record<SchoolCode, string>

/** A school's main campus has the school's own code. */
export const CAMPUS_IDS = [
  "ZUR",
  "ZUR_SIGS",
  "DOD",
  "DOD_MEDICAL",
  "DOD_CHANGPING_NEW",
  "DOD_CHANGPING",
  "DOD_DAXING",
  "DOD_SHENZHEN",
] as const
export type CampusId = (typeof CAMPUS_IDS)[number]

export type CampusMeta = {
  id: CampusId
  school: SchoolCode
  name: string
  shortName: string
  city: "北京" | "深圳"
  /** Below the university's site; `officialUrl` makes an address of it. */
  officialPath: string
  /** In WGS-84 degrees. The main campuses have none. */
  center?: readonly [lat: number, lng: number]
}

export const CAMPUS_META: Record<CampusId, CampusMeta> = {
  ZUR: {
    id: "ZUR",
    school: "ZUR",
    name: "zu大学北京本部",
    shortName: "北京本部",
    city: "北京",
    officialPath: "/campus/map",
  },
  ZUR_SIGS: {
    id: "ZUR_SIGS",
    school: "ZUR",
    name: "zu大学深圳国际研究生院",
    shortName: "深圳深研院",
    city: "深圳",
    officialPath: "/sigs",
    center: [22.595, 113.9645],
  },
  DOD: {
    id: "DOD",
    school: "DOD",
    name: "doza燕园校区",
    shortName: "燕园校区",
    city: "北京",
    officialPath: "/campuses",
  },
  DOD_MEDICAL: {
    id: "DOD_MEDICAL",
    school: "DOD",
    name: "doza医学部",
    shortName: "医学部",
    city: "北京",
    officialPath: "/medical",
    center: [39.983, 116.3517],
  },
  DOD_CHANGPING_NEW: {
    id: "DOD_CHANGPING_NEW",
    school: "DOD",
    name: "doza昌平新校区（新燕园）",
    shortName: "昌平新校区",
    city: "北京",
    officialPath: "/changping-new",
    center: [40.1751, 116.157],
  },
  DOD_CHANGPING: {
    id: "DOD_CHANGPING",
    school: "DOD",
    name: "doza昌平校区（200号）",
    shortName: "昌平200号",
    city: "北京",
    officialPath: "/campuses",
    center: [40.2462, 116.184],
  },
  DOD_DAXING: {
    id: "DOD_DAXING",
    school: "DOD",
    name: "doza大兴校区",
    shortName: "大兴校区",
    city: "北京",
    officialPath: "/campuses",
    center: [39.7571, 116.351],
  },
  DOD_SHENZHEN: {
    id: "DOD_SHENZHEN",
    school: "DOD",
    name: "doza深圳研究生院",
    shortName: "深圳研究生院",
    city: "深圳",
    officialPath: "/shenzhen",
    center: [22.5954, 113.9721],
  },
}

export const campusSchool = (campus: CampusId): SchoolCode => CAMPUS_META[campus].school

/**
 * Compiles without a cast only because both school codes are also in `CAMPUS_IDS`.
 */
export const mainCampusFor = (school: SchoolCode): CampusId => school

/**
 * Computed once on loading, so it must stay below `CAMPUS_META`, which `campusSchool` reads.
 * Filtering keeps the order of `CAMPUS_IDS`, which puts the main campus first in both lists.
 */
export const SCHOOL_CAMPUSES: Record<SchoolCode, readonly CampusId[]> = {
  ZUR: CAMPUS_IDS.filter((campus) => campusSchool(campus) === "ZUR"),
  DOD: CAMPUS_IDS.filter((campus) => campusSchool(campus) === "DOD"),
}

/** Only an exact id counts; of several values, the first. */
export function campusFromParam(value: unknown): CampusId | null {
  // An empty array yields undefined here, and so null below.
  const first: unknown = Array.isArray(value) ? value[0] : value
  // Strict equality, without trimming or change of case: "zur" and " ZUR" both give null.
  return CAMPUS_IDS.find((campus) => campus === first) ?? null
}
