/*
 * Shows the weekly recap card in one of three states: muted, loaded, or still without data. The
 * mute flag lives in storage and is checked before the query, so a muted card hides even a recap
 * that has arrived. The buttons for turning the recap on and off share `toggleMute`, which flips
 * the flag, announces the change and confirms it with a toast.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { useUserKind } from "@/core/queries/portraitPct"
import { KEYS } from "@/core/stores/keys"
import { storage } from "@/core/stores/storage"
import { tellOfStored, useStored } from "@/core/stores/useStored"
import { askCaptain } from "@/shell/askCaptain"
import { Text } from "@/ui/Text"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { Card } from "../kit/Card"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { Label } from "../kit/Label"
import { RECAP_TEXTS } from "./recapTexts"
import { WeekSummary } from "./WeekSummary"
import { weeklyRecapQuery } from "./weeklyRecapQuery"

/**
 * Only a strict `true` mutes; any other stored value leaves the recap on.
 */
const readMuted = () => storage.get(KEYS.weeklyRecapMuted, false) === true

/** The member's week as the service counts it. */
export function WeeklyRecapCardImpl() {
  const t = useOwnTexts(RECAP_TEXTS)
  const kind = useUserKind()
  const { show } = useToast()
  const isMuted = useStored(readMuted)
  // Set up whether or not the card is muted, since a hook can't sit behind the branch below;
  // muting changes what is drawn, not what is read.
  const read = useQuery(weeklyRecapQuery())

  function toggleMute(): void {
    // Stored first: if this throws, the announcement and the toast are skipped, so the member
    // isn't told of a change that was not kept.
    storage.setOrThrow(KEYS.weeklyRecapMuted, !isMuted)
    tellOfStored()
    // `isMuted` is still the value from the render whose button was pressed, so true here means
    // that the recap has just been turned on.
    show(isMuted ? t.turnedOn : t.turnedOff)
  }

  return (
    <View style={styles.place}>
      {isMuted ? (
        <Card>
          <Label>{t.mutedLabel}</Label>
          <Text variant="small" tone="dim">
            {t.muted}
          </Text>
          <Btn label={t.turnOn} onPress={toggleMute} />
        </Card>
      ) : read.data ? (
        <Card>
          <WeekSummary recap={read.data} />
          <ButtonRow>
            <Btn
              style={IN_ROW}
              primary
              label={t.more}
              onPress={() => askCaptain(t.seeds[kind ?? "none"], { card: "match" })}
            />
            <Btn style={IN_ROW} label={t.turnOff} onPress={toggleMute} />
          </ButtonRow>
        </Card>
      ) : (
        <Card>
          <Label>{t.label}</Label>
          <CardNotLoaded read={read} loading={t.compiling} failed={t.failed} />
        </Card>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ place: { width: "100%", maxWidth: 560 } })
