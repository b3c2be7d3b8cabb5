/*
 * Holds the wording of the message wall in two languages and hands it to components through one
 * hook. The table is built once from the pairs below, `useMessageText` passes it to `useText`, and
 * callers then look up keys such as `gala.messageWall.mine`.
 */
import { useText } from "@/ui/texts/locale"
import { galaTextsWith } from "../../texts/galaText"

/**
 * Each entry is a pair, Chinese first and English second, and the order carries the meaning. Some
 * keys are put together at run time: `useOwnMessages` looks up `gala.messageWall.${note}` with
 * `loadFailed`, `submitted` or `withdrawn`, so a search for the full key does not find that use.
 * Placeholders such as `{{n}}` and `{{all}}` have to be spelled alike in both languages. `as
 * const` keeps the pairs as fixed tuples of literals, where they would otherwise widen to arrays
 * of strings.
 */
const messageWallTexts = {
  pending: ["审核中", "In review"],
  approved: ["正在大屏轮播", "On the big screen"],
  rejected: ["本场未通过", "Not shown tonight"],
  archived: ["已撤下", "Taken down"],
  eyebrow: ["MESSAGE WALL / 留言上墙", "MESSAGE WALL"],
  title: ["写下今晚想说的话", "Write what you'd like to say tonight"],
  sub: [
    "先过安全检查，再由主持人决定是否匿名上大屏。姓名和票号不会公开。",
    "After a safety check, the host decides whether it goes on the big screen. Your name and ticket number stay private.",
  ],
  inputA11y: ["要提交给现场大屏的话", "Your message for the big screen"],
  placeholder: [
    "例如：今晚最想继续聊下去的是……",
    "For example: the conversation I most want to continue is…",
  ],
  consent: ["我同意这句话经审核后匿名上大屏", "Once reviewed, this may go on the big screen without my name"],
  submitA11y: ["提交现场话语审核", "Submit the message for review"],
  submitting: ["正在提交…", "Submitting…"],
  signIn: ["登录后提交", "Sign in to submit"],
  lightFirst: ["点亮名字后提交", "Light your name to submit"],
  submit: ["提交并等待上墙", "Submit for the wall"],
  previewOnly: [
    "这是彩排示意，活动进行时才会真实提交",
    "This is a rehearsal. Messages are only sent during the event",
  ],
  noWords: ["只有标点的话上不了大屏，写几个字吧", "Punctuation alone makes an empty slide. Add a few words"],
  submitFailed: ["这句话还没有提交成功", "Your message hasn't been submitted"],
  submitted: [
    "已交给主持人审核，通过后会匿名加入大屏轮播",
    "It's with the host. Once approved, it joins the big screen without your name",
  ],
  offline: ["网络没接上，这句话仍留在输入框里", "No connection. Your message is still in the box"],
  loadFailed: ["没读到你之前提交的话，可以稍后重试", "Couldn't load your earlier messages. Try again later"],
  mine: ["我的提交", "My messages"],
  withdraw: ["撤下", "Withdraw"],
  withdrawA11y: ["撤下这句话", "Withdraw this message"],
  withdrawn: ["已撤下，不会再出现在大屏上", "Withdrawn. It won't appear on the big screen again"],
  withdrawFailed: ["这句话还没有撤下", "The message hasn't been withdrawn"],
  previewMessage: [
    "今晚遇见的每个人，都让我更确定要把下一步真的做出来。",
    "Everyone I met tonight made me surer, I'm really taking that next step.",
  ],
  previewApproved: [
    "谢谢今晚愿意认真交换问题，也愿意继续约下一次。",
    "Thank you for trading real questions tonight, and for wanting to meet again.",
  ],
  previewPending: [
    "今晚认识了一位愿意把难题讲清楚的新朋友。",
    "Tonight I met a new friend who takes the time to explain hard things.",
  ],
  reviewTitle: ["主持人 · 话语审核", "Host · message review"],
  reviewSub: [
    "批准后逐条加入 8 秒轮播，只显示班级，不显示姓名与票号。",
    "Each approved message gets 8 seconds on screen, with its class but no name or ticket number.",
  ],
  reviewPass: ["主持人口令", "Host passphrase"],
  reviewPassA11y: ["主持人口令", "Host passphrase"],
  reviewLoad: ["读取话语", "Load messages"],
  reviewLoading: ["读取中…", "Loading…"],
  reviewLoadA11y: ["读取待审核话语", "Load messages for review"],
  reviewCount: ["{{n}} 条待审 · 共 {{all}} 条", "{{n}} pending · {{all}} total"],
  approve: ["批准上屏", "Approve"],
  reject: ["本场不播", "Not tonight"],
  archive: ["从轮播撤下", "Take off the screen"],
  reviewSaved: ["审核已保存，现场大屏会在下一次同步时更新", "Saved. The big screen follows at its next sync"],
  reviewFailed: ["话语审核没有保存", "The review wasn't saved"],
  reviewOffline: ["网络没接上，审核没有保存", "No connection. The review wasn't saved"],
} as const

/**
 * Made once when the module loads, so that every render and every component passes the same table
 * object to `useText`.
 */
const messageTable = galaTextsWith({ messageWall: messageWallTexts })

/**
 * A hook, so it is called during render; the function it returns may be used later, as
 * `useOwnMessages` does in its write callbacks.
 */
export const useMessageText = () => useText(messageTable)
