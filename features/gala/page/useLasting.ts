import { useLayoutEffect, useRef, useState } from "react"

/** One function for the component's life that calls the latest action, or each change of the page would draw every row anew. */
export function useLasting<Values extends unknown[]>(action: (...values: Values) => unknown) {
  const latest = useRef(action)
  useLayoutEffect(() => {
    latest.current = action
  })
  return useState(
    () =>
      (...values: Values): void =>
        void latest.current(...values),
  )[0]
}
