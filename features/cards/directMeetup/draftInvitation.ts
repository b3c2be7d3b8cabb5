import { calledName } from "@/core/calledName"
import type { MemberCard } from "@/core/queries/members"
import type { Invitation } from "@/core/sentences/invitation"

/** What one member would be sent, in the words of whoever asks. */
export function draftInvitation(to: MemberCard, { kind, ask }: Invitation, now: number) {
  const { name, tags } = to
  const message = `${calledName(name)}你好，看你在做 ${tags[0] ?? ""}——我这边也在看这块，想听你踩过的坑。${ask(now)}`
  return { to, kind, message }
}
