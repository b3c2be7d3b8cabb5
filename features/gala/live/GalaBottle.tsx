/*
 * Draws the bottle panel and decides what a guest may do on it: a member with a ticket gets the
 * composer and, once opened, the inbox, while others get a line on what they lack. The state of
 * the sea and its inbox comes from one hook, and the writes hook works on that same state, so a
 * send, a notice and the inbox stay in step. The question lives in the writes hook, because the
 * composer edits it and the stage sends it.
 */
import { Image, StyleSheet } from "react-native"
import type { BottleInbox } from "@/features/letters/bottleLetters"
import { LETTER_LIMITS } from "@/features/letters/letterLimits"
import { useText } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { InSight } from "../look/InSight"
import { PanelLead } from "../look/PanelLead"
import { Wrap } from "../look/Wrap"
import { BottleComposer } from "./bottle/BottleComposer"
import { BottleInboxSection } from "./bottle/BottleInboxSection"
import { BottleSeaStage } from "./bottle/BottleSeaStage"
import { bottleTable } from "./bottle/bottleTexts"
import { MiniButton } from "./bottle/MiniButton"
import { useBottleSea } from "./bottle/useBottleSea"
import { useBottleWrites } from "./bottle/useBottleWrites"

/**
 * The bundler resolves this path when it builds, so it has to be a literal string.
 */
const ATLAS = require("@/assets/gala/bottle-atlas.webp")
const WIDE_FROM = 720
/**
 * The literal types let each name be checked as part of a text key below.
 */
const STARTERS = ["starterChoice", "starterReconnect", "starterBetter", "starterExchange"] as const

type GalaBottleProps = {
  authed?: boolean
  hasTicket?: boolean
  /**
   * The sign-in button is shown to a visitor even without this handler, and a press then does
   * nothing.
   */
  onSignIn?: () => void
  onOpenDm?: (dmId: string) => void
  /** A sample to try the steps on: with it the panel asks the service nothing. */
  previewInbox?: BottleInbox
}

/** One anonymous question drifts to one other guest, whose answer reveals both. */
export function GalaBottle({
  authed = false,
  hasTicket = false,
  onSignIn,
  onOpenDm,
  previewInbox,
}: GalaBottleProps) {
  const t = useText(bottleTable)
  // A width of 719 is compact, and 720 is not.
  const compact = useResponsiveWidth() < WIDE_FROM
  // A ticket without a session is not enough: that guest is asked to sign in, and a member without
  // a ticket is told of the ticket and gets no button.
  const isAboard = authed && hasTicket
  const sea = useBottleSea(isAboard, previewInbox)
  const writes = useBottleWrites(sea, { isSample: !!previewInbox, onOpenDm })

  const { question } = writes
  // Compared with the question exactly when it is sent. A starter with one character changed, or a
  // space added, therefore goes out as the guest's own text.
  const starters = STARTERS.map((name) => t(`gala.bottle.${name}`))
  // Spaces at the ends don't count: three characters with a space on either side have length 3
  // here, not 5. The question itself is handed on untrimmed.
  const isLongEnough = question.trim().length >= LETTER_LIMITS.leastLetter
  // The picture comes first so that the rest is painted over it. With a sample the stage is not
  // interactive, though the composer and the inbox still work. A notice doesn't depend on being
  // aboard, while the inbox needs both that and having been opened.
  return (
    <GalaCard>
      <Image aria-hidden source={ATLAS} resizeMode="cover" style={styles.atlas} />
      <PanelLead
        eyebrow="00 / MESSAGE IN A BOTTLE"
        title={t("gala.bottle.title")}
        lead={t("gala.bottle.sub")}
      />
      <BottleSeaStage
        compact={compact}
        motion={sea.motion}
        interactive={isAboard && !previewInbox}
        canSend={isLongEnough && !writes.isBusy}
        onSend={() => writes.send({ text: question, isStarter: starters.includes(question) })}
        onCatch={sea.openInbox}
      />
      {isAboard ? (
        <BottleComposer
          starters={starters}
          question={question}
          isLongEnough={isLongEnough}
          onChange={writes.setQuestion}
        />
      ) : (
        <Wrap>
          <GalaCopy>{t(authed ? "gala.bottle.needTicket" : "gala.bottle.needLogin")}</GalaCopy>
          {!authed && (
            <MiniButton
              action="signin"
              tone="solid"
              label={t("gala.bottle.signIn")}
              onPress={() => onSignIn?.()}
            />
          )}
        </Wrap>
      )}
      {sea.notice && (
        <InSight failure={sea.notice.isError ? sea.notice.text : undefined} occasion={sea.notice}>
          <GalaCopy
            role={sea.notice.isError ? "alert" : "status"}
            variant="small"
            bold
            tone={sea.notice.isError ? "red" : "blue"}
          >
            {sea.notice.text}
          </GalaCopy>
        </InSight>
      )}
      {isAboard && sea.isInboxShown && <BottleInboxSection sea={sea} writes={writes} onOpenDm={onOpenDm} />}
    </GalaCard>
  )
}

const styles = StyleSheet.create({
  /** Veiled by the card's own paper, so that small texts can be read on it. */
  atlas: { ...StyleSheet.absoluteFill, width: "100%", height: "100%", opacity: 0.4 },
})
