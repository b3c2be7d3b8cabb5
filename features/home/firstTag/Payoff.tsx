/*
 * Tells a member how the pick went: a failure with a retry, a waiting line, or the others who
 * carry the tag. Two things run side by side, the save that the parent owns and a search that this
 * component starts, and the result waits for both. A retry goes through the parent's write again,
 * with the same tag.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { hasTag } from "@/core/cardFields"
import { NAMELESS } from "@/core/queries/recordFields"
import { haptics } from "@/platform/haptics"
import { Button } from "@/ui/Button"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { LoadingLine } from "@/ui/LoadingLine"
import { openPage, openProfile } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import type { Write } from "@/ui/useWrite"
import { tagPayoffQuery } from "./firstTag"

/**
 * Limits the chips only. With 7 people found, the sentence says 7 and 4 of them are named.
 */
const MOST_NAMED = 4

type PayoffProps = {
  tag: string
  save: Write<string>
  /** By the profile as it has been read since. */
  isFound: boolean
  onDone: () => void
}

/** What follows a pick: who else carries the tag. */
export function Payoff({ tag, save, isFound, onDone }: PayoffProps) {
  // Starts as soon as the payoff mounts, without waiting for the save.
  const found = useQuery(tagPayoffQuery(tag))
  // While a retry runs, the waiting line takes the place of the alert, even if the last failure is
  // still set.
  if (save.failure && !save.isRunning) {
    return (
      <>
        <Text role="alert" variant="heading" tone="danger">{`没存上「${tag}」`}</Text>
        <Text variant="small" tone="soft">
          {save.failure}
        </Text>
        <Button label="重试" onPress={() => save.run(tag)} />
      </>
    )
  }
  // Only a pending search holds the result back. One that has failed goes on without data and
  // reads like a search that found nobody.
  if (save.isRunning || found.isPending) return <LoadingLine text="标好了，正在看谁跟你标了同一个…" />

  // The search takes the tag as plain text, so a hit counts only if its own tags hold the tag.
  const crew = found.data?.filter(({ tags }) => hasTag(tags, tag)) ?? []
  const alone = isFound
    ? `暂时没搜到同标签的人，但你已经进了名录 —— 别人搜「${tag}」时能看到你。`
    : "暂时没搜到同标签的人。"
  return (
    <>
      <Text variant="heading">{`已标「${tag}」${isFound ? "· 你现在能被搜到了" : ""}`}</Text>
      <Text variant="small" tone="soft">
        {crew.length > 0 ? `找到 ${crew.length} 位也标了「${tag}」的船员` : alone}
      </Text>
      {crew.length > 0 && (
        <ChipRow>
          {crew.slice(0, MOST_NAMED).map(({ id, name }) => (
            <Chip key={id} label={name.trim() || NAMELESS} onPress={() => openProfile(id)} />
          ))}
        </ChipRow>
      )}
      <View style={styles.buttons}>
        <Button
          label="看全部 →"
          onPress={() => openPage({ pathname: "/search", params: { q: tag } })}
          style={styles.button}
        />
        <Button
          look="outline"
          label="知道了"
          onPress={() => {
            haptics.selectionTick()
            onDone()
          }}
          style={styles.button}
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", gap: 10, marginTop: 2 },
  button: { flex: 1 },
})
