/*
 * Draws one canteen of the list, from its facts and a member's tip to its reviews and the two
 * actions at the bottom. The card keeps no state: whether it is a usual spot, what the reviews say
 * and whether it flashes all come in as props, and presses go back up with the item, or with its
 * name for the map. The meal invitation is the exception, as the card opens that itself.
 */
import type { Ref } from "react"
import { StyleSheet, View } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { joinFacts } from "@/core/textLine"
import { openPartnerInvite } from "@/features/partners/openPartnerInvite"
import { useIsHidden } from "@/ui/hiddenItems"
import { MARITIME, maritimeShadow, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { GuideButton } from "../../guide/GuideButton"
import { GuidePanel } from "../../guide/GuidePanel"
import { useGuide } from "../../guide/useGuide"
import type { NumberedSpot, SpotItem } from "../list/spotList"
import type { UsualSpotState } from "../list/useUsualSpots"
import type { SpotReviewSummary } from "../spotRecords"
import { Remark } from "./Remark"
import { ReviewBox } from "./ReviewBox"
import { SpotFacts } from "./SpotFacts"
import { SpotHead } from "./SpotHead"

/**
 * For members only; a visitor's button has a label of its own. While `saving`, the button is also
 * disabled, so a second tap can't start another request.
 */
const USUAL_SPOT_LABEL = { none: "加入我的常去", saving: "正在加入…", saved: "✓ 已加入 · 点此移出" }

function startMeetup({ campus, name, location, bestFor }: SpotItem): void {
  // With neither a location nor a recommendation the joined text is empty, and the invite then
  // gets no detail instead of a blank one.
  const detail = joinFacts(location, bestFor) || undefined
  openPartnerInvite({ scene: "food", campus, place: name, detail })
}

type SpotCardProps = {
  ref?: Ref<View>
  item: NumberedSpot
  usual: UsualSpotState
  /**
   * Handed on as it is, since `ReviewBox` tells `null` from `undefined`.
   */
  reviewSummary: SpotReviewSummary | null | undefined
  /** The service has told how many go there, so that a count of 0 means nobody. */
  isCounted: boolean
  hasMyReview: boolean
  /** Its pin has just been tapped. */
  isFlashed: boolean
  /**
   * The same call serves adding, removing and a visitor's tap; the card doesn't say which is
   * meant, so the receiver must know.
   */
  onRecord: (item: SpotItem) => void
  onOpenReview: (item: SpotItem) => void
  onShowOnMap: (name: string) => void
}

export function SpotCard({
  ref,
  item,
  usual,
  reviewSummary,
  isCounted,
  hasMyReview,
  isFlashed,
  onRecord,
  onOpenReview,
  onShowOnMap,
}: SpotCardProps) {
  const { accent, wide } = useGuide()
  const { isSignedIn } = useAuth()
  const { name, blurb, count } = item
  const isHidden = useIsHidden()
  // The first tip that isn't hidden, so a reported one gives way to the next. Without a blurb, its
  // text becomes the line in the head and `Remark` gets no speaker, which leaves only the report
  // action there. With a blurb, the head shows that and `Remark` prints the tip in full.
  const tip = item.tips.find(({ id }) => !isHidden("spot_tip", id))
  const noRegulars = isCounted
    ? "暂无公开常去记录，也可以先发起邀约。"
    : "常去记录尚未读到，也可以先发起邀约。"
  // Shared by the disc in the corner and the button of a saved spot, so both follow the guide's
  // accent.
  const tint = { backgroundColor: withAlpha(accent, 0.05) }
  return (
    <GuidePanel
      ref={ref}
      id={`spot-${encodeURIComponent(name)}`}
      style={[styles.card, wide && styles.tall, isFlashed && maritimeShadow(0.35)]}
    >
      <View aria-hidden style={[styles.ground, isFlashed && { borderWidth: 2, borderColor: accent }]}>
        <View style={[styles.stripe, { backgroundColor: accent }]} />
        <View style={[styles.disc, tint]} />
      </View>
      <SpotHead
        item={item}
        line={blurb ?? (tip && `「${tip.text}」`)}
        onShowOnMap={() => onShowOnMap(name)}
      />
      <SpotFacts item={item} />
      {tip && <Remark key={tip.id} type="spot_tip" remark={tip} speaker={blurb && "常去的人说"} />}
      <ReviewBox
        name={name}
        summary={reviewSummary}
        hasMyReview={hasMyReview}
        onOpenReview={() => onOpenReview(item)}
      />
      <Text variant="caption" tone="dim" style={styles.regulars}>
        {count > 0 ? `${count} 人留下常去记录，可作为匹配线索。` : noRegulars}
      </Text>
      <View style={[styles.actions, wide && styles.sideBySide]}>
        <GuideButton
          size="regular"
          label="在这里发起约饭 →"
          description={`发起去 ${name} 的邀约`}
          onPress={() => startMeetup(item)}
          style={wide && styles.action}
        />
        <GuideButton
          size="regular"
          look="outline"
          label={isSignedIn ? USUAL_SPOT_LABEL[usual] : "登录后加入常去"}
          description={`${usual === "saved" ? "移出常去" : "我也常去"} ${name}`}
          disabled={usual === "saving"}
          onPress={() => onRecord(item)}
          style={[wide && styles.action, usual === "saved" && tint]}
        />
      </View>
    </GuidePanel>
  )
}

/**
 * In a card taller than its content, the automatic margin of `regulars` takes up the spare height
 * and pushes the count and the buttons to the bottom edge. The wider left padding of the card
 * keeps its text clear of the stripe.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, gap: 12, paddingLeft: 20 },
  tall: { minHeight: 590 },
  // The flash is drawn here, so that it moves nothing on the card.
  ground: { ...StyleSheet.absoluteFill, borderRadius: 15, overflow: "hidden", pointerEvents: "none" },
  stripe: { width: 4, height: "100%" },
  disc: { position: "absolute", top: -46, right: -40, width: 140, height: 140, borderRadius: 70 },
  regulars: { marginTop: "auto", paddingTop: 10, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
  actions: { gap: 8 },
  sideBySide: { flexDirection: "row" },
  action: { flex: 1 },
})
