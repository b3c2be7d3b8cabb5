/*
 * Lets a guest pick a template, write a request and post it. The draft comes from a hook that also
 * serves visitors, so a text can be written before sign-in. A post takes the payload along with
 * the draft it was made from; on success the case goes into the cached list, and just that draft
 * is cleared. A post whose answer was lost is looked for in the list before it counts as failed.
 */
import { StyleSheet, View } from "react-native"
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { isRecord } from "@/core/json"
import { ALL_SHOUTS } from "@/core/queries/shouts"
import { track } from "@/core/telemetry/track"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { Field } from "@/ui/Field"
import { useText } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import { FailureLine } from "../../look/FailureLine"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaPillButton } from "../../look/GalaPillButton"
import { GOLD_DIM, PAPER } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import { AidTemplateButton } from "./AidTemplateButton"
import { addAidCase, GalaAidCaseSchema, isOwnCase, readAidCases } from "./aidCases"
import { galaAidPostErrorCopy } from "./aidErrorCopy"
import {
  composeGalaAidBody,
  GALA_AID_TEMPLATES,
  GALA_AID_TEXT_MAX,
  GALA_AID_WHEN_MAX,
  type GalaAidKey,
  type GalaAidPayload,
  galaAidPayload,
} from "./aidRules"
import { aidTable, TEMPLATE_TEXTS } from "./aidTexts"
import { type AidDraft, useAidDraft } from "./useAidDraft"

type AidComposerProps = { authed: boolean; eventId: string; onSignIn?: () => void }

/**
 * The second function recognises a request that arrived: it must be the member's own, still open,
 * and equal in body and time. An omitted time is compared as an empty string, so the same words
 * for another time don't match. The sent draft isn't used here, but travels along for onDone.
 */
const postRequest = ({ payload }: { payload: GalaAidPayload; sent: AidDraft }) =>
  sendOrFind(
    async () => {
      const answer = await postAction("/api/shouts", payload)
      const id = (isRecord(answer) && typeof answer.id === "string" && answer.id) || `local-${payload.body}`
      // The schema fills in what the payload lacks, such as the open status. The role makes the
      // case count as the member's own before any list is read.
      return v.parse(GalaAidCaseSchema, { ...payload, id, mine: true, viewerRole: "author" })
    },
    async () =>
      (await readAidCases()).find(
        (one) =>
          isOwnCase(one) &&
          one.status === "open" &&
          one.body === payload.body &&
          one.whenText === (payload.whenText ?? ""),
      ),
  )

export function AidComposer({ authed, eventId, onSignIn }: AidComposerProps) {
  const t = useText(aidTable)
  const { draft, form, clearSent } = useAidDraft()
  const { change } = form
  const { template, text, whenText } = draft
  const post = useWrite({
    form,
    send: postRequest,
    refreshes: [ALL_SHOUTS],
    failed: galaAidPostErrorCopy,
    showsFailure: "inline",
    // Gets the draft as it was at the press, not as it is now, so words typed during the post are
    // not cleared with it.
    onDone(posted, { sent }, cache) {
      addAidCase(cache, posted)
      clearSent(sent)
    },
  })

  // Choosing the chosen template again closes the form, which is how the close button works: it
  // passes the current one. Only the template changes, so the text and the time are still there
  // when another is opened.
  function choose(event: string, tpl: GalaAidKey): void {
    track(event, { tpl })
    change({ template: tpl === template ? null : tpl })
    // A failure belongs to the attempt before, and would otherwise reappear under another
    // template.
    post.clearFailure()
  }

  // A visitor is sent to sign in, and the draft stays as it is. For a member, a text that makes no
  // payload ends here without a post.
  function submit(): void {
    track("gala_aid_post", { tpl: template, authed })
    const payload = galaAidPayload(template, text, whenText, eventId)
    if (!authed) onSignIn?.()
    else if (payload) post.run({ payload, sent: draft })
  }

  // Empty only while no template is chosen, and then the form that uses it isn't shown.
  const label = template ? t(TEMPLATE_TEXTS[template].label) : ""
  const postLabel = post.isRunning ? "gala.aid.posting" : "gala.aid.post"
  // A member's button is disabled while the text makes no body. A visitor's stays enabled even
  // with an empty field, since it leads to sign-in.
  return (
    <View style={styles.composer}>
      <GalaCopy variant="small" bold>
        {t("gala.aid.need")}
      </GalaCopy>
      <Wrap>
        {GALA_AID_TEMPLATES.map(({ key }) => (
          <AidTemplateButton
            key={key}
            template={key}
            isChosen={key === template}
            onPress={() => choose("gala_aid_compose_open", key)}
          />
        ))}
      </Wrap>
      {template && (
        <View style={styles.form}>
          <GalaCopy variant="heading" tone="deep">
            {label}
          </GalaCopy>
          <Field
            lines={3}
            limit={GALA_AID_TEXT_MAX}
            aria-label={t("gala.aid.textA11y", { label })}
            placeholder={t("gala.aid.placeholder")}
            value={text}
            onChangeText={(typed) => change({ text: typed })}
          />
          <Field
            limit={GALA_AID_WHEN_MAX}
            aria-label={t("gala.aid.whenA11y", { label })}
            placeholder={t("gala.aid.whenPlaceholder")}
            value={whenText}
            onChangeText={(typed) => change({ whenText: typed })}
          />
          <Wrap>
            <GalaPillButton
              tone="solid"
              testID="gala-aid-post"
              label={t(authed ? postLabel : "gala.aid.signIn")}
              busy={post.isRunning}
              disabled={authed && !composeGalaAidBody(template, text)}
              onPress={submit}
            />
            <GalaPillButton
              tone="text"
              label={t("gala.aid.close")}
              onPress={() => choose("gala_aid_compose_close", template)}
            />
            <GalaCopy variant="caption" tone="dim">
              {t("gala.aid.reply")}
            </GalaCopy>
          </Wrap>
          <FailureLine>{post.failure}</FailureLine>
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  composer: { gap: 8 },
  form: {
    gap: 8,
    padding: 12,
    borderWidth: 1,
    borderColor: GOLD_DIM,
    borderRadius: 8,
    backgroundColor: PAPER,
  },
})
