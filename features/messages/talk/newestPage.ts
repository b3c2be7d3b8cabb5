import type { QueryClient } from "@tanstack/react-query"
import type { ServerQuery } from "@/core/queries/serverQuery"

/** The newest first. */
export type MessagePage<Message> = { messages: Message[] }

/**
 * Changes the newest page of a thread. A fetch under way would bring it back as it was, so it is ended; what it was
 * to bring is then asked for anew.
 */
export function changeNewestPage<Message>(
  cache: QueryClient,
  { queryKey }: ServerQuery<MessagePage<Message>>,
  change: (page: MessagePage<Message> | undefined) => MessagePage<Message> | undefined,
): void {
  const isIncomplete = !cache.getQueryData(queryKey) || cache.isFetching({ queryKey }) > 0
  void cache.cancelQueries({ queryKey })
  cache.setQueryData<MessagePage<Message>>(queryKey, change)
  if (isIncomplete) void cache.invalidateQueries({ queryKey })
}

/** The cached page with a message that was just sent. A poll may have brought it already: then it keeps its place. */
export function pageWithSent<Message extends { id: string }>(
  page: MessagePage<Message> | undefined,
  sent: Message,
): MessagePage<Message> {
  const messages = page?.messages ?? []
  const isThere = messages.some(({ id }) => id === sent.id)
  return {
    messages: isThere
      ? messages.map((message) => (message.id === sent.id ? sent : message))
      : [sent, ...messages],
  }
}
