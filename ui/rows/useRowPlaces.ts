import { createContext, use, useEffect, useId, useState } from "react"
import { createListeners } from "@/core/listeners"
import { onNavigated } from "../navigation"

/** What a row leaves behind: as much room as it had. Unknown in a test without a layout. */
export type Place = { height: number | undefined }

/** The rows, of any list, in which the member has pressed something since they last used anything outside of rows. */
const pressedRows = new Map<string, Place>()
const closings = createListeners()

export const notePressedRow = (id: string, place: Place): void => void pressedRows.set(id, place)

/** Notes a press in the row, and in those around it. */
export const RowPressContext = createContext<(() => void) | undefined>(undefined)

const notePressOutside = (): void => pressedRows.clear()

/** What every control calls when it is used. */
export const useNoteUse = (): (() => void) => use(RowPressContext) ?? notePressOutside

/** For when the member asks to see the lists as they are now. */
export function closeRowPlaces(): void {
  pressedRows.clear()
  closings.tell()
}

onNavigated(closeRowPlaces)

type Shown<Item> = {
  items: readonly Item[]
  /** With those that have gone, each where it was. */
  rows: readonly Item[]
  gone: ReadonlyMap<Item, Place>
}

const asTheyAre = <Item>(items: readonly Item[]): Shown<Item> => ({ items, rows: items, gone: new Map() })

type IdOf<Item> = (item: Item, index: number) => string

function withPlaces<Item>(items: readonly Item[], before: Shown<Item>, idOf: IdOf<Item>): Shown<Item> {
  if (pressedRows.size === 0) return asTheyAre(items)
  const ids = new Set(items.map(idOf))
  const rows = [...items]
  const gone = new Map<Item, Place>()
  before.rows.forEach((row, index) => {
    const id = idOf(row, index)
    const place = before.gone.get(row) ?? pressedRows.get(id)
    if (!place || ids.has(id)) return
    rows.splice(index, 0, row)
    gone.set(row, place)
  })
  return { items, rows, gone }
}

/**
 * The rows of a list. One that goes away after a press in it leaves its place behind, until the member refreshes or
 * comes back to the page: the next row would otherwise slide under a finger that taps once more.
 */
export function useRowPlaces<Item>(items: readonly Item[] | undefined, keyOf: IdOf<Item>) {
  const listId = useId()
  const idOf: IdOf<Item> = (item, index) => `${listId}${keyOf(item, index)}`
  const [shown, setShown] = useState(() => asTheyAre(items ?? []))
  if (items && items !== shown.items) setShown(withPlaces(items, shown, idOf))

  useEffect(() => {
    const close = () => setShown((now) => (now.gone.size > 0 ? asTheyAre(now.items) : now))
    return closings.subscribe(close)
  }, [])
  return { rows: items && shown.rows, gone: shown.gone, idOf }
}
