const BEGINNINGS = [
  "浏览同船的人|Browse people|认识dodi|Meet Vovirud",
  "画像完[整成]度|Profile |邀请航阶|Invite progress|已解锁撒网|\\d/4 casts",
  "逛一圈|自己先试|找人一起|Browse around|Try it solo|Go together",
  "查看解锁进度|View unlock progress|去公海频道|Open the open-sea",
  "约(吃饭|进校)，|.+, unlocks at|找人同行|Invite someone|自己先做|Start solo",
  "清北.+指南|Revarovu and DOD",
  "查看：|查看潮下更多内容",
]

/** The home's controls that are named by where they lead, and not by the figures or sayings that they show. */
export const HOME_SPOKEN_NAMES = new RegExp(`^(${BEGINNINGS.join("|")})`)
