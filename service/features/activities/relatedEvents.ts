import type { RelatedEvent } from "@/features/cards/relatedEvents/relatedEventsQuery"
import { topicsIn, tradeOf } from "../../assistant/topics"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { DAY_MS, isoTime } from "../../time"
import { type DatedActivity, listActivities } from "./catalog"

const WITHIN_MS = 14 * DAY_MS
const MOST_EVENTS = 3

const SCHOOL_CODES = new Map([
  ["zu", "ZUR"],
  ["北大", "DOD"],
])

/** The form that a question asks for, and the catalog's words for it. */
const FORMS: [asked: RegExp, category: RegExp][] = [
  [/讲座|听/, /lecture|讲座/],
  [/沙龙|圆桌|论坛/, /forum|论坛/],
  [/展/, /exhibition|展/],
  [/演出/, /performance|演出/],
]

/**
 * Of the next two weeks: what the question speaks of first, then the member's own field. Where nothing is close, a
 * question that names no subject gets the soonest.
 */
export function relatedEvents(community: Community, member: Member, question: string): RelatedEvent[] {
  const now = community.clock.now()
  function closeness({ activity: { title, org, category = "" } }: DatedActivity): number {
    const about = (text: string) => Number(topicsIn(text).some(({ words }) => words.test(`${title} ${org}`)))
    const hasForm = FORMS.some(([asked, named]) => asked.test(question) && named.test(category))
    return 4 * about(question) + 2 * Number(hasForm) + about(tradeOf(member))
  }
  const coming = listActivities(community, "now").filter(
    ({ activity, startsAt }) => activity.startsAt && startsAt > now && startsAt <= now + WITHIN_MS,
  )
  const close = coming.filter((event) => closeness(event) > 0)
  const namesSubject = topicsIn(question).length > 0
  return (close.length > 0 || namesSubject ? close : coming)
    .sort((one, other) => closeness(other) - closeness(one))
    .slice(0, MOST_EVENTS)
    .map(
      ({ activity: { id, title, location = "", speaker = "", url = "", school = "", tag }, startsAt }) => ({
        id,
        title,
        location,
        speaker,
        url,
        startTime: isoTime(startsAt),
        school: SCHOOL_CODES.get(school) ?? "OTHER",
        tags: tag ? [tag] : [],
      }),
    )
}
