import { openChat } from "@/ui/navigation"

/** A question for the assistant, and the words of the button that asks it. */
export type Prompt = { label: string; seed: string }

export const askingButton = ({ label, seed }: Prompt) => ({
  label,
  onPress: () => openChat({ seed, autoSend: "1" }),
})
