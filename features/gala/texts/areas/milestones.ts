/**
 * Words the shared unlock goals, where the total number of people lit opens extras for the night.
 * {{n}} changes meaning by entry: a tier's headcount in at and mobilize, but the people still
 * missing in next. With 88 lit and a tier at 100, next gets 12, not 100. {{what}} takes the name
 * of an unlock, such as extraDraw. allDone says "four" in words, matching the four unlock names,
 * so adding a tier means editing that sentence too.
 */
export const milestonesTexts = {
  reveal1: ["提前揭晓第一件拍品", "Early reveal of the first auction item"],
  peek: ["放出当晚流程彩蛋", "A sneak peek of the run-of-show"],
  photos: ["解锁老照片名场面环节", "Unlock the old-photo throwback segment"],
  extraDraw: ["当晚加抽一轮", "One extra prize draw that night"],
  title: ["全船解锁", "All-ship unlocks"],
  sub: [
    "点亮不只算你自己的 —— 全船人数每到一档，当晚就多解锁一件事。",
    "Lighting up counts for everyone — each headcount tier unlocks one more thing for the night.",
  ],
  litLabel: ["人已点亮", "people lit"],
  a11y: [
    "全船解锁进度：已点亮 {{lit}} 人，已解锁 {{done}} / {{total}} 档。",
    "All-ship unlock progress: {{lit}} people lit, {{done}} / {{total}} tiers unlocked.",
  ],
  at: ["{{n}} 人", "{{n}} people"],
  next: ["还差 {{n}} 人，解锁「{{what}}」", "{{n}} more people to unlock 「{{what}}」"],
  allDone: [
    "四档已全部解锁 —— 当晚一件都不会少。",
    "All four tiers unlocked — nothing will be missing that night.",
  ],
  mobilize: [
    "第一档 {{n}} 人 —— 把链接发到活动群，每个名字都在推进",
    "First tier is {{n}} people — drop the link in the event group; every name moves the bar",
  ],
  stateDone: ["已解锁", "Unlocked"],
  stateNext: ["下一个", "Next up"],
} as const
