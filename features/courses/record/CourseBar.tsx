import type { ReactNode } from "react"
import { StyleSheet } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { MARITIME } from "@/ui/palette"

/** The top of the directory and of a course's page: one thing at each end. */
export function CourseBar({ children }: { children: ReactNode }) {
  return (
    <SafeAreaView edges={["top"]} style={styles.bar}>
      {children}
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 16,
    paddingVertical: 4,
    borderBottomWidth: 1,
    borderBottomColor: MARITIME.line,
    backgroundColor: MARITIME.paperSoft,
  },
})
