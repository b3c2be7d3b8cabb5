import { useRouter } from "expo-router"
import { Pressable, StyleSheet } from "react-native"
import { useShowChat } from "@/shell/useShowChat"
import { FONT } from "@/ui/fonts"
import { PanelButton } from "@/ui/PanelButton"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { EmptyPanel } from "./EmptyPanel"

const RECEIVED = {
  lines: [
    ["还没有人找你。", "先发出去，才有来信。"],
    ["No one has reached out yet.", "Send a signal to start receiving replies."],
  ],
  caption: ["发起第一条暗投，回应会出现在这里", "Send your first private signal; replies will appear here"],
  arrange: ["发起约局 →", "Arrange a meetup →"],
  arrangeSeed: ["约个局", "Help me arrange a meetup"],
  introduce: ["引荐两个同学认识", "Introduce two classmates"],
  introduceSeed: ["帮我引荐两个同学认识", "Introduce two classmates to each other"],
  profile: ["画像 ≥40% 回应率更高 · 去完善 →", "Profiles ≥40% get more replies · complete yours →"],
} as const

export function NoInvitesReceived() {
  const t = useOwnTexts(RECEIVED)
  const showChat = useShowChat()
  const router = useRouter()
  const ask = (seed: string) => showChat({ seed, autoSend: "1" })
  return (
    <EmptyPanel lines={t.lines} caption={t.caption}>
      <PanelButton label={t.arrange} onPress={() => ask(t.arrangeSeed)} />
      <PanelButton look="plain" label={t.introduce} onPress={() => ask(t.introduceSeed)} />
      <PanelButton look="link" label={t.profile} onPress={() => router.navigate("/(tabs)/me")} />
    </EmptyPanel>
  )
}

const SENT = {
  lines: [
    ["还没发出过约局。", "有想约的人？漾来帮你起草。"],
    ["You have not sent a meetup yet.", "Tell Dodororozaza who you want to meet."],
  ],
  hint: ["/ 直接说名字就行", "/ A name is enough"],
} as const

export function NoInvitesSent() {
  const t = useOwnTexts(SENT)
  const showChat = useShowChat()
  return (
    <Pressable role="button" onPress={() => showChat()}>
      <EmptyPanel lines={t.lines}>
        <Text style={styles.hint}>{t.hint}</Text>
      </EmptyPanel>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  hint: {
    color: MARITIME.dim,
    fontFamily: FONT.mono,
    fontSize: 11,
    letterSpacing: 1.5,
    textTransform: "uppercase",
  },
})
