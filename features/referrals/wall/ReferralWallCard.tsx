import { StyleSheet, View } from "react-native"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { CardButtons } from "../cards/CardButtons"
import { CARD_TEXTS } from "../cards/cardTexts"
import { KindChip } from "../cards/KindChip"
import { Publisher } from "../cards/Publisher"
import { ReferralCard, stripOf } from "../cards/ReferralCard"
import { ReferralMedia } from "../cards/ReferralMedia"
import { ReportActions } from "../cards/ReportActions"
import type { PostCardProps } from "../cards/useReferralCardActions"
import { referralDate } from "../record/presentation"
import { normalizeReferralImageUrls } from "../rules/imageUrls"

const TEXTS = {
  ...CARD_TEXTS,
  noNote: [
    "发布者暂未补充岗位说明，可查看详情后私信询问 JD 和内推方式。",
    "No description yet. Open the post and ask about the job and how to be referred.",
  ],
  openPictures: ["查看发布图片和详情", "View the pictures and details"],
  openJob: [
    (company: string) => `查看 ${company} 岗位详情`,
    (company: string) => `View the job at ${company}`,
  ],
  publisher: ["发布者", "Publisher"],
  reachable: ["他人可私信", "Open to messages"],
} as const

type ReferralWallCardProps = PostCardProps & { minHeight: number; mediaHeight: number; onOpen: () => void }

export function ReferralWallCard({
  referral,
  actions,
  minHeight,
  mediaHeight,
  onOpen,
}: ReferralWallCardProps) {
  const t = useOwnTexts(TEXTS)
  const now = useNow()
  const { id, company, note, isMine, at, imageUrls, imageUrl } = referral
  const hasPictures = normalizeReferralImageUrls(imageUrls, imageUrl).length > 0
  return (
    <ReferralCard testID={`referral-wall-card-${id}`} strip={stripOf(referral)} style={{ minHeight }}>
      <View style={styles.head}>
        <KindChip referral={referral} />
        {isMine && <Tag label={t.mine} />}
        <Text variant="meta" tone="dim" style={styles.date}>
          {referralDate(at, now)}
        </Text>
      </View>
      <View style={styles.words}>
        <Text role="heading" variant="title" numberOfLines={1}>
          {company}
        </Text>
        <Text variant="small" tone={note ? "soft" : "dim"} numberOfLines={2} style={styles.note}>
          {note || t.noNote}
        </Text>
      </View>
      <ReferralMedia
        referral={referral}
        variant="card"
        size={{ height: mediaHeight }}
        label={hasPictures ? t.openPictures : t.openJob(company)}
        onPress={onOpen}
      />
      <Publisher referral={referral}>
        <Text variant="meta" tone="dim">
          {t.publisher}
        </Text>
      </Publisher>
      <CardButtons
        referral={referral}
        actions={actions}
        source="wall_card"
        company={company}
        openLabel={t.details}
        onOpen={onOpen}
        ownBadge={<Tag tone="success" label={t.reachable} />}
      />
      <ReportActions referral={referral} place="wall-card" />
    </ReferralCard>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: "row", alignItems: "center", gap: 6, minHeight: 26 },
  date: { marginLeft: "auto" },
  words: { gap: 2 },
  // Two lines also for a short note, so that the pictures of a row stand level.
  note: { minHeight: 40 },
})
