/*
 * Turns the bio in the editor into a request for the assistant: to rewrite what is there, or to
 * draft one from nothing. If there are unsaved changes the member is asked first, and any answer
 * but "leave" ends the call with the form untouched.
 */
import { cutText } from "@/core/cutText"
import { askAboutOwnCard } from "@/shell/askAboutOwnCard"
import { ask } from "@/ui/dialogs"
import { ownTexts } from "@/ui/texts/locale"

const QUOTED_LENGTH = 200

const TEXTS = {
  rewrite: [
    (bio: string) => `帮我把这段自我介绍改得更精炼真诚："${bio}"`,
    (bio: string) => `Please make this bio more concise and sincere: "${bio}"`,
  ],
  draft: [
    "我是做 xxx 的，最近在想 yyy —— 帮我起草一段 150 字的自我介绍，风格克制真诚",
    "I work on xxx and have been thinking about yyy. Draft a concise, sincere bio for me.",
  ],
  unsaved: ["这一页还有没保存的修改", "You have unsaved changes"],
  message: [
    "去让 AI 起草会离开这一页，刚改的名片内容不会保留（只有 AI 写好的自我介绍会带回来）。",
    "Opening AI drafting leaves this page. Unsaved card changes will be lost; only the AI-written bio will return.",
  ],
  buttons: { cancel: ["取消", "Cancel"], leave: ["不保存，去起草", "Discard and draft"] },
} as const

/** Leaves the editor for the chat, whose reply comes back as `bioDraft`. */
export async function draftBioInChat(
  bio: string,
  { hasUnsavedChanges, onDiscard }: { hasUnsavedChanges: boolean; onDiscard: () => void },
) {
  const { rewrite, draft, unsaved, message, buttons } = ownTexts(TEXTS)
  if (hasUnsavedChanges && (await ask(unsaved, { message, buttons, destructive: "leave" })) !== "leave")
    return
  // Comes after the question, as a refusal must not cost the member anything; it runs as well when
  // there was nothing to ask.
  onDiscard()
  // A bio of spaces alone counts as empty and gets the draft request.
  const seed = bio.trim() ? rewrite(cutText(bio.trim(), QUOTED_LENGTH)) : draft
  askAboutOwnCard(seed, { draftsBio: true }, { replace: true })
}
