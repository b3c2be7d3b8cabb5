/*
 * Holds the campus filter and the two reads that depend on it: the list of expeditions, and a
 * short summary of the lobbies now gathering players. Both put the filter in their key, so each
 * choice is cached apart.
 */
import { queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { looseNumber, looseText, readableList } from "@/core/queries/recordFields"
import { readFromService, serverQuery } from "@/core/queries/serverQuery"
import { EXPEDITION_LISTS } from "../records/gameQueries"
import { normalizeExpeditionListResponse } from "../rules/expeditionList"
import { expeditionLobbyPath } from "../rules/lobbyPath"
import { EXPEDITION_CAMPUSES, type ExpeditionCampus } from "../rules/vocabulary"

export type CampusFilter = ExpeditionCampus | "all"

/** For the lobby and the host's form, which are about one campus. */
export const campusOf = (filter: CampusFilter): ExpeditionCampus => (filter === "dod" ? "dod" : "zur")

/**
 * The key starts with the shared list key, so a prefix match on that key reaches the list of each
 * filter. For "all" the campus parameter is left out.
 */
export const expeditionListQuery = (filter: CampusFilter) =>
  serverQuery({
    key: [...EXPEDITION_LISTS.queryKey, filter],
    path: `/api/expedition/list?${filter === "all" ? "" : `campus=${filter}`}`,
    schema: v.pipe(v.unknown(), v.transform(normalizeExpeditionListResponse)),
    staleTime: 30_000,
    keptOnDevice: true,
  })

const PeekSchema = v.object({
  lobbies: readableList(v.object({ mode: looseText, remainSec: looseNumber, need: looseNumber })),
})

/** How many games are gathering players, and how few the nearest to its start still needs. */
export type LobbyPeek = { live: number; minNeed: number | null }

/**
 * Reads the lobbies one campus after another, and a failed read rejects the whole peek instead of
 * giving a partial count. Open lobbies needing 3 and 1 players give live 2 and minNeed 1.
 */
async function peekIntoLobbies(filter: CampusFilter): Promise<LobbyPeek> {
  const needs: number[] = []
  for (const campus of filter === "all" ? EXPEDITION_CAMPUSES : [filter]) {
    const { lobbies } = await readFromService(expeditionLobbyPath(campus), PeekSchema)
    const open = lobbies.filter(({ mode, remainSec }) => mode === "treasure" && remainSec > 0)
    needs.push(...open.map(({ need }) => need))
  }
  // Math.min without arguments returns Infinity, so having no open lobby is told as null.
  return { live: needs.length, minNeed: needs.length > 0 ? Math.min(...needs) : null }
}

export const lobbyPeekQuery = (filter: CampusFilter) =>
  queryOptions({
    queryKey: ["expedition", "lobby-peek", filter],
    queryFn: () => peekIntoLobbies(filter),
    staleTime: 12_000,
    meta: { keptOnDevice: true },
  })
