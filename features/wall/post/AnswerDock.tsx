/*
 * The bar for writing an answer to a post, with two choices about how it goes out. `useUnsent`
 * holds the text and the choices, `useSentWords` follows the text through a send, and
 * `usePostReply` does the sending. A send goes through `words.begin`, then `answer.run`, and ends
 * in `words.arrive` or `words.fail`.
 */
import type { SetStateAction } from "react"
import { StyleSheet, View } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { Column } from "@/ui/Column"
import { MessageLine } from "@/ui/MessageLine"
import { MARITIME } from "@/ui/palette"
import { behindSent, useSentWords } from "@/ui/useSentWords"
import { useUnsent } from "@/ui/useUnsent"
import type { UndertowPost } from "../record/undertowPost"
import { BODY_LENGTH } from "../record/vocabulary"
import { MiniToggle } from "./MiniToggle"
import { usePostReply } from "./postWrites"

type Answer = { text: string; anonymous: boolean; connectable: boolean }

const BLANK: Answer = { text: "", anonymous: true, connectable: false }

export function AnswerDock({ post }: { post: UndertowPost }) {
  // The post's id is part of the key, so that unfinished answers to different posts don't mix.
  const [{ text, anonymous, connectable }, form] = useUnsent(`wall answer ${post.id}`, BLANK, {
    // The choices were made for this answer: the next one is not to go out by name because the last one did.
    keeps: (now) => (now.text ? now : undefined),
    // Words typed while the answer was on its way stay behind as the next one, with the choices
    // back at their defaults.
    leftOver: (now, sent) => ({ ...BLANK, text: behindSent(now.text, sent.text) }),
  })
  // A function is applied to the text that the form holds at that moment, not to the text of this
  // render, so quick successive changes don't overwrite each other.
  const setText = (next: SetStateAction<string>) =>
    form.set((now) => ({ ...now, text: next instanceof Function ? next(now.text) : next }))
  const words = useSentWords(text, setText, BODY_LENGTH.most)
  const answer = usePostReply(post, {
    form,
    onSent() {
      words.arrive()
      form.change({ connectable: false })
    },
    onFailed: words.fail,
  })
  // Both the length check and the send use this rather than the raw text, so the button judges
  // exactly what would go out.
  const body = words.unsent
  return (
    <SafeAreaView edges={["bottom"]} style={styles.dock}>
      <Column style={styles.column}>
        <View style={styles.toggles}>
          <MiniToggle
            label="匿名回答"
            isOn={anonymous}
            onChange={(isOn) => form.change({ anonymous: isOn })}
          />
          <MiniToggle
            label="可被连接"
            hint="愿以船员身份接追问"
            isOn={connectable}
            onChange={(isOn) => form.change({ connectable: isOn })}
          />
        </View>
        <MessageLine
          text={text}
          limit={BODY_LENGTH.most}
          placeholder="以亲历回答 · 对事不对人…"
          sendLabel="答"
          isReady={body.length >= BODY_LENGTH.least}
          isSending={answer.isRunning}
          onChange={setText}
          onInputMethod={words.onInputMethod}
          onEarlyEnter={words.onEarlyEnter}
          onSend={() => {
            // Must come before the run, so that the send is on record by the time its outcome is
            // reported.
            words.begin()
            answer.run({ body, anonymous, connectable })
          }}
        />
      </Column>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  dock: { borderTopWidth: 1, borderColor: MARITIME.line, backgroundColor: MARITIME.paperSoft },
  column: { paddingBottom: 10 },
  toggles: { flexDirection: "row", flexWrap: "wrap", columnGap: 16 },
})
