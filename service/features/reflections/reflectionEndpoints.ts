/*
 * Lets members list, read, save and withdraw their reflections on things they have done. What may
 * be reflected on comes from the other features, gathered by `offersTo`; what has been written
 * lives in the state behind `stateOf` and `reviseSource`. A write must name the revision it is
 * based on in `If-Match`, and `checkRevision` decides whether it is new, a repeat of the last one
 * or out of date. A new write stores its hash along with the next revision, and that is how its
 * repeat is recognised later.
 */
import { createHash } from "node:crypto"
import * as v from "valibot"
import {
  type BareCompletion,
  ElapsedBucketSchema,
  type ExplorationReflectionSource,
  type PendingExplorationReflection,
  REFLECTION_LIST_LIMIT,
  REFLECTIONS_PATH,
  ReflectionContentSchema,
  ReflectionSourceSchema,
  reflectionSourceKey,
} from "@/features/reflections/records/reflectionRecords"
import type { ReflectionOffer } from "../../featureHooks"
import { skipAnswerOnce } from "../../http/answerOnce"
import { type MemberContext, memberRouter, readBody, refusal } from "../../http/context"
import { isoTime } from "../../time"
import { isBlockedBetween } from "../safety/blocks"
import {
  reflectionIn,
  reflectionsOf,
  reviseSource,
  type SourceState,
  stateOf,
  writtenReflection,
} from "./reflections"

const SaveSchema = v.object({ ...ReflectionContentSchema.entries, elapsedBucket: ElapsedBucketSchema })

/** By source, the newest first. */
function offersTo(c: MemberContext): Map<string, ReflectionOffer> {
  // A feature without the hook adds nothing. Offers whose peer is on either side of a block are
  // left out, which stops a first reflection but not a change to one already saved. The map keeps
  // the sorted order, and the pending list relies on it.
  const { community, member, features } = c.var
  const offers = features
    .flatMap((feature) => feature.reflectionOffers?.(community, member) ?? [])
    .filter(({ peerId }) => !peerId || !isBlockedBetween(community, member.id, peerId))
    .sort((one, other) => other.at - one.at)
  return new Map(offers.map((offer) => [reflectionSourceKey(offer.entry), offer]))
}

function requireSource(c: MemberContext): ExplorationReflectionSource {
  const result = v.safeParse(ReflectionSourceSchema, c.req.query())
  if (!result.success) throw refusal(400, "没有这样的经历")
  return result.output
}

/** The name under which a write is remembered, and whether it is the last one again. Any other stale one is refused. */
function checkRevision(c: MemberContext, state: SourceState, content?: object) {
  // Accepts just a quoted number such as "2". A missing header, a bare 2 or a weak tag yields no
  // match and ends in 428. Revision "0" passes, because it is tested as text and not as a number.
  const [, basedOn] = c.req.header("If-Match")?.match(/^"(\d+)"$/) ?? []
  if (!basedOn) throw refusal(428, "请重新打开这条回声再试")
  // The base revision is part of the hash, so the same words saved on a later revision are a new
  // write. A withdrawal has no content, which JSON writes as null.
  const write = createHash("sha256")
    .update(JSON.stringify([basedOn, content]))
    .digest("hex")
  const replayed = state.lastWrite === write
  // Say a save on revision 1 made revision 2. Sent again on 1, it matches `lastWrite` and counts
  // as replayed; other content on 1 doesn't match, and 1 is not 2, so it gets 412.
  if (!replayed && Number(basedOn) !== state.revision) throw refusal(412, "这条回声已经在别处改过了")
  return { write, replayed }
}

/**
 * Shows a deed's completion note in the shape of a reflection while none is written. It carries
 * the source's current revision, and an empty note becomes null.
 */
function bareCompletion(offer: ReflectionOffer | undefined, revision: number): BareCompletion | undefined {
  if (!offer?.completion) return undefined
  return {
    id: reflectionSourceKey(offer.entry),
    sourceType: "deed",
    sourceId: offer.entry.sourceId,
    revision,
    reflectionText: offer.completion.note || null,
    visibility: offer.completion.visibility,
    promptVersion: null,
    discoveryCode: null,
    nextStepCode: null,
    reflectedAt: null,
    initialElapsedBucket: null,
    createdAt: isoTime(offer.at),
    updatedAt: isoTime(offer.at),
  }
}

export const reflectionEndpoints = memberRouter()

reflectionEndpoints.get(`${REFLECTIONS_PATH}/pending`, (c) => {
  const { community, member } = c.var
  // Sources that already have a reflection drop out. The revision goes along because the first
  // save needs it for `If-Match`.
  const pending = [...offersTo(c).values()].flatMap(({ entry, at }): PendingExplorationReflection[] => {
    const { revision, reflection } = stateOf(community, member.id, entry)
    return reflection ? [] : [{ ...entry, revision, eligibleAt: isoTime(at) }]
  })
  return c.json({ ok: true, pending: pending.slice(0, REFLECTION_LIST_LIMIT) })
})

reflectionEndpoints.get(REFLECTIONS_PATH, (c) => {
  const { community, member } = c.var
  if (c.req.query("sourceType") === undefined)
    return c.json({
      ok: true,
      reflections: reflectionsOf(community, member.id).slice(0, REFLECTION_LIST_LIMIT),
    })

  const source = requireSource(c)
  const state = stateOf(community, member.id, source)
  const record =
    reflectionIn(state) ?? bareCompletion(offersTo(c).get(reflectionSourceKey(source)), state.revision)
  return c.json({ ok: true, revision: state.revision, reflections: record ? [record] : [] })
})

reflectionEndpoints.put(REFLECTIONS_PATH, skipAnswerOnce, async (c) => {
  const { community, member } = c.var
  // A retry by hand comes in a later bucket, and is still the same write.
  const { elapsedBucket, ...content } = await readBody(c, SaveSchema)
  const state = stateOf(community, member.id, content)
  const { write, replayed } = checkRevision(c, state, content)
  if (replayed) return c.json({ ok: true, reflection: reflectionIn(state), replayed })
  // An existing reflection can still be changed when its source is no longer on offer; only a
  // first one needs the offer.
  if (!state.reflection && !offersTo(c).has(reflectionSourceKey(content)))
    throw refusal(404, "这段经历现在不能写回声")

  const reflection = writtenReflection(state, content, elapsedBucket, community.clock.now())
  const saved = reviseSource(community, member.id, content, { reflection, lastWrite: write })
  return c.json({ ok: true, reflection: reflectionIn(saved), replayed })
})

reflectionEndpoints.delete(REFLECTIONS_PATH, skipAnswerOnce, (c) => {
  const { community, member } = c.var
  const source = requireSource(c)
  const state = stateOf(community, member.id, source)
  const { write, replayed } = checkRevision(c, state)
  // The replay has to be recognised before the 404: after the first withdrawal the reflection is
  // gone, and a repeat would otherwise be told that it never existed.
  if (!replayed) {
    if (!state.reflection) throw refusal(404, "没有找到这条回声")
    reviseSource(community, member.id, source, { reflection: undefined, lastWrite: write })
  }
  return c.json({ ok: true, deleted: true, replayed })
})
