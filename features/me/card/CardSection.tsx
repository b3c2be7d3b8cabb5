/*
 * Shows the member's card as a list of entries: work, tags and sharing. The section hands the
 * profile on once it has data; until then MissingEntry takes the read and the failure text. The
 * two field entries open the card editor when pressed.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import type { ProfileView } from "@/core/queries/ownProfile"
import { ChipRow } from "@/ui/ChipRow"
import type { Read } from "@/ui/Loaded"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { joinSetFacts } from "../dossier/identity"
import { Arrow, ENTRY_STYLES, Entry, MeSection, MissingEntry } from "../parts/MeSection"
import { useMeText } from "../parts/useMeText"
import { openCardEditor } from "./openCardEditor"
import { ShareCardEntry } from "./ShareCardEntry"

const TEXTS = { failed: ["名片没加载出来 · 资料都还在", "Your card didn't load · nothing is lost"] } as const

export function CardSection({ read }: { read: Read<ProfileView> }) {
  const t = useMeText()
  const own = useOwnTexts(TEXTS)
  // Data is asked for first, so entries already there stay on screen whatever else the read
  // reports.
  return (
    <MeSection title={t("section_profile")}>
      {read.data ? <CardEntries profile={read.data} /> : <MissingEntry read={read} failed={own.failed} />}
    </MeSection>
  )
}

function CardEntries({ profile }: { profile: ProfileView }) {
  const t = useMeText()
  const work = joinSetFacts(profile.role, profile.company)
  // Tags pass through a Set because each one is also its React key: "a, b, a" becomes "a, b" and
  // no key occurs twice.
  return (
    <>
      <FieldEntry label={t("company_role_label")} blank={t("company_role_empty")}>
        {!!work && <Text variant="heading">{work}</Text>}
      </FieldEntry>
      <FieldEntry label={t("tags_label")} blank={t("tags_empty")}>
        {profile.tags.length > 0 && (
          <ChipRow style={styles.tags}>
            {[...new Set(profile.tags)].map((tag) => (
              <Tag key={tag} label={tag} />
            ))}
          </ChipRow>
        )}
      </FieldEntry>
      <ShareCardEntry profile={profile} />
    </>
  )
}

/**
 * Callers pass a falsy child when the field is empty, and the blank text then takes its place. An
 * element counts as filled even if it draws nothing, so the check for emptiness belongs to the
 * caller.
 */
function FieldEntry({ label, blank, children }: { label: string; blank: string; children: ReactNode }) {
  return (
    <Entry onPress={openCardEditor} style={ENTRY_STYLES.row}>
      <View style={ENTRY_STYLES.texts}>
        <Text variant="meta" tone="dim">
          {label}
        </Text>
        {children || (
          <Text variant="body" tone="dim" style={ENTRY_STYLES.blank}>
            {blank}
          </Text>
        )}
      </View>
      <Arrow sign="→" />
    </Entry>
  )
}

const styles = StyleSheet.create({ tags: { gap: 6, marginTop: 3 } })
