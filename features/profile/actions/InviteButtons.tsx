/*
 * Turns a MeetupOffer into the two buttons at the end of a member's card. An unanswered invitation
 * of the same matter decides whether the first button sends or only reports, and the viewer's kind
 * decides what the second one asks the assistant. The sending itself is invitationWrite with its
 * request id, toast and failure text adapted to this page. An offer whose relay is no longer valid
 * gets a disabled button and a way back.
 */
import { StyleSheet } from "react-native"
import type { ProfileView } from "@/core/queries/ownProfile"
import { useIsKindPending, useUserKind } from "@/core/queries/portraitPct"
import { RETRACT_SECONDS } from "@/core/writes/retractWindow"
import { statusCodeOf } from "@/core/writes/writeFailures"
import { type Invitation, invitationToast, invitationWrite } from "@/features/invitations/invitationWrite"
import { TakeBackButton } from "@/features/invitations/TakeBackButton"
import { useUnansweredTo } from "@/features/invitations/unanswered"
import { ActionPlace } from "@/ui/ActionScroll"
import { goBack } from "@/ui/navigation"
import { useWrite } from "@/ui/useWrite"
import { Cta } from "../card/Cta"
import { askingButton } from "../card/prompt"
import type { MeetupOffer } from "./meetupOffer"
import { DRAFT_LABEL, memberPrompt } from "./memberPrompt"

/**
 * With a relay, these status codes mean that trying again is no use and the relay must be opened
 * anew at its source.
 */
const RELAY_REFUSALS = [400, 403, 409]
const DELIVERED_TOAST_MS = 3_000

/** Invites the member, unless they have an invitation already, or asks the assistant about them. */
export function InviteButtons({ profile, offer }: { profile: ProfileView; offer: MeetupOffer }) {
  const { presentation, relay, isFromCourse } = offer
  // Only the assistant's button of a plain invitation waits for the kind. The invitation itself
  // can be sent meanwhile, and a relay's draft button doesn't depend on it.
  const viewerKind = useUserKind()
  const isKindPending = useIsKindPending()
  // Plain coffee is matched by kind alone, so an invitation is still recognised after its opener
  // was redrafted.
  const { sent, isAgain } = useUnansweredTo(
    profile.id,
    // Company for one event is another matter than that for the next.
    ({ kind, message }) => kind === presentation.kind && (!relay || message === presentation.message),
  )

  const invite = useWrite({
    ...invitationWrite,
    // The opener may be drafted anew between two tries; under a new id, a first that did arrive would come twice.
    send: (invitation: Invitation, call) =>
      invitationWrite.send(invitation, {
        ...call,
        // The parts are ["xu"] for plain coffee and ["xu", relayIntentId, itemId] for a relay, so
        // invitations for two different relays don't share an id.
        requestId: () => call.requestId([profile.id, ...Object.values(relay ?? {})]),
      }),
    done: (outcome, { to }) =>
      outcome === "queued"
        ? invitationToast(`暂时离线 · 联网后自动补发给 ${to.name}`)
        : {
            ...invitationToast(`已送达 ${to.name} 的收件箱 · ${RETRACT_SECONDS}s 内可撤回 →`),
            ms: DELIVERED_TOAST_MS,
          },
    failed(error) {
      // An error without a status code becomes 0, which isn't in the list, and gets the general
      // text.
      if (!relay || !RELAY_REFUSALS.includes(statusCodeOf(error) ?? 0)) return invitationWrite.failed(error)
      return isFromCourse
        ? "这次接力已失效或发生冲突 · 请回课程页重新开启"
        : "这次接力已失效或发生冲突 · 请回活动页重新开启"
    },
  })

  // Stands below the hooks because React needs them called in the same order on every render.
  if (presentation.kind === "接力已失效") {
    return (
      <ActionPlace>
        <Cta
          primary={{ label: presentation.primaryLabel, disabled: true, onPress: () => {} }}
          secondary={{
            label: "返回来源页重开",
            onPress: () => goBack(isFromCourse ? "/courses" : "/activities"),
          }}
        />
      </ActionPlace>
    )
  }

  const { kind, message, primaryLabel, draftSeed } = presentation
  const plain = viewerKind === "mover" ? "⚡ 直接发出" : primaryLabel
  // A relay keeps its own label, even for a mover or a repeated invitation. Otherwise 再约一次 goes
  // before the mover's wording.
  const offered = relay ? primaryLabel : isAgain ? "☕ 再约一次" : plain
  // An invitation still waiting in the queue is marked as such, not as delivered; either way the
  // button is disabled.
  const label = sent ? (sent.queuedAs ? "⏳ 已入队" : "✓ 已送达") : offered
  const send = () => invite.run({ to: profile, kind, message, relay })
  return (
    <ActionPlace>
      <Cta
        primary={{ label: invite.isRunning ? "发送中…" : label, disabled: !!sent, onPress: send }}
        secondary={
          (relay || !isKindPending) &&
          askingButton(
            relay
              ? { label: DRAFT_LABEL, seed: draftSeed, about: { personId: profile.id, card: "opener" } }
              : memberPrompt(viewerKind, profile),
          )
        }
      />
      {sent && <TakeBackButton invitations={[sent]} staysForProgress style={styles.takeBack} />}
    </ActionPlace>
  )
}

const styles = StyleSheet.create({ takeBack: { marginTop: 8 } })
