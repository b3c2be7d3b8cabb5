import type { StyleProp, ViewStyle } from "react-native"
import { type UserKind, useUserKind } from "@/core/queries/portraitPct"
import { askInChat } from "./askInChat"
import { Btn } from "./Btn"
import { MBtn } from "./maritime"

/** What each kind of member is likely to ask next. A lurker is left in peace. */
export type FollowUps = Partial<Record<Exclude<UserKind, "lurker">, { label: string; seed: string }>>

type FollowUpButtonProps = {
  byKind: FollowUps
  /** The card that it stands on. */
  on?: "plain" | "dark" | "maritime"
  primary?: boolean
  style?: StyleProp<ViewStyle>
}

/** The one button that hands the next question to the chat; none for a kind that the table leaves out. */
export function FollowUpButton({ byKind, on = "plain", ...look }: FollowUpButtonProps) {
  const kind = useUserKind()
  const followUp = kind && kind !== "lurker" && byKind[kind]
  if (!followUp) return null
  const button = { ...look, label: followUp.label, onPress: () => askInChat(followUp.seed) }
  return on === "maritime" ? <MBtn {...button} /> : <Btn {...button} dark={on === "dark"} />
}
