/*
 * Builds the table from which the match components and useMatchRelations take their words through
 * useText. An entry is a pair, Chinese first and English second. The table joins the area's shared
 * match texts with the wording kept here, and adds the connection texts so that the match card can
 * label its meeting button from the same table.
 */
import { matchTexts } from "../../texts/areas/match"
import { galaTextsWith } from "../../texts/galaText"
import { meetTexts } from "../meetTexts"

/**
 * Many keys are put together at run time, so a search for the whole key finds no use: MatchFlow
 * builds `flow…`, MatchNextStep `empty…Title`, `empty…Body` and `empty…Action`, and MatchedPerson
 * `…Receipt` and `…ReceiptSub`. Renaming one means changing its builder too. The spread comes
 * first, so an entry here replaces one of the same name in matchTexts. Placeholders such as
 * {{name}} must be spelled alike in both languages. "after" has a ReceiptSub but no Receipt,
 * because its heading stays the mutual one. flowA11y spells out the whole flow and has to follow
 * MatchFlow's steps.
 */
export const matchTable = galaTextsWith({
  connection: meetTexts,
  match: {
    ...matchTexts,
    title: ["会前匹配", "Pre-event match"],
    liveTitle: ["今晚先找这个人", "Find this person first tonight"],
    afterTitle: ["还可以认识这个人", "Someone you can still get to know"],
    cursor: ["{{i}} / {{n}}", "{{i}} / {{n}}"],
    sub: [
      "不随机塞人：先按跨班与真实共同点推荐；你主动发起、TA 也回应后，私聊才会打开。",
      "Nobody at random: we suggest people from other classes with real common ground. A chat opens only once you reach out and they reply.",
    ],
    liveSub: [
      "理由只用来开场，不替你配对；去现场找到 TA，换过花瓣后回来记一笔。",
      "The reasons are only a way to begin. Find them in the room, trade petals, then come back and note it.",
    ],
    afterSub: [
      "当晚没遇上也不晚：现在打个招呼，TA 回应后，私聊和约见就会打开。",
      "It isn't too late if you missed each other that night: say hello now, and a chat opens once they reply.",
    ],
    flowTicket: ["认领名字", "Claim your name"],
    flowBio: ["完善名片", "Fill in your card"],
    flowRecommend: ["获得推荐", "Get a match"],
    flowSignal: ["主动发起", "Reach out"],
    flowMutual: ["互认开聊", "Start talking"],
    flowA11y: [
      "会前匹配流程：认领名字、完善系统名片、获得推荐、主动发起、互认开聊",
      "How matching works: claim your name, fill in your card, get a match, reach out, start talking",
    ],
    sentReceipt: ["招呼已送达 · 等 TA 回应", "Hello delivered · waiting for their reply"],
    sentReceiptSub: [
      "对方会在同一条会前匹配里看到并决定是否回应；互认后这里会打开一问和约见。",
      "They will see it on this page and decide whether to reply. Once it's mutual, a question and a meeting open here.",
    ],
    mutualReceipt: ["✓ 你们已经互认", "✓ It's mutual"],
    mutualReceiptSub: [
      "现在交换一个有来由的问题，或把当晚 10 分钟直接约下来。",
      "Now trade a question that has a reason behind it, or agree on 10 minutes on the night.",
    ],
    afterReceiptSub: [
      "现在交换一个有来由的问题，或再约 10 分钟，把没聊完的接上。",
      "Now trade a question that has a reason behind it, or plan another 10 minutes and finish the conversation.",
    ],
    continueQuestion: ["继续交换一问", "Trade a question"],
    sent: ["已发 · 等回应", "Sent · awaiting reply"],
    greetFailed: ["这声招呼没有送达，可以重试", "That hello didn't arrive — you can try again"],
    planMeetA11y: ["邀请 {{name}} 当晚见面聊十分钟", "Invite {{name}} to talk for ten minutes on the night"],
    open: ["翻 TA 的图鉴页", "See their card"],
    openA11y: ["翻开 {{name}} 的图鉴页", "Open {{name}}'s card"],
    next: ["换一个", "Someone else"],
    nextA11y: ["换今日候选里的下一位", "Show the next of today's matches"],
    currentStep: ["当前一步", "YOUR NEXT STEP"],
    browse: ["先看看同船图鉴", "See who is aboard first"],
    browseA11y: ["先看看同船图鉴", "See who is aboard first"],
    emptyTicketTitle: ["先认领自己的名字", "Claim your name first"],
    emptyTicketBody: [
      "认领后才能确认你的班级与身份；仅仅打开页面不会进入任何撮合。",
      "That tells us your class and who you are. Just opening this page never enters you into matching.",
    ],
    emptyTicketAction: ["先找到我的名字", "Find my name"],
    emptyBioTitle: ["完善系统名片，让推荐有理由", "Fill in your card, so a match has a reason"],
    emptyBioBody: [
      "推荐直接使用你在系统名片公开的公司、方向、标签和自我介绍；不会拿空资料随机配人。",
      "Matches come from the company, field, tags and introduction on your card. An empty card is never paired at random.",
    ],
    emptyBioAction: ["完善系统名片", "Fill in my card"],
    emptyWaitingTitle: ["正在等一位真正合适的人", "Waiting for someone who really fits"],
    emptyWaitingBody: [
      "暂时没有同时满足跨班、已上船、且能说清共同点的人。有人符合时，这里会出现；现在也可以先翻图鉴。",
      "Nobody aboard from another class has clear common ground with you yet. When someone does, they appear here; meanwhile, see who is aboard.",
    ],
    emptyWaitingAction: ["先去翻图鉴", "See who is aboard"],
  },
})
