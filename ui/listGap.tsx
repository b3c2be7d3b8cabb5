import { View } from "react-native"

/**
 * The space between two entries of a scrolling list, for its `ItemSeparatorComponent`. A `gap` in the list's style
 * belongs to no entry, and a list whose edge falls into one draws everything from its beginning.
 */
export const listGap = (height: number) => () => <View style={{ height }} />
