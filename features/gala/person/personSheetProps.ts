import type { ReactNode } from "react"
import type { GalaPhase } from "@/core/gala/clock"
import type { GalaMutualPerson } from "../records/me"
import type { GalaTicket } from "../records/wall"

export type PersonSheetProps = {
  person: GalaTicket
  authed: boolean
  phase: GalaPhase
  myTicketId?: string | null
  myArchetype?: string
  /** There once the two have greeted each other. */
  relationship?: GalaMutualPerson | null
  /** The lamp for an anonymous match; the sheet decides whether it is offered. */
  sparkLamp?: ReactNode
  onClose: () => void
  onSignIn: (person: GalaTicket) => void
  onOpenConversation: (relationship: GalaMutualPerson) => void
  /** Throws for a failure. */
  onMeet: (relationship: GalaMutualPerson) => Promise<void>
  /** Leads to where the other's invitation is answered. */
  onAnswerInvitation: () => void
  /** The member's gala record has changed. */
  onProgressChange?: () => void
}
