import * as v from "valibot"
import { type OwnerUserId, SIGNED_OUT_OWNER } from "../stores/owner"
import { looseFlag, looseNumber, looseText, orNull, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

export type Campus = "zur" | "dod"

const LandmarkSchema = v.object({ id: v.string(), name: looseText, collected: looseFlag })

const CollectionSchema = v.object({
  collected: looseNumber,
  total: looseNumber,
  landmarks: readableList(LandmarkSchema),
})

const RankSchema = v.object({
  label: looseText,
  /** Points gathered; they never go down. */
  resume: looseNumber,
  /** Null at the top rank. */
  next: orNull(v.object({ label: looseText, need: looseNumber })),
})

const StatsSchema = v.object({
  games: looseNumber,
  wins: looseNumber,
  landmarks: looseNumber,
  teammates: looseNumber,
})

type Pokedex = { [Place in Campus]?: v.InferOutput<typeof CollectionSchema> | null }

/** The second campus may come under its other name. */
const PokedexSchema = v.pipe(
  v.object({
    zur: v.nullish(CollectionSchema),
    dod: v.nullish(CollectionSchema),
    pku: v.nullish(CollectionSchema),
  }),
  v.transform(({ zur, dod, pku }): Pokedex => ({ zur, dod: dod ?? pku })),
)

const ExpeditionArchiveSchema = v.object({
  rank: v.fallback(RankSchema, { label: "", resume: 0, next: null }),
  stats: v.fallback(StatsSchema, { games: 0, wins: 0, landmarks: 0, teammates: 0 }),
  pokedex: v.nullish(PokedexSchema, {}),
})

export type Landmark = v.InferOutput<typeof LandmarkSchema>

/** What the member has gathered on campus expeditions: a rank, lifetime figures and the landmarks of each campus. */
export type ExpeditionArchive = v.InferOutput<typeof ExpeditionArchiveSchema>

export const expeditionArchiveQuery = (userId: OwnerUserId) =>
  serverQuery({
    key: ["expedition", "me", userId || SIGNED_OUT_OWNER],
    path: "/api/expedition/me",
    schema: ExpeditionArchiveSchema,
    staleTime: 30_000,
    enabled: Boolean(userId),
    keptOnDevice: true,
  })
