import * as v from "valibot"
import { readRecord } from "@/core/json"
import { onOneLine } from "@/core/textLine"

/** What a member can mark as "want to try". The name decides a list's version, cache key and errors. */
export type CommitmentKind = "activity" | "course" | "deed"

export type Commitment = { id: string; itemId: string; title: string; selectedAt: string; expiresAt?: string }

export type CommitmentList = { ok: true; version: string; commitments: Commitment[] }

/** How the records of one kind are told from malformed ones. */
export type CommitmentFormat = {
  kind: CommitmentKind
  schema: v.GenericSchema<unknown, Commitment>
  /** Only so many records are read, and they may repeat an item. Without it a list that is too long or repeats one fails. */
  readsFirst?: number
}

export const COMMITMENTS_LIMIT = 200

/** On one line. A text that is empty or too long is malformed, never cut. */
export const compactText = (maxLength: number) =>
  v.pipe(
    v.string(),
    v.transform((text) => onOneLine(text)),
    v.nonEmpty(),
    v.maxLength(maxLength),
  )

export const COMMITMENT_PATHS = {
  activity: "/api/me/activity-commitment",
  course: "/api/me/course-commitment",
  deed: "/api/me/deed-commitment",
} as const satisfies Record<CommitmentKind, string>

export const commitmentVersion = (kind: CommitmentKind) => `${kind}_commitment_v1`

function readStrictly<Output>(
  schema: v.GenericSchema<unknown, Output>,
  value: unknown,
  error: string,
): Output {
  const record = readRecord(schema, value)
  if (!record) throw new Error(error)
  return record
}

const envelope = (kind: CommitmentKind) => ({
  ok: v.literal(true),
  version: v.literal(commitmentVersion(kind)),
})

const normalizeCommitment = ({ kind, schema }: CommitmentFormat, value: unknown) =>
  readStrictly(schema, value, `invalid_${kind}_commitment`)

/** One bad record fails the whole list: dropped, it would show a marked item as unmarked. */
export function normalizeCommitmentsResponse(format: CommitmentFormat, answer: unknown): CommitmentList {
  const error = `invalid_${format.kind}_commitments_response`
  const { readsFirst } = format
  const entries = v.pipe(
    v.array(v.unknown()),
    v.transform((all) => all.slice(0, readsFirst)),
    v.maxLength(COMMITMENTS_LIMIT),
  )
  const list = readStrictly(v.object({ ...envelope(format.kind), commitments: entries }), answer, error)
  const commitments = list.commitments.map((entry) => normalizeCommitment(format, entry))
  const repeatsAnItem = new Set(commitments.map(({ itemId }) => itemId)).size < commitments.length
  if (repeatsAnItem && !readsFirst) throw new Error(error)
  return { ...list, commitments }
}

export function normalizeCommitmentPutResponse(
  format: CommitmentFormat,
  answer: unknown,
  itemId: string,
): Commitment {
  const error = `invalid_${format.kind}_commitment_response`
  const schema = v.object({ ...envelope(format.kind), commitment: v.optional(v.unknown()) })
  const commitment = normalizeCommitment(format, readStrictly(schema, answer, error).commitment)
  if (commitment.itemId !== itemId) throw new Error(error)
  return commitment
}

export const normalizeCommitmentDeleteResponse = ({ kind }: CommitmentFormat, answer: unknown) =>
  readStrictly(
    v.object({ ...envelope(kind), deleted: v.boolean() }),
    answer,
    `invalid_${kind}_commitment_delete_response`,
  )

export const withoutCommitment = (
  kind: CommitmentKind,
  list: CommitmentList | undefined,
  itemId: string,
): CommitmentList => ({
  ok: true,
  version: commitmentVersion(kind),
  commitments: list?.commitments.filter((entry) => entry.itemId !== itemId) ?? [],
})

export function withCommitment(
  kind: CommitmentKind,
  list: CommitmentList | undefined,
  commitment: Commitment,
): CommitmentList {
  const others = withoutCommitment(kind, list, commitment.itemId)
  return { ...others, commitments: [commitment, ...others.commitments] }
}
