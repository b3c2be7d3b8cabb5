import type { ReactElement } from "react"
import { StyleSheet, View } from "react-native"
import { Text } from "../Text"
import { CloseLink, type CloseLinkProps } from "./CloseLink"
import { HeaderBand, type HeaderBandProps } from "./HeaderBand"
import { HEADER_LOOKS } from "./headerLooks"

type ClosingHeaderProps = HeaderBandProps & {
  /** A text gets the header's look; a ready-made element keeps its own. */
  title: string | ReactElement
  /** Above the title. */
  kicker?: string
  subtitle?: string
  close: CloseLinkProps
}

/** The header of a page that is closed rather than left backwards. Its children stand before the way out. */
export function ClosingHeader({ title, kicker, subtitle, close, children, ...band }: ClosingHeaderProps) {
  const titleLook = [HEADER_LOOKS.title, !!(kicker || subtitle) && HEADER_LOOKS.titleOfTwoLines]
  return (
    <HeaderBand {...band}>
      <View style={styles.titles}>
        {!!kicker && <Text style={HEADER_LOOKS.subtitle}>{kicker}</Text>}
        {typeof title === "string" ? (
          <Text role="heading" numberOfLines={1} style={titleLook}>
            {withSmallMark(title)}
          </Text>
        ) : (
          title
        )}
        {!!subtitle && <Text style={HEADER_LOOKS.subtitle}>{subtitle}</Text>}
      </View>
      {children}
      <CloseLink {...close} />
    </HeaderBand>
  )
}

/** At the title's size and ink, a leading "●" is a blot. */
function withSmallMark(title: string) {
  const [mark] = /^[●✦] /.exec(title) ?? []
  if (!mark) return title
  return (
    <>
      <Text tone="brass" style={styles.mark}>
        {mark}
      </Text>
      <Text>{title.slice(mark.length)}</Text>
    </>
  )
}

const styles = StyleSheet.create({
  titles: { flex: 1, paddingVertical: 6 },
  mark: { fontSize: 11, letterSpacing: 2 },
})
