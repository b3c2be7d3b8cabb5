/*
 * Draws the picture of the sea with a card of words, and below it the strip of the journey's
 * steps. `motion` comes from the caller and picks words, scene and step together from one table,
 * so the three cannot disagree. The only state is the measured width, from which the height of the
 * picture follows. The buttons merely call back: the stage does not change the motion itself.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { BottleMotionScene } from "@/features/letters/BottleMotionScene"
import { withAlpha } from "@/ui/palette"
import { useText } from "@/ui/texts/locale"
import { GalaCopy } from "../../look/GalaCopy"
import { CARD, GOLD_DIM } from "../../look/palette"
import { StepStrip } from "../../look/StepStrip"
import { Wrap } from "../../look/Wrap"
import { type GalaBottleMotion, galaBottleStageColumns } from "./bottleRules"
import { bottleTable } from "./bottleTexts"
import { MiniButton } from "./MiniButton"

/**
 * Width to height: a stage 320 wide gets a picture 180 high.
 */
const PICTURE_RATIO = 16 / 9
/**
 * Used until the first layout has reported a width.
 */
const FIRST_PICTURE_HEIGHT = 176

/**
 * `words` names two texts, the second with `Sub` added, so a new motion needs both. `step` runs
 * from 1 to 4 over the entries of JOURNEY. Idle and sending differ in their words alone.
 */
const MOTIONS = {
  idle: { words: "motionIdle", scene: "cast", step: 1 },
  sending: { words: "motionSending", scene: "cast", step: 1 },
  drifting: { words: "motionDrifting", scene: "cast", step: 2 },
  catching: { words: "motionCatching", scene: "catch", step: 2 },
  revealed: { words: "motionRevealed", scene: "catch", step: 3 },
  closed: { words: "motionClosed", scene: "catch", step: 4 },
} as const

/**
 * The order carries meaning: moving an entry changes what each `step` in MOTIONS points at.
 */
const JOURNEY = ["journeySend", "motionCatchShort", "journeyReply", "journeyKeep"] as const

type BottleSeaStageProps = {
  compact: boolean
  motion: GalaBottleMotion
  /**
   * False leaves out both buttons and keeps the picture, the words and the strip.
   */
  interactive: boolean
  /**
   * Not the only condition: the send button is also disabled while the motion is `sending`, so
   * that a second tap does not start another send.
   */
  canSend: boolean
  onSend: () => void
  onCatch: () => void
}

export function BottleSeaStage({
  compact,
  motion,
  interactive,
  canSend,
  onSend,
  onCatch,
}: BottleSeaStageProps) {
  const t = useText(bottleTable)
  const [width, setWidth] = useState(0)
  // A width of 0 means not measured yet, hence the fallback. After a layout of 640 the height is
  // 360.
  const pictureHeight = width ? width / PICTURE_RATIO : FIRST_PICTURE_HEIGHT
  const { words, scene, step } = MOTIONS[motion]
  // For `drifting` the keys are `gala.bottle.motionDrifting` and `gala.bottle.motionDriftingSub`.
  // The pair is both shown on the card and joined into the label of the group.
  const [label, sub] = [t(`gala.bottle.${words}`), t(`gala.bottle.${words}Sub`)]
  const isSending = motion === "sending"
  // In the compact form the image gets a fixed height and the scene the same top padding, which
  // leaves room for the picture above the card. Otherwise the height is only a minimum and the
  // card stands at the right within the scene. The layout handler ignores a width of 0, which
  // would bring back the fallback height, and rounds the rest, so that a tiny change in layout
  // seldom causes another render.
  return (
    <View role="group" aria-label={`${t("gala.bottle.seaA11y")}：${label}。${sub}`} style={styles.stage}>
      <BottleMotionScene
        mode={scene}
        compact={compact}
        imageStyle={compact && { height: pictureHeight }}
        style={[
          styles.scene,
          compact ? { paddingTop: pictureHeight } : [styles.wideScene, { minHeight: pictureHeight }],
        ]}
        onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setWidth(Math.round(layout.width))}
      >
        <View style={[styles.card, compact ? styles.compactCard : styles.wideCard]}>
          <Wrap style={styles.eyebrow}>
            <GalaCopy variant="kicker" tone="gold">
              {t("gala.bottle.motionEyebrow")}
            </GalaCopy>
            <GalaCopy variant="kicker" tone="dim">
              ONE · TO · ONE
            </GalaCopy>
          </Wrap>
          <GalaCopy variant="title" tone="deep">
            {label}
          </GalaCopy>
          <GalaCopy variant="small" tone="dim">
            {sub}
          </GalaCopy>
          {motion === "closed" && (
            <GalaCopy variant="caption" tone="blue" bold>
              {t("gala.bottle.closedProof")}
            </GalaCopy>
          )}
          {interactive && (
            <Wrap style={styles.buttons}>
              <MiniButton
                action="send"
                tone="solid"
                label={t(isSending ? "gala.bottle.sending" : "gala.bottle.send")}
                disabled={!canSend || isSending}
                onPress={onSend}
              />
              <MiniButton action="inbox" label={t("gala.bottle.inbox")} onPress={onCatch} />
            </Wrap>
          )}
        </View>
      </BottleMotionScene>
      <StepStrip
        label={t("gala.bottle.journeyA11y")}
        steps={JOURNEY.map((name) => t(`gala.bottle.${name}`))}
        current={step}
        columns={galaBottleStageColumns(compact)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  stage: { gap: 8 },
  scene: { borderRadius: 8 },
  wideScene: { alignItems: "flex-end", justifyContent: "center", padding: 24 },
  card: { gap: 6, padding: 16, borderWidth: 1, borderColor: GOLD_DIM },
  // A least height only: English and enlarged texts need more.
  compactCard: {
    minHeight: 196,
    justifyContent: "center",
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: CARD,
  },
  wideCard: { width: 340, borderRadius: 8, backgroundColor: withAlpha(CARD, 0.96) },
  eyebrow: { justifyContent: "space-between" },
  buttons: { marginTop: 6 },
})
