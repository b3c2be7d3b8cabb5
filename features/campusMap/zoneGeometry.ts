/*
 * Holds a rectangle for each food zone, keyed by campus and then by zone id, and turns such a
 * rectangle into numbers. The tables store strings with a "%" sign, and `zoneArea` drops the sign
 * to give the x, y, width and height of a map viewport. The two main campuses are kept in a table
 * of their own and spread into the exported one, which adds the other campuses.
 */
import type { CampusId, SchoolCode } from "@/core/campuses"
import type { CampusMapViewport } from "./mapSpace"

/** Despite their "%", the numbers are map units: read them with `zoneArea`. */
export type ZoneBounds = Record<"left" | "top" | "width" | "height", `${number}%`>
/**
 * Zone ids are plain strings here, so the compiler doesn't catch a misspelt one.
 */
type BoxesByZone = Record<string, ZoneBounds>

/** Areas for the eye, which don't hold all their canteens' points. "dod-away" has no food zone and is never drawn. */
const OSM_ZONE_GEOMETRY: Record<SchoolCode, BoxesByZone> = {
  ZUR: {
    "zur-west": { left: "23.0%", top: "28.5%", width: "36.0%", height: "14.5%" },
    "zur-central": { left: "30.0%", top: "20.0%", width: "28.0%", height: "8.5%" },
    "zur-ne": { left: "45.0%", top: "3.0%", width: "19.0%", height: "17.0%" },
    "zur-home": { left: "40.0%", top: "43.0%", width: "15.0%", height: "12.0%" },
    "zur-away": { left: "72.0%", top: "16.0%", width: "22.0%", height: "46.0%" },
  },
  DOD: {
    "dod-core": { left: "25.0%", top: "52.5%", width: "26.0%", height: "5.5%" },
    "dod-west": { left: "21.0%", top: "40.0%", width: "36.0%", height: "11.0%" },
    "dod-near": { left: "15.0%", top: "33.0%", width: "47.0%", height: "7.0%" },
    "dod-away": { left: "9.0%", top: "16.0%", width: "92.0%", height: "17.0%" },
  },
}

/**
 * The record type demands an entry for each campus id, so a new campus doesn't compile without
 * one.
 */
export const ZONE_GEOMETRY: Record<CampusId, BoxesByZone> = {
  ...OSM_ZONE_GEOMETRY,
  ZUR_SIGS: {
    "sigs-heyuan": { left: "10%", top: "7%", width: "36%", height: "18%" },
    "sigs-teaching": { left: "48%", top: "18%", width: "38%", height: "24%" },
  },
  DOD_MEDICAL: {
    "bjmu-dining": { left: "66%", top: "5%", width: "27%", height: "20%" },
  },
  DOD_CHANGPING_NEW: {
    "new-yanyuan-dining": { left: "4%", top: "5%", width: "28%", height: "18%" },
  },
  DOD_CHANGPING: {
    "changping-200-dining": { left: "22%", top: "20%", width: "29%", height: "20%" },
  },
  DOD_DAXING: {
    "daxing-dining": { left: "42%", top: "20%", width: "28%", height: "20%" },
  },
  DOD_SHENZHEN: {
    "pkusz-life": { left: "56%", top: "8%", width: "31%", height: "22%" },
    "pkusz-town": { left: "17%", top: "32%", width: "31%", height: "20%" },
  },
}

/**
 * `parseFloat` stops at the "%": "zur-west" becomes x 23, y 28.5, width 36 and height 14.5.
 */
export const zoneArea = ({ left, top, width, height }: ZoneBounds): CampusMapViewport => ({
  x: Number.parseFloat(left),
  y: Number.parseFloat(top),
  width: Number.parseFloat(width),
  height: Number.parseFloat(height),
})
