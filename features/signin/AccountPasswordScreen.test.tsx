/*
 * Drives the password screen against a fake service, through a silent read, bad input and failed
 * saves. `save` fills in the three fields and presses the button, as a member would.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { fakeService, silence, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { AccountPasswordScreen } from "./AccountPasswordScreen"

const READ = "GET /api/me/credentials"
const SAVE = "POST /api/me/credentials"

async function save(phone: string, password: string, confirmation: string) {
  fireEvent.changeText(await screen.findByLabelText("手机号"), phone)
  fireEvent.changeText(screen.getByLabelText("设置密码"), password)
  fireEvent.changeText(screen.getByLabelText("再输一次"), confirmation)
  fireEvent.press(screen.getByRole("button", { name: "保存" }))
}

test("a silent service still leads to the form, which names its first fault and sends nothing", async () => {
  await renderScreen(<AccountPasswordScreen />, { answers: { [READ]: silence } })
  // Long enough for the unanswered read to be given up, after which the form appears.
  await pass(25_000)
  // Each row mends the fault that the row before it named, which fixes the order of the checks:
  // phone, password, confirmation.
  for (const [phone, password, fault] of [
    ["23800000000", "12345", "请输入有效的 11 位手机号"],
    ["13800000000", "12345", "密码至少 6 位"],
    ["13800000000", "123456", "两次输入的密码不一致"],
  ] as const) {
    await save(phone, password, "654321")
    expect(screen.getByRole("alert")).toHaveTextContent(fault)
  }
  expect(fakeService.bodies(SAVE)).toEqual([])
})

test.each([
  ["an answer that is no record", status(502, "<html>"), "设置失败，请稍后再试"],
  ["silence", silence, "网络异常，请检查网络后重试"],
])("a save that meets %s goes out once and keeps the fields", async (_case, answer, text) => {
  await renderScreen(<AccountPasswordScreen />, { answers: { [READ]: {}, [SAVE]: answer } })
  // The typed number has twelve digits; what goes out below is its first eleven without the
  // dashes.
  await save("138-0000-0000 9", "harbour", "harbour")
  await pass(25_000)
  expect(screen.getByRole("alert")).toHaveTextContent(text)
  expect(screen.getAllByDisplayValue("harbour")).toHaveLength(2)
  // A single body after 25 seconds shows that the save was not repeated.
  expect(fakeService.bodies(SAVE)).toEqual([{ phone: "13800000000", password: "harbour" }])
})
