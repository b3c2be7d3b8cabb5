/*
 * Shows one shout as a card: its text and time, the notes that fit its state, and its controls.
 * ShoutCard works out whose shout it is and whether it belongs to a deed, and both answers steer
 * what appears below the text. Campus and DeedLink draw the campus tag and the way back to the
 * deed. The props go on to ShoutActions with the ownership added.
 */
import { StyleSheet, View } from "react-native"
import { type DeedScene, deedScenePath, resolveDeedScene } from "@/core/deeds/deedScene"
import { ownValue } from "@/core/ownValue"
import type { Shout } from "@/core/queries/shouts"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { CampusTag } from "@/ui/CampusTag"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { CAMPUS_TONE } from "@/ui/schoolColor"
import { Text } from "@/ui/Text"
import { TextLink } from "@/ui/TextLink"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { shoutCardEmoji, shoutCardLabel, shoutCardStatus } from "../record/shoutCard"
import { ChannelCard } from "./ChannelCard"
import { ReportLine } from "./ReportLine"
import { ShoutActions, type ShoutActionsProps } from "./ShoutActions"

/**
 * A campus is looked up here by the shout's targetCampus, so the keys have to match its values.
 * The count of helped people goes through a function so that English can say 1 time but 2 times.
 */
const TEXTS = {
  campuses: { zur: ["zu", "Revarovu"], dod: ["北大", "DOD"] },
  group: [
    "接住即实名加入私聊群；发起人和已加入成员可直接在群内确认玩法、人数与预约。",
    "Catching this joins the named group chat, where the host and members can confirm plans, headcount, and booking.",
  ],
  helped: [
    (times: number) => `TA 帮过别人 ${times} 次`,
    (times: number) => `They have helped others ${times} ${times === 1 ? "time" : "times"}`,
  ],
  toDeed: ["100 件事 · 回到这件事 →", "100 THINGS · RETURN TO THIS ACTION →"],
  toDeedSpoken: ["回到这条广播对应的 100 件事行动", "Return to the related 100 Things action"],
  afterDeed: [
    "完成后，双方都回到原行动，各自记下自己的真实完成。",
    "Afterward, both people return to the original action and record their real completion.",
  ],
  afterHelp: [
    "办成后可以记一笔，写进你的档案 —— 别人搜到你时看得见。",
    "Once completed, record it on your profile so others can see it in search.",
  ],
} as const

/**
 * A status that is not listed, such as done, has no colour here, and ChannelCard then falls back
 * to dim.
 */
const STATUS_COLORS = { open: MARITIME.red, claimed: MARITIME.brassDeep }

/**
 * Ownership is left out of the props and worked out here, so callers have no second opinion to
 * keep in step.
 */
export function ShoutCard(actions: Omit<ShoutActionsProps, "isOwn">) {
  const { shout, tab } = actions
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const now = useNow()
  // Without a signed-in user the id is undefined, so a shout that has an author counts as somebody
  // else's.
  const isOwn = shout.authorId === useAuth().user?.id
  // With a scene the card links back to the deed and leaves out the general hint about recording
  // help, which would compete with the deed's own note.
  const scene = resolveDeedScene(shout)
  // The tests on whenText and authorHelped yield real booleans: a bare empty string or 0 would
  // reach the View as raw text, which React Native accepts only inside a Text. The hint about
  // recording help appears only on the open tab, for a shout that is neither a group nor tied to a
  // deed.
  return (
    <ChannelCard
      testID={`shout-${shout.id}`}
      look={shout.status === "open" ? "calling" : "plain"}
      emoji={shoutCardEmoji(shout)}
      label={shoutCardLabel(shout, language)}
      tag={<Campus shout={shout} />}
      status={shoutCardStatus(shout, language, now)}
      statusColor={ownValue(STATUS_COLORS, shout.status)}
      time={shout.createdAt}
    >
      <Text variant="reading">{shout.body}</Text>
      {!!shout.whenText && (
        <Text variant="small" tone="brass">
          ⏱ {shout.whenText}
        </Text>
      )}
      {shout.groupMode && (
        <Text variant="caption" style={styles.group}>
          {t.group}
        </Text>
      )}
      {shout.authorHelped > 0 && (
        <Text variant="caption" tone="success">
          {t.helped(shout.authorHelped)}
        </Text>
      )}
      {scene && <DeedLink scene={scene} />}
      {tab === "open" && !shout.groupMode && !scene && (
        <Text variant="caption" tone="dim">
          {t.afterHelp}
        </Text>
      )}
      <ShoutActions {...actions} isOwn={isOwn} />
      {tab === "open" && !isOwn && <ReportLine type="shout" id={shout.id} />}
    </ChannelCard>
  )
}

function Campus({ shout: { targetCampus } }: { shout: Shout }) {
  const name = ownValue(useOwnTexts(TEXTS).campuses, targetCampus)
  const color = ownValue(CAMPUS_TONE, targetCampus)
  // Both lookups have to succeed: a campus with a name but no colour, or the reverse, gets no tag.
  return name && color ? <CampusTag name={name} color={color} /> : null
}

/**
 * The path is built when the link is pressed and not while the card is drawn. ShoutCard renders
 * this part only when it has a scene.
 */
function DeedLink({ scene }: { scene: DeedScene }) {
  const t = useOwnTexts(TEXTS)
  return (
    <View style={styles.deed}>
      <TextLink
        label={t.toDeed}
        bold
        role="link"
        description={t.toDeedSpoken}
        onPress={() => openPage(deedScenePath(scene))}
        style={styles.link}
      />
      <Text variant="caption" tone="soft">
        {t.afterDeed}
      </Text>
    </View>
  )
}

/**
 * The link's padding of 8 gives it a taller area to press, and the margin of -6 takes most of the
 * lower part back, so the caption stays close.
 */
const styles = StyleSheet.create({
  group: { color: MARITIME.purple },
  deed: { paddingHorizontal: 12, paddingBottom: 10, borderRadius: 6, backgroundColor: MARITIME.picked },
  link: { justifyContent: "center", paddingVertical: 8, marginBottom: -6 },
})
