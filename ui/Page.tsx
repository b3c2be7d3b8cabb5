import type { ReactNode, Ref } from "react"
import { RefreshControl, ScrollView, type ScrollViewProps, StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { type ColumnWidth, ColumnWidthContext, useColumnStyle } from "./Column"
import { CompactPageHeader } from "./CompactPageHeader"
import { KeyboardAvoider } from "./KeyboardAvoider"
import { MembersOnly } from "./MembersOnly"
import { goBack, type Href } from "./navigation"
import { MaritimeBackdrop } from "./panels/MaritimeBackdrop"
import type { Refresh } from "./useRefresh"

type PageProps = {
  /** Gives the page the compact header with its way back. */
  title?: string
  subtitle?: string
  /** Where that leads when a link has opened this page first. */
  backTo?: Href
  /** In place of the compact header, such as the top bar. */
  header?: ReactNode
  width?: ColumnWidth
  textureOpacity?: number
  membersOnly?: boolean
  /** A `PageScroll` or a list, and what stays above or below it in a `Column`. */
  children?: ReactNode
}

/** The frame of a screen: paper, header, the width of its column, and room for the keyboard. */
export function Page(props: PageProps) {
  const { title, subtitle, backTo, header, width = "regular", textureOpacity, membersOnly, children } = props
  const page = (
    <MaritimeBackdrop textureOpacity={textureOpacity}>
      <ColumnWidthContext value={width}>
        {header}
        {title !== undefined && (
          <CompactPageHeader title={title} subtitle={subtitle} onBack={() => goBack(backTo)} />
        )}
        <KeyboardAvoider style={styles.body}>{children}</KeyboardAvoider>
      </ColumnWidthContext>
    </MaritimeBackdrop>
  )
  return membersOnly ? <MembersOnly>{page}</MembersOnly> : page
}

/** The style of a page's scrolling content: its column, clear of the phone's lower edge. */
export const useScrollContentStyle = () => [
  useColumnStyle(),
  { paddingTop: 12, paddingBottom: 28 + useSafeAreaInsets().bottom },
]

export type PageScrollProps = ScrollViewProps & {
  ref?: Ref<ScrollView>
  gap?: number
  /** The phone's pull. For the browser the screen puts a `RefreshButton` on a row that it has anyway. */
  refresh?: Refresh
}

/** A page's content that scrolls as a whole. */
export function PageScroll({ gap = 14, refresh, contentContainerStyle, ...props }: PageScrollProps) {
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      refreshControl={
        refresh && <RefreshControl refreshing={refresh.isRefreshing} onRefresh={refresh.onRefresh} />
      }
      contentContainerStyle={[useScrollContentStyle(), { gap }, contentContainerStyle]}
      {...props}
    />
  )
}

const styles = StyleSheet.create({ body: { flex: 1 } })
