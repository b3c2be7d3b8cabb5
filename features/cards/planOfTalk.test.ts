/*
 * Checks which plan planOfTalk draws from a whole conversation, where later messages change,
 * extend, cancel or merely comment on what was said before. planAfterAll turns a short list of
 * messages into the newest turn with its history, and the tests read the resulting plan in several
 * ways: the invitation through tellPlan, the time through tellWhen, the line for a table's guests
 * through occasionOf, and fields such as people, state and sentences directly. Most expectations
 * are about what must survive a change as much as about the change itself. No test alters the
 * shared constants, so their order doesn't matter.
 */
import "@/core/plan/learnt"
import type { ChatMatches } from "@/core/chat/messages"
import { occasionOf, tellPlan } from "@/core/plan/tellPlan"
import { tellWhen } from "@/core/plan/when"
import { timeNamedIn } from "@/core/sentences/times"
import { DAY_MS, shanghaiInstant } from "@/core/shanghaiTime"
import type { AskedBefore } from "./askedBefore"
import { planOfTalk } from "./planOfTalk"

/**
 * Fixed so that the dates in the expected texts don't move with the clock. This week runs across
 * New Year: 周四 is December 31, 周五 is January 1, 周六 is January 2, and 下周四 is January 7. Moving this
 * instant would break the rows that spell out a date.
 */
const MONDAY = shanghaiInstant(2026, 12, 28, 10)
/**
 * The id equals the name, so an expected name identifies a member without a second table. Names in
 * the talks must come from this list, though one row misspells a name by one character and still
 * expects the member who is meant.
 */
const members = ["周屿", "秦朗", "许念安", "程牧远", "乔安然", "叶知秋"].map((name) => ({ id: name, name }))

/** A message, or one with the captain's reply. */
type Said = string | [query: string, more: Partial<AskedBefore>]

/**
 * Runs a conversation given oldest first and returns the plan after its last message. It needs at
 * least one message, since the last one becomes the turn that planOfTalk is asked about.
 */
function planAfterAll(said: readonly Said[]) {
  const talk = said.map((one): AskedBefore => {
    // A bare string stands for a message with no extras, so most rows needn't write a pair.
    const [query, more] = typeof one === "string" ? [one, {}] : one
    // `more` is spread last so that it can replace the default time. One row does so with MONDAY +
    // DAY_MS: 明天 was said on Monday and must still mean Tuesday, December 29, when the hour is
    // changed a day later.
    return { query, askedAt: MONDAY, ...more }
  })
  // The history goes in newest first. For messages A, B, C the call gets C as the turn and [B, A]
  // as askedBefore. Without the reversal the oldest message would pass for the latest one.
  return planOfTalk({ ...talk.at(-1)!, askedBefore: talk.slice(0, -1).reverse() }, members)
}

/**
 * The usual opening of the tests below. It fixes a person, a day, an hour and a topic at once, so
 * a follow-up that changes one of them shows whether the other three are kept. With 四点吧, for
 * example, the text must still say 周四 and 电池 while the hour becomes 下午四点.
 */
const BATTERIES = "约周屿周四下午三点聊聊家用储能电池"

/** Whom a talk invites in the end, and what they read. */
test.each<[talk: Said[], people: string, says: RegExp, lacks?: RegExp]>([
  [[BATTERIES, "周四我要开组会，换成周五下午三点"], "周屿", /周五.*下午三点.*电池/, /周四|组会/],
  [[BATTERIES, "四点吧"], "周屿", /周四.*下午四点.*电池/],
  [[BATTERIES, ["周末有什么讲座", { intent: "events_related" }], "改周五"], "周屿", /周五.*下午三点.*电池/],
  [[BATTERIES, "那周六呢"], "周屿", /周六（1月2日）下午三点.*电池/, /周四|。周六。/],
  [
    [["谢谢周屿上次帮我搬家", { reply: "好，我写给**周屿**。" }], "改成周五请他吃饭"],
    "周屿",
    /周五.*吃饭.*谢谢你上次帮我搬家/,
  ],
  [[BATTERIES, "提前半小时"], "周屿", /下午两点半.*电池/],
  [["下周约周屿喝咖啡，周四下午", "改周五"], "周屿", /下周五（1月8日）下午/],
  [["约周屿下周一喝咖啡", "改周日"], "周屿", /下周日/],
  [["帮我谢谢周屿借我相机，周六还他"], "周屿", /谢谢你借我相机/, /想问你借/],
  [[BATTERIES, "还是跨年夜吧"], "周屿", /跨年夜（12月31日）/, /下午|三点/],
  [["约周屿周五喝咖啡", "not coffee! a video call"], "周屿", /周五.*video call/i, /coffee|咖啡/i],
  // The day that was meant stays, whatever day it is by now.
  [
    ["约周屿明天下午三点聊聊储能", ["四点吧", { askedAt: MONDAY + DAY_MS }]],
    "周屿",
    /周二（12月29日）下午四点/,
  ],
  [["约周屿周六下午打羽毛球", "推迟一周"], "周屿", /周六（1月9日）下午/],
  [[BATTERIES, "改到下周吧，这周太忙"], "周屿", /下周四（1月7日）下午三点/],
  [["约周屿1月20号下午打羽毛球", "改周五，球馆九点关门"], "周屿", /周五（1月22日）下午/, /九点/],
  [[BATTERIES, "或者周五上午"], "周屿", /周四.*或周五（1月1日）上午/],
  [["约周屿下周四下午打羽毛球", "挪到周五早上第一节，八点半"], "周屿", /下周五（1月8日）早上八点半/],
  [["约周屿周五晚上打电话", "是八点以后，不是八点整"], "周屿", /周五.*晚上八点以后/, /整/],
  [["我下周二到周四在北京，周三下午想跟周屿喝咖啡"], "周屿", /下周三（1月6日）下午/],
  // What else happens has a time of its own.
  [[BATTERIES, "客户两点到，我五点有课，四点吧"], "周屿", /周四.*下午四点/, /两点|五点/],
  [["约周屿元旦晚上吃火锅", "往后挪一天吧"], "周屿", /周六（1月2日）晚上/, /元旦/],
  [["约周屿周五下午打羽毛球", "就第一个吧"], "周屿", /周五.*下午.*羽毛球/, /第一/],
  [[BATTERIES, "聊聊那句删掉，改到周五"], "周屿", /周五/, /周四|电池/],
  [[BATTERIES, "这个时间他说不行，改周六上午"], "周屿", /周六.*上午.*电池/, /哪天/],
  [[BATTERIES, "换成秦朗吧，其他不变"], "秦朗", /周四.*下午三点.*电池/],
  [[BATTERIES, "再叫上秦朗", "还是我和周屿两个人吧"], "周屿", /周四.*下午三点.*电池/],
  [[BATTERIES, "再叫上秦朗"], "周屿、秦朗", /周四.*下午三点.*电池/],
  [[BATTERIES, "再叫上秦朗", "秦朗来不了", "八点"], "周屿", /八点.*电池/],
  [[BATTERIES, "加一句我也是做咨询的", "改周五"], "周屿", /周五.*电池.*我也是做咨询的/],
  [[BATTERIES, "加一句：我刚离职，想换个方向"], "周屿", /电池.*我刚离职，想换个方向/],
  [[BATTERIES, "写成：手里有个项目，想请教您半小时"], "周屿", /手里有个项目，想请教您半小时/, /电池/],
  [[BATTERIES, "“家用储能电池”改成“机器人”"], "周屿", /聊聊机器人/, /电池/],
  [[BATTERIES, "别提电池"], "周屿", /周四.*下午三点/, /电池/],
  [[BATTERIES, "时间让他定"], "周屿", /电池.*你哪天方便/, /周四|三点/],
  [["约周屿周五下午三点喝咖啡", "推迟到1月5日"], "周屿", /^1月5日下午三点/],
  [["约周屿周五喝咖啡", "make it January 6"], "周屿", /January 6/i, /周五|Friday/i],
  // A place ends where a word does, and isn't what somebody is.
  [["约周屿周五喝咖啡", "去佘山爬山吧"], "周屿", /在佘山爬山/],
  [["约周屿周五喝咖啡", "在东门桌游店"], "周屿", /在东门桌游店/],
  [["约周屿周五喝咖啡", "没空就看前三章"], "周屿", /周五/, /在/],
  [["约秦朗周五下午喝茶，云岭中学那个物理老师"], "秦朗", /周五.*喝茶/, /云岭|老师/],
  // What is denied isn't taken, whatever it is.
  [[BATTERIES, "是周五，不是周四"], "周屿", /周五（1月1日）下午三点.*电池/, /周四/],
  [[BATTERIES, "不聊电池，就说想跟他道个歉，上周放了他鸽子"], "周屿", /道个歉/, /电池/],
  [
    ["约周屿周日下午去美术馆看展", "三点在东门碰头", "东门是碰头的地方，不是在东门看展"],
    "周屿",
    /三点.*美术馆看展.*东门见/,
  ],
  // What the member misses comes back, and what is corrected goes.
  [[BATTERIES, "别提电池", "电池那句怎么没了，改到周五"], "周屿", /周五.*下午三点.*电池/],
  [[BATTERIES, "加一句我不喝酒", "时间让他定", "三点怎么也没了"], "周屿", /周四.*下午三点.*我不喝酒/, /哪天/],
  [[BATTERIES, "电池那句太干了，写想听听你创业的故事"], "周屿", /想听听你创业的故事/, /电池|太干/],
  [[BATTERIES, "加一句我不喝酒", "加一句我请客", "第一句删了吧"], "周屿", /电池.*我请客/, /不喝酒/],
  [
    [BATTERIES, "「电池」是什么呀？我说的是家里那种。另外我女儿两点有钢琴课，改到四点"],
    "周屿",
    /下午四点/,
    /女儿|钢琴|什么/,
  ],
  [
    [BATTERIES, "加一句我请客", "重新写！就说周五拍合影想借他的相机，周六我去拿"],
    "周屿",
    /拍合影想借你的相机/,
    /请客|电池/,
  ],
  // A remark, and a day that is only denied, leave what was agreed on.
  [["约周屿周六下午看展", "就是去放松的，跟他说一声"], "周屿", /周六.*下午看展/],
  [["约周屿周六下午看展", "读起来像要去上课"], "周屿", /周六.*下午看展/, /上课/],
  [["约周屿周六下午看展", "不是周六"], "周屿", /周六.*下午看展/],
  [["约周屿周六晚上吃饭，聊聊近况", "30分钟吃什么饭"], "周屿", /近况/, /30/],
  [["约周屿周六下午看展，想找个人陪我", "想找个人陪我改成想请你陪我"], "周屿", /想请你陪我/, /找个人/],
  [
    [`${BATTERIES}，我请客`, "再加一句带上样品", "这句不通，改成：样品也想看看"],
    "周屿",
    /电池，方便吗？我请客。样品也想看看。$/,
  ],
  [[`${BATTERIES}，我请客`, "写成：想看看样品", "前面的话怎么没了"], "周屿", /电池.*我请客。想看看样品/],
  [[BATTERIES, "加一句我请客", "我请客那句删了", "哎你怎么把我请客删了"], "周屿", /电池.*我请客。$/],
  [[`${BATTERIES}，我带样品`, "样品那句写哪了"], "周屿", /我带样品。$/],
  [
    ["约周屿周五吃饭", "加一句上次我妈住院多亏他", "别提我妈，就说谢谢他上次帮忙"],
    "周屿",
    /谢谢你上次帮忙/,
    /妈/,
  ],
  [["问周屿借投影仪", "就写：明天上午我过去取，晚上还给你"], "周屿", /借投影仪.*上午我过去取/],
  [["问周屿借投影仪", "是周六要用，周日还"], "周屿", /周六/, /周日/],
  [[BATTERIES, "写成：谢谢你上次帮我改论文", "时间去掉"], "周屿", /^谢谢你上次帮我改论文。$/],
  [["约周屿周六下午练案例", "我说的半小时你没写呀，不然人家以为要占一下午"], "周屿", /半小时/, /占/],
  [["约周屿周六在国图音乐厅听音乐会", "就说一起去听音乐会，票我请"], "周屿", /国图音乐厅.*票我请/],
  [["约周屿周六下午去798看展", "就是想透透气，没别的意思"], "周屿", /798.*看展/, /透气/],
  // An hour of one of its lines isn't that of the meeting.
  [
    [
      "约周屿周日上午九点爬山",
      "加一句我七点半去你家楼下接你",
      "七点半太早了，改八点",
      "接他的时间改成八点半",
    ],
    "周屿",
    /上午九点爬山.*我八点半去你家楼下接你/,
  ],
  // What is said to the captain stays with him.
  [[BATTERIES, "周五吧，别说我被裁的事", "四点"], "周屿", /周五.*四点.*电池/, /被裁/],
  [[BATTERIES, "别跟他说我被裁了，改周五"], "周屿", /周五.*电池/, /被裁/],
  [[BATTERIES, "别跟他说我被裁了"], "周屿", /周四.*电池/, /被裁/],
  [[BATTERIES, "别问他能不能借钱"], "周屿", /周四.*电池/, /借钱/],
  [
    ["今晚谁有空吃火锅", ["就他吧，我老婆不在家，周五", { reply: "好的，约**秦朗**。" }]],
    "秦朗",
    /周五.*火锅/,
    /老婆/,
  ],
  // In English
  [["dinner with 周屿 and 秦朗 on Saturday", "forget 秦朗, just 周屿 and me"], "周屿", /Saturday.*dinner/],
  [
    ["lunch with 周屿 and 许念安 on Friday", "no!! I meant lunch with 周屿, not her"],
    "周屿",
    /Friday.*lunch/,
  ],
  [["lunch with 周屿 on Friday", "what about 秦朗? I wanted all three of us"], "周屿、秦朗", /Friday.*lunch/],
  [["lunch with 周屿 on Friday, and maybe 秦朗 can join us"], "周屿、秦朗", /Friday.*lunch/, /join/],
  [["lunch with 周屿 on Friday", "could you ask 秦朗 to join us too?"], "周屿、秦朗", /lunch/, /join/],
  // Neither an hour nor a name changes the language.
  [
    ["lunch with 周屿 on Friday", "8:30", "秦朗"],
    "秦朗",
    /^Would Friday \(Jan 1\) at 8:30 suit you for lunch\?$/,
  ],
  [
    ["I want to ask 周屿 to lunch on Thursday and hear about his startup"],
    "周屿",
    /for lunch\? I'd like to hear about your startup\.$/,
  ],
  [["lunch with 周屿 on Friday", "on second thought ask 秦朗 instead"], "秦朗", /Friday.*lunch/],
  [["lunch with 周屿 on Friday", "add 秦朗 and 许念安"], "周屿、秦朗、许念安", /for lunch\?$/],
  [["dinner with 周屿 on Friday", "let's do bowling on Sunday"], "周屿", /Sunday.*for bowling\?$/],
  [
    ["lunch with 周屿 on Friday", "talk about his research", "bring snacks"],
    "周屿",
    /for lunch\? I'd like to talk about your research\. Could you bring snacks\?$/,
  ],
  [
    ["invite 周屿 to my concert on Saturday at 3, back by 5"],
    "周屿",
    /Saturday.* at 3 suit you for my concert\?$/,
  ],
  [
    ["lunch with 周屿 on Friday", "I see a dentist on Friday, what about Thursday"],
    "周屿",
    /Thursday/,
    /Friday/,
  ],
  [
    ["lunch with 周屿 on Friday", "you forgot to mention my job search"],
    "周屿",
    /It's about my job search\.$/,
  ],
  [
    ["lunch with 周屿 on Friday. I walk slowly", "that last sentence is weird. and say it is for my thesis"],
    "周屿",
    /for lunch\? It is for my thesis\.$/,
  ],
  // Who only asks or speaks about the text has nothing written into it.
  [["lunch with 周屿 on Friday", "you didn't mention my divorce, did you?"], "周屿", /for lunch\?$/],
  [["lunch with 周屿 on Friday", "can you make the text shorter: it's too long"], "周屿", /for lunch\?$/],
  [["lunch with 周屿 on Friday", "tell him I walk slowly", "keep the last line"], "周屿", /I walk slowly\.$/],
  [["take 周屿 out for a beer on Friday, he helped me move"], "周屿", /Friday.* a beer\?/],
  [
    ["I'd like to have lunch with 周屿 on Friday and practise my Chinese", "canteen 7 then"],
    "周屿",
    /^Would Friday \(Jan 1\) suit you for lunch at canteen 7\? I'd like to practise my Chinese\.$/,
  ],
  [
    ["coffee with 周屿 on Friday, I'm raising a seed round and need feedback on my deck"],
    "周屿",
    /coffee\? I'm raising a seed round and need feedback on my deck\.$/,
  ],
  [
    ["lunch with 周屿 on Friday, I have questions about my lease"],
    "周屿",
    /I have questions about my lease\.$/,
  ],
  // What is quoted, or where something isn't, is complained of.
  [
    [
      "coffee with 周屿 on Friday",
      'wait, "at the offer"?? theres a hole. i just want to hear about working in robotics',
    ],
    "周屿",
    /Friday \(Jan 1\) suit you for coffee\?/,
    /offer|hole|coffee (?:at|in)/,
  ],
  [
    [
      "coffee with 周屿 on Friday at 3pm",
      "just say id love to hear what robots are like",
      "my place, and at 4",
    ],
    "周屿",
    /^Would Friday \(Jan 1\) at 4 suit you for coffee at my place\? I'd love to hear what robots are like\.$/,
  ],
  [
    ["make dumplings with 周屿 on Sunday", "lunch rather", "where did the dumplings go?"],
    "周屿",
    /Sunday.*dumplings/,
    /lunch/,
  ],
  // Of a text by hand the time alone changes, whatever else has an hour.
  [
    [
      [
        "coffee with 周屿 on Friday",
        { ownTexts: { 周屿: "Hi 周屿! Up for a coffee on Tuesday afternoon? I pay." } },
      ],
      "my flight on tuesday is at noon. wednesday instead?",
      "3pm then",
    ],
    "周屿",
    /^Up for a coffee on Wednesday \(Dec 30\) at 3pm\? I pay\.$/,
  ],
  [
    ["dinner with 周屿 on Saturday the 9th, in the evening"],
    "周屿",
    /^Would Saturday the 9th \(Jan 9\) in the evening/,
  ],
  // What nobody asked to tell is for the captain alone.
  [["dinner with 周屿 on Friday, I have a crush on him"], "周屿", /for dinner\?$/],
  [
    ["coffee with 周屿 on Friday, he doesn't know I want to sell my company"],
    "周屿",
    /for coffee\? 30 minutes is plenty\.$/,
  ],
  [["dinner with 周屿 on Friday, my wife is away"], "周屿", /for dinner\?$/],
  [
    ["coffee with 周屿 on Friday", "write: I sat next to you in class", "make it Saturday"],
    "周屿",
    /^I sat next to you in class\. Would Saturday/,
  ],
  [
    ["lunch with 周屿 on Friday", "he should bring his laptop"],
    "周屿",
    /lunch\? Could you bring your laptop\?$/,
  ],
  // Nothing that a clause tells of is a place, and nobody else's needs are theirs.
  [["coffee with 周屿 on Friday", "sorry, I meant Saturday"], "周屿", /Saturday \(Jan 2\)/],
  [
    ["coffee with 周屿 on Friday", "Thursday, I'm staying near Wudaokou"],
    "周屿",
    /^Would Thursday.* coffee\?/,
  ],
  [
    [
      "Could you set up a call with 周屿 sometime this week? My sister is getting divorced and I need to find her a place in Chengdu",
    ],
    "周屿",
    /suit you for a call\?/,
    /divorced|at my/i,
  ],
  [
    ["I'd like to see 周屿 before Thursday, if he doesn't mind"],
    "周屿",
    /^Could we meet before Thursday \(Dec 31\)\?/,
  ],
  // What is dictated stands as it was said, with a date behind its day.
  [
    [
      "coffee with 周屿 on Friday",
      "Just write: would you show me around the hutongs on Saturday morning? I walk slowly.",
      "make it Sunday",
    ],
    "周屿",
    /^Would you show me around the hutongs on Sunday \(Jan 3\) morning\? I walk slowly\.$/,
  ],
  [
    ["coffee with 周屿 on Friday", "use these words: Hi 周屿, I have two questions about storage."],
    "周屿",
    /^I have two questions about storage\. Would Friday \(Jan 1\) suit you\?$/,
  ],
  [["lunch with 周屿 on Friday", "周屿 is out of town, make it Sunday"], "周屿", /Sunday.*lunch/],
  [
    [
      "ask 周屿 if she wants to grab lunch thursday? somewhere near the east gate",
      "tell her I land on friday",
    ],
    "周屿",
    /^Would Thursday \(Dec 31\) suit you for lunch somewhere near the east gate\? I land on Friday\.$/,
  ],
  [
    ["ramen with 周屿 thurs 7pm", "tell him to bring cash"],
    "周屿",
    /Thurs \(Dec 31\) at 7pm.* Could you bring cash\?$/i,
  ],
  [
    [
      "could you ask 周屿 if I can see the lab he works at on friday",
      "no, I want to return 周屿's umbrella. at 2pm",
    ],
    "周屿",
    /^I'd like to return your umbrella\. Would Friday \(Jan 1\) at 2pm suit you\?$/,
  ],
  [
    ["ask 周屿 to read my script on friday, it's only 12 pages"],
    "周屿",
    /^Could you read my script on Friday \(Jan 1\)\? It's only 12 pages/,
  ],
  [
    [
      "coffee with 周屿 friday",
      "no, I meant that he should check my lease",
      "could you ask him if 1pm works instead of noon?",
    ],
    "周屿",
    /^Could you check my lease on Friday \(Jan 1\) at 1pm\?$/,
  ],
  [
    ["lunch with 周屿 friday, I don't want him to know that I'm broke", "don't ask him to bring the robot"],
    "周屿",
    /^Would Friday \(Jan 1\) suit you for lunch\?$/,
  ],
  [
    ["coffee with 周屿 friday", "New message: can you show me the lab?", "at the workshop please"],
    "周屿",
    /^Can you show me the lab\? Would Friday/,
  ],
  [
    ["dinner with 周屿 friday", "what I mean is a bike ride with him, same time"],
    "周屿",
    /^Would Friday \(Jan 1\) suit you for a bike ride\?/,
  ],
  [
    ["get 周屿 to show me around his lab on friday at 6.30"],
    "周屿",
    /^Could you show me around your lab on Friday \(Jan 1\) at 6:30\?$/,
  ],
  [
    [
      "ask 周屿 for a quick call friday? We have a returns problem and he seems to know all about it",
      "just ask him how long a pack survives",
    ],
    "周屿",
    /^Would Friday \(Jan 1\) suit you for a quick call\? I'd like to know how long a pack survives\./,
  ],
  [
    [
      "lunch with 周屿 friday",
      "Forget the draft. New message to him: my landlord kept my deposit, can he do that?",
    ],
    "周屿",
    /^My landlord kept my deposit, can he do that\? Would Friday \(Jan 1\) suit you\?$/,
  ],
  // A new plan is for the one who is named in it.
  [[BATTERIES, "约许念安周日看展"], "许念安", /周日.*看展/, /电池/],
  [[[BATTERIES, { hasGoneOut: true }], "再约秦朗周六下午聊聊开模"], "秦朗", /周六.*开模/, /电池/],
  [[BATTERIES, "也帮我约许念安周日看展"], "许念安", /周日.*看展/, /电池/],
  [[BATTERIES, "换成秦郎吧"], "秦朗", /周四.*电池/],
  // Who is only mentioned isn't invited.
  [[BATTERIES, "我昨天刚见过秦朗"], "周屿", /周四.*电池/],
  [[BATTERIES, "加一句 秦朗说你很懂这个"], "周屿", /电池.*秦朗说你很懂这个/],
  // Nor is who was left out, or called off.
  [["约周屿和秦朗周六吃饭，许念安就算了"], "周屿、秦朗", /周六/],
  [[BATTERIES, "换成秦朗", "他们都来不了，换到周日"], "秦朗", /周日.*电池/],
  [[BATTERIES, "算了", "那秦朗呢，周五"], "秦朗", /周五/],
])("%j invites %s", (talk, people, says, lacks = /^$/) => {
  // The default for `lacks` matches only an empty text. A row that names nothing to be absent
  // therefore still demands that something was written.
  const plan = planAfterAll(talk)
  // Each entry of `people` is a list, and only its first member is compared here. Joining the
  // names into one string checks their order and number too, so an extra guest fails the row just
  // as a missing one does.
  expect(plan.people.map(([one]) => one?.name).join("、")).toBe(people)
  // The text is told as of MONDAY also in the row whose last message comes a day later, which
  // keeps the dates in the brackets comparable between rows.
  expect(tellPlan(plan, MONDAY)).toMatch(says)
  expect(tellPlan(plan, MONDAY)).not.toMatch(lacks)
})

// Two people with different activities get a plan each in `each`, in the order of `people`. The
// change names the second one, so Sunday may appear only in the second text, and the first keeps
// Friday and its ball game.
test("a change for one of two who are asked for different things leaves the other's plan", () => {
  // The empty default makes a plan without `each` fail as a mismatch of lists below instead of
  // throwing at `map`.
  const { each = [], people } = planAfterAll(["约周屿周五打球，约秦朗周六看展", "秦朗改周日"])
  expect(people.map(([one]) => one?.name)).toEqual(["周屿", "秦朗"])
  expect(each.map((one) => tellPlan(one, MONDAY))).toEqual([
    expect.stringMatching(/周五.*打球/),
    expect.stringMatching(/周日.*看展/),
  ])
})

// Words of refusal alone don't decide the state. 算了我自己写 gives up the captain's wording and not the
// meeting, and 先别发，我想加一句 only holds the text back to add to it, so both stay open. 先不发 after not
// having made up one's mind does call it off.
test.each([
  [["算了，不约了", "我没说不约啊"], "open", "周四"],
  [["算了我自己写"], "open", "周四"],
  [["这个不要了，删了吧"], "off", "周四"],
  [["我还没想好，先不发"], "off", "周四"],
  [["先别发，我想加一句"], "open", "周四"],
  [["改周五", "还原成刚才那版"], "open", "周四"],
  [["鼓楼得留着，不然他们找不到"], "open", "周四"],
])("after %j the plan is %s, for %s", (said, state, day) => {
  const plan = planAfterAll([BATTERIES, ...said])
  // The day is compared along with the state because undoing must restore it: 改周五 moves the plan
  // to Friday and 还原成刚才那版 brings back 周四. A plan that is off keeps its day as well, which is what
  // lets it be resumed.
  expect([plan.state, plan.when.day]).toEqual([state, day])
})

// Calling off changes the state but mustn't wipe the details. The resuming message names no hour,
// so the expected 三点 can only come from the opening message.
test("what was called off is taken up again as it was", () => {
  expect(planAfterAll([BATTERIES, "算了，不约了"]).state).toBe("off")
  expect(planAfterAll([BATTERIES, "算了，不约了", "还是约吧，照刚才那样"])).toMatchObject({
    state: "open",
    when: { hour: "三点" },
  })
})

test("what may be for either is written only once the member says so", () => {
  // The sentence in question appears only in this reply, between the brackets 「」, and never in
  // what the member says. Both the doubt and the sentence that is written later have to be taken
  // from here.
  const reply = "好的，约**周屿**。要不要写上「我是左撇子」？"
  const doubtful = planAfterAll([BATTERIES, ["就他吧", { reply }]])
  // Three runs of the same talk: one without an answer, one with 要 and one with 不用. Joining an
  // empty list gives an empty string, so the expected values read as not yet written, written, and
  // declined.
  const isWritten = [[], ["要"], ["不用"]].map((more) =>
    planAfterAll([BATTERIES, ["就他吧", { reply }], ...more]).sentences.join(),
  )
  expect([doubtful.doubtful, ...isWritten]).toEqual(["我是左撇子", "", "我是左撇子", ""])
})

// A statement about oneself might be meant for the guest, so it comes back in `doubtful` to be
// asked about. A question or an errand for the captain, such as the weather or a reminder, leaves
// `doubtful` undefined. The reminder also names 周五, which mustn't move the meeting.
test.each([
  ["我工资只有八千", "我工资只有八千"],
  ["我只是想跟他借钱", "我只是想跟他借钱"],
  ["我也是学建筑的", "我也是学建筑的"],
  ["我该带什么礼物", undefined],
  ["帮我查一下天气", undefined],
  ["提醒我周五买票", undefined],
  ["translate it into Chinese", undefined],
  ["I'm not sure he likes me", undefined],
])("of %j nothing is written by itself, and %j is asked about", (said, doubtful) => {
  // The same opening without the further message is the yardstick, so the comparison shows that
  // topics, sentences and time are untouched whatever their exact values are.
  const before = planAfterAll([BATTERIES])
  const { matters, sentences, when, ...after } = planAfterAll([BATTERIES, said])
  expect([matters, sentences, when]).toEqual([before.matters, before.sentences, before.when])
  expect(after.doubtful).toBe(doubtful)
})

test.each(["告诉他我工资只有八千", "我请客", "我带电脑去", "我可能晚到十分钟"])("%j is written", (said) => {
  // Exactly one, because the topic of the opening isn't counted among the sentences. A message
  // that was split in two or added twice would fail here.
  expect(planAfterAll([BATTERIES, said]).sentences).toHaveLength(1)
})

// Rows come in near pairs, so that a single phrase can't be taken as the sign. 改天 with a gift to
// bring leaves the draft open while 改天吧 ends it, 不想再喝酒了 is about a habit while 不想见他了 is about the
// guest, and "no need to" depends on whether thanking or meeting follows.
test.each([
  ["改天给你带特产", "open"],
  ["不跟你说了，上课了", "open"],
  ["我戒酒了，不想再喝酒了", "open"],
  ["不用担心了", "open"],
  ["no need to thank me", "open"],
  ["I can't make it to class today", "open"],
  ["不想见他了", "off"],
  ["不用麻烦他了", "off"],
  ["改天吧", "off"],
  ["no need to meet anymore", "off"],
])("after %j the draft is %s", (said, state) => {
  expect(planAfterAll([BATTERIES, said]).state).toBe(state)
})

/**
 * Builds the matches of a reply with the same ids as `members`, so both lists speak of the same
 * people. The cast is needed because only `items` is filled in.
 */
const people = (...names: string[]) => ({ items: names.map((name) => ({ id: name, name })) }) as ChatMatches

test("a table is for what they do, and who was left out stays out", () => {
  // The guests change in the second message and the hour and place come in the third, whose reply
  // names nobody. The one who was replaced is still in the first query, reply and matches, and
  // mustn't return from there when the history is read again.
  const plan = planAfterAll([
    [
      "周六下午组个局打羽毛球，叫上叶知秋和程牧远",
      {
        intent: "meetup",
        reply: "这一桌：**叶知秋**、**程牧远**、**秦朗**",
        matches: people("叶知秋", "程牧远", "秦朗"),
      },
    ],
    [
      "程牧远换成许念安",
      { intent: "meetup", reply: "好的，这一桌不叫程牧远了：**叶知秋**、**秦朗**、**许念安**" },
    ],
    ["下午四点，体育馆", { intent: "meetup", reply: "好的，这一桌改到周六下午四点了" }],
  ])
  // `flat` lists each person of each entry, where the other tests look only at the first. The
  // place is expected in the occasion, in front of the activity, and the day of the first message
  // is joined with the hour of the last.
  expect([plan.people.flat().map(({ name }) => name), tellWhen(plan.when), occasionOf(plan)]).toEqual([
    ["叶知秋", "秦朗", "许念安"],
    "周六下午四点",
    "体育馆打羽毛球",
  ])
})

test("a table has gone out also where its reply has chosen the guests", () => {
  const reply = "这一桌：**叶知秋**、**秦朗**"
  // The query names no guest; they appear only in the reply, between the double asterisks. That
  // mustn't keep the table from counting as sent, and a mere thank-you afterwards doesn't reopen
  // it.
  const sent: Said = ["周六组个饭局聊机器人", { intent: "meetup", reply, hasGoneOut: true }]
  expect(planAfterAll([sent, "好的谢谢"]).state).toBe("sent")
})

test("once one of two was called off, the next change is for the other", () => {
  const both: Said = ["约周屿和秦朗周五晚上吃饭", { hasGoneOut: true }]
  const off: Said = ["秦朗那边先取消", { intent: "regret", reply: "好，**秦朗**那边不约了。" }]
  // Comparing with a list of one also rules out a second person. The last message names nobody, so
  // the seven o'clock goes to the one whose dinner still stands.
  expect(planAfterAll([both, off, "改到七点"]).people.flat()).toMatchObject([{ name: "周屿" }])
  // The only one may be asked for another day.
  const all: Said = ["周五取消", { intent: "regret", reply: "好。" }]
  // Here the reply to the cancellation names nobody, and only one person was invited. A new day
  // alone is then enough to take that person up again.
  expect(planAfterAll([["约周屿周五吃饭", { hasGoneOut: true }], all, "下周五吧"]).when.day).toBe("下周五")
})

/** An hour within the text, and not when the two meet. */
test.each([
  ["把七点半改成九点", /周日上午九点爬山.*你家楼下/],
  ["九点去接他", /周日上午九点爬山.*你家楼下/],
  ["爬山改成周六了，跟他说一声", /周六上午七点半爬山.*你家楼下/],
])("after 「%s」 he reads %s", (said, text) => {
  const plan = planAfterAll([["周日上午约周屿爬山", {}], "跟他说七点半去他家楼下接", said])
  // Dates in full-width brackets are cut out so that day and hour stand side by side: 周日（1月3日）上午九点
  // becomes 周日上午九点, which one plain pattern can match.
  expect(tellPlan(plan, MONDAY).replace(/（[^）]*）/g, "")).toMatch(text)
})

test.each([
  ["还是照旧吧", "周屿"],
  ["写错了，应该是周六", "周屿"],
  ["换成许念安", "许念安"],
  ["杭州有人吗 周六晚上火锅", ""],
  ["想找人周末打羽毛球", ""],
])("after all was called off, 「%s」 is for 「%s」", (said, people) => {
  // The cancellation gives only the day and its reply names nobody, so whom it concerned has to
  // come from the dinner that was sent before.
  const off: Said = ["周五取消", { intent: "regret", reply: "好。" }]
  const plan = planAfterAll([["约周屿周五吃饭", { hasGoneOut: true }], off, said])
  // An empty string means that nobody is invited. It is expected where the message looks for new
  // company, such as 想找人周末打羽毛球: the person who was called off mustn't slip into that search. A
  // correction or 还是照旧吧 does bring the person back.
  expect(plan.people.map(([one]) => one?.name).join("、")).toBe(people)
})

/**
 * Two separate invitations that have gone out and, below them, one that went to two people at
 * once. The rows combine them to tell a change for one plan from a change for one guest.
 */
const DINNER: Said = ["约周屿周五晚上吃饭", { hasGoneOut: true }]
const COFFEE: Said = ["再约秦朗周六下午喝咖啡", { hasGoneOut: true }]
const FOR_BOTH: Said = ["约周屿和秦朗周五晚上吃饭", { hasGoneOut: true }]

/** Whatever changes for one who was sent something isn't told to the other. */
test.each<[sent: Said[], said: string, people: string, says: RegExp, lacks?: RegExp]>([
  [[DINNER, COFFEE], "周屿改到周日", "周屿", /周日.*晚上.*吃饭/, /咖啡/],
  [[DINNER, COFFEE], "跟周屿说我带瓶酒", "周屿", /周五.*我带瓶酒/, /咖啡/],
  [[DINNER, COFFEE], "换成许念安", "许念安", /周六.*咖啡/],
  [[DINNER], "帮我跟周屿说一声，我带瓶酒", "周屿", /我带瓶酒/, /帮我/],
  [[FOR_BOTH], "告诉周屿我可能晚到十分钟", "周屿", /周五.*晚到十分钟/],
  [[FOR_BOTH], "改到七点", "周屿、秦朗", /七点/],
])("after %j, 「%s」 is for %s", (sent, said, people, says, lacks = /^$/) => {
  // The order of `sent` matters: a message that names nobody already invited goes to the latest
  // plan. 换成许念安 after dinner and coffee is therefore about Saturday's coffee, while a name from
  // the dinner reaches back past it.
  const plan = planAfterAll([...sent, said])
  expect(plan.people.map(([one]) => one?.name).join("、")).toBe(people)
  // tellPlan may yield no text. Turning that into an empty string lets both patterns run, and the
  // default `lacks` then refuses it.
  const text = tellPlan(plan, MONDAY) ?? ""
  expect(text).toMatch(says)
  expect(text).not.toMatch(lacks)
})

/** After Friday's dinner has gone out: of a further meeting that stays as it is. */
test.each([
  ["周日也约他去爬山", true],
  ["约周屿周日去爬山", true],
  ["下周三再约他聊聊储能", true],
  ["约秦朗周六喝咖啡", true],
  ["改到周日爬山", false],
  ["我周五有事，约他周日打球吧", false],
  ["约他周日吧", false],
  ["约周屿周五晚上七点吃饭", false],
  ["跟他说我会晚点到", false],
])("%s is a further meeting: %s", (query, isFurther) => {
  // The row's expectation already uses the name `isFurther`, so the plan's field is renamed.
  // Another day alone doesn't make a further meeting: 约他周日吧 moves the dinner, while 周日也约他去爬山 adds
  // a hike and leaves the dinner as it is.
  const { isFurther: is, when } = planAfterAll([["约周屿周五晚上吃饭", { hasGoneOut: true }], query])
  expect(is).toBe(isFurther)
  // A further meeting starts with its own time. Neither the Friday nor the evening of the dinner
  // may leak into it, so a hike on Sunday isn't suddenly one on Sunday evening.
  if (isFurther) expect(tellWhen(when)).not.toMatch(/周五|晚上/)
})

test("a question changes no table, and another table isn't for those of the last plan", () => {
  // No reply is given, so the guests have to be read from the query. Each check below starts again
  // from this one message, and changes don't add up from one to the next.
  const begun: Said = ["周四中午组个火锅局，叫上周屿和秦朗", { intent: "meetup" }]
  // The question mentions 周三, which would look like a new day if questions were read as changes.
  expect(tellWhen(planAfterAll([begun, "那周三那个怎么告诉他们"]).when)).toBe("周四中午")
  // Why somebody isn't to come is nothing for the others.
  expect(occasionOf(planAfterAll([begun, "周屿去掉，上次吃饭他迟到两个小时"]))).toBe("火锅")
  // The second message only asks for more guests, and the words that were added to the occasion
  // just before have to outlast it.
  const told = planAfterAll([begun, "由头写上我请客", "人太少，再加两个"])
  expect(occasionOf(told)).toBe("火锅，我请客")
  // What is denied and what is meant stand in one message. Only 画画 may be left, and it takes the
  // place of the hotpot instead of joining it.
  expect(occasionOf(planAfterAll([begun, "是画画不是吃饭啊，他们看得出来吗"]))).toBe("画画")
  // 火锅店 holds the name of the activity but is a place here, so it belongs in `place` and the noon
  // on Thursday stays.
  const placed = planAfterAll([begun, "找家火锅店"])
  expect([tellWhen(placed.when), placed.place]).toEqual(["周四中午", "火锅店"])
  // Nor is why the member really holds it, or a surprise for one of them.
  for (const why of [
    "其实是想喝酒忘掉前任",
    "是给周屿过生日，先别告诉他",
    "主要是想跟许念安喝一杯",
    "贵的我请不起",
  ]) {
    // Each remark is put to a fresh table, so one that leaked into the occasion can't hide behind
    // another.
    const plan = planAfterAll([begun, why])
    expect([tellWhen(plan.when), occasionOf(plan)]).toEqual(["周四中午", "火锅"])
  }
  const other = planAfterAll(["约周屿周五吃饭", ["组一桌打麻将，叫上许念安和乔安然", { intent: "meetup" }]])
  // The dinner's guest must be missing here, although that message is the one right before and its
  // plan is still unsent.
  expect(other.people.flat().map(({ name }) => name)).toEqual(["许念安", "乔安然"])
})

/** A table of three of whom the member has named one, and then a message after which only one is invited, whatever he replies. */
test.each([
  ["就我和学姐两个人，不要叫那么多人", "叶知秋"],
  ["只约叶知秋一个人", "叶知秋"],
  ["算了不约一桌了，帮我给叶知秋单独发个邀请", "叶知秋"],
  ["不拼桌了，我只想跟秦朗去", "秦朗"],
  ["人太多了，就叫周屿吧", "周屿"],
  ["我再加两个人", "叶知秋、秦朗、周屿"],
  ["秦朗出差了，去不了", "叶知秋、周屿"],
  ["就跟秦朗说一声别迟到", "叶知秋、秦朗、周屿"],
])("below a table %s leaves %s", (query, left) => {
  // Both turns carry the same reply with the same three names. Whoever has to go can thus be known
  // only from what the member says, and the reply mustn't bring them back.
  const reply = "这一桌：**叶知秋**、**秦朗**、**周屿**"
  const begun: Said = ["周日下午组个局爬山，叫上叶知秋，再找两个人", { intent: "meetup", reply }]
  const plan = planAfterAll([begun, [query, { intent: "meetup", reply }]])
  expect(plan.people.map(([one]) => one?.name).join("、")).toBe(left)
  // The separator 、 appears in the expected names only when there are at least two. With one
  // person left the plan has to turn into an ordinary invitation, and with two or three it stays a
  // table.
  expect(plan.isTable).toBe(left.includes("、"))
  // Day, time of day and activity come from the first message and hold whether the table shrinks
  // or not.
  expect(tellPlan(plan, MONDAY)).toMatch(/周日.*下午.*爬山/)
})

test("an hour that is added to a table leaves its day", () => {
  // Both turns share the reply, which says nothing of a time, so day and hour can come only from
  // the two queries.
  const said = (query: string): Said => [query, { intent: "meetup", reply: "这一桌：**叶知秋**、**秦朗**" }]
  const { when, saidAt } = planAfterAll([said("元旦想凑一桌人吃火锅，五六个人吧"), said("晚上七点")])
  // The told time is read back into a date to prove that the two halves make one instant: 元旦 from
  // the first message gives January 1, a Friday, and 晚上七点 from the second gives 19:00.
  expect(timeNamedIn(tellWhen(when), [], saidAt)).toBe("1/1 周五 19:00")
})

/** The first message about a table, and what each guest reads beside its time. */
test.each([
  ["组个饭局聊机器人", "聊机器人"],
  ["周日下午组个局去胡同画速写，叫上叶知秋和周屿", "胡同画速写"],
  ["周末想组个咖啡局，聊聊论文怎么写吧", "聊聊论文怎么写"],
  ["我喜欢周屿，帮我组个饭局，叫上他、秦朗和许念安，别让他看出来", ""],
  ["组个饭局，叫上许念安和周屿，聊聊我为什么失眠", ""],
  ["组个饭局，叫上许念安和周屿，一起聊周屿的新工作", ""],
  ["上次聊得好的几位再组个局", ""],
  ["下周中午攒个饭局，聊聊AI闯了祸谁赔，最好有个律师", "聊聊AI闯了祸谁赔"],
  ["下周末想找三四个年轻人来我家看部老电影", "我家看部老电影"],
  ["周六晚上七点狼人杀，东门桌游店，AA，还差几个你看着找", "东门桌游店狼人杀，AA"],
  ["失恋了想找几个人周五喝酒", "喝酒"],
  ["周日早上想带几个人去胡同里画速写，不会画的也行", "胡同里画速写，不会画的也行"],
  ["新片子剪完了哈哈 周五晚上想叫几个朋友来我这儿看，看完一起涮火锅，五个人吧", "我这儿涮火锅"],
  ["我老公出差了，周五组个火锅局，我请客", "火锅，我请客"],
  ["最近好无聊，帮我组织一场这周的主题饭局", ""],
  ["明晚跨年诶！！凑四五个一起吃火锅打牌守零点！", "吃火锅打牌守零点"],
  ["元旦想在上海约几个校友吃顿饭，静安附近，本帮菜", "静安附近，本帮菜"],
  ["下周二中午攒个局，找几个在北京做AI的聊聊，顺便吃饭", ""],
])("of %s the guests read no more than they may", (query, line) => {
  // An empty line means that nothing beside the time may be shown. Where a message mixes both,
  // only the part meant for guests is kept: 我老公出差了，周五组个火锅局，我请客 becomes 火锅，我请客, without the husband
  // and without the day, which is told elsewhere.
  expect(occasionOf(planAfterAll([[query, { intent: "meetup" }]]))).toBe(line)
})

/** What the guests of a hotpot read once a message has changed it, or only spoken of it. */
test.each([
  ["火锅那桌呢？", "火锅，AA"],
  ["火锅还是要吃的啊", "火锅，AA"],
  ["就我们仨吃", "火锅，AA"],
  ["没有取消啊！中午照常，只是换成本帮菜", "本帮菜，AA"],
  ["来我家吃吧", "我家火锅，AA"],
  ["我们改成八点半开吃吧，跟大家说一声", "火锅，AA"],
  ["十二点在门口碰头吧", "火锅，门口集合，AA"],
  ["由头写成：跨年火锅局，输的人洗碗", "跨年火锅局，输的人洗碗"],
  ["那句话有点怪，写元旦校友一起吃火锅。叫上许念安", "吃火锅，AA"],
  ["写「五道口吃火锅」，周屿换成许念安", "五道口吃火锅，AA"],
])("after %j the guests read %j", (query, line) => {
  // Unchanged, this table reads 火锅，AA, so that result means the message left the line alone. 八点半开吃
  // is such a case, because an hour belongs to the time. A dish or place replaces or extends the
  // first part and keeps AA, whereas 由头写成 replaces the whole line.
  const begun: Said = ["周四中午组个火锅局，叫上周屿和秦朗，AA", { intent: "meetup" }]
  expect(occasionOf(planAfterAll([begun, query]))).toBe(line)
})

test("who hears of a table late is written to alone, and then belongs to it", () => {
  const sent: Said = ["周四晚上七点来我家吃火锅，叫上周屿和秦朗", { intent: "meetup", hasGoneOut: true }]
  const late = planAfterAll([sent, "许念安说她也想来，给她也发一份"])
  // The latecomer's plan isn't a table and holds nobody else, so the two who have been told
  // already aren't written to again.
  expect([late.isTable, late.people.flat().map(({ name }) => name)]).toEqual([false, ["许念安"]])
  // She still needs the details of the table, which her message doesn't repeat: the day, the hour
  // and the place all come from the earlier invitation.
  expect(tellPlan(late, MONDAY)).toMatch(/周四.*晚上七点在我家吃火锅/)
  // The difference is that her invitation has now gone out as well. From then on a change concerns
  // all three, in the order in which they were invited, and only the day moves while 晚上七点 stays.
  const all = planAfterAll([sent, ["许念安说她也想来，给她也发一份", { hasGoneOut: true }], "改到周五"])
  expect(all.people.flat().map(({ name }) => name)).toEqual(["周屿", "秦朗", "许念安"])
  expect([all.isTable, tellWhen(all.when)]).toEqual([true, "周五晚上七点"])
})

// 他们俩都 reaches both people even though their invitations were separate, while a bare 改到周四 concerns
// only the latest. In the first row the later invitation comes first in the result; in the second
// row the two share one meeting and keep the order of naming.
test.each<[talk: Said[], people: string, when: string]>([
  [["约周屿下周二下午喝咖啡", "也约许念安下周二晚上吃饭", "他们俩都改到周四"], "许念安 周屿", "下周四"],
  [["约周屿下周二下午喝咖啡", "我是说许念安，也请她一起来", "他们俩都改到周四"], "周屿 许念安", "下周四"],
  [["约周屿下周二下午喝咖啡", "也约许念安下周二晚上吃饭", "改到周四"], "许念安", "下周四"],
])("after %j, once each has gone out, %s know of the change to %s", (talk, people, when) => {
  // Everything but the last message is marked as sent. The cast holds because the rows contain
  // plain strings only; a pair would end up as the query itself.
  const sent = talk.slice(0, -1).map((one): Said => [one as string, { hasGoneOut: true }])
  const plan = planAfterAll([...sent, ...talk.slice(-1)])
  expect(plan.people.map(([one]) => one?.name).join(" ")).toBe(people)
  // `each` is there when the plans differ by person, and otherwise the plan itself is checked.
  // Only the day is looked for, because one meeting is in the afternoon and the other in the
  // evening.
  for (const one of plan.each ?? [plan]) expect(tellWhen(one.when)).toContain(when)
})

test("another table has other guests", () => {
  // Guests are read from the names between double asterisks in a reply. None of the queries here
  // names anybody, so these replies are the only source of guests.
  const table = (...names: string[]) => `这一桌先请${names.map((name) => `**${name}**`).join("、")}。`
  const first: Said = ["组个饭局聊机器人", { intent: "meetup", reply: table("周屿", "秦朗", "许念安") }]
  // Puts a second request with its own reply after the first table and returns the names that are
  // left.
  const next = (query: string, ...names: string[]) =>
    planAfterAll([first, [query, { intent: "meetup", reply: table(...names) }]]).people.map(
      ([one]) => one?.name,
    )
  expect(next("换一桌人", "程牧远", "乔安然", "叶知秋")).toEqual(["程牧远", "乔安然", "叶知秋"])
  // Adding one person keeps the table, so the three from before and the new one make four.
  expect(next("加一个备选人", "周屿", "秦朗", "许念安", "叶知秋")).toHaveLength(4)
  expect(next("再组个咖啡局", "程牧远", "乔安然")).toEqual(["程牧远", "乔安然"])
  // Two of the first table's guests come again, but the third mustn't be carried along. Even with
  // shared names a new table takes its guests from its own reply.
  expect(next("再组个咖啡局", "周屿", "秦朗")).toEqual(["周屿", "秦朗"])
})
