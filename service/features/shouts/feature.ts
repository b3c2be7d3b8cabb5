/*
 * Hooks shouts into the service: endpoints, sample data, author lookup, watching, open actions,
 * the member's trail, export and deletion. The hooks here work from the same stored shouts and
 * narrow them by author, catcher or viewer, so what a person gets depends on their part in a
 * shout.
 */
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import type { TrailStep } from "../../featureHooks"
import type { Member } from "../../members/member"
import { standInFor } from "../safety/standIns"
import { deedShoutActions } from "./deedShoutActions"
import { sampleHelp } from "./sampleHelp"
import { sampleShouts } from "./sampleShouts"
import { publicShoutEndpoints, shoutEndpoints } from "./shoutEndpoints"
import { catchersOf, findShout, knowsShouter, statusOf, storedShouts } from "./shouts"
import { bookingOf, publicShoutView, shoutView } from "./shoutViews"

function findAuthor(community: Community, id: string, viewer: Member) {
  const shout = storedShouts(community).get(id)
  if (!shout || knowsShouter(community, shout, viewer.id)) return shout?.authorId
  return standInFor(community, shout.authorId, "channel", "频道 · 一声喊")
}

/**
 * Finds the author by the id of the help record, and only for the helper who was thanked.
 */
const findThanker = (community: Community, id: string, viewer: Member) =>
  [...storedShouts(community).values()].find(
    ({ help }) => help?.id === id && help.thanks && help.helperId === viewer.id,
  )?.authorId

function watchedShout(community: Community, id: string, viewer: Member) {
  const shout = findShout(community, id, viewer.id)
  if (!shout) return undefined
  const { body, authorId, claimedAt, catcherId } = shout
  const isOwn = authorId === viewer.id
  return {
    text: body,
    route: `/channel?seg=shouts&tab=${isOwn ? "mine" : "open"}`,
    // Only its author learns who has caught it.
    responses:
      claimedAt && catcherId !== viewer.id ? [{ at: claimedAt, peerId: isOwn ? catcherId : undefined }] : [],
  }
}

const shoutsBy = (community: Community, memberId: string) =>
  [...storedShouts(community).values()].filter(({ authorId }) => authorId === memberId)

/**
 * Goes by catchersOf and not catcherId, so that those who joined a group count too.
 */
const shoutsCaughtBy = (community: Community, memberId: string) =>
  [...storedShouts(community).values()].filter((shout) => catchersOf(community, shout).includes(memberId))

const shoutTrail = (community: Community, { id }: Member): TrailStep[] => [
  ...shoutsBy(community, id).map(({ body, createdAt }) => ({
    kind: "shout",
    at: createdAt,
    title: "喊了一声",
    detail: body,
  })),
  // A group keeps no times of joining.
  ...shoutsCaughtBy(community, id).flatMap(({ body, authorId, catcherId, claimedAt }) =>
    catcherId && claimedAt
      ? { kind: "shout", at: claimedAt, peerId: authorId, title: "接住了一声喊", detail: body }
      : [],
  ),
]

export const shouts: Feature = {
  endpoints: [shoutEndpoints],
  visitorEndpoints: [publicShoutEndpoints],
  scenes: { shouts: { steps: [sampleShouts] }, "recorded-help": { steps: [sampleHelp] } },
  defaultSteps: [sampleShouts, sampleHelp],
  authors: { shout: findAuthor, deed_thanks: findThanker },
  watchable: { shout: watchedShout },
  currentActions: deedShoutActions,
  trajectory: shoutTrail,
  // A help record goes into the export of both its sides, the author and the helper.
  exportMember: (community, { id }) => ({
    shouts: shoutsBy(community, id).map((shout) => ({
      ...shoutView(community, shout, id),
      ...bookingOf(shout),
    })),
    // Without a campus visit's booking data, which are the author's.
    caughtShouts: shoutsCaughtBy(community, id).map(publicShoutView),
    helpRecords: [...storedShouts(community).values()].flatMap(({ id: shoutId, authorId, help }) =>
      help && [authorId, help.helperId].includes(id) ? [{ shoutId, ...help }] : [],
    ),
  }),
  // Other people's shouts are released first, then the member's own are deleted. A claimed shout
  // opens again without its claim time, while one that is done isn't reopened.
  forgetMember(community, { id }) {
    for (const shout of storedShouts(community).values()) {
      if (shout.catcherId !== id) continue
      // Its author still needs somebody.
      if (statusOf(community, shout) === "claimed")
        Object.assign(shout, { status: "open", claimedAt: undefined })
      // Cleared only after statusOf has been asked, because confirmed help is what makes a shout
      // done. The record goes along with its helper.
      shout.catcherId = undefined
      shout.help = undefined
    }
    return deleteWhere(storedShouts(community), ({ authorId }) => authorId === id)
  },
}
