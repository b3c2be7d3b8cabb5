import { ACTIVITY_ITEM_PREFIX } from "@/core/activityItemId"
import type { ContextRelayOption } from "@/features/relay/contextRelayOption"
import { activitiesTexts } from "@/ui/texts/dictionary/activities"
import { lookUpTextWith, ownTexts } from "@/ui/texts/locale"
import type { CatalogActivity } from "./activity"

const TEXTS = { fromDetail: ["来自活动详情页的精确接力", "Exact relay from the activity detail"] } as const

/** An activity of which a link tells only the id; the service knows the rest. */
export const linkedRelayOption = (itemId: string): ContextRelayOption => ({
  itemId,
  title: "",
  origin: "history",
  why: "来自场景页的精确接力",
  meta: {},
})

export const detailRelayOption = ({ id, title }: CatalogActivity): ContextRelayOption => ({
  itemId: ACTIVITY_ITEM_PREFIX + id,
  title,
  origin: "history",
  why: ownTexts(TEXTS).fromDetail,
  meta: {},
})

/** A row of the catalog is no sign of the member's interest, and is not offered as one. */
export const catalogRelayOption = ({
  id,
  title,
  category,
  school,
  location,
}: CatalogActivity): ContextRelayOption => ({
  itemId: ACTIVITY_ITEM_PREFIX + id,
  title,
  origin: "catalog",
  why: lookUpTextWith(activitiesTexts)("tabs.activities.event_seed", { title }),
  meta: { topic: category, campus: school, location },
})
