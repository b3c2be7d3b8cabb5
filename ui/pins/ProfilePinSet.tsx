/*
 * Turns a member's figures into pins in a fixed order: number, days aboard, invite rank, help
 * given, title and portrait merit. Each figure has its own condition for being shown, and a pin
 * whose condition fails leaves no gap. Every pin gets a text for the plate, which may be
 * shortened, and a fuller label for screen readers.
 */
import { type ReactNode, useState } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { counted } from "@/core/numbers"
import { inviteBadgeTier } from "@/core/progression/inviteLadder"
import { PortraitMeritEntryPin } from "../merit/PortraitMeritEntryPin"
import { withAlpha } from "../palette"
import { useLocale, useOwnTexts } from "../texts/locale"
import { daysAtSea } from "./daysAtSea"
import { ProfileImagePin } from "./ProfileImagePin"
import { type PinSize, scaleFor } from "./pinMeasures"

/**
 * Each entry is a pair, Chinese first and English second, from which the reader's language picks.
 * Zero days has a wording of its own. The text for a current title begins with its own separator,
 * because it is appended straight to the spoken title.
 */
const TEXTS = {
  member: [(no: number) => `成员 № ${no}`, (no: number) => `MEMBER № ${no}`],
  memberSpoken: [(no: number) => `成员 ${no}`, (no: number) => `Member ${no}`],
  aboard: [
    (days: number) => (days ? `在航 ${days} 天` : "今天上船"),
    (days: number) => (days ? `${counted(days, "day")} aboard` : "Joined today"),
  ],
  helped: [(times: number) => `帮过 ${times} 次`, (times: number) => `HELPED ${times}`],
  helpedShort: [(times: number) => `帮过 ${times}`, (times: number) => `HELPED ${times}`],
  helpedSpoken: [
    (times: number) => `帮过别人 ${times} 次`,
    (times: number) => `Helped others ${counted(times, "time")}`,
  ],
  titleSpoken: [(title: string) => `头衔 ${title}`, (title: string) => `Title ${title}`],
  current: [" 现任", ", current"],
} as const

type ProfilePinSetProps = {
  size?: PinSize
  memberNo?: number
  joinedAt?: string | number
  inviteCount?: number
  /**
   * Shows the rank pin even at a count of zero, which otherwise hides it.
   */
  showZeroInvite?: boolean
  onPressRank?: () => void
  /**
   * Replaces the spoken rank and count; the text on the plate stays as it is.
   */
  rankAccessibilityLabel?: string
  helped?: number
  titleText?: string
  titleIsCurrent?: boolean
  onPressTitle?: () => void
  portraitPct?: number
  completedAssessments?: number
  showZeroPortrait?: boolean
  /** In place of the merit pin. */
  portraitNode?: ReactNode
  style?: StyleProp<ViewStyle>
}

/** A member's standing, as a row of those pins that apply. */
export function ProfilePinSet(props: ProfilePinSetProps) {
  // NaN stands for "no figure", so that a missing percentage can be told from a real 0.
  const { size = "full", memberNo, helped = 0, titleText, titleIsCurrent, portraitPct = Number.NaN } = props
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  // Not `useNow`: a list would run a timer a row, for a figure that changes once a day.
  const [now] = useState(Date.now)
  // Compact and mini share the short texts, such as "№ 128" for the member number; only mini is
  // also scaled down.
  const isFull = size === "full"
  const scale = scaleFor(size)
  // 49 hours give 2. A date to come gives 0, which still shows a pin, while a missing or
  // unreadable date gives undefined and shows none.
  const days = daysAtSea(props.joinedAt, now)
  const invites = inviteBadgeTier(props.inviteCount)
  const rank = language === "en" ? invites.rankEn : invites.rank
  // The finite check comes first: showZeroPortrait lets a 0 through, but cannot conjure up a pin
  // where there is no figure.
  const hasMerit = Number.isFinite(portraitPct) && (props.showZeroPortrait || portraitPct > 0)

  // Number and title are tested for truth, so 0 and an empty title show nothing, whereas days are
  // compared with undefined to keep day 0. A portraitNode takes the last place whatever the
  // percentage is.
  return (
    <View style={[styles.row, { gap: 5 * scale }, props.style]}>
      {!!memberNo && (
        <ProfileImagePin
          kind="member"
          size={size}
          text={isFull ? t.member(memberNo) : `№ ${memberNo}`}
          accessibilityLabel={t.memberSpoken(memberNo)}
        />
      )}
      {days !== undefined && (
        <ProfileImagePin
          kind="voyage"
          size={size}
          text={t.aboard(days).toUpperCase()}
          accessibilityLabel={t.aboard(days)}
        />
      )}
      {(props.showZeroInvite || invites.count > 0) && (
        <ProfileImagePin
          kind="rank"
          size={size}
          text={[rank, invites.count].join(isFull ? " · " : "·")}
          accessibilityLabel={props.rankAccessibilityLabel ?? `${rank} ${invites.count}`}
          onPress={props.onPressRank}
        />
      )}
      {helped > 0 && (
        <ProfileImagePin
          kind="helped"
          size={size}
          text={isFull ? t.helped(helped) : t.helpedShort(helped)}
          accessibilityLabel={t.helpedSpoken(helped)}
        />
      )}
      {!!titleText && (
        <View style={titleIsCurrent && styles.glow}>
          <ProfileImagePin
            kind="title"
            size={size}
            text={titleText}
            accessibilityLabel={t.titleSpoken(titleText) + (titleIsCurrent ? t.current : "")}
            onPress={props.onPressTitle}
          />
        </View>
      )}
      {props.portraitNode ? (
        <View style={styles.portrait}>{props.portraitNode}</View>
      ) : (
        hasMerit && (
          <PortraitMeritEntryPin
            portraitPct={portraitPct}
            completedAssessments={props.completedAssessments}
            scale={scale}
          />
        )
      )}
    </View>
  )
}

const GLOW = withAlpha("#f0c96f", 0.6)

const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", maxWidth: "100%" },
  glow: { borderRadius: 6, backgroundColor: GLOW, boxShadow: `0 0 5px 2px ${GLOW}` },
  portrait: { marginLeft: 6 },
})
