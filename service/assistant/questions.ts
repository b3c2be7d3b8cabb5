// What a question is after, told by its words.

export const FOR_COMPANY =
  /搭子|(找|认识|约|见).{0,16}(人|同学|校友|伙伴|前辈|搭档|合作者)|\b(someone|somebody|anyone|anybody|people|classmates?|partner)\b/i
export const FOR_SOMEBODY = /谁|有没有|\bwho\b/i
/** Somebody, with no word about who. */
const FOR_WHOEVER =
  /同频|该(认识|见|约)谁|(找|推荐|介绍|认识)\s*[几一两三四五\d]?\s*[个位]?新?(人|朋友|同学|校友)[。！!？?]*$|should I (meet|talk to)|(find|recommend|introduce|meet) ((me|to|a|few|some|new|two|three|\d) )*(some(one|body)|people)[.!?]*$/i
export const FOR_ANYBODY = new RegExp(
  `${FOR_WHOEVER.source}|值得|适合|聊得来|主动约|有趣|有哪些人|新朋友|互补|方向接近|约见|方便约|约一个人|圈子.{0,6}(什么|谁)|浏览|简报|动态|最近.{0,4}更新|worth (meeting|knowing|a)|interesting|new friend|in the circle|coffee chat|doing new things|looking for whom`,
  "i",
)
export const FOR_OTHERS =
  /还有(谁|别人|其他|没有)|换(一个|一位|几个|人)|再找|anyone else|somebody else|others\b/i
export const FOR_A_MESSAGE =
  /开场白|约\s?TA|(写|起草|拟).{0,24}(条|段|封|句|邀|消息)|opener|draft .{0,24}(invite|message)|first line/i
export const FOR_A_SHORTER_ONE = /(再|更)(短|直接)|换.{0,3}语气|shorter|more direct/i
export const FOR_A_BIO = /自我介绍|\bbio\b/i
export const FOR_PROFILE = /名片|档案|画像|问我|我的方向|我在做什么|my (card|profile)/i
export const FOR_ARGUMENT =
  /反对意见|不同意见|唱反调|反驳|反方|反例|挑刺|漏洞|counter-?\s?(argument|view)|poke holes|disagree/i
export const FOR_ACTIVITY =
  /(什么|哪些|最近).{0,4}活动|聚会|饭局|(发起|攒|组).{0,4}局|周末.{0,6}(什么|哪)|activit|gathering|start a meetup|weekend/i
export const FOR_CREDIT = /信用|靠谱|评分|口碑|评价我|分数|(几|多少|打.?)分|credit/i
export const JOINING = /「(.+)」感兴趣|interested in "(.+)"/
export const FOR_A_QUESTION_FIRST = /先问我|first ask/i
