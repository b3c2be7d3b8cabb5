import { StyleSheet, View } from "react-native"
import { joinFacts } from "@/core/textLine"
import { Pressable } from "@/ui/Pressable"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { CARD_TEXTS } from "../cards/cardTexts"
import { IconButton } from "../cards/IconButton"
import { KindChip } from "../cards/KindChip"
import { ReferralCard } from "../cards/ReferralCard"
import { ReferralMedia } from "../cards/ReferralMedia"
import { ReportActions } from "../cards/ReportActions"
import type { PostCardProps } from "../cards/useReferralCardActions"
import { openReferralShare } from "../record/openReferral"

const TEXTS = {
  ...CARD_TEXTS,
  open: [
    (company: string) => `查看 ${company} 内推详情`,
    (company: string) => `View the ${company} referral`,
  ],
  introduces: [(company: string) => `帮 ${company} 牵线`, (company: string) => `Introduces to ${company}`],
  noNote: ["暂未补充岗位说明，可点开查看后询问", "No description yet; open it and ask"],
} as const

const THUMBNAIL = { width: 58, height: 58 }

/** A post of the wall as a line of a list. In a narrow window its buttons go below its words. */
export function WallRow({ referral, actions, onOpen }: PostCardProps & { onOpen: () => void }) {
  const t = useOwnTexts(TEXTS)
  const { id, kind, company, name, role, grade, note, isMine } = referral
  const standing = kind === "broker" ? [t.introduces(company)] : [company, role]
  return (
    <ReferralCard testID={`referral-wall-list-${id}`} style={styles.card}>
      <View style={styles.post}>
        <ReferralMedia
          referral={referral}
          variant="thumbnail"
          size={THUMBNAIL}
          label={t.open(company)}
          onPress={onOpen}
        />
        <Pressable onPress={onOpen} style={styles.words}>
          <View style={styles.line}>
            <Text variant="heading" numberOfLines={1} style={styles.company}>
              {company}
            </Text>
            <KindChip referral={referral} />
            {isMine && <Tag label={t.mine} />}
          </View>
          <Text variant="caption" tone="dim" numberOfLines={1}>
            {joinFacts(name, ...standing, grade)}
          </Text>
          <Text variant="small" tone={note ? "soft" : "dim"} numberOfLines={1}>
            {note || t.noNote}
          </Text>
        </Pressable>
      </View>
      <View style={styles.controls}>
        <View style={styles.line}>
          <IconButton icon="eye" label={t.details} onPress={onOpen} />
          <IconButton
            icon="image"
            label={t.shareOf(company)}
            onPress={() => openReferralShare(id, "wall_list")}
          />
          {!isMine && (
            <IconButton
              icon={actions.reachingId === id ? "hourglass" : "chatbubble"}
              label={t.reach}
              disabled={actions.reachingId !== undefined}
              onPress={() => actions.reach(referral, "wall_list")}
            />
          )}
        </View>
        <ReportActions referral={referral} place="wall-list" />
      </View>
    </ReferralCard>
  )
}

const styles = StyleSheet.create({
  card: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", padding: 12, paddingTop: 12 },
  post: { flexDirection: "row", alignItems: "center", gap: 12, flexGrow: 100, flexShrink: 1, flexBasis: 300 },
  words: { flex: 1, gap: 2 },
  line: { flexDirection: "row", alignItems: "center", gap: 6 },
  company: { flexShrink: 1 },
  controls: {
    flexDirection: "row-reverse",
    flexGrow: 1,
    alignItems: "center",
    justifyContent: "space-between",
    gap: 14,
  },
})
