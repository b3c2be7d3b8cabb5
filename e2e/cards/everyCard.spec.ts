/*
 * Takes its test cases from the table in docs/cards.md: a member, a sentence to type, and patterns
 * for the card and for the words of the reply. Rows are grouped by member and cut into
 * conversations, each of which becomes one test. Editing the table therefore changes what is
 * tested, and another test holds its intents against INTENT_KINDS.
 */
import { readFileSync } from "node:fs"
import { INTENT_KINDS } from "../../core/chat/intentKinds"
import { ANNOUNCED_DINNER_YEAR } from "../../core/dinner"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { askCaptain } from "../support/chat"

const MEMBERS: Record<string, string> = { 林舟: LIN, 许念安: XU }
const ROWS_A_CONVERSATION = 9

/**
 * The path is relative to the working directory. Table rows are known by the backtick that opens
 * their first cell, which leaves out the heading and the divider.
 */
const ROWS = readFileSync("docs/cards.md", "utf8")
  .split("\n")
  .filter((line) => line.startsWith("| `"))
  .map((line) => {
    // The slice drops the outer "| " and " |", and the rest is split at bars with a space on both
    // sides. A bar without spaces, as between two choices in a pattern, stays inside its cell.
    const [intent = "", who = "", sentence = "", shows = "", says = ""] = line.slice(2, -2).split(" | ")
    return { intent: intent.replaceAll("`", ""), who, sentence, shows, says }
  })

const conversations = Object.entries(MEMBERS).flatMap(([name, memberId]) => {
  // Rows are matched by name, so a name used in the table needs an entry in MEMBERS.
  const own = ROWS.filter(({ who }) => who === name)
  // Twenty rows would give ceil(20 / 9) = 3 conversations of 9, 9 and 2 rows.
  return Array.from({ length: Math.ceil(own.length / ROWS_A_CONVERSATION) }, (_, index) => ({
    memberId,
    rows: own.slice(index * ROWS_A_CONVERSATION, (index + 1) * ROWS_A_CONVERSATION),
  }))
})

/** Runs inside the page: the texts that reach beyond the card's sides. */
function overflowOf(card: HTMLElement): string[] {
  const { left, right } = card.getBoundingClientRect()
  return [...card.querySelectorAll("[dir]")].flatMap((text) => {
    const box = text.getBoundingClientRect()
    // Texts without width are skipped as hidden, and one pixel on either side is allowed for
    // rounding.
    return box.width > 0 && (box.left < left - 1 || box.right > right + 1) ? [text.textContent ?? ""] : []
  })
}

for (const { memberId, rows } of conversations) {
  test(`a sentence raises its card: ${rows.map(({ intent }) => intent).join(", ")}`, async ({
    openApp,
    service,
  }) => {
    test.slow()
    // Not today: the annual dinner has a head count only from its announcement to the year's end.
    await service.resetAt(`${ANNOUNCED_DINNER_YEAR}-11-14T15:00:00+08:00`, "default")
    const page = await openApp({ as: memberId })
    for (const { intent, sentence, shows, says } of rows) {
      const { words, card } = await askCaptain(page, sentence)
      // A soft check notes the failure under the row's intent and goes on, so one run reports the
      // other rows too. The s flag lets a dot in the pattern cross line breaks.
      await expect.soft(words, intent).toContainText(new RegExp(says, "s"))
      await expect.soft(card, intent).toContainText(new RegExp(shows, "s"))
      expect.soft(await card.evaluate(overflowOf), intent).toEqual([])
    }
    await expectAccessible(page, "the last cards", { spokenNames: /^举报并屏蔽|^约 |^进入/ })
  })
}

test("every kind of card has a row", () => {
  const withoutCard = ["profile_build"]
  // Comparing sorted lists finds a missing kind, an unknown one and one that has two rows. A kind
  // that has no card must be named in withoutCard.
  expect([...withoutCard, ...ROWS.map(({ intent }) => intent)].sort()).toEqual([...INTENT_KINDS].sort())
})

test("the people of a reply are drawn also where the question's words mean another card", async ({
  openApp,
}) => {
  const page = await openApp({ as: LIN })
  for (const search of ["我想找做数据分析的同学", "帮我找 3 个值得认识的人"]) {
    const { card } = await askCaptain(page, search)
    await expect(card).toContainText("AI 撮合简报")
    await expect(card).not.toContainText("校友信用画像")
  }
  const { words, card } = await askCaptain(page, "找个运动搭子打羽毛球")
  await expect(words).toContainText("叶知秋")
  await expect(card).toContainText("ONE PARTNER")
  await expect(card).not.toContainText("AI 撮合简报")
})
