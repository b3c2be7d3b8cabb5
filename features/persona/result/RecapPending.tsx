/*
 * Fills the page while a test's result can't be shown, with a line on where things stand and two
 * ways on. Recap shows it when it finds no result and can't be certain that the test is untaken,
 * and renders ResultCard instead once a result is found. Retesting goes through the caller's
 * callback, closing through leaveTests.
 */
import { StyleSheet, View } from "react-native"
import { BRAND_PURPLE, BRAND_RED } from "@/shell/links/brand"
import { Button } from "@/ui/Button"
import { Page, PageScroll } from "@/ui/Page"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { testSerialForDim } from "../personaTests"
import { leaveTests } from "../runner/testNavigation"
import type { PersonaTest } from "../scoring/persona"

type RecapPendingProps = { test: PersonaTest; isSyncing: boolean; onRetest: () => void }

/** Stands in for a result that neither the device nor the service has given so far. */
export function RecapPending({ test, isSyncing, onRetest }: RecapPendingProps) {
  // The sync flag changes just one sentence, which is a polite live region so that a screen reader
  // announces the change. Both buttons stay enabled during the sync, so nobody has to wait for it.
  return (
    <Page width={480}>
      <PageScroll contentContainerStyle={styles.page}>
        <PaperPanel texture={false} contentStyle={styles.panel}>
          <View style={styles.top}>
            <Text variant="kicker" tone="brass">
              PROFILE RECAP
            </Text>
            <Text aria-hidden variant="title">
              <Text style={{ color: BRAND_PURPLE }}>T</Text> <Text style={{ color: BRAND_RED }}>P</Text>
            </Text>
          </View>
          <View>
            <Text role="heading" variant="display">
              {test.label}
            </Text>
            <Text variant="meta" tone="dim">
              {testSerialForDim(test.id)} · RESULT CARD
            </Text>
          </View>
          <Text aria-live="polite" variant="heading">
            {isSyncing ? "正在同步你的上次结果。" : "这台设备暂时没有取到上次结果。"}
          </Text>
          <Text variant="small" tone="dim">
            已做完的同学会直接看到新版结果海报；如果数据还没同步，可以重测一次刷新卡片。
          </Text>
          <Button size="large" label="↻ 重测一次" onPress={onRetest} />
          <Button look="quiet" label="关闭" onPress={leaveTests} />
        </PaperPanel>
      </PageScroll>
    </Page>
  )
}

/**
 * Growing to the full height centres a short panel, while taller content can still scroll.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: "center" },
  panel: { gap: 12, padding: 22 },
  top: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
})
