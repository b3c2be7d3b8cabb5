/*
 * Lays out the page behind a shared link: fixed titles, one paper card and the brand's footer. The
 * hook reads the shout, and its whole result is handed to the card, which shows exactly one state
 * of it. Only the card's content depends on the answer, so the page around it stays put while
 * loading or retrying.
 */
import { ScrollView, StyleSheet } from "react-native"
import { useSafeAreaInsets } from "react-native-safe-area-context"
import { EmptyState } from "@/ui/EmptyState"
import { LoadingLine } from "@/ui/LoadingLine"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Titles } from "@/ui/Titles"
import { BrandFooter } from "./sharedPage/BrandFooter"
import { CtaBlock } from "./sharedPage/CtaBlock"
import { OpenShout } from "./sharedPage/OpenShout"
import { useSharedShout } from "./sharedPage/useSharedShout"

/**
 * Looked up by status without a fallback, so a status that is neither "error" nor "open" needs its
 * entry here.
 */
const NOT_OPEN = {
  claimed: { title: "这声喊已经有人接住了 ⚓", note: "晚了一步 —— 公海上随时有新的喊声在等接" },
  done: { title: "这件事已经办成了 ⚓", note: "一声喊、一次接住、一笔档案 —— 公海上还有新的" },
  expired: { title: "这声喊已过期", note: "喊一声限时 48 小时 —— 公海上随时有新的在等接" },
  cancelled: { title: "这声喊已被撤回", note: "公海上随时有新的喊声在等接" },
  gone: { title: "这条链接打不开了", note: "链接可能不完整或已失效 —— 公海上随时有新的喊声在等接" },
}

/** What a shared shout's link opens, for anybody. It is in Chinese alone, and tells nothing of the author. */
export function ShoutView(link: { id: string; hasInvite: boolean }) {
  const read = useSharedShout(link)
  // The insets are added to the page's own padding: with a top inset of 47 the content starts 87
  // below the edge.
  const { top, bottom } = useSafeAreaInsets()
  return (
    <ScrollView contentContainerStyle={[styles.column, { paddingTop: top + 40, paddingBottom: bottom + 28 }]}>
      <Titles
        kicker="OPEN SEA · 喊一声"
        title="有位同船人喊了一声"
        lead="清北同船互助 · 一声喊、一次接住、一笔档案"
        leadTone="soft"
        variant="display"
        centered
      />
      <PaperPanel texture={false} contentStyle={styles.card}>
        <CardContent {...read} />
      </PaperPanel>
      <BrandFooter />
    </ScrollView>
  )
}

/**
 * The order matters: once the missing shout, "error" and "open" have returned, the statuses left
 * are those with a notice in NOT_OPEN. Only "error" offers a retry.
 */
function CardContent({ shout, retry }: ReturnType<typeof useSharedShout>) {
  if (!shout) return <LoadingLine text="正在展开这声喊…" />
  if (shout.status === "error") {
    const action = { label: "重试", onPress: retry }
    return (
      <EmptyState
        bare
        role="alert"
        title="读取失败"
        note="网络没接上，这声喊还在 —— 稍后重试"
        action={action}
      />
    )
  }
  if (shout.status === "open") {
    return (
      <>
        <OpenShout shout={shout.item} />
        <CtaBlock smallPrint="清北在校生 / 校友实名社区 · 喊一声匹配前不露身份，接住后才建私聊" />
      </>
    )
  }
  return (
    <>
      <EmptyState bare {...NOT_OPEN[shout.status]} />
      <CtaBlock smallPrint="进来看看正在等接的喊声 · 清北在校生 / 校友实名社区" />
    </>
  )
}

const styles = StyleSheet.create({
  column: { width: "100%", maxWidth: 560, alignSelf: "center", gap: 18, paddingHorizontal: 18 },
  card: { gap: 16, padding: 22 },
})
