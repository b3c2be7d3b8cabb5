/*
 * Leads from picking a person to asking for an introduction to them. Without a target it shows the
 * picker; with one, `WayTo` queries the candidates and hands over to one of three faces: a bridge,
 * the check under way, or no bridge. Leaving a target clears it, which brings the picker back.
 */
import { useQuery } from "@tanstack/react-query"
import type { MemberCard } from "@/core/queries/members"
import { useOwnTexts } from "@/ui/texts/locale"
import { useCardState } from "../kit/cardState"
import { PersonPicker } from "../kit/PersonPicker"
import type { TurnOfCard } from "../kit/turnOfCard"
import { useNamedPerson } from "../kit/useNamedPerson"
import { BridgeFace } from "./BridgeFace"
import { bridgesQuery } from "./bridges"
import { INTRO_TEXTS } from "./introTexts"
import { useIntroRequest } from "./useIntroRequest"
import { CheckingFace, NoBridgeFace } from "./WithoutBridge"

/** Asks somebody who knows both sides for an introduction. */
export function IntroCardImpl(props: TurnOfCard) {
  const t = useOwnTexts(INTRO_TEXTS)
  const turn = { ...props, card: "intro" } as const
  const [target, setTarget] = useNamedPerson(turn)
  if (target) return <WayTo target={target} onLeave={() => setTarget(null)} />
  return <PersonPicker label={t.pickLabel} hint={t.pickHint} turn={turn} onPick={setTarget} />
}

/**
 * The order of the branches matters: a bridge comes first, so one who has been asked is shown even
 * while the candidates are loading. Only then does a pending query mean checking, and what remains
 * is that nobody was found or nothing could be read.
 */
function WayTo({ target, onLeave }: { target: MemberCard; onLeave: () => void }) {
  const { data, isPending, isError } = useQuery(bridgesQuery(target.id))
  const { askedBridge } = useIntroRequest()
  const [switches, setSwitches] = useCardState("bridge switches", 0)
  const trusted = data?.trusted ?? []
  // The count of switches only grows until the target is left, and the remainder wraps it: with 3
  // bridges, 4 switches give index 1. With none, `0 % 0` is NaN, which finds no entry, so `bridge`
  // is undefined and the branches below take over.
  const bridge = askedBridge ?? trusted[switches % trusted.length]

  function onOtherTarget(): void {
    setSwitches(0)
    onLeave()
  }

  const face = { target, onOtherTarget }
  if (bridge) {
    // With a single bridge there is nobody to switch to, and leaving this undefined hides the
    // button.
    const onOtherBridge = trusted.length > 1 ? () => setSwitches(switches + 1) : undefined
    return <BridgeFace {...face} bridge={bridge} onOtherBridge={onOtherBridge} />
  }
  if (isPending) return <CheckingFace {...face} />
  // A failed query counts as unreadable only if there is no earlier data; otherwise the answer
  // rests on that data. Of those to ask around, just the first is offered.
  return <NoBridgeFace {...face} isUnreadable={isError && !data} askAround={data?.askAround[0]} />
}
