import type { ReactNode } from "react"
import { StyleSheet } from "react-native"
import { Pressable } from "../Pressable"
import { Text } from "../Text"
import { HeaderBand } from "./HeaderBand"
import { HEADER_LOOKS } from "./headerLooks"

type BackHeaderProps = {
  /** Pressed together with the chevron. */
  label: string
  /** For screen readers, in place of the label. */
  description?: string
  /** Off for a label that brings its own arrow, or that closes the page. */
  chevron?: boolean
  onBack: () => void
  /** Small print at the right end. */
  caption?: string
  /** At the right end. */
  children?: ReactNode
}

/** Looks like the compact header, for a page whose way back has words. */
export function BackHeader(props: BackHeaderProps) {
  const { label, description = label, chevron = true, onBack, caption, children } = props
  return (
    <HeaderBand style={styles.line}>
      <Pressable
        aria-label={description}
        takesFastTaps
        onPress={onBack}
        style={[styles.back, chevron && styles.hanging]}
      >
        {chevron && <Text style={[HEADER_LOOKS.chevron, styles.chevron]}>‹</Text>}
        <Text numberOfLines={1} style={[HEADER_LOOKS.title, styles.label]}>
          {label}
        </Text>
      </Pressable>
      {!!caption && (
        <Text numberOfLines={2} style={[HEADER_LOOKS.subtitle, styles.caption]}>
          {caption}
        </Text>
      )}
      {children}
    </HeaderBand>
  )
}

const styles = StyleSheet.create({
  line: { minHeight: 53, justifyContent: "space-between" },
  back: { flexShrink: 1, flexDirection: "row", alignItems: "center" },
  // Into the margin, where the compact header's chevron stands.
  hanging: { marginLeft: -8 },
  chevron: { minWidth: 42, textAlign: "center" },
  label: { flexShrink: 1 },
  caption: { flex: 1, textAlign: "right" },
})
