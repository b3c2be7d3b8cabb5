import type { ReactNode } from "react"
import { StyleSheet, type ViewStyle } from "react-native"
import type { Href } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/** A white box with an ink border and a hard shadow, like a printed card. */
export const PRINTED_BOX: ViewStyle = {
  borderWidth: 1,
  borderColor: MARITIME.nearBlack,
  backgroundColor: MARITIME.surface,
  shadowColor: MARITIME.nearBlack,
  shadowOffset: { width: 2, height: 2.5 },
  shadowOpacity: 1,
  shadowRadius: 0,
  elevation: 3,
}

type GuideFrameProps = { backTo: Href; footer: string; children: ReactNode }

export function GuideFrame({ backTo, footer, children }: GuideFrameProps) {
  return (
    <Page title="dad · 新生指南" backTo={backTo} width="narrow">
      {/* A page of nothing but text has no other stop by which a keyboard could scroll it. */}
      <PageScroll tabIndex={0}>
        {children}
        <Text variant="caption" tone="dim" centered style={styles.footer}>
          {footer}
        </Text>
      </PageScroll>
    </Page>
  )
}

const styles = StyleSheet.create({ footer: { marginTop: 12, fontSize: 11 } })
