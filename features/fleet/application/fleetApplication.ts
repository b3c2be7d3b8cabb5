// A member's application for their class's boat: the record, its editable draft, and the checks on arrival.
import * as v from "valibot"
import { WordedError } from "@/core/api/errors"
import { cutText } from "@/core/cutText"
import { failureText } from "@/core/failureText"
import { isRecord } from "@/core/json"
import { timeText } from "@/core/queries/recordFields"
import { onOneLine } from "@/core/textLine"

export const FleetDraftSchema = v.object({
  school: v.string(),
  program: v.string(),
  className: v.string(),
  mascotName: v.string(),
  mascotStory: v.string(),
  mascotImageUrl: v.string(),
})

const FleetApplicationSchema = v.object({
  status: v.picklist(["draft", "submitted", "approved", "launched"]),
  ...FleetDraftSchema.entries,
  createdAt: timeText,
  updatedAt: timeText,
  submittedAt: v.exactOptional(timeText),
  approvedAt: v.exactOptional(timeText),
  launchedAt: v.exactOptional(timeText),
})

export type FleetDraft = v.InferOutput<typeof FleetDraftSchema>
export type FleetApplication = v.InferOutput<typeof FleetApplicationSchema>
export type FleetStatus = FleetApplication["status"]
export type ClassIdentity = Pick<FleetDraft, "school" | "program" | "className">

/** The request whose answer is checked: it opens the message of a failed check. */
type CheckLabel = "申请接口" | "保存" | "提交"

function complaintAbout(field: string): string {
  if (field === "status") return "无效"
  return field in FleetDraftSchema.entries ? "必须是字符串" : "时间无效"
}

/** The record as it came, further fields included. The first field that is wrong is named. */
export function parseFleetApplication(value: unknown, label: CheckLabel): FleetApplication {
  if (value === null) throw new WordedError(`${label}响应 application 不能为空`)
  if (!isRecord(value)) throw new WordedError(`${label}响应 application 格式无效`)
  const { issues } = v.safeParse(FleetApplicationSchema, value, { abortEarly: true })
  if (!issues) return value as FleetApplication
  const field = v.getDotPath(issues[0]) ?? ""
  throw new WordedError(`${label}响应 application.${field} ${complaintAbout(field)}`)
}

/** What an answer holds under `application`, still unchecked. */
export function applicationFromResponse(answer: unknown, label: CheckLabel): unknown {
  if (isRecord(answer) && Object.hasOwn(answer, "application")) return answer.application
  throw new WordedError(`${label}响应缺少 application`)
}

const draftOf = (valueFor: (field: keyof FleetDraft) => string): FleetDraft => ({
  school: valueFor("school"),
  program: valueFor("program"),
  className: valueFor("className"),
  mascotName: valueFor("mascotName"),
  mascotStory: valueFor("mascotStory"),
  mascotImageUrl: valueFor("mascotImageUrl"),
})

const EMPTY_FLEET_DRAFT: Readonly<FleetDraft> = draftOf(() => "")

export const applicationToDraft = (application: FleetApplication | null): FleetDraft =>
  draftOf((field) => (application ?? EMPTY_FLEET_DRAFT)[field])

export const trimmedFleetDraft = (draft: FleetDraft): FleetDraft => draftOf((field) => draft[field].trim())

/** The same for two drafts that would be saved alike. */
export const fleetDraftSignature = (draft: FleetDraft): string => JSON.stringify(trimmedFleetDraft(draft))

const areFilled = (...texts: string[]) => texts.every((text) => text.trim() !== "")

export const isClassIdentityComplete = ({ school, program, className }: ClassIdentity): boolean =>
  areFilled(school, program, className)

export const isMascotComplete = ({ mascotImageUrl, mascotName, mascotStory }: FleetDraft): boolean =>
  areFilled(mascotImageUrl, mascotName, mascotStory)

export const isFleetReadOnly = (status: FleetStatus | undefined): boolean => !!status && status !== "draft"

const HTML_MARKER = /<\s*!doctype\b|<\/?(?:html|head|body|script|style)\b/i
const REASON_LIMIT = 80

/** What failed, and after it why, where the failure has words for the member. */
export function fleetErrorMessage(error: unknown, fallback: string): string {
  const reason = onOneLine(failureText(error, "").replace(/^\d+\s*/, ""))
  return reason && !HTML_MARKER.test(reason) ? `${fallback} · ${cutText(reason, REASON_LIMIT)}` : fallback
}
