/*
 * Shows the bottle mailbox: a header with counts, a motion scene, the field for a new letter, and
 * the received and sent letters. The outer component sets up refreshing and the page frame, and
 * the inner one reads the inbox and leaves out hidden items. Counts, scene and lists are all
 * derived from those filtered lists, so they agree with each other. A sent letter reports back
 * through a callback, which changes the scene.
 */
import { useQuery } from "@tanstack/react-query"
import { useState } from "react"
import { Button } from "@/ui/Button"
import { EmptyState } from "@/ui/EmptyState"
import { ClosingHeader } from "@/ui/headers/ClosingHeader"
import { useIsHidden } from "@/ui/hiddenItems"
import { Notice } from "@/ui/Notice"
import { goBack } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { RefreshButton } from "@/ui/RefreshButton"
import { Spinner } from "@/ui/Spinner"
import { bottleTexts } from "@/ui/texts/dictionary/bottle"
import { useText } from "@/ui/texts/locale"
import { type Refresh, useRefresh } from "@/ui/useRefresh"
import { bottleInboxQuery } from "./bottleLetters"
import { Emblem } from "./mailbox/Emblem"
import { LetterWriter } from "./mailbox/LetterWriter"
import { MailboxHeader } from "./mailbox/MailboxHeader"
import { MotionBox } from "./mailbox/MotionBox"
import { ReceivedLetters } from "./mailbox/ReceivedLetters"
import { SentLetters } from "./mailbox/SentLetters"
import { bottleMailboxMotionMode } from "./parts/bottleMotion"

export function BottleScreen() {
  const t = useText(bottleTexts)
  // The header button and the scrolling page share this one refresh.
  const refresh = useRefresh([bottleInboxQuery()])
  const header = (
    <ClosingHeader title={t("bottle.headEyebrow")} close={{ label: t("bottle.close"), onPress: goBack }}>
      <RefreshButton {...refresh} />
    </ClosingHeader>
  )
  return (
    <Page membersOnly header={header}>
      <Mailbox refresh={refresh} />
    </Page>
  )
}

function Mailbox({ refresh }: { refresh: Refresh }) {
  const t = useText(bottleTexts)
  const inbox = useQuery(bottleInboxQuery())
  const isHidden = useIsHidden()
  // Nothing sets this back, so once a letter is sent the scene stays on that moment until the
  // mailbox is mounted anew.
  const [hasJustSent, setHasJustSent] = useState(false)

  // Stays undefined until there is data, which the header and the scene tell apart from an empty
  // list. With a and b in the inbox and a hidden, the count is 1.
  const received = inbox.data?.received.filter(({ id }) => !isHidden("bottle", id))
  // At the next visit the member's own letter is there again, without the answer.
  const sent = inbox.data?.sent.filter(({ id }) => !isHidden("bottle_reply", id, true))

  // A failed refetch keeps the earlier data, so the notice can stand above letters that are still
  // listed. The empty state needs a successful read as well as two empty lists.
  return (
    <PageScroll refresh={refresh}>
      <MailboxHeader receivedCount={received?.length} sentCount={sent?.length} />
      <MotionBox moment={hasJustSent ? "sent" : received ? bottleMailboxMotionMode(received) : "unread"} />
      <LetterWriter onSent={() => setHasJustSent(true)} />
      {inbox.isPending && <Spinner />}
      {inbox.isError && (
        <Notice tone="danger" text={t("bottle.inboxFailTitle")}>
          <Button
            look="outline"
            size="small"
            label={t("bottle.retry")}
            busy={inbox.isFetching}
            onPress={() => inbox.refetch()}
          />
        </Notice>
      )}
      {!!received?.length && <ReceivedLetters letters={received} />}
      {!!sent?.length && <SentLetters letters={sent} />}
      {inbox.isSuccess && !received?.length && !sent?.length && (
        <EmptyState picture={<Emblem />} title={t("bottle.emptyTitle")} note={t("bottle.emptyHint")} />
      )}
    </PageScroll>
  )
}
