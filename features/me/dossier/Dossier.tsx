/*
 * Draws the member's identity panel: heading and buttons, avatar with name, school and email, then
 * the pins and the recent deeds. The identity is merged from account and profile, so the panel can
 * stand before the profile has arrived. The pins wait for the profile, while the deeds strip reads
 * its own data by user id. Pressing the avatar, the name or the edit button opens the card editor.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import type { ProfileView } from "@/core/queries/ownProfile"
import type { AuthUser } from "@/core/session/records"
import { Avatar, avatarRadius } from "@/ui/Avatar"
import { resolveAvatar } from "@/ui/avatarValue"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, SCHOOL_TONE, withAlpha } from "@/ui/palette"
import { InnerFrame } from "@/ui/panels/InnerFrame"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { localizedSchoolLabel } from "@/ui/person"
import { Text } from "@/ui/Text"
import { useLocale } from "@/ui/texts/locale"
import { openCardEditor } from "../card/openCardEditor"
import { useMeText } from "../parts/useMeText"
import { DeedsStrip } from "./DeedsStrip"
import { dossierIdentityOf, joinSetFacts } from "./identity"
import { NameLine } from "./NameLine"
import { OwnPins } from "./OwnPins"

/**
 * Also gives the radius of the frame inside the avatar, which is 4 less than the avatar's own, so
 * a new size carries through to both.
 */
const AVATAR_SIZE = 76

type DossierProps = {
  user: AuthUser
  profile: ProfileView | undefined
  /**
   * Undefined means that the count isn't known, which OwnPins keeps apart from a known 0.
   */
  inviteCount: number | undefined
  completedAssessments: number
  /**
   * Comes ready-made from the caller; the panel only gives it its place in the header.
   */
  refreshButton: ReactNode
}

/**
 * `figures` gathers whatever isn't named here, now the invite count and the completed assessments,
 * and hands it on to OwnPins. A new prop has to be named as well, or it goes there too.
 */
export function Dossier({ user, profile, refreshButton, ...figures }: DossierProps) {
  const t = useMeText()
  const [language] = useLocale()
  // Without a profile, an account that has no name goes by the part of its email before the "@",
  // and by "—" if that is empty.
  const { name, school, email } = dossierIdentityOf(user, profile)
  // Kept undefined for a school without a colour, because the fallbacks differ: the border takes
  // brass, the words brassDeep.
  const schoolTone = SCHOOL_TONE.get(school)
  const color = schoolTone ?? MARITIME.brassDeep
  // Unset parts drop out together with their separator, so a missing grade leaves school and city
  // with one dot between them. With nothing set this is "", and the line is left out.
  const facts = joinSetFacts(localizedSchoolLabel(school, language) ?? "", profile?.grade, profile?.city)

  // An empty email is drawn as a space, so that its line keeps its height.
  return (
    <PaperPanel
      style={[styles.panel, { borderColor: schoolTone ?? MARITIME.brass }]}
      contentStyle={styles.content}
    >
      <View testID="me-dossier" style={styles.header}>
        <Text role="heading" aria-level={1} variant="kicker" bold style={[styles.kicker, { color }]}>
          CREW DOSSIER · ME
        </Text>
        {refreshButton}
        <Pressable
          aria-label={t("a11y_edit_card")}
          hitSlop={8}
          onPress={openCardEditor}
          style={[styles.edit, { borderColor: withAlpha(color, 0.4) }]}
        >
          <Text variant="kicker" bold style={{ color }}>
            {t("edit_pencil")} EDIT
          </Text>
        </Pressable>
      </View>
      <View style={styles.person}>
        <Pressable aria-label={t("a11y_change_avatar")} onPress={openCardEditor}>
          <Avatar avatar={resolveAvatar(profile?.avatarUrl, name, school)} size={AVATAR_SIZE} />
          <InnerFrame radius={avatarRadius(AVATAR_SIZE) - 4} color={withAlpha(MARITIME.brassLight, 0.6)} />
        </Pressable>
        <View style={styles.words}>
          <NameLine
            name={name}
            school={school}
            alias={joinSetFacts(profile?.nickname, profile?.englishName)}
          />
          {!!facts && (
            <Text variant="meta" tone="soft">
              {facts}
            </Text>
          )}
          <Text variant="meta" tone="dim" numberOfLines={1}>
            {email || " "}
          </Text>
        </View>
      </View>
      {profile && <OwnPins profile={profile} {...figures} />}
      <DeedsStrip userId={user.id} />
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  // Fills the room that is kept for what is still being read.
  panel: { flexGrow: 1 },
  content: { gap: 14, paddingHorizontal: 18, paddingVertical: 18 },
  header: { flexDirection: "row", alignItems: "center", gap: 10 },
  kicker: { flex: 1 },
  edit: {
    minHeight: 30,
    justifyContent: "center",
    paddingHorizontal: 11,
    borderWidth: 1,
    borderRadius: 15,
    backgroundColor: MARITIME.veil,
  },
  person: { flexDirection: "row", alignItems: "center", gap: 14 },
  words: { flex: 1, gap: 1 },
})
