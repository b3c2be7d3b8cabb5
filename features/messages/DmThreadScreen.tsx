import { useQuery } from "@tanstack/react-query"
import { Redirect, useNavigation, useRouter } from "expo-router"
import { useRef, useState } from "react"
import { type FlatList, StyleSheet, View } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { cutText } from "@/core/cutText"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { safeAuthReturnPath } from "@/core/session/safeAuthReturnPath"
import { KeyboardAvoider } from "@/ui/KeyboardAvoider"
import { MARITIME } from "@/ui/palette"
import { MaritimeBackdrop } from "@/ui/panels/MaritimeBackdrop"
import { maskPeerName } from "@/ui/person"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { MessageList } from "./dm/MessageList"
import { OriginLine } from "./dm/OriginLine"
import { ThreadCards } from "./dm/ThreadCards"
import { ThreadComposer } from "./dm/ThreadComposer"
import { ThreadHeader } from "./dm/ThreadHeader"
import { type DmMessage, dmMetaQuery } from "./dm/thread"
import { refetchDmList, useRetractMessage } from "./dm/threadWrites"
import { usePeerMenu } from "./dm/usePeerMenu"
import { useReadMark } from "./dm/useReadMark"
import { useThreadMessages } from "./dm/useThreadMessages"

const DRAFT_MAX_LENGTH = 1_000
const RELAY_CASE_ID_MAX_LENGTH = 80

const NOBODY = { id: "", name: "", school: "", grade: "", company: "", avatarUrl: "" }

type DmThreadScreenProps = {
  id: string
  /** Waits in the composer. */
  draft?: string
  /** Which relay case the thread's record describes; the current one without it. */
  relayCaseId?: string
}

/** The conversation of two members. */
export function DmThreadScreen({ id, draft = "", relayCaseId = "" }: DmThreadScreenProps) {
  const { isLoaded, isSignedIn } = useAuth()
  if (!isSignedIn) return <TakingToSignIn id={id} isReady={isLoaded} />
  return (
    <Thread
      key={id}
      id={id}
      draft={cutText(draft, DRAFT_MAX_LENGTH)}
      relayCaseId={cutText(relayCaseId, RELAY_CASE_ID_MAX_LENGTH)}
    />
  )
}

function TakingToSignIn({ id, isReady }: { id: string; isReady: boolean }) {
  const t = useOwnTexts({ wait: ["正在前往登录…", "Taking you to sign in…"] })
  const returnTo = safeAuthReturnPath(`/dm/${id}`)
  return (
    <View testID="dm-thread-auth-loading" style={styles.signIn}>
      <Spinner />
      <Text style={styles.wait}>{t.wait}</Text>
      {isReady && <Redirect href={{ pathname: "/(auth)/sign-in", params: returnTo ? { returnTo } : {} }} />}
    </View>
  )
}

function Thread({ id, draft, relayCaseId }: Required<DmThreadScreenProps>) {
  const router = useRouter()
  const navigation = useNavigation()
  const list = useRef<FlatList<DmMessage>>(null)
  const [isTyping, setIsTyping] = useState(false)
  const record = useQuery({ ...dmMetaQuery(id, relayCaseId), staleTime: 60_000 })
  const thread = record.data
  const messages = useThreadMessages(id)
  const retract = useRetractMessage(id, messages.hide)
  useReadMark(id, messages.newestFromPeer)

  const peer = thread?.peer ?? NOBODY
  const leave = () => (router.canGoBack() ? router.back() : router.replace("/(tabs)/dm"))
  const leaveBlocked = () => {
    if (navigation.isFocused()) leave()
  }
  const openMenu = usePeerMenu(peer.id, leaveBlocked)
  const openProfile = () => router.push({ pathname: "/profile/[id]", params: { id: peer.id } })

  return (
    <MaritimeBackdrop textureOpacity={0.12}>
      <ThreadHeader
        peer={peer}
        onBack={leave}
        onOpenProfile={peer.id && !thread?.undertowMasked ? openProfile : undefined}
        onMore={openMenu}
      />
      <KeyboardAvoider style={styles.body}>
        {thread?.origin && <OriginLine {...thread.origin} />}
        {thread && (
          <ThreadCards
            isHidden={isTyping}
            conversationId={id}
            thread={thread}
            relayCaseId={relayCaseId}
            peerName={maskPeerName(peer.name)}
          />
        )}
        <View style={styles.talk}>
          <MessageList
            thread={messages}
            listRef={list}
            onRetry={() => {
              messages.reload()
              if (!thread) record.refetch()
            }}
            actions={{
              onRetract: retract,
              onHandled(message, outcome) {
                messages.hide(message.id)
                messages.reload()
                if (outcome === "reported") return
                refetchDmList()
                leaveBlocked()
              },
            }}
          />
        </View>
        <SafeAreaView edges={isTyping ? [] : ["bottom"]}>
          <ThreadComposer
            conversationId={id}
            draft={draft}
            onTyping={setIsTyping}
            offersOpener={messages.status !== "pending" && !messages.messages.some(({ fromMe }) => fromMe)}
            onSent={() =>
              requestAnimationFrame(() => list.current?.scrollToOffset({ offset: 0, animated: true }))
            }
          />
        </SafeAreaView>
      </KeyboardAvoider>
    </MaritimeBackdrop>
  )
}

const styles = StyleSheet.create({
  body: { flex: 1 },
  talk: { flex: 1, borderTopWidth: 1, borderBottomWidth: 1, borderColor: MARITIME.line },
  signIn: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 14,
    backgroundColor: MARITIME.paperSoft,
  },
  wait: { color: MARITIME.dim, fontSize: 14, lineHeight: 22 },
})
