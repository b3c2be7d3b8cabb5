import { StyleSheet, View } from "react-native"
import { CompassMark } from "@/ui/CompassMark"
import { EmptyState } from "@/ui/EmptyState"
import { Page } from "@/ui/Page"

/** Stands at the address of a tool that is no part of the product. */
export function CalibrateScreen() {
  return (
    <Page title="坐标校准 · 内部工具" backTo="/expedition/host" textureOpacity={0.22}>
      <View style={styles.middle}>
        <EmptyState
          bare
          picture={<CompassMark />}
          title="这是一页内部校准工具"
          note="只在开发环境使用，生产环境不开放。实景局玩法本身不受影响。"
        />
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({ middle: { flex: 1, justifyContent: "center" } })
