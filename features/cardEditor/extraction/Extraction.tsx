/*
 * Leads the member through one extraction, showing one step at a time. `useExtraction` holds the
 * state, and the step follows from it: waiting while something is read or saved, choosing a source
 * while there is no draft, and otherwise reviewing the draft. Each step has its own key, so React
 * builds the sheet's content anew instead of carrying its state over.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { isConfirmedSchool } from "@/core/cardFields"
import { meQuery } from "@/core/queries/me"
import { Button } from "@/ui/Button"
import { LoadingLine } from "@/ui/LoadingLine"
import { SheetContent } from "@/ui/SheetContent"
import { useOwnTexts } from "@/ui/texts/locale"
import { DraftReview } from "./DraftReview"
import { SourceChoice } from "./SourceChoice"
import { type ExtractionProps, useExtraction } from "./useExtraction"

/**
 * `reading` has an entry for each kind of source, and the kind being read picks the line shown.
 */
const TEXTS = {
  kicker: ["● 上传资料 · AI 帮你填", "● IMPORT · LET AI HELP"],
  reviewKicker: ["● 确认后写入", "● REVIEW BEFORE SAVING"],
  close: ["关闭 ✕", "Close ✕"],
  reading: {
    pdf: ["AI 正在读你的简历…", "AI is reading your résumé…"],
    ppt: ["AI 正在读你的 PPT…", "AI is reading your presentation…"],
    image: ["AI 正在看图…", "AI is reading the image…"],
    url: ["AI 正在读取你的主站…", "AI is reading your website…"],
    text: ["AI 正在读…", "AI is reading…"],
  },
  saving: ["正在写入…", "Saving…"],
  startOver: ["重新上传", "Start over"],
  save: ["写入我的个人介绍", "Save to my profile"],
} as const

/** The inside of the extraction sheet: choose, wait, review, save. */
export function Extraction(props: ExtractionProps) {
  const t = useOwnTexts(TEXTS)
  const { reading, typed, draft, change, extract, apply } = useExtraction(props)
  const { data: me } = useQuery(meQuery())
  // Until the member's record has loaded, an empty school is what gets tested.
  const keepsSchool = isConfirmedSchool(me?.school ?? "")
  const head = { kicker: t.kicker, onClose: props.onClose, closeLabel: t.close }

  // Has to come before the look at `draft`: during a save the draft may still be there, and the
  // review would stay open to edits and to a second save.
  if (reading || apply.isRunning) {
    return (
      <SheetContent key="wait" {...head}>
        <LoadingLine text={reading ? t.reading[reading] : t.saving} style={styles.waiting} />
      </SheetContent>
    )
  }
  if (!draft) {
    return (
      <SheetContent key="choose" {...head}>
        <SourceChoice typed={typed} onType={(now) => change({ typed: now })} onChoose={extract.run} />
      </SheetContent>
    )
  }
  // Starting over clears only the draft, which leads back to the choice of a source. When the
  // school is confirmed, saving sends a copy with a blank school, because the field is hidden in
  // the review and a blank one is left out of the changes.
  const footer = (
    <View style={styles.buttons}>
      <Button
        look="quiet"
        label={t.startOver}
        onPress={() => change({ draft: undefined })}
        style={styles.startOver}
      />
      <Button
        label={t.save}
        onPress={() => apply.run(keepsSchool ? { ...draft, school: "" } : draft)}
        style={styles.save}
      />
    </View>
  )
  return (
    <SheetContent key="review" {...head} kicker={t.reviewKicker} footer={footer}>
      <DraftReview
        draft={draft}
        keepsSchool={keepsSchool}
        onChange={(reviewed) => change({ draft: reviewed })}
      />
    </SheetContent>
  )
}

const styles = StyleSheet.create({
  waiting: { paddingVertical: 56 },
  buttons: { flexDirection: "row", gap: 10 },
  startOver: { flex: 1 },
  save: { flex: 2 },
})
