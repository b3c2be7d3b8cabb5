/*
 * Shows a post's first picture in a tappable frame, with the company's mark ready as the fallback.
 * ReferralPicture chooses between the two, and draws the badge only along with a picture, so the
 * words about enlarging never lie on a mark.
 */
import { StyleSheet, type ViewStyle } from "react-native"
import { joinFacts } from "@/core/textLine"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { useOwnTexts } from "@/ui/texts/locale"
import { CompanyBrandMark, type MarkVariant } from "../brand/CompanyBrandMark"
import type { Referral } from "../record/referral"
import { normalizeReferralImageUrls } from "../rules/imageUrls"
import { PictureBadge } from "./PictureBadge"
import { ReferralPicture } from "./ReferralPicture"

const TEXTS = {
  posted: ["发布图片", "Picture"],
  count: [(n: number) => `${n} 张`, (n: number) => `${n} in all`],
  enlarge: ["点开看大图", "open to enlarge"],
} as const

type ReferralMediaProps = {
  referral: Referral
  /** Whose mark stands in for a picture. */
  company?: string
  variant: MarkVariant
  /**
   * Needed from the caller, because both the picture and the mark fill the frame and give it no
   * size of their own.
   */
  size: Pick<ViewStyle, "width" | "height">
  label: string
  onPress: () => void
}

/** A post's cover, or its company's mark; a tap opens the post. */
export function ReferralMedia({ referral, company, variant, size, label, onPress }: ReferralMediaProps) {
  const t = useOwnTexts(TEXTS)
  // Merges the list and the single address into one list. When it is empty, urls[0] is undefined
  // and the mark is shown; the badge gives a count only from two pictures up.
  const urls = normalizeReferralImageUrls(referral.imageUrls, referral.imageUrl)
  const mark = <CompanyBrandMark company={company ?? referral.company} variant={variant} />
  return (
    <Pressable aria-label={label} onPress={onPress} style={[styles.frame, size]}>
      <ReferralPicture url={urls[0]} fallback={mark}>
        {variant === "card" && (
          <PictureBadge label={joinFacts(t.posted, urls.length > 1 ? t.count(urls.length) : "", t.enlarge)} />
        )}
      </ReferralPicture>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  frame: {
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.hairline,
    backgroundColor: MARITIME.surface,
    overflow: "hidden",
  },
})
