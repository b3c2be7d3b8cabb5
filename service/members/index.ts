import { DAY_MS } from "../time"
import { DOD_ALUMNI } from "./dodAlumni"
import { DOD_STUDENTS } from "./dodStudents"
import type { MemberEntry } from "./entry"
import { BLANK_MEMBER, type Member } from "./member"
import { ZU_ALUMNI } from "./zuAlumni"
import { ZU_STUDENTS } from "./zuStudents"

/** The same for all, so that anybody can sign in as anybody. */
const PASSWORD = "siltpath"

/** Phone and roster digits follow the member number: 12000000001 and 1001 belong to the first. */
export function toMember(
  { joinedDaysAgo, voyage, ...entry }: MemberEntry,
  memberNo: number,
  now: number,
): Member {
  return {
    ...structuredClone(BLANK_MEMBER),
    ...entry,
    voyage: voyage ? { k: voyage, ts: now - DAY_MS } : null,
    phone: String(12_000_000_000 + memberNo),
    password: PASSWORD,
    last4: String(1000 + memberNo),
    memberNo,
    joinedAt: now - joinedDaysAgo * DAY_MS,
  }
}

export function madeUpMembers(now: number): Member[] {
  const entries = [...ZU_STUDENTS, ...ZU_ALUMNI, ...DOD_STUDENTS, ...DOD_ALUMNI]
  // Copied, since members edit their cards and every reset begins anew.
  return entries.map((entry, index) => toMember(structuredClone(entry), index + 1, now))
}
