import { type Href, useRouter } from "expo-router"
import { useEffect, useRef, useState } from "react"
import { Keyboard, Modal, StyleSheet, View } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { holdIdentity } from "@/core/session/session"
import { loadOnDemand } from "../LoadOnDemand"
import { ModalViewport } from "../ModalViewport"
import { MaritimeBackdrop } from "../panels/MaritimeBackdrop"
import type { TextInput } from "../TextInput"
import { useText } from "../texts/locale"
import { SearchField } from "./SearchField"

const SearchPage = loadOnDemand(async () => (await import("./SearchPage")).SearchPage)

const FOCUS_DELAY_MS = 200
/** Lets the search close before the next screen comes. */
const LEAVE_DELAY_MS = 120
const MIN_TOP_SPACE = 8

type SearchModalProps = { visible: boolean; onClose: () => void }

/** The people search, over whatever screen is showing. */
export function SearchModal({ visible, onClose }: SearchModalProps) {
  const t = useText()
  const router = useRouter()
  const insets = useSafeAreaInsets()
  const [text, setText] = useState("")
  const field = useRef<TextInput>(null)

  useEffect(() => {
    if (!visible) return
    const timer = setTimeout(() => field.current?.focus(), FOCUS_DELAY_MS)
    return () => clearTimeout(timer)
  }, [visible])

  function close() {
    Keyboard.dismiss()
    onClose()
  }
  function leaveFor(href: Href) {
    const member = holdIdentity()
    close()
    setTimeout(() => member.isCurrent() && router.push(href), LEAVE_DELAY_MS)
  }

  return (
    <Modal
      visible={visible}
      aria-label={t("search.title")}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={close}
    >
      <ModalViewport visible={visible}>
        <MaritimeBackdrop>
          <View style={[styles.column, { paddingTop: insets.top || MIN_TOP_SPACE }]}>
            <SearchField ref={field} text={text} onChangeText={setText} onCancel={close} />
            <SearchPage text={text} onChangeText={setText} leaveFor={leaveFor} />
          </View>
        </MaritimeBackdrop>
      </ModalViewport>
    </Modal>
  )
}

const styles = StyleSheet.create({
  column: { flex: 1, width: "100%", maxWidth: 720, alignSelf: "center" },
})
