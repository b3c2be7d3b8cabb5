import { calledName } from "@/core/calledName"
import type { MemberCard } from "@/core/queries/members"
import { readInvitation } from "@/core/sentences/invitation"

type Asked = { query: string; askedAt: number; members: readonly MemberCard[] }

/** What a question would send to one member, in its own words. */
export function draftInvitation(to: MemberCard, { query, askedAt, members }: Asked, now: number) {
  const { kind, ask } = readInvitation(query, members.length > 0 ? members : [to], askedAt, to)
  const { name, tags } = to
  const message = `${calledName(name)}你好，看你在做 ${tags[0] ?? ""}——我这边也在看这块，想听你踩过的坑。${ask(now)}`
  return { to, kind, message }
}
