/*
 * Answers set questions by their wording: `answerSeed` walks a table of patterns from the top and
 * runs the answer of the first one that fits the question. An answer may be fixed text, a template
 * filled from the question's quotation or the asker's field, or a call into `lookingBack.ts`,
 * `openers.ts` or `company.ts`. Since a question can fit several patterns, the order of the rows
 * is part of the behaviour. Rows that need somebody named in the question go through `withPerson`,
 * and give no answer when nobody is found.
 */
import type { Member } from "../../members/member"
import { describeInFull } from "../introducePeople"
import { askForProfile, askWhatHidesThem } from "../profileTalk"
import { REHEARSAL_OFFER } from "../sayings"
import { everyNamedIn, lastNamed, namedIn, type Reply, type Talk } from "../talk"
import { aTable, fieldOf, isFarFrom, peopleAround, strangers } from "./company"
import { LEADS } from "./leads"
import { namesOf, unansweredOf } from "./logbook"
import {
  chains,
  contradiction,
  inLanguage,
  meetupsWorthMore,
  news,
  stepsFromNotes,
  successes,
  weekInFull,
} from "./lookingBack"
import { askingTheWay, openerFor } from "./openers"

/**
 * A string is shorthand for a reply with nothing but text, and `answerSeed` wraps it. A `Reply` is
 * for answers that carry more, such as the people that `strangers` returns. Undefined means that
 * the row has nothing to say after all, for instance because a name is missing.
 */
type Answer = (talk: Talk) => string | Reply | undefined

/** The first thing in corner brackets. */
const quoted = ({ question }: Talk) => question.match(/「(.*?)」/s)?.[1] ?? "这件事"

/**
 * Turns an answer about a person into one that a row of the table can hold, so that the rows
 * needn't each look the person up and handle a missing one. It has nothing to do with the function
 * of the same name in `logbook.ts`, which joins records with members.
 */
const withPerson =
  (answer: (person: Member, talk: Talk) => string | Reply): Answer =>
  (talk) => {
    const person = namedIn(talk.question, talk)
    // With nobody found this is undefined, and so is the result of `answerSeed`: the pattern has
    // already been chosen, and the rows after it are not tried.
    return person && answer(person, talk)
  }

/**
 * Reads the scores out of the question itself, not from the asker's stored portrait, so the answer
 * speaks of the figures that the message quotes. For 冒险82，好奇60，耐心35 the pairs sort to 冒险, 好奇, 耐心;
 * the answer then warns of 冒险 being high and 耐心 low.
 */
function riskyPair({ question }: Talk): string {
  // A pair is a run of Chinese characters with digits directly behind it; a space or colon between
  // the two prevents a match. Punctuation such as ： lies outside the character range, so the words
  // of the message's opening don't stick to the first label. The scores are compared as numbers,
  // because as text 9 would rank above 82. The `g` flag is required: `matchAll` throws without it.
  const bars = [...question.matchAll(/([\u4e00-\u9fff]+)(\d+)/g)].sort(
    (one, other) => Number(other[2]) - Number(one[2]),
  )
  // After the descending sort the first pair is the highest and the last the lowest. Where the
  // question holds no pair at all, general words for the highest and the lowest item stand in, so
  // that the sentence still reads.
  const [high, low] = [bars[0]?.[1] ?? "最高的那项", bars.at(-1)?.[1] ?? "最低的那项"]
  return `最容易出事的是${high}高、${low}低：长处跑在前面，没人替它看路。\n\n比如周五晚上有人拉你入伙，要你当场答复。你会全凭${high}来判断，而这件事考的偏偏是${low}。遇到这种时候，隔一夜再回。`
}

/**
 * Joins two parts: what the asker's tests show so far, or where to take the first, and then the
 * offer of a quick look, which follows in both cases. It states no personality type itself.
 */
function personality(talk: Talk): string {
  // Only the number of keys matters here, and their values are not read. At 0 the answer points to
  // the six questions on the home page instead of to results.
  const { length } = Object.keys(talk.asker.portraitDimKeys)
  const known = length
    ? inLanguage(
        talk,
        `你做过 ${length} 套测评，每套照见一面，结果都在首页的「画像坐标」里。`,
        `You have taken ${length} of the tests, and each shows one side of you; the results are behind the profile map on the home page. `,
      )
    : inLanguage(
        talk,
        "光凭几句话，我不给人下结论。首页的「画像坐标」有 6 道题，一分半钟就有第一张人格卡。",
        "I judge nobody by a few lines. The profile map on the home page has six questions, and gives you a first card in ninety seconds. ",
      )
  // The second sentence is put straight behind the first. That is why both English texts above end
  // in a space while the Chinese ones, which need none, do not; trimming them would run two
  // sentences together.
  return (
    known +
    inLanguage(talk, "想现在就看一眼，跟我说「测一下我的特质」。", 'For a quick look now, say "mbti".')
  )
}

/**
 * The questions that the cards' buttons ask in the member's name, each with its answer; the first that fits is given.
 * Those that quote members' own words stand first, since a quotation may hold any of the other phrases.
 */
const SEED_ANSWERS: [asked: RegExp, answer: Answer][] = [
  [
    /^关于这个想法：/,
    (talk) =>
      `「${quoted(talk)}」这周只做一步：今晚写成三句话，周三前念给一个真会用它的人听，只问「你上次遇到这事是怎么办的」。TA 答得出细节，再动手。`,
  ],
  [
    /^帮我给这个想法找最强的反驳/,
    (talk) =>
      `「${quoted(talk)}」有个没说出口的前提：别人也像你一样在意这件事。如果他们只是嘴上嫌烦、其实早习惯了，它就是错的。\n\n最难受的反例：有人做过一模一样的，做得不差，只是没人用第二次。先去找这个人。`,
  ],
  [
    /^我想聊聊这个想法：/,
    ({ question }) =>
      `「${question.replace(/^.*?：/, "")}」——先别问它行不行，问它是被哪件具体的事逼出来的。你自己遇到过吗？遇到过，那次经历就是你能给的最好回应。`,
  ],
  [
    /^关于这个立场：/,
    (talk) =>
      `这条反驳最有力的地方，是它算了你没算的账：守着「${quoted(talk)}」，错过的东西不会来敲门，所以你总觉得没付代价。\n\n原立场最后的防线是范围：在错一次就回不了头的事上，它依然成立。把手头的事分成能重来的和不能重来的，各用各的。`,
  ],
  [
    /^我的立场变心记录/,
    (talk) =>
      `从「${quoted(talk)}」看起。这几条都是做事的方式，不是事实的对错，而方式最容易随处境变。\n\n回想每次点头之前那一周：是听到了新论据，还是刚吃过一次亏？如果总是后者，你的模式就是拿最近一次经历当规律。`,
  ],
  [
    /^我选了「/,
    (talk) =>
      `你选「${quoted(talk)}」，多半不是比较出来的，是它连着你的某段日子，理由是后来补的。\n\n反例：假如你最不服气的那个人也选了它，理由还和你一字不差，你还选吗？犹豫了，说明你选的是「像谁」，不是它本身。`,
  ],
  [/^我的画像结果：/, riskyPair],
  [
    /^我的画像特质是/,
    (talk) =>
      `「${quoted(talk)}」的下周：\n\n1. 周一，把「${fieldOf(talk.asker)}」里卡得最久的一步写成一个问题。\n2. 周三，带着它去问${strangers(talk, "").people?.items[0]?.name || "一位做过的同学"}，只要二十分钟。\n3. 周五，照听来的改一处，把结果告诉 TA。`,
  ],
  [
    /^帮我组织本月的主题局/,
    (talk) =>
      aTable(
        talk,
        `这一桌「${quoted(talk)}」的名单这样配：一个做过的，一个正在做的，一个外行。我会先请：`,
        "破冰 30 分钟：前 10 分钟，每人讲一件和主题有关的糗事；中间 15 分钟两两聊，再替对方向全桌提一个问题；最后 5 分钟，选出今晚只聊的那一个。\n\n人和时间在卡片上定。",
      ),
  ],

  [
    /^我想联系 Brinn/,
    (talk) =>
      `船上没有人说过自己在「${quoted(talk)}」里，我不替谁认这层关系。最短的路是直接写给它公开的联系人：\n\n你好，我是${talk.asker.name}，在做「${fieldOf(talk.asker)}」。想来听一次你们的活动，最近哪一场方便新人参加？`,
  ],
  [
    /年度晚宴这桌的话题/,
    () =>
      "三个问题，由浅到深，每个十分钟：\n\n1. 今年哪一天，你最想重过一遍？\n2. 你那一行里，外人误会最深的是什么？\n3. 明年有件什么事，你还没敢告诉别人？\n\n每一题都由你先答，别人才知道可以说到多深。",
  ],

  // The member's own portrait
  [/^我想进入圈子视野/, ({ asker, language }) => askWhatHidesThem(asker, language)],
  [
    /一项项问我|one high-value missing item at a time/,
    ({ asker, language }) => askForProfile(asker, language),
  ],
  [/我是哪种人格|what kind of personality I am/, personality],

  // Messages to somebody
  [
    /写一条"问路"消息/,
    (talk) => {
      // The roles depend on the order of the names: the first is the person written to, the second
      // the one whom the asker wants to meet. Swapped, the letter would be addressed to the
      // target. Further names are ignored. This row must stay above the general one for writing a
      // message, since 帮我给某某写一条"问路"消息 fits both patterns, and the general one would write an
      // ordinary opener.
      const [asked, target] = everyNamedIn(talk.question, talk)
      // With fewer than two names this gives undefined, as a letter that asks the way needs both
      // somebody to ask and somebody to reach.
      return asked && target && askingTheWay(asked, target)
    },
  ],
  [
    /给每个到场者分别起草/,
    (talk) =>
      everyNamedIn(talk.question, talk)
        .map((person) => openerFor(person, talk))
        .join("\n\n") || undefined,
  ],
  [
    /^帮我给这场.*局后备忘/,
    (talk) =>
      `局后备忘可以这样写：\n\n${everyNamedIn(talk.question, talk)
        .map((person) => `- **${person.name}**：${person.tags.slice(0, 2).join("、") || fieldOf(person)}`)
        .join("\n")}\n\n这桌的主题，写大家争得最久的那个问题。`,
  ],
  [/^帮我(给.+写一[条句]|起草一条)/, withPerson(openerFor)],
  [
    /^帮我起草一条跟进/,
    (talk) => {
      const person = lastNamed(talk)
      return person && openerFor(person, talk)
    },
  ],

  // Before and after a meeting
  [
    /记下这条引荐链/,
    (talk) => {
      // The last name in the question is taken as the far end of the chain, so those named before
      // it count as the way there. Without any name `at(-1)` is undefined, and the text below says
      // 对方 instead.
      const target = everyNamedIn(talk.question, talk).at(-1)
      return `这条链值得记的是：谁搭的桥，为什么找${target ? `**${target.name}**` : "对方"}。\n\n下一步：三天内别催中间人；对方接了，当天就定时间；见完回头向中间人道一声谢，说说聊了什么。`
    },
  ],
  [
    /这次见面想谈什么/,
    withPerson(
      (person) =>
        `见**${person.name}**之前，想清三件事：关于「${fieldOf(person)}」，哪个问题只有 TA 答得了；听到什么，你会改变做法；你能给 TA 带去什么。第二件答不上来，就再想一晚。`,
    ),
  ],
  [/^帮我深入了解一下/, withPerson((person, { language }) => describeInFull(person, language))],
  [
    /之间有什么观点摩擦点/,
    withPerson(
      (person, { asker }) =>
        `你从「${fieldOf(asker)}」看事情，**${person.name}**从「${fieldOf(person)}」看。最容易擦出火花的一问是：一件事做到什么样，才算做成了？各答各的，再互相挑一处不服的。`,
    ),
  ],
  [
    /^再帮我找几个像/,
    withPerson((person, talk) => peopleAround(person, talk, "和 TA 方向最近的，还有这几位：")),
  ],
  [
    /合适的第三个人/,
    withPerson((person, talk) =>
      peopleAround(person, talk, "第三个人最好和 TA 接得上话，又是你想见的。先问过 TA，再从这几位里请："),
    ),
  ],
  [
    /有没有应该认识 TA 的人/,
    withPerson((person, talk) =>
      peopleAround(person, talk, "这几位和 TA 该见一面。引荐之前，两边都先问一声："),
    ),
  ],
  [
    /聊到的方向，圈子里还有谁/,
    withPerson((person, talk) =>
      peopleAround(person, talk, `顺着「${fieldOf(person)}」往外看，离得最近的是：`),
    ),
  ],
  [/的笔记，有没有一个下一步行动/, withPerson((person, talk) => stepsFromNotes(talk, 1, person))],
  [
    /我还没验证的假设/,
    withPerson(
      (person) =>
        `有一个：你默认**${person.name}**在「${fieldOf(person)}」上的经验，搬到你这儿也成立。把 TA 说得最肯定的那句挑出来，找一个处境不同的人再问一遍。`,
    ),
  ],
  [
    /下次跟进应该在什么时候/,
    withPerson(
      (person) =>
        `三天后找**${person.name}**，别拖过一周。只说两句：TA 的哪句话你照着做了，结果怎样。带着结果去，比「有空再聊」管用。`,
    ),
  ],
  [
    /这场局的笔记已落库|最值得跟进的 3 个行动线索|three most actionable leads/,
    (talk) => stepsFromNotes(talk, 3),
  ],
  [/备忘里找一个还没行动的|one memo from this week/, (talk) => stepsFromNotes(talk, 1)],

  // Silences
  [
    /哪些值得改变策略重试/,
    (talk) =>
      `${unansweredOf(talk).length ? `还没回音的有${namesOf(unansweredOf(talk))}。` : ""}分两堆：当时只写了「聊聊」的，值得换一个具体的问题、给两个时间，再试一次；已经写得很具体还没回的，放下。`,
  ],
  [
    /有动静但对我沉默/,
    () =>
      "翻出那几条邀约，对着查三样：有没有说为什么偏偏是 TA，有没有一个具体的问题，有没有写要多久。三条都缺同一样，就是约法的问题；都不缺，那只是时候不对，和你是谁无关。",
  ],

  [
    /^谁最近没出现了$|^Who hasn't shown up lately$/,
    (talk) =>
      inLanguage(
        talk,
        "谁来没来是各人自己的事，我不点名。想找回和你断了线的人，就问我「有没有好久没联系的人」，我挑一位，再起个话头。",
        "Who comes and goes is their own affair, so I call no roll. Scroll to the end of your messages: the thread that has been quiet longest is the one to reopen.",
      ),
  ],

  // Looking back
  [
    /观点自相矛盾|思维盲点或自我矛盾|最值得反驳的一个判断|views contradict|blind spot or contradiction|worth challenging/,
    contradiction,
  ],
  [
    /这周约成的几次|这周的局有没有后续|meetings I arranged this week|events from this week are worth/,
    meetupsWorthMore,
  ],
  [/(今|去|20\d\d ?)年约成了几次|meetups I arranged (this year|in 20\d\d)/, successes],
  [/我引荐的(人|链条)|people I introduced|introductions I made/, chains],
  [/最该留意的信号|three signals I should watch/, weekInFull],
  [
    /^帮我看看(这周圈子里有什么|圈子里这周在讨论什么)$|^圈子里?最近有什么$|浏览一下圈子$|了解的新动态$|new updates worth knowing|happened in the circle this week|happening in the circle|quietly browse the circle/,
    news,
  ],
  [
    /值得深入(讨论|思考)的话题/,
    ({ asker }) =>
      `给你一个辩得起来的：在「${fieldOf(asker)}」这行，先入场的人积下的是经验，还是包袱？两边都有人真信，才值得花一个晚上。想好站哪边，我去找站另一边的人。`,
  ],

  // People not met yet
  [
    /错过的人|I miss this week|I (could have met|may have missed)/,
    (talk) =>
      strangers(
        talk,
        inLanguage(
          talk,
          "这几位一直在你的航线边上，你们还没说过话：",
          "These have been sailing beside you, and you have yet to speak:",
        ),
      ),
  ],
  [
    /还没聊过的圈(子里的|内)人|这周还?(可以|方便).{0,2}约/,
    (talk) => strangers(talk, "谁这周有空，得问了才知道。这几位你还没约过，也最可能聊得来："),
  ],
  [
    /记下最近的进展，再推荐/,
    (talk) =>
      strangers(talk, "进展记两句就够：做成了什么，卡在哪里。把卡住的那句带给这几位，最容易撞出东西："),
  ],
  [
    /我完全没想到的人/,
    (talk) => strangers(talk, "这几位的名片和你没有一个词重合，所以才值得见：", isFarFrom(talk.asker)),
  ],
  [
    /观点和我很不一样的人/,
    (talk) =>
      strangers(
        talk,
        "这几位爱较真，看事情的起点又和你不同。带一个你真信的判断去：",
        (member) => member.kind === "thinker" && isFarFrom(talk.asker)(member),
      ),
  ],
  [/^帮我组一桌|^本周约个饭$/, (talk) => aTable(talk, "这一桌不用大，一顿饭，三四个人正好。我会请这几位：")],
  [
    /^(Help me arrange a meetup|Draft a meetup invite for me|I want to start a meetup|约个局)$|^这两周没什么活动|^There are few activities/,
    (talk) => aTable(talk),
  ],
  [
    /^Set up a project collaboration$/,
    (talk) => strangers(talk, "Begin with one person and half an hour. You have yet to invite these:"),
  ],
  [
    /^帮我引荐两个同学认识$|^Introduce two classmates/,
    (talk) =>
      inLanguage(
        talk,
        "替两个人搭桥，先各问一声愿不愿意，再说清为什么是对方。有人想借你的桥时，请求会到收件箱，由你决定转不转。你自己想认识谁，就在卡片上挑。",
        "Ask each of the two first, and tell them why it is the other. When somebody wants you as a bridge, the request comes to your inbox, and you decide whether to pass it on.",
      ),
  ],
  [
    /怎么.{0,4}约.*咖啡|^How to send a coffee invite$/,
    (talk) =>
      inLanguage(
        talk,
        "说「约」，接着是名字、做什么、什么时候，比如「约某某周六喝咖啡」。说得明白，我就直接送到 TA 的收件箱；有一处不清楚，下面先给你一份草稿，按下发送才走。送出后一分钟内能撤回。",
        'Say "invite", then the name, what for and when, as in "invite … for coffee on Saturday". You get a draft to look at, and it goes out once you press send. For a minute the card can take it back.',
      ),
  ],
  // The app draws the same cards below these as below the Chinese ones.
  [/^Give me a taste quiz$/, () => LEADS.pop_quiz.en as string],
  [/^Rehearse tomorrow's conversation$/, () => REHEARSAL_OFFER.en],
  [/^Show me recent activities$/, () => LEADS.events_related.en as string],
  [
    /^Tell me how to earn shared-memory badges$/,
    () =>
      "A badge is something you did with somebody. Agree on a meetup in your thread, go, and note afterwards how it went: you both get one.",
  ],

  // The pool of ideas
  [
    /想法池里值得辩论的一条/,
    ({ asker }) =>
      `起草一条：「做${fieldOf(asker)}的人，读的越多，动手越晚，多半是亏的。」一半人会点头，另一半忍不住要回你。要投，就把它写进卡片。`,
  ],
  [
    /想法池里和我在做的事方向相关的/,
    ({ asker }) =>
      `想法是按方向漂的，和「${fieldOf(asker)}」挨着的会自己漂到你这儿；说「看看我收到的想法」就能翻。想多引来几条，先把你卡住的那一步投出去。`,
  ],
  [
    /没见过的新方向，投进想法池/,
    ({ asker, members }) =>
      `试试把「${fieldOf(asker)}」和「${members.filter(isFarFrom(asker)).map(fieldOf)[0] ?? "种地"}」放在一起，船上正好有人做后者。投这一句：「你们那行早就解决、我们还在硬扛的问题是什么？」`,
  ],
  [
    /想法池里可以引荐给别人讨论的/,
    () =>
      "适合转给别人的想法，是你一读就想起某个人的那种。说「看看我收到的想法」翻一遍；都没有，就投一条：「你最想和哪个不相干的行业吃顿饭？」",
  ],
  [
    /有意思的问题扔进想法池/,
    () => "扔这个：「你那一行里，人人都照做、却没人说得出为什么的规矩是哪条？」谁都答得上，答案又各不相同。",
  ],

  [
    /开启位置漂流/,
    () => "位置我不能替你开，唯一的开关在下面的卡片上。开了以后再来问我附近有多少人，我就数得出；随时能关。",
  ],
  [
    /时间胶囊送达了|time capsule has arrived/,
    (talk) =>
      inLanguage(
        talk,
        "那封信在收件箱的通知里。读的时候只看一件事：当时最没把握的，后来怎样了。读完，可以再写一封给明年。",
        "The letter is among your notices. Read it for one thing: what became of that which you were least sure of.",
      ),
  ],
]

/**
 * Gives the reply to a set question, or undefined both when no pattern fits and when the fitting
 * row finds no answer. A caller cannot tell these two apart from the result.
 */
export function answerSeed(talk: Talk): Reply | undefined {
  // The optional chain covers the call as well, so nothing is run when no row fits. The patterns
  // are shared by all calls and must stay without the `g` flag: with it `test` would remember
  // where the last match ended, and the same question could fit once and fail the next time.
  const said = SEED_ANSWERS.find(([asked]) => asked.test(talk.question))?.[1](talk)
  // Only strings are wrapped; whatever else comes back is passed on untouched. The rows that reuse
  // `LEADS.pop_quiz.en` and `LEADS.events_related.en` cast them to string, so those two entries
  // must remain plain text: a function put there would pass the cast and be returned here as if it
  // were a reply.
  return typeof said === "string" ? { text: said } : said
}
