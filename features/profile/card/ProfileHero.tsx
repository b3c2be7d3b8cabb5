/*
 * Draws the dark panel that opens a profile: the avatar, the name with its school and title marks,
 * and up to three lines of facts. The profile's tone decides whether the viewer is looking at
 * themselves, which adds the email line and the button to the bio editor.
 */
import { StyleSheet, View } from "react-native"
import type { ProfileView } from "@/core/queries/ownProfile"
import { displayEmail } from "@/core/session/displayEmail"
import { joinFacts } from "@/core/textLine"
import { Button } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { MARITIME, SCHOOL_TONE } from "@/ui/palette"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { filledTag, Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { AvatarTile } from "./AvatarTile"

/** Who the member is: avatar, name with its marks, school and work. */
export function ProfileHero({ profile }: { profile: ProfileView }) {
  const { name, school, grade, city, role, company, title } = profile
  const isOwn = profile.tone === "self"
  // Blank entries are filtered out below, so a missing fact leaves no empty line. Role and company
  // are joined after dropping what is empty: with one of them missing, the @ goes too.
  const lines = [
    joinFacts(school, grade, city),
    [role, company].filter(Boolean).join(" @ "),
    isOwn ? displayEmail(profile.email) : "",
  ]
  return (
    <DarkGoldPanel contentStyle={styles.panel}>
      <View style={styles.person}>
        <AvatarTile profile={profile} />
        <View style={styles.words}>
          <View style={styles.nameLine}>
            <Text role="heading" variant="title" tone="onDark" style={styles.name}>
              {name}
            </Text>
            <SchoolBadge school={school} />
            {!!title?.pinText && <TitlePin {...title} />}
          </View>
          {lines.filter(Boolean).map((line) => (
            <Text key={line} variant="small" tone="onDarkDim">
              {line}
            </Text>
          ))}
        </View>
      </View>
      {isOwn && <Button label="✏️ 编辑自我介绍 ›" look="onDark" onPress={() => openPage("/bio-edit")} />}
    </DarkGoldPanel>
  )
}

function SchoolBadge({ school }: { school: string }) {
  // The badge depends on the school having an entry in SCHOOL_TONE, which also supplies its fill.
  // A school that isn't listed there, or an empty one, gets no badge.
  const backgroundColor = SCHOOL_TONE.get(school)
  if (!backgroundColor) return null
  return (
    <Tag
      bold
      label={`✓ ${school}认证`}
      description={`${school}认证`}
      tone={{ ...filledTag(backgroundColor), border: MARITIME.frameOnDark }}
    />
  )
}

/**
 * The current title stands out by a flag, bold type and light brass; others use the plain gold
 * tone. The description puts the word for title in front, since the pin's text alone wouldn't tell
 * a screen reader what it is.
 */
function TitlePin({ pinText, isCurrent }: { pinText: string; isCurrent: boolean }) {
  return (
    <Tag
      bold={isCurrent}
      label={isCurrent ? `⚑ ${pinText}` : pinText}
      description={`头衔 ${pinText}`}
      tone={isCurrent ? { color: MARITIME.brassLight, border: MARITIME.brassLight } : "gold"}
    />
  )
}

/**
 * The name line wraps, so marks that don't fit move below the name, and a long name may shrink
 * instead of pushing past the edge.
 */
const styles = StyleSheet.create({
  panel: { gap: 16, padding: 20 },
  person: { flexDirection: "row", alignItems: "flex-start", gap: 16 },
  words: { flex: 1, gap: 2 },
  nameLine: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 6, marginBottom: 4 },
  name: { flexShrink: 1, marginRight: 2, fontSize: 23, lineHeight: 30 },
})
