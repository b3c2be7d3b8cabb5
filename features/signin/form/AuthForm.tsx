/*
 * Lays out the sign-in form under a header that does not scroll: the tab bar, a block for each
 * tab, the consent box and the phone section that folds out at the foot. A single useAuthForm
 * result goes to all four method blocks, which is how they share one consent, one error line and
 * one write state. Choosing a tab goes through form.chooseTab, which also folds the phone section
 * away and clears old failures.
 */
import { useRef } from "react"
import { type ScrollView, StyleSheet, View } from "react-native"
import { PageScroll } from "@/ui/Page"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import type { AuthTab } from "../authTab"
import { AlumniBlock } from "../methods/AlumniBlock"
import { PhoneSection } from "../methods/PhoneSection"
import { RosterBlock } from "../methods/RosterBlock"
import { SchoolMailBlock } from "../methods/SchoolMailBlock"
import { SignInWordmark } from "../page/SignInWordmark"
import { TermsGate } from "../terms/TermsGate"
import { AuthTabBar } from "./AuthTabBar"
import { FormHeader } from "./FormHeader"
import { KeptBlock } from "./KeptBlock"
import { useAuthForm } from "./useAuthForm"

type AuthFormProps = {
  initialTab?: AuthTab
  onBack: () => void
  onFreshman: () => void
}

/**
 * Without an initialTab the form opens on "edu". The value only seeds state on the first render,
 * so passing another one later does not switch the tab of a form already on screen.
 */
export function AuthForm({ initialTab = "edu", onBack, onFreshman }: AuthFormProps) {
  const t = useText()
  const form = useAuthForm(initialTab)
  // Empty until the scroll view is mounted, hence the optional call where the size of the content
  // changes.
  const scroll = useRef<ScrollView>(null)

  // A KeptBlock mounts its children when first shown and then only hides them, so going from "edu"
  // to "roster" and back keeps what was typed. Rendering just the current block instead would lose
  // it. The phone section is independent of the tab: while it is open, the tab's block stays
  // visible above it.
  return (
    <>
      <FormHeader
        backLabel={t("auth.signin.back_arrow")}
        caption={t("auth.signin.auth_header")}
        onBack={onBack}
      />
      <PageScroll
        ref={scroll}
        gap={20}
        contentContainerStyle={styles.content}
        // The phone section unfolds below the edge of the screen, and so does its error.
        onContentSizeChange={() => form.isPhoneOpen && scroll.current?.scrollToEnd()}
      >
        <View>
          <Text variant="body" tone="brass" style={styles.spaced}>
            {t("auth.signin.hero_kicker")}
          </Text>
          <SignInWordmark size={46} />
          <Text variant="body" tone="dim">
            {t("auth.signin.auth_subtitle")}
          </Text>
        </View>
        <AuthTabBar tab={form.tab} setTab={form.chooseTab} />
        <KeptBlock isShown={form.tab === "roster"}>
          <RosterBlock form={form} onFreshman={onFreshman} />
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
      </PageScroll>
    </>
  )
}

/**
 * With flexGrow the content fills at least the height of the view, so a short form is centred in
 * it while a taller one scrolls.
 */
const styles = StyleSheet.create({
  spaced: { letterSpacing: 2 },
  content: { flexGrow: 1, justifyContent: "center" },
  phone: { borderTopWidth: 1, borderColor: MARITIME.line },
  phoneToggle: { minHeight: 48, justifyContent: "center" },
})
