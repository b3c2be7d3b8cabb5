import { StyleSheet, View } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { Column } from "@/ui/Column"
import { MessageLine } from "@/ui/MessageLine"
import { MARITIME } from "@/ui/palette"
import { useSentWords } from "@/ui/useSentWords"
import { useUnsent } from "@/ui/useUnsent"
import type { UndertowPost } from "../record/undertowPost"
import { BODY_LENGTH } from "../record/vocabulary"
import { MiniToggle } from "./MiniToggle"
import { usePostReply } from "./postWrites"

export function AnswerDock({ post }: { post: UndertowPost }) {
  const unsentAs = [
    `wall answer ${post.id}`,
    `wall answer unsigned ${post.id}`,
    `wall answer connectable ${post.id}`,
  ] as const
  const [text, setText] = useUnsent(unsentAs[0], "")
  // Chosen for this answer: the next one is not to go out by name because the last one did.
  const besideWords = (isOn: boolean) => (text ? isOn : undefined)
  const [anonymous, setAnonymous] = useUnsent(unsentAs[1], true, besideWords)
  const [connectable, setConnectable] = useUnsent(unsentAs[2], false, besideWords)
  const words = useSentWords(text, setText, BODY_LENGTH.most)
  const answer = usePostReply(post, {
    unsentAs,
    onSent() {
      words.arrive()
      setConnectable(false)
    },
    onFailed: words.fail,
  })
  const body = words.unsent
  return (
    <SafeAreaView edges={["bottom"]} style={styles.dock}>
      <Column style={styles.column}>
        <View style={styles.toggles}>
          <MiniToggle label="匿名回答" isOn={anonymous} onChange={setAnonymous} />
          <MiniToggle
            label="可被连接"
            hint="愿以船员身份接追问"
            isOn={connectable}
            onChange={setConnectable}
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
