/*
 * Reads the settled shouts and shows them as muted cards under a short heading. Shouts the member
 * has hidden are filtered out first, and if none remain the whole strip disappears, heading
 * included. Each card takes its emoji and label from the same helpers as the live shout cards.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { shoutsQuery } from "@/core/queries/shouts"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { useIsHidden } from "@/ui/hiddenItems"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { shoutCardEmoji, shoutCardLabel } from "../record/shoutCard"
import { ChannelCard } from "./ChannelCard"
import { ReportLine } from "./ReportLine"

const TEXTS = {
  line: [
    "最近有人接住 —— 这里真的有人在互相搭把手",
    "Recently caught — people here really do help each other",
  ],
  done: ["已办成", "Completed"],
  caught: ["已接住", "Caught"],
} as const

/** Shows that shouts do get caught, while nobody is shouting. */
export function SettledStrip() {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const { user } = useAuth()
  const isHidden = useIsHidden()
  const shouts = useQuery(shoutsQuery("settled")).data?.items.filter(({ id }) => !isHidden("shout", id))
  // Covers both a read without data and a list left empty by the filter. The return has to stay
  // below the hooks, because React needs the same hooks on every render.
  if (!shouts?.length) return null
  // The age counts from when the shout was claimed, or from its creation if that is missing. Any
  // status other than done reads as caught. Without a signed-in user the id is undefined, so a
  // shout that has an author gets the report line.
  return (
    <View style={styles.strip}>
      <View>
        <Text variant="kicker" tone="brass">
          RECENTLY CAUGHT
        </Text>
        <Text role="heading" variant="small" tone="soft">
          {t.line}
        </Text>
      </View>
      {shouts.map((shout) => (
        <ChannelCard
          key={shout.id}
          testID={`settled-${shout.id}`}
          look="muted"
          emoji={shoutCardEmoji(shout)}
          label={shoutCardLabel(shout, language)}
          status={shout.status === "done" ? t.done : t.caught}
          time={shout.claimedAt || shout.createdAt}
        >
          <Text variant="body" tone="dim" numberOfLines={2}>
            {shout.body}
          </Text>
          {shout.authorId !== user?.id && <ReportLine type="shout" id={shout.id} />}
        </ChannelCard>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ strip: { gap: 10, marginTop: 22 } })
