/*
 * Builds both schools' timetables once, when the module is first loaded.
 */
import { DOD_DEPARTMENTS } from "./dodTimetable"
import { school } from "./timetable"
import { ZUR_DEPARTMENTS } from "./zurTimetable"

export const SCHOOLS = [school("zur", "zu", ZUR_DEPARTMENTS), school("dod", "北大", DOD_DEPARTMENTS)]
