/** @jest-environment node */
import type PusherClient from "pusher-js"
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

// Under this preset the bare name resolves to the React Native build.
const Pusher = jest.requireActual<typeof PusherClient>("pusher-js/node")

const { send, signedIn, serviceUrl } = runServiceForTests()

test("a realtime client hears its own member's channel and no other, until its token ends", async () => {
  const token = await signedIn(XU)
  const { key, cluster } = (await send("GET", "/api/realtime-config")).body
  const client = new Pusher(key, {
    cluster,
    wsHost: "127.0.0.1",
    wsPort: Number(new URL(serviceUrl()).port),
    forceTLS: false,
    enabledTransports: ["ws"],
    channelAuthorization: {
      transport: "ajax",
      endpoint: `${serviceUrl()}/api/pusher/auth`,
      headers: { Authorization: `Bearer ${token}` },
    },
  })
  // Binding right after subscribing is early enough, as the reply can only come in a later turn.
  // Subscribing again to a channel that is already joined hands back the same channel.
  const heard = (memberId: string, event: string) =>
    new Promise((resolve) => client.subscribe(`private-user-${memberId}`).bind(event, resolve))
  const [refusal] = await Promise.all([
    heard(LIN, "pusher:subscription_error"),
    heard(XU, "pusher:subscription_succeeded"),
  ])
  expect(refusal).toMatchObject({ status: 403 })

  // Bound before the invitation is posted, so that the event can't slip past unheard.
  const invitation = heard(XU, "inbox-new")
  const written = { toUserId: XU, kind: "喝咖啡", message: "你好" }
  const { id } = (await send("POST", "/api/meetup", written, await signedIn())).body
  expect(await invitation).toEqual({ id })

  const end = new Promise((resolve) => client.connection.bind("disconnected", resolve))
  // This ends a separate sign-in of the same member. The connection remembers the token that its
  // channel was authorised with, so it has to survive this logout and fall only with the next one.
  await send("POST", "/api/auth/logout", {}, await signedIn(XU))
  expect(client.connection.state).toBe("connected")
  await send("POST", "/api/auth/logout", {}, token)
  await end
})
