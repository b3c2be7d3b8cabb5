/*
 * Keeps a finished result on the device, sends it to the service and reports it to telemetry. The
 * order is set by finish: the device copy is written first, so it doesn't depend on the request,
 * then the post is awaited, and the events go out last. When the post succeeds, its dimension is
 * marked as flushed on the device.
 */
import { postAction } from "@/core/api/actions"
import {
  markPersonaDimsFlushed,
  savePersonaSnapshot,
  writePersonaTestsDone,
} from "@/core/persona/personaCache"
import { ownProfileQuery } from "@/core/queries/ownProfile"
import { portraitPctQuery } from "@/core/queries/portraitPct"
import { holdIdentity } from "@/core/session/session"
import { captureError } from "@/core/telemetry/hooks"
import { events, track } from "@/core/telemetry/track"
import { rarityBucket } from "@/features/posters/rarityTiers"
import { markWelcomed } from "@/shell/startUp/firstRun"
import { useWrite } from "@/ui/useWrite"
import { SOCIAL_TEST } from "../handBuilt/social"
import { mergedPortraitDims } from "../portraitDims"
import { type PersonaResult, type PersonaTest, resultKeyOf } from "../scoring/persona"
import type { OwnPersonas } from "../useOwnPersonas"

function keepOnDevice(testId: string, result: PersonaResult, { scope, doneIds }: OwnPersonas): void {
  try {
    writePersonaTestsDone(scope, mergedPortraitDims([...doneIds, testId], scope))
    savePersonaSnapshot(scope, testId, result)
  } catch (error) {
    // A full store must not keep the result from the service.
    captureError(error)
  }
}

/**
 * Pairs probes and tags by position, so the tags must be in question order. If the second answer
 * is the tag of that probe's third option, the second entry has option index 2.
 */
const asPositions = ({ probes }: PersonaTest, tags: readonly string[]) =>
  probes.map(({ id, opts }, step) => ({
    probeId: id,
    optionIndex: opts.findIndex(({ tag }) => tag === tags[step]),
  }))

/** Keeps and sends a test's result. None of it needs the screen, which may have closed. */
export function useFinishTest(test: PersonaTest, own: OwnPersonas) {
  const post = useWrite({
    send({ persona, tags }: PersonaResult) {
      if (test === SOCIAL_TEST) {
        // Not awaited, and its failure is ignored: the dimension post below alone decides how the
        // write ends.
        postAction("/api/probe/burst", { answers: asPositions(test, tags) }).catch(() => {})
      }
      return postAction("/api/portrait/dim", { dim: test.id, key: resultKeyOf(persona) })
    },
    refreshes: [{ queryKey: ["me"] }, portraitPctQuery(), ownProfileQuery()],
    onDone: (_, { persona }) =>
      markPersonaDimsFlushed(own.scope ?? "", [{ dim: test.id, key: resultKeyOf(persona) }]),
    // Nothing is lost: `PersonaUpload` sends what the device holds from a later page.
    failed: () => undefined,
  })

  async function finish(result: PersonaResult): Promise<void> {
    // Taken before the wait, as the account may change meanwhile. The check after the wait then
    // stops the events and the welcome mark from being put down to someone else.
    const identity = holdIdentity()
    keepOnDevice(test.id, result, own)
    await post.runToEnd(result)
    if (!identity.isCurrent()) return
    const { title, rarity } = result.persona
    track(events.profileBurstComplete, { answered: result.tags.length, persona: title, test: test.id })
    track(events.personaCardDone, {
      dim: test.id,
      rarityBucket: rarityBucket(rarity),
      anon: !identity.userId,
    })
    markWelcomed()
  }

  return { finish, isSubmitting: post.isRunning }
}
