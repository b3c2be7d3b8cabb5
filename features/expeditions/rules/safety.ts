import { WordedError } from "@/core/api/errors"

export const EXPEDITION_SAFETY_VERSION = "expedition-18plus-v1"

export const EXPEDITION_ADULT_CONFIRMATION_COPY =
  "我确认本人已满 18 周岁；活动只在校内公共区域进行；行进中注意路况；局内位置共享可随时关闭。"

export const EXPEDITION_ADULT_CONFIRMATION_REQUIRED = "请先确认已满 18 周岁，再继续这项线下实景活动"

export type AdultSafetyFields = { age18: true; safetyVersion: string }

/** What every create, sign-up and join carries. Taken first, so that an unticked box ends it before a position is read. */
export function expeditionAdultSafetyFields(ticked: boolean): AdultSafetyFields {
  if (!ticked) throw new WordedError(EXPEDITION_ADULT_CONFIRMATION_REQUIRED)
  return { age18: true, safetyVersion: EXPEDITION_SAFETY_VERSION }
}
