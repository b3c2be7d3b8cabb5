import { classColorOf, type OfClass } from "../records/classes"
import { Dot } from "./Dot"
import { GOLD } from "./palette"

/** A dot in the colour of somebody's class. */
export function ClassDot({ of, size = 9 }: { of: OfClass; size?: number }) {
  return <Dot color={classColorOf(of) ?? GOLD} size={size} />
}
