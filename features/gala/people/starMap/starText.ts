/*
 * Holds the words of the star map in Chinese and English and hands them to its components. The
 * table is joined to the gala's texts under `star`, so an entry such as `chat` is asked for as
 * `gala.star.chat`. A component gets its look-up function from `useStarText` and calls it with a
 * key and, where the text has slots, their values. Plain functions such as `relationshipMoveCopy`
 * can't call a hook, so they take that function as an argument, typed as `StarLookUp`.
 */
import { useText } from "@/ui/texts/locale"
import { galaTextsWith } from "../../texts/galaText"

/**
 * Chinese comes first in a pair, English second. A slot such as `{{n}}` is filled by name, so both
 * languages and the callers must agree on it: `showAll` with n = 7 reads "View all 7". Some keys
 * are put together from parts, and a search for the whole key won't find their use: `depth3`,
 * `journeyMeet`, `moveWaitingTitle`. A move needs both a Title and a Body, and only the Title is
 * given `name`; a slot in a Body would get no value.
 */
const starTexts = {
  title: ["同心花", "The class flower"],
  relationshipTitle: ["我的关系星链", "My relationship constellation"],
  relationshipPrivateCount: ["{{n}} 位 · 仅你可见", "{{n}} people · private"],
  empty: [
    "名单还没读上来 —— 花会在墙加载好之后自己开。",
    "The roster has not loaded yet — the flower opens once the wall is in.",
  ],
  relationshipEmpty: [
    "名单还没读上来 —— 星图会在名单加载后自己亮起。",
    "The roster has not loaded yet — the constellation will light up once it arrives.",
  ],
  sub: [
    "六瓣一心，正好七个班。每一点是一个人 —— 先找到你自己那颗。",
    "Six petals and a heart — exactly seven classes. Every dot is one person; find your own first.",
  ],
  relationshipSubAction: [
    "先推进一位具体的人，再回看整张私有航图。这里按真实动作排序：该回应、可约见、待跟进的关系会先出现。",
    "Move one real relationship forward first, then revisit the private atlas. Relationships awaiting a reply, ready to meet or needing follow-up come first.",
  ],
  a11y: [
    "同心花：六瓣一心对应七个班，全船 {{total}} 人，已点亮 {{lit}} 人。",
    "The class flower: six petals and a heart for the seven classes, {{total}} people aboard, {{lit}} lit up.",
  ],
  legendLit: ["已点亮", "lit up"],
  legendUnlit: ["还没点亮", "not lit yet"],
  legendMe: ["你", "you"],
  legendMark: ["该认识的人", "worth meeting"],
  legendNote: [
    "一瓣是一个班，瓣越大人越多；花心那一瓣人最少。",
    "One petal is one class — the bigger the petal, the bigger the class; the heart is the smallest.",
  ],
  signalGreetingSent: ["你打过招呼", "You greeted them"],
  signalGreetingReceived: ["TA 向你招呼", "They greeted you"],
  signalMutualGreeting: ["双方回应", "Both replied"],
  signalPetal: ["交换花瓣", "Petal exchanged"],
  signalMutualPetal: ["花瓣互认", "Petals confirmed"],
  signalMeetupPending: ["已发起约见", "Meetup proposed"],
  signalMeetupReceived: ["TA 约你见面", "They invited you"],
  signalMeetupAccepted: ["约见已接上", "Meetup connected"],
  signalFollowupOpen: ["有待办后续", "Follow-up open"],
  signalFollowupDone: ["后续已完成", "Follow-up complete"],
  signalOutcome: ["结果已记录", "Outcome recorded"],
  depth1: ["有信号", "Signal"],
  depth2: ["已相认", "Mutual"],
  depth3: ["在行动", "In motion"],
  depth4: ["有结果", "Outcome"],
  moveOutcomeTitle: ["你和 {{name}} 已经留下一个结果", "You and {{name}} have recorded an outcome"],
  moveOutcomeBody: [
    "这段关系已经收口；可以回看共同动作，也可以从原来的对话继续。",
    "This loop is closed. Revisit the shared actions or continue from the original conversation.",
  ],
  moveFollowupTitle: ["和 {{name}} 的后续还在等你", "Your follow-up with {{name}} is still open"],
  moveFollowupBody: [
    "先完成现场记下的那件具体小事，再决定是否继续约下一次。",
    "Finish the concrete thing you saved at the event, then decide whether to plan another meeting.",
  ],
  moveReplyTitle: [
    "回应 {{name}}，让这条线成为双方关系",
    "Reply to {{name}} and make this a mutual connection",
  ],
  moveReplyBody: [
    "TA 已经向你发出信号；你的一次回应会打开私聊和后续约见。",
    "They have already sent a signal. One reply from you opens chat and a possible meeting.",
  ],
  moveMeetReadyTitle: ["和 {{name}} 的约见已经接上", "Your meeting with {{name}} is connected"],
  moveMeetReadyBody: [
    "回到对话确认时间地点；见面之后记下结果，这条线才真正闭环。",
    "Return to the conversation to confirm time and place. Record what happened afterwards to close the loop.",
  ],
  moveMutualTitle: [
    "把和 {{name}} 的相认变成十分钟",
    "Turn your mutual reply with {{name}} into ten minutes",
  ],
  moveMutualBody: [
    "你们已经双方回应。现在最有价值的下一步，是落成一次短聊或咖啡。",
    "You have both replied. The most useful next step is a short conversation or coffee.",
  ],
  moveAnswerTitle: ["{{name}} 约了你，在等你回应", "{{name}} has invited you and is waiting for your answer"],
  moveAnswerBody: [
    "先回一声：接受了就去定时间地点，这次不方便也说一声，别让 TA 空等。",
    "Answer first: accept and settle time and place, or say that it doesn't suit you this time, so that they don't wait in vain.",
  ],
  moveWaitingTitle: ["给 {{name}} 的邀约正在等回应", "Your invitation to {{name}} is awaiting a reply"],
  moveWaitingBody: [
    "不用重复发起；可以先回到对话补一句具体的时间或见面理由。",
    "Do not send another request. You can return to the conversation and add a concrete time or reason to meet.",
  ],
  moveSignalTitle: ["你和 {{name}} 已经有了第一声", "You and {{name}} have made first contact"],
  moveSignalBody: [
    "先看 TA 的名片或继续等回应；双方回应后，私聊与约见会在这里接上。",
    "View their card or wait for a reply. Chat and meeting actions open here once both sides respond.",
  ],
  emptyEyebrow: ["FIRST SIGNAL", "FIRST SIGNAL"],
  emptyRelationshipTitle: ["你的第一条星链，还没发生", "Your first link has not happened yet"],
  emptyRelationshipSub: [
    "先回应一个招呼，或向推荐同学发起一句话。对方回应后，虚线会变成一条真实关系。",
    "Reply to a greeting or send one line to a recommended classmate. Once they respond, a suggested route becomes a real connection.",
  ],
  start: ["去认识第一位", "Meet the first person"],
  privacy: [
    "仅你可见 · 不展示别人之间的关系",
    "Private to you · other people's relationships are never shown",
  ],
  relationshipIndex: ["RELATION INDEX / 关系索引", "RELATION INDEX"],
  openCount: ["{{n}} 位仍可推进", "{{n}} still moveable"],
  filterAll: ["全部", "All"],
  filterNext: ["待推进 {{n}}", "Next up {{n}}"],
  filterMentor: ["{{mentorLabel}} {{n}}", "{{mentorLabel}} {{n}}"],
  filterOutcome: ["有结果 {{n}}", "Outcomes {{n}}"],
  nextMove: ["NEXT MOVE / 现在推进", "NEXT MOVE / ACT NOW"],
  replyNow: ["去回应", "Reply now"],
  followups: ["看跟进", "View follow-ups"],
  meet: ["约 10 分钟 / 咖啡", "Invite for 10 min / coffee"],
  meetBusy: ["正在发起…", "Sending…"],
  meetSent: [
    "邀约已送达；对方回应后，这条线会进入“在行动”。",
    "Invitation sent. When they reply, this link moves into action.",
  ],
  meetFailed: ["邀约没发出去，可以重试。", "The invitation did not go through. Try again."],
  chat: ["继续聊", "Continue chat"],
  profile: ["看名片", "View card"],
  mentorEmpty: [
    "你还没有与{{mentorLabel}}建立真实星链。先认识一位，双方回应后会从“你”接出第一条关系。",
    "You do not have a real constellation link with a {{mentorLabel}} yet. Meet one; after both sides reply, the first relationship will connect from you.",
  ],
  filterEmpty: [
    "这个阶段还没有关系。切回“全部”看看。",
    "No relationship is at this stage yet. Switch back to All.",
  ],
  meetMentor: ["先认识一位{{mentorLabel}}", "Meet one {{mentorLabel}} first"],
  switchPerson: ["换一个人推进", "Move someone else forward"],
  collapse: ["收起", "Show less"],
  showAll: ["查看全部 {{n}} 位", "View all {{n}}"],
  selectRelation: ["查看与 {{name}} 的关系", "View your relationship with {{name}}"],
  unknown: ["一位同船人", "Someone aboard"],
  depthNote: [
    "每颗行动星依次表示信号、相认、行动与结果；不是关系亲疏评分。仅你可见。",
    "Each action star marks signal, mutual recognition, action and outcome in order. This is not a closeness score. Private to you.",
  ],
  journeyEyebrow: ["SIGNAL → CASE → OUTCOME", "SIGNAL → CASE → OUTCOME"],
  journeyCumulative: ["累计进度 · 不会因前进而归零", "Cumulative progress · earlier steps stay counted"],
  journeySignal: ["招呼", "Hello"],
  journeyMutual: ["双方回应", "Both reply"],
  journeyMeet: ["约见", "Meet"],
  journeyOutcome: ["结果", "Outcome"],
  relationshipA11y: [
    "可交互关系星链：拖动画布，滚轮或双指缩放；点按关系星查看详情。全船 {{total}} 位成员中，你有 {{direct}} 条仅自己可见的直接关系。",
    "Interactive relationship constellation: drag the canvas, zoom with the wheel or two fingers, and tap a star for details. Among the {{total}} people aboard, your direct relationships number {{direct}}; only you can see them.",
  ],
  youNode: ["你", "You"],
  privateAtlas: ["INTERACTIVE ATLAS", "INTERACTIVE ATLAS"],
  privateAtlasSub: [
    "拖动画布或星点 · 双指/滚轮缩放 · 点按查看",
    "Drag map or stars · pinch or scroll to zoom · tap to view",
  ],
  zoomOut: ["缩小星图", "Zoom the star map out"],
  zoomIn: ["放大星图", "Zoom the star map in"],
  resetView: ["回到星图全景", "Back to the whole star map"],
  mentorHubA11y: [
    "{{mentorLabel}}共 {{n}} 位；筛选我与{{mentorLabel}}的关系",
    "{{mentorLabel}}: {{n}} aboard. Show only my relationships with {{mentorLabel}}",
  ],
  mentorHub: ["{{mentorLabel}}", "{{mentorLabel}}"],
  mentorHubCount: ["{{n}} 位 · 筛选", "{{n}} · filter"],
  chainLegend: ["{{n}} 条真实星链 · {{total}} 颗同船星", "Real links {{n}} · stars aboard {{total}}"],
  selectedHint: ["已聚焦 {{name}}；右侧同步显示下一步", "Focused on {{name}}; the panel shows the next move"],
  chainNodeA11y: [
    "查看与{{name}}的关系；可拖动星点",
    "View your relationship with {{name}}; the star can be dragged",
  ],
  routeNodeA11y: ["查看推荐星点：{{name}}", "View suggested star: {{name}}"],
  unnamedNode: ["同船同学", "a shipmate"],
} as const

/**
 * Made once, when the module loads, so `useText` gets the same object on every render and from
 * every component. The word `star` is the middle part of the keys. Changing it means changing them
 * wherever they are written, including those built from templates, such as the depth on the card,
 * the steps of the journey and the title and body of a move.
 */
const starTable = galaTextsWith({ star: starTexts })

/**
 * Being a hook, it has to be called at the top level of a component and above any early return, as
 * `SwitchList` and `RelationshipPanel` do. Components call it for themselves rather than passing
 * the result down: `NextMoveCard` and `MoveButtons` each have their own `t`. Values may be passed
 * for slots that a text lacks; the filter chips rely on this by giving the same two values to all
 * four labels.
 */
export const useStarText = () => useText(starTable)

/**
 * Taken from the hook instead of being written out, so it follows whatever `useText` returns for
 * this table and needs no upkeep when entries are added. The functions that choose words for a
 * relationship use it for their parameter `t`. They import it as a type only, which leaves nothing
 * at run time, so those functions don't load the table or React and can be called with any
 * function of the same shape.
 */
export type StarLookUp = ReturnType<typeof useStarText>
