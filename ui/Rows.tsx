import type { ReactNode } from "react"
import { ErrorCatcher } from "./ErrorCatcher"
import { Drawn } from "./Loaded"
import { useListChange } from "./misplacedPress"

type RowsProps<Item> = {
  /** Undefined while they are being read. */
  items: readonly Item[] | undefined
  keyOf: (item: Item) => string
  /** Also draws more of the items while the member scrolls. */
  growsBelow?: boolean
  children: (item: Item) => ReactNode
}

/** The rows of a list that scrolls with its page, for those in which a button can make the row go away. */
export function Rows<Item>({ items, keyOf, growsBelow, children }: RowsProps<Item>) {
  useListChange(items?.map(keyOf), { growsBelow })
  return items?.map((item) => (
    <ErrorCatcher key={keyOf(item)} resetKey={item}>
      <Drawn data={item} draw={children} />
    </ErrorCatcher>
  ))
}
