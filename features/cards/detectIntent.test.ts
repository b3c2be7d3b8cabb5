/*
 * Pins down which card, if any, detectIntent chooses for a sentence. The samples run without
 * members, so the words alone decide there; the other test adds three members, whose names can
 * turn the same kind of sentence into an invitation. The first import is made for its side
 * effects, ahead of detectIntent.
 */
import "@/core/plan/learnt"
import type { IntentKind } from "@/core/chat/intentKinds"
import { detectIntent } from "./detectIntent"

/**
 * Each row holds the expected kind and its sentences. Null means small talk, while "match" is also
 * what is left when no rule applies. The empty text gives null, but two spaces give "match",
 * because detectIntent compares the untrimmed text with the empty one.
 */
const SAMPLES: Array<[IntentKind | null, string[]]> = [
  [null, ["", "Hi~", "HELLO!!", "在吗", " 你好 ", "这个app怎么用", "介绍一下你自己", "有什么功能"]],
  [null, ["你干什么", "help"]],
  ["match", ["  ", "在吗？", "hello world", "Help me", "你可以做什么", "想认识做 AI 的同学"]],
  ["match", ["排练搭子", "MBTI", "mentorship", "４人吃饭"]],
  ["profile_build", ["帮我在圈子里找几个值得认识的人"]],
  ["fake_asleep", ["潜水的人"]],
  ["shadow", ["潜水"]],
  ["partner", ["帮我约饭", "找人排练", "想约人去自习"]],
  ["meetup", ["帮我约饭局", "约饭局", "3人吃饭", "四 人吃饭"]],
  ["meetup", ["组个局", "攒个火锅局", "凑一桌打麻将", "约几个人周六吃饭", "叫三四个同学一起去唱K"]],
  ["match", ["这个结局太烂了", "邮局几点开门", "搞张桌子放哪"]],
  ["direct_meetup", ["帮我约咖啡", "私聊他", "发个邀请", "约陈一周日爬山"]],
  ["secretary", ["帮我约他见面", "帮我约他\n喝咖啡"]],
  ["match", ["谢谢你帮我约周屿，聊得很好"]],
  ["rehearsal", ["排练"]],
  ["trait", ["mbti", "测一下MBTI"]],
  ["du", ["Mentor", "渡"]],
  ["annual_snapshot", ["year review"]],
  ["weekly_recap", ["review", "过去一周", "一周一次的回顾"]],
  ["event_recap", ["event recap", "上周末的饭局怎么样了"]],
  ["credit", ["我想分享", "给我的信用打几分", "我的评分", "我现在多少分", "我这个人靠谱吗", "靠谱吗"]],
  ["match", ["我在实验室坐了十分钟没动", "我等了几分钟", "我和她分手了", "我期末考了几分", "我有几分担心"]],
  [
    "match",
    [
      "家教平台要先交三百块押金，靠谱吗",
      "这家店口碑怎么样",
      "信用卡丢了",
      "我想分享一首歌",
      "请她来我们社团做分享",
    ],
  ],
  ["events_related", ["这周有什么活动"]],
  ["bounty", ["☕"]],
  ["memo", ["聊完了，记一笔：他想换笔记本"]],
  [
    "match",
    [
      "遇见困难怎么办",
      "错过了选课怎么办",
      "帮我 review 一下简历",
      "Review 我的简历",
      "推荐一个好用的笔记软件",
    ],
  ],
  // What is refused calls no card.
  [
    "match",
    ["不是复盘昨晚的饭局", "别给我写悄悄话", "没说要撤回刚发的", "不要组局", "漂流瓶就算了吧", "不想彩排了"],
  ],
  ["event_recap", ["是不是该复盘昨晚的饭局了"]],
  // Nor is it refused by the 别 of 特别, or by what belongs to another word.
  ["badges", ["特别想看看我的徽章"]],
  ["whisper", ["没想到有人给我写悄悄话，看看"]],
  ["events_related", ["特别想听讲座", "这周有什么不用报名的讲座"]],
  ["idea", ["想投个漂流瓶不用署名"]],
  ["match", ["别给我看我的徽章", "这个别写成悄悄话", "漂流瓶不用了", "徽章就免了吧"]],
  ["regret", ["刚发的那个算了"]],
  ["whisper", ["别让他知道是我", "不想让周屿看到"]],
  ["match", ["怎么安排时间复习", "How do I get credit for this course?"]],
]

const members = ["周屿", "苏晚晴", "陈一"].map((name, index) => ({ id: String(index), name }))

test("asking somebody for a meetup goes before the single words that call a card", () => {
  // Puts the sentence before its result, so a failing comparison names it.
  const read = (texts: string[]) => texts.map((text) => `${text}: ${detectIntent(text, members)}`)
  const asked = ["约陈一听讲座", "帮我约周屿周五打羽毛球", "好久没见周屿了，约他吃饭"]
  // Below a reply that named somebody.
  const toOne = ["整个局呗，喊周屿周五撸串", "约苏晚晴来打麻将，凑一桌", "打麻将差一个，问问周屿来不来"]
  // Several are invited here, or others are still to be found, so it becomes a table for "meetup"
  // and no letter to one person.
  const together = [
    "组个火锅局，叫上周屿和苏晚晴",
    "周日爬山，周屿去，再找两个人",
    "周六桌游，周屿肯定来，还差几个你看着找",
  ]
  for (const text of together) expect(read([text])).toEqual([`${text}: meetup`])
  // No name is said here: the pronoun or the ordinal alone has to count as asking somebody.
  const pointed = ["那约她喝咖啡吧", "我想约她周末看电影", "那约第二位吧"]
  for (const text of [...asked, ...toOne, ...pointed])
    expect(read([text])).toEqual([`${text}: direct_meetup`])
  // The first sentence is like one in asked but without 周五: with no time named, the badminton
  // stays the secretary's.
  expect(read(["帮我约周屿打羽毛球", "周屿的讲座在哪天", "好久没见周屿了", "第二个", "她怎么样"])).toEqual([
    "帮我约周屿打羽毛球: secretary",
    "周屿的讲座在哪天: events_related",
    "好久没见周屿了: fate",
    "第二个: match",
    "她怎么样: match",
  ])
})

test.each(SAMPLES)("%s is what the member is after", (intent, texts) => {
  expect(texts.map((text) => [text, detectIntent(text)])).toEqual(texts.map((text) => [text, intent]))
})
