/*
 * Draws one pod's thread: a header, panels about the pod, the messages and a composer, all for
 * members only. One `usePodThread` call supplies the pod, its messages and the failure flag, and
 * the screen hands them down to the parts. Two things travel the other way: the composer reports
 * typing, which reaches the panels and the bottom inset, and reports a sent message, which moves
 * the list to its newest one. The header needs no loaded pod, since it can take its title from the
 * cached pod list until the thread has been read.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useRef, useState } from "react"
import { StyleSheet, View } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { podListQuery } from "@/core/queries/pods"
import { Column } from "@/ui/Column"
import { CompactPageHeader } from "@/ui/CompactPageHeader"
import { NotLoaded } from "@/ui/Loaded"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { MembersOnly } from "@/ui/MembersOnly"
import { goBack } from "@/ui/navigation"
import { Page } from "@/ui/Page"
import { MARITIME } from "@/ui/palette"
import { Spinner } from "@/ui/Spinner"
import { useNow } from "@/ui/useNow"
import { useIsWide } from "./lists/useIsWide"
import { NoPodMessages } from "./pod/NoPodMessages"
import { PodBubble, speakerOf } from "./pod/PodBubble"
import { PodComposer } from "./pod/PodComposer"
import { PANELS_WIDTH, PodPanels } from "./pod/PodPanels"
import type { PodDetail } from "./pod/pod"
import { codeRoomTitle, podSubtitle } from "./pod/podTexts"
import { usePodThread } from "./pod/usePodThread"
import { TalkList } from "./talk/TalkList"
import type { TalkListHandle } from "./talk/TalkList.types"
import { useSpokenArrivals } from "./talk/useSpokenArrivals"

/** The thread of a small group: a recruit's, whose members go by their names, or a code room, where they start hidden. */
export function PodThreadScreen({ id }: { id: string }) {
  // The key mounts a new thread for each id, so the typing flag and the title the header took from
  // the cache can't carry over from one pod to the next.
  return (
    <MembersOnly>
      <PodThread key={id} id={id} />
    </MembersOnly>
  )
}

function PodThread({ id }: { id: string }) {
  const isWide = useIsWide()
  // Null while there are no messages, because `TalkList` isn't mounted then; hence the optional
  // call in `onSent`. That call waits for the next frame, which gives the list a chance to draw
  // the sent message before it is scrolled to.
  const list = useRef<TalkListHandle>(null)
  const [isTyping, setIsTyping] = useState(false)
  const { pod, isSubmerged, messages, hasFailed, reload } = usePodThread(id)
  useSpokenArrivals(messages, speakerOf)

  // With messages held, a failed reload only adds a compact notice above them. With none,
  // `NoPodMessages` needs both a loaded pod and an empty list without a failure; otherwise
  // `NotLoaded` gets the failure flag and shows the spinner or the retry.
  return (
    <Page header={<PodHeader id={id} pod={pod} />} textureOpacity={0.12}>
      <View style={[styles.fill, isWide && styles.sideBySide]}>
        {pod && <PodPanels pod={pod} isSubmerged={isSubmerged} isTyping={isTyping} />}
        <View style={styles.fill}>
          {hasFailed && !!messages?.length && (
            <Column>
              <LoadFailedNotice
                compact
                testID="pod-load-failed"
                label="这个舱没读到 · 已发出的消息都还在"
                onRetry={reload}
              />
            </Column>
          )}
          <View style={styles.talk}>
            {messages?.length ? (
              <TalkList
                ref={list}
                testID="pod-messages"
                messages={messages}
                renderMessage={(message) => <PodBubble podId={id} msg={message} />}
              />
            ) : (
              <View style={styles.nothing}>
                {pod && messages && !hasFailed ? (
                  <NoPodMessages pod={pod} />
                ) : (
                  <Column>
                    <NotLoaded
                      read={{ data: undefined, isError: hasFailed, isFetching: false, refetch: reload }}
                      loading={<Spinner />}
                      failed={{ title: "这个舱没读到", note: "已发出的消息都还在" }}
                      failedTestID="pod-load-failed"
                    />
                  </Column>
                )}
              </View>
            )}
          </View>
          <SafeAreaView edges={isTyping ? [] : ["bottom"]}>
            <PodComposer
              id={id}
              pod={pod}
              isSubmerged={isSubmerged}
              onTyping={setIsTyping}
              onSent={() => requestAnimationFrame(() => list.current?.showNewest())}
            />
          </SafeAreaView>
        </View>
      </View>
    </Page>
  )
}

/** Lines up with the messages, also where the panels stand beside them. */
function PodHeader({ id, pod }: { id: string; pod: PodDetail | undefined }) {
  const cache = useQueryClient()
  // Read once, on the first render, without subscribing: later changes to the list don't redraw
  // the header. It is undefined when the list was never cached or doesn't hold this pod.
  const [listed] = useState(() =>
    cache.getQueryData(podListQuery().queryKey)?.items.find(({ podId }) => podId === id),
  )
  // The loaded pod wins over the list entry, and the empty object keeps the destructuring from
  // throwing when neither is there. A missing or empty title then falls back to `codeRoomTitle`.
  const { title, anchor } = pod ?? listed ?? {}
  const now = useNow()
  const isWide = useIsWide()
  return (
    <View style={[styles.header, isWide && !!pod && styles.besidePanels]}>
      <CompactPageHeader
        border={false}
        title={title || codeRoomTitle(anchor)}
        subtitle={pod && podSubtitle(pod, now)}
        onBack={() => goBack("/(tabs)/inbox?tab=pod")}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  header: { borderBottomWidth: 1, borderColor: MARITIME.line, backgroundColor: MARITIME.paperSoft },
  besidePanels: { paddingLeft: PANELS_WIDTH },
  fill: { flex: 1 },
  sideBySide: { flexDirection: "row" },
  talk: { flex: 1, borderBottomWidth: 1, borderColor: MARITIME.line },
  nothing: { flex: 1, alignItems: "center", justifyContent: "center", overflow: "hidden" },
})
