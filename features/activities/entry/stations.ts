/*
 * Holds the fixed table from which the sister sites are listed, each with its colour, its outside
 * address and whatever pages of the app stand beside it. The addresses are put together from the
 * configured origins once, when the module loads.
 */
import { settings } from "@/core/settings"
import { MARITIME } from "@/ui/palette"

export type StationId = "vexo" | "brinn" | "tolva"

/** The sister products, in the console's order. Their texts are in the dictionary, under their ids. */
export const STATIONS = [
  {
    id: "vexo",
    index: "01 / COURSE CURRENT",
    mark: undefined,
    tone: MARITIME.purple,
    url: `${settings.sisterOrigins.vexo}/schedules/`,
    inApp: [
      { label: "tabs.activities.vexo_catalog_link", href: "/courses" },
      { label: "tabs.activities.link_profs", href: "/profs" },
      { label: "tabs.activities.link_schedule", href: "/schedule" },
      { label: "tabs.activities.link_freshman", href: "/freshman" },
    ],
  },
  {
    id: "brinn",
    index: "02 / PEOPLE CHART",
    mark: "B",
    tone: MARITIME.brassDeep,
    url: `${settings.sisterOrigins.brinn}/`,
    inApp: [],
  },
  {
    id: "tolva",
    index: "03 / CAMPUS TIDE",
    mark: "T",
    tone: MARITIME.red,
    url: `${settings.sisterOrigins.tolva}/`,
    inApp: [],
  },
] as const

/**
 * Since the table is `as const`, an entry's `id` narrows the rest: for "vexo" `mark` is undefined
 * and `inApp` has four links, for the others `inApp` is empty.
 */
export type EntryStation = (typeof STATIONS)[number]
