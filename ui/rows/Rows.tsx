import type { ReactNode } from "react"
import type { StyleProp, ViewStyle } from "react-native"
import { ErrorCatcher } from "../ErrorCatcher"
import { Drawn } from "../Loaded"
import { RowPlace } from "./RowPlace"
import { useRowPlaces } from "./useRowPlaces"

type RowsProps<Item> = {
  /** Undefined while they are being read. */
  items: readonly Item[] | undefined
  keyOf: (item: Item) => string
  /** Of each row. */
  style?: StyleProp<ViewStyle>
  children: (item: Item) => ReactNode
}

/** The rows of a list that scrolls with its page, for those in which a button can make the row go away. */
export function Rows<Item>({ items, keyOf, style, children }: RowsProps<Item>) {
  const { rows, gone, idOf } = useRowPlaces(items, keyOf)
  return rows?.map((item, index) => (
    <RowPlace key={keyOf(item)} id={idOf(item, index)} left={gone.get(item)} style={style}>
      <ErrorCatcher resetKey={item}>
        <Drawn data={item} draw={children} />
      </ErrorCatcher>
    </RowPlace>
  ))
}
