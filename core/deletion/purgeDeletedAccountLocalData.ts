import { Platform } from "react-native"
import { asyncStore } from "@/platform/asyncStore"
import { cacheFolder } from "@/platform/cacheFolder"
import { webStorage } from "@/platform/webStorage"
import { chatTranscript } from "../chat/transcript"
import { isRecord, parseJson } from "../json"
import { queryCachePersister } from "../queryCache/queryCacheStore"
import { holdIdentity } from "../session/session"
import { cacheClearAll } from "../stores/ageLimitedCache"
import { PAGE_KEYS } from "../stores/keys"
import { clearOnboardingForAccountDeletion } from "../stores/onboarding"
import { storage } from "../stores/storage"
import { webViewPurge } from "../stores/webViewPurge"
import { discardTrackOutboxForAccountDeletion } from "../telemetry/track"
import { localOutbox } from "../writes/localOutbox"
import { forgetForms } from "../writes/unsentForms"

/** The whole device where nobody but the deleted member was signed in, otherwise what bears their name. */
export type PurgeScope = "exclusive-installation" | "owner-only"

const PAGE_NOTES = [
  PAGE_KEYS.galaPass,
  PAGE_KEYS.galaReferrer,
  PAGE_KEYS.galaCardsRead,
  PAGE_KEYS.galaProposalDraft,
  PAGE_KEYS.galaMessageDraft,
  // What the realtime client notes in a browser by itself.
  "pusherTransportTLS",
  "pusherTransportNonTLS",
]

type Step = () => unknown

/** Runs every step, whatever becomes of the others. */
async function allSucceed(steps: readonly Step[]): Promise<boolean> {
  const outcomes = await Promise.allSettled(steps.map(async (step) => step()))
  return outcomes.every(({ status }) => status === "fulfilled")
}

async function clearTranscript(): Promise<void> {
  if (!(await chatTranscript.clearForAccountDeletion())) throw new Error("account_chat_purge_incomplete")
}

/** The gala's message, where this member was writing it. */
function clearMessageDraft(ownerUserId: string): void {
  const draft = parseJson(webStorage.lasting.getItem(PAGE_KEYS.galaMessageDraft))
  if (isRecord(draft) && draft.memberId === ownerUserId)
    webStorage.lasting.removeItem(PAGE_KEYS.galaMessageDraft)
}

/** Removes what the app keeps on the device, but for the deletions' receipts. */
export async function purgeDeletedAccountLocalData(
  ownerUserId: string,
  scope: PurgeScope,
): Promise<{ scope: PurgeScope; complete: boolean }> {
  if (!ownerUserId.trim()) throw new Error("account_local_purge_requires_owner")
  forgetForms(ownerUserId)
  const clearOutbox = () => localOutbox.clear(ownerUserId)
  if (scope === "owner-only") {
    await allSucceed([clearOutbox, () => clearMessageDraft(ownerUserId)])
    return { scope, complete: false }
  }
  if (scope !== "exclusive-installation") throw new Error("account_local_purge_requires_scope")

  const device = holdIdentity()
  const areStoresCleared = await allSucceed([
    storage.clearAll,
    cacheClearAll,
    clearOnboardingForAccountDeletion,
    clearOutbox,
  ])
  const areEventsGone = await allSucceed([discardTrackOutboxForAccountDeletion])
  // Whoever has signed in by now keeps their records; signing in has replaced those of the member before.
  const isRestCleared =
    device.isCurrent() &&
    (await allSucceed([
      asyncStore.clear,
      queryCachePersister.removeClient,
      clearTranscript,
      cacheFolder.clear,
      () => webStorage.perTab.clear(),
      () => Platform.OS !== "web" && webViewPurge.begin(),
      ...PAGE_NOTES.map((key) => () => webStorage.lasting.removeItem(key)),
    ]))
  if (!areStoresCleared || !areEventsGone || !isRestCleared) throw new Error("account_local_purge_incomplete")
  return { scope, complete: true }
}
