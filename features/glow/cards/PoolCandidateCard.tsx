/*
 * Lays out one anonymous candidate: score and portrait, the reason to ask, and the button that
 * lights them. describePoolCandidate turns the candidate into texts, the model's thresholds pick
 * the accents, and the light fields pass through untouched to LightButton. Narrow and wide cards
 * share one tree and differ in the style sheet chosen, the pill tones and the closing line.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { type GlowPoolCandidate, glowSchoolColor, isHighMatch } from "../model/candidate"
import { describePoolCandidate } from "../model/candidateStory"
import { portraitPercent } from "../model/tiers"
import { CandidateFrame } from "./CandidateFrame"
import { ArchetypePills, PillLine, SchoolChip } from "./GlowPill"
import { LightButton, type LightState } from "./LightButton"
import { MatchScorePanel } from "./MatchScorePanel"

type PoolCandidateCardProps = LightState & {
  candidate: GlowPoolCandidate
  /** The member's own. */
  doneTestCount: number
  wide: boolean
  /**
   * LightButton calls back without arguments, so the card adds its own candidate to the call.
   */
  onGlow: (candidate: GlowPoolCandidate) => void
}

/**
 * Whatever is not named here ends up in light and is spread onto LightButton. A new prop of the
 * card has to be taken out by name, or it would travel along.
 */
export function PoolCandidateCard({
  candidate,
  doneTestCount,
  wide,
  onGlow,
  ...light
}: PoolCandidateCardProps) {
  const { school, archetypes, matchedCount, dimCount } = candidate
  // Worked out again on each render; this is cheap and steady, as the texts depend on the
  // candidate's fields alone.
  const story = describePoolCandidate(candidate)
  // Two shared results are enough for the strong look, while the bar in MatchScorePanel turns red
  // only from five.
  const strong = isHighMatch(candidate)
  // Both sheets have the same four keys, so the blocks below need no branch for the layout.
  const layout = wide ? SIDE_BY_SIDE : STACKED
  return (
    <CandidateFrame accent={glowSchoolColor(school)} strong={strong} unlocked={light.unlocked}>
      <View style={layout.blocks}>
        <View style={layout.signature}>
          <MatchScorePanel candidate={candidate} level={story.level.label} wide={wide} />
          <View style={styles.texts}>
            <PillLine>
              <SchoolChip school={school} label={story.code} />
              <Text variant="meta" tone="dim">{`画像 ${portraitPercent(dimCount)}% · 匿名签名`}</Text>
            </PillLine>
            <Text variant="heading" numberOfLines={2}>{`最同频 · ${story.focusLine}`}</Text>
            <Text variant="caption" tone="soft">
              {story.reason}
            </Text>
            {archetypes.length > 0 && (
              <PillLine>
                <ArchetypePills
                  titles={archetypes}
                  tones={wide ? ["ink", "purple", "soft"] : ["ink", "purple"]}
                />
              </PillLine>
            )}
          </View>
        </View>
        <View style={layout.reason}>
          <Text variant="kicker" tone={strong ? "danger" : "brass"}>
            想了解 ta 的理由
          </Text>
          <Text variant="body" bold numberOfLines={2}>
            {story.headline}
          </Text>
          <Text variant="small" tone="dim" numberOfLines={2}>
            {doneTestCount === 0 ? "先测完画像，系统会帮你找到真正可聊的切口。" : story.opener}
          </Text>
        </View>
        <View style={layout.action}>
          <LightButton {...light} onGlow={() => onGlow(candidate)} />
        </View>
      </View>
      {!wide && (
        <Text variant="caption" tone="dim">
          {matchedCount > 0 ? story.matchLine : "先不揭面，只判断这张画像是不是让你想多问一句。"}
        </Text>
      )}
    </CandidateFrame>
  )
}

const BELOW_A_LINE = { paddingTop: 10, borderTopWidth: 1, borderTopColor: MARITIME.hairline }
/**
 * Without "as const" the "center" would widen to string and no longer fit justifyContent once
 * spread into a style sheet.
 */
const BESIDE_A_LINE = {
  justifyContent: "center",
  paddingLeft: 16,
  borderLeftWidth: 1,
  borderLeftColor: MARITIME.hairline,
} as const

/**
 * The later blocks carry the dividing line on their top edge, so a block moved to the front would
 * bring its line along.
 */
const STACKED = StyleSheet.create({
  blocks: { gap: 10 },
  signature: { flexDirection: "row", alignItems: "flex-start", gap: 12 },
  reason: { ...BELOW_A_LINE, gap: 3 },
  action: BELOW_A_LINE,
})

/**
 * The reason has a fixed width and the action takes what it needs; the signature gets the rest.
 */
const SIDE_BY_SIDE = StyleSheet.create({
  blocks: { flexDirection: "row", gap: 16, paddingHorizontal: 6 },
  signature: { flex: 1, flexDirection: "row", alignItems: "center", gap: 16 },
  reason: { ...BESIDE_A_LINE, gap: 3, width: 260 },
  action: BESIDE_A_LINE,
})

/**
 * Taking only the space left beside the score panel makes long texts wrap instead of pushing past
 * the card.
 */
const styles = StyleSheet.create({ texts: { flex: 1, gap: 6 } })
