/*
 * Finds members who said they took a named course, or who want to try it, and words the answer.
 * The question is read for the course and for which of the two is wanted; undefined comes back if
 * either is missing or the situation has no course ties. The ties decide who qualifies, ordinary
 * reasons add points, and the best three go into the reply.
 */
import type { Member } from "../members/member"
import { matchItem } from "./matchPeople"
import { type Reason, reasonsBetween } from "./reasons"
import type { CourseTies, Situation } from "./situation"

const COURSE_NAME = /《(.+)》这门课/
const FOR_ALUMNI = /修过|上过/
const FOR_COMPANIONS = /一起上|蹭课|学习搭子|同修/

const MOST_PEOPLE = 3
/**
 * The tie alone gives 68 points and 78 with a takeaway; reasonsBetween adds the rest, up to the
 * cap of 100.
 */
const TIE_POINTS = 68

const hit = (points: number, zh: string): Reason => ({ kind: "hit", points, text: { zh, en: zh } })

function reasonsToAsk({ id }: Member, course: string, { taken }: CourseTies): Reason[] {
  const record = taken.find(({ memberId }) => memberId === id)
  if (!record) return []
  const hasTaken = hit(TIE_POINTS, `${record.term ?? ""}修过${course}`)
  return record.takeaway ? [hasTaken, hit(10, `留下的心得：「${record.takeaway}」`)] : [hasTaken]
}

const reasonsToJoin = ({ id }: Member, course: string, { wantToTry }: CourseTies): Reason[] =>
  wantToTry.includes(id) ? [hit(TIE_POINTS, `也想试${course}`)] : []

/** Answers who has taken a course, or who would take it along. Nobody is named for being merely alike. */
export function findClassmates(question: string, { asker, members, now, tiesToCourse }: Situation) {
  const name = question.match(COURSE_NAME)?.[1]
  // The name itself may hold any of the words.
  const wish = question.replace(COURSE_NAME, "")
  // Words for having taken it win where both kinds occur: "找上过的人一起上" asks those who took it.
  const isForAlumni = FOR_ALUMNI.test(wish)
  if (!name || !tiesToCourse || !(isForAlumni || FOR_COMPANIONS.test(wish))) return undefined

  const course = `《${name}》`
  const ties = tiesToCourse(name)
  const matches = members
    .filter((member) => member.id !== asker.id && member.name)
    .flatMap((member) => {
      const hits = (isForAlumni ? reasonsToAsk : reasonsToJoin)(member, course, ties)
      // Must come before reasonsBetween, whose reasons would otherwise bring in members without a
      // tie.
      if (hits.length === 0) return []
      const reasons = [...hits, ...reasonsBetween(asker, member, now)]
      const points = reasons.reduce((sum, reason) => sum + reason.points, 0)
      return { member, fit: 1, score: Math.min(100, points), reasons }
    })
    .sort((one, other) => other.score - one.score)
    .slice(0, MOST_PEOPLE)

  const deed = isForAlumni ? `修过${course}` : `想试${course}`
  const advice = isForAlumni
    ? "带一个具体的问题去，比问「这门课怎么样」收获大。"
    : "先对一对时间，再说好各自能投入多少。"
  const names = matches.map(({ member }) => `**${member.name}**`).join("、")
  return {
    text: names
      ? `${names}说过自己${deed}。\n\n${advice}`
      : `船上还没有人说过自己${deed}，我不拿别人来凑数。`,
    people: { demandLabel: name, weak: false, items: matches.map((match) => matchItem(match, "zh")) },
  }
}
