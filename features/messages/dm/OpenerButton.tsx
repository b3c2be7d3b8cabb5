import { useMutation } from "@tanstack/react-query"
import { Pressable, StyleSheet } from "react-native"
import * as v from "valibot"
import { api } from "@/core/api/api"
import { presentableServerText } from "@/core/api/errors"
import { apiPath } from "@/core/apiPath"
import { looseText } from "@/core/queries/readableList"
import { holdIdentity } from "@/core/session/session"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = {
  offer: ["让漾帮我起个头", "Draft an opener for me"],
  thinking: ["漾在想…", "Captain is thinking…"],
  drafted: ["已起一句 · 改一改再发", "Starter drafted · edit it before sending"],
  silent: ["AI 没说话 · 自己写一句", "AI did not respond · write your own opener"],
  failed: ["AI 起场白失败 · 自己写一句", "AI opener failed · write your own"],
} as const

const OpenerSchema = v.object({ text: looseText, reason: looseText })

const requestOpener = async (id: string) =>
  v.parse(OpenerSchema, await api(apiPath`/api/dm/${id}/draft-opener`, { method: "POST", body: "{}" }))

type OpenerButtonProps = {
  conversationId: string
  /** What the composer holds now. */
  text: string
  /** `before` is what it held when the opener was asked for. */
  onDrafted: (opener: string, before: string) => void
}

/** Has the assistant draft the member's first words; nothing is sent. */
export function OpenerButton({ conversationId, text, onDrafted }: OpenerButtonProps) {
  const t = useOwnTexts(TEXTS)
  const { show } = useToast()
  const draft = useMutation({
    mutationFn: (_before: string) => requestOpener(conversationId),
    onMutate: holdIdentity,
    onSuccess({ text: opener, reason }, before, held) {
      if (!held.isCurrent()) return
      if (opener) onDrafted(opener, before)
      show(opener ? t.drafted : (presentableServerText(reason) ?? t.silent))
    },
    onError(_error, _before, held) {
      if (held?.isCurrent()) show(t.failed)
    },
  })
  return (
    <Pressable
      role="button"
      testID="dm-draft-opener"
      disabled={draft.isPending}
      onPress={() => draft.mutate(text)}
      style={({ pressed }) => [styles.button, (pressed || draft.isPending) && styles.dimmed]}
    >
      <Text style={styles.label}>✦ {draft.isPending ? t.thinking : t.offer}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    alignSelf: "flex-start",
    minHeight: 40,
    justifyContent: "center",
    paddingHorizontal: 14,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.paperSoft,
  },
  dimmed: { opacity: 0.6 },
  label: { color: MARITIME.brassDeep, fontSize: 13, lineHeight: 18, fontWeight: "700" },
})
