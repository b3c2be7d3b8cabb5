import * as v from "valibot"
import { isRecord } from "@/core/json"
import { exactTimeText, filledText } from "@/core/queries/recordFields"
import {
  DISCOVERY_OPTIONS,
  ELAPSED_BUCKETS,
  EXPLORATION_REFLECTION_PROMPT_VERSION,
  NEXT_STEP_OPTIONS,
  REFLECTION_NOTE_LIMIT,
} from "./questions"
import { VISIBILITY_OPTIONS } from "./visibility"

export const REFLECTIONS_PATH = "/api/exploration-reflection"
export const REFLECTION_LIST_LIMIT = 100

const oneOf = <Value extends string>(options: readonly { value: Value }[]) =>
  v.picklist(options.map(({ value }) => value))

const textOrNull = v.nullable(v.string())

/** Only the form that `toISOString` writes, and only of a day that exists. */
const timestamp = v.pipe(exactTimeText, v.length(24))

export const RevisionSchema = v.pipe(v.number(), v.integer(), v.minValue(0), v.maxValue(2 ** 31 - 1))

export const ReflectionSourceSchema = v.object({
  sourceType: v.picklist(["relay", "expedition", "deed"]),
  /** The relay case, the member's sign-up for the expedition, or the deed. */
  sourceId: filledText,
})

/** What is reflected on. A member has one reflection at most for each. */
export type ExplorationReflectionSource = v.InferOutput<typeof ReflectionSourceSchema>

export const reflectionSourceKey = ({ sourceType, sourceId }: ExplorationReflectionSource) =>
  `${sourceType}:${sourceId}`

/** What a save sends, and must get back. */
export const ReflectionContentSchema = v.object({
  ...ReflectionSourceSchema.entries,
  discoveryCode: oneOf(DISCOVERY_OPTIONS),
  nextStepCode: oneOf(NEXT_STEP_OPTIONS),
  reflectionText: v.nullable(v.pipe(v.string(), v.maxLength(REFLECTION_NOTE_LIMIT))),
  visibility: oneOf(VISIBILITY_OPTIONS),
  promptVersion: v.literal(EXPLORATION_REFLECTION_PROMPT_VERSION),
})

export type ReflectionContent = v.InferOutput<typeof ReflectionContentSchema>

export const ElapsedBucketSchema = oneOf(ELAPSED_BUCKETS)
export type ElapsedBucket = v.InferOutput<typeof ElapsedBucketSchema>

export const ReflectionSchema = v.object({
  ...ReflectionContentSchema.entries,
  id: filledText,
  revision: RevisionSchema,
  reflectedAt: timestamp,
  initialElapsedBucket: v.nullable(ElapsedBucketSchema),
  createdAt: timestamp,
  updatedAt: timestamp,
})

export type ExplorationReflection = v.InferOutput<typeof ReflectionSchema>

const BareCompletionSchema = v.object({
  ...ReflectionSchema.entries,
  sourceType: v.literal("deed"),
  promptVersion: v.null(),
  discoveryCode: v.null(),
  nextStepCode: v.null(),
  reflectedAt: v.null(),
  initialElapsedBucket: v.null(),
})

/** A deed's check-in without answers. It is no reflection, but one begins from its note and visibility. */
export type BareCompletion = v.InferOutput<typeof BareCompletionSchema>

const RecordSchema = v.union([ReflectionSchema, BareCompletionSchema])

const isStructured = (record: ExplorationReflection | BareCompletion) => record.promptVersion !== null
const isBare = (record: ExplorationReflection | BareCompletion) => record.promptVersion === null
const areDistinct = (keys: string[]) => new Set(keys).size === keys.length

/** What the service holds for one source. It has a revision also where nothing is saved. */
export type SourceAnswer = {
  revision: number
  /** One at most. */
  reflections: ExplorationReflection[]
  bareCompletion?: BareCompletion
}

export const sourceAnswerSchema = (source: ExplorationReflectionSource) =>
  v.pipe(
    v.object({
      ok: v.literal(true),
      revision: RevisionSchema,
      reflections: v.pipe(v.array(RecordSchema), v.maxLength(1)),
    }),
    v.check(({ revision, reflections }) =>
      reflections.every(
        (record) =>
          record.revision === revision && reflectionSourceKey(record) === reflectionSourceKey(source),
      ),
    ),
    v.transform(
      ({ revision, reflections }): SourceAnswer => ({
        revision,
        reflections: reflections.filter(isStructured),
        bareCompletion: reflections.find(isBare),
      }),
    ),
  )

const OfferedSchema = v.variant("sourceType", [
  v.object({
    sourceType: v.literal("relay"),
    sourceId: filledText,
    summary: v.object({ itemId: textOrNull, goal: textOrNull, scheduledAt: v.nullable(timestamp) }),
  }),
  v.object({
    sourceType: v.literal("expedition"),
    sourceId: filledText,
    summary: v.object({
      expeditionId: filledText,
      theme: textOrNull,
      campus: textOrNull,
      mode: textOrNull,
      startAt: v.nullable(timestamp),
    }),
  }),
  v.object({
    sourceType: v.literal("deed"),
    sourceId: filledText,
    summary: v.custom<Record<string, unknown>>(isRecord),
  }),
])

/** A source with what names it in a list. */
export type OfferedReflection = v.InferOutput<typeof OfferedSchema>

const PendingSchema = v.intersect([
  OfferedSchema,
  v.object({ revision: RevisionSchema, eligibleAt: timestamp }),
])

/** A source on which the member may now write a reflection. */
export type PendingExplorationReflection = v.InferOutput<typeof PendingSchema>

// One bad entry fails a whole list: a part of it would close a sheet that may open, or hide what was saved.
export const PendingListSchema = v.object({
  ok: v.literal(true),
  pending: v.pipe(
    v.array(PendingSchema),
    v.maxLength(REFLECTION_LIST_LIMIT),
    v.check((entries) => areDistinct(entries.map(reflectionSourceKey))),
  ),
})

export const SavedListSchema = v.object({
  ok: v.literal(true),
  reflections: v.pipe(
    v.array(RecordSchema),
    v.maxLength(REFLECTION_LIST_LIMIT),
    v.check((records) => areDistinct(records.map(reflectionSourceKey))),
    v.check((records) => areDistinct(records.map((record) => record.id))),
    v.transform((records) => records.filter(isStructured)),
  ),
})
