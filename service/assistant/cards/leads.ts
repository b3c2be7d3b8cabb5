/*
 * Supplies the words that stand above a card, keyed by intent, for `leadToCard` to pick from once
 * it has settled which intent a question has. A Chinese question gets `says`, with `toCard` after
 * it where that applies; an English one gets `en` or no lead at all. Entries that depend on a
 * person, the clock or the records are functions of the `Talk`, so their names and counts are
 * worked out when the question is asked. `about` and `leadToDinner` build such functions' words,
 * and the remaining entries are fixed text.
 */
import type { IntentKind } from "@/core/chat/intentKinds"
import { dinnerAt } from "@/core/dinner"
import { RETRACT_SECONDS } from "@/core/writes/retractWindow"
import { relatedEvents } from "../../features/activities/relatedEvents"
import { brokersSeenBy } from "../../features/around/brokers"
import { briefingOf } from "../../features/briefing/briefingItems"
import { weeklyRecapOf } from "../../features/recap/weeklyRecap"
import { isInShadow } from "../../features/safety/shadow"
import { creditOf } from "../../features/standing/creditPortrait"
import type { Member, Texts } from "../../members/member"
import { answerBeside } from "../aboutOne"
import { argueBack } from "../arguing"
import { REHEARSAL_OFFER } from "../sayings"
import { lastNamed, namedIn, personMeant, type Reply, type Talk } from "../talk"
import { unansweredOf } from "./logbook"
import { openerFor } from "./openers"

/**
 * What the captain says to an intent. `says` stands by itself; `toCard` follows it where the member gets the card.
 * He only ever talks: whatever is sent, saved or switched is the card's doing.
 */
type Lead = {
  /**
   * A function may return a whole `Reply` instead of a string. `leadToCard` then hands it on as it
   * is, so neither `toCard` nor the wrapping around an invited person is applied to it.
   */
  says: string | ((talk: Talk) => string | Reply)
  /**
   * Added to Chinese replies alone, and only if `opensCard` holds for this asker. It must
   * therefore be a sentence that can be missing: nothing in `says` may lean on it. A `says` that
   * contains a line break gets a blank line before it, otherwise it follows directly.
   */
  toCard?: string
  /**
   * Without it `leadToCard` returns undefined for a member who writes English, even though the
   * intent was recognised.
   */
  en?: string | ((talk: Talk) => string)
}

/**
 * Builds a `says` with two wordings and chooses between them at the time of the question. The name
 * arrives in `withName` already in bold, so the templates must not add asterisks of their own: for
 * 周屿 the intro begins with 想认识**周屿**.
 */
const about =
  (withName: (name: string, person: Member) => string, without: string, find = personMeant) =>
  (talk: Talk) => {
    const person = find(talk)
    return person ? withName(`**${person.name}**`, person) : without
  }

export const WHO_TO: Texts = {
  zh: "写给谁？说一个名字，或者说个方向，我先去找人。",
  en: "To whom? Give me a name, or a field, and I will find somebody first.",
}

/**
 * Keyed by the stages that `dinnerAt` can return, so a new stage there fails to compile until it
 * has its wording here.
 */
const DINNER_LEADS: Record<ReturnType<typeof dinnerAt>["stage"], Texts> = {
  open: {
    zh: "年度晚宴一年只有一回，桌子按各人的方向排，身边坐的多半是你还不认识的人。去不去，在卡片上说一声。",
    en: "The dinner comes once a year, and tables are set by field. Say on the card whether you are coming.",
  },
  over: {
    zh: "今年的晚宴已经散场。席上没聊完的那个人，别等明年，现在就约。",
    en: "This year's dinner is over. Whoever you hadn't finished talking with needn't wait for the next one.",
  },
  undated: {
    zh: "今年的晚宴还没定日子。定下来就写在卡片上，到那时再说去不去。",
    en: "This year's dinner has no date yet. Once it has one, it will stand on the card.",
  },
}

/**
 * Gives both languages and leaves the choice to the caller. The stage comes from the talk's `now`,
 * not from a clock read here, so that the lead agrees with the other answers to the same question.
 */
export const leadToDinner = ({ now }: Talk): Texts => DINNER_LEADS[dinnerAt(now).stage]

/** A table's guests are `aTable`'s; the other intents are answered as if there were no cards. */
export const LEADS: Record<Exclude<IntentKind, "match" | "profile_build" | "meetup">, Lead> = {
  rehearsal: { says: REHEARSAL_OFFER.zh, en: REHEARSAL_OFFER.en },
  direct_meetup: {
    // The app sends the invitation only below a plain yes.
    says(talk) {
      // "秦朗要来苏州，替我约他"
      const person = personMeant(talk) ?? namedIn(talk.question, talk)
      // Reached when neither the talk nor the question's own text yields a person. `leadToCard`
      // lets this case through on purpose: `isInvitation` is true when nobody is meant, so the
      // captain can ask for the name.
      if (!person) return "想约谁？说出全名，邀请才有地方去；没想好就说个方向，我去找。"
      return `好的，约**${person.name}**。${answerBeside(person, talk.question)?.zh ?? ""}`
    },
  },
  opener: {
    // Three cases: the person meant gets the opener; a question that names people without settling
    // on one gives undefined; a question without any name falls back on whoever was named last.
    // Dropping the `namedIn` test would write to somebody from earlier in the talk although the
    // question names others.
    says(talk) {
      // Where several are named, the member chooses on the card.
      const person = personMeant(talk) ?? (namedIn(talk.question, talk) ? undefined : lastNamed(talk))
      return person ? openerFor(person, talk) : WHO_TO.zh
    },
    toCard: "卡片上还有一稿，可以换语气，改顺了再发。",
  },
  intro: {
    says: about(
      (name) => `想认识${name}，最好有个两边都聊过的人递话。没有这样的人，就别硬凑，直接写信更稳。`,
      "借桥先得知道对岸是谁。说出名字，或者在卡片上挑一位。",
    ),
    toCard: "中间人点头之前，对方什么都不会收到。",
  },
  secretary: {
    says: about(
      (name) => `和${name}对时间，别问「你什么时候有空」，给三个让 TA 挑。`,
      "对时间最省事的办法，是给三个让对方挑。先定下和谁。",
    ),
    toCard: "在卡片上写一句为什么见；别人约你的时间，也在那里选。",
    en: "A day is settled soonest by three times to pick from. Those that others offer you are on the card.",
  },
  memo: {
    says: about(
      (name) => `关于${name}，记两样就好：TA 说了哪一句，你下一步做什么。`,
      "记三样就好：见了谁，TA 说了哪一句，你下一步做什么。别的，潮水会带走。",
    ),
    toCard: "写在下面，只有你自己看得到。",
  },
  partner: { says: "找搭子，先定地点再定人：有了去处，开口就只剩一句「去不去」。", toCard: "从下面挑一样。" },
  idea: {
    says: "先把想法缩成一句话，再说你缺什么：一个反对的人，一个做过的人，还是一双手。",
    toCard: "写进卡片，它会挑方向最近的人；有人接了，才知道是你。",
  },
  idea_browse: { says: "漂来的想法不署名，所以只看它本身值不值得接。", toCard: "收到的和投出的都在下面。" },
  bounty: { says: "问题越窄，越有人答得上。写清你试过什么、卡在哪一步。", toCard: "再押上一到三杯咖啡。" },
  whisper: {
    says: "悄悄话不带名字，两边都愿意揭开，才知道彼此是谁。",
    toCard: "来往的都在下面。",
    en: "A whisper carries no name; who is who shows once both sides agree. Yours are on the card.",
  },
  du: {
    says: "隔几届的人，正好走过你眼前这段水路。「渡」有两头：一头能给，一头想找。",
    toCard: "选你站的那头，写一个具体的方向。",
    en: "Somebody a few years ahead has crossed the water before you. On the card, pick your side of the ferry and name a field.",
  },
  near_miss: {
    says: "擦肩只记你到过哪一片，不记位置本身；两个人都开着，才看得见彼此。",
    toCard: "开和关都在卡片上，由你来按。",
    en: "A near miss keeps the area, never your position, and shows only when both have it on. The switch is on the card.",
  },
  proximity: {
    says: "附近有几个圈内人，我只报数，不说是谁；只有一个人时连数也不报，免得你猜出来。",
  },
  broker_online: {
    says({ community, asker }) {
      const brokers = brokersSeenBy(community, asker)
      // The asker may be among the brokers and is left out of the count. The two lengths together
      // tell three cases apart: with the asker alone they are 1 and 0, with the asker and two more
      // 3 and 2, with nobody 0 and 0.
      const { length } = brokers.filter(({ id }) => id !== asker.id)
      // Has to come before the test of `length` alone, which would tell an asker who is online
      // that nobody is.
      if (brokers.length > length && length === 0) return "此刻渡口只有你一位。有人要找人牵线，会先看到你。"
      return length
        ? `此刻有 ${length} 位摆渡者在线，都是自己说了愿意被找的。想好一件具体的事再开口。`
        : "此刻渡口没人。你认识的人，也许正是别人要找的，可以自己先上线。"
    },
    en: "Brokers have said themselves that they are happy to be asked. The card shows who is online now.",
  },
  disagree: {
    says: ({ question, asker }) => argueBack(question, asker, "zh"),
    toCard: "卡片上还有一条，接不接由你。",
  },
  mind_change: { says: "改主意不丢人，不知道自己改过才可惜。", toCard: "你表过的态，按先后排在下面。" },
  silent_answer: { says: "沉默也是一种回答，多半说的是「现在不行」，不是「你不行」。放下它，不用追问。" },
  fake_asleep: {
    says(talk) {
      // Counts only invitations that the asker sent and that are still pending, with people among
      // the talk's members. `weekInFull` reports the same number, so both answers agree.
      const { length } = unansweredOf(talk)
      const state = length ? `你有 ${length} 条邀约还没等到回信。` : "你发出的邀约，没有在等回信的。"
      return `${state}不回的人多半是浪大，不是不想；隔三天换个问题再问一次，还没回音就转开船头。`
    },
    toCard: "其中谁后来上过线，看下面。",
  },
  regret: {
    says: `发出去的邀约，${RETRACT_SECONDS} 秒内可以在收件箱撤回。过了也不要紧，补一句实话，比装作没发过体面。`,
  },
  time_capsule: {
    says: "写给一年后的自己，一件事就够：你现在最没把握的那件。到那天再看，就知道风是从哪边变的。",
  },
  annual_dinner: {
    // A function rather than a string, since the stage depends on the date: text taken when the
    // module loads would keep that day's stage for as long as the process runs.
    says: (talk) => leadToDinner(talk).zh,
    en: (talk) => leadToDinner(talk).en,
  },
  annual_snapshot: {
    says: "这一年的航迹，都是你自己一笔一笔留下的。别盯着哪个数大，看看哪个比你以为的小。",
    en: "This is the wake of a year, and every bit of it is yours. Look for the figure that is smaller than you thought.",
  },
  badges: { says: "徽章不是奖给一个人的，每一枚都是你和某个人一起做过的一件事。" },
  curator: {
    says: "主理人每月轮一位，定一个主题，攒一场局。轮不到的月份，带个好问题去坐坐就是帮忙。",
    toCard: "这个月的在下面。",
  },
  fate: {
    says: "关系很少是断的，多半只是谁都没先开口。一周只找一个人，不累。",
    toCard: "我挑了一位，话也起了个头；不合适就跳过。",
  },
  weekly_recap: {
    // Reads the recap that `weekInFull` also draws its figures from, so a change to what counts as
    // a move shows in both.
    says: ({ community, asker }) =>
      `这七天你主动做了 ${weeklyRecapOf(community, asker).counts.total} 件事。只算你先伸手的，随便看看的不算。`,
    en: "These are your last seven days. Only the moves that you made yourself count.",
  },
  event_recap: {
    says: "一场局能留下多少，看散场后的笔记。",
    toCard: "卡片按你这三天记下的来拼，没记的我不编。",
    en: "A gathering leaves what you noted afterwards. The card goes by your notes of the last three days.",
  },
  shadow: {
    says: ({ community, asker }) =>
      isInShadow(community, asker.id)
        ? "你正在影子里，圈子看不到你。歇够了再浮上来。"
        : "想安静一阵，不用向谁解释。眼下圈子还看得到你。",
    toCard: "开关在卡片上，得你自己按。",
    en: "You owe nobody a reason for going quiet. The switch is on the card, and only you can press it.",
  },
  pop_quiz: {
    says: "题在下面。别琢磨，第一反应最像你。",
    en: "The question is below. Go with your first thought; it is the most like you.",
  },
  trait: {
    says: "三道题，没有对错。选你真会做的，别选你觉得应该做的。",
    en: "Three questions, none with a right answer. Pick what you would do, not what you ought to.",
  },
  credit: {
    says: ({ community, asker }) =>
      `你现在的标签是「${creditOf(community, asker.id).creditTier}」。它只跟两件事走：答应了就到，收到了就回。数字只有你自己看得见。`,
    en: "Credit follows two things: turning up, and answering. Only you see the figures.",
  },
  briefing: {
    says: ({ community, asker }) =>
      `我在桅杆上望了一圈，这周有 ${briefingOf(community, asker).items.length} 件事值得你留意。你的名片越具体，我望得越准。`,
  },
  events_related: {
    says({ community, asker, question }) {
      // Only the first event is named, so the order that `relatedEvents` returns decides the
      // recommendation. An empty list leaves `first` undefined and leads to the suggestion of a
      // gathering of one's own.
      const [first] = relatedEvents(community, asker, question)
      return first
        ? `这两周里，我会先去「${first.title}」。挑一场就好，散场后多留二十分钟。`
        : "这两周没有对得上的活动。不如自己攒一个小局。"
    },
    en: "These are the events of the next two weeks. Pick one, and stay twenty minutes after it ends.",
  },
}
