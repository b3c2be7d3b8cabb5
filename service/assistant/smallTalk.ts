/*
 * Answers messages that look for nobody, with fixed sentences in the language of the talk. `chat`
 * tries its answers in a set order: the question that is still open, then the page of the app that
 * has what was asked, then a reminder of the people already shown, and last a word for the kind of
 * message. `talkOf` names that kind, and the pages are searched only when it says "app". Nothing
 * is stored here; where the talk stands comes in with `talk`.
 */
import type { Texts } from "../members/member"
import { askAgain } from "./profileTalk"
import type { Talk } from "./talk"
import type { TALKS } from "./wants/kinds"
import { talkOf } from "./wants/wants"

/** Where members do what they ask about; the first that fits is told. */
const PAGES: [asked: RegExp, where: Texts][] = [
  [
    /撤回|反悔|发错|\b(undo|unsend|take .* back)\b/i,
    {
      zh: "刚发出的邀请，一分钟内能在收件箱里撤回。私信长按那一条就行。",
      en: "An invitation can be taken back from your inbox within a minute, and a message by a long press.",
    },
  ],
  [
    /拉黑|屏蔽|黑名单|\bblock/i,
    {
      zh: "打开 TA 的名片，最底下有「拉黑此用户」；想解除，去「设置」里的黑名单。",
      en: "Open their card: the block button is at its end. The settings have the list of all whom you blocked.",
    },
  ],
  [
    /通知|提醒|静音|震|响|短信|notif|remind/i,
    {
      zh: "通知在「设置」里开关：推送、邮件和短信各管各的。",
      en: "The settings have a switch for each: push, mail and text messages.",
    },
  ],
  [
    /手机号|电话|隐私|看[得不]?到|看见|可见|隐藏|隐身|定位|位置|\b(see|visible|privacy|phone number)\b/i,
    {
      zh: "别人看得到的只有你的名片，没有手机号。想安静一阵，「设置」里有影子模式。",
      en: "Others see your card and never your phone number. To go unseen for a while, the settings have a shadow mode.",
    },
  ],
  [
    /英文|中文|语言|字体|字号|字太|大字|夜间|深色|english|language|font|text size|dark/i,
    { zh: "语言和字号都在「设置」里。", en: "Language and text size are both in the settings." },
  ],
  [
    /注销|删除?账号|密码|退出|登录|绑定|导出|delete .*account|password|sign out|log ?(in|out)|export/i,
    {
      zh: "账号的事都在「设置」里：密码、退出登录、导出数据、删除账号。",
      en: "All about your account is in the settings: password, sign-out, your data, and deleting it.",
    },
  ],
  [
    /收费|要钱|会员|免费|\b(free|cost|pay)\b/i,
    {
      zh: "不收钱。饭钱和咖啡钱，你们自己商量。",
      en: "It costs nothing. Who pays for the coffee is between you two.",
    },
  ],
  [
    /回复|回我|回了|在哪.{0,2}看|哪里看|约好的|\b(reply|replies|answer)/i,
    {
      zh: "发出的邀请和对方的回音，都在「收件箱」里。",
      en: "What you sent and what they answer are both in your inbox.",
    },
  ],
  [
    /头像|照片|昵称|名字|名片|资料|简介|介绍|个签|签名|城市|年级|公司|单位|爱好|\b(photo|picture|name|bio|card|profile)\b/i,
    {
      zh: "名片上的事，头像、名字、简介、城市、公司，都在「我」里点开名片来改。别人就是凭它找到你的。",
      en: 'Picture, name, bio, city and company are all changed on your card, under "Me". It is what others find you by.',
    },
  ],
]

/**
 * The type demands an entry for each kind in `TALKS` except "app", so a new kind doesn't compile
 * until it has its words here. "app" is left out because its answers come from `PAGES`.
 */
const WORDS: Record<Exclude<(typeof TALKS)[number], "app">, Texts> = {
  story: {
    zh: "听着呢。想见什么样的人，或者想凑一桌，说一声就行。",
    en: "I am listening. When you want to meet somebody, or need a whole table, just say so.",
  },
  low: {
    zh: "听着就不轻松。先歇一会儿，不用马上好起来。想找人说说话，跟我讲一声。",
    en: "That sounds hard. Rest a while; it needn't be better at once. If you want somebody to talk to, tell me.",
  },
  glad: { zh: "好消息。这种风，值得多吹一会儿。", en: "Good news. May that wind hold." },
  thanks: {
    zh: "不客气。去见人，回来告诉我风向。",
    en: "You're welcome. Go and meet them, then tell me how the wind was.",
  },
  hello: {
    zh: "在，我听着。想认识谁，说一个方向或一个名字，我去找人。",
    en: "Here, and listening. Name a field or a person you want to meet, and I will look.",
  },
  no: {
    zh: "好，不给你找人。想见谁的时候，再喊我。",
    en: "Fine, I'll find nobody. Call me when there is somebody you want to meet.",
  },
  captain: {
    zh: "我是这条船的船长，一头替船员掌舵的北极狼。认得船上的人，会牵线、攒局、陪你写第一句话，别的本事不大。",
    en: "I am the captain, an arctic wolf who steers for the crew. I know who is aboard, bring people together and help with the first line; there isn't much else to me.",
  },
  task: {
    zh: "这个我答不准，我只认得人。想找一位懂的，说「帮我找个懂这个的人」。",
    en: 'I can\'t tell; people are all I know. For somebody who does, say "find me somebody who knows this".',
  },
}

/** People still lie above, for whoever goes back to them. */
const STILL_THERE: Texts = {
  zh: "听着呢。上面这几位还在，想约哪一位，说「第一位」就行。",
  en: 'I am listening. Those above are still there: say "the first one" and I will invite them.',
}

/** What he says where he may have missed something. */
export const AT_A_LOSS: readonly Texts[] = [WORDS.story, WORDS.task, WORDS.no, WORDS.low, STILL_THERE]

/** Before what the captain has last asked, for an answer that he can't place. */
export const MISSED: Texts = { zh: "这句我没接住。", en: "I didn't catch that. " }

/** Where the app has what a question asks for. */
export const pageFor = (question: string): Texts | undefined =>
  talkOf(question) === "app" ? PAGES.find(([words]) => words.test(question))?.[1] : undefined

/** A short word for who wants nobody. */
export function chat(talk: Talk): string {
  const { question, language, standing } = talk
  const asked = askAgain(talk)
  // This comes before any look at the kind, so that a message which misses an open question brings
  // that question back and isn't taken for small talk. The two are joined with nothing between
  // them, which is why the English of `MISSED` ends in a space.
  if (asked) return MISSED[language] + asked
  const kind = talkOf(question)
  // The order of `PAGES` matters here, since the first pattern that fits wins. "名片谁能看见" fits both
  // the entry on privacy, by "看见", and the last one, by "名片"; if it counts as "app", it gets the
  // answer on privacy. The broad patterns at the end would take over questions from the others if
  // they stood earlier.
  const page = pageFor(question)
  if (page) return page[language]
  // "app" gets this far only when no page fitted. The other kinds, such as "thanks" or "low", are
  // clear enough to keep their own words even while people are listed above.
  const isUnclear = kind === "story" || kind === "task" || kind === "app" || kind === "hello"
  // `below` can be "people" while the list is still empty, since a new search sets it before a
  // reply has named anybody. Without the check on the length, the captain would offer "the first
  // one" of nobody.
  if (isUnclear && standing.below === "people" && standing.list.length) return STILL_THERE[language]
  // `WORDS` has no entry for "app", so a question about the app that no page answers gets the
  // greeting, which says what he can be asked for.
  return WORDS[kind === "app" ? "hello" : kind][language]
}
