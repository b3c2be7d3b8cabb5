import type { ProfileView } from "@/core/queries/ownProfile"
import type { UserKind } from "@/core/queries/portraitPct"
import type { ProfilePrompt } from "../card/prompt"

export const DRAFT_LABEL = "✨ 让漾帮我起草"

/** What a viewer of this kind would most likely ask the assistant about a member. */
export function memberPrompt(viewerKind: UserKind | null, { name, tags, role }: ProfileView): ProfilePrompt {
  const draft = { label: DRAFT_LABEL, seed: `帮我给 ${name} 写一段约咖啡的开场白` }
  const prompts: Record<UserKind, ProfilePrompt> = {
    builder: { label: "📝 记一笔", seed: `帮我记一笔关于 ${name} 的备忘` },
    scout: { label: "了解最近方向", seed: `帮我了解 ${name} 最近在做什么新的事` },
    thinker: { label: "找摩擦点", seed: `我和 ${name}(${tags[0] || role})之间有什么观点摩擦点值得一聊` },
    curator: { label: "拉进下次局", seed: `帮我把 ${name} 拉进下次饭局,起草一条邀约` },
    lurker: { label: "先了解一下", seed: `帮我了解 ${name} 最近在做什么` },
    mover: draft,
  }
  return viewerKind ? prompts[viewerKind] : draft
}
