/*
 * Puts together the message for one member from a Letter, which already holds what is asked and
 * who else comes. The language of the Letter picks one of two branches; both join a greeting, a
 * reason, the company and the request, whose words `ask` makes for the given moment.
 */
import { calledName } from "@/core/calledName"
import { GREETS } from "@/core/plan/tellPlan"
import type { MemberCard } from "@/core/queries/members"
import type { Letter } from "./letterOf"

function reasonInEnglish(tag?: string): string {
  const isEnglish = tag && !/[\u3400-\u9fff]/.test(tag)
  return isEnglish
    ? `I see you work on ${tag}. So do I, and I'd love to hear what you learned the hard way. `
    : "I'd love to get to know you. "
}

/** What one member would be sent, in the words and the language of whoever asks. */
export function draftInvitation(to: MemberCard, invitation: Letter, now: number) {
  const { kind, isInEnglish, isForTalk, others = [], ask } = invitation
  const { name, tags } = to
  const [tag] = tags
  if (isInEnglish) {
    const reason = isForTalk ? reasonInEnglish(tag) : ""
    const company = others.length > 0 ? `I'm asking ${others.join(" and ")}, too. ` : ""
    // "张伟 David"
    const called = /[\u3400-\u9fff] ([a-z'-]+)$/i.exec(name)?.[1] ?? calledName(name)
    return { to, kind, message: `Hi ${called}! ${reason}${company}${ask(now)}` }
  }
  // Without a tag this would contain "undefined", but the next line then takes "想认识你。" instead.
  const pits = kind === "喝咖啡" ? `看你在做 ${tag}——我这边也在看这块，想听你踩过的坑。` : ""
  const reason = tag ? pits : "想认识你。"
  const company = others.length > 0 ? `我也约了${others.join("、")}。` : ""
  // Has to come before the greeting: a text that greets by itself gets no second "你好", and the
  // others who are asked are then named after it, not before.
  const asked = ask(now)
  const hello = GREETS.test(asked) ? "" : `${calledName(name)}你好，`
  return {
    to,
    kind,
    message: `${hello}${isForTalk ? reason : ""}${hello && company}${asked}${hello ? "" : company}`,
  }
}
