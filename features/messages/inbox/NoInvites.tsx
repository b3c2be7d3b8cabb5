/*
 * Fills the inbox's invitation lists when they are empty, with one component for received and one
 * for sent invitations. Both replace a bare list by ways to start something: the received side
 * offers three separate buttons, while the sent side is a single large press target that opens the
 * chat.
 */
import { StyleSheet, View } from "react-native"
import { askCaptain } from "@/shell/askCaptain"
import { Button } from "@/ui/Button"
import { EmptyState } from "@/ui/EmptyState"
import { openChat, openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

/**
 * The two seeds aren't drawn. They are the phrases handed to askCaptain, in the member's language,
 * and may be worded differently from the button labels beside them.
 */
const RECEIVED = {
  title: [
    "还没有人找你。\n先发出去，才有来信。",
    "No one has reached out yet.\nSend a signal to start receiving replies.",
  ],
  caption: ["发起第一条暗投，回应会出现在这里", "Send your first private signal; replies will appear here"],
  arrange: ["发起约局 →", "Arrange a meetup →"],
  arrangeSeed: ["约个局", "Help me arrange a meetup"],
  introduce: ["引荐两个同学认识", "Introduce two classmates"],
  introduceSeed: ["帮我引荐两个同学认识", "Introduce two classmates to each other"],
  profile: ["画像 ≥40% 回应率更高 · 去完善 →", "Profiles ≥40% get more replies · complete yours →"],
} as const

/**
 * The first two buttons pass a seed together with the card it belongs to, "meetup" or "intro", so
 * seed and card have to be kept in step. The third one just opens a page.
 */
export function NoInvitesReceived() {
  const t = useOwnTexts(RECEIVED)
  return (
    <EmptyState title={t.title} note={t.caption}>
      <View style={styles.offers}>
        <Button label={t.arrange} onPress={() => askCaptain(t.arrangeSeed, { card: "meetup" })} />
        <Button
          look="outline"
          label={t.introduce}
          onPress={() => askCaptain(t.introduceSeed, { card: "intro" })}
        />
        <Button look="link" label={t.profile} onPress={() => openPage("/(tabs)/me")} />
      </View>
    </EmptyState>
  )
}

const SENT = {
  title: [
    "还没发出过约局。\n有想约的人？漾来帮你起草。",
    "You have not sent a meetup yet.\nTell Dodororozaza who you want to meet.",
  ],
  hint: ["/ 直接说名字就行", "/ A name is enough"],
} as const

/**
 * openChat is wrapped in a function so that it is called without the press event as its argument.
 */
export function NoInvitesSent() {
  const t = useOwnTexts(SENT)
  return (
    <Pressable onPress={() => openChat()}>
      <EmptyState title={t.title}>
        <Text variant="meta" tone="dim" style={styles.hint}>
          {t.hint}
        </Text>
      </EmptyState>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  offers: { width: "100%", maxWidth: 380, gap: 12 },
  hint: { letterSpacing: 1.5, textTransform: "uppercase" },
})
