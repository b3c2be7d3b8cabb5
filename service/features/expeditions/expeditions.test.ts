/*
 * Plays expeditions through the service's HTTP interface, with several members signed in side by
 * side. The helper as signs a member in and returns the actions the tests share, such as checkIn
 * and host. Time is moved by the /__service routes, since games start, lapse and end by the clock
 * when somebody asks for them. Apart from the landmark positions, the tests look at phases,
 * refusal codes, and above all at who learns whose identity and when.
 */
import { OSM_WALK_STOP_COORDS } from "@/features/campusMap/walkStops"
import { campusMapPointFromWgs84 } from "@/features/campusMap/wgs84"
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"
import { HOUR_MS, isoTime } from "../../time"
import { LANDMARKS } from "./landmarks"
import { SAMPLE_GAMES } from "./sampleIds"

const { send, reset, signedIn } = runServiceForTests()

const [HAN, SU, ZHOU, GU] = ["u-han-mu-yang", "u-su-wan-qing", "u-zhou-yu", "u-gu-si-yuan"]
const API = "/api/expedition"
const RUNNING = `${API}/${SAMPLE_GAMES.running}`
const ADULT = { age18: true, safetyVersion: "expedition-18plus-v1" }
const OLD_GATE = { lat: 39.99965, lng: 116.31888 }

/**
 * Built anew at each call, so that the reading is fresh when it is sent.
 */
const fixAt = ({ lat, lng } = OLD_GATE) => ({ lat, lng, accuracy: 10, capturedAt: isoTime(Date.now()) })
/**
 * The default request id is the same in every call, which makes a second call a repeat of the
 * first.
 */
const nowBody = (clientRequestId = "first") => ({
  campus: "zur",
  mode: "treasure",
  ...fixAt(),
  windowSec: 60,
  ...ADULT,
  clientRequestId,
})

async function as(memberId: string) {
  const token = await signedIn(memberId)
  const get = async (path: string) => (await send("GET", path, undefined, token)).body
  const post = async (path: string, body = {}) => (await send("POST", path, body, token)).body
  return {
    get,
    post,
    saveTags: (...tags: string[]) => send("PATCH", "/api/me", { tags }, token),
    leave: () => send("DELETE", "/api/me/delete", undefined, token),
    // Limited to expedition notices, so that others in the inbox don't disturb the comparisons.
    notices: async () =>
      (await get("/api/inbox")).sys.filter(({ kind }: { kind: string }) => kind.startsWith("expedition_")),
    // The number of points done is also the index of the next one, whose id and coordinates the
    // game has just unlocked for this player.
    async checkIn(game: string) {
      const { points, progress } = await get(game)
      const point = points[progress.done]
      return post(`${game}/checkin`, { pointId: point.id, ...fixAt(point) })
    },
    async host(minParticipants = 2) {
      // The campus goes out as "pku", yet the game is expected in the list for dod, so this covers
      // the mapping of names as well. The host isn't signed up by creating the game.
      const { id } = await post(API, {
        campus: "pku",
        mode: "treasure",
        startAt: isoTime(Date.now() + HOUR_MS),
        pointIds: ["dod-pagoda", "dod-west-gate"],
        maxPlayers: 6,
        minParticipants,
        venueNotified: true,
        ...ADULT,
      })
      return { id, path: `${API}/${id}` }
    },
  }
}

/**
 * Makes one game due and gives back the phase it ends up in.
 */
const due = async (id: string) => (await send("POST", "/__service/expeditions/due", { id })).body.status

test.each([
  ["zur", "ZUR"],
  ["dod", "DOD"],
] as const)("the twelve landmarks of %s fall on the map's stops of their names", (campus, school) => {
  // Widened to any string key, so that a landmark's name can be looked up even if the map has no
  // such stop.
  const stops: Record<string, { x: number; y: number }> = OSM_WALK_STOP_COORDS[school]
  expect(new Set(LANDMARKS[campus].map(({ id }) => id)).size).toBe(12)
  for (const { name, lat, lng } of LANDMARKS[campus]) {
    // A missing stop becomes NaN, which is close to no number, so the comparison fails instead of
    // being passed over.
    const { x = Number.NaN, y = Number.NaN } = stops[name] ?? {}
    // The name is compared along with the point, so that a failure shows which landmark is off. A
    // precision of 1 allows less than 0.05 between the coordinates.
    expect([name, campusMapPointFromWgs84(school, lat, lng)]).toEqual([
      name,
      { x: expect.closeTo(x, 1), y: expect.closeTo(y, 1) },
    ])
  }
})

test("a realtime game runs from its create, sent twice, to the reports, and names nobody until both reveal", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  // Asking for the lobby with a position on campus leaves a sighting of xu, who can then be called
  // to the game that lin creates next.
  await xu.get(`${API}/lobby?campus=zur&lat=40.000&lng=116.319`)
  const { id } = await lin.post(`${API}/now`, nowBody())
  const game = `${API}/${id}`
  // A changed accuracy with the same request id must still give back the first game, not a second
  // one.
  expect(await lin.post(`${API}/now`, { ...nowBody(), accuracy: 12 })).toMatchObject({ id })
  // Asked without a token: the lobby is open to guests. The host counts as a player here, so one
  // more is needed.
  expect((await send("GET", `${API}/lobby?campus=zur`)).body.lobbies).toMatchObject([{ id, need: 1 }])
  expect(await xu.notices()).toMatchObject([
    { kind: "expedition_now", payload: { href: `/expedition/${id}` } },
  ])

  // The coordinates lie far outside the campus map, while the reading itself is fresh and
  // accurate, so the place alone is refused.
  expect(await xu.post(`${game}/join`, { ...fixAt({ lat: 31.2, lng: 121.5 }), ...ADULT })).toMatchObject({
    code: "off_campus",
  })
  // The second player completes the game, which starts at once and leaves no room for a third.
  await xu.post(`${game}/join`, { ...fixAt(), ...ADULT })
  expect(await (await as(HAN)).post(`${game}/join`, { ...fixAt(), ...ADULT })).toMatchObject({ code: "full" })
  const { status, points } = await xu.get(game)
  expect([status, points.length]).toEqual(["running", 3])
  // The later points must give away neither position nor clue, nor an id, which would name the
  // landmark.
  expect(JSON.stringify(points.slice(1))).not.toMatch(/lat|clue|zur-/)
  expect((await lin.get("/api/me/actions")).actions).toMatchObject([{ state: "in_progress", role: "host" }])

  const lastAnswers = []
  // xu walks the whole route before lin begins, which fixes who is first.
  for (const player of [xu, lin]) {
    await player.checkIn(game)
    await player.checkIn(game)
    // There is no report after two of three points. For lin this also holds although xu has
    // arrived, since the game is settled by the last arrival.
    expect(await player.get(`${game}/report`)).toBeNull()
    lastAnswers.push(await player.checkIn(game))
  }
  expect(lastAnswers).toMatchObject([
    { reachedTreasure: true, first: true, settled: false },
    { reachedTreasure: true, first: false, settled: true },
  ])
  const report = await lin.get(`${game}/report`)
  // The host of a realtime game plays along, so lin is a ranked player and not an organizer.
  expect(report).toMatchObject({ organizer: false, cleared: true, rank: 2, foundCount: 3, matesCount: 1 })
  // Covers the report, the game and the notices, so that neither id nor name slips through any of
  // them.
  expect(JSON.stringify([report, await lin.get(game), await lin.notices()])).not.toMatch(/u-xu|许念安/)
  // The same figures are worth 35 points in the archive: 10 for the game, 10 for the win, 15 for
  // three landmarks.
  expect((await xu.get(`${API}/me`)).stats).toEqual({ games: 1, wins: 1, landmarks: 3, teammates: 1 })

  const reveal = `/api/match/${report.mates[0].matchId}/reveal`
  await xu.post(reveal)
  // One reveal changes nothing for the other side; identity and conversation appear after the
  // second.
  expect((await lin.get(`${game}/report`)).mates).toMatchObject([{ revealed: false }])
  await lin.post(reveal)
  expect((await lin.get(`${game}/report`)).mates).toMatchObject([{ userId: XU, convId: expect.any(String) }])
})

test("a scheduled game starts at its time with its minimum, in teams by the order of joining, or expires", async () => {
  const gu = await as(GU)
  const [game, lonely] = [await gu.host(), await gu.host()]
  const players = await Promise.all([LIN, XU, HAN, SU, ZHOU].map(as))
  // One after another, since the order of joining decides the teams.
  for (const player of players) await player.post(`${game.path}/signup`, ADULT)
  const lin = await as(LIN)
  // The second game stays at one player, below its minimum of two.
  await lin.post(`${lonely.path}/signup`, ADULT)
  expect((await lin.get(`${API}/list?campus=dod`)).items).toMatchObject([
    { signupCount: 5, joined: true },
    { signupCount: 1 },
  ])
  expect([await due(game.id), await due(lonely.id)]).toEqual(["running", "expired"])
  // The lonely game was made due last, and its notice is expected first. The host gets the same
  // two titles without having signed up.
  for (const member of [lin, gu])
    expect((await member.notices()).map(({ title }: { title: string }) => title)).toEqual([
      expect.stringMatching(/没有开成$/),
      expect.stringMatching(/开局了$/),
    ])
  const details = await Promise.all(players.map((player) => player.get(game.path)))
  // Five players make two teams, and the odd one joins the last pair.
  expect(details.map(({ me }) => me.teamNo)).toEqual([1, 1, 2, 2, 2])
  // The ref in the game's list of mates is the one used in the pod, so teammates can recognise
  // each other without names.
  expect(JSON.stringify(await lin.get(`/api/pod/${details[0].podId}`))).toContain(details[0].mates[1].ref)

  expect(await lin.post(`${game.path}/settle`)).toMatchObject({ code: "not_host" })
  await gu.post(`${game.path}/settle`)
  const report = await gu.get(`${game.path}/report`)
  // An organizer who doesn't play has all five players counted, not the members of a team.
  expect(report).toMatchObject({ organizer: true, matesCount: 5 })
  expect(JSON.stringify(report)).not.toMatch(/"u-|name/)
  // Somebody who neither plays nor hosts gets no report.
  expect(await (await as("u-bai-ning")).get(`${game.path}/report`)).toMatchObject({ code: "not_member" })
})

test("each fault of a sign-up or check-in is refused with its own code", async () => {
  await reset("running-expedition", "expeditions")
  const lin = await as(LIN)
  // Starts from a valid check-in and changes one thing, so that no other check can be the one that
  // refuses.
  const checkin = (changes: object) =>
    [`${RUNNING}/checkin`, { pointId: "zur-old-gate", ...fixAt(), ...changes }] as const
  // The keys are the codes expected. The last case moves the position by 0.0007 degrees of
  // latitude, about 78 metres, which is too far from the gate but no fault in the reading itself.
  const cases: Record<string, readonly [string, object]> = {
    age_confirmation_required: [`${API}/${SAMPLE_GAMES.lakeside}/signup`, {}],
    safety_version_unsupported: [`${API}/now`, { ...nowBody(), safetyVersion: "v0" }],
    full: [`${API}/${SAMPLE_GAMES.full}/signup`, ADULT],
    not_member: [`${API}/${SAMPLE_GAMES.lakeside}/checkin`, { pointId: "dod-west-gate" }],
    not_running: [`${API}/${SAMPLE_GAMES.oldCampus}/checkin`, { pointId: "zur-old-gate", ...fixAt() }],
    out_of_order: checkin({ pointId: "zur-sundial" }),
    invalid_location: checkin({ lat: "north" }),
    location_stale: checkin({ capturedAt: isoTime(Date.now() - 21_000) }),
    location_inaccurate: checkin({ accuracy: 51 }),
    gps_out_of_range: checkin({ lat: OLD_GATE.lat + 0.0007 }),
  }
  for (const [code, request] of Object.entries(cases))
    expect(await lin.post(...request)).toMatchObject({ ok: false, code })
  // No refused check-in may count as progress.
  expect((await lin.get(RUNNING)).progress.done).toBe(0)
})

test("a position reaches only teammates who share, until it is withdrawn or lapses", async () => {
  await reset("running-expedition")
  const [lin, xu, han] = [await as(LIN), await as(XU), await as(HAN)]
  const presence = `${RUNNING}/presence`
  // Reduced to latitudes, since each player shares a different one: 40.001 can come from xu alone,
  // 40.002 from han.
  const seenBy = async (viewer: typeof lin) =>
    (await viewer.get(presence)).teammates.map(({ lat }: { lat: number }) => lat)
  const share = (player: typeof lin, lat: number) => player.post(presence, { sharing: true, ...fixAt(), lat })

  await share(xu, 40.001)
  await share(han, 40.002)
  // xu is sharing already, but lin isn't and so sees nobody: seeing takes sharing.
  expect(await seenBy(lin)).toEqual([])
  await share(lin, 40)
  // Once both share, lin and xu see each other. han is on another team and sees neither.
  expect([await seenBy(lin), await seenBy(xu), await seenBy(han)]).toEqual([[40.001], [40], []])
  await lin.post(presence, { sharing: false })
  expect(await seenBy(xu)).toEqual([])

  // A jump of 121 seconds outlasts PRESENCE_TTL_SEC, so xu's earlier position is dropped at the
  // next look.
  await send("POST", "/__service/clock", { now: Date.now() + 121_000 })
  await share(lin, 40)
  expect(await seenBy(lin)).toEqual([])
  await lin.post(`${RUNNING}/settle`)
  // After the end a new position is refused, but withdrawing one must still succeed.
  expect([await share(xu, 40), await xu.post(presence, { sharing: false })]).toMatchObject([
    { code: "not_running" },
    { ok: true },
  ])
})

test("a hidden teammate is named neither by results in common nor by an older match, which stays one of its own", async () => {
  await reset("running-expedition")
  const [lin, xu] = [await as(LIN), await as(XU)]
  // The same choice by both gives them a result in common, which could identify xu to a teammate.
  for (const member of [lin, xu]) await member.post("/api/portrait/dim", { dim: "love", key: "guard" })
  await xu.saveTags("早起")
  const [older] = (await lin.get("/api/channel/matches")).items
  // They know each other through the older match by now, and that must not carry over to the hunt.
  for (const member of [lin, xu]) await member.post(`/api/match/${older.id}/reveal`)
  const game = await lin.get(RUNNING)
  const pod = `/api/pod/${game.podId}`
  expect(JSON.stringify([game, await lin.get(pod)])).not.toMatch(/许念安|u-xu|guard/)

  await lin.post(`${RUNNING}/settle`)
  // Another change of tags makes the service look at the matches anew, and the hunt's match must
  // come through with its own tag.
  await xu.saveTags("早起", "帆船")
  const matches = (await lin.get("/api/channel/matches")).items
  const tagsById = Object.fromEntries(
    matches.map(({ id, tags }: { id: string; tags: string[] }) => [id, tags]),
  )
  const [mate] = (await lin.get(`${RUNNING}/report`)).mates
  expect(mate).toMatchObject({ revealed: false })
  // Two matches between the same two people stay apart: one has the hunt's tag, the other the
  // shared one.
  expect(tagsById).toMatchObject({ [mate.matchId]: ["校园寻宝"], [older.id]: ["早起"] })

  await xu.post(`${pod}/reveal`)
  // The result in common appears once xu has revealed themselves in the pod.
  expect(await lin.get(pod)).toMatchObject({ common: [{ dim: "love", key: "guard", count: 2 }] })
})

test("a game whose host never ends it ends by itself, with a report for everybody", async () => {
  await reset("running-expedition")
  const [lin, xu] = [await as(LIN), await as(XU)]
  expect(await xu.get(`${RUNNING}/report`)).toBeNull()
  // Nobody settles the game. The request for the report does it, as three hours have passed since
  // the start.
  await send("POST", "/__service/clock", { now: Date.now() + 3 * HOUR_MS })
  expect(await xu.get(`${RUNNING}/report`)).toMatchObject({ matesCount: 1, mates: [{ revealed: false }] })
  // A game that has ended must not linger among the host's open actions either.
  expect((await lin.get("/api/me/actions")).actions).toEqual([])
})

test("who goes into shadow is still counted on campus, and called to no game", async () => {
  const [lin, xu] = [await as(LIN), await as(XU)]
  const lobby = `${API}/lobby?campus=zur&lat=40.000&lng=116.319`
  await xu.get(lobby)
  // The one counted is xu; lin, who asks, isn't included.
  expect(await lin.get(lobby)).toMatchObject({ ambientOnline: 1 })
  await xu.post("/api/me/shadow", { enable: true, days: 30 })
  // An unchanged count keeps others from noticing that somebody went into shadow.
  expect(await lin.get(lobby)).toMatchObject({ ambientOnline: 1 })
  await lin.post(`${API}/now`, nowBody())
  expect(await xu.notices()).toEqual([])
})

test("a rally that called nobody leaves its id free, and one that did is served once", async () => {
  await reset("running-expedition")
  const [lin, xu] = [await as(LIN), await as(XU)]
  const { path } = await lin.host()
  const rally = () => lin.post(`${path}/rally`, { clientRequestId: "same" })
  // The hunt with xu is still running, so there is no former teammate to call yet.
  expect(await rally()).toEqual({ ok: true, rallied: 0 })
  await lin.post(`${RUNNING}/settle`)
  // The same id works after the empty try, and the third call is answered as a replay.
  expect([await rally(), await rally()]).toMatchObject([{ rallied: 1 }, { replayed: true }])
  // One notice in all: the replay sends no second one.
  expect(await xu.notices()).toMatchObject([{ kind: "expedition_rally" }])
})

test("a teammate whose code was blocked learns no name by an earlier reveal, and calls in vain", async () => {
  await reset("running-expedition")
  const [lin, xu] = [await as(LIN), await as(XU)]
  const { podId } = await lin.get(RUNNING)
  // The message gives lin something to block by, without knowing who wrote it.
  const { message } = await xu.post(`/api/pod/${podId}/messages`, { content: "快点" })
  await lin.post(`${RUNNING}/settle`)
  const reveal = `/api/match/${(await lin.get(`${RUNNING}/report`)).mates[0].matchId}/reveal`
  // Revealed before the block, so that the test shows the earlier reveal no longer helps the
  // blocked side.
  await lin.post(reveal)
  await lin.post("/api/block", { targetType: "pod_message", targetId: message.id, action: "block" })
  // xu gets the answer of somebody still waiting for the other, which doesn't betray the block.
  expect(await xu.post(reveal)).toEqual({ ok: true, status: "one_sided" })

  // Over a tag they may meet like anybody else, or the block would tell whose code it is.
  await xu.saveTags("早起")
  const [overTag] = (await lin.get("/api/channel/matches")).items
  await xu.post(`/api/match/${overTag.id}/reveal`)
  expect(await lin.post(`/api/match/${overTag.id}/reveal`)).toEqual({ ok: true, status: "mutual" })
  // Meeting over the tag doesn't open the hunt's match.
  expect((await lin.get(`${RUNNING}/report`)).mates).toMatchObject([{ revealed: false }])

  const { path } = await xu.host()
  // The count tells xu of one person called, although lin gets no notice, so the block can't be
  // read from it.
  expect(await xu.post(`${path}/rally`, { clientRequestId: "same" })).toMatchObject({ rallied: 1 })
  expect(JSON.stringify(await lin.notices())).not.toContain("expedition_rally")
})

test("who has revealed themselves after one hunt stays a code in those before and after it", async () => {
  const [lin, xu, gu] = [await as(LIN), await as(XU), await as(GU)]
  // Plays one whole game without check-ins, which is enough for a match between lin and xu.
  async function hunt() {
    const { id, path } = await gu.host()
    for (const player of [lin, xu]) await player.post(`${path}/signup`, ADULT)
    await due(id)
    await gu.post(`${path}/settle`)
    return path
  }
  const mateIn = async (path: string) => (await lin.get(`${path}/report`)).mates[0]
  // The elements are awaited in order, so the first hunt is settled before the second begins.
  const [before, revealed] = [await hunt(), await hunt()]
  const { matchId } = await mateIn(revealed)
  for (const player of [xu, lin]) await player.post(`/api/match/${matchId}/reveal`)
  const after = await hunt()
  expect(await mateIn(revealed)).toMatchObject({ revealed: true, userId: XU })
  // The reveal belongs to one match; the hunts on either side of it have their own.
  for (const path of [before, after]) expect(await mateIn(path)).toMatchObject({ revealed: false })
  const { items } = await lin.get("/api/channel/matches")
  const shown = items.map(({ status, peerInitials }: Record<string, string>) => `${status} ${peerInitials}`)
  // Three hunts give three matches, of which one shows the real initial. Sorted, since their order
  // doesn't matter here.
  expect(shown.sort()).toEqual(["mutual 许", "pending 船", "pending 船"])
})

test("a blocked host's game leaves the list, and a deleted host's is cancelled", async () => {
  const [lin, xu, gu] = [await as(LIN), await as(XU), await as(GU)]
  const { id, path } = await gu.host()
  // Blocking goes by the game's id, so lin needs no knowledge of who hosts it.
  await lin.post("/api/block", { targetType: "expedition", targetId: id, action: "block" })
  // No campus is given, so the empty list covers both.
  expect((await lin.get(`${API}/list?`)).items).toEqual([])
  expect(await lin.post(`${path}/signup`, ADULT)).toMatchObject({ ok: false })

  // The block is lin's alone; the game stays open to others.
  expect(await xu.post(`${path}/signup`, ADULT)).toEqual({ ok: true })
  await gu.leave()
  expect(await xu.get(path)).toMatchObject({ status: "cancelled" })
  // A player who has signed up must hear of the cancellation, or would go to the meeting point for
  // nothing.
  expect(await xu.notices()).toMatchObject([{ title: expect.stringMatching(/没有开成$/) }])
})
