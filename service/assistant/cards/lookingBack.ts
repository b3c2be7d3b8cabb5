/*
 * Turns the member's notes, invitations, introductions and verdicts into short answers, which the
 * table in `seedAnswers.ts` calls for. Records mostly come through `logbook.ts`, newest first and
 * already joined with their people; `inPeriod` then narrows them where a question is about a span
 * of time. `inLanguage` picks the wording at the end. No state is kept between calls, and the
 * present is `talk.now` throughout.
 */
import { shanghaiCalendar } from "@/core/shanghaiTime"
import { namedYear } from "@/features/cards/snapshot/snapshotYear"
import { briefingOf } from "../../features/briefing/briefingItems"
import { namedConversationsOf } from "../../features/messages/conversations"
import { hasBegunMeetup } from "../../features/messages/invitations"
import { verdictsOf } from "../../features/mind/feature"
import { weeklyRecapOf } from "../../features/recap/weeklyRecap"
import type { Member } from "../../members/member"
import { peerIdOf } from "../../records"
import { WEEK_MS } from "../../time"
import type { Talk } from "../talk"
import { bridgedBy, meetupsOf, namesOf, notesOf, unansweredOf } from "./logbook"

// Answers about the member's own past. Where nothing is on record, they say so.

const MOST_NEWS = 3

/**
 * Both texts are built before one is chosen, so a template in either language must be able to run
 * whatever the language of the talk is.
 */
export const inLanguage = ({ language }: Talk, zh: string, en: string) => (language === "zh" ? zh : en)

const numbered = (lines: string[]) => lines.map((line, index) => `${index + 1}. ${line}`).join("\n")

/**
 * The current year is read on Shanghai's calendar, as the records' years are in `inPeriod`, so
 * that the two can be compared.
 */
const yearIn = ({ question, now }: Talk) => namedYear(question, shanghaiCalendar(now).year)

/** Of the year that the question names, else since a time: for a week, if none is given. */
function inPeriod(talk: Talk, since = talk.now - WEEK_MS) {
  // Worked out once, then shared by the returned test for all entries. A named year overrides
  // `since` altogether, even the 0 that `stepsFromNotes` passes.
  const year = yearIn(talk)
  // The year is that of Shanghai: 17:00 UTC on 31 December is already 01:00 on 1 January there and
  // counts for the new year. Without a year the bound is strict, so an entry exactly a week old is
  // left out.
  return ({ createdAt }: { createdAt: number }) =>
    year ? shanghaiCalendar(createdAt).year === year : createdAt > since
}

export function stepsFromNotes(talk: Talk, most: number, about?: Member): string {
  // The 0 lifts the limit of a week, so old notes count too unless the question names a year.
  // People are compared by identity, which works because `logbook.ts` attaches the member objects
  // of the talk; `about` must be one of those and not a copy.
  const notes = notesOf(talk)
    .filter(inPeriod(talk, 0))
    .filter(({ person }) => !about || person === about)
  if (notes.length === 0) {
    const next = `先记下${about ? `**${about.name}**` : "对方"}说的一句话，和你答应的一件事，下一步就在里面。`
    return inLanguage(
      talk,
      `我这里还没有这样的笔记，不替你编。${next}`,
      "You have no notes yet. Keep one line they said and one thing you promised; the next step is in there.",
    )
  }
  // Notes arrive newest first, so the cut keeps the latest ones. With `most` at 3 and two notes,
  // both are listed.
  const steps = numbered(notes.slice(0, most).map(({ person, text }) => `**${person.name}**：「${text}」`))
  return inLanguage(
    talk,
    `从你自己记下的开始：\n\n${steps}\n\n里面答应过的事，周五前做掉；没答应什么的，就回 TA 一句你后来想到的。`,
    `Start from your own notes:\n\n${steps}\n\nDo what you promised by Friday. Where you promised nothing, write what you have thought since.`,
  )
}

export function contradiction(talk: Talk): string {
  const verdicts = verdictsOf(talk.community, talk.asker.id)
  // Looks for a topic that has two different stances and stops at the first. With A accepted, B
  // accepted and A rejected, the first entry already qualifies because of the third. No verdicts,
  // or a single one, give undefined and so the answer that nothing clashes.
  const turned = verdicts.find(({ topic, stance }) =>
    verdicts.some((one) => one.topic === topic && one.stance !== stance),
  )
  if (turned) {
    return inLanguage(
      talk,
      `有一处：针对「${turned.topic}」的同一条反驳，你接受过，也拒绝过。两次之间，是来了新证据，还是只换了心情？`,
      `One: you have both accepted and rejected the same objection to "${turned.topic}". Did new evidence come in between, or only a new mood?`,
    )
  }
  return inLanguage(
    talk,
    "你表过的态里，我没找到互相打架的。这也可能是盲点：还没被人认真反驳过。跟我要一条反对意见试试。",
    "I find no two stances of yours at odds. That may be the blind spot: nobody has pushed back in earnest yet.",
  )
}

export function meetupsWorthMore(talk: Talk): string {
  // Counts meetups from either side, whoever sent the invitation, whereas `successes` keeps to
  // those the asker sent.
  const agreed = meetupsOf(talk).filter(inPeriod(talk)).filter(hasBegunMeetup)
  if (agreed.length === 0) {
    return inLanguage(
      talk,
      "这七天还没有约成的，谈不上跟进。先约一个人。",
      "No meetup came about this week, so there is none to follow up. Invite one person first.",
    )
  }
  // The number counts meetups while `namesOf` drops repeated names, so three meetups with two
  // people read as 3 and two names.
  return inLanguage(
    talk,
    `这七天约成 ${agreed.length} 次：${namesOf(agreed)}。还没定时间的先定时间；见过的，挑那个你事后还在想 TA 的话的人跟进。`,
    `${agreed.length} came about this week: ${namesOf(agreed)}. Fix a time where there is none, and follow up with whoever said something you still think about.`,
  )
}

export function successes(talk: Talk): string {
  const sent = meetupsOf(talk)
    .filter(inPeriod(talk))
    .filter(({ fromUserId }) => fromUserId === talk.asker.id)
  // One entry for each accepted invitation, repeats included: its length is the number that came
  // about.
  const kinds = sent.filter(({ status }) => status === "accept").map(({ kind }) => kind)
  // Accepted invitations of a kind divided by all sent of that kind. With two of five coffees and
  // one of one dinner, the shares are 0.4 and 1, and dinner wins. The divisor cannot be 0, because
  // the kinds asked about come from `sent` itself.
  const share = (kind: string) =>
    kinds.filter((one) => one === kind).length / sent.filter((one) => one.kind === kind).length
  const year = yearIn(talk)
  const when =
    year === shanghaiCalendar(talk.now).year
      ? inLanguage(talk, "今年", "this year")
      : inLanguage(talk, `${year} 年`, `in ${year}`)
  // Sorts a copy, since `share` and the count below still read `kinds`. Equal shares keep their
  // order, so the kind accepted in the more recently created invitation comes first. Without any
  // accepted invitation `best` is undefined, and the answer claims no pattern.
  const [best] = [...kinds].sort((one, other) => share(other) - share(one))
  return inLanguage(
    talk,
    `${when}你发出 ${sent.length} 条邀约，约成 ${kinds.length} 次。${best ? `成得最多的约法是「${best}」，下次先用它。` : "还看不出模式，先从二十分钟的咖啡约起。"}`,
    `You sent ${sent.length} invitations ${when}, and ${kinds.length} came about. ${best ? `"${best}" worked best; lead with it.` : "That is too few for a pattern."}`,
  )
}

export function chains(talk: Talk): string {
  const forwarded = bridgedBy(talk).filter(inPeriod(talk))
  if (forwarded.length === 0) {
    return inLanguage(
      talk,
      "这段时间没有经你转达的引荐。有人来借桥时，收件箱里会有通知。",
      "No introduction went through you in that time. When somebody asks, it will be in your inbox.",
    )
  }
  // An introduction counts as connected once the requester has a named conversation with the
  // target. Only the existence of the thread is tested, not what was said in it.
  const { length } = forwarded.filter(({ requesterId, targetId }) =>
    namedConversationsOf(talk.community, requesterId).some(
      (thread) => peerIdOf(thread, requesterId) === targetId,
    ),
  )
  return inLanguage(
    talk,
    `你转达了 ${forwarded.length} 条引荐，对岸是${namesOf(forwarded)}；其中 ${length} 条接上了头。聊得怎样我不偷听，你可以问一句托你的人。`,
    `You forwarded ${forwarded.length}, to ${namesOf(forwarded)}, and ${length} connected. I don't listen in; ask whoever came to you how it went.`,
  )
}

export function weekInFull(talk: Talk): string {
  const { counts, topTags } = weeklyRecapOf(talk.community, talk.asker)
  // Not limited to the week, unlike the recap's figures: an invitation from last month that is
  // still pending counts.
  const waiting = unansweredOf(talk).length
  const [tag] = topTags
  return numbered([
    inLanguage(
      talk,
      `约了 ${counts.outbox} 次，记了 ${counts.memos} 笔。两个数差得越远，漏掉的越多。`,
      `${counts.outbox} invitations, ${counts.memos} notes. The further apart those are, the more slips away.`,
    ),
    tag
      ? inLanguage(
          talk,
          `你找的人偏向「${tag}」。是有意的就继续，不是就换个方向。`,
          `Your people lean towards "${tag}". Keep on if you meant it.`,
        )
      : inLanguage(
          talk,
          "这周还没有重心，下周先挑一个方向。",
          "The week had no focus; pick one for the next.",
        ),
    inLanguage(
      talk,
      `有 ${waiting} 条邀约在等回音。等的时候别停，去约下一个。`,
      `${waiting} invitations await an answer. Don't wait with them.`,
    ),
  ])
}

/** The briefing is written in Chinese alone. */
function newsInEnglish({ members, asker }: Talk): string {
  // The empty array makes `flatMap` drop a member who has no name, has nothing recent, or is the
  // asker. What remains keeps the order of `members`, and the cut below takes the first three of
  // it.
  const lines = members.flatMap(({ id, name, lately }) =>
    name && id !== asker.id && lately ? `**${name}** ${lately.en}.` : [],
  )
  return lines.length
    ? `What people in the circle have been up to:\n\n${numbered(lines.slice(0, MOST_NEWS))}`
    : "The water is still this week."
}

export function news(talk: Talk): string {
  if (talk.language === "en") return newsInEnglish(talk)
  // The briefing marks bold with HTML b tags and the reply uses Markdown, so opening and closing
  // tags alike become double asterisks. Other tags would stay as they are.
  const lines = briefingOf(talk.community, talk.asker).items.map(({ html }) => html.replace(/<\/?b>/g, "**"))
  return lines.length ? `这周圈子里和你有关的：\n\n${numbered(lines)}` : "这周水面很静，没有和你有关的动静。"
}
