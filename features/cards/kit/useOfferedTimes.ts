/*
 * Works out the times on offer from the moment that useNow reports.
 */
import { offeredTimes } from "@/core/sentences/times"
import { useNow } from "@/ui/useNow"

export const useOfferedTimes = (): string => offeredTimes(useNow())
