/*
 * Reads, saves and deletes exploration reflections over the API, and returns an answer only once
 * its schema has accepted it. Every call goes through `request`, which turns a malformed answer
 * into an error. Writes name the revision they are based on in an `If-Match` header. A save is
 * also compared with what was sent, and hands `sendOrFind` a read that can find the record already
 * stored.
 */
import * as v from "valibot"
import { assertDone } from "@/core/api/actions"
import { type ApiRequest, api } from "@/core/api/api"
import type { HeldIdentity } from "@/core/session/session"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { EXPLORATION_REFLECTION_PROMPT_VERSION } from "./questions"
import {
  type ElapsedBucket,
  type ExplorationReflection,
  type ExplorationReflectionSource,
  PendingListSchema,
  REFLECTIONS_PATH,
  type ReflectionContent,
  ReflectionSchema,
  RevisionSchema,
  SavedListSchema,
  sourceAnswerSchema,
} from "./reflectionRecords"

const INVALID_ANSWER = "invalid exploration reflection response"

const SavedSchema = v.object({ ok: v.literal(true), replayed: v.boolean(), reflection: ReflectionSchema })
const DeletedSchema = v.object({ ok: v.literal(true), deleted: v.literal(true), replayed: v.boolean() })

/**
 * `elapsedBucket` and `promptVersion` are sent too but not compared, so a difference there doesn't
 * fail a save.
 */
const ECHOED = [
  "sourceType",
  "sourceId",
  "discoveryCode",
  "nextStepCode",
  "reflectionText",
  "visibility",
] as const

async function request<Output>(
  path: string,
  schema: v.GenericSchema<unknown, Output>,
  { invalid = INVALID_ANSWER, ...init }: ApiRequest & { invalid?: string } = {},
): Promise<Output> {
  // `assertDone` and `api` throw outside the parse, so their errors reach the caller as they are
  // and not as an invalid answer.
  const result = v.safeParse(schema, assertDone(await api(path, init)))
  if (!result.success) throw new Error(invalid, { cause: result.issues })
  return result.output
}

/**
 * `URLSearchParams` escapes the values: an id `a&b` becomes `a%26b` and can't add a parameter.
 */
const sourcePath = ({ sourceType, sourceId }: ExplorationReflectionSource) =>
  `${REFLECTIONS_PATH}?${new URLSearchParams({ sourceType, sourceId })}`

/** The service refuses the write with 412 once the source has another revision. */
function ifMatch(revision: number) {
  // This throws while the request's options are being built, so a bad revision stops the write
  // before it is sent.
  if (!v.is(RevisionSchema, revision)) throw new Error("invalid exploration reflection revision")
  // An entity tag needs its quotes: revision 3 goes out as `"3"`.
  return { "If-Match": `"${revision}"` }
}

export const getExplorationReflections = (source: ExplorationReflectionSource, identity?: HeldIdentity) =>
  request(sourcePath(source), sourceAnswerSchema(source), { identity })

export const getPendingExplorationReflections = () =>
  request(`${REFLECTIONS_PATH}/pending`, PendingListSchema, {
    invalid: "invalid pending exploration reflection response",
  })

export const getSavedExplorationReflections = () => request(REFLECTIONS_PATH, SavedListSchema)

export type ReflectionInput = Omit<ReflectionContent, "promptVersion"> & { elapsedBucket: ElapsedBucket }

/** An answer that holds anything else than what was sent is a failure. */
export async function saveExplorationReflection(
  input: ReflectionInput,
  revision: number,
  identity?: HeldIdentity,
) {
  // A note is trimmed and a blank one becomes null: `"  "` turns into `""`, then null.
  const body = {
    sourceType: input.sourceType,
    sourceId: input.sourceId,
    discoveryCode: input.discoveryCode,
    nextStepCode: input.nextStepCode,
    reflectionText: input.reflectionText?.trim() || null,
    visibility: input.visibility,
    elapsedBucket: input.elapsedBucket,
    promptVersion: EXPLORATION_REFLECTION_PROMPT_VERSION,
  }
  // Compares with `body`, not `input`, because `" hi "` is sent as `"hi"` and comes back that way.
  const isSent = (reflection: ReflectionContent) => ECHOED.every((field) => reflection[field] === body[field])
  const { reflection } = await sendOrFind<{ reflection: ExplorationReflection }>(
    () =>
      request(REFLECTIONS_PATH, SavedSchema, {
        method: "PUT",
        headers: ifMatch(revision),
        body: JSON.stringify(body),
        identity,
      }),
    // Told of a failure, the member would find the form as it was, without the way to withdraw what is saved.
    async () => {
      // Without a match this gives undefined, so another record of the source isn't taken for this
      // save.
      const reflection = (await getExplorationReflections(input, identity)).reflections.find(isSent)
      return reflection && { reflection }
    },
  )
  // A record found by the read has passed this check already; one from the PUT's own answer has
  // not.
  if (!isSent(reflection)) throw new Error(INVALID_ANSWER)
  return reflection
}

export const deleteExplorationReflection = async (
  source: ExplorationReflectionSource,
  revision: number,
  identity?: HeldIdentity,
) =>
  request(sourcePath(source), DeletedSchema, {
    method: "DELETE",
    headers: ifMatch(revision),
    identity,
    invalid: "reflection was not deleted",
  })
