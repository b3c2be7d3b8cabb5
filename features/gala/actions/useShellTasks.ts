/*
 * Maps the task keys of the shell wallet to the places they open, and shares the link of the
 * member's ticket. Most tasks jump to an anchor on the page or leave for another one; the referral
 * task copies a message and keeps the result in `shareState`. The map is rebuilt on each render,
 * so its tasks follow the current sign-in, phase and ticket.
 */
import { useState } from "react"
import { ownValue } from "@/core/ownValue"
import { events, track } from "@/core/telemetry/track"
import { openPage } from "@/ui/navigation"
import { useCopyToClipboard } from "@/ui/useCopyToClipboard"
import type { GalaAnchor } from "../page/anchors"
import type { GalaFacts } from "../page/galaFacts"
import { galaTicketLink } from "../referral/ticketReferral"
import { galaText } from "../texts/galaText"
import { DEPARTURES } from "./departures"

/**
 * Read by `toastOf` for the toast's words; the keys are also the values that `shareState` can take
 * besides null.
 */
export const SHARE_NOTICES = {
  copied: { text: "gala.beforePlan.shareCopied", tone: "success" },
  failed: { text: "gala.beforePlan.shareFailed", tone: "error" },
} as const

type ShareState = keyof typeof SHARE_NOTICES

const NOTICE_MS = 4_000

/** Where each task of the shell wallet leads, and the sharing of the ticket's link, which is one of them. */
export function useShellTasks({ authed, phase, myTicket }: GalaFacts, jumpTo: (anchor: GalaAnchor) => void) {
  const [shareState, setShareState] = useState<ShareState | null>(null)
  const copyToClipboard = useCopyToClipboard()
  const findName = () => (authed ? jumpTo("gala-wall") : DEPARTURES.signIn())

  function shareTicketLink(): void {
    // Without a serial there is no link to copy, so the tap leads to the wall or the sign-in
    // instead, and no share is tracked.
    if (!myTicket?.serial) {
      findName()
      return
    }
    const message = galaText("gala.codex.shareMsg", { link: galaTicketLink(myTicket.serial) })
    // The plan shows the same line, but several screens above the buttons that share.
    const toastOf = (state: ShareState) => ({ text: galaText(SHARE_NOTICES[state].text), ms: NOTICE_MS })
    void copyToClipboard(message, { copied: toastOf("copied"), notCopied: toastOf("failed") }).then(
      (isCopied) => setShareState(isCopied ? "copied" : "failed"),
    )
    // Runs without waiting for the copy, so it counts attempts, including those that fail.
    track(events.galaCodexShare)
  }

  const openResponses = () => jumpTo("gala-flow-before-response")
  // The key arrives as a plain string, and one without a task does nothing. `exchange` leads to
  // the responses before the gala and to the wall in other phases.
  const tasks: Record<string, () => void> = {
    lit: findName,
    bio: () => DEPARTURES.editProfile("bio"),
    persona: () => openPage("/(auth)/profile-burst"),
    stance: () => openPage("/(tabs)/chat?focus=probe"),
    signal: () => jumpTo("gala-pre-match"),
    mutual: openResponses,
    meetup: openResponses,
    referral: shareTicketLink,
    offer: () => jumpTo("gala-auction"),
    exchange: phase === "before" ? openResponses : () => jumpTo("gala-wall"),
  }

  return {
    shareState,
    actions: { shareTicketLink, openShellTask: (key: string) => ownValue(tasks, key)?.() },
  }
}
