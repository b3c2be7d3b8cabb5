/*
 * Keeps a draft memo per member and saves it on a press. The draft lives in useUnsent and is
 * handed to the write as its form, so that a finished save clears what was sent and not what was
 * typed since.
 */
import { StyleSheet } from "react-native"
import { badgesQuery } from "@/core/queries/badges"
import { ALL_MEMOS, MEMO_MAX_LENGTH, saveMemo } from "@/core/queries/memos"
import { profilesOf } from "@/core/queries/ownProfile"
import { Button } from "@/ui/Button"
import { Field } from "@/ui/Field"
import { useUnsent } from "@/ui/useUnsent"
import { refreshAll, useWrite } from "@/ui/useWrite"
import { ProfileSection } from "../card/ProfileSection"

/** A note about the member that only its writer sees. */
export function MemoComposer({ memberId, name }: { memberId: string; name: string }) {
  // The member's id is part of the key, which keeps drafts about two members apart.
  const [text, form] = useUnsent(`memo ${memberId}`, "")
  const save = useWrite({
    form,
    // Trimmed only on the way out: the field keeps its blanks, and the button refuses a text of
    // nothing else.
    send: (typed: string) => saveMemo({ aboutUserId: memberId, text: typed.trim() }),
    refreshes: [profilesOf(memberId), ALL_MEMOS],
    done: ({ badgeCreated }) => (badgeCreated ? "已记下 · 共同回忆 +1 ⚓" : "已记下 · 只有你能看到"),
    failed: "保存失败 · 稍后再试",
    onDone({ badgeCreated }, _typed, cache) {
      // The badges are read again only when this memo brought one.
      if (badgeCreated) refreshAll(cache, [badgesQuery()])
    },
    onDoneHere: () => form.clearSent(),
  })
  return (
    <ProfileSection label="✍️ 记一笔 · 只有你能看到">
      <Field
        lines={2}
        limit={MEMO_MAX_LENGTH}
        placeholder={`关于 ${name} 的一句话，下次见面前能想起来`}
        value={text}
        onChangeText={form.set}
      />
      <Button
        label={save.isRunning ? "保存中…" : "记下来"}
        look="secondary"
        size="small"
        disabled={save.isRunning || !text.trim()}
        onPress={() => save.run(text)}
        style={styles.button}
      />
    </ProfileSection>
  )
}

const styles = StyleSheet.create({ button: { alignSelf: "flex-end", minWidth: 92 } })
