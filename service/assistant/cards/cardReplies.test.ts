/** @jest-environment node */
import { createCommunity } from "../../community"
import { addMemo } from "../../features/memos/memos"
import { acceptInvitation } from "../../features/messages/acceptInvitation"
import { addInvitation } from "../../features/messages/invitations"
import { LIN, XU } from "../../members/ids"
import { answer } from "../answer"
import type { Turn } from "../talk"

/**
 * One community serves all the tests below. Whatever is added to it here shows up in their
 * expected counts.
 */
const community = createCommunity()
const members = [...community.members.values()]
/**
 * The memo is dated by the community's own clock, the same `now` that the replies reckon from, so
 * it falls within "this week" and "this year" whenever the tests run.
 */
const now = community.clock.now()
// The source of every 录音笔 expected below.
addMemo(community, { writerId: LIN, aboutUserId: XU, text: "答应借她录音笔", tags: [], createdAt: now })
// The one meeting that came about. It makes 许念安 somebody already met, whom the searches for new
// people have to leave out.
acceptInvitation(
  community,
  addInvitation(community, { fromUserId: LIN, toUserId: XU, kind: "喝咖啡", message: "" }),
)
// Stays unanswered, so that the counts read two sent and one accepted, and 唐棣 is the one to let
// go. Another invitation from the same member would break those rows.
addInvitation(community, { fromUserId: LIN, toUserId: "u-tang-di", kind: "午餐", message: "" })

/**
 * Plays a whole conversation and returns the reply to its last message.
 */
function reply(said: string[], askerId = LIN) {
  const situation = { community, asker: community.members.get(askerId)!, members, now }
  const turns: Turn[] = []
  for (const content of said) {
    // The empty reply is only a place to write to. It stands after the member's last turn, and
    // `answer` drops whatever comes after that, so it doesn't influence the result.
    turns.push({ role: "user", content }, { role: "assistant", content: "" })
    // The real text is put back, because the next message may be understood only from what the
    // captain has just said.
    turns.at(-1)!.content = answer(turns, situation).text
  }
  // The loop keeps texts alone, so the last message is answered once more for the full reply. Its
  // own answer is cut off again and not taken for an earlier turn.
  return answer(turns, situation)
}
/**
 * Names come in the order of `members`, not in that of the reply, and the asker's own name would
 * count too.
 */
const namedBy = (said: string[]) =>
  members.map(({ name }) => name).filter((name) => reply(said).text.includes(name))

/**
 * Any bold words on one line satisfy this; it doesn't check that they name a member.
 */
const A_PERSON = /\*\*.+\*\*/

// The `s` flag stands where the two halves of a pattern may be on different lines. A leading
// `(?!.*…)` demands that a name or field is absent from the whole reply. Rows that name a
// particular year expect no notes or invitations, so the community's clock has to stand in another
// one.
test.each<[string, RegExp]>([
  ["帮我记一笔关于约 周屿 的备忘", /周屿.*记两样/],
  ["帮我在圈子里找下一个这周还可以约到的人", /还没约过/],
  ["约 周屿 的目的和期望——帮我想清楚这次见面想谈什么", /周屿.*三件事/],
  ["帮我深入了解一下 周屿，见面前想知道 TA 最近在做什么", /周屿.*最近的动静/s],
  ["这次和 周屿 的约见，有没有合适的第三个人可以一起加进来？", /第三个人.*\*\*/s],
  ["帮我给 周屿 写一句 30 字以内、直接说约见目的的开场白，第一句就带时间或地点", /周五三点/],
  ["帮我给 周屿 写一条开场白，在里面放一个真实的、我有立场的问题——不要寒暄，直接问", /我错在哪/],
  ["帮我给 周屿 写一条开场白，说我在组一个局，你是我第一个想邀请的人", /第一个想请/],
  ["帮我给 周屿 写一条开场白，在里面提到我正在做的事，说明为什么找 TA 有价值", /我正在做「机器人」/],
  [
    "帮我记一笔：秦朗 帮我引荐给 周屿（创始人·储能），共同标签 创业——记下这条引荐链，顺势提醒我下一步怎么跟进",
    /周屿.*下一步/s,
  ],
  ["帮我给 周屿（创始人·储能）写一条直发的自我介绍消息。我想聊 储能，200 字以内", /我是机器人.*30 分钟/],
  [
    "帮我给这场饭局写一个简短的局后备忘——参与者：周屿、白宁，记一下各自的方向和这桌的主题",
    /周屿.*白宁.*观鸟/s,
  ],
  ["关于这个想法：「共享雨伞」——帮我推出这周内最小可行的下一步行动，要具体到能执行", /共享雨伞.*一步/],
  ["帮我给这个想法找最强的反驳：「共享雨伞」——什么前提条件下这个想法是错的", /共享雨伞.*前提/],
  ["我想聊聊这个想法：帮我给周屿写一条消息的机器", /^「帮我给周屿/],
  ["帮我找想法池里值得辩论的一条，或起草一个有争议的观点投进去", /起草一条/],
  ["帮我找想法池里和我在做的事方向相关的", /机器人/],
  ["帮我发现一个我没见过的新方向，投进想法池", /放在一起/],
  ["帮我找想法池里可以引荐给别人讨论的想法", /转给别人/],
  ["帮我想一个有意思的问题扔进想法池", /扔这个/],
  ["帮我给 周屿 写一句 30 字以内、直接说约见目的的开场白，我们在附近擦肩过", /擦肩/],
  ["关于刚才跟 许念安 的笔记，有没有一个下一步行动？", /录音笔/],
  ["刚才和 周屿 聊的内容里，有没有一个我还没验证的假设？", /你默认.*周屿/],
  ["关于刚才和 周屿 的对话，圈子里有没有应该认识 TA 的人？", A_PERSON],
  ["和 周屿 的这次谈话，下次跟进应该在什么时候、说什么？", /三天后.*周屿/],
  ["和 周屿 聊到的方向，圈子里还有谁在做相关的事？", /新能源.*\*\*/s],
  [
    "关于这个立场：「圈子越精越好」——我倾向于接受反驳：回音壁。帮我拆解这个反驳最强的论据",
    /圈子越精越好.*防线/s,
  ],
  [
    "我的立场变心记录里有这几条：「慢慢来·accept」——帮我分析：我在什么类型的话题上最容易转变立场",
    /慢慢来.*模式/s,
  ],
  ["帮我在圈子里找 3 个这周还可以主动约的人，这几个没回的先放一放", /^(?!.*唐棣).*还没约过/s],
  ["这周有 1 条约没有回应——帮我记一下，哪些值得改变策略重试，哪些该放下", /唐棣.*放下/],
  ["这 2 个人在圈里有动静但对我沉默——帮我分析一下我的约法或定位有没有什么共同问题", /约法/],
  ["帮我从今年的快照里提取最值得跟进的 3 个行动线索", /录音笔/],
  ["帮我从 2025 年的快照里提取最值得跟进的 3 个行动线索", /还没有这样的笔记/],
  ["Extract the three most actionable leads from my 2025 snapshot", /no notes yet/],
  ["Extract the three most actionable leads from my annual snapshot", /your own notes/],
  ["帮我看看今年有哪些我本可以认识但错过的人", /还没说过话/],
  ["Show me the people I could have met but missed this year", /yet to speak/],
  ["帮我找出今年数据里最明显的一处思维盲点或自我矛盾", /盲点/],
  ["Find the clearest blind spot or contradiction in my data this year", /blind spot/],
  ["帮我回顾今年我引荐的链条，哪几条真正跑通了", /没有经你转达/],
  ["Review the introductions I made this year and show which chains actually worked", /No introduction/],
  ["帮我数一下今年约成了几次，成功率最高的是什么模式", /2 条邀约，约成 1 次.*喝咖啡/],
  ["帮我数一下 2025 年约成了几次，成功率最高的是什么模式", /^2025 年你发出 0 条/],
  ["Count the meetups I arranged in 2025 and identify my highest-success pattern", /sent 0.*in 2025/],
  ["Count the meetups I arranged this year and identify my highest-success pattern", /sent 2/],
  [
    "帮我组织本月的主题局——我是本月主理人，主题是「迷路」，帮我拟邀请名单逻辑和一份 30 分钟破冰方案",
    /迷路.*\*\*.*破冰/s,
  ],
  ["彩排 跟 周屿", /周屿.*我来当对方/],
  ["帮我给 周屿 写一条开场白，重点不是重联，而是想了解 TA 最近在做什么新的事", /新东西/],
  ["帮我给 周屿 写一条邀进下次局的开场白，轻松自然，不要推销感", /小局/],
  ["帮我给 周屿 写一条重联并邀进下次局的消息，自然不像套话", /好久不见.*局/],
  ["帮我给 周屿 写一条邀约一场观点碰撞的消息，直接提议辩一个具体问题，用 新能源 做引子", /我错在哪/],
  ["帮我给 周屿（新能源）写一条开场白，久未联系的老朋友，自然一些", /好久没联系/],
  ["把这周的备忘里找一个还没行动的，帮我推一下", /录音笔/],
  ["Find one memo from this week that still needs action and help me move it forward", /录音笔/],
  ["这周有没有我错过的人或方向，帮我挖一下", A_PERSON],
  ["What people or directions did I miss this week? Help me investigate", /yet to speak/],
  ["看看这周约成的几次，有没有值得跟进的", /约成 1 次：许念安/],
  ["Review the meetings I arranged this week and find what deserves a follow-up", /1 came about/],
  ["把这周回顾展开讲讲 · 找一处我观点自相矛盾的", /互相打架/],
  ["Expand this weekly recap and find one place where my views contradict each other", /at odds/],
  ["这周我引荐的人有没有聊起来，帮我看看", /没有经你转达/],
  ["Did the people I introduced this week actually connect? Help me review", /No introduction/],
  ["帮我看看这周圈子里有什么", /和你有关的.*1\. /s],
  ["Show me what happened in the circle this week", /^[^\u4e00-\u9fff]*\*\*许念安\*\* has just led/],
  ["把这周的回顾展开讲讲 · 挑 3 个最该留意的信号", /约了 2 次，记了 1 笔.*3\. /s],
  ["Expand this weekly recap and choose the three signals I should watch most closely", /2 invitations/],
  ["帮我起草一条约周屿再聊一次的邀请", /周屿.*单独再约/s],
  ["我刚聊完 周屿", /周屿.*记两样/],
  ["这场局的笔记已落库——帮我从中提取最多 3 个这周内能执行的后续行动，每条要具体到人和事", /许念安.*录音笔/],
  ["这场局结束了——帮我给每个到场者分别起草一条跟进消息，到场者：周屿、白宁", /写给.*周屿.*写给.*白宁/s],
  [
    "我选了「月梦」回答「放哪首？」——帮我剖析一下我为什么这么想，然后给我一个让这个判断动摇的反例",
    /月梦.*反例/s,
  ],
  [
    "我的画像结果：「探索者」，各维度：驱动力78/稳定感42/决策速度83——帮我找：哪两个维度",
    /决策速度高、稳定感低/,
  ],
  ["我的画像特质是「探索者」——把这些特质转化成下周三个具体可执行的行动，要落到人和事上", /探索者.*3\. /s],
  ["帮我完善我的档案", /还有 2 套算分/],
  [
    '帮我给 秦朗 写一条"问路"消息：我想认识 周屿（创始人·储能），但不要假设 秦朗 和 TA 很熟',
    /写给.*秦朗.*想认识周屿/s,
  ],
  ["帮我给 周屿写一段正式风格的开场白，开门见山，不要模板感", /冒昧打扰/],
  ["帮我看看我是哪种人格", /测一下我的特质/],
  ["Help me see what kind of personality I am", /profile map/],
  ["圈子最近有什么", /和你有关的/],
  ["还缺资料：写句 bio（14 分）。从最值的项开始一项项问我，每答完一个直接 save_profile", /还有 2 套算分/],
  ["本周约个饭", /一顿饭/],
  ["帮我在圈子里找几个在做类似课题的人", /陆一帆/],
  ["帮我在圈子里发现几个我完全没想到的人", /^(?!.*陆一帆).*没有一个词重合/s],
  ["帮我找几个我还没聊过的圈子里的人", /^(?!.*许念安).*还没约过/s],
  ["帮我在圈子里找 3 个这周可以直接约见的人", A_PERSON],
  ["帮我找这周方便约的人", A_PERSON],
  ["帮我找一个观点和我很不一样的人，我想约来辩一辩", /爱较真/],
  ["本周圈子里有什么值得深入讨论的话题", /辩得起来/],
  ["帮我组织一场这周的主题饭局", /一桌人/],
  ["帮我组一桌，挑几个方向互补的人", A_PERSON],
  ["帮我看看圈子里这周在讨论什么", /和你有关的/],
  ["帮我开启位置漂流，想发现附近有没有没见过的圈内人", /唯一的开关在下面/],
  ["帮我给 周屿 写一句 30 字以内开场白，我想通过摆渡者渠道联系 TA，第一句带上我的诉求", /想请教/],
])("a card's button asks %s", (seed, point) => {
  // Each question is the first of its conversation, so its words alone must lead to the right
  // handler.
  expect(reply([seed]).text).toMatch(point)
})

// The outer brackets of a row are its argument list, the inner ones the conversation. She is
// reached by her whole name, by 晚晴 alone, and by a TA that points back to an earlier message.
test.each([
  [["帮我给苏晚晴写条开场白"]],
  [["帮我引荐苏晚晴"]],
  [["让秘书和苏晚晴对个时间"]],
  [["想认识做投资的同学", "苏晚晴是谁", "给 TA 记一笔"]],
  [["苏晚晴是谁", "帮我约TA"]],
  [["约晚晴喝咖啡"]],
  [["苏晚晴是谁", "帮我给 TA 写条开场白"]],
])("%j is answered with her full name and no other", (said) => {
  // An exact match: a second member mentioned anywhere in the last reply fails the row.
  expect(namedBy(said)).toEqual(["苏晚晴"])
})

test("a table keeps whom the member names, and seats two to four", () => {
  // 沈知夏 isn't in the message and has to be picked. Further guests are left open, hence
  // `arrayContaining`.
  expect(namedBy(["叫上白宁组个饭局聊机器人"])).toEqual(expect.arrayContaining(["白宁", "沈知夏"]))
  // Five are named and four may appear. The reply can't mention the fifth even to turn them away;
  // `aTable` passes no unseated guests to `limitsOf`, which then speaks of the seats without
  // names.
  expect(namedBy(["组局：白宁、周屿、秦朗、丁序、尹墨"])).toHaveLength(4)
  expect(namedBy(["周末组个饭局，别叫唐棣"])).not.toContain("唐棣")
})

test("no reply points at a card that is withheld or locked", () => {
  // The same question from two members: only the asker decides whether the reply may point at
  // something below it.
  expect(reply(["本月主理人是谁"], XU).text).toContain("在下面")
  expect(reply(["本月主理人是谁"]).text).not.toContain("在下面")
  expect(reply(["帮我给苏晚晴写条开场白"], "u-he-xiao-man").text).not.toContain("卡片")
})

test("a rehearsal that asks for notes ends with the member's own words", () => {
  // Only the first message holds 彩排 and 逐字引用, so the wish for notes must be found again two turns
  // later.
  const said = [
    "彩排 跟 周屿，走完后逐字引用我说的话，指出一处用词问题给替换方案",
    "请你投资",
    "可能先要一半",
  ]
  // The whole last line is quoted first, then 可能, the hedge that `noteOnWording` finds in it.
  expect(reply(said).text).toMatch(/「可能先要一半」。「可能」/)
})
