import { ApiError } from "@/core/api/errors"
import { readRecord } from "@/core/json"
import { resolveCompanyBrand } from "../brand/resolveCompanyBrand"
import { CompanyDetailSchema } from "../record/referral"
import { circleOf } from "./companyCircle"
import { moveReferralImageToCover, referralImageLimitMessage, validateReferralImageFile } from "./imageChecks"
import { normalizeReferralImageUrls } from "./imageUrls"
import { getReferralWallColumns, getReferralWallMediaHeight } from "./layout"
import { type ReferralAction, referralMutationFailureMessage, referralStatusFailureMessage } from "./messages"

const failure = (status: number, body?: object) => new ApiError("", status, false, JSON.stringify(body))

const REQUEST_EXISTS = "已求过这家公司的内推 · 请进入「我的求推」修改"

test.each<[ReferralAction, unknown, string]>([
  ["发布", new Error("boom"), "发布失败 · 草稿和图片已保留，请稍后重试"],
  ["发布", failure(0), "网络连接失败 · 草稿和图片已保留，请重试"],
  ["登记", failure(0), "网络连接失败 · 请重试"],
  ["发布", failure(200, { msg: " 公司名\n太长 " }), "公司名 太长"],
  ["发布", failure(200, { msg: "长".repeat(121) }), "发布失败 · 草稿已保留，请稍后重试"],
  ["保存", failure(200, { msg: "SQL错误" }), "保存失败 · 草稿和图片已保留，请稍后重试"],
  ["登记", failure(200, { msg: "年薪>50万" }), "登记失败 · 请稍后重试"],
  ["发布", failure(400, { msg: "mysql 忙" }), "mysql 忙"],
  ["发布", failure(400, { msg: "见 HTTPS://a.example" }), "发布失败 · 草稿和图片已保留，请重试"],
  ["发布", failure(401, { msg: "再见" }), "登录已失效，请重新登录"],
  ["保存", failure(403), "当前账号无权修改这条内推"],
  ["登记", failure(403), "当前内容无法发布 · 请调整后再试"],
  ["保存", failure(409), "已有同公司同类型的发布 · 请进入「我的发布」继续编辑"],
  ["登记", failure(409, { msg: "见「我的发布」", code: "duplicate_referral" }), REQUEST_EXISTS],
  ["登记", failure(409), REQUEST_EXISTS],
  ["发布", failure(500, { msg: "图太大", code: "image_too_large" }), "图太大"],
  ["发布", failure(500, { msg: "图太大" }), "服务暂时不可用 · 草稿和图片已保留，请稍后重试"],
])("a failed write is worded for the member (%s, case %#)", (action, error, text) => {
  expect(referralMutationFailureMessage(error, action)).toBe(text)
})

test.each([
  [0, "网络连接失败 · 请重试"],
  [200, "下架没成功 · 请稍后再试"],
  [404, "没找到这条内推 · 可能已被删除"],
  [503, "服务暂时不可用 · 请稍后再试"],
])("a status change that fails with %i never shows the service's words", (status, text) => {
  expect(referralStatusFailureMessage(failure(status, { msg: "不行" }), "closed")).toBe(text)
})

test("a post has at most three different pictures, and the single one only in want of a list", () => {
  expect(normalizeReferralImageUrls([" a ", "a", "", 5, "b", "c", "d"], "x")).toEqual(["a", "b", "c"])
  expect(normalizeReferralImageUrls([" "], " x ")).toEqual(["x"])
  expect(normalizeReferralImageUrls(undefined, " ")).toEqual([])
})

test("picked files are checked by number, size and format", () => {
  expect(moveReferralImageToCover(["a", "b", "c"], 2)).toEqual(["c", "a", "b"])
  expect(referralImageLimitMessage(1, 3)).toBe("最多上传 3 张图片 · 还能添加 2 张，本次选择了 3 张")
  expect([referralImageLimitMessage(2, 1), referralImageLimitMessage(5, 0)]).toEqual([null, null])
  expect(validateReferralImageFile({ type: "", name: "a.HEIC" })).toBeNull()
  expect(validateReferralImageFile({ type: "image/gif", name: "a.png" })).toMatch(/^仅支持/)
  expect(validateReferralImageFile({ size: 0, type: "image/gif" })).toMatch(/空文件/)
  expect(validateReferralImageFile({ size: 10_485_761, type: "image/png" })).toMatch(/10MB/)
})

const offers = [["a", "offer"], ["a", "offer"], ["b"], ["c", "broker"]].map(([userId, kind]) => ({
  id: "r",
  userId,
  kind,
}))

test.each([
  [
    { alumniCount: 1, offers, circleEligibleCount: null },
    { count: 2, ready: false, missing: 1 },
  ],
  [{ alumniCount: "5" }, { count: 0, missing: 3 }],
  [{ alumniCount: 7.9 }, { count: 7, ready: true, missing: 0 }],
  [{ alumniCount: 5, offers, circleEligibleCount: 0 }, { count: 0 }],
])("a company's circle is counted (case %#)", (answer, circle) => {
  expect(circleOf(readRecord(CompanyDetailSchema, answer))).toMatchObject(circle)
})

test("columns and pictures grow with the window", () => {
  expect([639, 640, 960, 1279, 1280].map((width) => getReferralWallColumns(width, "cards"))).toEqual([
    1, 2, 3, 3, 4,
  ])
  expect([300, 400, 500].map((width) => getReferralWallMediaHeight(4, width))).toEqual([158, 192, 210])
})

test.each([
  ["字节跳动股份有限公司", { id: "bytedance" }],
  [" Ant-Group ", { id: "ant" }],
  ["苹果", { id: "apple", known: true }],
  ["腾讯科技（深圳）有限公司", { id: "custom", label: "腾讯科技（深圳）有限公司" }],
  ["中信证券", { mark: "中", background: "#3f5f3c" }],
  ["abc", { mark: "A", background: "#8b4f35" }],
  ["𠮷田", { mark: "𠮷" }],
  ["", { mark: "公", label: "公司", background: "#7a3d55" }],
])("the company “%s” has its mark", (company, brand) => {
  expect(resolveCompanyBrand(company)).toMatchObject(brand)
})
