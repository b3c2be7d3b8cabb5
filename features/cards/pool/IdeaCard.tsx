/*
 * Takes a draft through a tone and a choice of one or three recipients to a single write, then
 * shows how it ended. `reshapeIdea` derives the words to send from the draft on each render, so
 * the draft itself stays unchanged while tones are tried. Recipients are ranked by the draft, not
 * by the reshaped words, so a change of tone doesn't change who gets it. An idea can be delivered
 * at once or queued while offline, and `queued` carries that difference into the toast, the push
 * nudge and `Outcome`.
 */
import { StyleSheet, View } from "react-native"
import { cutText } from "@/core/cutText"
import { armWebPushNudge } from "@/core/push/webPushNudge"
import type { MemberCard } from "@/core/queries/members"
import { useMembers } from "@/core/queries/members"
import { allPoolItems } from "@/core/queries/poolItems"
import { type Idea, POOL_TEXT_LIMIT } from "@/core/writes/poolPosts"
import { classifyWriteFailure } from "@/core/writes/writeFailures"
import { Field } from "@/ui/Field"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useToast } from "@/ui/ToastProvider"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { Card } from "../kit/Card"
import { useCardState, useCardWrite } from "../kit/cardState"
import { FollowUpButton } from "../kit/FollowUpButton"
import { Label } from "../kit/Label"
import { IDEA_TONE_LABELS, reshapeIdea } from "../kit/reshapeIdea"
import { isCastingSeed } from "./castingSeeds"
import { ENGLISH_TONE_LABELS, IDEA_TEXTS } from "./ideaTexts"
import { gateWordsOr, poolToast, sendIdea } from "./poolWrites"
import { RecipientList } from "./RecipientList"
import { recipientsOf } from "./recipients"

/**
 * The idea as it went out, with whether it still waits in the queue.
 */
type CastIdea = Idea<MemberCard> & { queued: boolean }

/** Casts a half-formed idea to the members whose profiles are nearest to it. */
export function IdeaCardImpl({ query: question = "", aiContent }: { query?: string; aiContent?: string }) {
  // A question that merely asks for this card must not become the draft. With it replaced by "",
  // the field starts empty and the cast button stays disabled until something is written.
  const query = isCastingSeed(question) ? "" : question
  const t = useOwnTexts(IDEA_TEXTS)
  const [language] = useLocale()
  const { show } = useToast()
  const members = useMembers()
  const [text, setText] = useCardState("text", query.trim())
  const [tone, setTone] = useCardState("tone", 0)
  const [isForOne, setIsForOne] = useCardState("only one", false)
  // Set on success and also when the idea is queued. From then on `Outcome` stands in place of the
  // three buttons.
  const [cast, setCast] = useCardState<CastIdea | undefined>("cast", undefined)
  const send = useCardWrite("cast", {
    send: sendIdea,
    refreshes: [allPoolItems("idea")],
    // Queued comes first, since nothing has been delivered yet, then replayed. Only a fresh
    // delivery is told apart by its number of people.
    done({ queued, replayed }, { people }) {
      const outcome = people.length === 1 ? "sentToOne" : "sent"
      return poolToast(t.toast[queued ? "queued" : replayed ? "replayed" : outcome])
    },
    // The class of the failure is the key into `failed`, so the texts need an entry for each
    // class. A refusal over the profile shows the service's own words instead.
    failed: (error) => gateWordsOr(error, t.failed[classifyWriteFailure(error)]),
    onDone({ queued }, idea) {
      setCast({ ...idea, queued })
      // A queued idea hasn't reached anybody, so there is no answer to be nudged about yet.
      if (!queued) armWebPushNudge("idea")
    },
  })

  const count = isForOne ? 1 : 3
  // The same index reads either list, so both must keep one order and one length. The tone button
  // wraps around by the length of `IDEA_TONE_LABELS`.
  const toneLabel = (language === "en" ? ENGLISH_TONE_LABELS : IDEA_TONE_LABELS)[tone] ?? ""
  const shaped = reshapeIdea(text, tone)
  // From the press on, the card shows what went out, whatever the directory does.
  const sent = cast ?? send.underWay[0]
  // `count` is an upper limit: a directory of two members gives two people. If only one is found,
  // the lead speaks of one person even when three were asked for.
  const people = sent?.people ?? recipientsOf(members, { text, query, aiContent, count })

  // `isForOne` still holds the old value when the toast is chosen, so leaving the single recipient
  // announces three.
  function switchCount(): void {
    setIsForOne(!isForOne)
    show(isForOne ? t.nowThree : t.nowOne)
  }

  return (
    <Card>
      <Label>{[t.label, toneLabel, ...(isForOne ? [t.onlyOne] : [])].join(" · ")}</Label>
      <Text variant="body">{t.lead(people.length === 1 ? 1 : count)}</Text>
      <Field
        value={text}
        onChangeText={setText}
        placeholder={t.placeholder}
        lines={3}
        limit={POOL_TEXT_LIMIT}
        readOnly={!!sent}
      />
      {tone !== 0 && !!shaped && (
        <View style={styles.preview}>
          <Label>{t.preview(toneLabel)}</Label>
          <Text variant="body">{shaped}</Text>
        </View>
      )}
      <RecipientList label={isForOne ? t.likeliest : t.likely} people={people} context={shaped || text} />
      {cast ? (
        <Outcome {...cast} />
      ) : (
        <ButtonRow>
          <Btn
            primary
            label={send.isRunning ? t.sending : t.send}
            disabled={send.isRunning || !shaped || people.length === 0}
            onPress={() => send.run({ text: shaped, people })}
            style={IN_ROW}
          />
          <Btn
            label={t.changeTone}
            takesFastTaps
            disabled={send.isRunning}
            onPress={() => setTone((tone + 1) % IDEA_TONE_LABELS.length)}
            style={IN_ROW}
          />
          <Btn
            label={isForOne ? t.toThree : t.toOne}
            disabled={send.isRunning}
            onPress={switchCount}
            style={IN_ROW}
          />
        </ButtonRow>
      )}
    </Card>
  )
}

/**
 * `text` is the reshaped text that was sent, so the follow-ups quote that and not the draft.
 */
function Outcome({ text, people, queued }: CastIdea) {
  const t = useOwnTexts(IDEA_TEXTS)
  // Only these two kinds have a follow-up here. Each seed quotes a cut form of the idea, which
  // keeps the prompt short. A queued idea offers neither.
  const followUps = {
    builder: {
      label: t.nextStep,
      seed: `关于这个想法：「${cutText(text, 50)}」——帮我推出这周内最小可行的下一步行动，要具体到能执行`,
    },
    thinker: {
      label: t.rebuttal,
      seed: `帮我给这个想法找最强的反驳：「${cutText(text, 60)}」——什么前提条件下这个想法是错的，给我一个最让人不舒服的反例`,
    },
  }
  return (
    <>
      <Text variant="small" tone={queued ? "warning" : "success"}>
        {(queued ? t.queued : t.sent)(people.length)}
      </Text>
      {!queued && <FollowUpButton byKind={followUps} />}
    </>
  )
}

const styles = StyleSheet.create({
  preview: { gap: 4, padding: 12, borderRadius: 8, backgroundColor: MARITIME.paperSoft },
})
