/*
 * Joins the directory, idea matching and search routes into one feature.
 */
import type { Feature } from "../../feature"
import { directoryEndpoints } from "./directoryEndpoints"
import { searchEndpoints } from "./searchEndpoints"

export const people: Feature = { endpoints: [directoryEndpoints, searchEndpoints] }
