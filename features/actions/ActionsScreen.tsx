/*
 * Shows the member's open actions as rows on one sheet of paper, or points to activities and deeds
 * when there are none. The query's answer goes through `Loaded`, which gets the texts for waiting
 * and failure, and is then narrowed to what the platform can show before `ActionList` draws it.
 * Texts are kept here as pairs of Chinese and English, from which `useOwnTexts` takes the ones for
 * the member.
 */
import { useQuery } from "@tanstack/react-query"
import { Platform, StyleSheet, View } from "react-native"
import { type CurrentAction, currentActionsVisibleOnPlatform } from "@/core/actions/currentAction"
import { currentActionsQuery } from "@/core/queries/currentActions"
import { useUser } from "@/core/session/InviteAuthProvider"
import { BUTTON_LOOKS, Button } from "@/ui/Button"
import { CompactPageHeader } from "@/ui/CompactPageHeader"
import { EmptyState } from "@/ui/EmptyState"
import { Loaded } from "@/ui/Loaded"
import { openPage } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { CurrentActionRow } from "./CurrentActionRow"

/**
 * In each pair Chinese comes first and English second; `as const` keeps the pairs as fixed tuples
 * for the type checker. The groups `failed` and `empty` are handed on whole, so their keys must
 * fit the props of the components that take them.
 */
const TEXTS = {
  title: ["我的行动", "My actions"],
  subtitle: ["从真实状态继续，不必重新发起", "Continue from real progress without starting over"],
  intro: [
    "这里不创造新任务，只把你选过的尝试、下一场想去的活动、发出的邀请、同行约定和实景局带回来。",
    "This page creates no new tasks. It brings back your chosen experiments, next activities, invitations, companion plans, and real-world meetups.",
  ],
  loading: ["正在读取你的行动…", "Loading your actions…"],
  failed: {
    title: ["行动暂时没读到", "Actions could not be loaded"],
    note: [
      "原来的收件箱、活动和实景入口仍可使用；这里不会把读取失败伪装成“没有行动”。",
      "Inbox, activities, and real-world entries still work. A load failure is never disguised as an empty list.",
    ],
    retry: ["重新读取 →", "Retry →"],
  },
  empty: {
    title: ["这些场景里现在没有进行中的行动", "No active actions in these scenes"],
    note: [
      "可以先逛一圈真实活动，或从 100 件事里选一个想尝试的方向。",
      "Browse real activities or choose something to try from 100 Things.",
    ],
  },
  activities: ["去逛活动 →", "Browse activities →"],
  deeds: ["看看 100 件事 →", "See 100 Things →"],
} as const

/** Everything that the member has under way, the most urgent first. */
export function ActionsScreen() {
  const t = useOwnTexts(TEXTS)
  const { user } = useUser()
  // The id is undefined as long as there is no user, so the query has to be built for that case
  // too.
  const read = useQuery(currentActionsQuery(user?.id))
  // A list that could not be renewed may ask for answers that were given long ago.
  const data = read.isError ? undefined : read.data
  // `data` is put after the spread so that it replaces the query's own. React Query keeps the last
  // good list when a renewal fails, and without this the old rows would stay in the read beside
  // the error. The way back replaces this page instead of stacking the chat on top of it. From a
  // width of 1,280 on, the page is 1,040 wide; at 1,279 it is still regular.
  return (
    <Page
      header={
        <CompactPageHeader
          title={t.title}
          subtitle={t.subtitle}
          onBack={() => openPage("/(tabs)/chat", { replace: true })}
        />
      }
      width={useResponsiveWidth() >= 1_280 ? 1_040 : "regular"}
      membersOnly
    >
      <PageScroll>
        <View style={styles.intro}>
          <Text variant="kicker" bold style={styles.kicker}>
            IDENTITY → ACTION → OUTCOME
          </Text>
          <Text variant="small" tone="soft">
            {t.intro}
          </Text>
        </View>
        <Loaded read={{ ...read, data }} loading={t.loading} failed={t.failed}>
          {({ actions }) => <ActionList actions={currentActionsVisibleOnPlatform(actions, Platform.OS)} />}
        </Loaded>
      </PageScroll>
    </Page>
  )
}

/**
 * The spread copies the link look and replaces its `text` as a whole, so nothing else that stood
 * in `text` is kept.
 */
const linkIn = (color: string) => ({ ...BUTTON_LOOKS.link, text: { color } })

function ActionList({ actions }: { actions: CurrentAction[] }) {
  const t = useOwnTexts(TEXTS)
  // The list was narrowed to the platform before it came here. A member whose actions are all
  // hidden on this platform therefore sees the empty state too, not a blank sheet.
  if (actions.length === 0)
    return (
      <EmptyState {...t.empty}>
        <View style={styles.links}>
          <Button
            label={t.activities}
            look={linkIn(MARITIME.purple)}
            onPress={() => openPage("/activities")}
          />
          <Button label={t.deeds} look={linkIn(MARITIME.red)} onPress={() => openPage("/deeds")} />
        </View>
      </EmptyState>
    )
  // Rows keep the order in which they arrive. The final one is told so, to leave out its dividing
  // line: of three actions, that is index 2.
  return (
    <PaperPanel screws={false} texture={false} contentStyle={styles.list}>
      {actions.map((action, index) => (
        <CurrentActionRow key={action.id} action={action} last={index === actions.length - 1} />
      ))}
    </PaperPanel>
  )
}

const styles = StyleSheet.create({
  intro: { gap: 4, marginVertical: 4, paddingLeft: 12, borderLeftWidth: 3, borderLeftColor: MARITIME.purple },
  kicker: { color: MARITIME.purple },
  list: { padding: 5 },
  links: { flexDirection: "row", flexWrap: "wrap", justifyContent: "center", columnGap: 24 },
})
