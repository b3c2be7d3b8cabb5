/*
 * Answers a message whose words equal a key of one fixed table. The lookup at the bottom takes the
 * talk's question, calls the entry if it is a function, and wraps plain text into a reply; a
 * question without an entry gives undefined. Entries with fixed text need nothing else, while the
 * others work from the talk: its members, its asker, the standing of its card, or whoever was
 * named last. The small builders above the table run once, while it is being built, so they have
 * to be declared before it; the functions they return run anew for each question.
 */
import { dinnerAt } from "@/core/dinner"
import { ownValue } from "@/core/ownValue"
import { lastContactsOf } from "../../features/fate/lastContacts"
import { weeklyRecapOf } from "../../features/recap/weeklyRecap"
import type { Member } from "../../members/member"
import { WHO_IS_MEANT } from "../sayings"
import { lastNamed, type Reply, type Talk } from "../talk"
import {
  fieldOf,
  isFarFrom,
  isUnnamed,
  othersForTable,
  othersThanNamed,
  peopleAround,
  somePeople,
  strangers,
} from "./company"
import { leadToDinner } from "./leads"
import { bridgedBy, namesOf, unansweredOf } from "./logbook"
import { chains, contradiction, news, stepsFromNotes, weekInFull } from "./lookingBack"
import { openerFor } from "./openers"

/**
 * Fixed words suit an answer that is the same for everybody; a function is for one that depends on
 * the talk. It may return bare text or a whole Reply, since answerFollowUp evens out the
 * difference.
 */
type Answer = string | ((talk: Talk) => string | Reply)

const NOBODY_ON_CARD = "卡片上还没有人，这一句先不替你写给谁。想约哪一位，给我一个名字。"

/**
 * For a line that says "TA", or names nobody at all: it means whom the talk was last about. Below a card that has yet
 * to find anybody, that would be somebody from before.
 */
const aboutLast =
  (answer: (person: Member, talk: Talk) => string | Reply) =>
  (talk: Talk): string | Reply => {
    if (talk.standing.isCardEmpty) return NOBODY_ON_CARD
    const person = lastNamed(talk)
    // Reached with people on the card but nobody named in the talk, so it asks who is meant
    // instead of asking for a first name to start from.
    return person ? answer(person, talk) : WHO_IS_MEANT.zh
  }

/**
 * Inside the arrow, `news` is this member's own `lately` and hides the imported function of that
 * name. Without one, the second paragraph turns the silence into a reason to write.
 */
const lately = aboutLast(
  ({ name, portrait, lately: news }) =>
    `**${name}**${portrait.zh}。\n\n${news ? `最近的动静：${news.zh}。就从这件事问起。` : "最近的动静 TA 还没和我说过，这正好是个开口的理由。"}`,
)

/**
 * Puts `how` in place of the chip's own words, so for "直接约" openerFor gets the question "30 字".
 * The spread makes a new object, and the caller's talk keeps its question.
 */
const rewritten = (how: string) => aboutLast((person, talk) => openerFor(person, { ...talk, question: how }))

const ofKind = (kind: Member["kind"], opening: string) => (talk: Talk) =>
  somePeople(talk, opening, (member) => member.kind === kind)

/**
 * Shared by two chips, "换目标" and "转攻下一个". The last argument is made from the current talk on each
 * call, so it can't be worked out once beside the table.
 */
const nextToAsk = (talk: Talk) =>
  strangers(talk, "转开船头。这几位你还没约过，也最可能聊得来：", isUnnamed(talk))

/**
 * An empty list gets its own sentence, as the first one would have nobody to name.
 */
function waiting(talk: Talk): string {
  const invitations = unansweredOf(talk)
  return invitations.length
    ? `还没回的是${namesOf(invitations)}。满三天再问第二次，换一个更小的问题。`
    : "没有人欠你回信，发出去的都有了下文。"
}

/**
 * Doesn't go through aboutLast, because an empty card or a missing name is no dead end here: it
 * falls back on another member to start from.
 */
function pairing(talk: Talk): string | Reply {
  const named = talk.standing.isCardEmpty ? undefined : lastNamed(talk)
  // Takes the first in list order who has `seeks`, leaving out the asker, who would otherwise be
  // introduced to others as a third party. With the asker first, then one without `seeks`, then
  // one with it, the third is chosen.
  const person = named ?? talk.members.find(({ id, seeks }) => id !== talk.asker.id && seeks)
  if (!person) return WHO_IS_MEANT.zh
  return peopleAround(
    person,
    talk,
    `先从**${person.name}**牵起，和 TA 接得上话的是这几位。两边都问过再拉线：`,
  )
}

/**
 * The test runs over the members and not over the contacts' size: contacts who are not among the
 * talk's members would otherwise lead to a list with nobody in it.
 */
function acquaintances(talk: Talk): Reply {
  const contacts = lastContactsOf(talk.community, talk.asker.id)
  return talk.members.some(({ id }) => contacts.has(id))
    ? somePeople(talk, "这几位和你打过交道：", ({ id }) => contacts.has(id))
    : strangers(talk, "你在船上还没和谁说过话。最可能一见如故的是这几位：")
}

/**
 * The chips below a reply (core/guidance/), by their very words, where no other rule would answer them as meant.
 * Many ask for something that only a card can do: the captain then says where, and never that he has done it.
 */
const FOLLOW_UP_ANSWERS: Record<string, Answer> = {
  // People
  找项目合作者: ofKind("builder", "合伙要找手上正在做东西的人。先一起做一件两周能完的小事，再谈别的："),
  谁最近想聚: ofKind("curator", "这几位最爱张罗，叫一声多半就来："),
  找一个完全不同方向的: (talk) => strangers(talk, "这几位的名片和你没有一个词重合：", isFarFrom(talk.asker)),
  有没有我熟的人: acquaintances,
  帮我找认识的人: acquaintances,
  列出可以约的人: (talk) => strangers(talk, "趁着兴头还在，这几位可以接着约："),
  有没有新面孔: (talk) => strangers(talk, "对你来说，这几位还是新面孔："),
  帮我发现遗漏的人: (talk) => strangers(talk, "这几位和你方向挨着，却一句话都还没说过："),
  找更多可能知道的人: (talk) => othersThanNamed(talk, "除了卡片上的，还可以直接去问这几位："),
  谁需要被连接: pairing,
  谁和谁该配对: pairing,
  "想想 TA 和谁能搭": pairing,

  // One person, and what to write
  直接约: rewritten("30 字"),
  直接发一条: rewritten("擦肩"),
  说明约的目的: rewritten("正在做的事"),
  加上我在做的事: rewritten("正在做的事"),
  带上一个真实问题: rewritten("真实的"),
  "先看 TA 做了什么": lately,
  这人新在哪里: lately,
  "先看 TA 的立场": aboutLast(
    (person) =>
      `**${person.name}**表过什么态，只有 TA 自己看得到，我不转述。想知道，就问 TA：在「${fieldOf(person)}」上，哪句人人都信的话你不信？`,
  ),

  // Meetups
  改时间: "邀请里的时间不算数，不用重发。对方接受以后，在你们的私信里选时间和地点，两边都看得到。",
  变成三人局: aboutLast((person, talk) =>
    peopleAround(person, talk, `先问过**${person.name}**，再从这几位里请第三个人：`),
  ),
  换一桌人: (talk) => othersForTable(talk, "这一桌换几位，刚才都不在座："),
  加一个备选人: (talk) => othersForTable(talk, "这一桌有人来不了，就从这几位里补："),
  换中间人: aboutLast(
    ({ name }) =>
      `想认识的还是**${name}**。有依据的中间人都排在卡片上，按卡片里的「换中间人」就轮到下一位；没有这个按钮，就是暂时只有这一位，或者一位也没有。`,
  ),
  帮我找中间人: aboutLast(
    ({ name }) => `想认识**${name}**，得有个两边都聊过的人递话。有没有，卡片上查得到；没有就直接写信。`,
  ),
  练引荐开场白:
    "引荐的开场白只要三句：想认识谁，为什么非 TA 不可，中间人要做的是哪一件事。念出声来，超过十五秒就再删一句。",
  安排线下见: "等对方接了引荐，私信里就能定时间和地点。头一回见，半小时、一杯咖啡、白天，最不容易被推掉。",
  三选一时间:
    "三个时间由上面的卡片来拟：选好人，写一句想聊什么，按「AI 拟 3 个时间 · 发出」。对方点一个就定了。",
  // The stage is worked out from `talk.now` at each question, so the same chip changes its answer
  // with time. Any stage but "open" gets the lead to dinner instead of being told to sign up.
  我去: (talk) =>
    dinnerAt(talk.now).stage === "open"
      ? "好。报名得你自己按：在上面的卡片里点「报名」，才有你的座位。"
      : leadToDinner(talk).zh,
  拉一个: "从卡片上挑最近擦肩的那位，点「起开场白」。卡片还空着，就先开着擦肩，照常走你的路。",
  继续往回找: "卡片上就是全部的擦肩记录，开启之前的路我没有记。往后开着它，遇上的会自己添进来。",
  只看这周在的: "附近的人我只报此刻的数，不留谁哪天来过。想知道这周和谁走得近，跟我说「擦肩」。",
  我也上线: "上线得你自己按，就在上面卡片的最后一行。先想好你能替人搭哪一类桥，找来的人才不会问偏。",
  再聊深一点:
    "那就把问题缩到一件事：你眼下在哪两个选择之间犹豫？把这一句写进卡片，过来人一看就知道能不能帮上。",

  // Silences
  谁还没回: waiting,
  换目标: nextToAsk,
  转攻下一个: nextToAsk,
  放下这一条: "放下不用办手续，不再追问就是了。邀请还在对方的收件箱里，哪天 TA 回了，你照样收得到。",
  帮我分析是渠道问题还是时机:
    "看对方后来上没上过线。一直没来，是渠道：TA 根本没看见，换个地方找。来过却没回，是时机或者问法：隔一周，换一个具体的问题。",
  "开 7 天": "影子一开是 30 天，但随时能退：在上面的卡片里开启，第七天回来按「立即退出」就是了。",

  // Ideas
  "只投给 1 人": "在上面的卡片里点「只投给 1 人」，瓶子就只漂向方向最合的那一位。投出之前都能改回来。",
  投给最挑剔的人: ofKind("thinker", "瓶子按方向漂，不认脾气。想听难听的，直接去找这几位："),
  投给质疑者: ofKind("thinker", "瓶子不能指定给谁。这几位最肯当面说「不对」，把想法带去："),
  发现新的一条: "漂到你这儿的都在上面的卡片里。想看别人公开抛出来的，点顶上的喇叭，进同船频道的想法那一栏。",

  // Notes
  "标 #AI 标签": "标签在上面卡片的「快捷标签」里点，和笔记一起存下。回头看周报，就知道哪个话题聊得最多。",
  关联到项目: "把项目的名字写在笔记的第一句，后面跟上这次谈话改变了它的哪一步。",
  记一个争议点: "争议记三行：TA 怎么说，你怎么说，看到什么事实就能分出对错。第三行最要紧。",
  一句话存下来: "一句话就写「谁，答应了什么，哪天之前」。写进上面的卡片，按「存笔记」。",
  标新鲜度:
    "日期笔记自己会带上。你只要添一句：这件事是头一回听说，还是又听了一遍。头一回的，一周内再找个人核对。",
  "给我 3 个后续动作": (talk) => stepsFromNotes(talk, 3),
  整理后续跟进机会: (talk) => stepsFromNotes(talk, 3),
  有没有值得深聊的观点:
    "回想那一桌安静下来的时候：是谁说了一句，大家都没接上？那一句就值得单独约 TA 再聊半小时。",

  // Looking back
  对下周给建议: weekInFull,
  这周推进了几件: ({ community, asker }) =>
    `这七天是 ${weeklyRecapOf(community, asker).counts.total} 件，都是你先伸的手。件数不要紧，挑一件下周还想接着做的。`,
  这周连了几条线: chains,
  有没有自我矛盾: contradiction,
  我这次怎么想:
    "先别看以前的答案，用一句话写下你今天的看法，再和卡片上的比。变了的那几个字，就是这段日子教你的。",
  追溯到哪一步变的:
    "卡片是按先后排的，找到头一回点头的那一条，回想那一周你见了谁、碰了什么壁。转弯多半在那里。",
  谁给的分低: "这个我不说。见面后的评价只有写的人自己看得到，大家才肯写真话。能改的只有下一次：答应了就到。",
  做成图: "年度快照没有图片版。想要一张能发出去的，去「我」里的季度航海报告，那里可以生成海报。",
  "封 365 天": "胶囊正是封一年。把话写进上面的卡片，按「封存 · 明年今天送达」，到那天它会出现在你的收件箱。",

  // The member's own ways
  再问我一题:
    "一件事做到八成，发现方向可能错了：你先做完，还是当场掉头？别想应该怎样，想你上一次是怎么做的。",
  看我的执行偏好:
    "看卡片上最高的那一项，那是你不用人催也会做的部分；最低的那一项，找个搭档替你盯着，比硬改省力。",
  细看我的认知模式:
    "三道题只够画个轮廓。回想你最近三个决定：是先有结论再找理由，还是先攒材料再下结论？三次都一样，就是你的模式。",
  帮我找认知盲区:
    "盲区常在长处的背面：卡片上哪一项最高，就问问自己上一次因为它吃亏是什么时候。想不起来，去问一个老朋友。",
  给我约法建议: "照你顺手的来：话少，就约散步，不用一直对视；话多，就带一个问题去，说好只聊半小时。",
  // The count is both the test and the number shown: 2 gives "转达过 2 次引荐", while 0 is falsy and
  // gets the advice for a first time.
  我的撮合风格(talk) {
    const { length } = bridgedBy(talk)
    return length
      ? `经你的手转达过 ${length} 次引荐。回想你点头的理由：是两人方向相同，还是一个正缺另一个有的？那就是你的风格。`
      : "你还没替人转达过引荐，谈风格太早。头一次，挑两个你都熟、又各缺对方一样东西的人。"
  },
  这题背后的逻辑: "口味题没有对错，它量的是你不假思索时先护住什么。选得一样的人，未必同行，却常常聊得来。",

  // What is going on
  只看今天: news,
  只看标题: news,
  只挑我关心的: news,
  有没有反直觉动态: news,
  有没有新项目机会: ofKind("builder", "机会跟着人走。这几位手上正有东西在做，去问问缺不缺人："),
  今天还有哪些: "上面的卡片只挑了和你有关的。全部场次在「逛」里，每一场都写着日期，今天的一眼就能找到。",
  悄悄看就好: "好，你看你的，我不催，也不会替你向谁开口。想知道动静，就问我「圈子里最近有什么」。",
  先收藏起来: "这段对话会留在这里，不用另存。想记住某个人，跟我说「记一笔」加上名字，只有你自己看得到。",
}

export function answerFollowUp(talk: Talk): Reply | undefined {
  // The question goes in as it stands, so one more character means another key. A plain index
  // would also find names inherited from Object.prototype, such as "constructor", and the next
  // line would call them as answers.
  const answer = ownValue(FOLLOW_UP_ANSWERS, talk.question)
  const said = typeof answer === "function" ? answer(talk) : answer
  // Only strings are wrapped. A Reply passes through whole, and so does undefined, which tells the
  // caller that the table had no entry.
  return typeof said === "string" ? { text: said } : said
}
