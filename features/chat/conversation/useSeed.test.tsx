/*
 * Runs `useSeed` under Expo Router's test renderer, with the chat in a tab and a second page to
 * open over it. The steps of the one test build on each other: they share the conversation, both
 * mocks and the address, so call counts add up and the order matters. `Chat` hands its route
 * parameters to the hook and keeps them in `chatParams` for the assertions.
 */
import { router, Stack, Tabs } from "expo-router"
import { act, renderRouter } from "expo-router/testing-library"
import { askCaptain } from "@/shell/askCaptain"
import { questionAbout } from "@/shell/handOffs"
import { type ChatParams, openChat, useFollowPlace, useRouteParams } from "@/ui/navigation"
import { createConversation } from "./conversation"
import { useSeed } from "./useSeed"

const conversation = createConversation()
const ask = jest.fn()
const write = jest.fn()
let chatParams: object

function App() {
  useFollowPlace()
  return <Stack />
}

function Chat() {
  chatParams = useRouteParams("seed", "autoSend", "requestId")
  useSeed(conversation, chatParams, { ask, write })
  return null
}

const Page = () => null

const show = (params: ChatParams) => act(() => openChat(params))

const setReplying = (isReplying: boolean) => act(() => conversation.changeStatus({ isReplying }))

test("a seed is asked once, after the reply that is still coming, or left in the composer", () => {
  renderRouter(
    {
      _layout: App,
      "(tabs)/_layout": () => <Tabs />,
      "(tabs)/chat": Chat,
      settings: Page,
    },
    { initialUrl: "/chat?seed=too&seed=many" },
  )
  show({ seed: "早到的" })
  expect(write).not.toHaveBeenCalled() // The kept conversation hasn't been looked up yet.
  act(() => conversation.changeStatus({ isReady: true }))
  expect(write.mock.calls).toEqual([["早到的"]])

  // During a reply a plain seed still reaches the composer, while one with `autoSend` waits until
  // the reply has ended.
  setReplying(true)
  show({ seed: "先放着" })
  expect(write).toHaveBeenLastCalledWith("先放着")
  act(() => askCaptain("帮我起草", { draftsBio: true, personId: "zhou" }))
  act(() => router.push("/settings?seed=own"))
  expect(ask).not.toHaveBeenCalled()
  setReplying(false)
  const about = expect.objectContaining({ personId: "zhou" })
  expect(ask.mock.calls).toEqual([[{ text: "帮我起草", draftsBio: true, about }]])
  expect(chatParams).toEqual({})
  expect(router.canGoBack()).toBe(true)

  // The ids differ, so nothing is attached: `about` stays undefined, which `toEqual` treats like a
  // missing property.
  questionAbout.put({ requestId: "another", personId: "zhou" })
  show({ seed: "帮我起草", autoSend: "1" })
  expect(ask.mock.calls.slice(1)).toEqual([[{ text: "帮我起草" }]])
  expect(write).toHaveBeenCalledTimes(2)
})
