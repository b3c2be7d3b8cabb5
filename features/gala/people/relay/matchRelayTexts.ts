/*
 * Holds the words of pre-event matching, each as a Chinese and an English text. They cover the
 * stages a member passes through, from ready over active to arrived, and the failures that a call
 * can end in. The relay's components and hook read the table through useText, whereas
 * postPreMatchRelay looks its failure words up outside React.
 */
import { galaTextsWith } from "../../texts/galaText"

/**
 * sessionExpired, needTicket, notReady and failed are named by refusalName in postPreMatchRelay,
 * so renaming one means changing it there too. `offline` and `unanswered` are not interchangeable:
 * the first promises that the status is unchanged and is used just where that is known, the second
 * says that it may have changed. The {{name}} of openCandidateA11y receives the name together with
 * the candidate's facts, so the sentence has to read well with a longer text in that place.
 */
export const matchRelayTable = galaTextsWith({
  matchRelay: {
    readyKicker: ["资料已准备好 · 还差一次明确开启", "Your profile is ready · just switch it on"],
    readyTitle: ["让系统开始替你找同路的人", "Let us start looking for people going your way"],
    readyBody: [
      "只在本场已点亮、也主动开启匹配的人之间推荐；候选出现会通知你，双方明确后才进入邀请与私聊。",
      "We only suggest guests who have lit their name and turned matching on themselves. You'll hear when someone turns up; invitations and chat begin only once you both agree.",
    ],
    activate: ["开启会前匹配", "Turn on pre-event matching"],
    activating: ["正在开启…", "Turning on…"],
    editBio: ["完善系统名片", "Complete my profile"],
    consent: [
      "点击开启即确认本人已满 18 周岁；仅本场同样主动开启的人可见，可随时暂停。",
      "By turning it on you confirm that you are 18 or older. Only guests who also turned it on can see you, and you can pause at any time.",
    ],
    activeKicker: ["匹配已开启 · 可关页等待", "Matching is on · feel free to close the page"],
    activeTitle: ["你已经在会前匹配队列里", "You're in the pre-event matching queue"],
    activeBody: [
      "目前 {{lit}} / {{total}} 人已上船。合适的人也开启匹配时，会直接通知你；不用守着这一页刷新。",
      "{{lit}} of {{total}} are aboard so far. We'll tell you when a good match turns matching on too, so there's no need to keep refreshing.",
    ],
    waitingCount: [
      "还有 {{n}} 位待上船 · 你可以先邀请一位熟悉的同船人",
      "{{n}} still to come aboard · you could invite someone you know",
    ],
    refresh: ["看看有没有新推荐", "Check for new suggestions"],
    refreshing: ["刷新中…", "Refreshing…"],
    invitePeer: ["邀请一位同船人上船", "Invite a classmate aboard"],
    pause: ["暂停匹配", "Pause matching"],
    pausing: ["暂停中…", "Pausing…"],
    arrivedKicker: ["推荐已到岸", "Suggestions have come ashore"],
    arrivedTitle: ["先从这几位真正同路的人开始", "Start with these people, who are going your way"],
    arrivedBody: [
      "他们也明确开启了本场匹配。先看共同点，再由你决定是否发出同行邀请。",
      "They turned on matching for this evening too. See what you share, then decide whether to invite them along.",
    ],
    openCandidate: ["看资料 → 发同行邀请 → 对方回应", "View profile → invite → hear back"],
    openCandidateA11y: ["查看 {{name}} 并发出邀请", "View {{name}} and send an invitation"],
    refreshCandidates: ["刷新推荐", "Refresh suggestions"],
    sessionExpired: [
      "登录状态已失效，请重新登录后再试",
      "Your session has expired — sign in again and retry",
    ],
    needTicket: [
      "先认领并点亮本场名字，才能进入会前匹配",
      "Claim and light your name first to join pre-event matching",
    ],
    notReady: [
      "本场匹配入口正在校准，暂时没有写入任何状态",
      "Matching for this evening is still being set up. Nothing was saved",
    ],
    failed: ["这次没有建立匹配状态，可以再试一次", "Matching wasn't set up this time — try again"],
    unanswered: [
      "没等到回音，匹配状态可能已经变了 · 联网后重开这一页就看得到",
      "No answer came, and your matching status may have changed · reopen this page once you're online",
    ],
    offline: ["网络没接上，原来的匹配状态没有被改动", "No connection. Your matching status hasn't changed"],
  },
} as const)
