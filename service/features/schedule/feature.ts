/*
 * Answers anybody, signed in or not, with all timetables and `zur` as the default.
 */
import type { Feature } from "../../feature"
import { openRouter } from "../../http/context"
import { SCHOOLS } from "./schools"

const timetables = openRouter()

timetables.get("/api/schedule", (c) => c.json({ schools: SCHOOLS, default: "zur" }))

export const schedule: Feature = { visitorEndpoints: [timetables] }
