/*
 * Finds in a message the words that are to be written to the other person, or kept from them.
 * toldToWrite splits the text into sentences and clauses and tries each clause in a fixed order: a
 * condition, a question, an order alone after its words, words that end in the order, something
 * missed, and last an order in front, which takes the following clauses up to a stop. The first
 * case that yields words ends the search. toldToKeepBack runs separately on the same kind of
 * clauses and shares tidy and isContent with it.
 */
import { cut } from "../sentences/cut"
import { DONT } from "../sentences/keptBack"
import { is, isPlan, isTime } from "../sentences/wordKinds"

/** Whom something is to be told. */
const WHOM =
  "(?:他们俩?|她们俩?|他俩|她俩|大家|各位(?:老?同学)?|对方|人家|[他她]|佢哋?|ta(?![a-z])|(?:him|her|them)\\b)"
const ONCE = "(?:一?[声下句哈嘴]|清楚|明白?)*"
/** What may stand before an order, as in "哦对了顺便". */
const BEFORE =
  "(?!请问)(?:好的?|行|可以|嗯|哦|对了?|啊|那个?|你(?!说)|您|请|麻烦|帮我|帮忙|给我|替我|再|还有?|多|也|就|先|顺便|另外|能不能|可不可以|记得|别忘了?|最后|[后前上下]面|直接|干脆|得|要|一并|我?想|[\\s，,]){0,9}"
/**
 * The negative lookaheads keep out talk about writing: "写邮件" and "写得" are no orders, while "写我会迟到"
 * is one and leaves "我会迟到".
 */
const ORDERS = [
  `[跟和对同向给]${WHOM}(?:就|只)?[说讲提]${ONCE}`,
  `(?:告诉|通知|提醒|转告|叮嘱|提前?)(?:一下)?${WHOM}${ONCE}`,
  `让${WHOM}(?:知道)?`,
  `[写发]给${WHOM}`,
  "就?一句(?=我|上)|(?:由头|内容|文案|标题)[里上]?(?:(?:就|只)?(?:写(?!得)[上成]?|加上|是|叫|改成|换成))(?=.{2})",
  "转达|说明(?:一下)?|注明|写明(?![天早晚])|标明|补充(?:说明)?(?:一[点下句])?(?:就是)?",
  "(?:[加补添放带写附说提讲问发]上?|交代)(?:一[句声下条嘴]|[句条])(?:话|就说|说)?(?:给[他她]们?)?",
  "写上(?!去)|写清楚|写成(?![中英]文)|写(?![成得的出死在到给个错完过好长短字一进明上清大]|[中英]文|邮件|作业|论文|小说|代码|东西|剧本|诗|稿|文章|客气|礼貌|正式|简单|随便|委婉|自然|热情|温柔|轻松|幽默)",
  "加上|加(?![班回入油个进了这那一在上多]|起来|微信)|(?:就|只|直接|干脆)说|写(?=一起)|说(?=我(?!们?[说坏])|可以(?!了))",
  `(?:tell (?:${WHOM}|\\p{Script=Han}{2,4})|let (?:${WHOM}|\\p{Script=Han}{2,4}) know|warn ${WHOM}|(?:add(?! (?:him|her|them)\\b)|write|mention|say|explain)(?! it(?:$| (?:more|less|in|like|again|better|differently|nicer|shorter|properly|to)\\b))(?: (?:him|her|them)(?= that\\b))?)(?: an? (?:line|sentence|note|word)\\b)?(?: that(?: says)?\\b| saying\\b)?(?= |:)`,
]
/** "actually just" ask him, "could you also" tell her */
const BEFORE_IN_ENGLISH =
  "(?:(?:actually|just|only|simply|instead|ok(?:ay)?|oh|no|well|then|so|and|but|also|please|pls|(?:can|could) you|you can|i (?:said|meant?|(?:want|need) you to))[\\s,]+)*"
/**
 * The u flag is needed for \p{Script=Han} in ORDERS; without it \p would just mean the letter p.
 */
const ORDER = new RegExp(`^(?:${BEFORE}|${BEFORE_IN_ENGLISH})(?:${ORDERS.join("|")})[\\s:：]*`, "iu")
/** Of "问他可不可以不拍照，我不太喜欢照相" only the question is for him. */
const QUESTION = new RegExp(
  `^(?:${BEFORE}|${BEFORE_IN_ENGLISH})(?:问[问清楚一下句声哈]*(?:${WHOM}|(?=能不能|可不可以|可以|有没有|会不会|是不是|方不方便|要不要|愿不愿意))|ask ${WHOM}(?= \\p{Script=Han}))[\\s:：]*(?=.)`,
  "iu",
)
/**
 * It is set into WITHIN, whose group 1 is read as the content, so a capturing group added here
 * would shift groups for a reader of later ones. WITHIN wants 3 characters before it: "我带琴写上"
 * gives "我带琴", "带琴写上" nothing.
 */
const WRITE_IT =
  "(?:也|都|先|你|把|这[句点个](?:话)?|的事|一并|[跟和对](?:他们?|她们?|人家|对方|大家)|请|麻烦|帮我|给我|要|得|可以|能不能|务必)*(?:写上去?|写进去|加上去?|加进去|写清楚|[说讲]清楚|写明白?|注明|写一下|提一下|[说讲]一?[声下]|交代一下|写到?在?[前后]面|写)+(?:这一?句)?(?:吧|哈|啊|呀|呗|嘛|好吗|可以吗|行吗|一下)*"
/** "把我的年级写上", "我带琴写上" */
const WITHIN = new RegExp(
  `^(?:那个?|能不能|可以|你|帮我|请|另外|还有)*[把将]?(.{3,}?)(?<![不别莫没许要速描听])${WRITE_IT}$`,
  "u",
)
/** "家住鼓楼东大街，请写明" */
const ALONE = new RegExp(`^(?:这一?[句点个])?(?:务必|最好)?${WRITE_IT}$`, "u")
/** "I'm slow, warn him" */
const ALONE_IN_ENGLISH =
  /^(?:and |please |so |just )*(?:(?:tell|warn|let) (?:him|her|them)(?: know)?|(?:put|write) (?:that|it) in|(?:say|add|mention|write|include)|(?:tell|ask) (?:him|her|them))(?: that| this| so| it| please)*$/i
const OF_SOMEBODY = /^(?:\p{Script=Han}{2,4}|he|she) [a-z]/iu
/** What follows isn't for the other any more. */
export const STOPS =
  /[这那]半?[句段](?:话)?(?:就|也|都)?(?:去掉|删|不要)|[别不](?:写|说|提)|你自己|留着|^(?:语气|口气|然后发|再发|发吧|直接发|但(?!不|没)|别到时候|不然|否则|省得|免得|怕|因为|毕竟|这样|显得|不知道|别(?:写|说|提|让|搞|整|太)|不要(?:写|说|提)|不用(?:写|说|提)|时间|地[点方]|改|换|你|就这|好吗|可以吗|行吗|谢|如果字|他好|她好|but |because |so |he should|she should)/i
const STOPS_IN_ENGLISH =
  /^(?:(?:just|only|maybe) (?:an?|for|on|at|\d)|that['’]?s |do(?:n['’]?t| not) (?:write|say|mention|tell)|same time)/i
/** "跟他说改到七点" changes the plan itself. */
const CHANGES = /^(?:时间|地点)?(?:改|换|推迟|提前|挪|取消|不约)/
/** Chinese writers part clauses by a blank, too, and an English sentence ends with a dot. */
const CLAUSES = /[，,；;]|(?<=[\u3400-\u9fff])\s+(?=[\u3400-\u9fff])|(?<=[A-Za-z]{2})\.\s+/
const QUOTES = /^["“「『'‘]|["”」』'’]$/g
const ENDS = /(?:吧|哈|哦|呗|就(?:行|好|可以)了?|好吗|可以吗|行吗|[\u{1F000}-\u{1FAFF}\s。.！!])+$/u

/**
 * The order matters: "那个「五道口吃火锅」吧" first loses "那个", then "吧", and only then does the closing mark
 * stand at the end, where QUOTES can strip it.
 */
const tidy = (text: string) =>
  text
    .replace(/^(谢.+)的$/, "$1")
    .replace(/^(?:对了|那个|顺便|哦|啊|嗯|[，,\s])+|^是(?!不是)(?=.{2})/, "")
    .replace(/(?:别?显得|免得|省得|不然)[^，]*$/, "")
    .trim()
    .replace(ENDS, "")
    .replace(QUOTES, "")
    .trim()
/**
 * It decides how asked words a question: "喜欢什么" matches and becomes "你喜欢什么", while "背公式那事" doesn't
 * and becomes "想问问背公式那事".
 */
const A_QUESTION =
  /[吗么呢]$|[不没]|什么|怎么|[哪几谁多啥]|whether|\b(if|what|how|when|where|who|can|could)\b/i
/** "问他有没有空": the invitation asks that by itself. */
const withoutTimes = (text: string) =>
  cut(text, [])
    .filter((word) => !isTime(word) || is(word, "loose"))
    .map((word) => word.text)
    .join("")
/** "这周哪天晚上方便": no day is agreed on, and theirs to say. */
export const ASKS_WHEN = /[哪几]天|什么时候|何时|还是/
const WHETHER_IT_SUITS =
  /^(有没有空|有空|方不方便|方便|行不行|去不去|来不来|愿不愿意|想不想|可不可以|好不好|几点|哪天)[^，]{0,3}[吗呢]?$|^借一?下?$/
/** "问问她背公式那事" */
const asked = (text: string) =>
  text.startsWith("借")
    ? `想问你${text}`
    : A_QUESTION.test(text) || /[a-z]/i.test(text)
      ? text.replace(/^(?=(?:平时|最近)?(?:想|喜欢|爱|会|住))/, "你")
      : `想问问${text}`
const isContent = (text: string) =>
  text.length > 1 && !ASKS_WHAT.test(text) && !COUNTS.test(text) && !CHANGES.test(text)

/** "别跟他说我被裁了" */
const KEPT_BACK = new RegExp(
  `(?:${DONT}|莫|don['’]?t |never |\\bnot )(?:再|又|把|就|也|先)*(?:[跟和对同向给]${WHOM})?(?:[写说讲提问]|告诉|mention|say|tell|write)(?:上|到|起)?${WHOM}?(?: that\\b)?[\\s:：]*(.{2,})`,
  "iu",
)
export function toldToKeepBack(text: string): string | undefined {
  // flatMap spreads each match into its whole text and its group, so index 1 is the group of the
  // first clause that matches. This holds as long as DONT has no capturing group of its own.
  const [, kept] = text.split(CLAUSES).flatMap((clause) => KEPT_BACK.exec(clause) ?? [])
  const words = kept && tidy(kept).replace(/了$/, "")
  return words && /^[\p{L}\d]/u.test(words) && isContent(words) ? words : undefined
}

/** "就说想叙叙旧": that, and nothing of what was to be talked about before. */
const INSTEAD =
  /(?:(?:就|只|直接|干脆)(?:写|说)|(?:由头|内容|文案|标题)(?!.*[写加]上).*)[\s:：]*$|\bjust (?:say|write|ask)\b/i

/** Nobody says so much between two commas. */
const LONGEST = 150

/** "要啊，写上" */
const SAYS_YES = /^(?:要|好|对|嗯|行|可以|是)[的啊呀吧了呗]*$/
/** "两个人都说一声", "加上我才三个" */
const COUNTS = /^我?才?[一二两三四五]个人?都?(?:$|，)/
/** "说清楚是看什么" */
const ASKS_WHAT = /^什么|(?:什么|干嘛|干啥|哪个)$/
/** "你没写我想问实习的事啊" */
const MISSING =
  /^你?(?:怎么|咋|为[什啥]么?|还|又)*(?:没有?|忘了|漏了|少了)[写提说加][上到进]?去?(我?[想要带会].{2,}?)[呢啊呀]*$/
/** "地方他定" */
const THEIR_PLACE = /(?:地方|地点)(?:就|都)?(?:让|由|请|看)?(?:他|她|ta|对方)来?[定挑选](?!的|了)/i
/** "把我妈的情况写上，心脏不舒服，不知道该挂哪个科" */
const AS_FOLLOWS = /^(.{1,6}?)的(?:情况|事情?|原因|经历|背景)$/

const IF_IT_DOESNT_SUIT =
  /^(?:那|对了|不过|还有|[，\s])*(?:要是|如果|万一|假如)(?:他|她|ta|人家|对方)[^，]*[，]?[^，]*(?:算了|没关系|没事|下次|不勉强|别勉强|不急)/i

export type ToldToWrite = {
  words: string
  isInstead?: boolean
  /** "问她明天能不能通个电话": that asks them to meet, and needs no "方便吗？". */
  isProposal?: boolean
}
/** "周六能不能一起吃饭", "这周哪天晚上方便" */
const PROPOSES = /能不能|可不可以|可否|愿不愿意|愿意|要不要|想不想|方不方便|方便|有没有|有空|([去来])不\1/
/**
 * An asking word is not enough: there must also be a time, an open day, or a deed done together,
 * as in "能不能教我做饭".
 */
const isProposal = (words: string) =>
  PROPOSES.test(words) &&
  (withoutTimes(words) !== words || ASKS_WHEN.test(words) || /[教陪带帮借]我|一起/.test(words))

/** The words that a message asks to have written for the other, clause by clause. */
export function toldToWrite(text: string): ToldToWrite | undefined {
  // The lookbehind leaves the closing mark on its sentence. Clauses are joined within one
  // sentence, so an order never picks up words from the sentence before or after.
  for (const group of text.split(/(?<=[。！!？?\n…（）()\u{1F000}-\u{1FAFF}])/u)) {
    const clauses = group.split(CLAUSES).map((one) => one.trim())
    for (const [at, clause] of clauses.entries()) {
      if (clause.length > LONGEST) continue
      // "要是她今晚忙就算了，没关系的"
      const condition = clauses.slice(at).join("，")
      if (IF_IT_DOESNT_SUIT.test(condition) && !/[约换叫改]|问问/.test(condition))
        return { words: tidy(condition) }
      const question = QUESTION.exec(clause)?.[0]
      if (question !== undefined) {
        const words = tidy(clause.slice(question.length)).replace(/^to /i, "could you ")
        const isAskedWhen = ASKS_WHEN.test(words) && words.length > 4
        // If "周六" is cut as a time, "周六有没有空" leaves "有没有空", which WHETHER_IT_SUITS skips. A word
        // for a deed in the same question sets saysDeed and saves it.
        const bareQuestion = isAskedWhen ? words : withoutTimes(words)
        const saysDeed = bareQuestion !== words && cut(words, []).some(isPlan)
        if (WHETHER_IT_SUITS.test(bareQuestion) && !saysDeed) continue
        if (isProposal(words)) return { words, isProposal: true }
        return { words: asked(words), isInstead: INSTEAD.test(question) }
      }
      const bare = clause.replace(ENDS, "")
      const before = clauses[at - 1]
      // "周屿 looks nice, ask him"
      const isAlone = ALONE.test(bare) || (ALONE_IN_ENGLISH.test(bare) && !OF_SOMEBODY.test(before ?? ""))
      // Without a clause before it, a lone order falls through. So does "要啊，写上": SAYS_YES rejects
      // "要啊", and ORDER then finds nothing behind "写上".
      if (isAlone && before && isContent(before) && !SAYS_YES.test(before))
        return { words: tidy(before.replace(/^(?:另外|还有|哦对|对了)+\s*/, "")) }
      const within = WITHIN.exec(bare)?.[1]
      const [, whose] = AS_FOLLOWS.exec(within ?? "") ?? []
      const details = clauses.slice(at + 1).filter((one) => one && !STOPS.test(one))
      // "把我妈的情况写上，心脏不舒服，不知道该挂哪个科" gives "我妈心脏不舒服": the last clause begins with "不知道", which STOPS
      // filters out. A bare "我" is dropped, and the details stand alone.
      if (whose && details.length > 0) return { words: tidy(whose.replace(/^我$/, "") + details.join("，")) }
      if (
        within &&
        isContent(within) &&
        !/[跟和对](?:大家|[他她]们?[俩仨]?)$|别|不要|不用|怎么|谁|这么|删|重$|照|谢/.test(within)
      )
        return { words: tidy(within) }
      // "你没写我想离职吧" only asks.
      const [, missing] = /[吧吗？?]$/.test(clause) ? [] : (MISSING.exec(bare) ?? [])
      if (missing) return { words: missing }
      if (THEIR_PLACE.test(clause)) return { words: "地方你来定" }
      const lead = ORDER.exec(clause)?.[0]
      if (lead === undefined) continue
      const rest = [clause.slice(lead.length), ...clauses.slice(at + 1)]
      // The clause of the order itself is exempt from the stops. "跟他说我腿疼，走不快，你改短点" ends at index
      // 2, as STOPS matches the leading "你", and gives "我腿疼，走不快".
      const end = rest.findIndex(
        (one, place) => place > 0 && (STOPS.test(one) || STOPS_IN_ENGLISH.test(one) || ORDER.test(one)),
      )
      // "就写「五道口吃火锅」，上海的换成北京的"
      const [, quoted] = /^[“"「『]([^”"」』]+)[”"」』]/.exec(rest[0] ?? "") ?? []
      // Quoted words skip tidy and isContent, and nothing behind them is read. A quotation with a
      // comma was already split, so it has no closing mark here and goes on below.
      if (quoted) return { words: quoted, ...(INSTEAD.test(lead) && { isInstead: true }) }
      const said = rest.slice(0, end < 0 ? undefined : end).map(tidy)
      const isInEnglish = /^[a-z]/i.test(said[0] ?? "")
      // "tell him to bring a coat" leaves "to bring a coat", which becomes "could you bring a
      // coat".
      const words = said
        .filter(Boolean)
        .join(isInEnglish ? ", " : "，")
        .replace(/^to /i, "could you ")
        .replace(/ and (?:ask|tell|say)\b.*$/i, "")
      // "让他多带一把"
      if (/(?:让|叫)[他她][们俩]?$/.test(lead) && isContent(words))
        return { words: /^[别不先]/.test(words) ? words : `麻烦你${words}` }
      // Words that fail isContent don't end the search: "改到七点" is passed over and the next clause
      // is tried.
      if (isContent(words)) return { words, ...(INSTEAD.test(lead) && { isInstead: true }) }
    }
  }
  return undefined
}
