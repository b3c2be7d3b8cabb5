/*
 * Reads who is online as a broker and switches the member's own presence. The schemas check the
 * answer and also yield the types that the card works with, so a changed field is changed there
 * once.
 */
import * as v from "valibot"
import { messageOf, postAction } from "@/core/api/actions"
import { looseText, peerName, readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"

const BrokerSchema = v.object({
  userId: v.string(),
  name: peerName,
  school: looseText,
  role: looseText,
  bio: looseText,
})

/** While the member is online themselves, the list has them too. */
const BrokersOnlineSchema = v.object({ list: readableList(BrokerSchema), hint: looseText })

export type Broker = v.InferOutput<typeof BrokerSchema>
export type BrokersOnline = v.InferOutput<typeof BrokersOnlineSchema>

/**
 * An answer counts as fresh for thirty seconds. switchBroker leaves this cache alone, so whoever
 * calls it must have the query refreshed, as OwnSwitch does.
 */
export const brokersOnlineQuery = () =>
  serverQuery({
    key: ["broker", "online"],
    path: "/api/broker/online",
    schema: BrokersOnlineSchema,
    staleTime: 30_000,
    keptOnDevice: true,
  })

/** Answers the service's words, if any. */
export const switchBroker = async (available: boolean) =>
  messageOf(await postAction("/api/broker/toggle", { available }))
