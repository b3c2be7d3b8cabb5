import { webOrigin } from "../api/origin"
import { GALA_EVENT_ID } from "./eventId"

/** The gala as an activity of Tolva: the item of its context relay. */
export const GALA_MATRIX_ITEM_ID = `tolva:activity:${GALA_EVENT_ID}`
export const GALA_WEB_URL = `${webOrigin()}/web/gala`

const PASS_PARAMETERS = ["adminPass", "hostPass", "galaAdmin"]
const NEW_STUDENTS_CLASS = /^[1-5G]班$/

/** The parts of the page that the app's buttons, notices and actions lead to. */
const FOCUSES = ["bottle", "auction", "followups"] as const

function focusQuery(focus: unknown) {
  const known = FOCUSES.find((one) => one === focus)
  return known ? (`?focus=${known}` as const) : ""
}

/** The app's route. Any other focus counts as none. */
export const galaRoute = (focus?: unknown) => `/gala${focusQuery(focus)}` as const

/** The app's route, or with `relative: false` the web page's whole address. */
export const galaEntryUrl = (focus?: unknown, { relative = true } = {}): string =>
  relative ? galaRoute(focus) : GALA_WEB_URL + focusQuery(focus)

/** The host's rehearsal view, without any pass that the address held. Throws for an unreadable address. */
export function galaHostRehearsalUrl(url = GALA_WEB_URL): string {
  const address = new URL(url, GALA_WEB_URL)
  address.searchParams.set("host", "1")
  address.searchParams.set("focus", "live-systems")
  for (const name of PASS_PARAMETERS) address.searchParams.delete(name)
  return address.href
}

/** New students sign in by the roster, everybody else by their school's e-mail. */
export const galaAuthTabFor = (classLabel?: string | null): "roster" | "edu" =>
  NEW_STUDENTS_CLASS.test(classLabel?.trim() ?? "") ? "roster" : "edu"
