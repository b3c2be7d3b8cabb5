import { StyleSheet } from "react-native"
import { TextLink } from "../TextLink"

export type CloseLinkProps = { label: string; description?: string; onPress: () => void }

/** The way out at the right end of a page's header. */
export function CloseLink(props: CloseLinkProps) {
  return <TextLink {...props} bold hitSlop={14} style={styles.link} />
}

const styles = StyleSheet.create({ link: { minHeight: 24 } })
