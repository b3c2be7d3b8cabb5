/*
 * Explains in numbered lanes where answers turn up, then offers buttons to the inbox and the
 * direct messages. The lanes are drawn by `NumberedLine` in its dark form. The browser alerts have
 * a lane but no button here.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { NumberedLine } from "./NumberedLine"

/**
 * The order of `lanes` sets their numbers, from 01 for the inbox to 03 for the browser, and their
 * titles double as React keys.
 */
const TEXTS = {
  atSea: ["频道在海面上。", "The channel is out at sea."],
  ashore: ["你的回应，靠岸在消息里。", "Your replies come ashore in Messages."],
  lead: [
    "频道是公开广场；邀请、匹配进展和回信属于个人消息。桌面看顶部「消息」，手机看底部「收件」。",
    "The channel is a public square; invitations, matches and replies are personal. Look under Messages at the top of a desktop, or Inbox at the foot of a phone.",
  ],
  lanes: {
    inbox: {
      title: ["收件", "Inbox"],
      body: [
        "有人发起邀请、匹配有进展、需要你确认。",
        "An invitation, news of a match, something to confirm.",
      ],
    },
    threads: {
      title: ["私信", "Direct messages"],
      body: ["双方愿意连接后，后续对话都在这里。", "Once both want to connect, the talk goes on here."],
    },
    browser: {
      title: ["浏览器提醒", "Browser alerts"],
      body: [
        "挂出后可选择开启；不开也不影响，回应会一直留在收件。",
        "Offered after you post. Without them, replies still wait in your inbox.",
      ],
    },
  },
  toInbox: ["打开收件", "Open inbox"],
  toThreads: ["查看私信", "See messages"],
} as const

/** Tells where the answers to an opening arrive. It stands on a dark ground. */
export function RepliesPanel({ wide }: { wide: boolean }) {
  // `wide` changes only how the two halves of the heading are joined: on separate lines when wide,
  // else with a space so that the text wraps where it must. The inbox button opens the "sys" tab
  // through its params; the other goes to its page without any.
  const t = useOwnTexts(TEXTS)
  return (
    <View style={styles.panel}>
      <Text variant="kicker" tone="gold">
        WHERE REPLIES LAND
      </Text>
      <Text role="heading" variant="title" tone="onDark">
        {[t.atSea, t.ashore].join(wide ? "\n" : " ")}
      </Text>
      <Text variant="small" tone="onDarkDim">
        {t.lead}
      </Text>
      <View style={styles.lanes}>
        {Object.values(t.lanes).map((lane, index) => (
          <NumberedLine key={lane.title} dark index={index} {...lane} />
        ))}
      </View>
      <View style={styles.buttons}>
        <Button
          look="gold"
          label={t.toInbox}
          onPress={() => openPage({ pathname: "/(tabs)/inbox", params: { tab: "sys" } })}
          style={styles.button}
        />
        <Button
          look="onDark"
          label={t.toThreads}
          onPress={() => openPage("/(tabs)/dm")}
          style={styles.button}
        />
      </View>
      <Text variant="kicker" tone="onDarkDim">
        PUBLIC → CONSENT → PRIVATE
      </Text>
    </View>
  )
}

/**
 * No background is set here, so the parent has to paint the dark ground that the light text tones
 * rely on. `lanes` grows, which pushes the buttons and the last line to the bottom when the panel
 * is stretched to a taller neighbour. The buttons share a row and wrap when it is too narrow.
 */
const styles = StyleSheet.create({
  panel: { flexGrow: 1, gap: 12 },
  lanes: { flexGrow: 1 },
  buttons: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  button: { flexGrow: 1, flexShrink: 1 },
})
