import type { ProbeArchive } from "@/core/queries/probeArchive"
import type { Community } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { LIN, XU } from "../../members/ids"
import { DAY_MS } from "../../time"
import { answersOf, askedQuestions } from "./dailyQuestions"

const router = memberRouter()

router.get("/api/probe/archive", (c) => {
  const { community, member } = c.var
  const cards = answersOf(community, member.id).map((answer) => {
    const query = new URLSearchParams({ probeId: answer.probeId, u: member.id, c: answer.senderChoice })
    return { ...answer, qr: { pending: false, url: new URL(`/web/probe-answer?${query}`, c.req.url).href } }
  })
  return c.json({ cards } satisfies ProbeArchive)
})

const PAST_QUESTIONS: Array<{ probeNo: number; question: string; options: [lins: string, xus: string] }> = [
  {
    probeNo: 41,
    question: "凭空多出一个没人找你的下午，你会拿它做什么？",
    options: ["出门乱走", "关机补觉"],
  },
  { probeNo: 42, question: "能给大一的自己捎一句话，你劝哪一件？", options: ["多去敲几扇门", "别怕慢一点"] },
]

function twoPastQuestions(community: Community) {
  for (const [index, asked] of PAST_QUESTIONS.entries()) {
    const probeId = `probe-${asked.probeNo}`
    const [lins, xus] = asked.options
    askedQuestions(community).set(probeId, {
      ...asked,
      probeId,
      askedAt: community.clock.now() - (PAST_QUESTIONS.length - index) * DAY_MS,
      choices: new Map([
        [LIN, lins],
        [XU, xus],
      ]),
    })
  }
}

export const dailyQuestions: Feature = {
  endpoints: [router],
  scenes: { "daily-questions": { steps: [twoPastQuestions] } },
  defaultSteps: [twoPastQuestions],
  exportMember: (community, { id }) => ({ dailyAnswers: answersOf(community, id) }),
  forgetMember: (community, { id }) => {
    const { length } = answersOf(community, id)
    for (const { choices } of askedQuestions(community).values()) choices.delete(id)
    return length
  },
}
