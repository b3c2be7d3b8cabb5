/*
 * Decides how an open action looks and reads: its mark and words, its accent colour and its due
 * label. Words follow the state, apart from one case that also looks at the family. Colour asks
 * first whether the member has to act and then falls back to the family. The date picks its clock
 * by family, since some actions belong to a place and others to the member's own day. Nothing is
 * stored here; the caller passes in the language and the current time.
 */
import type { CurrentAction, CurrentActionFamily, CurrentActionState } from "@/core/actions/currentAction"
import { clockOf, slashedPastDayOf } from "@/core/localTime"
import { shanghaiClockOf, shanghaiDate } from "@/core/shanghaiTime"
import { MARITIME } from "@/ui/palette"
import type { Language } from "@/ui/texts/pairs"
import { withBeijingTime } from "@/ui/withBeijingTime"

type Pair = readonly [zh: string, en: string]
type StateCopy = { mark: string; title: Pair; detail: Pair }

/**
 * The `Record` type demands an entry for each state, so a new state doesn't compile until it has
 * its words.
 */
const CURRENT_ACTION_STATE_COPY: Record<CurrentActionState, StateCopy> = {
  needs_response: {
    mark: "↘",
    title: ["回应这次邀请", "Respond to this invitation"],
    detail: ["对方正在等你的决定", "They are waiting for your decision"],
  },
  waiting_response: {
    mark: "·",
    title: ["等待对方回应", "Waiting for a response"],
    detail: ["邀请已经送达，不需要重复发送", "Your invitation was delivered; no need to resend it"],
  },
  needs_plan: {
    mark: "→",
    title: ["把下一步说清楚", "Set the next step"],
    detail: ["双方已经同意认识，可以约时间地点", "You both agreed to connect; choose a time and place"],
  },
  needs_plan_confirmation: {
    mark: "↘",
    title: ["确认这次约定", "Confirm this plan"],
    detail: ["对方提出了时间地点", "They proposed a time and place"],
  },
  waiting_plan_confirmation: {
    mark: "·",
    title: ["等待对方确认", "Waiting for confirmation"],
    detail: ["你的约定已经送达", "Your plan was delivered"],
  },
  scheduled: {
    mark: "→",
    title: ["已经约好", "Scheduled"],
    detail: ["到时回来继续，也可以提前沟通", "Return when it is time, or talk in advance"],
  },
  needs_outcome: {
    mark: "↘",
    title: ["见面以后，回来记一下", "Record what happened"],
    detail: ["确认是否见上，让这次行动真正收口", "Confirm whether you met and close the loop"],
  },
  waiting_outcome: {
    mark: "·",
    title: ["你已经记下结果", "Outcome recorded"],
    detail: ["正在等待对方完成这一回合", "Waiting for the other person to finish this round"],
  },
  searching: {
    mark: "⌁",
    title: ["正在寻找同行", "Finding companions"],
    detail: ["可以回到原场景查看或暂停", "Return to the original scene or pause the search"],
  },
  forming: {
    mark: "◌",
    title: ["已经报名，等待成局", "Joined · waiting to form"],
    detail: ["人数与开局条件都来自真实状态", "Headcount and start conditions come from real status"],
  },
  opening: {
    mark: "↗",
    title: ["正在开局", "Opening now"],
    detail: ["回到现场领取角色和任务", "Return to the field session for your role and mission"],
  },
  in_progress: {
    mark: "↗",
    title: ["这一局正在进行", "Session in progress"],
    detail: ["回到实景局继续当前任务", "Return to the field session and continue"],
  },
  shout_open: {
    mark: "⌁",
    title: ["正在等同行", "Waiting for company"],
    detail: ["广播已经发出，不需要重复发送", "Your broadcast is live; no need to send it again"],
  },
  shout_claimed: {
    mark: "↘",
    title: ["已经有人接住", "Someone caught it"],
    detail: ["回到私聊或原广播继续", "Continue in the DM or original broadcast"],
  },
  want_to_try: {
    mark: "○",
    title: ["下一件想试", "Next thing to try"],
    detail: ["这是你自己选的，不会进入撮合池", "You chose this for yourself; it is not in the matching pool"],
  },
  needs_followup: {
    mark: "→",
    title: ["把这段认识接下去", "Continue this connection"],
    detail: ["这是你在现场记下的私人跟进", "A private follow-up you saved at the event"],
  },
  unknown: {
    mark: "?",
    title: ["状态待确认", "Status needs confirmation"],
    detail: [
      "回到原来的场景查看，系统不会替你猜测进度",
      "Return to the original scene; the system will not guess your progress",
    ],
  },
}

/**
 * This stands apart from the table because the key there is the state alone, and `want_to_try`
 * already has words for something the member wants to try.
 */
const NEXT_ACTIVITY: StateCopy = {
  mark: "○",
  title: ["下一场想去", "Next activity"],
  detail: ["只加入个人行动，不会进入撮合池", "Saved only to your actions; it is not in the matching pool"],
}

/**
 * Both conditions must hold. An activity in another state, and `want_to_try` in another family,
 * take their words from the table.
 */
export const copyOf = ({ family, state }: CurrentAction): StateCopy =>
  family === "activity_commitment" && state === "want_to_try"
    ? NEXT_ACTIVITY
    : CURRENT_ACTION_STATE_COPY[state]

/**
 * These states turn the accent red whatever the family is. The mark doesn't decide it:
 * `shout_claimed` has the same arrow as `needs_response` but isn't listed, while `needs_followup`
 * has a different one and is.
 */
const AWAITING_THE_MEMBER: readonly CurrentActionState[] = [
  "needs_response",
  "needs_plan_confirmation",
  "needs_outcome",
  "needs_followup",
]

/**
 * The map is partial on purpose of its type: a family without an entry gets purple from
 * `actionAccentOf`.
 */
const FAMILY_ACCENTS: Partial<Record<CurrentActionFamily, string>> = {
  event_followup: MARITIME.brassDeep,
  expedition: "#485b3b",
  deed_commitment: MARITIME.brassDeep,
  deed_shout: MARITIME.red,
}

/**
 * The state wins over the family. An expedition in progress is green by its family, the same
 * expedition in `needs_outcome` is red, and a scheduled `relay_case` falls through to purple.
 */
export const actionAccentOf = ({ family, state }: CurrentAction): string =>
  AWAITING_THE_MEMBER.includes(state) ? MARITIME.red : (FAMILY_ACCENTS[family] ?? MARITIME.purple)

/** What begins on campus does so by its clocks, wherever the member is. */
const ON_CAMPUS: readonly CurrentActionFamily[] = ["activity_commitment", "expedition"]

/** When the action is due. The end of a search is no appointment, and isn't shown. */
export function dateLabel(
  { dueAt, family, state }: CurrentAction,
  language: Language,
  now: number,
): string | undefined {
  // An action without a due time gets no label, and the row then leaves out that text altogether.
  if (!dueAt || state === "searching") return undefined
  // Day and clock have to come from the same zone. An activity due at 17:30 UTC on 14 March is at
  // 01:30 on 15 March in Shanghai; with the day taken elsewhere, the label could be a day off.
  const [day, clock] = ON_CAMPUS.includes(family)
    ? [shanghaiDate(dueAt), shanghaiClockOf(dueAt)]
    : [dueAt, clockOf(dueAt)]
  // The parts are joined by a comma and a space in English, and by a space otherwise.
  const due = [slashedPastDayOf(day, now), clock].join(language === "en" ? ", " : " ")
  // For a `relay_case` the label so far follows the member's own clock. The instant itself goes
  // along, because Beijing time can't be told from the finished text.
  return family === "relay_case" ? withBeijingTime(due, new Date(dueAt), language) : due
}
