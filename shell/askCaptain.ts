import { openChat } from "@/ui/navigation"
import { type QuestionAbout, questionAbout } from "./handOffs"

/** Hands a question to the chat, which asks it as the member's own. Without a `card` its words decide on one. */
export function askCaptain(seed: string, about: QuestionAbout = {}): void {
  questionAbout.put({ ...about, seed })
  openChat({ seed, autoSend: "1" })
}
