/*
 * Offers often used tags as chips and hands the tapped one to its parent, without saving anything
 * itself. The pool comes from a query and is ranked against the member's own tags; the tag editor
 * is the way out when nothing can be offered.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet } from "react-native"
import { Button } from "@/ui/Button"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { LoadingLine } from "@/ui/LoadingLine"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { TAG_EDITOR, tagCandidates, tagPoolQuery } from "./firstTag"

type TagChoiceProps = { ownTags: readonly string[]; onPick: (tag: string) => void }

const openEditor = () => openPage(TAG_EDITOR)

/** Why the member can't be found, and the tags that would change it. */
export function TagChoice({ ownTags, onPick }: TagChoiceProps) {
  const pool = useQuery(tagPoolQuery())
  // The list is empty while the pool loads, when it fails, and when it holds nothing new for this
  // member. The first case shows the waiting line, so the lone editor button has to check that
  // nothing is pending; the other two both end at that button.
  const candidates = pool.isSuccess ? tagCandidates(pool.data, ownTags) : []
  return (
    <>
      <Text variant="heading">加一个标签，你才会出现在别人的搜索里</Text>
      <Text variant="meta" tone="dim">
        船长搜人时，只会搜到填过标签或写过公司/职位的人。答每日一问不算——那些标签系统会另记一份。
      </Text>
      {pool.isPending && <LoadingLine text="在看大家都标了什么…" style={styles.waiting} />}
      {!pool.isPending && candidates.length === 0 && (
        <Button look="outline" label="去写一个标签 →" onPress={openEditor} />
      )}
      {candidates.length > 0 && (
        <ChipRow>
          {candidates.map(({ tag, n }) => (
            <Chip key={tag} label={tag} count={n} onPress={() => onPick(tag)} style={styles.candidate} />
          ))}
          <Chip dashed label="自己写一个" onPress={openEditor} />
        </ChipRow>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  waiting: { paddingVertical: 12 },
  candidate: { borderColor: MARITIME.brass },
})
