/*
 * Lists the guides that can be linked to and opens one of them, with or without a campus.
 */
import type { CampusId } from "@/core/campuses"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"

/**
 * The order here is the order on screen. `as const` keeps keys and routes as literal types, from
 * which `PartnerSceneLink` is derived. The first key is "spots", whereas the hero tables call
 * their first scene "food".
 */
export const PARTNER_SCENE_LINKS = [
  {
    key: "spots",
    label: "食堂地图 · 8 校区",
    eyebrow: "01 · SPOTS",
    desc: "先选校区，再挑一处约饭",
    route: "/spots",
    color: MARITIME.purple,
  },
  {
    key: "study",
    label: "自习地图 · 8 校区",
    eyebrow: "02 · STUDY",
    desc: "安静度 · 插座 · 门禁",
    route: "/study-spots",
    color: MARITIME.purple,
  },
  {
    key: "walk",
    label: "散步路线 · 8 校区",
    eyebrow: "03 · WALK",
    desc: "真实底图 · 节点 · 夜间",
    route: "/walk-spots",
    color: MARITIME.red,
  },
  {
    key: "sport",
    label: "运动场地 · 8 校区",
    eyebrow: "04 · SPORT",
    desc: "项目 · 场地 · 直接发局",
    route: "/sports-spots",
    color: MARITIME.red,
  },
  {
    key: "boardgame",
    label: "棋牌桌游 · 8 校区",
    eyebrow: "05 · BOARDGAME",
    desc: "玩法 · 人数 · 准确地点",
    route: "/boardgame-spots",
    color: MARITIME.brassDeep,
  },
  {
    key: "music",
    label: "音乐搭子 · 8 校区",
    eyebrow: "06 · MUSIC",
    desc: "排练 · 演出 · 听歌",
    route: "/music-spots",
    color: MARITIME.purple,
  },
] as const

export type PartnerSceneLink = (typeof PARTNER_SCENE_LINKS)[number]

/**
 * With a campus the page gets it as the `campus` parameter; without one the bare path is opened.
 */
export const openScene = (pathname: PartnerSceneLink["route"], campus?: CampusId): void =>
  openPage(campus ? { pathname, params: { campus } } : pathname)
