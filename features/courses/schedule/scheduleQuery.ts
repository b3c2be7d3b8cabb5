/*
 * Defines the query for the timetable catalog, backed by a copy on the device. The kept copy is
 * the starting data, and each successful read replaces it.
 */
import { queryOptions } from "@tanstack/react-query"
import { readRecord } from "@/core/json"
import { readFromService } from "@/core/queries/serverQuery"
import { DAY_MS } from "@/core/shanghaiTime"
import { cacheGet, cacheSet } from "@/core/stores/ageLimitedCache"
import { COPY_KEYS } from "@/core/stores/keys"
import { ScheduleCatalogSchema } from "./scheduleCatalog"

export const SCHEDULE_COPY = COPY_KEYS.schedule
const SCHEDULE_CACHE_TTL_MS = DAY_MS
const FRESH_MS = 1_800_000

/**
 * The kept copy passes through the same schema as an answer, and is asked for with an age limit of
 * one day.
 */
const keptCopy = () => readRecord(ScheduleCatalogSchema, cacheGet(SCHEDULE_COPY, SCHEDULE_CACHE_TTL_MS))

/** Timetables rarely change: the device's copy counts as fresh when it is read, and outlasts a sign-out. */
export const scheduleQuery = () =>
  queryOptions({
    queryKey: ["schedule"],
    queryFn: async () => {
      // A failed read throws here, before cacheSet, so the earlier copy stays.
      const catalog = await readFromService("/api/schedule", ScheduleCatalogSchema)
      cacheSet(SCHEDULE_COPY, catalog)
      return catalog
    },
    initialData: keptCopy,
    staleTime: FRESH_MS,
    retry: false,
  })
