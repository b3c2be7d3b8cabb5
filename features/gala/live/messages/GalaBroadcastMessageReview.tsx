/*
 * Lets the host load the guests' messages and approve, reject or archive them. Loading and
 * deciding go through one request: without a decision it reads, with one it changes a message, and
 * either way the list that comes back replaces the one on screen. The host's pass is needed for
 * both, and is kept for the tab once the service has accepted it. `ask` is the single way in, so
 * the lock and the telemetry are in one place. In a rehearsal two samples stand in and every
 * button is locked.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { failureText } from "@/core/failureText"
import { ownValue } from "@/core/ownValue"
import { Rows } from "@/ui/Rows"
import { useWrite } from "@/ui/useWrite"
import { GalaBtn } from "../../look/GalaBtn"
import { GalaCard } from "../../look/GalaCard"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaPillButton } from "../../look/GalaPillButton"
import { SectionHead } from "../../look/SectionHead"
import type { GalaPanelProps } from "../../panels/panelInputs"
import {
  GALA_MESSAGE_REVIEW_PATH,
  type GalaBroadcastMessage,
  type GalaMessageDecision,
  OPEN_DECISIONS,
} from "../../records/wallMessages"
import { SampleTag } from "../auction/SampleTag"
import { HostPassField } from "../host/HostPassField"
import { useHostPass } from "../host/useHostPass"
import { MessageEntry, messageStage } from "./MessageEntry"
import { MessageNotice } from "./MessageNotice"
import { requestMessages, trackMessagePress } from "./messageRequests"
import { useMessageText } from "./useMessageText"

/**
 * From the status a decision leads to, to the word for pressing its button. That word serves both
 * as the telemetry name and as the text key of the button.
 */
const PRESSES = { approved: "approve", rejected: "reject", archived: "archive" } as const

type Decision = { messageId: string; status: GalaMessageDecision }

export function GalaBroadcastMessageReview({ preview }: GalaPanelProps<"messageReview">) {
  const t = useMessageText()
  const hostPass = useHostPass("programme")
  // The list and the flag are one state because they come from one answer. If they were set apart,
  // the "saved" note could stand over a list that doesn't show the decision yet.
  const [served, setServed] = useState({ messages: [] as GalaBroadcastMessage[], isSaved: false })
  const { run, isRunning, failure } = useWrite({
    /** Without a decision it only reads. */
    send: (body: Decision | undefined) =>
      requestMessages(
        GALA_MESSAGE_REVIEW_PATH,
        { hostPass: hostPass.value, body },
        t("gala.messageWall.reviewFailed"),
      ),
    failed: (error) => failureText(error, t("gala.messageWall.reviewOffline")),
    showsFailure: "inline",
    onDone: hostPass.keep,
    // A plain reload has no decision and so clears the "saved" note. The list is taken whole from
    // the answer and not patched here, so it also brings in messages that arrived since the last
    // read.
    onDoneHere: (messages, decision) => setServed({ messages, isSaved: !!decision }),
  })
  // One sample waits and one is approved, so the rehearsal shows both sets of buttons and counts 1
  // pending out of 2.
  const samples = [
    {
      id: "preview-pending",
      classLabel: "3班",
      status: "pending",
      content: t("gala.messageWall.previewPending"),
    },
    {
      id: "preview-live",
      classLabel: "G班",
      status: "approved",
      content: t("gala.messageWall.previewApproved"),
    },
  ]
  const messages = preview ? samples : served.messages
  const pending = messages.filter(({ status }) => status === "pending")
  // `value` is trimmed, so a pass of spaces alone counts as none. While a request runs the lock
  // also covers the buttons of the other messages, so decisions go out one after another.
  const isLocked = preview || isRunning || !hostPass.value
  // Hidden while a request runs, so that the note of the last decision isn't taken for the answer
  // to the next. A failure is shown in its place.
  const saved = served.isSaved && !isRunning ? t("gala.messageWall.reviewSaved") : undefined

  // The lock is tested here as well as on the buttons, because submitting from the pass field
  // doesn't go through a button.
  function ask(decision?: Decision): void {
    if (isLocked) return
    trackMessagePress(decision ? PRESSES[decision.status] : "review_load")
    run(decision)
  }

  return (
    <GalaCard testID="gala-message-review">
      <SectionHead title={t("gala.messageWall.reviewTitle")} />
      <GalaCopy variant="small" tone="dim">
        {t("gala.messageWall.reviewSub")}
      </GalaCopy>
      {!preview && (
        <>
          <HostPassField
            hostPass={hostPass}
            label={t("gala.messageWall.reviewPassA11y")}
            placeholder={t("gala.messageWall.reviewPass")}
            onSubmit={ask}
          />
          <GalaBtn
            tone="solid"
            label={t(isRunning ? "gala.messageWall.reviewLoading" : "gala.messageWall.reviewLoad")}
            a11y={t("gala.messageWall.reviewLoadA11y")}
            disabled={isLocked}
            onPress={() => ask()}
          />
        </>
      )}
      <MessageNotice text={failure ?? saved} isFailure={!!failure} />
      {messages.length > 0 && (
        <>
          <GalaCopy variant="meta" tone="blue">
            {t("gala.messageWall.reviewCount", { n: pending.length, all: messages.length })}
          </GalaCopy>
          {preview && <SampleTag />}
          <View role="list" style={styles.list}>
            <Rows items={messages} keyOf={messageStage}>
              {(message) => (
                <MessageEntry message={message} forHost>
                  {ownValue(OPEN_DECISIONS, message.status)?.map((status) => (
                    <GalaPillButton
                      key={status}
                      tone={status === "approved" ? "outline" : "danger"}
                      size="small"
                      label={t(`gala.messageWall.${PRESSES[status]}`)}
                      disabled={isLocked}
                      onPress={() => ask({ messageId: message.id, status })}
                    />
                  ))}
                </MessageEntry>
              )}
            </Rows>
          </View>
        </>
      )}
    </GalaCard>
  )
}

const styles = StyleSheet.create({ list: { gap: 8 } })
