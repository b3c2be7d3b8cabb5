/*
 * Lets a guest write a short message for the big screen, agree to its use, send it, and see or
 * withdraw their own. The draft comes from `useMessageDraft`, while sending, withdrawing and
 * reading go through `useOwnMessages`, which calls back once a message is submitted so that the
 * form can be emptied. One button serves every visitor: it leads to signing in, then to finding
 * one's name, and sends once both are done. In a rehearsal the form is filled with a sample and
 * nothing is sent.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { CheckRow } from "@/ui/CheckRow"
import { Field } from "@/ui/Field"
import { GalaBtn } from "../../look/GalaBtn"
import { GalaCard } from "../../look/GalaCard"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaPillButton } from "../../look/GalaPillButton"
import { PanelLead } from "../../look/PanelLead"
import type { GalaPanelProps } from "../../panels/panelInputs"
import { GALA_MESSAGE_LENGTH } from "../../records/wallMessages"
import { SampleTag } from "../auction/SampleTag"
import { MessageNotice } from "./MessageNotice"
import { trackMessagePress } from "./messageRequests"
import { OwnMessageList } from "./OwnMessageList"
import { useMessageDraft } from "./useMessageDraft"
import { useMessageText } from "./useMessageText"
import { useOwnMessages } from "./useOwnMessages"

/**
 * The counter turns red past this length, so from the 73rd character on.
 */
const NEARLY_FULL = 72

type ComposerProps = GalaPanelProps<"messageComposer">

/** Starts afresh when the rehearsal ends: its sample and its ticked consent are not the guest's. */
export function GalaBroadcastMessageComposer(props: ComposerProps) {
  return <Composer key={String(props.preview)} {...props} />
}

function Composer({ pass, preview, authed, hasTicket, onSignIn, onFindName }: ComposerProps) {
  const t = useMessageText()
  // The sample text is handed over in a rehearsal alone; otherwise the hook gets undefined.
  const { draft, write, form } = useMessageDraft(preview ? t("gala.messageWall.previewMessage") : undefined)
  const [consents, setConsents] = useState(preview)
  const [hasRehearsed, setHasRehearsed] = useState(false)
  // `change` does two jobs, told apart by its argument: `{ content }` submits a message and `{
  // messageId }` withdraws one. Both share `isBusy`, so the field, the consent box and the buttons
  // lock together while either runs.
  const { messages, isBusy, notice, readAgain, change } = useOwnMessages({
    form,
    pass,
    canRead: authed && hasTicket && !preview,
    // Consent goes with the message it was given for, so the next one has to be agreed to afresh.
    onSubmitted() {
      write("")
      setConsents(false)
    },
  })
  // The trimmed text is what is sent and what the minimum is measured on, so spaces alone don't
  // enable the button. The counter shows the untrimmed length, as that is what the field limits.
  const content = draft.trim()
  const sample = {
    id: "preview-approved",
    status: "approved",
    content: t("gala.messageWall.previewApproved"),
    classLabel: "",
  }
  // Follows the same order as the first two tests in `submit`, so that the label says what the
  // press will do. Someone signed out sees "signIn" whether or not they have a ticket.
  const whenSignedIn = hasTicket ? "submit" : "lightFirst"
  const next = authed ? whenSignedIn : "signIn"

  function toggleConsent(): void {
    trackMessagePress("consent")
    setConsents(!consents)
  }

  // The rehearsal is tested after the sign-in and the ticket, so those two steps really happen
  // even then, and just the sending is replaced by a notice. The button also needs consent and
  // enough text, so a guest who is signed out writes first and signs in afterwards.
  function submit(): void {
    trackMessagePress("submit")
    if (!authed) onSignIn()
    else if (!hasTicket) onFindName()
    else if (preview) setHasRehearsed(true)
    else change({ content })
  }

  return (
    <GalaCard arc="gold">
      <PanelLead
        eyebrow={t("gala.messageWall.eyebrow")}
        title={t("gala.messageWall.title")}
        lead={t("gala.messageWall.sub")}
        tone="red"
      />
      <View style={styles.head}>
        <Field
          aria-label={t("gala.messageWall.inputA11y")}
          placeholder={t("gala.messageWall.placeholder")}
          lines={3}
          limit={GALA_MESSAGE_LENGTH.most}
          readOnly={isBusy}
          value={draft}
          onChangeText={write}
        />
        <GalaCopy variant="meta" tone={draft.length > NEARLY_FULL ? "red" : "dim"} style={styles.counter}>
          {`${draft.length} / ${GALA_MESSAGE_LENGTH.most}`}
        </GalaCopy>
      </View>
      <CheckRow
        checked={consents}
        onChange={toggleConsent}
        description={t("gala.messageWall.consent")}
        disabled={isBusy}
        style={styles.consent}
      >
        <GalaCopy variant="small">{t("gala.messageWall.consent")}</GalaCopy>
      </CheckRow>
      <GalaBtn
        tone="solid"
        label={t(`gala.messageWall.${isBusy ? "submitting" : next}`)}
        a11y={t("gala.messageWall.submitA11y")}
        disabled={isBusy || !consents || content.length < GALA_MESSAGE_LENGTH.least}
        onPress={submit}
      />
      {hasRehearsed ? (
        <MessageNotice text={t("gala.messageWall.previewOnly")} />
      ) : (
        <MessageNotice {...notice} />
      )}
      {readAgain && (
        <GalaPillButton label={t("gala.common.retry")} onPress={readAgain} style={styles.retry} />
      )}
      {preview && <SampleTag />}
      <OwnMessageList
        messages={preview ? [sample] : messages}
        disabled={isBusy || preview}
        onWithdraw={(messageId) => change({ messageId })}
      />
    </GalaCard>
  )
}

const styles = StyleSheet.create({
  head: { gap: 4 },
  counter: { alignSelf: "flex-end" },
  consent: { marginTop: -12 },
  retry: { alignSelf: "flex-start" },
})
