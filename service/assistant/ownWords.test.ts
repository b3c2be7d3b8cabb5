/** @jest-environment node */
import { readFileSync } from "node:fs"
import { FOLLOW_UPS_BY_INTENT, FOLLOW_UPS_BY_KIND } from "@/core/guidance/followUps"
import { GUIDANCE_BY_SURFACE, LURKER_CHAT_GUIDANCE, textOfReply } from "@/core/guidance/tierTexts"
import { noticeQuestion } from "@/features/messages/inbox/noticeQuestion"
import { chat } from "@/ui/texts/dictionary/chat"
import { meTexts } from "@/ui/texts/dictionary/me"
import { createCommunity } from "../community"
import { LIN } from "../members/ids"
import { MEMBER_KINDS } from "../members/member"
import { answer } from "./answer"
import { NOBODY_FITS } from "./sayings"
import { AT_A_LOSS, MISSED } from "./smallTalk"
import type { Reply, Turn } from "./talk"

// The app puts many sentences into the member's mouth. The captain may be at a loss for none of them.

const community = createCommunity()
const members = [...community.members.values()]
const NEWCOMER = "u-he-xiao-man"

/**
 * Plays a whole talk and returns the last reply. The earlier sentences get the captain's real
 * answers, not canned ones, so a follow-up meets the history that it would meet in the app. `said`
 * needs at least one sentence.
 */
function reply(said: string[], askerId = LIN) {
  const situation = { community, asker: community.members.get(askerId)!, members, now: community.clock.now() }
  const turns: Turn[] = []
  for (const content of said.slice(0, -1)) {
    turns.push({ role: "user", content })
    // `answer` runs before this push, so it sees turns that end with the member's sentence.
    turns.push({ role: "assistant", content: answer(turns, situation).text })
  }
  return answer([...turns, { role: "user", content: said.at(-1)! }], situation)
}

/**
 * Both languages of each text are listed, and only the start of a reply is compared, since more
 * may follow the excuse.
 */
const NO_ANSWER = [NOBODY_FITS, MISSED, ...AT_A_LOSS].flatMap((texts) => Object.values(texts))
const isAtALoss = ({ text }: Reply) => NO_ANSWER.some((words) => text.startsWith(words))
/**
 * Returns the talks that fail for either of the two askers, so that a failed `toEqual([])` prints
 * the very sentences at fault.
 */
const unanswered = (talks: string[][]) =>
  talks.filter((said) => [LIN, NEWCOMER].some((id) => isAtALoss(reply(said, id))))

/**
 * Takes the first column of a table row, a name in backticks, as the intent and the third as its
 * sentence. The iterator can be run through only once. The path is relative to the directory in
 * which the tests are started.
 */
const CARD_ROWS = readFileSync("docs/cards.md", "utf8").matchAll(/^\| `(\w+)` \|[^|]+\| ([^|]+) \|/gm)
const QUESTION_OF: Record<string, string> = {
  profile_build: "帮我完善名片",
  ...Object.fromEntries([...CARD_ROWS].map(([, intent, sentence]) => [intent, sentence])),
}

test("every chip below a reply is answered", () => {
  // Each chip is said after the question of its own intent. An intent without a row in the table
  // or an entry in `QUESTION_OF` would start the talk with undefined.
  const followUps = [FOLLOW_UPS_BY_INTENT, ...Object.values(FOLLOW_UPS_BY_KIND)].flatMap(Object.entries)
  // These chips belong to no intent, so they are tried after two different first questions.
  const everywhere = [...GUIDANCE_BY_SURFACE.chat, ...LURKER_CHAT_GUIDANCE].flat().map(textOfReply)
  expect(
    unanswered([
      ...followUps.map(([intent, chip]) => [QUESTION_OF[intent]!, textOfReply(chip)]),
      ...everywhere.flatMap((chip) =>
        [QUESTION_OF.match!, QUESTION_OF.shadow!].map((first) => [first, chip]),
      ),
    ]),
  ).toEqual([])
})

test("every question that the home, the Me tab or a notice asks is answered, in both languages", () => {
  const pairs = Object.entries({ ...chat, ...meTexts.tabs.me })
    .filter(([key]) =>
      /^sugg_|^voyage_(?!custom).*_prompt$|_seed_prompt$|^credit_seed_|^badges_seed_/.test(key),
    )
    .flatMap(([, pair]) => pair as readonly string[])
  const ofNotices = (["zh", "en"] as const).flatMap((language) =>
    ["weekly_recap", "capsule"].flatMap((notice) =>
      MEMBER_KINDS.map((kind) => noticeQuestion(notice, kind, language)!.seed),
    ),
  )
  // Guards the next check: if the keys were renamed and the pattern found nothing, an empty list
  // would pass as fully answered.
  expect(pairs.length).toBeGreaterThan(100)
  expect(unanswered([...pairs, ...ofNotices].map((seed) => [seed]))).toEqual([])
})

test.each([
  ["组个饭局聊机器人", "换一桌人"],
  ["有人三天没回我", "转攻下一个"],
])("after %s, %s brings others each time", (first, again) => {
  // Three separate talks, in which `again` is said once, twice and three times. Only the last
  // reply of each is kept.
  const replies = [1, 2, 3].map((times) => reply([first, ...Array(times).fill(again)]))
  const ids = replies.flatMap(({ people }) => people?.items.map(({ id }) => id))
  // Three replies with three people each make nine, and the set below shows that nobody comes
  // twice.
  expect(ids).toHaveLength(9)
  expect(new Set(ids).size).toBe(9)
})

// The `s` flag lets a pattern reach across paragraphs. `^(?!.*name)` demands that the name is
// nowhere in the reply, and `\*\*` that somebody is still introduced in bold.
test.each<[string[], RegExp]>([
  [["帮我给苏晚晴写条开场白", "加上我在做的事"], /苏晚晴.*我正在做「机器人」/s],
  [["帮我引荐苏晚晴", "换中间人"], /苏晚晴.*卡片里的「换中间人」/],
  [["陪我彩排一下", "我的导师"], /我来当对方/],
  [["组个饭局聊机器人", "换一桌人"], /^(?!.*陆一帆).*\*\*/s],
  [["再帮我找几个像 许念安 这样的人"], /^(?!.*许念安).*\*\*/s],
  [["帮我发现几个我还没聊过的圈内人"], /还没约过/],
  [["帮我准备 2026 年度晚宴这桌的话题——我是主理人，13 人已报名"], /1\. .*2\. .*3\. /s],
  [
    ["我想联系 Brinn.|坞 里的「观鸟会」。先复用你已经掌握的我的角色，帮我写给公开联系人"],
    /观鸟会.*我是林舟/s,
  ],
  [["Help me arrange a meetup"], /^This table.*\*\*/s],
  [["Introduce two classmates to each other"], /Ask each/],
  [["Tell me how to earn shared-memory badges"], /note afterwards/],
])("%j gets what it asks for", (said, point) => {
  expect(reply(said).text).toMatch(point)
})
