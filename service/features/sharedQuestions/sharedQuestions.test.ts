/** @jest-environment node */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

/** The first member has answered today's question with its first option. */
async function share() {
  // Starts each test from a fresh state, so no reply or watch is carried over.
  await reset("daily-questions")
  const [lin, xu] = [await signedIn(LIN), await signedIn(XU)]
  const probeId = (await send("GET", "/api/probe", undefined, lin)).body.probe.id
  const { token } = (await send("POST", "/api/probe", { probeId, optionIndex: 0 }, lin)).body.share.qr
  // Chooses the second option where the sharer took the first, hence `cross` for a genuine token.
  // Without `member` it is sent as a visitor.
  const answer = async (t: string, recipientAnonId: string, member?: string) =>
    (
      await send(
        "POST",
        "/api/probe/answer",
        { t, choiceIdx: 1, recipientAnonId, consentReveal: true },
        member,
      )
    ).body
  const watched = async () => (await send("GET", "/api/echo", undefined, lin)).body.watches.items
  return { lin, xu, probeId, token: token as string, answer, watched }
}

test("only a signed token tells the sender's choice and reaches them", async () => {
  const { probeId, token, answer, watched } = await share()
  const resolve = async (t: string) =>
    (await send("GET", `/api/probe/resolve?t=${encodeURIComponent(t)}`)).body
  expect((await resolve(token)).senderStance).toMatchObject({ senderChoiceIdx: 0 })
  // One is a genuine token with a character added, the other names the right question and member
  // but has no valid signature. Neither is an error: the question is shown, and just the sender is
  // left out.
  for (const forged of [`${token}x`, `p1~${probeId}~${LIN}~0~unsigned`]) {
    expect(await resolve(forged)).toMatchObject({ probe: { probeId }, senderStance: null })
    expect((await answer(forged, "n_1")).relation).toBe("unknown")
  }
  // The replies were stored all the same, but have no sharer to reach.
  expect(await watched()).toEqual([])
})

test("a reply counts once for its device, and becomes one member's own", async () => {
  const { lin, xu, probeId, token, answer, watched } = await share()
  // Three answers from two devices make two replies.
  for (const device of ["n_1", "n_1", "n_2"]) expect((await answer(token, device)).relation).toBe("cross")
  // This one becomes the sharer's own and is left out of their echo, so `delta` stays at 2.
  await answer(token, "n_of_the_sharer", lin)
  expect(await watched()).toMatchObject([{ targetType: "probe", targetId: probeId, delta: 2 }])

  const claimed = async (recipientAnonId: string, member: string) => {
    await send("POST", "/api/probe/claim", { recipientAnonId, consentMerge: true }, member)
    return (await send("GET", "/api/probe", undefined, member)).body.answered?.picked
  }
  // The sharer keeps their own first option, yet the reply is theirs from now on. The other
  // member's claim of `n_1` therefore brings nothing, while `n_2` is still free and gives them its
  // second option.
  expect(await claimed("n_1", lin)).toBe(0)
  expect(await claimed("n_1", xu)).toBeUndefined()
  expect(await claimed("n_2", xu)).toBe(1)
})

test("two members on one device each keep their own answer", async () => {
  const { lin, xu, token } = await share()
  const answer = (choiceIdx: number, member: string) =>
    send(
      "POST",
      "/api/probe/answer",
      { t: token, choiceIdx, recipientAnonId: "n_1", consentReveal: true },
      member,
    )
  // The device's reply goes to the first member here. The second one's choice must be recorded
  // without it, or `picked` would be undefined for them.
  await answer(0, lin)
  await answer(2, xu)
  const picked = async (member: string) =>
    (await send("GET", "/api/probe", undefined, member)).body.answered?.picked
  expect([await picked(lin), await picked(xu)]).toEqual([0, 2])
})
