export const DEED_ITEM_PREFIX = "siltpath:deed:"

const PLAIN_ID = /^[A-Za-z0-9][A-Za-z0-9._~/-]{0,120}$/

/** The id under which the service counts the members who want to try a deed. */
export function deedItemIdFromDeedId(deedId: unknown): string | null {
  const id = typeof deedId === "string" ? deedId.trim() : ""
  return PLAIN_ID.test(id) ? DEED_ITEM_PREFIX + id : null
}

/** Empty for an item that is no deed. */
export const deedIdFromItemId = (itemId: string): string =>
  itemId.startsWith(DEED_ITEM_PREFIX) ? itemId.slice(DEED_ITEM_PREFIX.length) : ""
