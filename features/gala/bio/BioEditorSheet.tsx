/*
 * Edits a bio as separate lines that are composed into one text. On each render the stored bio is
 * split into fields, the unsent changes are laid over them, and the composed result feeds the
 * preview, the check and the save. A save whose outcome is in doubt can be settled by reading the
 * stored bio and comparing it with the text sent. `reload` runs after either ending, and `onClose`
 * follows a save that succeeded.
 */
import { useQueryClient } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { WordedError } from "@/core/api/errors"
import { UnansweredError } from "@/core/api/timedFetch"
import { BIO_LIMITS } from "@/core/cardFields"
import { failureText } from "@/core/failureText"
import { bioQuery } from "@/core/queries/bio"
import { cardRecords } from "@/core/queries/cardRecords"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { Field } from "@/ui/Field"
import { useLocale } from "@/ui/texts/locale"
import { useUnsent } from "@/ui/useUnsent"
import { useWrite } from "@/ui/useWrite"
import { FailureLine } from "../look/FailureLine"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import { GalaSheet } from "../look/GalaSheet"
import { Wrap } from "../look/Wrap"
import { wallErrorCopy } from "../request/errorCopy"
import { galaRequest } from "../request/galaRequest"
import { GALA_BIO_FIELD_KEYS, type GalaBioField } from "../rules/bioFields"
import {
  composeTriLineBio,
  GALA_BIO_LINE_MAX,
  isTriLineBio,
  readTriLineBio,
  strayCue,
  type TriLineBio,
} from "../rules/triLineBio"
import { galaText, useGalaText } from "../texts/galaText"
import { BioPreview } from "./BioPreview"

/**
 * Turns a refusal into a `WordedError`. An error thrown by the request itself passes through
 * unchanged, which lets `failed` below tell a missing answer from a refusal.
 */
async function saveBio(bio: string): Promise<void> {
  const { ok, status, msg } = await galaRequest("/api/bio", { body: { bio } })
  // Tested before `ok`, so that the sign-in words win over a message from the service.
  if (status === 401) throw new WordedError(galaText("gala.err.meetup401"))
  if (!ok) throw new WordedError(msg ?? galaText("gala.bioEdit.saveFailed"))
}

/**
 * Kept outside the component so that each render passes the same object.
 */
const UNCHANGED: Partial<TriLineBio> = {}

type BioEditorSheetProps = {
  bio: string
  /** Reads anew what shows the bio, also after a failure: the service may have taken it. A saved sheet waits for that. */
  reload: () => Promise<unknown>
  onClose: () => void
}

export function BioEditorSheet({ bio: storedBio, reload, onClose }: BioEditorSheetProps) {
  const t = useGalaText()
  const [language] = useLocale()
  const cache = useQueryClient()
  // A line that the member leaves alone follows the stored bio, which may change elsewhere.
  const [changes, form] = useUnsent("gala bio", UNCHANGED)
  // The order matters: changes come last and win. With one line edited, the other fields still
  // come from the stored bio.
  const fields = { ...readTriLineBio(storedBio), ...changes }
  const bio = composeTriLineBio(fields, language)
  // Decides whether Save is enabled and whether the hint above the buttons shows.
  const hasLine = isTriLineBio(bio)
  const misreadNote = (field: GalaBioField) => {
    // Without a stray cue the falsy value is passed on, so the note under the field has no words
    // and the check below finds nothing to report.
    const cue = strayCue(field, fields[field], language)
    return cue && t("gala.bioEdit.strayCue", { cue })
  }
  const save = useWrite({
    // Length is checked first, then the notes in field order, and the first one found is the
    // failure shown. With no note, `find` gives undefined.
    check: (text: string) =>
      text.length < BIO_LIMITS.least
        ? t("gala.bioEdit.tooShort", { n: BIO_LIMITS.least })
        : GALA_BIO_FIELD_KEYS.map(misreadNote).find(Boolean),
    form,
    send: (text) =>
      sendOrFind<unknown>(
        () => saveBio(text),
        async () => {
          // A cached bio may predate the save and prove nothing, so `staleTime: 0` forces a fresh
          // read. `retry: false` keeps a failing lookup to one attempt.
          const stored = await cache.fetchQuery({ ...bioQuery(), staleTime: 0, retry: false })
          // The match is exact, and a mismatch becomes undefined instead of false, so that it
          // isn't handed on as a found value.
          return stored.bio === text || undefined
        },
      ),
    refreshes: cardRecords(),
    refreshesOnFailure: true,
    // A request without an answer gets the wall's words for that; other errors use their own text
    // or the general one for a failed save.
    failed: (error) =>
      error instanceof UnansweredError
        ? wallErrorCopy(error)
        : failureText(error, t("gala.bioEdit.saveFailed")),
    showsFailure: "inline",
    onDone: reload,
    onFailed: reload,
    onDoneHere: onClose,
  })

  const footer = (
    <>
      <FailureLine>{save.failure}</FailureLine>
      {!hasLine && (
        <GalaCopy variant="caption" tone="dim">
          {t("gala.bioEdit.saveHint")}
        </GalaCopy>
      )}
      <Wrap>
        <GalaBtn
          label={t("gala.bioEdit.cancel")}
          a11y={t("gala.bioEdit.cancelA11y")}
          disabled={save.isRunning}
          onPress={() => {
            // Cancel discards the changes before closing. The sheet's own close calls only
            // `onClose`, without discarding them.
            form.discard()
            onClose()
          }}
        />
        <GalaBtn
          tone="solid"
          label={t(save.isRunning ? "gala.bioEdit.saving" : "gala.bioEdit.save")}
          a11y={t("gala.bioEdit.saveA11y")}
          disabled={!hasLine}
          busy={save.isRunning}
          onPress={() => save.run(bio)}
          style={styles.save}
        />
      </Wrap>
    </>
  )
  return (
    <GalaSheet
      title={t("gala.bioEdit.title")}
      closesOnBackdrop={false}
      closeDisabled={save.isRunning}
      onClose={onClose}
      footer={footer}
    >
      <GalaCopy variant="small" tone="dim">
        {t("gala.bioEdit.sub")}
      </GalaCopy>
      {GALA_BIO_FIELD_KEYS.map((field) => (
        <View key={field} style={styles.field}>
          <GalaCopy variant="small" tone="gold" bold>
            {t(`gala.bioEdit.${field}A11y`)}
          </GalaCopy>
          <Field
            aria-label={t(`gala.bioEdit.${field}A11y`)}
            placeholder={t(`gala.bioEdit.${field}Placeholder`)}
            limit={GALA_BIO_LINE_MAX}
            editable={!save.isRunning}
            value={fields[field]}
            onChangeText={(text) => form.change({ [field]: text })}
          />
          <FailureLine>{misreadNote(field)}</FailureLine>
        </View>
      ))}
      <GalaCopy variant="caption" tone="dim">
        {t("gala.bioEdit.optional")} · {t("gala.bioEdit.askMeSub")}
      </GalaCopy>
      <BioPreview bio={bio} />
    </GalaSheet>
  )
}

const styles = StyleSheet.create({ field: { gap: 4 }, save: { flexGrow: 1 } })
