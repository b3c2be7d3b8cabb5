import { StyleSheet } from "react-native"
import { MaritimeSectionLabel } from "../panels/MaritimeSectionLabel"

type SectionHeaderProps = {
  /** With its leading zero, such as "01". */
  num: string
  title: string
  right?: string
}

/** The heading of one of a page's numbered sections. */
export function SectionHeader({ num, title, right }: SectionHeaderProps) {
  return <MaritimeSectionLabel title={`${num} · ${title}`} right={right} style={styles.header} />
}

const styles = StyleSheet.create({ header: { flexWrap: "wrap", rowGap: 2, marginTop: 2, marginBottom: 12 } })
