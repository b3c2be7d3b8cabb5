/*
 * Closes the host's form with its confirmations, the last failure and the create button. The time
 * mode decides which text stands below the adult confirmation: a scheduled game asks the host to
 * vouch for the venue, while a realtime one only explains where its points come from. Ticks go up
 * through `onChange` as partial changes, and the button hands the whole form to `create.run`.
 */
import { StyleSheet, View } from "react-native"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { Button } from "@/ui/Button"
import { Notice } from "@/ui/Notice"
import { Text } from "@/ui/Text"
import type { Write } from "@/ui/useWrite"
import { ConsentBox } from "../parts/ConsentBox"
import { ExpeditionAdultConfirmation } from "../parts/ExpeditionAdultConfirmation"
import { type HostForm, type HostFormProps, hindranceOf } from "./hostForm"

const CREATE_LABELS = { scheduled: "开放报名", realtime: "发起 60 秒实时局" }

/** What the host confirms, and the button. */
export function CreateSection({ form, onChange, create }: HostFormProps & { create: Write<HostForm> }) {
  // The same result disables the button and words the line below it, so a disabled button always
  // says why. It is worked out anew on each render, and ticking the last missing box enables the
  // button at once.
  const hindrance = hindranceOf(form, useAuth().isSignedIn)
  return (
    <View style={styles.section}>
      <View testID="expedition-host-adult-confirmation">
        <ExpeditionAdultConfirmation checked={form.isAdult} onChange={(isAdult) => onChange({ isAdult })} />
      </View>
      {form.timeMode === "scheduled" ? (
        <ConsentBox
          statement="我确认所选点位都在校内公共区、白天进行，已就场地做必要知会；不设实验室/宿舍/施工区等风险点位。"
          checked={form.venueNotified}
          onChange={(venueNotified) => onChange({ venueNotified })}
        />
      ) : (
        <Text variant="caption" tone="dim">
          实时路线只从后台 realtimeEligible 预审公共区池抽取，不要求你对尚未看到的点位作虚假知会。
        </Text>
      )}
      <Notice tone="danger" text={create.failure && `⚠ ${create.failure}`} />
      <Button
        size="large"
        icon="megaphone"
        label={create.isRunning ? "建局中…" : CREATE_LABELS[form.timeMode]}
        busy={create.isRunning}
        disabled={Boolean(hindrance)}
        onPress={() => create.run(form)}
      />
      {hindrance && (
        <Text variant="caption" tone={hindrance.warns ? "danger" : "dim"} centered>
          {hindrance.text}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({ section: { gap: 10 } })
