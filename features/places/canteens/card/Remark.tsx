import { StyleSheet, View } from "react-native"
import { Text } from "@/ui/Text"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { ALL_POPULAR_SPOTS, ALL_SPOT_REVIEWS, type SpotRemark } from "../spotRecords"

const SOURCES = { spot_tip: [ALL_POPULAR_SPOTS], spot_review: [ALL_SPOT_REVIEWS] }

type RemarkProps = {
  type: keyof typeof SOURCES
  remark: SpotRemark
  /** Who says so. Without one the words stand elsewhere on the card, and only the actions here. */
  speaker?: string
}

/** A member's tip or comment, which others can report. */
export function Remark({ type, remark: { id, text, viewerIsAuthor }, speaker }: RemarkProps) {
  return (
    <View>
      {!!speaker && (
        <Text variant="small" tone="soft">
          <Text tone="dim">{speaker} · </Text>「{text}」
        </Text>
      )}
      {viewerIsAuthor === false && (
        <UgcContentActions targetType={type} targetId={id} refreshes={SOURCES[type]} style={styles.actions} />
      )}
    </View>
  )
}

// Tall enough to be hit; the lines stay as close as they look.
const styles = StyleSheet.create({ actions: { justifyContent: "flex-end", marginVertical: -10 } })
