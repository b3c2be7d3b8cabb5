/*
 * Checks which words a member reads for a status and body: fixed words for some statuses, else the
 * first fit text of the service, else the words for that status.
 */
import { apiErrorUserMessage } from "./errors"

test.each<[number, unknown, string]>([
  [500, { error: "好" }, "服务暂时不可用，请稍后再试"],
  [401, { error: "好" }, "登录状态已失效，请重新登录"],
  [429, { error: "好" }, "操作有点快，请稍后再试"],
  [404, { error: "invite_closed" }, "invite_closed"],
  [404, { msg: "database is down" }, "没有找到相关内容"],
  [409, { error: "", msg: "  名额 \n\n 已满 " }, "名额 已满"],
  [400, { error: "at send (/app/x.js:1)", reason: "太长" }, "太长"],
  [422, { message: "字".repeat(180) }, "字".repeat(180)],
  [422, { message: "字".repeat(181) }, "提交内容有误，请检查后重试"],
  [403, ["不行"], "当前操作暂不可用"],
  [418, "<html>", "请求没有完成，请稍后再试"],
  [302, { error: "好" }, "请求没有完成，请稍后再试"],
])("a %i with %j reads %s", (status, body, message) => {
  // The body is always valid JSON here, so "<html>" arrives as a JSON string, which is no record
  // and yields no text.
  expect(apiErrorUserMessage(status, JSON.stringify(body)).message).toBe(message)
})
