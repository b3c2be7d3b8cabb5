/*
 * Lets the member write the bio, counts its length against the limits and offers a draft by AI.
 * Text, draft mark and read state come in through `bio`, and typing goes back through its setText,
 * so no state is held here. How the read of the stored bio went decides between a spinner, the
 * field, and the field below a warning.
 */
import { StyleSheet, View } from "react-native"
import { BIO_LIMITS } from "@/core/cardFields"
import { Button } from "@/ui/Button"
import { Field, FieldLabel } from "@/ui/Field"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { Notice } from "@/ui/Notice"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { bioMisfit } from "./cardForm"
import type { BioField } from "./useBioField"

const TEXTS = {
  loadFailed: [
    "自我介绍没读出来 · 现在在这里写并保存，会覆盖服务器上已有的那段",
    "Your bio could not be loaded · writing and saving here will replace the current server copy",
  ],
  label: ["自我介绍 / BIO（1-2 段话）", "BIO (1–2 short paragraphs)"],
  placeholder: [
    "比如：我是做 xxx 的，最近在想 yyy。希望和做过类似事的同学聊聊。",
    "For example: I work on xxx and have been thinking about yyy. I would love to talk with alumni who have done something similar.",
  ],
  drafted: ["✦ AI 草稿已填入 · 可直接修改后保存", "✦ AI draft added · edit it and save when ready"],
  over: [(n: number) => `超了 ${n} 字`, (n: number) => `${n} characters over the limit`],
  missing: [(n: number) => `再写 ${n} 字才能存`, (n: number) => `Add ${n} more characters to save`],
  askForDraft: ["✨ 让 AI 帮你起草 / 改写", "✨ Ask AI to draft / rewrite"],
} as const

/** More than can be saved, so that a paste that is too long can be seen and shortened. */
const TYPING_LIMIT = 650

export function BioEditSection({ bio, onAskForDraft }: { bio: BioField; onAskForDraft: () => void }) {
  const t = useOwnTexts(TEXTS)
  const { read, text, setText, isDraft } = bio
  // A failure counts just while there is no data: if a later read fails after one that succeeded,
  // the field stays without the warning.
  const hasFailed = !read.data && read.isError
  // The spinner gives way as soon as there is data, a failure, a draft or some text. After a
  // failure the empty field is open for writing, which is why the notice warns that a save
  // replaces the server's copy.
  const isWaiting = !read.data && !hasFailed && !isDraft && text === ""
  // Too long is marked as wrong on the field and the counter, while too short stays dim and merely
  // tells how much is missing. The count shown is that of the trimmed text, so spaces at either
  // end don't add to it.
  const { over, missing } = bioMisfit(text)
  const tone = over > 0 ? "danger" : "dim"
  return (
    <>
      {hasFailed && <LoadFailedNotice compact label={t.loadFailed} onRetry={() => read.refetch()} />}
      {isWaiting ? (
        <View>
          <FieldLabel>{t.label}</FieldLabel>
          <Spinner style={styles.waiting} />
        </View>
      ) : (
        <Field
          label={t.label}
          placeholder={t.placeholder}
          lines={6}
          limit={TYPING_LIMIT}
          isWrong={over > 0}
          value={text}
          onChangeText={setText}
        />
      )}
      <View style={styles.counter}>
        <Text variant="meta" tone={tone}>
          {over > 0 && t.over(over)}
          {missing > 0 && t.missing(missing)}
        </Text>
        <Text variant="meta" tone={tone}>
          {text.trim().length} / {BIO_LIMITS.most}
        </Text>
      </View>
      {isDraft && <Notice tone="success" text={t.drafted} />}
      <Button look="outline" label={t.askForDraft} onPress={onAskForDraft} />
    </>
  )
}

const styles = StyleSheet.create({
  // As high as the field that takes its place, so that nothing below it jumps.
  waiting: { height: 160 },
  counter: { flexDirection: "row", justifyContent: "space-between", gap: 12, marginTop: -6 },
})
