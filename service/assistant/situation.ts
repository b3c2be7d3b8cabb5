import type { Community } from "../community"
import type { Member } from "../members/member"

/** What members have said of one course. */
export type CourseTies = {
  /** A takeaway is here only where its author has signed it. */
  taken: { memberId: string; term?: string; takeaway?: string }[]
  wantToTry: string[]
}

/** Who asks, whom they may be told about, and the time by the service's clock. */
export type Situation = {
  /** For what the asker has done. People are taken from `members` alone. */
  community: Community
  asker: Member
  members: Member[]
  now: number
  tiesToCourse?: (courseName: string) => CourseTies
}
