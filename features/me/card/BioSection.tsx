/*
 * Shows the member's bio, or an invitation to write one, as an entry that opens the card editor.
 * hasBio picks between the two: a filled bio appears in serif type with an edit hint beneath it, a
 * missing one as a dim line with an arrow.
 */
import { StyleSheet } from "react-native"
import type { ProfileView } from "@/core/queries/ownProfile"
import { FONT } from "@/ui/fonts"
import { Text } from "@/ui/Text"
import { Arrow, ENTRY_STYLES, Entry, MeSection } from "../parts/MeSection"
import { useMeText } from "../parts/useMeText"
import { hasBio } from "./cardReadiness"
import { openCardEditorAt } from "./openCardEditor"

/**
 * Both entries share this handler, so filled or empty, a press leads to the bio part of the
 * editor.
 */
const editBio = () => openCardEditorAt("bio")

export function BioSection({ profile }: { profile: ProfileView }) {
  const t = useMeText()
  return (
    <MeSection title={t("section_bio")}>
      {hasBio(profile) ? (
        <Entry onPress={editBio}>
          <Text variant="reading" style={styles.bio}>
            {profile.bio}
          </Text>
          <Text variant="meta" tone="brass">
            {t("bio_edit_hint")}
          </Text>
        </Entry>
      ) : (
        <Entry onPress={editBio} style={ENTRY_STYLES.row}>
          <Text variant="body" tone="dim" style={[ENTRY_STYLES.texts, ENTRY_STYLES.blank]}>
            {t("bio_empty")}
          </Text>
          <Arrow sign={t("bio_arrow")} />
        </Entry>
      )}
    </MeSection>
  )
}

const styles = StyleSheet.create({ bio: { fontFamily: FONT.serif, lineHeight: 26 } })
