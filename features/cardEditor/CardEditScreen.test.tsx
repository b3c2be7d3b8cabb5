/*
 * Tests the card editor from the outside: they render it against a fake service, press and type by
 * visible labels, and check the toasts and the bodies of the requests sent. `open` renders the
 * screen over the usual answers, which a test can override at the start or replace midway. Time is
 * moved by `pass`, so a check after a press relies on the wait that `press` includes. `Opener`
 * serves the tests that need a cache, a draft or a second visit in place before the editor mounts.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { useState } from "react"
import { imageCodec } from "@/platform/imageCodec"
import { photoLibrary } from "@/platform/photoLibrary"
import { bioDraft } from "@/shell/handOffs"
import {
  type Answers,
  fakeService,
  heldAnswer,
  inTurn,
  lostConnection,
  silence,
  status,
} from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { Button } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { CardEditScreen } from "./CardEditScreen"

/**
 * The stored card that most tests start from; a field typed back to these values counts as
 * unchanged unless an earlier save was left uncertain.
 */
const ME = {
  name: "林舟",
  grade: "MBA",
  company: "海图",
  tags: ["product design"],
  voyage: { k: "job", ts: 1 },
}
const BIO = "在实验室教机械臂叠衣服，叠了一年。"
/**
 * Differs from `BIO`, so a check can tell a typed, drafted or imported bio from the stored one.
 */
const OTHER_BIO = "从实验室出来了，正在找量产的路。"
const WOLF = "wolf:coffee-liaison"
const BIO_FIELD = "自我介绍 / BIO（1-2 段话）"
const IMPORT = "📎 上传简历 / 名片 / 截图 → AI 自动填"

/**
 * The gains of 3 and 5 differ, so the "+8%" in the toast proves that both answers were added up.
 */
const USUAL: Answers = {
  "GET /api/me": ME,
  "GET /api/bio": { bio: BIO },
  "PATCH /api/me/avatar": { avatarUrl: WOLF },
  "PATCH /api/me": { portraitPct: 50, delta: 3 },
  "POST /api/bio": { portraitPct: 55, delta: 5 },
}

/**
 * A test's own answers win over the usual ones for the same route. The wait lets the first reads
 * arrive before the test goes on.
 */
async function open(answers: Answers = {}, element = <CardEditScreen />) {
  const app = await renderScreen(element, { answers: { ...USUAL, ...answers } })
  await pass(100)
  return app
}

/**
 * The wait afterwards gives the requests set off by the press time to be answered.
 */
async function press(name: string | RegExp, role = "button") {
  fireEvent.press(screen.getByRole(role, { name }))
  await pass(100)
}

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text)

// The last column counts the avatar writes over both saves. A save writes the avatar, then the
// card, then the bio: when the avatar fails it is sent again, which makes 2, and when a later step
// fails it is already stored and stays at 1.
test.each([
  ["PATCH /api/me/avatar", "保存失败 · 不行", 2],
  ["PATCH /api/me", "头像已更新 · 其他名片资料没存上：不行", 1],
  ["POST /api/bio", "名片已存 · 自我介绍没存上：不行", 1],
])(
  "a save that fails at %s says how far it came, and can be finished",
  async (route, toast, avatarWrites) => {
    // The service shows the wolf once a card write has been sent, which happens only after the
    // avatar was stored. The failing route refuses once and then gives its usual answer.
    const app = await open({
      "GET /api/me": () => ({ ...ME, avatarUrl: fakeService.bodies("PATCH /api/me").length > 0 ? WOLF : "" }),
      [route]: inTurn({ ok: false, msg: "不行" }, USUAL[route] ?? {}),
    })
    await press("选择咖啡联络官头像", "radio")
    type("公司 / 机构", "远帆")
    type(BIO_FIELD, OTHER_BIO)
    await press("只存")
    expect(screen.getByText(toast)).toBeTruthy()

    // The second press finishes what the first one left over, without any new typing.
    await press("只存")
    expect(screen.getByText("已存 · 画像完成度 +8%")).toBeTruthy()
    expect(fakeService.bodies("PATCH /api/me/avatar")).toHaveLength(avatarWrites)
    // Only the changed field is sent, not the whole card.
    expect(fakeService.bodies("PATCH /api/me").at(-1)).toEqual({ company: "远帆" })
    expect(fakeService.bodies("POST /api/bio").at(-1)).toEqual({ bio: OTHER_BIO })
    expect(app.address()).toBe("/me")
  },
)

test("a confirmed school stands without a choice, also where a material names another", async () => {
  await open({
    "GET /api/me": { ...ME, school: "zu" },
    "POST /api/profile-extract": { ok: true, fields: { school: "北大", company: "远帆" } },
  })
  // The school is plain text here, with no button to choose another.
  expect(screen.getByText("zu")).toBeTruthy()
  expect(screen.queryByRole("button", { name: /^学校/ })).toBeNull()
  await press(IMPORT)
  fireEvent.press(await screen.findByText("粘一段文字"))
  type("粘一段文字", "我在远帆做供应链")
  await press("让 AI 读这段 →")
  expect(screen.queryByLabelText("学校")).toBeNull()
  await press("写入我的个人介绍")
  // The material's school is dropped, and its company alone is written.
  expect(fakeService.bodies("PATCH /api/me")).toEqual([{ company: "远帆" }])
})

// A lost answer leaves open whether the new company was stored. The old value therefore has to be
// sent, although it equals what the editor first read.
test("a field set back after a lost answer is sent, too", async () => {
  await open({ "PATCH /api/me": lostConnection })
  type("公司 / 机构", "远帆")
  await press("只存")
  await pass(60_000)
  type("公司 / 机构", "海图")
  await press("只存")
  expect(fakeService.bodies("PATCH /api/me").at(-1)).toEqual({ company: "海图" })
})

test("saved tags say which of them are the member's alone", async () => {
  await open({ "GET /api/me": { ...ME, tags: ["帆船", "为事而来"], probeTags: ["为事而来"] } })
  type("方向标签（空格分隔）", "帆船 为事而来 苔藓")
  await press("只存")
  const tags = ["帆船", "为事而来", "苔藓"]
  // The new tag "苔藓" isn't marked as private, while the one already marked keeps its mark.
  expect(fakeService.bodies("PATCH /api/me")).toEqual([{ tags, probeTags: ["为事而来"] }])
})

test("what was saved shows on the member's profile before that is read anew", async () => {
  // The profile's own read stays unanswered, so the new values in the cache can only come from the
  // save.
  const { queryClient } = await open({ "GET /api/profile/me": heldAnswer() })
  queryClient.setQueryData(["profile", "me"], { company: "海图", bio: BIO, voyage: { k: "job" } })
  type("公司 / 机构", "远帆")
  type(BIO_FIELD, OTHER_BIO)
  await press("只存")
  // The voyage must survive, which shows that the saved fields are merged into the cached profile
  // instead of replacing it.
  expect(queryClient.getQueryData(["profile", "me"])).toMatchObject({
    company: "远帆",
    bio: OTHER_BIO,
    voyage: { k: "job" },
  })
})

describe("a photo", () => {
  const PHOTO = "https://service.example/api/avatars/me.jpg"
  // Picks a square photo of the given width; 0 plays a picture the device can't show.
  const choose = async (width: number) => {
    jest
      .spyOn(photoLibrary, "pickPhoto")
      .mockResolvedValue({ outcome: "picked", uri: "me", width, height: width })
    await press("从相册上传照片")
    await press("从相册选择照片")
  }

  test("whose upload is cancelled before it is sent has not gone anywhere", async () => {
    // Takes over the promise's `resolve`, so the test decides when the encoding ends.
    let encode = (_jpeg: { base64: string; width: number; height: number }) => {}
    jest.spyOn(imageCodec, "toJpeg").mockReturnValue(new Promise((resolve) => (encode = resolve)))
    await open()
    await choose(640)
    await press("确认上传")
    await press("取消")
    // The encoding ends only after the cancel, and the finished picture must not be sent any more.
    encode({ base64: "/9j/", width: 640, height: 640 })
    await pass(100)
    expect(screen.getByText("已取消 · 照片没有上传")).toBeTruthy()
    expect(fakeService.bodies("POST /api/me/avatar")).toEqual([])
  })

  // The former avatar decides how the photo is withdrawn: a wolf is put back with PATCH, and no
  // avatar at all is restored with DELETE.
  test.each([
    ["a wolf", "wolf:coffee-liaison", "PATCH"],
    ["nothing", "", "DELETE"],
  ])(
    "that goes public long after its upload was cancelled gives way to %s again",
    async (_what, former, method) => {
      jest.spyOn(imageCodec, "toJpeg").mockResolvedValue({ base64: "/9j/", width: 640, height: 640 })
      // The answer reads this variable at each request, so setting it later plays a service that
      // publishes the photo late.
      let avatarUrl = former
      await open({
        "GET /api/me": () => ({ ...ME, avatarUrl }),
        "POST /api/me/avatar": silence,
        [`${method} /api/me/avatar`]: { ok: true },
      })
      await choose(640)
      await press("确认上传")
      await press("取消")
      await pass(5_000)
      // The upload was already sent and got no answer, so the editor must not claim that nothing
      // was uploaded.
      expect(screen.queryByText(/没有上传/)).toBeNull()
      avatarUrl = PHOTO
      await pass(5_000)
      // The request names the photo it expects to replace. An empty `former` spreads nothing, so
      // the DELETE body holds `expectedAvatarUrl` alone.
      expect(fakeService.bodies(`${method} /api/me/avatar`)).toEqual([
        { expectedAvatarUrl: PHOTO, ...(former && { avatarUrl: former }) },
      ])
      expect(screen.getByText("照片已撤回，旧文件已删除")).toBeTruthy()
    },
  )

  test("that takes the place of a cancelled one isn't told as that one", async () => {
    jest.spyOn(imageCodec, "toJpeg").mockResolvedValue({ base64: "/9j/", width: 640, height: 640 })
    const uploads = () => fakeService.bodies("POST /api/me/avatar").length
    await open({
      "GET /api/me": () => ({ ...ME, avatarUrl: uploads() > 1 ? PHOTO : "" }),
      "POST /api/me/avatar": inTurn(silence, { avatarUrl: PHOTO }),
    })
    await choose(640)
    await press("确认上传")
    await press("取消")
    await choose(640)
    await press("确认上传")
    expect(screen.getByText("真实头像已更新")).toBeTruthy()
    // Leaves the cancelled upload time to be followed up; the photo now public belongs to the
    // second one and must not be withdrawn.
    await pass(40_000)
    expect(fakeService.bodies("DELETE /api/me/avatar")).toEqual([])
  })

  test("that the device can't show is refused at once", async () => {
    await open()
    await choose(0)
    expect(screen.getByText("图片处理失败 · 换一张")).toBeTruthy()
    expect(screen.getByRole("button", { name: "确认上传" })).toBeDisabled()
  })
})

/** Keeps the editor closed until a test has prepared what it finds. */
function Opener() {
  // Closing unmounts the editor, so the next opening starts with fresh component state.
  const [isOpen, setIsOpen] = useState(false)
  return (
    <>
      <Button label={isOpen ? "合上" : "打开"} onPress={() => setIsOpen(!isOpen)} />
      {isOpen && <CardEditScreen />}
    </>
  )
}

describe("with cached copies", () => {
  // The cached card and bio differ from the service's, so a form filled from the cache would show.
  // The long wait lets a failing read come to its end.
  async function openOverCache(answers: Answers) {
    const { queryClient } = await open(answers, <Opener />)
    queryClient.setQueryData(["me"], { ...ME, company: "老东家" })
    queryClient.setQueryData(["bio"], { bio: OTHER_BIO })
    await press("打开")
    await pass(20_000)
  }

  test("a record that can't be read gives no form and no save, until a retry brings it", async () => {
    await openOverCache({ "GET /api/me": status(500) })
    expect(screen.getByText(/名片资料读取失败/)).toBeTruthy()
    expect(screen.getByRole("button", { name: "只存" })).toBeDisabled()
    // Replaces the failing answer, so that the retry finds the record.
    fakeService.answer({ "GET /api/me": ME })
    await press("重试")
    expect(screen.getByDisplayValue("海图")).toBeTruthy()
  })

  test("a bio that can't be read is neither posted back nor cleared", async () => {
    await openOverCache({ "GET /api/bio": status(500) })
    expect(screen.getByText(/自我介绍没读出来/)).toBeTruthy()
    await press("只存")
    // The card is still saved, while the unread bio is left out of the save.
    expect(fakeService.bodies("PATCH /api/me")).toHaveLength(1)
    expect(fakeService.bodies("POST /api/bio")).toEqual([])
  })
})

test("the assistant's draft stays when the stored bio arrives late, and leaving it unsaved asks first", async () => {
  const stored = heldAnswer()
  await open({ "GET /api/bio": stored }, <Opener />)
  // The draft must be in place before the editor mounts, hence the `Opener`.
  bioDraft.put(OTHER_BIO)
  await press("打开")
  // The stored bio arrives after the draft has filled the field and must not overwrite it.
  stored.release({ bio: BIO })
  await pass(100)
  expect(screen.getByDisplayValue(OTHER_BIO)).toBeTruthy()
  await press("✨ 让 AI 帮你起草 / 改写")
  expect(screen.getByText("这一页还有没保存的修改")).toBeTruthy()
})

describe("after a save that failed", () => {
  // Leaves two unsaved changes behind, the company and the tags, and then lets later card writes
  // succeed.
  async function failToSave() {
    await open({ "PATCH /api/me": { ok: false, msg: "不行" } }, <Opener />)
    await press("打开")
    type("公司 / 机构", "远帆")
    type("方向标签（空格分隔）", "帆船")
    await press("只存")
    fakeService.answer({ "PATCH /api/me": { portraitPct: 50, delta: 0 } })
  }

  test("the changes lie over what the card has become by the next visit", async () => {
    await failToSave()
    await press("合上")
    fakeService.answer({ "GET /api/me": { ...ME, name: "林小舟", tags: ["product design", "苔藓"] } })
    await press("打开")
    expect(screen.getByDisplayValue("林小舟")).toBeTruthy()
    await press("只存")
    // Tags are carried over as a difference: the member took out "product design" and added "帆船",
    // so the new list of "product design" and "苔藓" becomes "苔藓" and "帆船". The name changed
    // elsewhere is shown but not sent.
    expect(fakeService.bodies("PATCH /api/me").at(-1)).toEqual({ company: "远帆", tags: ["苔藓", "帆船"] })
  })

  test("an import fills the form, and changes that are given up don't come back", async () => {
    await failToSave()
    fakeService.answer({ "POST /api/profile-extract": { ok: true, fields: { company: "灯塔" } } })
    await press(IMPORT)
    fireEvent.press(await screen.findByText("粘一段文字"))
    type("粘一段文字", "我在灯塔做供应链")
    await press("让 AI 读这段 →")
    fakeService.answer({ "GET /api/me": { ...ME, company: "灯塔" } })
    await press("写入我的个人介绍")
    // The imported company takes the place of the unsaved "远帆".
    expect(screen.getByLabelText("公司 / 机构")).toHaveDisplayValue("灯塔")

    fakeService.answer({ "PATCH /api/me": { ok: false, msg: "不行" } })
    type("公司 / 机构", "远帆")
    await press("只存")
    await press("✨ 让 AI 帮你起草 / 改写")
    await press("不保存，去起草")
    // Going to the draft left the form, so the test returns to the start to open it anew.
    act(() => openPage("/"))
    await press("打开")
    expect(screen.getByLabelText("公司 / 机构")).toHaveDisplayValue("灯塔")
  })
})

describe("importing a text", () => {
  const FOUND = { ok: true, fields: { company: "远帆", tags: ["supply chain"], bio: OTHER_BIO } }

  async function paste(answers: Answers) {
    await open(answers)
    await press(IMPORT)
    fireEvent.press(await screen.findByText("粘一段文字"))
    type("粘一段文字", "我在远帆做供应链")
    await press("让 AI 读这段 →")
  }

  // The third case answers with success, but its tags are a string instead of a list, which counts
  // as a failed extraction.
  test.each([
    [{ ok: false, msg: "url-invalid" }, "主站地址格式不对"],
    [status(500), "解析失败 (500)"],
    [{ ok: true, fields: { tags: "AI" } }, "解析失败 · 重试"],
    [lostConnection, "网络连接不稳定，请稍后再试"],
  ])("a failed extraction says why and keeps the text: %#", async (answer, toast) => {
    await paste({ "POST /api/profile-extract": answer })
    expect(screen.getByText(toast)).toBeTruthy()
    expect(screen.getByDisplayValue("我在远帆做供应链")).toBeTruthy()
  })

  test("when one write fails, the review stays and the form behind it shows the other", async () => {
    await paste({ "POST /api/profile-extract": FOUND, "POST /api/bio": { ok: false, msg: "不行" } })
    // The card write succeeds, so the next read has to show the new company.
    fakeService.answer({ "GET /api/me": { ...ME, company: "远帆" } })
    await press("写入我的个人介绍")
    expect(screen.getByText("写入失败 · 不行")).toBeTruthy()
    expect(fakeService.bodies("PATCH /api/me")).toEqual([{ company: "远帆", tags: ["supply chain"] }])
    // This label belongs to the review, which keeps the unsaved bio; the company below is read
    // from the form behind it.
    expect(screen.getByLabelText("自我介绍")).toHaveDisplayValue(OTHER_BIO)
    expect(screen.getByLabelText("公司 / 机构")).toHaveDisplayValue("远帆")
  })

  test("a late answer leaves the reopened sheet alone", async () => {
    const late = heldAnswer()
    await paste({ "POST /api/profile-extract": late })
    await press("关闭 ✕")
    await press(IMPORT)
    // The answer belongs to the closed sheet, so the reopened one must stay at its first step
    // instead of jumping to a review.
    late.release(FOUND)
    await pass(100)
    expect(screen.getByText("让 AI 读你的资料")).toBeTruthy()
  })
})
