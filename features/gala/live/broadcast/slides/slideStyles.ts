import { StyleSheet } from "react-native"
import { BROADCAST, GOLD } from "../../../look/palette"

/** Two columns, which stand one above the other on the narrow canvas. */
export const slideStyles = StyleSheet.create({
  columns: { flex: 1, flexDirection: "row", flexWrap: "wrap", alignContent: "stretch", gap: 28 },
  main: { flexGrow: 5, flexShrink: 1, flexBasis: 560, justifyContent: "center", gap: 16 },
  side: { flexGrow: 1, flexShrink: 1, flexBasis: 350, justifyContent: "space-between", gap: 10 },
  panel: {
    padding: 24,
    borderWidth: 1,
    borderColor: BROADCAST.line,
    borderRadius: 12,
    backgroundColor: BROADCAST.panel,
  },
  paper: {
    padding: 24,
    borderWidth: 2,
    borderColor: GOLD,
    borderRadius: 12,
    backgroundColor: BROADCAST.paper,
  },
  row: { flexDirection: "row", alignItems: "center", gap: 14 },
  baseline: { flexDirection: "row", alignItems: "baseline", gap: 12 },
  ruled: { borderTopWidth: 1, borderColor: BROADCAST.line },
  fill: { flex: 1, minWidth: 0 },
})
