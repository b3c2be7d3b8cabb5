/*
 * Sends one telemetry event per call, carrying the action's name alone.
 */
import { events, track } from "@/core/telemetry/track"

export const trackRelationship = (action: string): void => track(events.galaRelationshipAction, { action })
