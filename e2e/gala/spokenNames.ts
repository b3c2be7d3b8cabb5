const NAMES = [
  // The frame: language, phases, wall and tasks.
  /^(Switch this page|会[前后] ·|当晚 ·|回到当前|打开|确认我是|选择 |把 8·28|去找「|确认「|我[去给]不了|关闭 )/,
  /^(Before ·|The night ·|After ·|Return to|Open |Add the Aug|I can't)/,
  // The own card, the match, the ledger and the star map.
  /^(编辑系统名片|去补充|进入|给 |翻开 |换今日|悄悄给|看看 |回应 |和 |邀请 |接受 |婉拒 |去会前匹配|查看与)|；筛选我与/,
  /^(筛选：|再看 |把专场链接|查看 |为 |约 |让 AI)| · 适合：/,
  /^(Edit your card|Add: |Say hello to|Show the next|Quietly light|See who |Wave back|Trade a)|Show only my/,
  /^(Invite |Accept |Decline |See my matches|View your|Ask the AI secretary)/,
  // Follow-ups.
  /^(只记花瓣|把这句话|去回答|发一份|介绍一个|约下一次|把话题|另一件|师兄师姐共)/,
  // The live programme and the host's tools.
  /^(会前只读|展开拍品|[对把]「|去写|写一条|举报|读取待审|提交现场话语)/,
]

/**
 * The gala's buttons that by design say more than they show. One list for all its tests: it is one long page, and
 * which of them the check meets depends on how far that has scrolled.
 */
export const GALA_SPOKEN = { spokenNames: new RegExp(NAMES.map(({ source }) => source).join("|")) }
