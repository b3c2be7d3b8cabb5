/*
 * Pins how a pick's reason is read and drafted, which phrases are screened out, and how a message
 * is trimmed and limited.
 */
import { draftHonestyViolation } from "./draftHonesty"
import { buildBerthInviteDraft, inviteMessageIsSendable, normalizeInviteMessage } from "./inviteDraft"

// A reason can be recognized and still give no sentence: 上次的展览 remains a tag, but 上次 is a screened
// phrase, as is 有缘 in the company name. A count of 0, the year 1899 or a line break within the tag
// makes the type none.
test.each([
  [" 都在关注「 AI 」 ", "tag", "看你也在关注「AI」，我这边也在看这块。"],
  ["都在关注「甲」「乙」", "tag", "看你也在关注「甲」「乙」，我这边也在看这块。"],
  ["3 张人格卡跟你同款", "archetype", "我们有 3 张人格卡是同款。"],
  ["同是 2019 级", "year", "我们同是 2019 级。"],
  ["同是北大校友", "school", "我们同是北大校友。"],
  ["同在 澄明科技", "company", "我们同在 澄明科技。"],
  ["都在关注「上次的展览」", "tag", ""],
  ["同在 有缘传媒", "company", ""],
  ["0 张人格卡跟你同款", "none", ""],
  ["同是 1899 级", "none", ""],
  ["同在   ", "none", ""],
  ["都在关注「两\n行」", "none", ""],
  ["漾觉得你们聊得来", "none", ""],
  [undefined, "none", ""],
])("the reason %j is read as %s and drafted as %j", (reason, type, sentence) => {
  const draft = buildBerthInviteDraft({ name: " K ", reason }, "吃饭")
  expect(draft.reason.type).toBe(type)
  expect(draft.text).toBe(`K你好，我们还没打过招呼。${sentence}想约你吃顿饭聊聊，时间你定。`)
})

// Claims of a shared past are tried first, so the first text reports 上次 although 缘分 stands earlier
// in it. Within a list the first matching pattern names the violation.
test.each([
  ["是缘分，上次就想说", "fabricated-rapport:上次"],
  ["好久没聊", "fabricated-rapport:好久(没|不)"],
  ["咱们都见过", "fabricated-rapport:(我们|咱们|之前|以前|上次|上回|先前)(都)?(聊|见|谈|约|碰|合作)过"],
  ["你们很搭", "groundless-reason:很(配|搭)"],
  ["我们还没打过招呼", null],
])("%s is screened as %s", (text, code) => expect(draftHonestyViolation(text)).toBe(code))

test("a message counts without the spaces at its ends, and is cut at its limit", () => {
  expect(["  一二三四  ", "一二三四五"].map(inviteMessageIsSendable)).toEqual([false, true])
  expect(normalizeInviteMessage(` ${"字".repeat(1_001)}`)).toBe("字".repeat(1_000))
})
