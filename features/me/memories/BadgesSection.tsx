/*
 * Shows the first few shared memories as cells, each with its month and kind, the other person's
 * name, and the place and occasion. With none yet, a single entry takes their place and puts a
 * prepared question to the captain when pressed. A read without data is left to `MissingEntry`.
 */
import { StyleSheet } from "react-native"
import { badgeKindLabel } from "@/core/badgeLabels"
import { fmtYM } from "@/core/localTime"
import { badgesQuery, type SharedMemoryBadge } from "@/core/queries/badges"
import { askCaptain } from "@/shell/askCaptain"
import { openProfile } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { joinSetFacts } from "../dossier/identity"
import { useTabQuery } from "../home/useTabQuery"
import { Entry, MeSection, MissingEntry } from "../parts/MeSection"
import { useMeText } from "../parts/useMeText"

/**
 * Of nine badges the first six show, in the order they were delivered; the other three leave no
 * trace on screen.
 */
const MOST_SHOWN = 6

const TEXTS = { failed: ["共同回忆没加载出来", "Shared memories didn't load"] } as const

export function BadgesSection() {
  const t = useMeText()
  const own = useOwnTexts(TEXTS)
  const read = useTabQuery(badgesQuery())
  // Stays undefined until there is data, which is kept apart from an empty list: undefined leads
  // to `MissingEntry`, an empty list to the invitation to ask.
  const badges = read.data?.items.slice(0, MOST_SHOWN)
  return (
    <MeSection title={t("section_badges")}>
      {!badges && <MissingEntry read={read} failed={own.failed} />}
      {badges?.length === 0 && (
        <Entry onPress={() => askCaptain(t("badges_seed_how"), { card: "badges" })}>
          <Text variant="body" tone="soft">
            {t("badges_empty")}
          </Text>
          <Text variant="meta" tone="brass">
            {t("badges_empty_hint")}
          </Text>
        </Entry>
      )}
      {badges?.map((badge) => (
        <BadgeCell key={badge.id} badge={badge} />
      ))}
    </MeSection>
  )
}

function BadgeCell({ badge }: { badge: SharedMemoryBadge }) {
  const t = useMeText()
  // Without a `peerUserId` there is no profile to open, so the cell gets no press handler.
  const { peerUserId, createdAt, kind } = badge
  const setting = joinSetFacts(badge.place, badge.occasion)
  return (
    <Entry
      onPress={peerUserId ? () => openProfile(peerUserId, { from: "me" }) : undefined}
      style={styles.cell}
    >
      <Text variant="meta" tone="brass">
        {joinSetFacts(fmtYM(createdAt), badgeKindLabel(kind))}
      </Text>
      <Text variant="heading" numberOfLines={1}>
        {badge.peerName || t("badge_peer_fallback")}
      </Text>
      {!!setting && (
        <Text variant="caption" tone="dim" numberOfLines={1}>
          {setting}
        </Text>
      )}
    </Entry>
  )
}

/**
 * Half the width puts two cells in a row, and growing lets a cell that is alone in its row fill
 * it.
 */
const styles = StyleSheet.create({ cell: { width: "50%", flexGrow: 1, gap: 2 } })
