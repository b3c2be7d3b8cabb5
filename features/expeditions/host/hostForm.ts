import type { ParsedStart } from "../rules/times"
import type { ExpeditionCampus, ExpeditionTimeMode } from "../rules/vocabulary"

const LEAST_POINTS = 2
export const PLAYERS = { leastToStart: 2, leastCapacity: 4, most: 60 }

export type HostForm = {
  campus: ExpeditionCampus
  timeMode: ExpeditionTimeMode
  startText: string
  /** How the text read when it was typed; the create judges it again. */
  start?: ParsedStart
  title: string
  theme: string
  /** In the order of choosing, which is that of the route. */
  pointIds: readonly string[]
  maxPlayers: number
  minParticipants: number
  isAdult: boolean
  venueNotified: boolean
  allowsLocation: boolean
}

export type HostFormProps = { form: HostForm; onChange: (changes: Partial<HostForm>) => void }

const UNCONFIRMED = { isAdult: false, venueNotified: false, allowsLocation: false }

/** What may outlast the form: each opening asks for the confirmations anew. */
export const withoutConfirmations = (form: HostForm): HostForm => ({ ...form, ...UNCONFIRMED })

export const emptyHostForm = (campus: ExpeditionCampus): HostForm => ({
  campus,
  timeMode: "scheduled",
  startText: "",
  title: "",
  theme: "",
  pointIds: [],
  maxPlayers: 24,
  minParticipants: 8,
  ...UNCONFIRMED,
})

const ANSWERING_FIELDS = ["pointIds", "startText", "isAdult", "venueNotified"] as const

/** Whether a change takes the failure of the last create away. The points that a new campus empties don't. */
export const answersFailure = (changes: Partial<HostForm>): boolean =>
  !changes.campus && ANSWERING_FIELDS.some((field) => field in changes)

/** The first thing that stands in the way of creating; nothing once the form is complete. */
export function hindranceOf(
  form: HostForm,
  isSignedIn: boolean,
): { text: string; warns?: boolean } | undefined {
  if (!isSignedIn) return { text: "登录后才能办局 · 用清北邮箱进入" }
  if (!form.isAdult) return { text: "确认已满 18 周岁后才能创建线下实景局", warns: true }
  if (form.timeMode === "realtime")
    return form.allowsLocation ? undefined : { text: "确认本次定位用途后才能发起 60 秒实时局" }
  if (form.start?.iso && form.pointIds.length >= LEAST_POINTS && form.venueNotified) return undefined
  return { text: "填写有效未来时间、至少选 2 个点位，并确认场地知会" }
}
