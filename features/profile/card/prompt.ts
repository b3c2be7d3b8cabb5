import { askCaptain } from "@/shell/askCaptain"
import type { QuestionAbout } from "@/shell/handOffs"

/** A question for the assistant, and the words of the button that asks it. */
export type ProfilePrompt = { label: string; seed: string; about?: QuestionAbout }

export const askingButton = ({ label, seed, about }: ProfilePrompt) => ({
  label,
  onPress: () => askCaptain(seed, about),
})
