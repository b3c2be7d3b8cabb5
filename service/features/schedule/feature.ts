import type { Feature } from "../../feature"
import { openRouter } from "../../http/context"
import { DOD_DEPARTMENTS } from "./dodTimetable"
import { school } from "./timetable"
import { ZUR_DEPARTMENTS } from "./zurTimetable"

const schools = [school("zur", "zu", ZUR_DEPARTMENTS), school("dod", "北大", DOD_DEPARTMENTS)]

const timetables = openRouter()

timetables.get("/api/schedule", (c) => c.json({ schools, default: "zur" }))

export const schedule: Feature = { visitorEndpoints: [timetables] }
