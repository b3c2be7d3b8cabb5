/*
 * Gathers the facts about a pod into one scrolling column: the recruit, the reason, the shared
 * cards, the roster and the offer to reveal oneself. The panels draw their parts of the
 * `PodDetail`, while the conditions here and in the panels themselves decide which ones appear.
 * The window's width sets the frame: a fixed column beside the messages, or at most half the
 * height above them, with a link to fold it.
 */
import { useState } from "react"
import { ScrollView, StyleSheet, View } from "react-native"
import { useColumnStyle } from "@/ui/Column"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { loadOnDemand } from "@/ui/LoadOnDemand"
import { Notice } from "@/ui/Notice"
import { MARITIME } from "@/ui/palette"
import { TextLink } from "@/ui/TextLink"
import { useIsWide } from "../lists/useIsWide"
import type { PodDetail } from "./pod"
import { headCountOf } from "./podTexts"
import { RecruitPanel } from "./RecruitPanel"
import { Roster } from "./Roster"
import { SubmergedPanel } from "./SubmergedPanel"
import { WhyYouPanel } from "./WhyYouPanel"

// It brings the tables of all persona tests.
const SharedCards = loadOnDemand(async () => (await import("./SharedCards")).SharedCards)

/** Beside the messages. */
export const PANELS_WIDTH = 380

type PodPanelsProps = { pod: PodDetail; isSubmerged: boolean; isTyping: boolean }

/** What there is to know of a pod: beside its messages in a wide window, else above them, where it can be folded away. */
export function PodPanels({ pod, isSubmerged, isTyping }: PodPanelsProps) {
  const column = useColumnStyle()
  const isWide = useIsWide()
  const [wasFolded, setFolded] = useState(false)
  // Folding counts only in a narrow window, since only there is a link to unfold. Panels folded
  // there open when the window widens and are folded again when it narrows.
  const isFolded = wasFolded && !isWide
  const isGroup = pod.kind === "meetup"
  // The others have left, as the teammates of a hunt may: there is nobody to reveal oneself to.
  const isAlone = pod.roster.length === 1 && !!pod.roster[0]?.me
  // All three must hold: in an archived pod, or with a roster of one entry that is `me`, even a
  // submerged member gets no offer. An empty roster doesn't count as being alone.
  const mayReveal = isSubmerged && !isAlone && pod.status !== "archived"
  // While the member types in a narrow window, the panels are hidden by style and not unmounted,
  // so their state is kept. In a wide window typing changes nothing.
  return (
    <View style={isWide ? styles.beside : [styles.above, isTyping && styles.hidden]}>
      <ScrollView
        tabIndex={0}
        style={isFolded && styles.hidden}
        contentContainerStyle={[column, styles.panels]}
      >
        <ErrorCatcher>
          {isGroup && pod.meetup && <RecruitPanel meetup={pod.meetup} headCount={headCountOf(pod)} />}
          <WhyYouPanel pod={pod} />
        </ErrorCatcher>
        <ErrorCatcher>{pod.common.length > 0 && <SharedCards common={pod.common} />}</ErrorCatcher>
        <Roster roster={pod.roster} />
        {mayReveal && <SubmergedPanel pod={pod} />}
        {!isGroup && pod.myRevealed && (
          <Notice tone="success" text="你已向全舱亮身份 · 已亮的同伴也对你显真身" />
        )}
      </ScrollView>
      {!isWide && (
        <TextLink
          label={isFolded ? "展开成员与详情 ▾" : "收起 ▴"}
          variant="caption"
          bold
          aria-expanded={!isFolded}
          onPress={() => setFolded(!isFolded)}
          style={styles.fold}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  above: { flexShrink: 1, maxHeight: "50%", borderBottomWidth: 1, borderColor: MARITIME.line },
  beside: { width: PANELS_WIDTH, borderRightWidth: 1, borderColor: MARITIME.line },
  hidden: { display: "none" },
  panels: { gap: 16, paddingVertical: 12 },
  fold: {
    minHeight: 32,
    borderTopWidth: 1,
    borderColor: MARITIME.hairline,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: MARITIME.paperSoft,
  },
})
