import type { StyleProp, ViewStyle } from "react-native"
import type { IntentKind } from "@/core/chat/intentKinds"
import { type UserKind, useUserKind } from "@/core/queries/portraitPct"
import { askCaptain } from "@/shell/askCaptain"
import { Btn } from "./Btn"
import { MBtn } from "./maritime"

/** What each kind of member is likely to ask next. A lurker is left in peace. */
export type FollowUps = Partial<Record<Exclude<UserKind, "lurker">, FollowUp>>

/** `card` is the one that the label promises; most are answered in words, and have none. */
type FollowUp = { label: string; seed: string; card?: IntentKind }

type FollowUpButtonProps = {
  byKind: FollowUps
  /** Whom the questions are about. */
  personId?: string
  /** The card that it stands on. */
  on?: "plain" | "dark" | "maritime"
  primary?: boolean
  style?: StyleProp<ViewStyle>
}

/** The one button that hands the next question to the chat; none for a kind that the table leaves out. */
export function FollowUpButton({ byKind, personId, on = "plain", ...look }: FollowUpButtonProps) {
  const kind = useUserKind()
  const followUp = kind && kind !== "lurker" && byKind[kind]
  if (!followUp) return null
  const { label, seed, card = "match" } = followUp
  const button = { ...look, label, onPress: () => askCaptain(seed, { personId, card }) }
  return on === "maritime" ? <MBtn {...button} /> : <Btn {...button} dark={on === "dark"} />
}
