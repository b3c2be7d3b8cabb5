import { type ReactNode, useEffect, useRef } from "react"
import { type ScrollView, StyleSheet, View } from "react-native"
import { Column } from "@/ui/Column"
import { PageScroll } from "@/ui/Page"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useToastRoom } from "@/ui/ToastProvider"
import { useText } from "@/ui/texts/locale"
import type { AuthTab } from "../authTab"
import { AlumniBlock } from "../methods/AlumniBlock"
import { PhoneSection } from "../methods/PhoneSection"
import { RosterBlock } from "../methods/RosterBlock"
import { SchoolMailBlock } from "../methods/SchoolMailBlock"
import { Wordmark } from "../page/Wordmark"
import { TermsGate } from "../terms/TermsGate"
import { AuthTabBar } from "./AuthTabBar"
import { KeptBlock } from "./KeptBlock"
import { useAuthForm } from "./useAuthForm"

type AuthFormProps = {
  initialTab?: AuthTab
  /** Stands below the forms. */
  children?: ReactNode
}

export function AuthForm({ initialTab = "edu", children }: AuthFormProps) {
  const t = useText()
  const form = useAuthForm(initialTab)
  const scroll = useRef<ScrollView>(null)
  const toastRoom = useToastRoom()

  // How a deletion ended is told by a toast that stays long, and would cover the notice of its progress.
  useEffect(() => {
    if (toastRoom > 0) scroll.current?.scrollToEnd()
  }, [toastRoom])

  return (
    <>
      <Column style={styles.header}>
        <Text variant="meta" tone="dim" style={styles.spaced}>
          {t("auth.signin.auth_header")}
        </Text>
      </Column>
      <PageScroll
        ref={scroll}
        gap={20}
        contentContainerStyle={[styles.content, toastRoom > 0 && { paddingBottom: toastRoom + 12 }]}
        // The phone section unfolds below the edge of the screen, and so does its error.
        onContentSizeChange={() => form.isPhoneOpen && scroll.current?.scrollToEnd()}
      >
        <View>
          <Text variant="body" tone="brass" style={styles.spaced}>
            {t("auth.signin.hero_kicker")}
          </Text>
          <Wordmark />
          <Text variant="body" tone="dim">
            {t("auth.signin.auth_subtitle")}
          </Text>
        </View>
        <AuthTabBar tab={form.tab} setTab={form.chooseTab} />
        <KeptBlock isShown={form.tab === "roster"}>
          <RosterBlock form={form} />
        </KeptBlock>
        <KeptBlock isShown={form.tab === "edu"}>
          <SchoolMailBlock form={form} />
        </KeptBlock>
        <KeptBlock isShown={form.tab === "alumni"}>
          <AlumniBlock form={form} />
        </KeptBlock>
        <TermsGate accepted={form.terms.accepted} onToggle={form.terms.toggle} />
        <View style={styles.phone}>
          <Pressable aria-expanded={form.isPhoneOpen} onPress={form.togglePhone} style={styles.phoneToggle}>
            <Text variant="body" tone="dim" centered>
              {t("auth.signin.have_account_prefix")}
              <Text tone="ink" bold>
                {t(`auth.signin.have_account_phone_${form.isPhoneOpen ? "up" : "right"}`)}
              </Text>
            </Text>
          </Pressable>
          <KeptBlock isShown={form.isPhoneOpen}>
            <PhoneSection form={form} />
          </KeptBlock>
        </View>
        {children}
      </PageScroll>
    </>
  )
}

const styles = StyleSheet.create({
  header: { paddingVertical: 14, alignItems: "flex-end" },
  spaced: { letterSpacing: 2 },
  content: { flexGrow: 1, justifyContent: "center" },
  phone: { borderTopWidth: 1, borderColor: MARITIME.line },
  phoneToggle: { minHeight: 48, justifyContent: "center" },
})
