/**
 * Words the quest of ten missions in five groups, from lighting one's name to meeting on the
 * night. A shared suffix ties a mission's item, hint, desc and action together; Referral alone has
 * two hints, None before the first referral and More after it. Rewards are written into some
 * hints: three shells for lighting, one for a first signal, two per referral. The unit text takes
 * its number as {{n}}, so "+2" would change with the scoring while those hints would not. "Ten"
 * and "44" are also fixed words. score shows {{earned}} against {{cap}}.
 */
export const shellTexts = {
  itemLit: ["点亮自己", "Light up your own name"],
  itemBio: ["完善系统名片", "Complete system profile"],
  itemPersona: ["测一张人格卡", "Take the persona card test"],
  itemStance: ["答今日一问", "Answer today's question"],
  itemSignal: ["发出一个真问题", "Ask a real question"],
  itemMutual: ["和一位同学双向回应", "Exchange mutual replies"],
  itemMeetup: ["约成十分钟深聊", "Set a ten-minute conversation"],
  itemReferral: ["有人扫你的票进来", "Someone joined through your ticket"],
  itemOffer: ["拿出一件真实拍品", "Offer a real auction lot"],
  itemExchange: ["当晚互认", "Mutual match on the night"],
  hintLit: [
    "先点亮你自己的名字，领取电子票与三颗同心贝。",
    "Light your own name to claim the e-ticket and three shells.",
  ],
  hintBio: [
    "完善系统名片。头像、经历、方向和介绍会在所有场景同步生效。",
    "Complete your system profile. Your avatar, experience, direction and intro stay in sync everywhere.",
  ],
  hintSignal: [
    "去匹配、图鉴或漂流瓶里问一个真问题。发出第一声，就能收下一颗同心贝。",
    "Ask a real question through matching, the directory or a bottle. Your first signal earns one shell.",
  ],
  hintReferralNone: [
    "把电子票发到活动群，提醒还没点亮的人。有人从你的票进入并点亮，你就多两颗贝。",
    "Post your e-ticket in the event group and remind people who have not lit up yet. Each person who enters through your ticket and lights up earns 2 shells.",
  ],
  hintReferralMore: [
    "在活动群再提醒一次还没点亮的人。每多一位从你的票进入并点亮，就多两颗贝，最多记 {{n}} 人。",
    "Remind people who have not lit up yet in the event group. Each extra person who enters through your ticket and lights up earns 2 more shells, up to {{n}} people.",
  ],
  hintPersona: [
    "测一张人格卡，44 张里属于你的那张会成为推荐依据。",
    "Take the persona card test; your one card out of 44 becomes recommendation evidence.",
  ],
  hintStance: [
    "答一道今日一问，一分钟就能带着一句现成话题入场。",
    "Answer today's question and walk in with a ready-made conversation opener.",
  ],
  hintOffer: [
    "拿出一小时经验、一次带逛或一顿饭。提交真实拍品，就能让一次认识有后续。",
    "Offer an hour of experience, a guided visit or a meal. A real lot gives the connection somewhere to go.",
  ],
  hintMutual: [
    "看看谁在等你的回应；双方都回一句，私聊与见面入口就会打开。",
    "See who is waiting for your reply. When both of you respond, chat and meeting actions open.",
  ],
  hintMeetup: [
    "从已相认的同学里约一个十分钟。对方接受后，这次认识就进入真实行动。",
    "Invite someone you mutually recognized to ten minutes. Once they accept, the connection becomes a real action.",
  ],
  hintExchange: [
    "当晚和真正聊过的人交换花瓣；每次双方互认都会记入账本。",
    "Exchange petals with people you truly spoke with in the room; each mutual recognition is recorded.",
  ],
  groupSelf: ["校门启航", "Enter the Gate"],
  groupSelfSub: [
    "先让同船人看懂你是谁，也让推荐有依据。",
    "Help people understand who you are and give recommendations real evidence.",
  ],
  groupConnect: ["荷塘问路", "Lotus Pond Inquiry"],
  groupConnectSub: [
    "从一个真问题开始，经过双向回应，走到十分钟见面。",
    "Start with a real question, earn a mutual reply, then set a ten-minute meeting.",
  ],
  groupInvite: ["同舟相邀", "Invite Aboard"],
  groupInviteSub: [
    "分享自己的票，每位新点亮同学都会留下真实归因。",
    "Share your ticket; every new light-up leaves verifiable attribution.",
  ],
  groupOffer: ["行胜于言", "行胜于言 · Actions Speak"],
  groupOfferSub: [
    "拿出一项真实能力，让拍卖成为下一次交流的起点。",
    "Offer a real capability so the auction becomes the start of another exchange.",
  ],
  groupNight: ["紫荆相认", "Bauhinia Recognition"],
  groupNightSub: [
    "当晚把聊过的人认出来，双方交换花瓣才算完成。",
    "Find the people you spoke with in the room; both sides must exchange petals.",
  ],
  descLit: ["找到自己的名字并点亮，领取电子票。", "Find and light your own name to claim your e-ticket."],
  actionLit: ["去点亮", "Light my name"],
  descBio: [
    "留下“我是谁、在做什么、想认识谁”。",
    "Leave who you are, what you are building and who you hope to meet.",
  ],
  actionBio: ["完善系统名片", "Complete system profile"],
  descPersona: [
    "完成一张人格卡，让推荐更有依据。",
    "Complete a persona card so recommendations have better evidence.",
  ],
  actionPersona: ["测人格", "Take persona test"],
  descStance: [
    "回答今日一问，带一句现成话题入场。",
    "Answer today's question and bring a ready-made topic into the room.",
  ],
  actionStance: ["答一问", "Answer one"],
  descSignal: [
    "从会前匹配、同船图鉴或漂流瓶发出一个真问题。",
    "Ask a real question through pre-match, the directory or a bottle.",
  ],
  actionSignal: ["去问一句", "Ask one question"],
  descMutual: [
    "收到回应后回一句；双方都回应，私聊入口才会打开。",
    "Reply when someone reaches out; chat opens only after both of you respond.",
  ],
  actionMutual: ["查看待回应", "Check replies"],
  descMeetup: [
    "向已相认的同学发起十分钟深聊，并得到对方接受。",
    "Invite someone you mutually recognized to a ten-minute conversation and have them accept.",
  ],
  actionMeetup: ["约十分钟", "Set ten minutes"],
  descReferral: [
    "把电子票发到活动群；有人从你的票进入并点亮就记一次。",
    "Post your e-ticket in the event group; a new light-up through your ticket counts once.",
  ],
  actionReferral: ["发到群里", "Post to group"],
  descOffer: [
    "提交一小时经验、一次带逛或一项真实帮助，撤回后不计。",
    "Offer an hour of experience, a guided visit or real help; withdrawn proposals do not count.",
  ],
  actionOffer: ["提交拍品", "Offer a lot"],
  descExchange: [
    "与同学双向相认并在现场交换花瓣，每位最多记一次。",
    "Mutually recognize a classmate and exchange petals in the room; each person counts once.",
  ],
  actionExchange: ["去相认", "Recognize someone"],
  title: ["同心贝行动图", "Concentric Shell Quest"],
  sub: [
    "从看见彼此，到回应、约见与当晚相认。每一步都由真实行动点亮。",
    "Move from seeing each other to replies, meetings and live recognition. Every step is lit by a real action.",
  ],
  ledgerEyebrow: ["下一站", "NEXT STOP"],
  compactSummary: [
    "十项真实任务沿着准备、发问、回应、约见与相认逐步展开。",
    "Ten verifiable missions move from preparation to questions, replies, meetings and recognition.",
  ],
  allDone: [
    "十项任务已经全部点亮。你的同心贝会在当晚拍卖里直接可用。",
    "All ten missions are lit. Your shells are ready to use in the live auction.",
  ],
  progress: ["已完成 {{n}}%", "{{n}}% complete"],
  showDetails: ["查看同心贝明细", "View shell details"],
  hideDetails: ["收起同心贝明细", "Hide shell details"],
  routesEyebrow: ["zu园行动路径 · 每颗贝都能回读验证", "CAMPUS ACTION ROUTE · EVERY SHELL CAN BE VERIFIED"],
  rule: [
    "同一笔行为只记一次。任务状态来自系统名片、专场招呼、见面 Case、票面归因、拍品提案与现场花瓣，不使用手工勾选。",
    "The same action counts once. Mission state comes from your system profile, event greetings, meeting cases, ticket attribution, lot proposals and live petals, never manual checkboxes.",
  ],
  completed: ["已记入", "RECORDED"],
  pending: ["待完成", "TO DO"],
  mapEyebrow: ["REVAROVU QUEST", "REVAROVU QUEST"],
  unit: ["+{{n}}", "+{{n}}"],
  score: ["{{earned}} / {{cap}}", "{{earned}} / {{cap}}"],
} as const
