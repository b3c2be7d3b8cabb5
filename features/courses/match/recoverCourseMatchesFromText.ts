/*
 * Finds known members in free text and returns them in the form of a people block marked weak.
 * Text and member fields are brought onto one line and cut to length; each hit then becomes an
 * item with a score of 0 and reasons drawn only from the profile and the goal.
 */
import type { ChatMatches, MatchItem, MatchReason } from "@/core/chat/messages"
import { cutText } from "@/core/cutText"
import type { MemberCard } from "@/core/queries/members"
import { joinFacts, onOneLine } from "@/core/textLine"
import type { CourseTask } from "@/shell/pending/courseTask"
import { initialOf } from "@/ui/person"
import { COURSE_TASKS } from "./courseTasks"

const SEARCHED_LENGTH = 12_000
/**
 * One character turns up inside ordinary words, as 林 does in 林间, and would name people by
 * accident.
 */
const NAME_MIN_LENGTH = 2
const TAG_MAX_LENGTH = 30

/**
 * Joining the lines comes before the cut, so a name broken across two lines still matches.
 */
const compact = (text: string, maxLength = 80) => cutText(onOneLine(text), maxLength)

/**
 * Role r, company c and tags a, b, c give "公开档案：r · c；方向包括 a、b". With none of them there is no
 * hit, only the point to confirm.
 */
function reasonsFor({ role, company, tags }: Omit<MatchItem, "reasons">, toConfirm: string): MatchReason[] {
  const post = joinFacts(role, company)
  const fields = tags.slice(0, 2).join("、")
  const hit = [post && `公开档案：${post}`, fields && `方向包括 ${fields}`].filter(Boolean).join("；")
  const context: MatchReason = { kind: "context", text: toConfirm }
  return hit ? [{ kind: "hit", text: hit }, context] : [context]
}

function unscoredItem(member: MemberCard, toConfirm: string): MatchItem {
  const name = compact(member.name)
  const item = {
    id: member.id,
    name,
    initials: compact(member.initials) || initialOf(name),
    avatarUrl: member.avatarUrl || null,
    school: compact(member.school),
    grade: compact(member.grade),
    company: compact(member.company),
    role: compact(member.role),
    tags: member.tags.map((tag) => compact(tag, TAG_MAX_LENGTH)).filter(Boolean),
    score: 0,
  }
  // Reasons are built from the shortened item, not the raw member, so blank tags are already gone.
  return { ...item, reasons: reasonsFor(item, toConfirm) }
}

/** The members whom a reply without a people block names, in the order in which it names them. */
export function recoverCourseMatchesFromText(
  text: string,
  members: readonly MemberCard[],
  demandLabel: string,
  task: CourseTask,
  limit = 3,
): ChatMatches | undefined {
  const prose = compact(text, SEARCHED_LENGTH)
  // The order of the steps matters. Duplicates go first, in the order of the member list, so the
  // first entry with an id wins even if another stands earlier in the text. Sorting by position
  // comes before the cut, which therefore keeps those named earliest.
  const items = members
    .filter(({ id, name }) => id && name.length >= NAME_MIN_LENGTH)
    .map((member) => ({ member, at: prose.indexOf(member.name) }))
    .filter(({ at }) => at >= 0)
    .filter(({ member }, index, found) => found.findIndex((one) => one.member.id === member.id) === index)
    .sort((one, other) => one.at - other.at)
    .slice(0, limit)
    .map(({ member }) => unscoredItem(member, COURSE_TASKS[task].toConfirm(demandLabel)))
  // Undefined instead of an empty block lets the caller report an unusable answer, not a search
  // that found nobody.
  return items.length > 0 ? { demandLabel, weak: true, items } : undefined
}
