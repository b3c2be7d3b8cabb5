/*
 * Checks the poster from a post's raw fields down to the text that is drawn. The tables give a
 * post with the title lines and rows expected of it, while the redaction tests build the whole
 * scene and search its texts, so that a leak through any drawn field shows up. Two small tables at
 * the end pin down the redaction and the line breaking by themselves. The scene is built for the
 * vector target, which takes its text widths from the estimate and needs no canvas.
 */
import { stepsOfKind, VECTOR_TARGET } from "@/features/posters/scene"
import { buildReferralPosterModel, type ReferralPosterInput } from "./posterModel"
import { referralPosterScene } from "./posterScene"
import { redactReferralPosterSummary } from "./redaction"
import { wrapReferralPosterText } from "./wrapping"

type Post = Partial<ReferralPosterInput>

const modelOf = (post: Post) => buildReferralPosterModel({ id: "r-1", isMine: false, ...post })

/**
 * Blank fields stand in for those a case leaves out, so that each case names just what it is
 * about.
 */
const summary = (fields: Partial<Post["materialSummary"]>): Post => ({
  company: "某科技",
  materialSummary: { positionTitle: "", companySummary: "", roleRequirements: "", ...fields },
})

/**
 * A step's text is a plain string or a list of coloured runs; the runs are joined, so a word split
 * between two of them is still found.
 */
const drawnLines = (post: Post) =>
  stepsOfKind(referralPosterScene(modelOf(post), "https://a.example", VECTOR_TARGET).steps, "text").map(
    ({ text, y }) => ({ y, text: typeof text === "string" ? text : text.map((run) => run.text).join("") }),
  )

// Where the position comes from decides whether the note gets a row. With "某科技｜招聘测试" the company
// field names it and the note stays as "说明"; with "算法实习" the note itself is the title and is not
// repeated below.
test.each<[Post, title: string[], rows: string[]]>([
  [{}, ["校友内推"], ["公司 校友内推"]],
  [{ company: "某科技 ｜ 招聘算法工程师" }, ["招聘：算法工程师"], ["公司 某科技"]],
  [{ company: "某科技", note: "算法实习" }, ["招聘：算法实习"], ["公司 某科技"]],
  [
    { company: "某科技", note: "招聘：后端开发，要求三年经验" },
    ["招聘：后端开发，", "要求三年经验"],
    ["公司 某科技"],
  ],
  [
    { company: "某科技", note: "诚聘 Infrastructure Lead。先聊 Engineering" },
    ["招聘：Infrastructure", "Lead。先聊 Engineering"],
    ["公司 某科技"],
  ],
  [
    { company: "某科技｜招聘测试", note: "Infrastructure 方向" },
    ["招聘：测试"],
    ["公司 某科技", "说明 Infrastructure 方向"],
  ],
  [{ company: "【灯塔 诚聘若干名测试】" }, ["招聘：测试"], ["公司 灯塔"]],
  [{ company: "【灯塔】｜招聘测试（北京）" }, ["招聘：测试（北京）"], ["公司 灯塔"]],
  [
    { company: "Engineering Partners（北京）", note: "Engineering Manager" },
    ["招聘：Engineering", "Manager"],
    ["公司 Engineering Partners（北京）"],
  ],
  [{ company: "某科技", note: "Full-stack zhangsanfeng" }, ["招聘：Full-stack", "••••"], ["公司 某科技"]],
  [{ company: "海图实验室项目招募" }, ["校友内推"], ["公司 海图实验室"]],
  [{ company: "灯塔项目招募" }, ["校友内推"], ["项目 灯塔"]],
  [{ company: "某科技", note: `${"长".repeat(30)}，先聊聊。` }, ["校友内推"], ["公司 某科技", "说明 先聊聊"]],
  [
    { company: "名".repeat(30), note: "长".repeat(30) },
    ["校友内推"],
    [`公司 ${"名".repeat(26)}…`, "说明 完整机会说明请登录后查看"],
  ],
  [
    summary({
      companySummary: "公司主要业务涉及人工智能、云计算以及大数据平台",
      roleRequirements: "要求：3年以上、熟悉分布式系统与团队管理，具备架构设计能力",
    }),
    ["校友内推"],
    [
      "公司 某科技",
      "业务 AI、云计算与大数据平台",
      "要求 3年以上经验，负责架构设计能力、团队管理与熟悉分布式系统",
    ],
  ],
  [
    summary({ companySummary: "业务聚焦于储能，聚焦于电网", roleRequirements: "5年以上" }),
    ["校友内推"],
    ["公司 某科技", "业务 储能与电网", "要求 5年以上经验"],
  ],
  [
    summary({ positionTitle: "岗".repeat(40) }),
    [`招聘：${"岗".repeat(10)}`, `${"岗".repeat(12)}…`],
    ["公司 某科技"],
  ],
])("the poster of %j", (post, title, rows) => {
  const { companyLines, detailRows } = modelOf(post)
  expect([companyLines, detailRows.map(({ label, text }) => `${label} ${text}`)]).toEqual([title, rows])
})

test("only the publisher's own poster names them", () => {
  const post: Post = { id: "ab-c_d12ef", kind: "broker", name: "林舟", role: "研究生", grade: "2025 · 硕士" }
  // Months count from zero, so 2 is March. The serial drops the signs from the id and keeps the
  // last six characters: "abcd12ef" gives "CD12EF".
  expect(modelOf({ ...post, isMine: true, at: new Date(2027, 2, 7).getTime() })).toMatchObject({
    tags: ["机会牵线", "研究生", "2025 · 硕士"],
    publisher: "林舟",
    publisherMeta: "研究生 · 2025 · 硕士",
    date: "2027-03-07",
    serial: "CD12EF",
  })
  // The same post without isMine: the fields are still in the input, but must not reach a drawn
  // line.
  expect(JSON.stringify(drawnLines(post))).not.toMatch(/林舟|研究生|硕士/)
})

test("on the fullest poster a long name ends before the QR code, and the last line clears date and edge", () => {
  const full = summary({
    positionTitle: "机器人视觉工程师",
    companySummary: "仓储",
    roleRequirements: "调试",
  })
  const post = { ...full, isMine: true, name: "名".repeat(14) }
  // The card starts at 411, and 551 less 411 leaves 140, below the 160 at which its lines stand at
  // full distance.
  expect(modelOf(post)).toMatchObject({ publisher: `${"名".repeat(10)}…`, publisherCardHeight: 140 })
  // With the factor 140 / 160 = 0.875 the date stands at 411 + 118 × 0.875 = 514.25 and the call
  // at 411 + 140 − 24 × 0.875 = 530.
  expect(
    drawnLines(post)
      .slice(-2)
      .map(({ y }) => y),
  ).toEqual([514.25, 530])
})

// The pattern beside each secret matches fragments of it, so a half-hidden number fails as well.
// Full-width digits and zero-width spaces are among the spellings.
test.each([
  ["https://jobs.example/a?b=7 欢迎", /jobs|example/],
  ["hr@qf.cn", /hr|qf/],
  ["+86 138 0013 8000", /138|0013|8000/],
  ["微信号：linzh", /linzh/],
  ["内推码 QF7", /QF7/],
  ["t.cn/AbC", /t\.cn|AbC/],
  ["138-0013 8000", /138|0013|8000/],
  ["１３８００１３８０００", /138|１３８/],
  ["138\u200b0013\u200b8000", /138|0013|8000/],
  ["(010) 6278 1234", /6278|1234/],
  ["+1 415 555 0134", /415|0134/],
  ["微信号是 linzh", /linzh/],
  ["wx ID: linzh", /linzh/],
  ["QQ 7654321", /7654/],
])("%s reaches neither a drawn text nor the file's name, wherever it was written", (secret, trace) => {
  const fields = { positionTitle: secret, companySummary: secret, roleRequirements: secret }
  const posts: Post[] = [
    { company: secret },
    { company: `某科技｜招聘前端 ${secret}` },
    { note: secret },
    { note: `${secret} 找我。欢迎` },
    summary(fields),
    { role: secret },
    { isMine: true, name: secret, role: secret, grade: secret },
  ]
  for (const post of posts) {
    const drawn = drawnLines(post).map(({ text }) => text)
    // The model's company is checked besides the drawn lines, because it names the file and
    // appears in no text step.
    expect(drawn.join("") + modelOf(post).company).not.toMatch(trace)
  }
})

test("a number is hidden also where the position is cut off in the middle of it", () => {
  // The filler takes 34 of the 40 characters a position may have, so a cut made before redaction
  // would leave "138001", too short to be known as a phone number.
  const note = `招聘${"a ".repeat(17)}13800138000`
  expect(modelOf({ note }).companyLines.join("")).not.toContain("138")
})

// The pairs mark the limits: "ab123" stays and "ab1234" is hidden, "marketing" with nine letters
// stays and "leadership" with ten is hidden.
test.each([
  ["微信 abc", "微信 abc"],
  ["2026-2027 届，手机 App，Node.js/Vue", "2026-2027 届，手机 App，Node.js/Vue"],
  ["ab123 ab1234", "ab123 ••••"],
  ["👨‍👩‍👧 138\u200d0013\u200d8000", "👨‍👩‍👧 联系方式请登录后查看"],
  ["marketing leadership", "marketing ••••"],
  ["0013800138000", "00联系方式请登录后查看"],
  ["看 WWW.a.cn/岗位 再聊", "看 链接请登录后查看 再聊"],
])("%s is redacted to %s", (text, redacted) => {
  expect(redactReferralPosterSummary(text)).toBe(redacted)
})

// A line of 30 at size 10 holds three full characters. Four are shared two and two, so that none
// is left alone, and what exceeds two lines ends in an ellipsis.
test.each([
  ["一二三，四五", ["一二三，", "四五"]],
  ["一二三四", ["一二", "三四"]],
  ["一二三四、五六七", ["一二三", "四…"]],
])("%s wraps into %j", (text, lines) => {
  expect(wrapReferralPosterText(text, 30, 10, 2).lines).toEqual(lines)
})
