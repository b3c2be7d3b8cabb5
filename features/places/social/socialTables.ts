/*
 * Holds the formats and the wording of the social guides, one entry for each group scene. Both
 * tables are checked against `PartnerGroupScene`, so a new scene doesn't compile until it has
 * formats and copy. The tuple type of the formats demands at least one per scene, which lets a
 * reader take the first without a check for undefined.
 */
import type { PartnerGroupScene } from "@/features/partners/partnerScenes"
import type { VenueMode } from "@/features/partners/socialPartnerVenues"

/**
 * The `id` is a `VenueMode`, the same type that the venues' module uses, so a format can't be
 * given an id that is unknown there. The remaining fields are display text.
 */
export type SocialPartnerFormat = { id: VenueMode } & Record<
  "eyebrow" | "title" | "summary" | "detail" | "duration",
  string
>

/** The first of a kind is its default. */
export const SOCIAL_PARTNER_FORMATS: Record<
  PartnerGroupScene,
  readonly [SocialPartnerFormat, ...SocialPartnerFormat[]]
> = {
  boardgame: [
    {
      id: "light",
      eyebrow: "EASY START",
      title: "轻策略桌游",
      summary: "规则十几分钟能讲清，适合第一次见面。",
      detail: "轻策略 · 新手友好 · 2—5 人",
      duration: "约 1—2 小时",
    },
    {
      id: "heavy",
      eyebrow: "DEEP PLAY",
      title: "重策略桌游",
      summary: "先确认游戏和规则经验，再约一段完整时间。",
      detail: "重策略 · 提前学规则 · 3—5 人",
      duration: "约 2—4 小时",
    },
    {
      id: "chess",
      eyebrow: "BOARD & CHESS",
      title: "棋类对弈",
      summary: "围棋、象棋或国际象棋，按水平和节奏找同路人。",
      detail: "围棋 / 象棋 / 国际象棋 · 1 对 1",
      duration: "约 1—2 小时",
    },
    {
      id: "party",
      eyebrow: "PARTY TABLE",
      title: "欢乐牌桌",
      summary: "掼蛋、UNO 或合作卡牌，只玩规则，不涉金钱。",
      detail: "欢乐向 · 不涉金钱 · 3—6 人",
      duration: "约 1—2 小时",
    },
  ],
  music: [
    {
      id: "jam",
      eyebrow: "CAMPUS JAM",
      title: "一起排练",
      summary: "先说清乐器、曲目和水平，再约排练空间。",
      detail: "人声 / 吉他 / 键盘 / 鼓 · 合奏",
      duration: "约 1—2 小时",
    },
    {
      id: "practice",
      eyebrow: "PRACTICE",
      title: "一起练琴",
      summary: "互相打卡、交流技巧，适合稳定练习伙伴。",
      detail: "器乐练习 · 互相反馈 · 可长期",
      duration: "约 1 小时",
    },
    {
      id: "concert",
      eyebrow: "LIVE TOGETHER",
      title: "一起看演出",
      summary: "校内音乐会、Livehouse 或音乐节，先定场次。",
      detail: "演出同行 · 具体场次 · 结束可续聊",
      duration: "按演出时长",
    },
    {
      id: "listening",
      eyebrow: "LISTENING CLUB",
      title: "听歌分享会",
      summary: "带一张专辑或一份歌单，轻量交换品味。",
      detail: "专辑 / 歌单 / 黑胶 · 新手友好",
      duration: "约 1—2 小时",
    },
  ],
}

/**
 * `satisfies` checks that each scene has an entry and that the values are strings, yet keeps the
 * exact keys. With a plain `Record<string, string>` annotation, a misspelt key such as
 * `copy.locationTitel` would compile.
 */
export const SOCIAL_PARTNER_GUIDE_COPY = {
  boardgame: {
    title: "今天想开哪一桌？",
    subtitle: "先定玩法和准确集合点，再约一个棋牌桌游搭子。",
    guideName: "清北棋牌桌游指南",
    locationTitle: "把桌子定具体",
    locationHint: "填写活动室、咖啡厅、桌游店或楼宇房间的完整名称。",
    placeholder: "例：某活动室 203 / 某桌游店全名",
    action: "带着场地继续邀约",
    note: "棋牌桌游默认不涉及现金、筹码兑换或任何形式的赌博；人数较多时，邀请发出前仍只选择一位真实同学，由双方私信确认是否扩桌。",
  },
  music: {
    title: "今天想一起听，还是一起演？",
    subtitle: "先定音乐方式和准确地点，再约一个音乐搭子。",
    guideName: "清北音乐搭子指南",
    locationTitle: "把场地或场次定具体",
    locationHint: "填写排练室、琴房、演出场馆，或带日期的具体场次。",
    placeholder: "例：某排练室 / 某音乐会 19:30 场",
    action: "带着场地继续邀约",
    note: "排练前确认乐器、设备、音量和场地规则；看演出请写清场次，避免双方买错票或跑错校区。",
  },
} satisfies Record<PartnerGroupScene, Record<string, string>>

/**
 * A union of the scenes' entries, so only keys that every scene has can be read from it. A text
 * added for one scene alone can't be used by a component that takes this type.
 */
export type SocialGuideCopy = (typeof SOCIAL_PARTNER_GUIDE_COPY)[PartnerGroupScene]
