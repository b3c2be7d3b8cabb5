import type { PartnerScene } from "@/shell/pending/partnerInvite"

/**
 * Width over height: a picture 300 high is 1000 wide.
 */
export const HERO_ASPECT = 10 / 3

/**
 * The `Record` type demands an entry for each `PartnerScene`. `GuideHero` gives the label to
 * screen readers, and Metro needs each `require` path written out as a literal.
 */
export const HERO_PICTURES: Record<PartnerScene, { source: number; label: string }> = {
  food: { source: require("@/assets/spots/food-map-hero.webp"), label: "清北同学在食堂同桌吃饭的手绘场景" },
  study: {
    source: require("@/assets/spots/study-map-hero-editorial-v2.webp"),
    label: "纸本编辑风格的清北图书馆阅览空间",
  },
  walk: { source: require("@/assets/spots/walk-map-hero.webp"), label: "纸本编辑风格的校园林荫散步路线" },
  sport: {
    source: require("@/assets/partners/sports-partner-image2-v1.webp"),
    label: "暖纸张套色风格的校园运动伙伴插画",
  },
  boardgame: {
    source: require("@/assets/partners/boardgame-partner-hero.webp"),
    label: "清北同学围桌玩棋牌桌游的手绘场景",
  },
  music: {
    source: require("@/assets/partners/music-partner-hero.webp"),
    label: "清北同学在排练室合奏的手绘场景",
  },
}
