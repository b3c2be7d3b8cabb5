/**
 * Groups people by the line they picked and points readers to others with the same one. {{n}}
 * counts different things: everyone who has picked in pill, and those not yet shown in more.
 * mineLine counts others, not the reader, so a tribe of 5 that includes the reader gives 4; at 0
 * mineAlone takes over. A reader without a line gets one of two texts, depending on whether their
 * name is already lit, since a line is picked while lighting. "Six" is fixed text.
 */
export const tribeTexts = {
  title: ["同铭文部落", "Same-Motto Tribes"],
  sub: [
    "领票时你挑的那一句，把全场分成六个部落。当晚找到和你选同一句话的人 —— 开口第一句就有内容。",
    "The line you picked when you claimed your ticket splits the room into six tribes. Find the people who picked the same line and your opening sentence is already written.",
  ],
  pill: ["全场已挑过 {{n}} 人", "{{n}} picked so far"],
  count: ["{{n}} 人可以去找", "{{n}} to go find"],
  countZero: ["还没有人", "nobody yet"],
  more: ["还有 {{n}} 人", "{{n}} more"],
  pickA11y: ["看看 {{name}}", "See {{name}}"],
  mineTag: ["你选的", "yours"],
  mineLine: [
    "和你选同一句话的，全场只有 {{n}} 个人 —— 当晚就找他们。",
    "Only {{n}} people in the room picked the same line as you. Go find them that night.",
  ],
  mineAlone: ["目前全场只有你选了这一句。", "So far you are the only one who picked this line."],
  noMottoLit: [
    "你点亮时没挑这一句。当晚直接问别人挑了哪句，一样是话头。",
    "You did not pick a line when you lit your name. Just ask people which one they picked, that works too.",
  ],
  noMottoUnlit: [
    "点亮自己的名字时挑一句，你就有自己的部落了。",
    "Pick a line when you light up your name and you get a tribe of your own.",
  ],
  goLight: ["去点亮 · 挑我的那一句", "Light up my name and pick my line"],
  goLightA11y: ["去点亮自己的名字并挑一句", "Light up your name and pick your line"],
  empty: [
    "还没有人挑过这六句 —— 你可以是第一个。",
    "Nobody has picked one of these six yet. You can be the first.",
  ],
} as const
