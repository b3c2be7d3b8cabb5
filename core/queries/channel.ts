import * as v from "valibot"
import { isFiniteNumber } from "../numbers"
import { serverQuery } from "./serverQuery"

/** A time as the service writes it, in milliseconds or as a date text; 0 where it tells none. */
function readTime(value: unknown): number {
  const time = typeof value === "string" ? Date.parse(value) : value
  return isFiniteNumber(time) ? time : 0
}

const ChannelPulseSchema = v.object({
  latestAt: v.pipe(v.optional(v.unknown()), v.transform(readTime)),
})

/** When the newest broadcast of the crew channel was sent. */
export type ChannelPulse = v.InferOutput<typeof ChannelPulseSchema>

export const channelPulseQuery = () =>
  serverQuery({
    key: ["channel-pulse"],
    path: "/api/channel/pulse",
    schema: ChannelPulseSchema,
    keptOnDevice: true,
  })
