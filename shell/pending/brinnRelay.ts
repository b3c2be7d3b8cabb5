/*
 * Carries a visitor's wish to reach a community from a link's parameters, past sign-in, to a
 * question for the assistant. One schema guards both ways in: the parameters of a link and the
 * record read back from the store. What the schema gives out must therefore pass it again as
 * input.
 */
import * as v from "valibot"
import { readRecord } from "@/core/json"
import { MINUTE_MS } from "@/core/shanghaiTime"
import { KEYS } from "@/core/stores/keys"
import { firstText, type Parameters, publicText } from "../links/address"
import { createPendingStore, HALF_HOUR_MS } from "./createPendingStore"

/**
 * The first page stands in for a missing or unlisted one, so the order matters.
 */
const PAGES = ["/communities.html", "/events.html", "/clubs.html", "/schools.html", "/salons.html"] as const

/**
 * A wrong source, item or goal refuses the whole intent, while label and page are repaired. Each
 * listed goal becomes "contact_community", which is itself on the list, so a stored intent passes
 * a second time.
 */
const BrinnRelaySchema = v.object({
  source: v.literal("brinn"),
  itemId: v.pipe(v.string(), v.regex(/^brinn:community:[0-9a-f]{24}$/)),
  goal: v.pipe(
    v.picklist(["contact_community", "need_community_intro", "ask_community_fit"]),
    v.transform(() => "contact_community" as const),
  ),
  label: v.pipe(
    v.string(),
    v.transform((label) => publicText(label, 56) || "这个社群"),
  ),
  returnPath: v.fallback(v.picklist(PAGES), PAGES[0]),
})

/** A visitor of the Brinn pages who wants to get in touch with a community. */
export type BrinnRelayIntent = v.InferOutput<typeof BrinnRelaySchema>

const pending = createPendingStore({
  key: KEYS.pendingBrinnRelay,
  read: (record) => readRecord(BrinnRelaySchema, record),
  timeField: "capturedAt",
  maxAgeMs: HALF_HOUR_MS,
  maxAheadMs: MINUTE_MS,
})

export const storePendingBrinnRelay = pending.put
export const consumePendingBrinnRelay = pending.take

/**
 * A refused record has to come out as null: `keep` in `captureDeepLink` stores whatever isn't
 * null.
 */
export const brinnRelayIntentFromParams = (parameters: Parameters): BrinnRelayIntent | null =>
  readRecord(BrinnRelaySchema, {
    source: firstText(parameters.relaySource),
    itemId: firstText(parameters.relayItem),
    goal: firstText(parameters.relayGoal),
    label: firstText(parameters.relayLabel),
    returnPath: firstText(parameters.relayPath),
  }) ?? null

/**
 * The form that `brinnRelayIntentFromParams` reads back.
 * @public No screen calls this yet.
 */
export const brinnRelayChatParams = ({ source, itemId, goal, label, returnPath }: BrinnRelayIntent) => ({
  relaySource: source,
  relayItem: itemId,
  relayGoal: goal,
  relayLabel: label,
  relayPath: returnPath,
})

/** The question that the assistant is asked for the visitor. */
export const brinnRelaySeed = ({ label }: BrinnRelayIntent): string =>
  `我想联系 Brinn.|坞 里的「${label}」。先复用你已经掌握的我的角色、公司和标签，直接给出最短的入群联系路径：有真实对口同学时只从圈内真实名单中选；没有就诚实说明，并帮我写给公开联系人的第一句话。只有现有画像确实不足时，才追问一个具体问题。不要让我重复介绍这个社群，也不要声称某人认识这个群，除非上下文明示。`
