/*
 * Writes the Chinese lines for a suggested person: a draft the member can use, and the request by
 * which the assistant writes another. Both vary with the member's kind, and the draft also with
 * whether the two have met. Of the peer's tags, just the first is used, and general words stand in
 * where a tag or company is empty.
 */
import { calledName } from "@/core/calledName"
import type { UserKind } from "@/core/queries/portraitPct"
import type { FatePeer } from "./fateQuery"

type Kind = UserKind | null

/**
 * Has no parameter for the offered times, though buildDraft passes them to whichever function it
 * picks. For a thinker, a first tag "AI" gives "做 AI", and no tag gives "做这个方向".
 */
function firstLine({ company, tags: [tag] }: FatePeer, kind: Kind): string {
  switch (kind) {
    case "mover":
      return `想直接约你见一面——${company ? `${company} 方向` : "你做的方向"}很感兴趣，这周或下周哪天方便？`
    case "curator":
      return "在圈子里看到你，想拉你进我下次组的局——有没有兴趣？"
    case "thinker":
      return `看你档案里${tag ? `做 ${tag}` : "做这个方向"}——我有些不同想法，想约你辩一辩，有空吗？`
    // Takes null and the kinds without a line of their own, such as scout and builder.
    default:
      return `最近在关注 ${company || "你的方向"}，看到你档案里有 ${tag || "相关经验"}——想约你聊聊，这周有空吗？`
  }
}

/**
 * The offered times appear in the mover's line; the others ask about the week or in general.
 */
function lineAfterSilence({ tags: [tag] }: FatePeer, kind: Kind, times: string): string {
  switch (kind) {
    case "mover":
      return `好久不见。想约你喝杯咖啡——${times}，哪个方便？`
    case "curator":
      return `好久没聊了。最近在组${tag ? `一场 ${tag}的局` : "一场主题的局"}，第一个想到了你——这周有空坐下来聊聊吗？`
    case "thinker":
      return `好久没联系了。最近${tag ? `在想 ${tag}` : "在想一个问题"}——觉得你观点和我不一样，想约你碰一碰，这周方便吗？`
    default:
      return tag
        ? `好久没聊了。看你最近在做 ${tag}——我这边也在看，想请教下踩过的坑。这周有空喝个咖啡吗？`
        : "好久没联系了。最近在忙什么方向？想找个时间叙叙旧。"
  }
}

/** An opening line in the tone of the member's kind, with the `times` on offer. */
export const buildDraft = (peer: FatePeer, kind: Kind, times: string): string =>
  `${calledName(peer.name)}，${(peer.firstMeet ? firstLine : lineAfterSilence)(peer, kind, times)}`

/** Asks the assistant for another line. */
export function fateRewriteSeed({ name, company, tags: [tag], firstMeet }: FatePeer, kind: Kind): string {
  switch (kind) {
    case "mover":
      return `帮我给 ${name} 写一句 30 字以内开场白，直接说约见目的，第一句就带时间或地点`
    case "scout":
      return `帮我给 ${name} 写一条开场白，重点不是重联，而是想了解 TA 最近在做什么新的事`
    case "curator":
      return firstMeet
        ? `帮我给 ${name} 写一条邀进下次局的开场白，轻松自然，不要推销感`
        : `帮我给 ${name} 写一条重联并邀进下次局的消息，自然不像套话`
    case "thinker":
      return `帮我给 ${name} 写一条邀约一场观点碰撞的消息，直接提议辩一个具体问题，用 ${tag || "相关话题"} 做引子`
    default: {
      // The tag is preferred to the company. With neither, a space replaces the bracket after the
      // name.
      const about = tag || company
      return `帮我给 ${name}${about ? `（${about}）` : " "}写一条开场白，久未联系的老朋友，自然一些`
    }
  }
}
