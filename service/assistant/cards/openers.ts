import { calledName } from "@/core/calledName"
import type { Member } from "../../members/member"
import { hook } from "../drafts"
import type { Talk } from "../talk"

type Facts = { topic: string; own: string; asker: Member }

/** A first message for each thing that a member may ask of it; the first that fits is written. */
const OPENERS: [asked: RegExp, write: (facts: Facts) => string][] = [
  [/擦肩/, ({ topic }) => `我们刚在附近擦肩，周五喝杯咖啡聊${topic}？`],
  [/摆渡者/, ({ topic }) => `想请教${topic}，看到你在线，能聊十分钟吗？`],
  [/30 ?字/, ({ topic }) => `周五三点校门口咖啡，聊聊${topic}？`],
  [/正式风格/, ({ topic }) => `冒昧打扰。希望就「${topic}」向你请教 30 分钟，咖啡我请，时间依你方便。`],
  [/轻松风格/, ({ topic }) => `对「${topic}」好奇很久了，总算逮到一个行家。哪天有空，一杯咖啡换你几个故事？`],
  [/再聊一次/, ({ topic }) => `上回人多，「${topic}」只开了个头。想单独再约你半小时，下周哪天方便？`],
  [/跟进/, ({ topic }) => `上回你讲的「${topic}」，我回去又想了一遍。有一处想接着问，这周方便吗？`],
  [
    /重联并邀/,
    ({ topic }) => `好久不见。下次的局想聊「${topic}」，排座位时先想到了你。来坐坐，顺便讲讲近况？`,
  ],
  [
    /组一个局|下次局/,
    ({ topic }) => `我在组一个小局，五六个人，聊「${topic}」。你是我第一个想请的，不用准备，人来就行。`,
  ],
  [
    /真实的|观点碰撞/,
    ({ topic }) => `我一直觉得「${topic}」难在找对问题，不在方法。你是做这个的，觉得我错在哪？`,
  ],
  [
    /正在做的事/,
    ({ topic, own }) => `我正在做「${own}」，卡住的那一步绕不开「${topic}」。这条路你走过，能借二十分钟吗？`,
  ],
  [/最近在做什么/, ({ topic }) => `我对你的印象还停在「${topic}」。最近有没有在试什么新东西？很想听听。`],
  [
    /久未联系|好久没联系/,
    ({ topic }) => `好久没联系。前两天聊到「${topic}」，一下想起了你。最近怎么样？找个下午坐坐吧。`,
  ],
  [
    /自我介绍/,
    ({ topic, own, asker }) =>
      `我是${asker.role || "圈子里的同学"}，心思都在「${own}」上。看到你在做「${topic}」，有个问题只有做过的人答得了。想约你 30 分钟，时间地点随你。`,
  ],
]

const usual = ({ topic }: Facts) =>
  `${topic && `看到你在做「${topic}」。`}我有一个问题自己想不通，想请你喝杯咖啡，二十分钟就够。这周哪天方便？`

/** Holds the receiver's full name and nobody else's: the card below takes its person from the reply. */
export function openerFor(person: Member, { asker, question }: Talk): string {
  const topic = hook(asker, person)
  // All the others speak of it.
  const write = (topic && OPENERS.find(([asked]) => asked.test(question))?.[1]) || usual
  const facts = { topic, own: asker.tags[0] ?? "一个新项目", asker }
  return `写给**${person.name}**：\n\n${calledName(person.name)}你好，${write(facts)}`
}

/** Asks for advice only: whoever gets it may not know the target at all. */
export const askingTheWay = (asked: Member, target: Member): string =>
  `写给**${asked.name}**：\n\n${calledName(asked.name)}你好，问个路：我想认识${target.name}，不确定你们熟不熟。你知道谁适合介绍吗？还是觉得我直接写信更好？不用替我转达，没头绪也完全没关系。`
