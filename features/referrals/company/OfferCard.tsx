/*
 * Draws one referral post within a company's own list: publisher, note, picture, buttons and
 * reporting. The picture and the main button open the same post. For the member's own post the
 * button speaks of editing and a line below says whose it is. Everything else the buttons can do
 * comes from `actions`, which the parent shares among the cards.
 */
import { StyleSheet } from "react-native"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { CardButtons } from "../cards/CardButtons"
import { CARD_TEXTS } from "../cards/cardTexts"
import { KindChip } from "../cards/KindChip"
import { Publisher } from "../cards/Publisher"
import { ReferralCard, stripOf } from "../cards/ReferralCard"
import { ReferralMedia } from "../cards/ReferralMedia"
import { ReportActions } from "../cards/ReportActions"
import type { PostCardProps } from "../cards/useReferralCardActions"
import { openReferral } from "../record/openReferral"

/**
 * The shared card texts are spread first, so an entry here with the same name would win.
 * `details`, used for the button on other members' posts, comes from that shared set.
 */
const TEXTS = {
  ...CARD_TEXTS,
  noNote: [
    "发布者暂未补充岗位说明，可进入详情询问 JD 和内推方式。",
    "No description yet. Open the post to ask about the job and how to be referred.",
  ],
  media: ["查看岗位图片或公司标识", "View the job's picture or the company's mark"],
  thisCompany: ["这家公司", "company's"],
  edit: ["查看 / 编辑", "View / edit"],
  ownLine: ["我的发布 · 其他校友可从此私信你", "My post · other alumni can message you from here"],
} as const

/**
 * Kept outside the component so that each render passes the same object as `size`.
 */
const MEDIA = { height: 150 }

/** A post among those of its company, which begins with its publisher. */
export function OfferCard({ referral, actions, company }: PostCardProps & { company: string }) {
  const t = useOwnTexts(TEXTS)
  // An empty note is falsy, so the card then shows the `noNote` sentence in the dimmer tone; a
  // written note is shown in the soft one.
  const { id, note, isMine } = referral
  // One function for both places that open the post, so they can't come to lead to different ones.
  const open = () => openReferral(id)
  return (
    <ReferralCard testID={`referral-company-${id}`} strip={stripOf(referral)} style={styles.card}>
      <Publisher referral={referral} gradeFirst showsNumber>
        <KindChip referral={referral} />
      </Publisher>
      <Text variant="small" tone={note ? "soft" : "dim"} numberOfLines={2} style={styles.note}>
        {note || t.noNote}
      </Text>
      <ReferralMedia
        referral={referral}
        company={company}
        variant="card"
        size={MEDIA}
        label={t.media}
        onPress={open}
      />
      <CardButtons
        referral={referral}
        actions={actions}
        source="company"
        company={company || t.thisCompany}
        openLabel={isMine ? t.edit : t.details}
        onOpen={open}
      />
      {isMine && (
        <Text variant="caption" tone="success">
          {t.ownLine}
        </Text>
      )}
      <ReportActions referral={referral} place="company" />
    </ReferralCard>
  )
}

/**
 * The note keeps a height of 40 even when it is a single line, so the pictures of neighbouring
 * cards start at the same level.
 */
const styles = StyleSheet.create({ card: { minHeight: 346 }, note: { minHeight: 40 } })
