import { openChat } from "@/ui/navigation"

/** A question for the assistant, and the words of the button that asks it. */
export type ProfilePrompt = { label: string; seed: string }

export const askingButton = ({ label, seed }: ProfilePrompt) => ({
  label,
  onPress: () => openChat({ seed, autoSend: "1" }),
})
