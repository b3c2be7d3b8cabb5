/*
 * Lays out the settings page as a column of labelled sections under a bar with a way back. The
 * screen itself reads only the language and the signed-in user; the rows take care of their own
 * state and writes. Whatever needs an account gets the user or its id as a prop from here, so
 * those rows need no check of their own.
 */
import Constants from "expo-constants"
import { Platform, StyleSheet, View } from "react-native"
import { useUser } from "@/core/session/InviteAuthProvider"
import { BackHeader } from "@/ui/headers/BackHeader"
import { Notice } from "@/ui/Notice"
import { openPage } from "@/ui/navigation"
import { SERVICE_PAGES } from "@/ui/openServicePage"
import { Page, PageScroll } from "@/ui/Page"
import { Text } from "@/ui/Text"
import { settingsTexts } from "@/ui/texts/dictionary/settings"
import { useLocale, useText } from "@/ui/texts/locale"
import { AccountSection } from "./account/AccountSection"
import { PrivacySection } from "./account/PrivacySection"
import { LanguageRow } from "./display/LanguageRow"
import { MutualSignalRow } from "./display/MutualSignalRow"
import { SystemTextSizeRow } from "./display/SystemTextSizeRow"
import { TextSizeRow } from "./display/TextSizeRow"
import { ContactRow, hasSupportContact } from "./legal/ContactRow"
import { LegalPageRow } from "./legal/LegalPageRow"
import { SettingsFooter } from "./legal/SettingsFooter"
import { PushRow } from "./push/PushRow"
import { EmailRemindersRow } from "./reminders/EmailRemindersRow"
import { RecapFrequencyRow } from "./reminders/RecapFrequencyRow"
import { FactRow, Section } from "./rows/Section"

/**
 * Web is the one platform told apart; whatever else Platform.OS reports takes the second name.
 */
const PLATFORM_NAME = Platform.OS === "web" ? "Web" : "Android"
/**
 * Put together once, when the module loads. A configured version of 1.4.0 reads "1.4.0 · Web" in a
 * browser, and without an Expo config the fallback gives "0.1.0 · Web".
 */
const VERSION = `${Constants.expoConfig?.version ?? "0.1.0"} · ${PLATFORM_NAME}`

export function SettingsScreen() {
  const t = useText(settingsTexts)
  // Needed for the preview banner alone, which is shown to readers of English; the texts find
  // their language through useText.
  const [language] = useLocale()
  // There may be no user while this renders. PushRow and AccountSection are then left out, since
  // both require one, while the sections around them still appear.
  const { user } = useUser()
  return (
    <Page width="narrow" header={<SettingsBar />} membersOnly>
      <PageScroll gap={28}>
        <View style={styles.head}>
          <Text role="heading" variant="display">
            {t("settings.title")}
          </Text>
          {language === "en" && <Notice text={t("settings.preview_banner")} />}
        </View>
        <Section label={t("settings.section.display")}>
          <LanguageRow />
          <TextSizeRow />
          <SystemTextSizeRow />
          <MutualSignalRow />
        </Section>
        <Section label={t("settings.section.notifications")}>
          {user && <PushRow ownerUserId={user.id} />}
          <EmailRemindersRow />
          <RecapFrequencyRow />
        </Section>
        <PrivacySection />
        {user && <AccountSection user={user} />}
        <Section label={t("settings.section.about")}>
          <FactRow label={t("settings.about.version")} value={VERSION} />
        </Section>
        <Section label={t("settings.section.legal")}>
          {SERVICE_PAGES.map((kind) => (
            <LegalPageRow key={kind} kind={kind} />
          ))}
          {hasSupportContact() && <ContactRow />}
        </Section>
        <SettingsFooter />
      </PageScroll>
    </Page>
  )
}

/** Its way back always leads to the tab that the settings belong to, whichever page has opened them. */
function SettingsBar() {
  // Both texts come from the settings dictionary, the label of the way back included. The handler
  // names its target outright and asks nothing of the history, so it also works when the settings
  // were the first page opened.
  const t = useText(settingsTexts)
  return (
    <BackHeader
      chevron={false}
      label={t("common.back")}
      onBack={() => openPage("/(tabs)/me", { replace: true })}
      caption={t("settings.header")}
    />
  )
}

const styles = StyleSheet.create({
  head: { gap: 16 },
})
