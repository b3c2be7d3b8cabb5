/*
 * Lets a member fill in and create a game, with the fields for the game in one column and the
 * route and the creation in the other. The sections hold no copy of the form: they get the same
 * value and report partial changes to one handler. That handler writes them to the unsent draft,
 * which the creation also works from.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { Notice } from "@/ui/Notice"
import { Page, PageScroll } from "@/ui/Page"
import { BrassPlate } from "@/ui/panels/BrassPlate"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { Text } from "@/ui/Text"
import { useUnsent } from "@/ui/useUnsent"
import { CreateSection } from "./host/CreateSection"
import { GameFields } from "./host/GameFields"
import { answersFailure, emptyHostForm, type HostForm, withoutConfirmations } from "./host/hostForm"
import { RouteFields } from "./host/RouteFields"
import { useCreateGame } from "./host/useCreateGame"
import { useExpeditionLayout } from "./parts/useExpeditionLayout"
import type { ExpeditionCampus } from "./rules/vocabulary"

/** The form for a scheduled game, or for one that starts on the spot. `campus` is the one it begins with. */
export function ExpeditionHostScreen({ campus }: { campus: ExpeditionCampus }) {
  const { contentPadding, gap, wide } = useExpeditionLayout()
  // Kept in state so that it stays the same object over all renders, because `keeps` below
  // compares by identity. A `campus` that changes later doesn't alter it.
  const [blank] = useState(() => emptyHostForm(campus))
  // An untouched form yields undefined, so there is nothing to keep. An edited one is kept without
  // its confirmations, which the member has to give again for a restored draft.
  const [form, unsent] = useUnsent("expedition", blank, {
    keeps: (now) => (now === blank ? undefined : withoutConfirmations(now)),
  })
  const create = useCreateGame(unsent)

  // The failure of the last attempt stays on the screen until a change answers it; edits that have
  // nothing to do with it leave it standing.
  function change(changes: Partial<HostForm>) {
    unsent.change(changes)
    if (answersFailure(changes)) create.clearFailure()
  }

  // `half` gives the columns equal shares and applies just where they stand side by side.
  const column = [styles.column, wide && styles.half]
  return (
    <Page title="办一场" backTo="/expedition" width="wide">
      <PageScroll contentContainerStyle={{ paddingHorizontal: contentPadding }}>
        <DarkGoldPanel contentStyle={styles.hero}>
          <BrassPlate>主理人 · HOST</BrassPlate>
          <Text role="heading" variant="title" tone="onDark">
            你来办，平台给工具
          </Text>
          <Text variant="small" tone="onDarkDim">
            点位从预审白名单选 · 全数字打卡 · 玩家履约你把关，平台管撮合和邀请
          </Text>
        </DarkGoldPanel>
        <Notice
          tone="success"
          text="当前仅开放「校园寻宝内测」。追踪战的实时位置边界与胜负规则尚未完成验收，暂不接受创建。"
        />
        <View testID="expedition_host_fluid_layout_v2" style={[{ gap }, wide && styles.columns]}>
          <View style={column}>
            <GameFields form={form} onChange={change} />
          </View>
          <View style={column}>
            <RouteFields form={form} onChange={change} />
            <CreateSection form={form} onChange={change} create={create} />
          </View>
        </View>
      </PageScroll>
    </Page>
  )
}

const styles = StyleSheet.create({
  hero: { gap: 8, padding: 18 },
  columns: { flexDirection: "row" },
  column: { gap: 16 },
  half: { flex: 1 },
})
