import type { Member, Voyage } from "./member"

type Given = "id" | "name" | "school" | "grade" | "email" | "portrait"
type Derived = "phone" | "password" | "last4" | "memberNo" | "joinedAt" | "voyage"

/** One line of the tables in this folder: what tells a member apart, the rest being derived or left empty. */
export type MemberEntry = Pick<Member, Given> &
  Partial<Omit<Member, Given | Derived>> & { joinedDaysAgo: number; voyage?: Voyage["k"] }
