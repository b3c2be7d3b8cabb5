import { ACTIVITY_ITEM_PREFIX } from "@/core/activityItemId"
import { GALA_EVENT_AT } from "@/core/gala/clock"
import { GALA_EVENT_ID } from "@/core/gala/eventId"
import { isoTime } from "../../time"

/** The evening as the relay knows it. Only guests find it, and it is on no list of activities. */
export const GALA_RELAY_ITEM = {
  itemId: ACTIVITY_ITEM_PREFIX + GALA_EVENT_ID,
  title: "8·28 团圆会",
  meta: { topic: "团圆会" },
  isVerified: true,
  startsAt: isoTime(GALA_EVENT_AT),
}
