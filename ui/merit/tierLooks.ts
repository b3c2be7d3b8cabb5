/*
 * Gathers how merit tiers look and read: shared colours, pictures and English names for each tier,
 * and the format of percentages. The looks are keyed by tier id, while the names in other
 * languages come from the tier itself, so `tierNames` chooses between the two sources.
 */
import type { MeritTier, MeritTierId } from "@/core/progression/merit"
import type { Language } from "../texts/pairs"

/**
 * Stands above `TIER_LOOKS`, which reads `ink` from it while the module loads.
 */
export const MERIT_COLORS = {
  paper: "#fffdf8",
  cream: "#fffaf0",
  ink: "#17130c",
  gold: "#C99A3E",
  star: "#B8892D",
  faint: "rgba(10,10,10,0.14)",
  track: "rgba(10,10,10,0.08)",
  border: "#e0d4bd",
} as const

type TierLook = {
  /** Name and stage in English. */
  name: string
  stage: string
  /** What reads on the tier's two pictures. */
  text: string
  /**
   * The number by which React Native's bundler registers a picture, ready to be an `Image` source.
   */
  strip: number
  pin: number
}

/**
 * The `Record` type demands an entry for each tier id, so a new tier doesn't compile without one.
 * The paths are written out because the bundler resolves `require` from literal strings and
 * couldn't follow one built from the id.
 */
export const TIER_LOOKS: Record<MeritTierId, TierLook> = {
  seed: {
    name: "First Look",
    stage: "Profile seed",
    text: MERIT_COLORS.ink,
    strip: require("@/assets/portrait-merit/strip-seed.png"),
    pin: require("@/assets/portrait-merit-entry/pin-seed.png"),
  },
  ready: {
    name: "Ready",
    stage: "Ready to connect",
    text: MERIT_COLORS.ink,
    strip: require("@/assets/portrait-merit/strip-ready.png"),
    pin: require("@/assets/portrait-merit-entry/pin-ready.png"),
  },
  bronze: {
    name: "Bronze",
    stage: "Taking shape",
    text: MERIT_COLORS.ink,
    strip: require("@/assets/portrait-merit/strip-bronze.png"),
    pin: require("@/assets/portrait-merit-entry/pin-bronze.png"),
  },
  silver: {
    name: "Silver",
    stage: "Rich profile",
    text: "#3f464c",
    strip: require("@/assets/portrait-merit/strip-silver.png"),
    pin: require("@/assets/portrait-merit-entry/pin-silver.png"),
  },
  gold: {
    name: "Gold",
    stage: "Trusted profile",
    text: MERIT_COLORS.ink,
    strip: require("@/assets/portrait-merit/strip-gold.png"),
    pin: require("@/assets/portrait-merit-entry/pin-gold.png"),
  },
  honor: {
    name: "Honor",
    stage: "Deep portrait",
    text: "#8A1F1A",
    strip: require("@/assets/portrait-merit/strip-honor.png"),
    pin: require("@/assets/portrait-merit-entry/pin-honor.png"),
  },
  exemplar: {
    name: "Exemplar",
    stage: "Circle exemplar",
    text: MERIT_COLORS.ink,
    strip: require("@/assets/portrait-merit/strip-exemplar.png"),
    pin: require("@/assets/portrait-merit-entry/pin-exemplar.png"),
  },
  legacy: {
    name: "Legacy",
    stage: "Living legacy",
    text: "#fff4d4",
    strip: require("@/assets/portrait-merit/strip-legacy.png"),
    pin: require("@/assets/portrait-merit-entry/pin-legacy.png"),
  },
}

/** The one tier whose plate is dark. */
export const isDarkTier = ({ id }: MeritTier) => id === "legacy"

/**
 * English has no short form of its own: for gold both labels are "Gold". Any other language gets
 * the tier object itself, not a copy, so the result is for reading.
 */
export function tierNames(
  tier: MeritTier,
  language: Language,
): Pick<MeritTier, "label" | "shortLabel" | "stage"> {
  const { name, stage } = TIER_LOOKS[tier.id]
  return language === "en" ? { label: name, shortLabel: name, stage } : tier
}

/**
 * Whole numbers stay bare, others get one decimal: 40 gives "40%", 66.67 gives "66.7%", and 99.96
 * rounds up to "100.0%".
 */
export const fmtPct = (pct: number) => `${Number.isInteger(pct) ? pct : pct.toFixed(1)}%`
