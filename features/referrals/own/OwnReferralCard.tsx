/*
 * Draws a post or request from its owner's side, with its state, its text, an optional cover
 * picture and the actions of OwnCardActions below. Two flags derived from the referral, isRequest
 * and isTakenDown, decide nearly everything that varies: colours, tag, placeholder, picture and
 * fading. The texts come as language pairs through useOwnTexts, and the date is worked out against
 * the current time from useNow. The component keeps no state of its own and passes its props on
 * whole to the actions.
 */
import { StyleSheet, View } from "react-native"
import { Icon } from "@/ui/Icon"
import { MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { CompanyBrandMark } from "../brand/CompanyBrandMark"
import { ReferralCard } from "../cards/ReferralCard"
import { ReferralPicture } from "../cards/ReferralPicture"
import {
  KIND_ACCENTS,
  KIND_TEXTS,
  REQUEST_IS_UNSEEN,
  referralDate,
  WAITING_FOR_OFFER,
} from "../record/presentation"
import { normalizeReferralImageUrls } from "../rules/imageUrls"
import { ROOMY_WIDTH } from "../rules/layout"
import { OwnCardActions, type OwnCardProps } from "./OwnCardActions"

/**
 * The keys under noNote are the ones the placeholder expression in the card picks from, so a key
 * renamed here has to be renamed there too.
 */
const TEXTS = {
  kinds: KIND_TEXTS,
  open: ["进行中", "Open"],
  takenDown: ["已招满", "Filled"],
  ended: ["已结束", "Ended"],
  noNote: {
    seek: WAITING_FOR_OFFER,
    takenDown: ["已下架 · 其他校友不再看到这条内推。", "Taken down · other alumni no longer see it."],
    open: ["暂未补充岗位说明，可进入详情继续编辑。", "No description yet; open the post to add one."],
  },
  unseen: REQUEST_IS_UNSEEN,
} as const

/** One of the member's own posts or requests. */
export function OwnReferralCard(props: OwnCardProps) {
  const t = useOwnTexts(TEXTS)
  const isRoomy = useResponsiveWidth() >= ROOMY_WIDTH
  const now = useNow()
  // A post without a kind counts as an offer, which also keeps the lookups in KIND_ACCENTS and the
  // kind texts from missing.
  const { id, kind = "offer", status, company, note, createdAt, imageUrls, imageUrl } = props.referral
  const isRequest = kind === "seek"
  const isOpen = status === "open"
  // A closed request is not taken down in this sense: it keeps its accent and full opacity and is
  // tagged as ended, while a closed offer fades and is tagged as filled.
  const isTakenDown = !isOpen && !isRequest
  // Requests get an empty list, so cover is undefined and the picture box is left out. For other
  // kinds the first normalised address is the cover, and an empty result leaves the box out too.
  const [cover] = isRequest ? [] : normalizeReferralImageUrls(imageUrls, imageUrl)
  // Only ink stays readable on a faded card.
  const accent = isTakenDown ? MARITIME.ink : KIND_ACCENTS[kind]
  // Used for the closed tag, the date and the placeholder; a note the member wrote is in ink
  // whatever the state.
  const faint = isTakenDown ? "ink" : "dim"
  return (
    <ReferralCard
      testID={`referral-mine-${id}`}
      strip={KIND_ACCENTS[kind]}
      style={isTakenDown && styles.faded}
    >
      <View style={styles.line}>
        <Icon name={isRequest ? "search" : "briefcase"} color={accent} />
        <Text variant="small" bold style={{ color: accent }}>
          {t.kinds[kind]}
        </Text>
        {isOpen ? (
          <Tag tone="success" label={t.open} />
        ) : (
          <Tag tone={faint} label={isRequest ? t.ended : t.takenDown} />
        )}
        <Text variant="meta" tone={faint} style={styles.date}>
          {referralDate(createdAt, now)}
        </Text>
      </View>
      <View style={styles.line}>
        <View style={styles.words}>
          <Text role="heading" variant="title" numberOfLines={1}>
            {company}
          </Text>
          <Text variant="small" tone={note ? "ink" : faint} numberOfLines={3}>
            {note || t.noNote[isRequest ? "seek" : isOpen ? "open" : "takenDown"]}
          </Text>
        </View>
        {!!cover && (
          <View style={[styles.picture, isRoomy && styles.widePicture]}>
            <ReferralPicture
              url={cover}
              fallback={<CompanyBrandMark company={company} variant="thumbnail" />}
            />
          </View>
        )}
      </View>
      {isRequest && (
        <View style={styles.line}>
          <Icon name="lock-closed" size={14} color={MARITIME.dim} />
          <Text variant="caption" tone="dim" style={styles.words}>
            {t.unseen}
          </Text>
        </View>
      )}
      <OwnCardActions {...props} />
    </ReferralCard>
  )
}

/**
 * The widePicture style overrides just the size and keeps the border and clipping of picture, so
 * it must come after it in the style array.
 */
const styles = StyleSheet.create({
  faded: { opacity: 0.6 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  date: { marginLeft: "auto" },
  words: { flex: 1, gap: 2 },
  picture: {
    width: 66,
    height: 66,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: MARITIME.hairline,
    backgroundColor: MARITIME.surface,
    overflow: "hidden",
  },
  widePicture: { width: 92, height: 72 },
})
