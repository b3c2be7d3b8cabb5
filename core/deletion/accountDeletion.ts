import * as v from "valibot"
import { isRecord, readRecord } from "../json"

/** The one proof of a deletion: whoever holds it may ask how far the deletion is. */
const RECEIPT_RE = /^idr1\.[0-9a-f]{32}\.[A-Za-z0-9_-]{43}$/

const ReceiptSchema = v.pipe(v.string(), v.regex(RECEIPT_RE))

export const validAccountDeletionReceipt = (value: unknown): value is string => v.is(ReceiptSchema, value)

/** A time exactly as the platform writes it in UTC. */
const IsoTimeSchema = v.pipe(
  v.string(),
  v.check((text) => {
    const time = new Date(text)
    return Number.isFinite(time.getTime()) && time.toISOString() === text
  }),
)

const CompletedSchema = v.strictObject({
  deleted: v.literal(true),
  status: v.literal("completed"),
  localDataDeleted: v.literal(true),
  identityDeletionPending: v.literal(false),
  mediaDeletionPending: v.literal(false),
  estimatedCompletionAt: IsoTimeSchema,
  completedAt: IsoTimeSchema,
})

const UnfinishedSchema = v.pipe(
  v.strictObject({
    deleted: v.literal(false),
    /** Under way, past its estimate, or in need of the support team. */
    status: v.picklist(["pending", "delayed", "action_required"]),
    localDataDeleted: v.literal(true),
    identityDeletionPending: v.boolean(),
    mediaDeletionPending: v.boolean(),
    estimatedCompletionAt: IsoTimeSchema,
    completedAt: v.null(),
  }),
  v.check((status) => status.identityDeletionPending || status.mediaDeletionPending),
)

/** What an earlier version of the app believed of a deletion, until the receipt has been checked again. */
const UNVERIFIED = {
  deleted: false,
  status: "unverified",
  localDataDeleted: true,
  identityDeletionPending: true,
  mediaDeletionPending: true,
  estimatedCompletionAt: null,
  completedAt: null,
} as const

const UnverifiedSchema = v.strictObject({
  deleted: v.literal(false),
  status: v.literal("unverified"),
  localDataDeleted: v.literal(true),
  identityDeletionPending: v.literal(true),
  mediaDeletionPending: v.literal(true),
  estimatedCompletionAt: v.null(),
  completedAt: v.null(),
})

const StatusSchema = v.union([CompletedSchema, UnfinishedSchema])
const StoredStatusSchema = v.union([CompletedSchema, UnfinishedSchema, UnverifiedSchema])

export type AccountDeletionStatus = v.InferOutput<typeof StatusSchema>

/** How far a deletion is, or null when the answer breaks any rule: a false "completed" would be a lie for good. */
export const accountDeletionStatusResponse = (json: unknown): AccountDeletionStatus | null =>
  readRecord(StatusSchema, json) ?? null

const AcceptanceSchema = v.object({
  requested: v.literal(true),
  receipt: ReceiptSchema,
  /** The number of deleted rows. */
  tables: v.pipe(v.number(), v.safeInteger(), v.minValue(0)),
})

export type AcceptedAccountDeletion = AccountDeletionStatus & v.InferOutput<typeof AcceptanceSchema>

/** The service's word that the account is gone, or null when it is anything less. */
export function acceptedAccountDeletionResponse(
  statusCode: number,
  json: unknown,
): AcceptedAccountDeletion | null {
  if (statusCode !== 202 || !isRecord(json)) return null
  const { requested, receipt, tables, ...rest } = json
  const acceptance = readRecord(AcceptanceSchema, { requested, receipt, tables })
  const status = accountDeletionStatusResponse(rest)
  return acceptance && status ? { ...status, ...acceptance } : null
}

const PlaceSchema = v.object({
  receipt: ReceiptSchema,
  /** When the receipt was first kept, in milliseconds. */
  savedAt: v.pipe(v.number(), v.finite(), v.gtValue(0)),
})

/** What the device keeps of a deletion. */
export type AccountDeletionProgress = { v: 2 } & v.InferOutput<typeof PlaceSchema> &
  v.InferOutput<typeof StoredStatusSchema>

/** The record has exactly these fields, or it can't be read again. */
export const storedAccountDeletionProgress = (
  receipt: string,
  status: AccountDeletionStatus,
  savedAt: number,
): AccountDeletionProgress => ({ v: 2, receipt, savedAt, ...status })

export function readStoredProgress(value: unknown): AccountDeletionProgress | undefined {
  if (!isRecord(value)) return undefined
  const { v: version, receipt, savedAt, ...rest } = value
  const place = readRecord(PlaceSchema, { receipt, savedAt })
  const status = version === 1 ? UNVERIFIED : version === 2 && readRecord(StoredStatusSchema, rest)
  return place && status ? { v: 2, ...place, ...status } : undefined
}
