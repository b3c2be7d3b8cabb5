/**
 * Describes the type that suits the reader, keyed by the reader's own type. The key is therefore
 * not the type named in the text: connect describes the deep thinker and deep describes the
 * connector, just as explore and drive point at each other. Swapping the lookup side would
 * recommend people to their own kind.
 */
export const matchWithTexts = {
  connect: [
    "深思型的人 —— 你带场子，他给你深度",
    "the deep-thinking type — you bring the room, they bring the depth",
  ],
  deep: [
    "连接型的人 —— 他带你出门，你给他洞察",
    "the connector type — they get you out of the house, you give them the read",
  ],
  explore: [
    "目标型的人 —— 他帮你把探索落地成事",
    "the goal-driven type — they turn your exploring into something shipped",
  ],
  drive: [
    "探索型的人 —— 他帮你打开没想过的路",
    "the exploring type — they open up routes you never considered",
  ],
} as const
