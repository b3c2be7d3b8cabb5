import * as v from "valibot"
import { apiPath } from "@/core/apiPath"
import { serverQuery } from "@/core/queries/serverQuery"
import { ExpeditionDetailSchema } from "./detail"
import { activePresenceTeammates } from "./presence"

/** The beginnings of keys, for what a write makes outdated. */
export const EXPEDITION_LISTS = { queryKey: ["expedition", "list"] }
export const EXPEDITION_LOBBIES = { queryKey: ["expedition", "lobby"] }
export const EXPEDITION_ARCHIVES = { queryKey: ["expedition", "me"] }

export const expeditionQuery = (id: string) =>
  serverQuery({
    key: ["expedition", id],
    path: () => apiPath`/api/expedition/${id}`,
    schema: ExpeditionDetailSchema,
    staleTime: 8_000,
    keptOnDevice: true,
  })

const LiveTeammatesSchema = v.pipe(
  v.looseObject({ teammates: v.nullish(v.array(v.unknown())) }),
  v.transform((presence) => activePresenceTeammates(presence)),
)

/** Lies below the game's key, so that whatever reads the game anew reads this too. */
export const presenceQuery = (id: string) =>
  serverQuery({
    key: ["expedition", id, "presence"],
    path: () => apiPath`/api/expedition/${id}/presence`,
    schema: LiveTeammatesSchema,
    staleTime: 3_000,
  })
