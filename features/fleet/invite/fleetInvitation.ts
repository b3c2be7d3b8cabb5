// What a class's invitation says: on its poster, in its text and as a file's name.

import { firstCharacters } from "@/core/cutText"
import type { MyCohort } from "@/core/queries/cohorts"
import { joinFacts, onOneLine } from "@/core/textLine"
import { cutToUnits, posterTextUnits } from "@/features/posters/posterText"
import { BRAND } from "@/shell/links/brand"
import { inviteLink } from "@/shell/links/shareLinks"
import type { ClassIdentity } from "../application/fleetApplication"
import { cohortFigure } from "../parts/cohortFigure"

export const FLEET_CALL = "同班的，上船了。"

export type FleetInvitePosterModel = {
  school: string
  classLine: string
  cohortLabel: string
  inviterLine: string
  stats: { label: string; value: string }[]
}

/** At most as wide as so many Chinese characters, the ellipsis among them. */
const shortened = (text: string, units: number): string => cutToUnits(onOneLine(text), units)

export const fleetInviteIdentityLine = (...names: string[]): string => joinFacts(...names.map(onOneLine))

const CLASS_LINE = { units: 25, longestKeptClass: 15 }

/** A long programme is cut before the class, by which classmates know that they are meant. */
function classLineOf(program: string, className: string): string {
  const name = onOneLine(className)
  const isKept = onOneLine(program) && posterTextUnits(name) <= CLASS_LINE.longestKeptClass
  const ending = joinFacts("…", isKept && name)
  return cutToUnits(fleetInviteIdentityLine(program, className), CLASS_LINE.units, { ending })
}

export function buildFleetInvitePosterModel(
  { school, program, className }: ClassIdentity,
  cohort: MyCohort | null | undefined,
  inviter = "",
): FleetInvitePosterModel {
  return {
    school: shortened(school, 16) || "我们的学校",
    classLine: classLineOf(program, className) || "这一届同学",
    cohortLabel: cohort ? shortened(cohort.label, 24) : "真实同届数据将在加入后汇合",
    inviterLine: `由 ${shortened(inviter, 10) || "一位同学"} 发起 · 个人信息不作为卡面主体`,
    stats: cohort
      ? [
          { label: "同届公示", value: cohortFigure(cohort.rosterTotal) },
          { label: "已在漾里", value: cohortFigure(cohort.onBoard) },
          { label: "尚未上船", value: cohortFigure(cohort.gap) },
        ]
      : [
          { label: "集合状态", value: "OPEN" },
          { label: "下一位船员", value: "等你" },
        ],
  }
}

/** Without the member's id: the invitation counts for them, but leads nobody to their profile. */
export const fleetInviteLink = (code: string): string => inviteLink(code)

export const fleetInviteShareText = (code: string, { school, program, className }: ClassIdentity): string =>
  [
    FLEET_CALL,
    fleetInviteIdentityLine(school, program, className),
    `我在 ${BRAND} 发起了一艘班级船，来和这届同学汇合：${fleetInviteLink(code)}`,
  ]
    .filter(Boolean)
    .join("\n")

const NAME_LIMIT = 32

export function fleetInviteDownloadName(className: string): string {
  const safe = className.replace(/[\\/:*?"<>|\s]+/g, "-").replace(/^-+|-+$/g, "")
  return `${firstCharacters(safe, NAME_LIMIT) || "班级船队"}-集合邀请`
}
