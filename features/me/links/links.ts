/*
 * Holds the link lists of the member's tab as plain data: a route, an icon, and a title and note
 * in Chinese and English. `LinkSection` takes such a list, picks the language and opens the route,
 * so an entry is added or moved here without touching a component. Some texts are written out in
 * place and others come from the shared dictionary.
 */
import type { IconName } from "@/ui/Icon"
import type { Href } from "@/ui/navigation"
import { meTexts } from "@/ui/texts/dictionary/me"

/**
 * The order matters: index 0 is the Chinese text, which `LinkSection` also uses as a key.
 */
type Pair = readonly [zh: string, en: string]

/**
 * Title and note sit together under `texts` so that both can be resolved in one step and spread as
 * the props of the same names on `LinkEntry`.
 */
export type Link = { href: Href; icon: IconName; texts: { title: Pair; note: Pair } }

const { me } = meTexts.tabs

/**
 * Because the parameters are typed as `Pair`, a literal with one or three strings is a type error.
 * Outside such a context an array literal would be inferred as `string[]` and lose its length.
 */
const link = (href: Href, icon: IconName, title: Pair, note: Pair): Link => ({
  href,
  icon,
  texts: { title, note },
})

/**
 * The order here is the order on screen. Two links in one list must not share a Chinese title, or
 * their keys would collide.
 */
export const FIND_LINKS = [
  link(
    "/(tabs)/chat",
    "sparkles",
    ["问船长 · 描述你想找谁，AI 帮你撮合", "Ask Captain · describe who you need and let AI match you"],
    [
      "「想认识做投资的师兄」这样说，船长直接给人选 + 开场白",
      "Try “I want to meet an alumni investor” · get candidates and a ready opener",
    ],
  ),
  link("/search", "search", me.search_title, me.search_sub),
  link(
    "/cohort",
    "people",
    ["找回同学", "Find classmates"],
    [
      "按届 / 院系 / 公司 / 城市，找回你认识的清北人",
      "Search Revarovu and DOD alumni by class, department, company, or city",
    ],
  ),
  link(
    "/referrals",
    "ribbon",
    ["校友内推", "Alumni referrals"],
    ["可内推 / 求内推，按公司找能帮你的校友", "Offer or request referrals and find alumni by company"],
  ),
  link(
    "/du",
    "arrow-redo",
    ["渡 · 跨届 mentorship", "Du · cross-class mentorship"],
    [
      "校友挂「我能给」· 在校生挂「我想找」· 按方向撮合",
      "Alumni offer what they can give · students post what they seek · match by focus",
    ],
  ),
  link(
    "/channel",
    "megaphone",
    ["公海频道 · 看别人在抛什么", "Open Sea · see what people are asking for"],
    [
      "别人抛的想法 / 悬赏 / 喊话都在这里，接住一个直接进私信",
      "Ideas, bounties, and calls live here · answer one and continue in DM",
    ],
  ),
]

/** Its entry also counts the finished tests. */
export const ASSESSMENTS_LINK = link("/(auth)/profile-burst", "star", me.burst_title, me.burst_sub)

/**
 * `ASSESSMENTS_LINK` is placed here as the same object and not as a new link with equal values.
 * `LinkSection` finds it by `===`, so a copy would show the plain arrow instead of the count.
 */
export const EXPLORE_LINKS = [
  link(
    "/visitors",
    "eye",
    ["谁看过我", "Who viewed me"],
    ["看看最近有哪些同学翻过你的画像", "See who recently viewed your profile"],
  ),
  link(
    "/echo",
    "radio",
    ["回声 · 你不在时发生了什么", "Echo · what happened while you were away"],
    [
      "谁戳了你、发了信号弹、你的话有多少人共鸣",
      "See nudges, signals, and how many people resonated with your words",
    ],
  ),
  link(
    "/voyage-report",
    "document",
    ["季度航海报告 · 每季度的漾上足迹", "Quarterly voyage report · your SilTPath trail"],
    [
      "约成的局、接上的瓶、聊活的对话，季度结束浮出你走过的路",
      "Meetups, bottles, and revived conversations trace the route you took",
    ],
  ),
  link(
    "/course-history",
    "bookmark",
    ["课程履历 · 常去点位", "Course history · frequent spots"],
    ["上过的课、常去的地方，沉淀进你的画像", "Keep courses and frequent places as part of your profile"],
  ),
  link(
    "/spots",
    "location",
    ["蹭饭指南 · 去哪蹭", "Meetup guide · where to go"],
    [
      "看清北人常去哪吃、哪学、哪逛，找 TA 带你面基",
      "See where alumni eat, study, and explore, then invite someone to meet",
    ],
  ),
  link("/bottle", "mail", me.bottle_title, me.bottle_sub),
  link("/captain", "person", me.captain_title, me.captain_sub),
  link("/chart", "compass", me.chart_title, me.chart_sub),
  link("/(tabs)/activities", "calendar", me.campus_title, me.campus_sub),
  ASSESSMENTS_LINK,
  link(
    "/history",
    "chatbubbles",
    ["历史记录", "Conversation history"],
    ["和船长聊过的话题，随时接着聊", "Resume any topic you discussed with Captain"],
  ),
  link(
    "/trajectory",
    "flag",
    ["个人航迹", "Personal trajectory"],
    ["你在漾里留下的每一步 · 只增不减", "Every step you leave in SilTPath · append-only"],
  ),
]
