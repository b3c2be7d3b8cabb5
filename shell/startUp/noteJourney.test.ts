import { events, flushTrack, track } from "@/core/telemetry/track"
import { fakeService } from "@/testing/fakeService"
import { noteJourney } from "./noteJourney"

const SERVICE = "https://siltpath.example/web"
const ACTIVITY = `${SERVICE}/activities?relaySource=tolva&relayItem=tolva:activity:a1&relayGoal=go_together`
const COURSE = `${SERVICE}/courses?from=vexo&item=vexo:course:ABC-1&c=relay`
const TOKEN = `lh1.${"p".repeat(16)}.${"s".repeat(43)}`
const JOURNEY_ID = "0b8f5f48-c0d7-4f27-8f4e-0123456789ab"

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test("the service learns which visit to a sister product has led here, by the last one alone", async () => {
  noteJourney(`${ACTIVITY}&journeyHandoff=${TOKEN}`)
  noteJourney(`${SERVICE}/chat?journeyHandoff=${TOKEN}`)
  noteJourney(`${COURSE}&relayJourney=${JOURNEY_ID}`)
  track(events.screenView)
  noteJourney(`${COURSE}&relayJourney=7`)
  track(events.screenView)
  await flushTrack()
  const sent = fakeService.bodies("/api/track").flatMap(({ events }) => events)
  expect(sent.map(({ event, journeyHandoff, journeyId }) => [event, journeyHandoff, journeyId])).toEqual([
    ["matrix_handoff_land", TOKEN, undefined],
    ["screen_view", undefined, JOURNEY_ID],
    ["screen_view", undefined, undefined],
  ])
})
