import { useQuery } from "@tanstack/react-query"
import { useId } from "react"
import type * as v from "valibot"
import { serverQuery } from "@/core/queries/serverQuery"

/**
 * Read once for the life of a card, which `useCardDay` ends: a kept copy could be yesterday's, and a later read would
 * take a half-made choice away.
 */
export function useTodaysRecord<Output>(path: string, schema: v.GenericSchema<unknown, Output>) {
  const key = ["daily-ritual", path, useId()]
  return useQuery({ ...serverQuery({ key, path, schema, retry: false }), staleTime: "static", gcTime: 0 })
}
