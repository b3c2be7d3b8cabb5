import Constants from "expo-constants"
import { Redirect, useRouter } from "expo-router"
import { Platform, Pressable, ScrollView, StyleSheet, View } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { useUser } from "@/core/session/InviteAuthProvider"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { ChartTexture } from "@/ui/panels/ChartTexture"
import { Text } from "@/ui/Text"
import { useLocale, useText } from "@/ui/texts/locale"
import { AccountSection } from "./AccountSection"
import { ContactRow, hasSupportContact } from "./ContactRow"
import { EmailRemindersRow } from "./EmailRemindersRow"
import { LanguageRow } from "./LanguageRow"
import { LEGAL_PAGES, LegalPageRow } from "./LegalPageRow"
import { PushRow } from "./push/PushRow"
import { RecapFrequencyRow } from "./RecapFrequencyRow"
import { FactRow, Section } from "./Section"
import { SettingsFooter } from "./SettingsFooter"
import { SystemTextSizeRow } from "./SystemTextSizeRow"
import { TextSizeRow } from "./TextSizeRow"

const PLATFORM_NAME = Platform.OS === "web" ? "Web" : "Android"
const VERSION = `${Constants.expoConfig?.version ?? "0.1.0"} · ${PLATFORM_NAME}`

export function SettingsScreen() {
  const t = useText()
  const [language] = useLocale()
  const router = useRouter()
  const { user } = useUser()
  if (!user) return <Redirect href="/(auth)/sign-in" />

  return (
    <SafeAreaView edges={["top", "bottom"]} style={styles.screen}>
      <ChartTexture opacity={0.05} />
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.bar}>
          {/* Not a plain step back: a link may have opened this page first. */}
          <Pressable role="button" hitSlop={12} onPress={() => router.dismissTo("/(tabs)/me")}>
            <Text style={styles.back}>{t("common.back")}</Text>
          </Pressable>
          <Text style={styles.kicker}>{t("settings.header")}</Text>
        </View>
        <Text role="heading" style={styles.title}>
          {t("settings.title")}
        </Text>
        {language === "en" && <Text style={styles.banner}>{t("settings.preview_banner")}</Text>}

        <Section label={t("settings.section.display")}>
          <LanguageRow />
          <TextSizeRow />
          <SystemTextSizeRow />
        </Section>
        <Section label={t("settings.section.notifications")}>
          <PushRow ownerUserId={user.id} />
          <EmailRemindersRow />
          <RecapFrequencyRow />
        </Section>
        <AccountSection user={user} />
        <Section label={t("settings.section.about")}>
          <FactRow label={t("settings.about.version")} value={VERSION} />
        </Section>
        <Section label={t("settings.section.legal")}>
          {LEGAL_PAGES.map((kind) => (
            <LegalPageRow key={kind} kind={kind} />
          ))}
          {hasSupportContact() && <ContactRow />}
        </Section>

        <SettingsFooter />
      </ScrollView>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: MARITIME.paperSoft },
  page: { width: "100%", maxWidth: 620, alignSelf: "center", paddingHorizontal: 20, paddingBottom: 40 },
  bar: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", minHeight: 52 },
  back: { paddingVertical: 12, color: MARITIME.ink, fontSize: 14, fontWeight: "600" },
  kicker: { color: MARITIME.dim, fontFamily: FONT.mono, fontSize: 10, letterSpacing: 3 },
  title: {
    marginTop: 12,
    color: MARITIME.ink,
    fontFamily: FONT.serif,
    fontSize: 32,
    lineHeight: 42,
    fontWeight: "900",
  },
  banner: {
    marginTop: 16,
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.brass,
    color: MARITIME.brassDeep,
    fontSize: 12,
    lineHeight: 18,
  },
})
