import type { Community } from "../community"
import { defaultScene } from "./default"

/** The starting points that a reset can ask for by name. */
export const SCENES = new Map<string, () => Community>([["default", defaultScene]])
