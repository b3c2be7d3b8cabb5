// What a question is after, told by its words.

export const FOR_COMPANY =
  /搭子|(找|认识|约|见).{0,16}(人|同学|校友|伙伴|前辈|搭档|合作者)|\b(someone|somebody|anyone|anybody|people|classmates?|partner)\b/i
export const FOR_SOMEBODY = /谁|有没有|\bwho\b/i
const PEOPLE = "(人|朋友|同学|校友|(学[长姐弟妹])+)"
const SOME = "([几一两三四五\\d]?\\s*[个位]|一?[些下])"
/** "给我", "陪我聊聊天", "一起吃饭吧": what anybody could do. */
const WITH_ME = "[给我陪跟和能可以一起认识下聊天说话吐槽吃饭玩吧呗吗啊呀嘛呢]*"
/** Somebody, with no word about who. */
const FOR_WHOEVER = [
  "同频|该(认识|见|约)谁|看看有谁",
  `[找有]\\s*${SOME}?${PEOPLE}一起`,
  `找\\s*${SOME}?${PEOPLE}([陪吃喝逛]|自习)`,
  `(找|推荐|介绍|认识|有)\\s*(${SOME}?新?${PEOPLE}|${SOME})${WITH_ME}[。！!？?]*$`,
  "(should|can) I (meet|talk to)",
  "(find|recommend|introduce|meet|to) ((me|to|a|few|some|new|two|three|\\d) )*(some(one|body)|people)( (to|for) (.* with|\\w+( to)?))?[.!?]*$",
].join("|")
export const FOR_ANYBODY = new RegExp(
  `${FOR_WHOEVER}|值得|适合|聊得来|主动约|有趣|有意思的${PEOPLE}|有哪些人|新朋友|互补|方向接近|约见|方便约|约一个人|圈子.{0,6}(什么|谁)|浏览|简报|动态|最近.{0,4}更新|worth (meeting|knowing|a)|interesting|new friend|in the circle|coffee chat|doing new things|looking for whom`,
  "i",
)
export const FOR_OTHERS =
  /(?<![他她])还有[谁别其更没吗么人哪呢]|没[聊见]过|(换|下|[再多][给帮我来推荐介绍找]*)[几一两三][个位批拨组些]|换[个批]?(人|吧|[。！!]*$)|再(找|推|看看$)|(?<!别|不[用要想])(换一波人?|再(给我推荐一下|介绍[个位]人?|看看(别|其[他它])的?(人|同学)?))[吧。！!]*$|[再多]来点|不(要这|.{0,2}(合适|喜欢|感兴趣))|(one|body|who) else|others\b|(?<!(tell me|say|bit|little) )\b(more|next|another)( one| people| batch)?( please)?\W*$|not (these|them|interested)|different/i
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
/** "再介绍一下", "tell me more": about whoever was named last. */
export const FOR_MORE = only(
  "再|多|给我|详细|展开|介绍|说|讲|一?[下点些]|(can you )?(tell me|say) (a bit |a little )?more|more details",
)
/** Settles on somebody who was named. */
export const FOR_THIS_ONE = /^(那|我|嗯|好|[\s，,])*(就(?!算)|选)|go with|\b(pick|choose|take)\b/i
export const FOR_A_MESSAGE =
  /开场白|约\s?TA|(写|起草|拟).{0,24}(条|段|封|句|邀|消息)|发[个条]?消息|opener|(write|draft) .{0,24}(invite|message)|write to|first line/i
export const FOR_A_SHORTER_ONE = /(再|更)(短|直接)|短一?[点些]|换.{0,3}语气|shorter|more direct/i
export const FOR_A_BIO = /自我介绍|\bbio\b/i
export const FOR_PROFILE = /名片|档案|画像|问我|我的方向|我在做什么|my (card|profile)/i
export const FOR_ARGUMENT =
  /反对意见|不同意见|唱反调|反驳|反方|反例|挑刺|漏洞|counter-?\s?(argument|view)|poke holes|disagree/i
export const FOR_ACTIVITY =
  /(什么|哪些|最近).{0,4}活动|聚会|饭局|(发起|攒|组).{0,4}局|周末.{0,6}(什么|啥|哪|玩|干[嘛吗])|activit|gathering|start a meetup|weekend/i
export const FOR_CREDIT = /信用|靠谱|评分|口碑|评价我|分数|(几|多少|打.?)分|credit/i
export const JOINING = /「(.+)」感兴趣|interested in "(.+)"/
export const FOR_A_QUESTION_FIRST = /先问我|first ask/i
