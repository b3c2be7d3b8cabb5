/*
 * Shows a card that leads into writing or editing a reflection on one game, and the sheet which
 * that card opens. One query gives the saved reflection, another the pending entries, and either
 * can supply the id that the card offers. A press copies scope, id and label into state, and the
 * sheet lives from that copy until it is closed, the prompt is disabled, the scope changes or a
 * different id is offered.
 */
import { useRef, useState } from "react"
import { StyleSheet, View } from "react-native"
import { ExplorationReflectionSheet } from "@/features/reflections/ExplorationReflectionSheet"
import { ReadFailure } from "@/features/reflections/ReadFailure"
import { useExplorationReflectionEntry } from "@/features/reflections/useExplorationReflectionEntry"
import { Icon } from "@/ui/Icon"
import { LoadingLine } from "@/ui/LoadingLine"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"

const CARDS = {
  unwritten: {
    title: "留一句经历回声",
    line: "两次点击就能记下这次体验对你的真实影响；也可以稍后再说。",
    description: "为这次实景局写经历回声",
  },
  saved: {
    title: "编辑经历回声",
    line: "这条回声已经保存；可以继续修改或撤回。",
    description: "编辑这次实景局的经历回声",
  },
}

type PromptProps = { expeditionId: string; signupId: string; enabled: boolean }

type OpenedSheet = { scope: string; sourceId: string; label: string }

/** The way into a player's reflection on a game. It offers only what the service has confirmed. */
export function ExpeditionReflectionPrompt({ expeditionId, signupId, enabled }: PromptProps) {
  const source = { sourceType: "expedition", sourceId: signupId } as const
  const { reflectionQ, pendingQ, userId } = useExplorationReflectionEntry(source, enabled)
  const cardRef = useRef<View>(null)

  const saved = reflectionQ.data?.reflections[0]
  const pending = pendingQ.data?.pending
    .filter((entry) => entry.sourceType === "expedition")
    .find(({ summary }) => summary.expeditionId === expeditionId)
  // A saved reflection goes before a pending one. When the read of the reflection failed, nothing
  // is offered even if an entry is pending, since the card couldn't tell writing from editing.
  const offeredId = reflectionQ.isError ? undefined : (saved ?? pending)?.sourceId

  // An open sheet outlasts the offer, which each of its own writes takes away for a moment.
  const scope = `${userId}:${expeditionId}:${signupId}`
  const [opened, setOpened] = useState<OpenedSheet>()
  // While the offer is gone, the opened id is compared with itself and the sheet stays. Opened on
  // A, an offer of undefined gives A against A and keeps it; an offer of B closes it.
  const isOutdated =
    opened && (!enabled || opened.scope !== scope || (offeredId ?? opened.sourceId) !== opened.sourceId)
  // Setting state during the render makes React render again at once, before an outdated sheet
  // reaches the screen. The condition is false on that next pass, so it doesn't loop.
  if (isOutdated) setOpened(undefined)

  // This return has to stay below the hooks, whose order must be the same in each render.
  if (!enabled) return null
  // An open sheet skips this branch, so a refetch that empties the offer doesn't replace it with
  // the loading line.
  if (!offeredId && !opened) {
    if (pendingQ.isLoading || reflectionQ.isLoading)
      return <LoadingLine text="正在确认经历回声资格…" style={styles.checking} />
    // With the reads settled and nothing to offer, the prompt stays away; only a failed read of
    // the pending entries gets a retry.
    if (!pendingQ.isError) return null
    return (
      <ReadFailure
        title="经历回声入口暂时没读出来"
        note="战报不受影响；重新读取后再确认是否轮到你写。"
        retryDescription="重试读取实景局回声资格"
        onRetry={() => void pendingQ.refetch()}
      />
    )
  }

  const card = CARDS[saved ? "saved" : "unwritten"]
  return (
    <>
      {!!offeredId && (
        <Pressable
          ref={cardRef}
          aria-label={card.description}
          onPress={() =>
            setOpened({ scope, sourceId: offeredId, label: pending?.summary.theme || "这次实景局" })
          }
        >
          <PaperPanel texture={false} screws={false} style={styles.panel} contentStyle={styles.card}>
            <View style={styles.words}>
              <Text variant="kicker" style={styles.eyebrow}>
                AFTER THE EXPERIENCE
              </Text>
              <Text variant="heading">{card.title}</Text>
              <Text variant="caption" tone="dim">
                {card.line}
              </Text>
            </View>
            <Icon name="chevron-forward" color={MARITIME.purple} />
          </PaperPanel>
        </Pressable>
      )}
      {opened && (
        <ExplorationReflectionSheet
          source={{ ...source, sourceId: opened.sourceId }}
          contextLabel={opened.label}
          returnFocusRef={cardRef}
          onClose={() => setOpened(undefined)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  checking: { flexDirection: "row", paddingVertical: 12 },
  panel: { borderColor: MARITIME.purple },
  card: { flexDirection: "row", alignItems: "center", gap: 12, padding: 16 },
  words: { flex: 1, gap: 3 },
  eyebrow: { color: MARITIME.purple },
})
