/*
 * Tells the member where the application stands and what comes next. The status of the record
 * picks the words, the accent colour and whether the follow-up links appear. Times are shown when
 * the record has them, written for the chosen language.
 */
import { StyleSheet, View } from "react-native"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { dateLocaleOf } from "@/ui/texts/pairs"
import { type FleetApplication, type FleetStatus, isFleetReadOnly } from "./fleetApplication"
import { TextButton } from "./TextButton"

/**
 * The four status keys sit beside the plain captions, so that t[status] yields the label, title
 * and body in one step.
 */
const TEXTS = {
  status: ["申请状态 · ", "Status · "],
  updated: ["更新 ", "Updated "],
  submittedAt: ["提交时间 ", "Submitted "],
  invite: ["继续邀请同班人", "Invite more classmates"],
  cohort: ["查看同届数据", "See your year"],
  draft: {
    label: ["草稿", "Draft"],
    title: ["申请资料可以继续编辑", "You can keep editing"],
    body: [
      "已保存的内容会在下次打开时恢复。正式提交后将进入只读审核状态。",
      "What you save is here when you come back. Once submitted, it is read-only and under review.",
    ],
  },
  submitted: {
    label: ["已提交", "Submitted"],
    title: ["申请已进入审核", "The application is under review"],
    body: [
      "资料已锁定，无需重复提交。下一步是等待审核结果；你仍可继续邀请同班同学加入。",
      "The details are locked, with no need to submit again. While you wait, you can still invite classmates.",
    ],
  },
  approved: {
    label: ["已通过", "Approved"],
    title: ["申请已通过审核", "The application is approved"],
    body: [
      "资料保持只读。下一步由船队完成入口准备；你可以继续邀请同班同学。",
      "The details stay read-only. The fleet is preparing your berth; you can keep inviting classmates.",
    ],
  },
  launched: {
    label: ["已启航", "Launched"],
    title: ["系统已将这份申请标记为启航", "This application is marked as launched"],
    body: [
      "申请资料保持只读。你可以前往同届页面查看真实同学数据，或继续分享邀请。",
      "The details stay read-only. See who of your year is aboard, or keep sharing the invitation.",
    ],
  },
} as const

/**
 * Typed as a full Record, so a status added to FleetStatus fails to compile until it has a colour
 * here.
 */
const ACCENTS: Record<FleetStatus, string> = {
  draft: MARITIME.brassDeep,
  submitted: MARITIME.purple,
  approved: MARITIME.purple,
  launched: MARITIME.red,
}

/**
 * Seconds are left out. No time zone is given either, so times appear in the zone of the member's
 * device.
 */
const TO_THE_MINUTE = {
  year: "numeric",
  month: "2-digit",
  day: "2-digit",
  hour: "2-digit",
  minute: "2-digit",
} as const

export function StatusPanel({ application }: { application: FleetApplication | null }) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  // A member without an application gets the draft wording. Both times are then undefined, and
  // moment shows nothing for them.
  const status = application?.status ?? "draft"
  const { label, title, body } = t[status]
  // Joins caption and time into one text, or passes the missing time through, which React renders
  // as nothing. The captions carry their own trailing space, so none is added here.
  const moment = (name: string, time: string | undefined) =>
    time && (
      <Text variant="meta" tone="dim">
        {name + new Date(time).toLocaleString(dateLocaleOf(language), TO_THE_MINUTE)}
      </Text>
    )

  // The left border colour is set after the panel style and is more specific than its borderColor,
  // so the accent marks the left edge while the other three keep the line colour.
  return (
    <View style={[styles.panel, { borderLeftColor: ACCENTS[status] }]}>
      <View style={[styles.line, styles.apart]}>
        <Text variant="caption" bold style={{ color: ACCENTS[status] }}>
          {t.status + label}
        </Text>
        {moment(t.updated, application?.updatedAt)}
      </View>
      <Text role="heading" variant="heading">
        {title}
      </Text>
      <Text variant="small" tone="dim">
        {body}
      </Text>
      {moment(t.submittedAt, application?.submittedAt)}
      {isFleetReadOnly(status) && (
        <View style={styles.line}>
          <TextButton label={t.invite} onPress={() => openPage("/fleet-invite")} />
          <TextButton label={t.cohort} onPress={() => openPage("/cohort")} />
        </View>
      )}
    </View>
  )
}

/**
 * The left width of 4 overrides the general width of 1. Wrapping lets the update time, or the
 * second link, drop to a new line when the row is too narrow.
 */
const styles = StyleSheet.create({
  panel: {
    gap: 6,
    padding: 16,
    borderWidth: 1,
    borderLeftWidth: 4,
    borderColor: MARITIME.line,
    borderRadius: 8,
    backgroundColor: MARITIME.notice,
  },
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 20 },
  apart: { justifyContent: "space-between" },
})
