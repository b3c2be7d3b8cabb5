/*
 * Reads the member's current actions and makes each fit to show. The envelope is checked strictly,
 * while the actions are parsed one by one, so a bad one cannot fail the list. Those that parse
 * pass through `guarded`, which settles family and link, and are then sorted. The query runs only
 * for a signed-in member and keeps a separate record for each user id.
 */
import { queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import {
  CURRENT_ACTION_FAMILIES,
  CURRENT_ACTION_ROLES,
  CURRENT_ACTION_STATES,
  CURRENT_ACTIONS_LIMIT,
  type CurrentAction,
  sortCurrentActions,
} from "../actions/currentAction"
import {
  ACTION_ITEM_MAX_LENGTH,
  FALLBACK_ACTION_HREF,
  safeCurrentActionHref,
  TOLVA_ACTIVITY_ITEM,
} from "../actions/safeCurrentActionHref"
import { api } from "../api/api"
import { cutText } from "../cutText"
import { readRecord } from "../json"
import { type OwnerUserId, SIGNED_OUT_OWNER } from "../stores/owner"
import { onOneLine } from "../textLine"
import { safeVexoReceiptReturnUrl } from "../vexoReturn"
import { looseText, orNull } from "./recordFields"

const FRESH_MS = 20_000
const FOLLOWUP_ITEM_MAX_LENGTH = 64

/**
 * The check for emptiness comes last, so a text of blanks alone fails: that drops an action when
 * it is the title, and gives null when it is the goal.
 */
const line = (units: number) =>
  v.pipe(
    v.string(),
    v.transform((text) => cutText(onOneLine(text), units)),
    v.nonEmpty(),
  )
const lineOrNull = (units: number) => orNull(line(units))
const isTime = v.check((text: string) => !Number.isNaN(Date.parse(text)))

const MetaSchema = v.pipe(
  v.object({
    shoutStatus: lineOrNull(16),
    chainId: lineOrNull(64),
    followupKind: lineOrNull(24),
    returnUrl: lineOrNull(6_144),
  }),
  v.transform((meta): CurrentAction["meta"] => {
    const fields = Object.entries({ ...meta, returnUrl: safeVexoReceiptReturnUrl(meta.returnUrl) })
    // Empty fields are left out altogether, so a refused `returnUrl` leaves no key behind.
    return Object.fromEntries(fields.filter(([, value]) => value))
  }),
)

/**
 * Only `id`, `title` and `occurredAt` can make an action unreadable; the other fields fall back to
 * a neutral value.
 */
const ServedActionSchema = v.object({
  id: line(220),
  family: v.fallback(v.picklist([...CURRENT_ACTION_FAMILIES, "unknown"]), "unknown"),
  state: v.fallback(v.picklist(CURRENT_ACTION_STATES), "unknown"),
  title: line(120),
  source: v.fallback(line(24), "unknown"),
  itemId: lineOrNull(ACTION_ITEM_MAX_LENGTH),
  goal: lineOrNull(48),
  role: v.fallback(v.picklist(CURRENT_ACTION_ROLES), "participant"),
  href: looseText,
  occurredAt: v.pipe(line(40), isTime),
  dueAt: orNull(v.pipe(v.string(), isTime)),
  meta: v.fallback(MetaSchema, {}),
})

/** Two families are private notes of the member's, and are believed in one shape only. */
function fitsItsFamily({ family, state, role, source, itemId, goal }: CurrentAction): boolean {
  const isOwnNote = role === "self" && goal === null && itemId !== null
  if (family === "activity_commitment")
    return isOwnNote && state === "want_to_try" && source === "tolva" && TOLVA_ACTIVITY_ITEM.test(itemId)
  if (family === "event_followup")
    return (
      isOwnNote &&
      state === "needs_followup" &&
      source === "siltpath" &&
      itemId.length <= FOLLOWUP_ITEM_MAX_LENGTH
    )
  // Any other known family passes without these conditions.
  return family !== "unknown"
}

/**
 * Expects a parsed action. A misfit keeps its title and times but loses what could mislead; an
 * unknown state alone costs only the link.
 */
function guarded(action: CurrentAction): CurrentAction {
  const { href, family, state, itemId } = action
  if (!fitsItsFamily(action))
    return { ...action, family: "unknown", state: "unknown", role: "participant", href: FALLBACK_ACTION_HREF }
  return {
    ...action,
    href: state === "unknown" ? FALLBACK_ACTION_HREF : safeCurrentActionHref(href, family, itemId),
  }
}

/**
 * The cut to the limit comes before parsing, so a dropped action is not replaced by a later one.
 * Guarding comes before sorting, so a degraded action is placed by its unknown state.
 */
const CurrentActionsSchema = v.object({
  ok: v.literal(true),
  version: v.literal("me_actions_v1"),
  asOf: v.fallback(v.string(), new Date(0).toISOString()),
  actions: v.pipe(
    v.array(v.unknown()),
    v.transform((served) =>
      served.slice(0, CURRENT_ACTIONS_LIMIT).flatMap((item) => readRecord(ServedActionSchema, item) ?? []),
    ),
    v.transform((actions) => sortCurrentActions(actions.map(guarded))),
  ),
})

export type CurrentActionsResponse = v.InferOutput<typeof CurrentActionsSchema>

/** A bad action is left out or shown as unknown; only an answer that is no such list fails. */
export function normalizeCurrentActionsResponse(raw: unknown): CurrentActionsResponse {
  const response = readRecord(CurrentActionsSchema, raw)
  if (!response) throw new Error("invalid_me_actions_response")
  return response
}

/** For writes that move something on: the home stays mounted, and would go on asking for what is done. */
export const ALL_CURRENT_ACTIONS = { queryKey: ["me-actions"] }

export const currentActionsQuery = (userId: OwnerUserId) =>
  queryOptions({
    queryKey: [...ALL_CURRENT_ACTIONS.queryKey, userId || SIGNED_OUT_OWNER],
    // Normalising inside the read turns a wrong answer into a failed query, not an empty list.
    queryFn: async () => normalizeCurrentActionsResponse(await api("/api/me/actions")),
    staleTime: FRESH_MS,
    enabled: Boolean(userId),
    retry: false,
    meta: { keptOnDevice: true },
  })
