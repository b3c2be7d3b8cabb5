/*
 * Stands in for the wall while it is closed and turns its state into one of three views: a plain
 * wait, a message with a retry, or the form for the pass. The typed pass is the one thing held
 * here. It goes out trimmed through `onSubmit`, and the answer comes back as a new `state`, which
 * marks the field as refused or shows a limit on tries.
 */
import { useState } from "react"
import { Image, ScrollView, StyleSheet, View } from "react-native"
import { Field } from "@/ui/Field"
import { Spinner } from "@/ui/Spinner"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { GOLD_DIM, LINE, PAPER, RED_INK, ZUR_BLUE } from "../look/palette"
import { GalaTitle, GalaTopRow } from "../page/GalaMasthead"
import { useGalaText } from "../texts/galaText"
import type { ClosedWall } from "./useWall"

type GalaGateProps = { state: ClosedWall; onSubmit: (pass: string) => void; onRetry: () => void }

/** All that is seen until the wall has come: the wait for it, the question for the pass, or why it failed. */
export function GalaGate({ state, onSubmit, onRetry }: GalaGateProps) {
  const t = useGalaText()
  const [typed, setTyped] = useState("")
  const isLoading = state.step === "loading"
  const isRefused = state.step === "needPass" && state.isRefused
  // An error that still takes a pass keeps the form on screen, so another one can be typed; any
  // other error replaces the form with its message and a retry.
  const isLimited = state.step === "error" && state.takesPass
  // Used by the keyboard and the button alike, so the checks have to be here and not just in the
  // button's `disabled`. Blank input and a press during loading do nothing; " abc " is sent as
  // "abc".
  const submit = () => typed.trim() && !isLoading && onSubmit(typed.trim())

  // Loading with nothing typed is a wait the member did not start from the form, so a spinner is
  // enough. Once something is typed the form stays and its button shows the wait; replacing it
  // would take the field away under the member's hands.
  if (isLoading && !typed) {
    return (
      <View role="status" style={[styles.page, styles.waiting]}>
        <Spinner aria-hidden color={ZUR_BLUE} />
        <GalaCopy tone="dim">{t("gala.loading")}</GalaCopy>
      </View>
    )
  }
  // With "handled" a press on the button counts at once while the keyboard is open, instead of
  // just closing it. After a limit on tries the button depends on the field: empty, it retries
  // without a typed pass; filled, it submits what was typed. The two causes for a red line also
  // differ in their text, as a limit brings its own message and a refusal has a fixed one.
  return (
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.page} contentContainerStyle={styles.column}>
      <GalaTopRow />
      <View style={styles.middle}>
        <GalaCard style={styles.card}>
          <View aria-hidden style={styles.hero}>
            <Image source={require("@/assets/gala/gate-hero.webp")} style={styles.picture} />
          </View>
          <View style={styles.form}>
            <GalaTitle />
            {state.step === "error" && !isLimited ? (
              <>
                <GalaCopy role="alert" variant="reading" centered>
                  {state.message}
                </GalaCopy>
                <GalaBtn tone="solid" size="large" label={t("gala.common.retry")} onPress={onRetry} />
              </>
            ) : (
              <>
                <GalaCopy role="heading" aria-level={2} variant="title" tone="deep" centered>
                  {t("gala.pass.title")}
                </GalaCopy>
                <Field
                  size="large"
                  aria-label={t("gala.pass.inputA11y")}
                  placeholder={t("gala.pass.placeholder")}
                  autoCapitalize="none"
                  autoComplete="off"
                  autoCorrect={false}
                  value={typed}
                  onChangeText={setTyped}
                  onSubmit={submit}
                  style={[styles.field, isRefused && styles.refused]}
                />
                {(isRefused || isLimited) && (
                  <GalaCopy role="alert" variant="small" tone="red" centered>
                    {isLimited ? state.message : t("gala.pass.error")}
                  </GalaCopy>
                )}
                {isLimited && !typed.trim() ? (
                  // The pass that the device keeps was a right one.
                  <GalaBtn tone="solid" size="large" label={t("gala.common.retry")} onPress={onRetry} />
                ) : (
                  <GalaBtn
                    tone="solid"
                    size="large"
                    label={t("gala.pass.enter")}
                    disabled={!typed.trim()}
                    busy={isLoading}
                    onPress={submit}
                  />
                )}
                <GalaCopy variant="caption" tone="dim" centered>
                  {t("gala.pass.hint")}
                </GalaCopy>
              </>
            )}
          </View>
        </GalaCard>
      </View>
    </ScrollView>
  )
}

/**
 * The card has no padding of its own, so the picture reaches its edges and the form brings its own
 * 20. The column is at most 552 wide with its padding of 16 on both sides, which leaves the card
 * up to 520. The hero's aspect ratio reserves its height before the picture has loaded.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: PAPER },
  waiting: { alignItems: "center", justifyContent: "center", gap: 12 },
  column: { flexGrow: 1, gap: 12, width: "100%", maxWidth: 552, alignSelf: "center", padding: 16 },
  middle: { flexGrow: 1, justifyContent: "center", paddingBottom: 56 },
  card: { gap: 0, padding: 0, borderColor: GOLD_DIM },
  hero: { aspectRatio: 12 / 7 },
  picture: { width: "100%", height: "100%" },
  form: { gap: 14, padding: 20 },
  field: { borderColor: LINE, textAlign: "center" },
  refused: { borderColor: RED_INK },
})
