/** Marks, relays, links and telemetry name an activity by this prefix and its id in the catalog. */
export const ACTIVITY_ITEM_PREFIX = "tolva:activity:"

const ITEM_ID_MAX_LENGTH = 220
const CATALOG_ID_MAX_LENGTH = 180
// biome-ignore lint/suspicious/noControlCharactersInRegex: they are what is refused
const PLAIN_ID = /^[^\s\u0000-\u001f\u007f?#]+$/

export function exactCanonicalItemId(value: unknown): string | undefined {
  const isCanonical =
    typeof value === "string" &&
    value.length <= ITEM_ID_MAX_LENGTH &&
    value.startsWith(ACTIVITY_ITEM_PREFIX) &&
    PLAIN_ID.test(value.slice(ACTIVITY_ITEM_PREFIX.length))
  return isCanonical ? value : undefined
}

/** A catalog id with a colon must be a whole item id already. */
export function activityItemIdFromCatalogId(id: unknown): string | undefined {
  if (typeof id !== "string" || id.length > CATALOG_ID_MAX_LENGTH || !PLAIN_ID.test(id)) return undefined
  return id.includes(":") ? exactCanonicalItemId(id) : ACTIVITY_ITEM_PREFIX + id
}

export const activityCatalogIdFromItemId = (itemId: unknown): string | undefined =>
  exactCanonicalItemId(itemId)?.slice(ACTIVITY_ITEM_PREFIX.length)

/** The item that a link's parameter names, if a record of the catalog could have that id. */
export const activityReturnItemId = (parameter: unknown): string | undefined =>
  activityItemIdFromCatalogId(activityCatalogIdFromItemId(parameter))

/** -1 when the list lacks it. */
export const activityIndexForItemId = (activities: readonly { id: string }[], itemId: unknown): number =>
  exactCanonicalItemId(itemId)
    ? activities.findIndex(({ id }) => activityItemIdFromCatalogId(id) === itemId)
    : -1
