import { StyleSheet, View } from "react-native"
import { Text } from "@/ui/Text"
import { UgcContentActions } from "@/ui/UgcContentActions"
import type { HiddenRemarks, RemarkType } from "../list/useHiddenRemarks"
import type { SpotRemark } from "../spotRecords"

type RemarkProps = {
  type: RemarkType
  remark: SpotRemark
  /** Who says so. Without one the words stand elsewhere on the card, and only the actions here. */
  speaker?: string
  onHandled: HiddenRemarks["hide"]
}

/** A member's tip or comment, which others can report. */
export function Remark({ type, remark: { id, text, viewerIsAuthor }, speaker, onHandled }: RemarkProps) {
  return (
    <View>
      {!!speaker && (
        <Text variant="small" tone="soft">
          <Text tone="dim">{speaker} · </Text>「{text}」
        </Text>
      )}
      {viewerIsAuthor === false && (
        <UgcContentActions
          targetType={type}
          targetId={id}
          onHandled={(outcome) => onHandled(type, id, outcome)}
          style={styles.actions}
        />
      )}
    </View>
  )
}

// Tall enough to be hit; the lines stay as close as they look.
const styles = StyleSheet.create({ actions: { justifyContent: "flex-end", marginVertical: -10 } })
