import { StyleSheet } from "react-native"
import { Text } from "../Text"
import { BrassPlate } from "./BrassPlate"
import { DarkGoldPanel } from "./DarkGoldPanel"

/** The dark head of a page that lists something. */
export function ListHero({ plate, title, line }: { plate: string; title: string; line: string }) {
  return (
    <DarkGoldPanel contentStyle={styles.panel}>
      <BrassPlate>{plate}</BrassPlate>
      <Text role="heading" variant="title" tone="onDark" style={styles.title}>
        {title}
      </Text>
      <Text variant="small" tone="onDarkDim">
        {line}
      </Text>
    </DarkGoldPanel>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 8, paddingHorizontal: 20, paddingTop: 22, paddingBottom: 20 },
  title: { marginTop: 2, fontSize: 24, lineHeight: 34 },
})
