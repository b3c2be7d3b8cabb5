import type { FleetApplication } from "@/features/fleet/application/fleetApplication"
import { defineState } from "../../community"

/** By member. A mascot's picture is kept as a path of this service. */
export const fleetApplications = defineState(() => new Map<string, FleetApplication>())

export const SAMPLE_MASCOT_PATH = "/api/fleet/mascots/penguin.webp"
