// What a question is after, told by its words.

/** A sentence of nothing but these words, particles and marks. */
const only = (words: string) => new RegExp(`^((${words})[的了吧啊呀呢呐嘞滴哒\\s,，.。!！~～]*)+$`, "i")

/** "好的", "行啊，来吧". */
export const FOR_THE_NEXT_STEP = only(
  "好|行|嗯|对|是|成|可以?|没(问题|错|毛病)|当然|确[认定]|要|就?这[么样]|(帮我|你来?)?写上?|来|试试|安排|不错|挺好|前[两三]个|都|想约|想认识|哦|知道|明白|收到|👍|ok+(ay)?|ye[sp]|yeah|sure|right|correct|great|cool|fine|nice|sounds good|go ahead|please|(do|write) it",
)
/** "算了", "先不用了，谢谢". */
export const FOR_AN_END = only(
  "那|还是|先|就|算了|不[用要必想]?[弄填写聊]?|没事|没有|别问|等[下会]|再说|下次|谢|no|nope|nah|never ?mind|not now|(maybe )?later|stop|thanks|thx",
)
export const FOR_A_MESSAGE =
  /开场白|约\s?TA|(写|起草|拟).{0,24}(条|段|封|句|邀|消息)|发[个条]?消息|opener|(write|draft) .{0,24}(invite|message)|write to|first line/i
export const FOR_A_SHORTER_ONE = /(再|更)(短|直接)|短一?[点些]|换.{0,3}语气|shorter|more direct/i
export const FOR_A_BIO = /自我介绍|\bbio\b/i
/**
 * "问我" counts at the start or right after one of the listed characters, so "来问我" fits and "别问我"
 * doesn't. "先问我" fits this pattern and `FOR_A_QUESTION_FIRST` alike, so where both are tested the
 * order decides.
 */
export const FOR_PROFILE = /名片|档案|画像|(^|[你先来再多续])问我|我的方向|我在做什么|my (card|profile)/i
export const FOR_ARGUMENT =
  /反对意见|不同意见|唱反调|反驳|反方|反例|挑刺|漏洞|counter-?\s?(argument|view)|poke holes|disagree/i
/**
 * "周末" needs a question word within six characters, as in "周末去哪", while "weekend" is enough by
 * itself.
 */
export const FOR_ACTIVITY =
  /(什么|哪些|最近).{0,4}活动|聚会|饭局|(发起|攒|组).{0,4}局|周末.{0,6}(什么|啥|哪|玩|干[嘛吗])|activit|gathering|start a meetup|weekend/i
export const FOR_CREDIT = /信用|靠谱|评分|口碑|评价我|分数|(几|多少|打.?)分|credit/i
/**
 * Only one of the two groups is filled, the first for Chinese and the second for English, so a
 * reader of the match has to try both.
 */
export const JOINING = /「(.+)」感兴趣|interested in "(.+)"/
export const FOR_A_QUESTION_FIRST = /先问我|first ask/i
