import type { Endpoint } from "./serviceSide"

/** What members do, by the folder and path of the endpoints that it takes. The main road comes first. */
const TOPICS: [topic: string, pattern: RegExp][] = [
  ["Sign in", /^signin /],
  ["Fill in their card", /^(profile|card) /],
  ["Ask the assistant", /^chat /],
  ["Invite somebody", /\/api\/meetup/],
  ["Answer an invitation", /\/api\/inbox/],
  ["Talk, and agree on a time", /\/api\/dm\//],
  ["Hear of it at once", /^(realtime|push) /],
  ["Find people", /^(people|cohorts|visits|touches|intros|picks|around|silence|fate|nearMiss|presence) /],
  ["Find company in the open channel", /^(channel|shouts|pool|pods|watches) /],
  ["Go to events and courses", /^(activities|courses|courseHistory|courseReviews|schedule|relays|spots) /],
  ["Do deeds, and write about them", /^(deeds|commitments|reflections|badges|highlights|memos|capsules) /],
  ["Answer the questions of the day", /^(dailyQuestions|sharedQuestions|stances|persona|traits|mind) /],
  ["Write unsigned", /^(letters|wall|glow) /],
  ["See how far they have come", /^(voyage|standing|echo|recap|snapshot|archive|actions|briefing) /],
  ["Help one another in work and study", /^(referrals|ferry|secretary) /],
  ["Hunt treasure on campus", /^expeditions /],
  ["Go to the gala and the dinner", /^(gala|dinner) /],
  ["Bring friends, block, export, delete", /^(inviteCodes|safety|account) /],
]

/** The endpoints by what they are for. A new feature's stand among the last until a topic names them. */
export function byTopic(endpoints: Endpoint[]): [topic: string, endpoints: Endpoint[]][] {
  const topicOf = ({ folder, path }: Endpoint) =>
    TOPICS.findIndex(([, pattern]) => pattern.test(`${folder} ${path}`))
  const topics = TOPICS.map(([topic]): [string, Endpoint[]] => [topic, []])
  const others: Endpoint[] = []
  for (const endpoint of endpoints) (topics[topicOf(endpoint)]?.[1] ?? others).push(endpoint)
  return others.length > 0 ? [...topics, ["Whatever else there is", others]] : topics
}
