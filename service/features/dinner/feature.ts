/*
 * Runs the yearly dinner for members: they answer yes, maybe or no, see their table and may move
 * to another. Each request works on the answers of one year, and both changes go through
 * refuseUnlessOpen before they touch any. A changed answer clears the seat, while a swap keeps the
 * answer and replaces the table. Nothing here gives a first seat; tables come with the sample
 * answers.
 */
import * as v from "valibot"
import { BLIND_BOX_PCT, DINNER_STATUSES, type DinnerStatus, dinnerAt, warmthWith } from "@/core/dinner"
import type { AnnualDinnerState } from "@/core/queries/dinner"
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, readBody, refusal } from "../../http/context"
import { type Member, portraitPct } from "../../members/member"
import { DAY_MS } from "../../time"
import { badgesOf } from "../badges/badges"
import { invitationsOf } from "../messages/invitations"
import { visibleTo } from "../safety/blocks"
import { answersFor, dinnerAnswers, storeAnswer } from "./answers"
import { sampleAnswers } from "./sampleAnswers"

const MEMORIES_OF_A_HOST = 3
/**
 * Must stay consecutive and in order from 1, because the swap uses a table's number as a position
 * in this list.
 */
const TABLES = [1, 2, 3, 4, 5, 6, 7, 8]
const SEATS_A_TABLE = 8

const AnswerSchema = v.object({ year: v.pipe(v.number(), v.integer()), status: v.picklist(DINNER_STATUSES) })

const REPLIES: Record<DinnerStatus, string> = {
  yes: "已报名 · 排好桌就告诉你",
  maybe: "先记为待定 · 想好了再改",
  no: "已记下 · 明年再见",
}

/**
 * `wish` takes an invitation the member sent, not one received. `after` is no condition of its own
 * but holds when the other three do.
 */
function warmthOf(community: Community, member: Member) {
  const blindbox = portraitPct(member) >= BLIND_BOX_PCT
  const wish = invitationsOf(community, member.id).some(({ fromUserId }) => fromUserId === member.id)
  const host = badgesOf(community, member.id).length >= MEMORIES_OF_A_HOST
  return warmthWith({ base: true, blindbox, wish, host, after: blindbox && wish && host })
}

/** An answer or a table can be changed only while this year's dinner is still to come. */
function refuseUnlessOpen({ clock }: Community, year: number): void {
  // Taken from the community's clock, which decides both the current year and its stage.
  const dinner = dinnerAt(clock.now())
  // Past years are over whatever the stage; for the current one the stage decides.
  if (year < dinner.year || (year === dinner.year && dinner.stage === "over"))
    throw refusal(409, "那一年的晚宴已经散场了")
  // What is left is a later year, or the current one while it has no date.
  if (year > dinner.year || dinner.stage === "undated") throw refusal(409, "那一年的晚宴还没定日期")
}

const router = memberRouter()

router.get("/api/dinner", (c) => {
  const { community, member } = c.var
  // A missing year becomes NaN, which equals no stored year, so the reply shows no answers instead
  // of an error.
  const answers = answersFor(community, Number(c.req.query("year")))
  const count = (status: DinnerStatus) => answers.filter((answer) => answer.status === status).length
  const mine = answers.find(({ memberId }) => memberId === member.id)
  const tableNo = mine?.tableNo ?? null
  // The check on tableNo keeps those without a seat from becoming each other's tablemates through
  // an equal null. The list below runs over visibleTo, so blocked members drop out there but stay
  // in the stats.
  const seated = answers.filter((answer) => tableNo && answer !== mine && answer.tableNo === tableNo)
  return c.json({
    mine: mine ? { status: mine.status, tableNo } : null,
    stats: { yes: count("yes"), maybe: count("maybe"), no: count("no") },
    tableNo,
    tablemates: visibleTo(member, community)
      .filter(({ id }) => seated.some(({ memberId }) => memberId === id))
      .map(({ id, name }) => ({ userId: id, name })),
    warmth: warmthOf(community, member),
  } satisfies AnnualDinnerState)
})

router.post("/api/dinner", async (c) => {
  const { community, member } = c.var
  const { year, status } = await readBody(c, AnswerSchema)
  refuseUnlessOpen(community, year)
  // Looked up to tell a repeated answer from a changed one: sending the same status again stores
  // nothing and so keeps the seat.
  const before = answersFor(community, year).find(({ memberId }) => memberId === member.id)
  // Whoever changes their answer gives up their seat.
  if (before?.status !== status) storeAnswer(community, { year, memberId: member.id, status, tableNo: null })
  return c.json({ ok: true, message: REPLIES[status] })
})

/** To the next table that has a seat free. */
router.post("/api/dinner/swap", async (c) => {
  const { community, member } = c.var
  const { year } = await readBody(c, v.pick(AnswerSchema, ["year"]))
  refuseUnlessOpen(community, year)
  const answers = answersFor(community, year)
  const mine = answers.find(({ memberId }) => memberId === member.id)
  if (!mine?.tableNo) throw refusal(409, "还没排到桌 · 排好了才能换")
  const now = community.clock.now()
  // Exactly 24 hours after the last swap the next one is allowed. A member who has never swapped
  // has no swappedAt and passes.
  if (mine.swappedAt && now - mine.swappedAt < DAY_MS) throw refusal(409, "24 小时内只能换一次桌")
  // Goes upwards from the member's table, wraps round and leaves out their own: from 3 the order
  // is 4 to 8, then 1 and 2; from 8 it is 1 to 7. The first with fewer than eight seated wins.
  const tableNo = [...TABLES.slice(mine.tableNo), ...TABLES.slice(0, mine.tableNo - 1)].find(
    (table) => answers.filter((answer) => answer.tableNo === table).length < SEATS_A_TABLE,
  )
  if (!tableNo) throw refusal(409, "别的桌都坐满了")
  // The spread carries the status over; only the table and the time of the swap change.
  storeAnswer(community, { ...mine, tableNo, swappedAt: now })
  return c.json({ ok: true, message: `已换到 ${tableNo} 桌` })
})

export const dinner: Feature = {
  endpoints: [router],
  scenes: { dinner: { steps: [sampleAnswers] } },
  defaultSteps: [sampleAnswers],
  // Covers all years, unlike the endpoints.
  exportMember: (community, { id }) => ({
    dinnerAnswers: [...dinnerAnswers(community).values()].filter(({ memberId }) => memberId === id),
  }),
  forgetMember: (community, { id }) =>
    deleteWhere(dinnerAnswers(community), ({ memberId }) => memberId === id),
}
