/*
 * Offers preset statuses and a field for one in the member's own words. For a member a choice is
 * saved through `save`, which puts it into the cached profile ahead of the answer, and the picker
 * hides as soon as the profile has a status. For a guest nothing is saved: the same choice becomes
 * a question that goes to `onAsk`. The draft lives in `useUnsent` and is handed to the write as
 * its form.
 */
import { StyleSheet, View } from "react-native"
import { patchAction } from "@/core/api/actions"
import { VOYAGE_TEXT_LIMIT } from "@/core/cardFields"
import { changeAhead } from "@/core/queries/changeAhead"
import { meQuery } from "@/core/queries/me"
import { ownProfileQuery } from "@/core/queries/ownProfile"
import { VOYAGE_PRESETS } from "@/core/voyageStatus"
import type { AskText } from "@/shell/handOffs"
import { Button } from "@/ui/Button"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { Field } from "@/ui/Field"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import type { Standing } from "../standing/useStanding"

/**
 * `Object.keys` only promises strings; the cast brings back the preset names, from which the text
 * keys are built. Each preset needs a label and a prompt among the texts.
 */
const PRESETS = Object.keys(VOYAGE_PRESETS) as Array<keyof typeof VOYAGE_PRESETS>

/**
 * The draft's starting state, set again after a save: it empties the text and closes the field,
 * also when a preset was chosen.
 */
const BLANK = { text: "", isWriting: false }

type SameBoatPickerProps = Pick<Standing, "isMember" | "profile"> & { onAsk: AskText }

/**
 * Asks a member who hasn't said so what they are in the middle of. It stays mounted while it is hidden, so that a
 * refused status comes back with what was typed.
 */
export function SameBoatPicker({ isMember, profile, onAsk }: SameBoatPickerProps) {
  const t = useText()
  const { failed } = useOwnTexts({ failed: ["打标失败 · 再试一次", "Could not save the signal · try again"] })
  const [{ text, isWriting }, form] = useUnsent("own voyage", BLANK)
  // Spaces alone count as nothing typed: "  exams " is sent as "exams", while "   " leaves the
  // button disabled.
  const customText = text.trim()

  const save = useWrite({
    form,
    send: (voyage: { k: string; customText?: string }) => patchAction("/api/me", { voyage }),
    // Without a cached profile there is nothing to change ahead, and `own &&` passes the missing
    // value on.
    ahead: (voyage, cache) => changeAhead(cache, ownProfileQuery(), (own) => own && { ...own, voyage }),
    refreshes: [ownProfileQuery(), meQuery()],
    waitsForRefresh: true,
    done: { text: t("tabs.chat.voyage_tagged_toast"), href: "/card-edit?section=voyage" },
    failed: () => failed,
    onDoneHere: () => form.set(BLANK),
  })

  // Also while the write runs: a read that begins meanwhile still finds no status.
  if (isMember && (!profile || profile.voyage?.k || save.isRunning)) return null

  // What somebody is in the middle of may hold the words of any card.
  const findCompany = (question: string) => onAsk(question, { card: "match" })

  // The keyboard's send key calls this too, and the button's `disabled` doesn't hold it back,
  // hence the check for an empty text.
  function submit(): void {
    if (!customText) return
    if (isMember) save.run({ k: "custom", customText })
    else findCompany(t("tabs.chat.voyage_custom_prompt", { text: customText }))
  }

  // A member gets here only with a loaded profile that has no status, so the picker doesn't flash
  // up while the profile is being read. A guest always gets here.
  return (
    <PaperPanel textureOpacity={0.1} contentStyle={styles.content}>
      <View style={styles.heading}>
        <Text variant="heading">{t("tabs.chat.voyage_section_title")}</Text>
        <Text variant="caption" tone="dim">
          {t("tabs.chat.voyage_section_sub")}
        </Text>
      </View>
      <ChipRow>
        {PRESETS.map((k) => (
          <Chip
            key={k}
            label={t(`tabs.chat.voyage_${k}_label`)}
            onPress={() => (isMember ? save.run({ k }) : findCompany(t(`tabs.chat.voyage_${k}_prompt`)))}
          />
        ))}
        <Chip
          dashed
          label={t("tabs.chat.voyage_custom_label")}
          expanded={isWriting}
          onPress={() => form.change({ isWriting: !isWriting })}
        />
      </ChipRow>
      {isWriting && (
        <Field
          autoFocus
          limit={VOYAGE_TEXT_LIMIT}
          value={text}
          onChangeText={(typed) => form.change({ text: typed })}
          placeholder={t("tabs.chat.voyage_custom_placeholder")}
          returnKeyType="send"
          onSubmit={submit}
          style={styles.field}
        >
          <Button
            label={t("tabs.chat.voyage_custom_submit")}
            disabled={!customText}
            onPress={submit}
            style={styles.submit}
          />
        </Field>
      )}
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  heading: { gap: 2 },
  field: { flexBasis: "100%" },
  submit: { flexGrow: 1 },
})
