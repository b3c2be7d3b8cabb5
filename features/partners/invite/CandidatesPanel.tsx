/*
 * Lets the member pick a classmate from the directory, a batch at a time. The filter and the
 * offset live here, while the choice, the directory and the lock belong to the draft shared with
 * the rest of the form. The directory passes through the filter and the school order first, and
 * the batch is cut from what remains.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { campusSchool, SCHOOL_LABEL } from "@/core/campuses"
import type { PartnerInviteContext } from "@/shell/pending/partnerInvite"
import { Button } from "@/ui/Button"
import { EmptyState } from "@/ui/EmptyState"
import { Field } from "@/ui/Field"
import { LoadingLine } from "@/ui/LoadingLine"
import { isPartnerGroupScene, PARTNER_SCENE_COPY } from "../partnerScenes"
import { CandidateCard } from "./CandidateCard"
import { candidatesFor } from "./candidates"
import { InvitePanel } from "./InvitePanel"
import type { InviteDraft } from "./useInviteDraft"

const BATCH_SIZES = { wide: 6, narrow: 4 }

type CandidatesPanelProps = { context: PartnerInviteContext; draft: InviteDraft; wide: boolean }

export function CandidatesPanel({ context: { scene, campus }, draft, wide }: CandidatesPanelProps) {
  // A card is marked by comparing objects, so `chosen` has to be the very object from the
  // directory. A copy with the same id would not show as selected.
  const { directory, member: chosen, isLocked } = draft
  const [filter, setFilter] = useState("")
  const [offset, setOffset] = useState(0)
  const school = SCHOOL_LABEL[campusSchool(campus)]
  const candidates = candidatesFor(directory.data ?? [], school, filter)
  const size = BATCH_SIZES[wide ? "wide" : "narrow"]
  // Decides what the button does: with more candidates than fit it turns to the next batch,
  // otherwise it reads the directory again.
  const hasBatches = candidates.length > size
  // Past the end, also of a list that has shrunk since, it begins again.
  const start = hasBatches && offset < candidates.length ? offset : 0
  const batch = candidates.slice(start, start + size)

  function nextBatch(): void {
    // Counts from `start`, not from `offset`. With 5 candidates in batches of 4 the offset goes 0,
    // 4, 8; as 8 is past the end, the first batch shows again and the next press leads to 4.
    setOffset(start + size)
    // The chosen card would otherwise leave the screen and still be the one invited.
    draft.chooseMember(undefined)
  }

  function editFilter(text: string): void {
    setFilter(text)
    // The old offset belonged to another list and could skip the best matches. The choice is kept
    // here, unlike in `nextBatch`.
    setOffset(0)
  }

  function list() {
    if (directory.isPending) return <LoadingLine text="正在读取可邀请的真实同学…" />
    if (directory.isError) {
      return (
        <EmptyState
          bare
          role="alert"
          title="名单暂时没加载出来"
          note="没有名单时不会生成候选人，也不会让空按钮假装可用。"
          action={{ label: "重新加载", onPress: directory.refetch }}
        />
      )
    }
    // Empty only if there are no candidates at all, since `start` always falls within a list that
    // has some.
    if (batch.length === 0) {
      const afterwards = isPartnerGroupScene(scene)
        ? "有人接住后直接加入私聊群。"
        : "有人接住后自动进入私信。"
      return (
        <EmptyState
          bare
          title={filter ? "没有匹配这个关键词的同学" : "暂时没有可邀请的真实同学"}
          note={`可以换关键词或刷新，也可以直接用下方“校区招募”；${afterwards}`}
        />
      )
    }
    return (
      <View role="radiogroup" aria-label="选一位真实同学" style={styles.grid}>
        {batch.map((member) => (
          <CandidateCard
            key={member.id}
            member={member}
            accent={PARTNER_SCENE_COPY[scene].accent}
            selected={member === chosen}
            disabled={isLocked}
            onPress={() => draft.chooseMember(member === chosen ? undefined : member)}
            style={wide ? styles.half : styles.whole}
          />
        ))}
      </View>
    )
  }

  return (
    <InvitePanel title="选一位真实同学" lead={`优先显示${school}同学；这里不会使用 AI 生成姓名。`}>
      <Field placeholder="按姓名 / 方向筛选" value={filter} onChangeText={editFilter}>
        <Button
          look="secondary"
          label={hasBatches ? "换一批" : "刷新"}
          takesFastTaps={hasBatches}
          disabled={isLocked}
          busy={!hasBatches && directory.isRefetching}
          onPress={hasBatches ? nextBatch : directory.refetch}
        />
      </Field>
      {list()}
    </InvitePanel>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", rowGap: 10 },
  half: { width: "49.2%" },
  whole: { width: "100%" },
})
