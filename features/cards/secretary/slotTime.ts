import { chineseWeekdayOf, clockOf, englishDayOf, slashedDayOf } from "@/core/localTime"
import type { SecretaryProposal } from "@/core/queries/secretary"
import { type Language, textsIn } from "@/ui/texts/pairs"
import { withBeijingTime } from "@/ui/withBeijingTime"

const TEXTS = {
  ownTime: [
    (time: Date) => `${slashedDayOf(time)} ${chineseWeekdayOf(time)} ${clockOf(time)}`,
    (time: Date) => `${englishDayOf(time)}, ${clockOf(time)}`,
  ],
} as const

/** The service's words for a time are Beijing's: where the device's clock differs, both are told. */
export function slotTime({ label, at }: SecretaryProposal["slots"][number], language: Language): string {
  if (!at) return label
  const ownTime = textsIn(TEXTS, language).ownTime(new Date(at))
  const bothTimes = withBeijingTime(ownTime, new Date(at), language)
  return bothTimes === ownTime ? label : bothTimes
}
