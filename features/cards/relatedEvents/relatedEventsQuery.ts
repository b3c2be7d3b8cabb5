/*
 * Describes one related event and builds the query that fetches such events for a text. The text
 * is part of the key, so the answers to different questions are cached apart.
 */
import * as v from "valibot"
import { listOrNone, looseText, readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"

const RelatedEventSchema = v.object({
  id: v.union([v.string(), v.number()]),
  title: v.string(),
  startTime: looseText,
  location: looseText,
  /** "ZUR", "DOD", or "OTHER" for neither university. */
  school: looseText,
  speaker: looseText,
  tags: listOrNone(v.string()),
  url: looseText,
})

export type RelatedEvent = v.InferOutput<typeof RelatedEventSchema>

export const relatedEventsQuery = (text: string) =>
  serverQuery({
    key: ["events-related", text],
    // Encoding keeps the text within the one parameter: "AI & law" becomes "AI%20%26%20law", where
    // a bare & would end q early.
    path: () => `/api/events/related?q=${encodeURIComponent(text)}`,
    schema: v.object({ events: readableList(RelatedEventSchema), hint: looseText }),
    staleTime: 60_000,
    keptOnDevice: true,
  })
