import type { Randomness } from "@/platform/types"
import { events } from "./events"
import { nextTelemetryContext, type TelemetryStores } from "./telemetryContext"

const BUILD_ID_MAX_LENGTH = 80

export type TrackProps = Record<string, unknown>

/** What marks an event. An ordinary request may carry one too, to be found among the events. */
export type JourneyRequestEnvelope = {
  occurredAt: number
  clientEventId: string
  visitorId: string
  visitId: string
  /** Counts the envelopes of the visit, so that the service sees gaps. */
  eventSeq: number
  buildId: string
  trafficClass: "prod"
}

export type TrackEvent = JourneyRequestEnvelope & {
  event: string
  props?: TrackProps
  ts: number
  journeyHandoff?: string
  journeyId?: string
  sourceProduct: "siltpath"
}

export type EnvelopeSource = {
  contextStores: TelemetryStores
  randomness: Randomness
  now: () => number
  buildVersion: string | undefined
}

export function nextEnvelope({ contextStores, randomness, now, buildVersion }: EnvelopeSource) {
  const occurredAt = now()
  const { randomUUID } = randomness
  const context = nextTelemetryContext({ ...contextStores, now: occurredAt, randomUUID })
  const { visitorId, visitId, eventSeq, journeyHandoff, journeyClaim } = context
  const envelope: JourneyRequestEnvelope = {
    occurredAt,
    clientEventId: randomUUID(),
    visitorId,
    visitId,
    eventSeq,
    buildId: (buildVersion || "unknown").slice(0, BUILD_ID_MAX_LENGTH),
    trafficClass: "prod",
  }
  return { envelope, journeyHandoff, journeyClaim }
}

export function createTrackEvent(source: EnvelopeSource, event: string, props?: TrackProps): TrackEvent {
  const { envelope, journeyHandoff, journeyClaim } = nextEnvelope(source)
  return {
    event,
    // Copied here, so that properties which can't be sent cost this event alone and not its whole batch.
    props: props && JSON.parse(JSON.stringify(props)),
    ts: envelope.occurredAt,
    ...envelope,
    journeyHandoff: event === events.matrixHandoffLand ? journeyHandoff : undefined,
    journeyId: event === events.screenView ? journeyClaim : undefined,
    sourceProduct: "siltpath",
  }
}
