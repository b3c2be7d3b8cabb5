/**
 * Holds the group card's wording as pairs, Chinese first and English second, from which
 * useOwnTexts gives the card one. Where an entry takes arguments, both halves are functions with
 * the same parameters in the same order, so the caller needn't know the language. The keys of
 * gatherings must match those of GATHERING_ICONS, because the card looks names up by kind. The 2
 * in tooFew is written out and doesn't follow LEAST_GUESTS. The phrase in replaces is also sent to
 * guests and compared with the start of a kept occasion.
 */
export const GROUP_TEXTS = {
  gatherings: { 咖啡局: ["咖啡局", "Coffee"], 酒局: ["酒局", "Drinks"], 饭局: ["饭局", "A meal"] },
  title: [(kind: string) => `拼桌 · ${kind}`, (kind: string) => `Share a table · ${kind}`],
  curatorTitle: [(kind: string) => `你来组局 · ${kind}`, (kind: string) => `Your table · ${kind}`],
  loading: ["候选人加载中…", "Loading people…"],
  loadFailed: ["名单加载失败", "The list didn't load"],
  chosen: [
    (chosen: number, picks: number) => `${chosen}/${picks} 人已选`,
    (chosen: number, picks: number) => `${chosen} of ${picks} chosen`,
  ],
  profileHint: ["长按看档案", "Press and hold for the profile"],
  when: ["选时间", "PICK A TIME"],
  occasion: ["这桌的由头 · 收到邀请的人会看到", "WHAT IT IS FOR · the guests read this"],
  occasionHint: ["可以不写", "May stay empty"],

  sending: ["发起中…", "Sending…"],
  tooFew: ["至少选 2 人", "Choose at least 2"],
  noSlot: ["先选时间", "Pick a time first"],
  send: ["发起拼桌", "Invite them"],
  curatorSend: ["发起这桌", "Host this table"],
  drawAgain: ["换一批", "Show others"],
  drawnAgain: ["换了一批 · 再看看", "A fresh table · have a look"],

  sentToast: [
    (kind: string, count: number) => `${kind}已发起 · ${count} 张邀请真实送达 · 看 inbox`,
    (kind: string, count: number) => `${kind} is on · ${count} delivered · see your inbox`,
  ],
  failed: ["邀请没有送达 · 请刷新名单后重试", "No invitation arrived · refresh the list and try again"],
  sent: [
    (count: number) => `✓ 已送达 ${count} 人 · 等待回应，不代表已经成局`,
    (count: number) => `✓ Delivered to ${count} · the table isn't set until they answer`,
  ],
  haveOne: [
    (names: string) => `${names} 已经收到你上一桌的邀请，还没有回应`,
    (names: string) => `${names}: invited to your last table, no answer yet`,
  ],
  know: [
    (names: string) => `${names} 已经收到你上一桌的邀请`,
    (names: string) => `${names}: invited to your last table`,
  ],
  replaces: ["上一桌改了，以这次为准", "In place of my last table"],
  sendChange: ["再发一次，告诉大家", "Send this as a change"],
  keepNote: ["记一笔这桌 →", "Note this table →"],
} as const
