import * as v from "valibot"
import { campusText } from "@/core/queries/expeditionCampus"
import {
  looseFlag,
  looseNumber,
  looseText,
  numberOrNull,
  orNull,
  readableList,
} from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"
import type { LatLng } from "../rules/gates"
import { expeditionLobbyPath } from "../rules/lobbyPath"
import type { ExpeditionCampus } from "../rules/vocabulary"

const LobbyEntrySchema = v.object({
  id: v.string(),
  campus: campusText,
  mode: looseText,
  title: looseText,
  theme: looseText,
  /** What was left of the join window when the answer was made. */
  remainSec: looseNumber,
  /** The players still missing. */
  need: v.pipe(looseNumber, v.toMinValue(0)),
  wantCount: looseNumber,
  joined: looseFlag,
  status: looseText,
})

export type ExpeditionLobbyEntry = v.InferOutput<typeof LobbyEntrySchema>

const ExpeditionLobbySchema = v.object({
  lobbies: v.nullish(readableList(LobbyEntrySchema), []),
  /** The member's own realtime game that is still under way. */
  myActive: orNull(LobbyEntrySchema),
})

export type ExpeditionLobby = v.InferOutput<typeof ExpeditionLobbySchema>

const FRESH_MS = 4_000

export const lobbyQuery = (campus: ExpeditionCampus) =>
  serverQuery({
    key: ["expedition", "lobby", campus],
    path: expeditionLobbyPath(campus),
    schema: ExpeditionLobbySchema,
    staleTime: FRESH_MS,
    retry: 1,
    keptOnDevice: true,
  })

const AmbientCountSchema = v.pipe(
  v.object({ ambientKnown: looseFlag, ambientOnline: numberOrNull }),
  v.transform(({ ambientKnown, ambientOnline }) => (ambientKnown ? ambientOnline : null)),
)

/** How many members were lately active near the position; null where the service can't tell. */
export const ambientCountQuery = (campus: ExpeditionCampus, position: LatLng | null) =>
  serverQuery({
    key: ["expedition", "lobby-ambient", campus, position?.lat ?? null, position?.lng ?? null],
    path: expeditionLobbyPath(campus, position),
    schema: AmbientCountSchema,
    staleTime: FRESH_MS,
    retry: 0,
    enabled: position !== null,
  })
