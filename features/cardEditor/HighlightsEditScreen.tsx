/*
 * Lets a member edit their highlights by hand or have them drafted, then save them. The outer
 * component only sets up the page; the inner one takes the record's read state, the form and the
 * two actions from one hook and passes edits back through `change`. Until there is a form, the
 * loading or failure notice stands in its place.
 */
import { StyleSheet, View } from "react-native"
import { ActionBar } from "@/ui/ActionBar"
import { Button } from "@/ui/Button"
import { NotLoaded } from "@/ui/Loaded"
import { Notice } from "@/ui/Notice"
import { Page, PageScroll } from "@/ui/Page"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { HighlightFields } from "./highlights/HighlightFields"
import { HIGHLIGHTS_TEXTS } from "./highlights/highlightsTexts"
import { useHighlightsForm } from "./highlights/useHighlightsForm"

import { EditorHeader } from "./parts/EditorHeader"

/** The experience that the shareable name card tells of. */
export function HighlightsEditScreen() {
  const t = useOwnTexts(HIGHLIGHTS_TEXTS)
  return (
    <Page header={<EditorHeader kicker={t.kicker} />} width="narrow" membersOnly>
      <HighlightsEditor />
    </Page>
  )
}

function HighlightsEditor() {
  const t = useOwnTexts(HIGHLIGHTS_TEXTS)
  const { read, form, change, draft, save } = useHighlightsForm()
  // One flag for both actions, so that a draft can't be asked for during a save, nor a save during
  // a draft. Saving also needs a form, while drafting doesn't: a draft may fill the form before
  // the record has been read.
  const isBusy = draft.isRunning || save.isRunning
  return (
    <>
      <PageScroll>
        <View style={styles.intro}>
          <Text role="heading" aria-level={2} variant="display">
            {t.title}
          </Text>
          <Notice text={t.guidance} />
        </View>
        {form ? (
          <HighlightFields form={form} onChange={change} />
        ) : (
          <NotLoaded read={read} failed={t.loadFailed} />
        )}
      </PageScroll>
      <ActionBar note={t.footer}>
        <Button
          look="outline"
          label={draft.isRunning ? t.drafting : t.draft}
          disabled={isBusy}
          onPress={() => draft.run()}
          style={styles.button}
        />
        <Button
          label={save.isRunning ? t.saving : t.save}
          disabled={isBusy || !form}
          onPress={() => save.run()}
          style={styles.button}
        />
      </ActionBar>
    </>
  )
}

/**
 * The two buttons share the bar's width equally, whichever label they show.
 */
const styles = StyleSheet.create({ intro: { gap: 10 }, button: { flex: 1 } })
