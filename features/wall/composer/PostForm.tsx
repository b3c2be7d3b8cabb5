/*
 * Lays out the sheet for writing a new post, without keeping any draft itself: the inputs hand
 * partial changes to `onChange` and show what comes back in `draft`. On a render the draft passes
 * through `postOf`, and that one result both enables the button and goes to `publish.run`, so what
 * was checked is what is sent. While a write runs, the button is disabled and its label changes; a
 * failure appears above it in the footer.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Choices } from "@/ui/Choices"
import { Field, FieldLabel } from "@/ui/Field"
import { Notice } from "@/ui/Notice"
import { MARITIME } from "@/ui/palette"
import { SheetContent } from "@/ui/SheetContent"
import { Text } from "@/ui/Text"
import { useGrowingField } from "@/ui/useGrowingField"
import type { Write } from "@/ui/useWrite"
import { BODY_LENGTH, KIND_CHOICES, TOPIC_CHOICES } from "../record/vocabulary"
import { AnonymousSwitch } from "./AnonymousSwitch"
import { PollOptionFields } from "./PollOptionFields"
import { type NewPost, type PostDraft, postOf } from "./postDraft"

/**
 * Shared by three kinds; a poll takes the placeholder over and replaces only the label.
 */
const QUESTION = { label: "你的问题", placeholder: "想了解过来人的经历 —— 对事不对人，只问一段经历/一个决策" }
const BODY_WORDS = {
  ask: QUESTION,
  truth: QUESTION,
  poll: { ...QUESTION, label: "投票问题" },
  hole: { label: "想说的话", placeholder: "摘下面具说真话 · 身边全是竞争者，这里有人和你一样…" },
}

/**
 * The tone goes onto copies, because the wall's filters use the same `TOPIC_CHOICES` without it.
 */
const TOPICS = TOPIC_CHOICES.map((choice) => ({ ...choice, tone: MARITIME.purple }))

type PostFormProps = {
  draft: PostDraft
  onChange: (part: Partial<PostDraft>) => void
  publish: Write<NewPost>
  onClose: () => void
}

export function PostForm({ draft, onChange, publish, onClose }: PostFormProps) {
  const bodyField = useGrowingField(draft.body)
  // Undefined while the trimmed text is too short, or while a poll has too few options with words
  // in them. The press handler tests it again, which also narrows the type for `run`.
  const post = postOf(draft)
  return (
    <SheetContent
      title="问所有人"
      onClose={onClose}
      footer={
        <>
          <Notice tone="danger" text={publish.failure && `⚠ ${publish.failure}`} />
          <Button
            label={publish.isRunning ? "发布中…" : "发布 · 问所有人"}
            disabled={!post || publish.isRunning}
            onPress={() => post && publish.run(post)}
          />
          <Text variant="caption" tone="dim" centered style={styles.rules}>
            对事不对人 · 只问经历/决策，不做人身指控。发布即过内容审核。
          </Text>
        </>
      }
    >
      <View style={styles.group}>
        <FieldLabel>类型</FieldLabel>
        <Choices
          look="boxes"
          label="类型"
          options={KIND_CHOICES}
          value={draft.kind}
          onChange={(kind) => onChange({ kind })}
        />
      </View>
      <View style={styles.group}>
        <FieldLabel>话题</FieldLabel>
        <Choices
          label="话题"
          options={TOPICS}
          value={draft.topic}
          onChange={(topic) => onChange({ topic })}
        />
      </View>
      <View style={styles.group}>
        <Field
          ref={bodyField}
          {...BODY_WORDS[draft.kind]}
          lines={4}
          limit={BODY_LENGTH.most}
          value={draft.body}
          onChangeText={(body) => {
            // A failure belongs to the text that was tried, so typing takes the notice down.
            publish.clearFailure()
            // Kept as typed, spaces included, since trimming here would swallow a space before the
            // next word. The counter and `postOf` trim for themselves: "  ab " counts as 2.
            onChange({ body })
          }}
          style={styles.body}
        />
        <Text variant="meta" tone="dim" style={styles.count}>
          {draft.body.trim().length}/{BODY_LENGTH.most}
        </Text>
      </View>
      {draft.kind === "poll" && (
        <PollOptionFields options={draft.pollOptions} onChange={(pollOptions) => onChange({ pollOptions })} />
      )}
      <AnonymousSwitch isOn={draft.anonymous} onChange={(anonymous) => onChange({ anonymous })} />
    </SheetContent>
  )
}

const styles = StyleSheet.create({
  group: { gap: 6 },
  body: { height: "auto", minHeight: 96, maxHeight: 200 },
  rules: { fontSize: 11 },
  count: { alignSelf: "flex-end" },
})
