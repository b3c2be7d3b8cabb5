/*
 * Sorts an unknown failure into one of five coarse classes and records two kinds of usage events
 * through the shared track function. The status code decides first, and the error's own type only
 * where the status settles nothing.
 */
import type { RelaySource } from "../relaySources"
import { statusCodeOf } from "../writes/writeFailures"
import { events, track } from "./track"

export type MatrixErrorClass = "network" | "auth" | "validation" | "server" | "unknown"

export function classifyMatrixEntryError(error: unknown): MatrixErrorClass {
  // No status becomes -1, which fails every comparison below and so leaves the decision to the
  // error's type.
  const status = statusCodeOf(error) ?? -1
  if (status === 0) return "network"
  if (status === 401 || status === 403) return "auth"
  if (status >= 400) return status < 500 ? "validation" : "server"
  const isAborted = error instanceof Error && error.name === "AbortError"
  return error instanceof TypeError || isAborted ? "network" : "unknown"
}

/** A step on the way from a sister product into the app, or back. */
export function trackMatrixEntryStage(
  source: RelaySource,
  stage: string,
  origin: string,
  errorClass?: MatrixErrorClass,
): void {
  track(events.matrixEntryStage, { source, stage, origin, ...(errorClass && { errorClass }) })
}

export function trackMatrixGoalSelected(source: RelaySource, goal: string): void {
  track(events.contextRelayGoalSelected, { source, goal })
}
