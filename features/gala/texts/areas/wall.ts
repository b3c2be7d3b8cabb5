/**
 * Words the check-in wall, where tapping a name means checking in before the event and recording a
 * traded petal during or after it. The live and after titles split again into Mine and NoTicket,
 * since a reader must claim their own name before recording others. The a11y suffixes start with a
 * space because they are joined onto a name. With 60 of 240 lit, {{pct}} is a bare 25, as the text
 * adds the sign, and {{waiting}} is 180. Removing a petal warns that its saved follow-up is
 * deleted too. The 24-hour undo limit is fixed text.
 */
export const wallTexts = {
  untickTitle: ["取消和 {{name}} 的花瓣记录？", "Take back the petal with {{name}}?"],
  untickBody: [
    "你为这次交换记下的后续会一起删掉，找不回来。",
    "The next step that you saved for it is deleted too, and can't be brought back.",
  ],
  untickKeep: ["留着", "Keep it"],
  untickRemove: ["取消并删除", "Take back and delete"],
  titleBefore: ["找到你的名字，点亮它", "Find your name and light it up"],
  subBefore: [
    "点亮 = 报到成功，电子票立刻是你的。",
    "Lighting it up = checked in. The e-ticket is yours immediately.",
  ],
  scrollBefore: [
    "↓ 往下找你自己的名字，点它就报到",
    "↓ Scroll down to your own name — tapping it checks you in",
  ],
  titleLiveMine: ["记录你刚刚换过花瓣的人", "Record the person you just traded petals with"],
  subLiveMine: [
    "每换到一瓣就点一次名字；现场记下，散场后双方互认才会生成 coffee chat。",
    "Tap a name whenever you trade a petal. Record it now; mutual records become coffee chats after the event.",
  ],
  titleLiveNoTicket: ["先认领你自己的名字", "Claim your own name first"],
  subLiveNoTicket: [
    "先点亮自己的名字拿到电子票，才可以记录现场换到的花瓣。",
    "Claim your own name and e-ticket first, then you can record petals in the room.",
  ],
  titleAfterMine: ["点亮你换过花瓣的人", "Light up everyone you traded petals with"],
  subAfterMine: [
    "昨晚换出去的花瓣，今天点亮成人。勾完就能一键约 coffee chat。",
    "Turn last night's petals into people. Tick them off and you can set up a coffee chat in one tap.",
  ],
  titleAfterNoTicket: ["先认领你自己的名字", "Claim your own name first"],
  subAfterNoTicket: [
    "你昨晚在场，只是没点过自己的名字。先把它点亮，就能勾你换过花瓣的人了。",
    "You were there last night, you just never tapped your own name. Light it up and you can start ticking off the people you traded with.",
  ],
  scrollAfter: ["↓ 往下找你自己的名字，先把它点亮", "↓ Scroll down to your own name and light it up first"],
  a11yLit: [" 已点亮", " checked in"],
  a11yUnlit: [" 未点亮", " not checked in yet"],
  a11yPickable: [" 点击表示换过花瓣", " tap to say you traded petals"],
  a11yPicked: [" 已勾选换过花瓣", " ticked as traded petals"],
  undo: [
    "勾错了？点第二次就取消（24 小时内）。",
    "Ticked the wrong person? Tap again to undo (within 24 hours).",
  ],
  myLit: ["你已点亮 {{n}} 人", "You've lit up {{n}} people"],
  myLivePetals: ["今晚已记录 {{n}} 人", "Recorded {{n}} people tonight"],
  tonightCheckin: [
    "现场报到 {{lit}} / {{total}} · {{pct}}%",
    "Checked in tonight {{lit}} / {{total}} · {{pct}}%",
  ],
  lastNight: [
    "昨晚报到 {{lit}} / {{total}} · {{pct}}%",
    "Checked in last night {{lit}} / {{total}} · {{pct}}%",
  ],
  signIn: ["我还没上船 · 去登录", "I'm not aboard yet · sign in"],
  signInDoorHint: [
    "",
    "International students of the G class: sign in on the current-student tab, with the code mailed to your university address rather than with your exam number. No university mail account yet? Ask your class monitor or the reunion organiser in the class group chat.",
  ],
  overviewA11y: [
    "全场报到 {{lit}} / {{total}}，还有 {{waiting}} 人待报到",
    "Event check-in {{lit}} / {{total}}, with {{waiting}} still to check in",
  ],
  overviewEyebrow: ["REVAROVU CHECK-IN / 日晷报到盘", "REVAROVU CHECK-IN / SUNDIAL BOARD"],
  overviewTitle: ["全场报到进度", "Event check-in progress"],
  overviewSummary: [
    "已报到 {{lit}} 人，待报到 {{waiting}} 人。",
    "{{lit}} checked in; {{waiting}} still to go.",
  ],
  overviewHint: [
    "七条班色是实时进度；下方每个姓名都可以点击。",
    "The seven class-color bars update live; every name below is clickable.",
  ],
  classProgressA11y: [
    "{{classLabel}} 已报到 {{lit}} / {{total}}",
    "{{classLabel}} checked in {{lit}} / {{total}}",
  ],
  overviewPercent: ["全场已报到", "checked in"],
} as const
