/*
 * Pins down three rules of the composer: which problem a visit's draft is told of, which fields
 * each kind sends, and which message a failed post gives. The first two vary or reuse one complete
 * visit, so each row shows only what matters to it. The expected messages are the Chinese ones.
 */
import { ApiError } from "@/core/api/errors"
import { cleanDraft, draftProblem, type ShoutDraft, shoutRequest } from "./shoutDraft"
import { shoutFailureMessage } from "./shoutFailure"

/**
 * The small `x` is on purpose: the check takes either case, and `shoutRequest` must send it as the
 * capital in `SENT`.
 */
const VISITOR = { idCard: "99010119920315002x", phone: "12000000913" }
const VISIT: ShoutDraft = {
  ...cleanDraft(" 进校 "),
  targetCampus: "dod",
  applicant: VISITOR,
  guests: [VISITOR],
}

// The first row changes nothing and expects no problem. The last has a sound first guest, so the
// message must name the second.
test.each<[Partial<ShoutDraft>, string | undefined]>([
  [{}, undefined],
  [{ targetCampus: undefined }, "请选zu或北大"],
  [{ applicant: { ...VISITOR, idCard: "99010119920315002Y" } }, "身份证号 18 位（最后一位可能是 X）"],
  [{ applicant: { ...VISITOR, phone: "22000000913" } }, "手机号 11 位"],
  [{ guests: [VISITOR, { ...VISITOR, phone: "1200000091" }] }, "随行 2：手机号 11 位"],
])("a visit with %j", (change, problem) => {
  expect(draftProblem("campus", { ...VISIT, ...change })?.text).toBe(problem)
})

const SENT = { idCard: "99010119920315002X", phone: "12000000913" }
const WHERE = { forWhom: "alumni_cross", targetCampus: "dod" }

test.each([
  ["coffee", {}],
  ["meal", WHERE],
  ["campus", { ...WHERE, ...SENT, companions: 1, companionPii: [SENT] }],
] as const)("a shout of the kind %s sends its own fields alone", (kind, fields) => {
  // The same full visit is given to every kind, so a field that leaks into a coffee or a meal
  // fails the row. `toEqual` passes over undefined properties, such as the empty `whenText`.
  expect(shoutRequest({ kind, deedScene: null }, VISIT)).toEqual({ type: kind, body: "进校", ...fields })
})

test.each([
  [0, undefined, "网络连接失败 · 草稿已保留，请重试"],
  [200, { ok: false, reason: "不能留联系方式" }, "不能留联系方式 · 草稿已保留"],
  [400, { error: "SQL failed" }, "填写内容未通过校验 · 草稿已保留，请检查后重试"],
  [401, { error: "令牌过期" }, "登录已失效 · 请重新登录，草稿已保留"],
  [
    403,
    { gated: "pct", requiredPct: 60, currentPct: 42 },
    "画像达到 60% 后才能发出（当前 42%） · 草稿已保留，点此继续完善",
  ],
  [403, { gated: "pct", requiredPct: 70 }, "画像达到 70% 后才能发出（当前 55%） · 草稿已保留，点此继续完善"],
  [403, { gated: "pct" }, "当前账号暂时不能发布这类请求 · 草稿已保留"],
  [422, { error: "见 https://rules.example" }, "没有发出 · 草稿已保留，请重试"],
  [429, undefined, "还有请求尚未收尾 · 草稿已保留，请先处理已有请求"],
  [503, { error: "维护中" }, "服务暂时不可用 · 草稿已保留，请稍后重试"],
])("a failure with status %i and %j", (statusCode, body, message) => {
  // The 55 is the percentage the form knew. It shows up only where the reply names a limit without
  // `currentPct`; the row with 42 uses the server's figure.
  expect(shoutFailureMessage(new ApiError("", statusCode, false, JSON.stringify(body)), 55)).toBe(message)
})
