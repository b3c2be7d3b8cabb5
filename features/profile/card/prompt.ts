import { type QuestionAbout, questionAbout } from "@/shell/handOffs"
import { openChat } from "@/ui/navigation"

/** A question for the assistant, and the words of the button that asks it. */
export type ProfilePrompt = { label: string; seed: string; about?: QuestionAbout }

export const askingButton = ({ label, seed, about }: ProfilePrompt) => ({
  label,
  onPress() {
    questionAbout.put({ ...about, seed })
    openChat({ seed, autoSend: "1" })
  },
})
