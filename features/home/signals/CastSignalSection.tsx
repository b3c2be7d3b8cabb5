/*
 * Draws the home section for casting, with two private rows, two public rows and a footer. The
 * private rows put a form into one piece of state, which mounts the composer for that form;
 * closing clears it and unmounts the composer. The public rows lead elsewhere, to the shout
 * composer and the referrals page. Completeness is read here for the bounty row's pill and handed
 * on to the footer.
 */
import { type Ref, useState } from "react"
import { StyleSheet, View } from "react-native"
import { HEAVY_GATE_PCT } from "@/core/progression/gates"
import { BottleMotionScene } from "@/features/letters/BottleMotionScene"
import { openShoutComposer } from "@/features/shouts/ShoutComposerHost"
import { SHOUT_KINDS } from "@/features/shouts/shoutKinds"
import { haptics } from "@/platform/haptics"
import { loadOnDemand } from "@/ui/LoadOnDemand"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { SectionHeader } from "@/ui/sections/SectionHeader"
import { StampRow } from "@/ui/sections/StampRow"
import { useOwnTexts } from "@/ui/texts/locale"
import { useCompleteness } from "../standing/useCompleteness"
import { CastFooter } from "./CastFooter"
import { CAST_TEXTS } from "./castTexts"
import { NetworkLaneLabel } from "./NetworkLaneLabel"
import type { SignalForm } from "./signalForms"

/**
 * The composer's module is imported on demand, so the home screen doesn't carry it from the start.
 * The module has a named export, which the loader has to pick out.
 */
const SignalComposer = loadOnDemand(async () => (await import("./SignalComposer")).SignalComposer)

/** Four ways to put a question or a thought out: two to a chosen few, two to the whole circle. */
export function CastSignalSection({ ref }: { ref?: Ref<View> }) {
  const t = useOwnTexts(CAST_TEXTS)
  const { pct, statusLabel } = useCompleteness()
  // Undefined means no sheet. The value also serves as the composer's key, so a different form
  // gets a fresh instance and not the state of the last one.
  const [opened, setOpened] = useState<SignalForm>()
  // An unknown percentage is not a lock; the row then shows statusLabel. With the gate at 60, 59
  // gives the pill and 60 none. The pill is a label and doesn't block the press: the composer
  // opens and shows the gate notice in place of the field.
  const bountyLock = pct !== undefined && pct < HEAVY_GATE_PCT ? t.bountyLocked : undefined

  // Shared by the bottle and bounty rows. An idea has no row of its own and is reached from inside
  // the bottle's sheet.
  function openSignalComposer(form: SignalForm): void {
    haptics.selectionTick()
    setOpened(form)
  }

  return (
    <View ref={ref}>
      <SectionHeader num="02" {...t.header} />
      <View style={styles.lane}>
        <NetworkLaneLabel marker="↑" accent={MARITIME.purple} {...t.privateLane} />
        <StampRow
          {...t.bottle}
          eyebrow="PRIVATE · BOTTLE"
          tone="bottle"
          visual={
            <BottleMotionScene
              mode="cast"
              compact
              loop={false}
              accessibilityLabel={t.bottleScene}
              style={styles.scene}
            />
          }
          onPress={() => openSignalComposer("bottle")}
        />
        <StampRow
          {...t.bounty}
          eyebrow="BOUNTY · ANSWER"
          meta={pct === undefined ? statusLabel : bountyLock}
          tone="bounty"
          image={SHOUT_KINDS.coffee.picture}
          onPress={() => openSignalComposer("bounty")}
        />
      </View>
      <View style={[styles.lane, styles.second]}>
        <NetworkLaneLabel marker="↓" accent={MARITIME.red} {...t.publicLane} />
        <StampRow
          {...t.find}
          eyebrow="PUBLIC · FIND"
          tone="match"
          image={SHOUT_KINDS.find.picture}
          onPress={() => openShoutComposer("find")}
        />
        <StampRow
          {...t.referrals}
          eyebrow="PUBLIC · REFERRALS"
          tone="event"
          image={require("@/assets/landing/feature-referral.png")}
          onPress={() => openPage("/referrals")}
        />
      </View>
      <CastFooter pct={pct} />
      {opened && <SignalComposer key={opened} opensOn={opened} onClose={() => setOpened(undefined)} />}
    </View>
  )
}

const styles = StyleSheet.create({ lane: { gap: 10 }, second: { marginTop: 18 }, scene: { flex: 1 } })
