/** @jest-environment node */
import { activitiesTexts } from "@/ui/texts/dictionary/activities"
import { createCommunity } from "../community"
import { answer } from "./answer"
import type { Turn } from "./talk"

const now = Date.now()
const community = createCommunity()
const members = [...community.members.values()]
const [linZhou] = members

const reply = (...said: string[]) => {
  const messages: Turn[] = []
  for (const content of said) {
    messages.push({ role: "user", content })
    messages.push({
      role: "assistant",
      content: answer(messages, { community, asker: linZhou!, members, now }).text,
    })
  }
  return answer(messages.slice(0, -1), { community, asker: linZhou!, members, now })
}
const namesOf = ({ people }: ReturnType<typeof reply>) => people?.items.map(({ name }) => name)

test.each([
  [["找个羽毛球搭子"], ["叶知秋", "周屿"]],
  [["Anyone in Shanghai into sailing?"], ["贺听澜"]],
  [["我在备考，帮我找几个同样在备考、能一起冲的清北人"], ["白宁"]],
  [
    ["想认识做 AI Agent 的同学", "只要北京的"],
    ["沈知夏", "江予白"],
  ],
  [["帮我找 3 个人"], ["陆一帆", "程牧远", "沈知夏"]],
  [["推荐几位新同学"], ["陆一帆", "程牧远", "沈知夏"]],
  [["Who should I meet this week?"], ["陆一帆", "程牧远", "沈知夏"]],
  [["Introduce me to a few people"], ["陆一帆", "程牧远", "沈知夏"]],
  [["想认识做投资的同学", "还有别人吗"], undefined],
  [["帮我找会修古董钟表的人"], undefined],
  [["给我一条反对意见"], undefined],
  [["Rehearse tomorrow's conversation"], undefined],
])("%j names %j", (said, names) => {
  expect(namesOf(reply(...said))).toEqual(names)
})

test("somebody elsewhere is named as a weak match, with a reason and without a false one", () => {
  const { people } = reply("想认识在成都做机器人的人")
  expect(people).toMatchObject({ weak: true, items: [{ name: "陆一帆" }] })
  expect(people?.items[0]?.reasons.map(({ text }) => text)).not.toContain("常住成都")
})

test("a short message is drafted for the one named last", () => {
  expect(reply("想认识做 AI Agent 的同学", "帮我写条开场白", "再短一点").text).toMatch(/^知夏你好/)
})

test("an answer about oneself is handed over for the card, another question is not", () => {
  const newcomer = members.find(({ name }) => name === "何小满")!
  const question = answer([{ role: "user", content: "说说我在做什么" }], {
    community,
    asker: newcomer,
    members,
    now,
  }).text
  const next = (content: string) =>
    answer(
      [
        { role: "assistant", content: question },
        { role: "user", content },
      ],
      { community, asker: newcomer, members, now },
    ).text
  expect(next("读社会学")).toContain('<save_profile>{"role":"读社会学"}</save_profile>')
  expect(next("圈子里有哪些人")).not.toContain("save_profile")
})

const { relay_seed, vexo_seed, brinn_seed, tolva_seed } = activitiesTexts.tabs.activities

test.each([
  [relay_seed[0], /一个目标/],
  [relay_seed[1], /one goal/],
  [vexo_seed[0], /方向.*上课/],
  [vexo_seed[1], /direction.*course/],
  [brinn_seed[0], /方向.*在读/],
  [brinn_seed[1], /direction.*student/],
  [tolva_seed[0], /什么时候.*哪一行/],
])("%s is answered with the question that it asks for", (seed, question) => {
  expect(reply(seed)).toEqual({ text: expect.stringMatching(question) })
})

test("the answer to a station's question brings people, and a goal brings three steps", () => {
  for (const direction of ["投资，喜欢多讨论", "AI", "教育"]) {
    const { text, people } = reply(vexo_seed[0], direction)
    expect(people?.items.length).toBeGreaterThan(0)
    expect(text).toContain("航线")
  }
  expect(reply(vexo_seed[0], "消费，喜欢多讨论").text).toContain("课程图鉴")
  expect(reply(tolva_seed[0], "周五晚上").text).toContain("喇叭")
  expect(reply(relay_seed[0], "弄懂机器人行业").text).toMatch(/1\. 课程线索.*2\. .*3\. /s)
})

test("a rewritten bio is still the member's own, whatever it speaks of", () => {
  const bio = "我真的很喜欢徽章和缘分，在做旧城改造。"
  expect(reply(`帮我把这段自我介绍改得更精炼真诚："${bio}"`).text).toMatch(
    /^我喜欢徽章和缘分，在做旧城改造。/,
  )
})

test("the questions that the home offers bring different people", () => {
  const questions = [
    "圈子里有哪些人",
    "帮我找 3 个值得认识的人",
    "帮我发现有趣的人",
    "圈子里谁最近在做新事",
    "帮我找 3 个值得深聊的人",
    "谁最近更新了方向",
    "这周我想认识一个新朋友",
  ]
  const groups = questions.map((question) => namesOf(reply(question))?.sort().join())
  expect(new Set(groups).size).toBe(questions.length)
})
