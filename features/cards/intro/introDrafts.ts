/*
 * Builds the Chinese texts of an introduction from a target and, where there is one, a bridge.
 * `requestDraft` is the message to the bridge that the card quotes; the three seeds are
 * instructions to the captain, which ask for a message or a note to be written.
 */
import { calledName } from "@/core/calledName"
import type { MemberCard } from "@/core/queries/members"
import { nameWith, roleAndCompany } from "../kit/occupation"
import type { Bridge } from "./bridges"

/**
 * A tag shared with the bridge comes first, then the target's own first tag, then a general word.
 * Without a bridge, as in `directSeed`, the first step is skipped.
 */
const topicOf = (target: MemberCard, bridge?: Bridge) => bridge?.sharedTags[0] ?? target.tags[0] ?? "近况"

/**
 * Names the target in the same form in all three seeds.
 */
const inSeed = (target: MemberCard) => nameWith(target.name, roleAndCompany(target, "·"))

export const requestDraft = (bridge: Bridge, target: MemberCard): string =>
  [
    `${calledName(bridge.name)}，想请你帮忙判断一件事——`,
    `我想认识 ${nameWith(target.name, roleAndCompany(target))}，想聊 ${topicOf(target, bridge)} 相关的落地场景，30 分钟就行。`,
    "你可能比我更了解 TA。如果你觉得关系够近、场景也合适，再帮我代转；如果不合适，直接婉拒就好，不会打扰 TA。",
  ].join("\n")

export const directSeed = (target: MemberCard): string =>
  `帮我给 ${inSeed(target)}写一条直发的自我介绍消息。我想聊 ${topicOf(target)}，200 字以内，开门见山、真诚、不客套，结尾附上约 30 分钟的邀请。`

export const askAroundSeed = (asked: string, target: MemberCard): string =>
  `帮我给 ${asked} 写一条"问路"消息：我想认识 ${inSeed(target)}，但不要假设 ${asked} 和 TA 很熟。语气是先问 TA 是否知道谁适合介绍，或者是否建议我直发；不要请 TA 直接转发。150 字以内，体面、低压力。`

export const followUpSeed = (bridge: Bridge, target: MemberCard): string =>
  `帮我记一笔：${bridge.name} 帮我引荐给 ${inSeed(target)}，共同标签 ${topicOf(target, bridge)}——记下这条引荐链，顺势提醒我下一步怎么跟进`
