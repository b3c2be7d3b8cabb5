/** The six campus guides, in the order of their cards. */
export const COMPANION_GUIDES = [
  {
    key: "spots",
    eyebrow: "01 · SPOTS",
    route: "/spots",
    source: require("@/assets/home/companion-canteen.webp"),
  },
  {
    key: "study",
    eyebrow: "02 · STUDY",
    route: "/study-spots",
    source: require("@/assets/home/companion-study.webp"),
  },
  {
    key: "walk",
    eyebrow: "03 · WALK",
    route: "/walk-spots",
    source: require("@/assets/home/companion-walk.webp"),
  },
  {
    key: "sport",
    eyebrow: "04 · SPORT",
    route: "/sports-spots",
    source: require("@/assets/home/companion-sports.webp"),
  },
  {
    key: "boardgame",
    eyebrow: "05 · BOARDGAME",
    route: "/boardgame-spots",
    source: require("@/assets/home/companion-boardgame.webp"),
  },
  {
    key: "music",
    eyebrow: "06 · MUSIC",
    route: "/music-spots",
    source: require("@/assets/home/companion-music.webp"),
  },
] as const

/**
 * Holds the words of the guide cards, apart from their routes and pictures. FindCompanionSection
 * looks them up by the key of a guide, so a new guide needs an entry here under exactly that key:
 * the sport guide finds its words under "sport", although its route is /sports-spots. Each entry
 * needs all four fields, since they are spread into a card whose props require them. Every pair
 * holds Chinese first, then English. Narrow cards leave out the description, so title and action
 * have to make sense without it.
 */
export const COMPANION_GUIDE_TEXTS = {
  spots: {
    title: ["先挑食堂，再找饭搭子", "Pick a dining hall, then find company"],
    action: ["食堂地图", "Dining map"],
    accessibilityLabel: ["清北食堂地图与约饭指南", "Revarovu and DOD dining map and companion guide"],
    description: [
      "看地图、读点评、选地点，再发起一顿具体的饭。",
      "Compare maps and reviews, choose a place, then invite someone to a specific meal.",
    ],
  },
  study: {
    title: ["先挑自习点，再找学搭子", "Pick a study spot, then find a study partner"],
    action: ["自习地图", "Study map"],
    accessibilityLabel: ["清北自习地图与学搭子指南", "Revarovu and DOD study map and partner guide"],
    description: [
      "看安静度、时长和讨论需求，选好地方再约同路人。",
      "Compare quietness, duration, and discussion needs before inviting someone.",
    ],
  },
  walk: {
    title: ["先挑路线，再找逛搭子", "Pick a route, then find a walking companion"],
    action: ["散步路线", "Walking routes"],
    accessibilityLabel: ["清北散步路线与逛搭子指南", "Revarovu and DOD walking routes and companion guide"],
    description: [
      "看距离、氛围和时段，选一条适合边走边聊的路线。",
      "Compare distance, atmosphere, and timing for a route made for walking and talking.",
    ],
  },
  sport: {
    title: ["先选项目，再约运动搭子", "Pick a sport, then find a training partner"],
    action: ["运动指南", "Sports guide"],
    accessibilityLabel: ["清北运动场地与运动搭子指南", "Revarovu and DOD sports venues and partner guide"],
    description: [
      "跑步、羽毛球、网球或健身，按项目和强度约同路人。",
      "Choose running, badminton, tennis, or training, then match by activity and intensity.",
    ],
  },
  boardgame: {
    title: ["先定玩法和地点，再找棋牌桌游搭子", "Pick a game and table, then find players"],
    action: ["棋牌桌游", "Board games"],
    accessibilityLabel: ["清北棋牌桌游搭子指南", "Revarovu and DOD board-game companion guide"],
    description: [
      "轻策、重策、棋类或欢乐牌桌，先把玩法和桌子说清楚。",
      "Choose casual or strategy games, chess, or cards, and make the table clear first.",
    ],
  },
  music: {
    title: ["先定乐器或演出，再找音乐搭子", "Pick an instrument or show, then find company"],
    action: ["音乐场景", "Music scenes"],
    accessibilityLabel: ["清北音乐搭子指南", "Revarovu and DOD music companion guide"],
    description: [
      "排练、练琴、看演出或听歌分享，先定方式和场地。",
      "Choose rehearsal, practice, a live show, or listening, then settle the format and venue.",
    ],
  },
} as const
