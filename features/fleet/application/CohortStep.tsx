/*
 * Shows the figures of the member's year and leads on to the invitation page. The read comes from
 * the screen, so this step saves nothing and takes no part in the form. Its card tells apart a
 * failed read, a read still to come, a year without a roster and a year with figures.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { LoadingLine } from "@/ui/LoadingLine"
import { Notice } from "@/ui/Notice"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { SideBySide } from "@/ui/SideBySide"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { cohortFigure } from "../parts/cohortFigure"
import type { MyCohortRead } from "../parts/useMyCohort"
import { ApplicationStep } from "./ApplicationStep"
import { fleetErrorMessage } from "./fleetApplication"
import { TextButton } from "./TextButton"

const TEXTS = {
  title: ["先聚同班人", "Gather your classmates"],
  done: ["已读取真实数据", "Real figures"],
  open: ["等待数据", "No figures yet"],
  lead: [
    "这里直接读取系统的真实同届数据，不设置人数门槛，也不补写不存在的进度。",
    "These are the real figures of your year. There is no head count to reach, and no progress is made up.",
  ],
  loading: ["正在读取同届数据…", "Reading your year's figures…"],
  failed: ["同班数据暂时无法读取", "Your class's figures can't be read just now"],
  retry: ["重新读取", "Read again"],
  rosterTotal: ["公示总数", "On the roster"],
  onBoard: ["已在漾里", "Aboard"],
  gap: ["尚未上船", "Still ashore"],
  none: ["还没读到你这一届的同学", "No roster of your year yet"],
  noneNote: [
    "没读到同届名单，不代表这一届没人。先生成一张邀请卡，把你认识的同学拉上船。",
    "That doesn't mean nobody is there. Make an invitation card and bring aboard the classmates you know.",
  ],
  invite: ["生成邀请卡，拉同班人", "Make an invitation card for your class"],
} as const

/**
 * Each name is a key both of the texts and of the cohort record, so one list gives the caption,
 * the figure and the order of display.
 */
const FIGURES = ["rosterTotal", "onBoard", "gap"] as const

type CohortStepProps = { cohort: MyCohortRead; isWide: boolean }

/**
 * Both undefined and null leave the tag at "No figures yet". The invitation button stands outside
 * the card and so stays in reach whatever becomes of the read.
 */
export function CohortStep({ cohort, isWide }: CohortStepProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <ApplicationStep number="02" texts={t} isDone={!!cohort.data}>
      <CohortCard cohort={cohort} isWide={isWide} />
      <Button look="secondary" label={t.invite} onPress={() => openPage("/fleet-invite")} />
    </ApplicationStep>
  )
}

/**
 * The order of the checks matters: failure first, then loading, then the card. In the data,
 * undefined means that no answer is in hand, and null that the answer held no cohort.
 */
function CohortCard({ cohort, isWide }: CohortStepProps) {
  const t = useOwnTexts(TEXTS)
  const { data: mine, error, isFetching, refetch } = cohort
  // While a retry is running, isFetching skips this branch and, with no data yet, the loading line
  // replaces the failure. If a later read fails with figures already in hand, those figures stay
  // on show.
  if (!mine && error && !isFetching) {
    return (
      <Notice tone="danger" text={fleetErrorMessage(error, t.failed)}>
        <TextButton label={t.retry} onPress={() => void refetch()} />
      </Notice>
    )
  }
  // A strict test, since null has to pass through to the "no roster" text below; a plain falsy
  // test would leave such a member at the loading line.
  if (mine === undefined) return <LoadingLine text={t.loading} />
  return (
    <View style={styles.card}>
      <Text variant="heading">{mine ? mine.label : t.none}</Text>
      {mine ? (
        <SideBySide wide={isWide} gap={8}>
          {FIGURES.map((figure) => (
            <View key={figure} style={styles.figure}>
              <Text variant="small" tone="dim">
                {t[figure]}
              </Text>
              <Text variant={isWide ? "display" : "title"} style={figure === "onBoard" && styles.aboard}>
                {cohortFigure(mine[figure])}
              </Text>
            </View>
          ))}
        </SideBySide>
      ) : (
        <Text variant="small" tone="dim">
          {t.noneNote}
        </Text>
      )}
    </View>
  )
}

/**
 * The aboard colour is applied to the onBoard figure alone, to set it off from the other two.
 */
const styles = StyleSheet.create({
  card: {
    gap: 10,
    padding: 14,
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderRadius: 6,
    backgroundColor: MARITIME.notice,
  },
  figure: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 6,
    backgroundColor: MARITIME.paper,
  },
  aboard: { color: MARITIME.purple },
})
