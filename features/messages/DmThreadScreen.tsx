/*
 * Shows a conversation between two members, with its header, agreed plan, cards, messages and
 * composer. Two reads feed it: the thread's record, which names the peer and carries the plan, and
 * the messages. They can fail apart, so either part is shown without the other, but a refusal of
 * one clears both. Until the record is there, the header borrows the peer from the cached
 * conversation list.
 */
import { type QueryClient, useQuery, useQueryClient } from "@tanstack/react-query"
import { useEffect, useRef, useState } from "react"
import { StyleSheet, View } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { isRefusal } from "@/core/api/errors"
import { cutText } from "@/core/cutText"
import { dmListQuery, type PeerSummary } from "@/core/queries/dmList"
import { Column } from "@/ui/Column"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { MembersOnly } from "@/ui/MembersOnly"
import { goBack, openProfile, useSetOwnRouteParams } from "@/ui/navigation"
import { Page } from "@/ui/Page"
import { MARITIME } from "@/ui/palette"
import { maskPeerName } from "@/ui/person"
import { useOwnTexts } from "@/ui/texts/locale"
import { useOwnPage } from "@/ui/useOwnPage"
import { useTogether } from "@/ui/useTogether"
import { MessageList } from "./dm/MessageList"
import { OriginLine } from "./dm/OriginLine"
import { ThreadCards } from "./dm/ThreadCards"
import { ThreadComposer } from "./dm/ThreadComposer"
import { ThreadHeader } from "./dm/ThreadHeader"
import { dmMetaQuery } from "./dm/thread"
import { useRetractMessage } from "./dm/threadWrites"
import { usePeerMenu } from "./dm/usePeerMenu"
import { useReadMark } from "./dm/useReadMark"
import { useThreadMessages } from "./dm/useThreadMessages"
import type { TalkListHandle } from "./talk/TalkList.types"
import { useSpokenArrivals } from "./talk/useSpokenArrivals"

const DRAFT_MAX_LENGTH = 1_000
const RELAY_CASE_ID_MAX_LENGTH = 80

const TEXTS = {
  unread: ["对方的资料和你们的约定没读到", "Their details and your plan could not be loaded"],
} as const

/**
 * Blank in each field, so it can fill gaps in a listed peer and also stand for one who must no
 * longer be shown.
 */
const NOBODY = { id: "", name: "", school: "", grade: "", company: "", avatarUrl: "" }

/** Whom the member has pressed, until the conversation's own record tells more. What needs their id waits for that. */
function peerInList(cache: QueryClient, id: string): PeerSummary {
  // Reads the cache without fetching, so a thread opened by a link, with no list loaded, gets
  // `NOBODY`. In the spread below the later part wins: the listed peer covers the blanks, and the
  // closing `id: ""` takes the listed id away again.
  const conversations = cache.getQueryData(dmListQuery().queryKey)?.conversations
  return { ...NOBODY, ...conversations?.find((conversation) => conversation.id === id)?.peer, id: "" }
}

const leave = () => goBack("/(tabs)/dm")

type DmThreadScreenProps = {
  id: string
  /** Waits in the composer. */
  draft?: string
  /** Which relay case the thread's record describes; the current one without it. */
  relayCaseId?: string
}

/** The conversation of two members. */
export function DmThreadScreen({ id, draft = "", relayCaseId = "" }: DmThreadScreenProps) {
  // The `key` builds a new `Thread` for another id, so the listed peer, the typing state and the
  // composer don't carry over from one conversation to the next. Draft and case id are cut before
  // anything uses them.
  return (
    <MembersOnly testID="dm-thread-auth-loading">
      <Thread
        key={id}
        id={id}
        draft={cutText(draft, DRAFT_MAX_LENGTH)}
        relayCaseId={cutText(relayCaseId, RELAY_CASE_ID_MAX_LENGTH)}
      />
    </MembersOnly>
  )
}

function Thread({ id, draft, relayCaseId }: Required<DmThreadScreenProps>) {
  const t = useOwnTexts(TEXTS)
  const cache = useQueryClient()
  // Looked up once, on the first render: a later change to the cached list doesn't change the
  // header.
  const [listedPeer] = useState(() => peerInList(cache, id))
  const list = useRef<TalkListHandle>(null)
  const [isTyping, setIsTyping] = useState(false)
  const record = useQuery(dmMetaQuery(id, relayCaseId))
  const messages = useThreadMessages(id)
  // A refusal of either read counts for both. `record.data` can't be used directly, because React
  // Query keeps the last good data when a later fetch fails, and a deleted member's name and plan
  // would stay on screen.
  const isRefused = !!messages.gone || isRefusal(record.error)
  const thread = isRefused ? undefined : record.data
  // True for messages in hand, even if the latest read failed, and also for a thread successfully
  // read as empty.
  const isListRead = messages.messages.length > 0 || messages.status === "success"
  // The cards above would push the messages down.
  const isDrawn = useTogether({
    isReady: isListRead || !record.isPending,
    areRead: messages.status !== "pending" && !record.isPending,
  })
  const retract = useRetractMessage(id)
  // Gets the newest message from the peer, not the newest of all, as the point up to which the
  // member has read.
  useReadMark(id, messages.newestFromPeer)

  const setParams = useSetOwnRouteParams()
  // Clearing the parameter runs this effect once more with an empty draft, where the condition
  // ends it.
  useEffect(() => {
    // The composer has it: a reload must not offer words that were sent.
    if (draft) setParams({ draft: undefined })
  }, [draft, setParams])

  // The order matters: the record's peer wins, a refusal blanks the name even if the list knows
  // it, and only a thread still waiting or failed otherwise falls back on the listed peer.
  const peer = thread?.peer ?? (isRefused ? NOBODY : listedPeer)
  const peerName = maskPeerName(peer.name)
  // Passes nothing until the messages are successfully read, which keeps a loading list apart from
  // an empty one.
  useSpokenArrivals(messages.status === "success" ? messages.messages : undefined, () => peerName)
  const page = useOwnPage()
  const openMenu = usePeerMenu(peer.id, leave)
  // The profile opens only with a peer id, which the listed peer lacks, and not while the record
  // has `undertowMasked` set.
  const header = (
    <ThreadHeader
      peer={peer}
      onBack={leave}
      onOpenProfile={peer.id && !thread?.undertowMasked ? () => openProfile(peer.id) : undefined}
      onMore={openMenu}
    />
  )

  return (
    <Page header={header} textureOpacity={0.12}>
      {isDrawn && thread?.origin && <OriginLine {...thread.origin} />}
      {isDrawn && thread && (
        <ThreadCards isHidden={isTyping} conversationId={id} thread={thread} peerName={peerName} />
      )}
      {/* Where the messages are missing too, their notice reads both again. */}
      {!thread && record.isError && isListRead && (
        <Column style={styles.unread}>
          <LoadFailedNotice compact testID="dm-meta-load-failed" label={t.unread} onRetry={record.refetch} />
        </Column>
      )}
      {/* Another view than the one that waited further up, which browsers would count as having jumped. */}
      <View key={isDrawn ? "drawn" : "waiting"} style={styles.talk}>
        <MessageList
          ref={list}
          thread={isDrawn ? messages : { ...messages, messages: [], status: "pending" }}
          peerName={peerName}
          onRetry={() => {
            // The messages are always read again, the record only when there is none to show.
            // `void` marks the promises as deliberately not awaited.
            void messages.reload()
            if (!thread) void record.refetch()
          }}
          actions={{
            onRetract: retract,
            // The messages are read again whatever the outcome, since the one acted on may have
            // changed. After a block the screen is also left, but not before `whenUncovered`
            // allows it.
            onHandled(outcome) {
              void messages.reload()
              if (outcome === "blocked") page.whenUncovered(leave)
            },
          }}
        />
      </View>
      {/* Out of sight only: what was written meanwhile is there again after a retry. */}
      <SafeAreaView edges={isTyping ? [] : ["bottom"]} style={isRefused && styles.hidden}>
        <ThreadComposer
          conversationId={id}
          draft={draft}
          onTyping={setIsTyping}
          offersOpener={isListRead && !messages.messages.some(({ fromMe }) => fromMe)}
          onSent={() => requestAnimationFrame(() => list.current?.showNewest())}
        />
      </SafeAreaView>
    </Page>
  )
}

const styles = StyleSheet.create({
  hidden: { display: "none" },
  unread: { paddingBottom: 10 },
  talk: { flex: 1, borderTopWidth: 1, borderBottomWidth: 1, borderColor: MARITIME.line },
})
