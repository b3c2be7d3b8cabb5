/*
 * Wires the platform's stores, randomness, network and clock into one outbox when the module
 * loads, and exports its methods as plain functions, so that their callers queue into the same
 * place.
 */
import Constants from "expo-constants"
import { asyncStore } from "@/platform/asyncStore"
import { randomness } from "@/platform/randomness"
import { secureStore } from "@/platform/secureStore"
import { webStorage } from "@/platform/webStorage"
import { apiBase } from "../api/origin"
import { createTrackOutbox } from "./createTrackOutbox"

export { events } from "./events"

/** The app's one outbox of usage events. */
const trackOutbox = createTrackOutbox({
  asyncStore,
  secureStore,
  contextStores: { persistent: webStorage.lasting, session: webStorage.perTab },
  randomness,
  // The global fetch is looked up at each request, so one replaced after this module loaded is
  // used.
  fetch: (input, init) => fetch(input, init),
  now: () => Date.now(),
  apiBase: apiBase(),
  buildVersion: Constants.expoConfig?.version,
})

export const {
  enqueueTrack: track,
  flushTrack,
  resumeTrackOutbox,
  discardTrackOutboxForAccountDeletion,
  nextJourneyRequestEnvelope,
} = trackOutbox
