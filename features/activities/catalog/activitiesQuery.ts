/*
 * Defines the catalog queries, one for each scope, with a shared key prefix and schema.
 */
import * as v from "valibot"
import { readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"
import { type ActivityScope, CatalogActivitySchema } from "./activity"

/**
 * Five minutes.
 */
const FRESH_MS = 300_000

const CatalogSchema = v.object({ activities: readableList(CatalogActivitySchema) })

export const BOTH_CATALOGS = { queryKey: ["activities"] }

/**
 * The keys are ["activities", "now"] and ["activities", "past"], so refreshing the prefix
 * `BOTH_CATALOGS` reaches both.
 */
export const activitiesQuery = (scope: ActivityScope) =>
  serverQuery({
    key: [...BOTH_CATALOGS.queryKey, scope],
    path: scope === "past" ? "/api/activities?scope=past" : "/api/activities",
    schema: CatalogSchema,
    staleTime: FRESH_MS,
    keptOnDevice: true,
  })
