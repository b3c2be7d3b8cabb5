/*
 * Pairs requests that name no field of work with a test for the members meant and a sentence to
 * open the reply. The module holds only data: a caller matches `asked`, then passes each candidate
 * and the asker to `fits`. Some tests look at the candidate alone, others compare the two. What an
 * opening claims has to be borne out by its test, so the two change together.
 */
import type { Member, Texts } from "../members/member"
import { isFarFrom } from "./cards/company"

/** Ways to ask for anybody at all, each with those whom it means. */
export const ANGLES: { asked: RegExp; opening: Texts; fits: (member: Member, asker: Member) => boolean }[] = [
  {
    asked: /新事|doing new things/i,
    opening: {
      zh: "这几位最近都有新动静，而且不在你那一行：",
      en: "These have been up to something new, in fields that aren't yours:",
    },
    // Asks for news where the entry for "有趣" asks for none, so nobody can fit both.
    fits: (member, asker) => member.lately !== undefined && isFarFrom(asker)(member),
  },
  {
    asked: /更新了?方向|pivoted/i,
    opening: {
      zh: "这几位正在换方向，或者刚换过：",
      en: "These are changing direction, or have just done so:",
    },
    // `voyage` may be null, so that is ruled out before `k` is read.
    fits: ({ voyage }) => voyage !== null && ["pivot", "startup", "job", "lost"].includes(voyage.k),
  },
  {
    asked: /有趣|interesting/i,
    opening: {
      zh: "有趣的多半不在你那一行。这几位的名片和你没有一个词重合：",
      en: "Interesting is mostly what isn't your own field. These share no word with your card:",
    },
    // The home offers a scout both this and who does new things.
    fits: (member, asker) => member.lately === undefined && isFarFrom(asker)(member),
  },
  {
    asked: /深聊|deep chat/i,
    opening: {
      zh: "这几位爱把一件事想到底，坐得住：",
      en: "These like to think a thing through to its end:",
    },
    fits: ({ kind }) => kind === "thinker",
  },
  {
    asked: /在找谁|looking for whom/i,
    opening: {
      zh: "这几位跟我说过，正在找人：",
      en: "These have told me that they are looking for somebody:",
    },
    // Builders are left out even when their card says whom they seek.
    fits: ({ seeks, kind }) => seeks !== "" && kind !== "builder",
  },
  {
    asked: /分手|失恋|跟谁说|没人(说|聊)|孤[单独]|broke up|break-?up|lonely/i,
    opening: {
      zh: "不用急着好起来。离你近、能出来坐一会儿的，我先想到这几位：",
      en: "No need to be fine at once. These live near you and could come and sit with you for a while:",
    },
    // Without the first condition, two members who both left their city empty would count as
    // neighbours.
    fits: ({ city }, asker) => city !== "" && city === asker.city,
  },
  {
    asked: /咖啡(?![馆店厅师豆机])|coffee(?! (shop|house))/i,
    opening: {
      zh: "一杯咖啡，同城最容易约成：",
      en: "Coffee is easiest in one city, and these share yours:",
    },
    // The same rule as above. The pattern passes over "咖啡馆" and "coffee shop", which speak of a
    // place or a trade and not of a cup together.
    fits: ({ city }, asker) => city !== "" && city === asker.city,
  },
  {
    asked: /有哪些人|who's in the circle/i,
    opening: {
      zh: "先认识爱张罗、爱串门的。认识一位，就认识半船人：",
      en: "Begin with those who know everybody else:",
    },
    // The asker isn't compared here, so an asker who is a scout passes this test as well.
    fits: ({ kind }) => kind === "curator" || kind === "scout",
  },
  {
    asked: /新朋友|new friend/i,
    opening: {
      zh: "这几位说走就走，这周最可能约得出来：",
      en: "These go out at a word, and may well have time this week:",
    },
    fits: ({ kind }) => kind === "mover",
  },
]
