/*
 * Lays out the sign-in page: a caption that stays put above a scrolling column with the tab bar,
 * the three tab blocks, the terms gate and a phone section that unfolds. The form's state comes
 * from one call of useAuthForm; the tab blocks get its tabPlace and the phone section its
 * phonePlace, and each block reports its attempts through that object. The column is scrolled to
 * its end in two cases: when a toast claims room, and when the content changes size while the
 * phone section is open.
 */
import { type ReactNode, useEffect, useRef } from "react"
import { Pressable, ScrollView, StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { KeyboardAvoider } from "@/ui/KeyboardAvoider"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useToastRoom } from "@/ui/ToastProvider"
import { useText } from "@/ui/texts/locale"
import { AlumniBlock } from "./AlumniBlock"
import { AuthTabBar } from "./AuthTabBar"
import type { AuthTab } from "./authTab"
import { KeptBlock } from "./KeptBlock"
import { PhoneSection } from "./PhoneSection"
import { RosterBlock } from "./RosterBlock"
import { SchoolMailBlock } from "./SchoolMailBlock"
import { TermsGate } from "./TermsGate"
import { useAuthForm } from "./useAuthForm"
import { Wordmark } from "./Wordmark"

type AuthFormProps = {
  initialTab?: AuthTab
  /** Stands below the forms. */
  children?: ReactNode
}

/**
 * A caller may pass undefined for initialTab, as a parameter's default stands in for that too; the
 * form then opens on "edu".
 */
export function AuthForm({ initialTab = "edu", children }: AuthFormProps) {
  const t = useText()
  const form = useAuthForm(initialTab)
  // Null until the ScrollView is mounted, hence the optional chaining at both uses.
  const scroll = useRef<ScrollView>(null)
  const toastRoom = useToastRoom()

  // How a deletion ended is told by a toast that stays long, and would cover the notice of its progress.
  useEffect(() => {
    // A room of 0 scrolls nothing, so the page stays where it is when a toast goes. The bottom
    // padding grows with the same value: 0 gives max(32, 12) = 32, and 60 gives 72.
    if (toastRoom > 0) scroll.current?.scrollToEnd()
  }, [toastRoom])

  // With "handled", a tap on a button while the keyboard is open presses the button at once
  // instead of only closing the keyboard.
  return (
    <KeyboardAvoider style={styles.page}>
      <View style={styles.header}>
        <Text style={styles.caption}>{t("auth.signin.auth_header")}</Text>
      </View>
      <ScrollView
        ref={scroll}
        contentContainerStyle={[styles.content, { paddingBottom: Math.max(32, toastRoom + 12) }]}
        keyboardShouldPersistTaps="handled"
        // The phone section unfolds below the edge of the screen, and so does its error.
        onContentSizeChange={() => form.isPhoneOpen && scroll.current?.scrollToEnd()}
      >
        <View style={styles.column}>
          <View>
            <Text style={styles.kicker}>{t("auth.signin.hero_kicker")}</Text>
            <Wordmark />
            <Text style={styles.subtitle}>{t("auth.signin.auth_subtitle")}</Text>
          </View>
          <AuthTabBar tab={form.tab} setTab={form.chooseTab} />
          <KeptBlock isShown={form.tab === "roster"}>
            <RosterBlock form={form.tabPlace} />
          </KeptBlock>
          <KeptBlock isShown={form.tab === "edu"}>
            <SchoolMailBlock form={form.tabPlace} />
          </KeptBlock>
          <KeptBlock isShown={form.tab === "alumni"}>
            <AlumniBlock form={form.tabPlace} notice={form.notice} showNotice={form.showNotice} />
          </KeptBlock>
          <TermsGate accepted={form.terms.accepted} onToggle={form.terms.toggle} />
          <View style={styles.phone}>
            <Pressable
              role="button"
              aria-expanded={form.isPhoneOpen}
              onPress={form.togglePhone}
              style={styles.phoneToggle}
            >
              <Text style={styles.phoneLine}>
                {t("auth.signin.have_account_prefix")}
                <Text style={styles.phoneLink}>
                  {t(`auth.signin.have_account_phone_${form.isPhoneOpen ? "up" : "right"}`)}
                </Text>
              </Text>
            </Pressable>
            <KeptBlock isShown={form.isPhoneOpen}>
              <PhoneSection form={form.phonePlace} />
            </KeptBlock>
          </View>
          {children}
        </View>
      </ScrollView>
    </KeyboardAvoider>
  )
}

/**
 * Shared by the header and the column, so that the caption ends on the same edge as the forms.
 * Without the const assertion "center" would widen to string, which the style types refuse.
 */
const COLUMN = { width: "100%", maxWidth: 440, alignSelf: "center", paddingHorizontal: 24 } as const

/**
 * In content, flexGrow with justifyContent centres a form shorter than the screen and still lets a
 * longer one scroll.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { ...COLUMN, paddingVertical: 14, alignItems: "flex-end" },
  caption: { color: MARITIME.dim, fontFamily: FONT.mono, fontSize: 11, letterSpacing: 2 },
  content: { flexGrow: 1, justifyContent: "center", paddingTop: 8 },
  column: { ...COLUMN, gap: 20 },
  kicker: { color: MARITIME.brassDeep, fontSize: 14, lineHeight: 20, letterSpacing: 2 },
  subtitle: { color: MARITIME.dim, fontSize: 14, lineHeight: 21 },
  phone: { borderTopWidth: 1, borderColor: MARITIME.line },
  phoneToggle: { minHeight: 48, alignItems: "center", justifyContent: "center" },
  phoneLine: { color: MARITIME.dim, fontSize: 14 },
  phoneLink: { color: MARITIME.ink, fontWeight: "700" },
})
