import { badgeText, dmUnreadCount, inboxUnreadCounts } from "./unreadCounts"

const notice = (kind: string, payload?: Record<string, unknown>, read = false) => ({
  id: kind,
  kind,
  payload,
  read,
})

test("the inbox badge counts what the inbox shows and the member hasn't dealt with", () => {
  const shown = [
    notice("touch"),
    notice("pod_invite", { kind: "bridge" }),
    notice("match_reveal", { dmId: "7" }),
  ]
  const elsewhere = [
    notice("weekly_recap", undefined, true),
    notice("tag_match"),
    notice("stance_match"),
    notice("pod_invite"),
    notice("pod_invite", { kind: "friend" }),
    notice("match_reveal", { dmId: "" }),
    notice("match_reveal"),
  ]
  const match = (status: string, viewer = {}) => ({ status, ...viewer })
  const waiting = [match("pending"), match("one_sided"), match("one_sided", { viewerRevealed: false })]
  const settled = [
    match("one_sided", { viewerRevealed: true }),
    match("pending", { viewerDismissed: true }),
    match("mutual"),
    match("expired"),
  ]
  type Inputs = Parameters<typeof inboxUnreadCounts>
  const counts = inboxUnreadCounts(
    {
      incoming: [{ id: "1" }, { id: "2", read: true }],
      sys: [...shown, ...elsewhere],
    } as unknown as Inputs[0],
    { items: [...waiting, ...settled] } as unknown as Inputs[1],
    { items: [{ podId: "1", unread: 5 }, { podId: "2", unread: 0 }, { podId: "3" }] } as unknown as Inputs[2],
  )
  expect(counts).toEqual({ meet: 1, match: 3, pod: 1, sys: 3 })
  expect(inboxUnreadCounts(undefined, undefined, undefined)).toEqual({ meet: 0, match: 0, pod: 0, sys: 0 })
})

test("a badge holds two digits", () => {
  const unread = (...counts: Array<number | undefined>) =>
    badgeText(
      dmUnreadCount({
        conversations: counts.map((count, id) => ({ id, unread: count })),
      } as unknown as Parameters<typeof dmUnreadCount>[0]),
    )
  expect([unread(), unread(0, undefined), unread(98, 1), unread(99, 1)]).toEqual([
    undefined,
    undefined,
    "99",
    "99+",
  ])
})
