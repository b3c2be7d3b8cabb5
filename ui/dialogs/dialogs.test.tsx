/*
 * Runs the real dialog queue and its host together: questions are opened through ask or uiAlert,
 * answered by presses or the back key, and checked by what the promise or the button's callback
 * yields. The queue lives outside the host, so a test must answer or drop what it opened or the
 * next one would find it.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { Modal } from "react-native"
import { SafeAreaInsetsContext } from "react-native-safe-area-context"
import { touch } from "@/testing/touch"
import { Pressable } from "../Pressable"
import { ask, DialogHost, uiAlert } from "."

const renderHost = () =>
  render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <DialogHost />
    </SafeAreaInsetsContext>,
  )

const press = (label: string) => fireEvent.press(screen.getByText(label))
/** Opens a question; the answer is looked at later. */
function open(title: string, buttons: Record<string, string>) {
  // The first promise is a placeholder until the callback below has run.
  const asked = { answer: Promise.resolve<string | undefined>("") }
  // The braces keep the callback from returning ask's promise; act would otherwise become
  // asynchronous and wait for the answer.
  act(() => {
    asked.answer = ask(title, { buttons })
  })
  return asked
}

/**
 * Modal raises requestClose for Android's back key.
 */
const pressBackKey = () => fireEvent(screen.UNSAFE_getByType(Modal), "requestClose")

test("a question takes any number of answers", async () => {
  renderHost()
  const buttons = { abuse: "骚扰", spam: "广告", illegal: "违法", other: "其他", cancel: "取消" }
  const asked = open("举报", buttons)
  for (const label of Object.values(buttons)) expect(screen.getByText(label)).toBeOnTheScreen()
  press("违法")
  expect(await asked.answer).toBe("illegal")
  expect(screen.queryByText("举报")).toBeNull()
})

test("dialogs follow one another, and the back key is the way out where there is one", () => {
  const done: string[] = []
  const button = (text: string, style?: "cancel") => ({ text, style, onPress: () => done.push(text) })
  renderHost()
  act(() => {
    uiAlert("first", "", [button("确认"), button("取消", "cancel")])
    uiAlert("second", "", [button("必须选"), button("一个")])
    uiAlert("third")
  })
  expect(screen.queryByText("second")).toBeNull()
  // The first press answers "first" through its 取消. The second meets "second", which has no cancel
  // button, and so changes nothing.
  pressBackKey()
  pressBackKey()
  expect(screen.getByText("second")).toBeOnTheScreen()
  press("一个")
  // "third" was given no buttons and gets the standard one. That has no onPress, which is why the
  // list below ends at two entries.
  press("好")
  expect(done).toEqual(["取消", "一个"])
  expect(screen.queryByText("third")).toBeNull()
})

test("a question ends unanswered with the member it was for", async () => {
  const { unmount } = renderHost()
  const asked = open("first", { yes: "是", cancel: "取消" })
  // Unmounting the host drops every open dialog, which resolves the question with undefined. A new
  // host then finds an empty queue.
  unmount()
  expect(await asked.answer).toBeUndefined()
  renderHost()
  expect(screen.queryByText("first")).toBeNull()
})

test("a second tap neither answers a question that has just come up nor presses what it covered", async () => {
  // Fake timers come before the render, so the wait of 450 ms below is under the test's control.
  jest.useFakeTimers()
  const pressed: string[] = []
  render(
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      <Pressable aria-label="屏蔽" onPress={() => pressed.push("屏蔽")} />
      <DialogHost />
    </SafeAreaInsetsContext>,
  )
  const covered = screen.getByLabelText("屏蔽")
  touch(covered)
  const asked = open("屏蔽作者？", { block: "确定", cancel: "取消" })
  // This tap comes too soon after the question opened and leaves it standing. The question isn't
  // marked as unprompted, so the host's own limit of 600 ms plays no part, and a tap after 450 ms
  // is accepted.
  touch(screen.getByText("确定"))
  expect(screen.getByText("屏蔽作者？")).toBeOnTheScreen()
  act(() => jest.advanceTimersByTime(450))
  touch(screen.getByText("确定"))
  expect(await asked.answer).toBe("block")
  // Straight after the answer the covered button is tapped again; the list still holds just the
  // press made before the question.
  touch(covered)
  expect(pressed).toEqual(["屏蔽"])
  jest.useRealTimers()
})
