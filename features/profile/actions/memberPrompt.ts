/*
 * Turns the viewer's kind into one ready question about a member, bound to that member's id and to
 * an intent card. The result carries the button's words and the seed text, so a caller needs no
 * wording of its own.
 */
import type { IntentKind } from "@/core/chat/intentKinds"
import type { ProfileView } from "@/core/queries/ownProfile"
import type { UserKind } from "@/core/queries/portraitPct"
import type { ProfilePrompt } from "../card/prompt"

export const DRAFT_LABEL = "✨ 让漾帮我起草"

/** What a viewer of this kind would most likely ask the assistant about a member. */
export function memberPrompt(
  viewerKind: UserKind | null,
  { id, name, tags, role }: ProfileView,
): ProfilePrompt {
  const asking = (label: string, seed: string, card: IntentKind) => ({
    label,
    seed,
    about: { personId: id, card },
  })
  const draft = asking(DRAFT_LABEL, `帮我给 ${name} 写一段约咖啡的开场白`, "opener")
  // The Record type turns a UserKind without a prompt into a type error. A member without tags is
  // described by role in the thinker's question.
  const prompts: Record<UserKind, ProfilePrompt> = {
    builder: asking("📝 记一笔", `帮我记一笔关于 ${name} 的备忘`, "memo"),
    scout: asking("了解最近方向", `帮我了解 ${name} 最近在做什么新的事`, "match"),
    thinker: asking("找摩擦点", `我和 ${name}(${tags[0] || role})之间有什么观点摩擦点值得一聊`, "match"),
    curator: asking("拉进下次局", `帮我把 ${name} 拉进下次饭局,起草一条邀约`, "opener"),
    lurker: asking("先了解一下", `帮我了解 ${name} 最近在做什么`, "match"),
    mover: draft,
  }
  // A viewer whose kind is null gets the coffee opener, the same as a mover.
  return viewerKind ? prompts[viewerKind] : draft
}
