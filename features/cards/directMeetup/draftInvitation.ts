import { calledName } from "@/core/calledName"
import type { MemberCard } from "@/core/queries/members"
import type { Invitation } from "@/core/sentences/invitation"

/** What one member would be sent, in the words of whoever asks. */
export function draftInvitation(to: MemberCard, { kind, ask }: Invitation, now: number) {
  const { name, tags } = to
  const [tag] = tags
  const reason = tag ? `看你在做 ${tag}——我这边也在看这块，想听你踩过的坑。` : "想认识你。"
  return { to, kind, message: `${calledName(name)}你好，${reason}${ask(now)}` }
}
