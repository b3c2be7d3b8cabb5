/*
 * Holds the props that both halves of the card take and the reporting of their steps.
 */
import type { ProfileView } from "@/core/queries/ownProfile"
import { events, track } from "@/core/telemetry/track"

export type CardHalfProps = {
  profile: ProfileView
  /**
   * Six-digit hex, since both halves append alpha digits.
   */
  accent: string
  isNarrow: boolean
  onEdit: (section?: string) => void
}

export const trackCardStep = (step: string, more?: { section: string }): void =>
  track(events.galaBeforeAction, { step, surface: "system_card", ...more })
