import { openChat } from "@/ui/navigation"
import { questionAbout } from "./handOffs"

/**
 * Has the assistant go on with the member's own card. Such a question tells what is missing and what it opens, and by
 * those words alone the reply would get any card: a rating, a dinner, an opener.
 */
export function askAboutOwnCard(seed: string): void {
  questionAbout.put({ seed, card: "profile_build" })
  openChat({ seed, autoSend: "1" })
}
