/** @jest-environment node */
import { safeCurrentActionHref } from "@/core/actions/safeCurrentActionHref"
import { screenAddresses } from "@/e2e/everyScreen/screenAddresses"
import { runServiceForTests } from "./runServiceForTests"

// The app's own addresses are checked by their type. Those that the service sends are mere text.

const { send, reset, signedIn } = runServiceForTests()

/**
 * A route such as `a/[id]` becomes `/a/[^/?]+`, which takes one segment in place of the id; the
 * others lose their query.
 */
const PATHS = screenAddresses().map(({ route, address }) =>
  route.endsWith("[id]") ? `/${route.replace("[id]", "[^/?]+")}` : address.replace(/\?.*/, ""),
)
/**
 * Anchored at both ends, so that a longer path which merely begins like a screen's doesn't pass.
 */
const A_SCREEN = new RegExp(`^(${PATHS.join("|")})(\\?|$)`)

/** What each member of a lively community is answered. */
async function answersTo(path: string) {
  await reset("default", "gala-full")
  const { body: members } = await send("GET", "/__service/members")
  const answers = []
  for (const { id } of members) answers.push((await send("GET", path, undefined, await signedIn(id))).body)
  return answers
}

test("every notice that links to a page names one of the app's", async () => {
  // Searching the serialised answers finds an `href` at any depth.
  const sent = JSON.stringify(await answersTo("/api/inbox")).matchAll(/"href":"([^"]*)"/g)
  const addresses = [...sent].map(([, address]) => address!)
  // With no link at all, the next check would pass without testing anything.
  expect(addresses).not.toEqual([])
  expect(addresses.filter((address) => !A_SCREEN.test(address))).toEqual([])
})

test("the app accepts the link of every open action, and leads to the inbox in place of none", async () => {
  const actions = (await answersTo("/api/me/actions")).flatMap((answer) => answer.actions)
  expect(actions).not.toEqual([])
  // A link counts as accepted only if it comes back unchanged; a replacement puts it among the
  // refused.
  const refused = actions.filter(
    ({ href, family, itemId }) => safeCurrentActionHref(href, family, itemId ?? null) !== href,
  )
  expect(refused.map(({ href }) => href)).toEqual([])
})
