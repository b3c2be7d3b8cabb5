import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import type { Member } from "../../members/member"
import { standInFor } from "../safety/standIns"
import { deedShoutActions } from "./deedShoutActions"
import { sampleHelp } from "./sampleHelp"
import { sampleShouts } from "./sampleShouts"
import { publicShoutEndpoints, shoutEndpoints } from "./shoutEndpoints"
import { findShout, storedShouts } from "./shouts"
import { shoutView } from "./shoutViews"

function findAuthor(community: Community, id: string) {
  const shout = storedShouts(community).get(id)
  return shout && standInFor(community, shout.authorId)
}

const findThanker = (community: Community, id: string, viewer: Member) =>
  [...storedShouts(community).values()].find(
    ({ help }) => help?.id === id && help.thanks && help.helperId === viewer.id,
  )?.authorId

function watchedShout(community: Community, id: string, viewer: Member) {
  const shout = findShout(community, id, viewer.id)
  if (!shout) return undefined
  const { body, authorId, claimedAt, catcherId } = shout
  return {
    text: body,
    route: `/channel?seg=shouts&tab=${authorId === viewer.id ? "mine" : "open"}`,
    responses: claimedAt ? [{ at: claimedAt, peerId: catcherId }] : [],
  }
}

export const shouts: Feature = {
  endpoints: [shoutEndpoints],
  visitorEndpoints: [publicShoutEndpoints],
  scenes: { shouts: { steps: [sampleShouts] }, "recorded-help": { steps: [sampleHelp] } },
  defaultSteps: [sampleShouts, sampleHelp],
  authors: { shout: findAuthor, deed_thanks: findThanker },
  watchable: { shout: watchedShout },
  currentActions: deedShoutActions,
  exportMember: (community, { id }) => ({
    shouts: [...storedShouts(community).values()]
      .filter(({ authorId }) => authorId === id)
      .map((shout) => shoutView(community, shout, id)),
    helpRecords: [...storedShouts(community).values()].flatMap(({ id: shoutId, authorId, help }) =>
      help && [authorId, help.helperId].includes(id) ? [{ shoutId, ...help }] : [],
    ),
  }),
  forgetMember(community, { id }) {
    for (const shout of storedShouts(community).values()) {
      if (shout.catcherId !== id) continue
      shout.catcherId = undefined
      shout.help = undefined
    }
    return deleteWhere(storedShouts(community), ({ authorId }) => authorId === id)
  },
}
