/*
 * Supplies the first wording of the topic field. Words of the question come first; otherwise a
 * sentence fitting the member's kind is used, with the receiver's name or without.
 */
import type { MemberCard } from "@/core/queries/members"
import type { UserKind } from "@/core/queries/portraitPct"
import { readInvitation } from "@/core/sentences/invitation"

type Topics = { named: (name: string) => string; nameless: string }

/**
 * Serves lurkers, and members whose kind is still null.
 */
const USUAL: Topics = { named: (name) => `想约 ${name} 聊 30 分钟`, nameless: "想约人 · 请 AI 拟 3 个时间" }

/**
 * The `Record` makes the compiler ask for an entry when a kind is added.
 */
const BY_KIND: Record<UserKind, Topics> = {
  mover: {
    named: (name) => `想约 ${name} 喝杯咖啡，这周快速同步 30 分钟`,
    nameless: "想约人喝咖啡，这周快速同步 30 分钟",
  },
  builder: {
    named: (name) => `想请 ${name} 看看我在做的项目，约 30 分钟聊`,
    nameless: "想请 TA 看看我在做的项目，约 30 分钟聊",
  },
  thinker: {
    named: (name) => `想和 ${name} 找时间深聊一个问题`,
    nameless: "想找时间深聊一个问题，请 AI 帮我安排",
  },
  curator: {
    named: (name) => `想把 ${name} 和另一个人拉到一起聊，先约 TA`,
    nameless: "想把两个人拉到一起聊，先约第一个",
  },
  scout: {
    named: (name) => `想认识 ${name}，约个简短的 30 分钟`,
    nameless: "想认识一个新人，约个简短的 30 分钟",
  },
  lurker: USUAL,
}

type Asked = { query?: string; askedAt: number; members: readonly MemberCard[] }

/** What the topic field holds until the member writes their own: what they asked for beside the name, if anything. */
export function secretaryDefaultTopic(
  kind: UserKind | null,
  receiver: MemberCard | null,
  { query = "", askedAt, members }: Asked,
): string {
  const { named, nameless } = kind ? BY_KIND[kind] : USUAL
  // The question is not read before somebody is chosen, even if it holds a topic.
  if (!receiver) return nameless
  // `||` rather than `??`: an empty topic must fall through to the named sentence too.
  return readInvitation(query, members, askedAt, receiver).topic || named(receiver.name)
}
