/*
 * Reads saved results back from the device and checks them against one schema before use. One
 * function parses all snapshots of a scope into a map, the other just the snapshot asked for.
 */
import * as v from "valibot"
import { readRecord } from "@/core/json"
import { ownValue } from "@/core/ownValue"
import { type PersonaCacheScope, readPersonaSnapshots } from "@/core/persona/personaCache"
import {
  filledText,
  finiteFigure,
  looseText,
  optionalText,
  orUndefined,
  readableList,
} from "@/core/queries/recordFields"
import type { PersonaResult } from "../scoring/persona"

/**
 * Valibot's object keeps just the listed keys, so a persona field that isn't named here is lost on
 * reading. The accent must be a hash and six hex digits: "#A1b2C3" passes, "#abc" doesn't.
 */
const SnapshotSchema = v.object({
  persona: v.object({
    title: filledText,
    rarity: finiteFigure,
    accent: v.pipe(v.string(), v.regex(/^#[0-9a-f]{6}$/i)),
    kicker: looseText,
    subtitle: looseText,
    desc: looseText,
    glyph: looseText,
    blindspot: looseText,
    matchWith: looseText,
    quote: looseText,
    serial: looseText,
    fam: orUndefined(v.picklist(["connect", "deep", "explore", "drive"])),
    key: optionalText,
    motif: optionalText,
  }),
  tags: v.fallback(readableList(v.string()), []),
})

export type StoredResults = ReadonlyMap<string, PersonaResult>

/** The results on this device, by test id. A damaged persona counts as none; damaged tags cost only the tags. */
export function readStoredResults(scope: PersonaCacheScope): StoredResults {
  // An empty array makes flatMap drop an unreadable snapshot, so one bad entry doesn't cost the
  // others.
  const entries = Object.entries(readPersonaSnapshots(scope)).flatMap(([testId, snapshot]) => {
    const result = readRecord(SnapshotSchema, snapshot)
    return result ? [[testId, result] as const] : []
  })
  return new Map(entries)
}

export const readStoredResult = (scope: PersonaCacheScope, testId: string): PersonaResult | undefined =>
  readRecord(SnapshotSchema, ownValue(readPersonaSnapshots(scope), testId))
