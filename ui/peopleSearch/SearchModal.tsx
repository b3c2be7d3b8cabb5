/*
 * Holds the search text and lays the field and the result page over the current screen. Both get
 * the same text and setter, so a topic picked on the page also shows in the field. Leaving for
 * another screen closes the search first and navigates a moment later.
 */
import { useRef, useState } from "react"
import { Keyboard, StyleSheet } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { holdIdentity } from "@/core/session/session"
import { loadOnDemand } from "../LoadOnDemand"
import { type Href, openPage } from "../navigation"
import { MaritimeBackdrop } from "../panels/MaritimeBackdrop"
import { Sheet } from "../Sheet"
import type { TextInput } from "../TextInput"
import { useText } from "../texts/locale"
import { useTimeout } from "../useTimeout"
import { SearchField } from "./SearchField"

/**
 * Imported on demand, so its code isn't needed until the search is rendered.
 */
const SearchPage = loadOnDemand(async () => (await import("./SearchPage")).SearchPage)

const FOCUS_DELAY_MS = 200
/** Lets the search close before the next screen comes. */
const LEAVE_DELAY_MS = 120

type SearchModalProps = { visible: boolean; onClose: () => void }

/** The people search, over whatever screen is showing. */
export function SearchModal({ visible, onClose }: SearchModalProps) {
  const t = useText()
  // Closing doesn't reset it: while this component stays mounted, the next opening finds the last
  // text.
  const [text, setText] = useState("")
  const field = useRef<TextInput>(null)

  useTimeout(() => field.current?.focus(), { ms: FOCUS_DELAY_MS, after: visible })

  function close() {
    Keyboard.dismiss()
    onClose()
  }
  function leaveFor(href: Href) {
    // Taken before the wait and checked after it: if the member has changed within these 120 ms,
    // the page isn't opened for somebody else.
    const member = holdIdentity()
    close()
    setTimeout(() => member.isCurrent() && openPage(href), LEAVE_DELAY_MS)
  }

  return (
    <Sheet look="full" visible={visible} label={t("search.title")} onClose={close}>
      <MaritimeBackdrop>
        <SafeAreaView edges={{ top: "maximum" }} style={styles.column}>
          <SearchField ref={field} text={text} onChangeText={setText} onCancel={close} />
          <SearchPage text={text} onChangeText={setText} leaveFor={leaveFor} />
        </SafeAreaView>
      </MaritimeBackdrop>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  column: { flex: 1, width: "100%", maxWidth: 720, alignSelf: "center", paddingTop: 8 },
})
