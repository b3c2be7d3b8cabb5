/*
 * Reads a count of unknown type through wholeCount, with 0 where it is absent.
 */
import * as v from "valibot"
import { wholeCount } from "@/core/numbers"

export const galaCount = v.pipe(v.optional(v.unknown(), 0), v.transform(wholeCount))
