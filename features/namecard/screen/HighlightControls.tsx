/*
 * Renders two link buttons, one that has the highlights generated again and one that opens their
 * editor. A refresh asks first if something could be lost, then records the event and runs the
 * write. Its result goes into the query cache under the user's highlights key, the same key the
 * card's records are read from, so the card gets it without any prop passing between them.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { cutText } from "@/core/cutText"
import { failureText } from "@/core/failureText"
import { isThinDraft } from "@/core/highlights"
import { highlightsQuery, regenerateHighlights } from "@/core/queries/highlights"
import { useUser } from "@/core/session/InviteAuthProvider"
import { events, track } from "@/core/telemetry/track"
import { joinFacts } from "@/core/textLine"
import { Button } from "@/ui/Button"
import { ask } from "@/ui/dialogs"
import { openPage } from "@/ui/navigation"
import { useToast } from "@/ui/ToastProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import { useIsMounted } from "@/ui/useIsMounted"
import { refreshAfterFailure, useWrite } from "@/ui/useWrite"
import { SHARE_CARD_TEXTS } from "./texts"

const REASON_MAX_LENGTH = 30

/** Has the highlights drawn anew, or leads to their editor. */
export function HighlightControls() {
  const t = useOwnTexts(SHARE_CARD_TEXTS)
  const query = highlightsQuery(useUser().user?.id)
  const { data: stored } = useQuery(query)
  const { show } = useToast()
  const isMounted = useIsMounted()
  const regenerate = useWrite({
    send: regenerateHighlights,
    onDone: (highlights, _input, cache) => {
      // A read that began earlier would bring the former highlights back.
      void cache.cancelQueries(query)
      // Cancelling comes first. Were the order turned round, a read already under way could still
      // land on top of these highlights.
      cache.setQueryData(query.queryKey, highlights)
    },
    // The service may have drawn them all the same.
    onFailed: (_error, _input, cache) => refreshAfterFailure(cache, [query]),
    // A write that succeeds may still bring too little, and then the member is told to fill in the
    // profile and not that the refresh worked.
    onDoneHere: (highlights) => show(isThinDraft(highlights) ? t.tooThin : t.refreshed),
    failed: (error) => {
      // An empty fallback adds no reason to the toast, and a long reason is cut to 30.
      const reason = cutText(failureText(error, ""), REASON_MAX_LENGTH)
      return isMounted() ? joinFacts(t.refreshFailed, reason) : undefined
    },
  })

  /** The new ones take the place of what the member may have written. */
  async function confirmsLoss(): Promise<boolean> {
    // Only a stored thin draft without interests skips the question. While the highlights are not
    // loaded, `stored` is undefined and the member is asked.
    if (stored && isThinDraft(stored) && stored.interests.length === 0) return true
    const { title, message, keep, replace } = t.replace
    return (
      (await ask(title, { message, buttons: { cancel: keep, replace }, destructive: "replace" })) ===
      "replace"
    )
  }

  async function refresh() {
    // Declining ends here, so a refresh that was called off is not tracked.
    if (!(await confirmsLoss())) return
    track(events.shareCardHighlightAction, { action: "regenerate" })
    regenerate.run()
  }
  function edit() {
    track(events.shareCardHighlightAction, { action: "edit" })
    openPage("/highlights-edit")
  }

  return (
    <View style={styles.row}>
      <Button
        look="link"
        size="small"
        label={regenerate.isRunning ? t.refreshing : t.refresh}
        disabled={regenerate.isRunning}
        onPress={refresh}
      />
      <Button look="link" size="small" label={t.edit} onPress={edit} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", columnGap: 24 },
})
