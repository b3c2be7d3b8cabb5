/**
 * Words the entry card that leads to the full check-in wall. {{lit}} and {{waiting}} should add up
 * to the {{total}} on the button: 60 aboard and 180 awaiting go with "Open all 240 people".
 */
export const wallShortcutTexts = {
  eyebrow: ["DIRECTORY / 全员入口", "DIRECTORY / EVERYONE"],
  title: ["完整报到墙", "Full check-in wall"],
  progress: ["{{lit}} 位已上船 · {{waiting}} 位待报到", "{{lit}} aboard · {{waiting}} awaiting check-in"],
  description: [
    "按班级查看全部同学，找名字、看名片，再进入资料、匹配与联系。",
    "Browse everyone by class, find a name, open a card, then continue to profiles, matching and contact.",
  ],
  open: ["打开全部 {{total}} 位", "Open all {{total}} people"],
  openA11y: [
    "打开完整报到墙，浏览全部 {{total}} 位同学",
    "Open the full check-in wall and browse all {{total}} attendees",
  ],
} as const
