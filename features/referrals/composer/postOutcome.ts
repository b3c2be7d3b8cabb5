/*
 * Turns the result of posting into the sentence the member reads, for success and for failure. The
 * composer throws `HeldBackError` when it stops a post itself; other errors go to the message
 * function shared by referral writes. The texts are looked up with `ownTexts` when a message is
 * needed, as these are plain functions and not components.
 */
import { ownTexts } from "@/ui/texts/locale"
import { UNLISTED_REQUEST } from "../record/presentation"
import { referralMutationFailureMessage } from "../rules/messages"
import type { PostedReferral } from "../writes/requests"
import type { ReferralDraft } from "./referralDraft"

const TEXTS = {
  unlistedRequest: UNLISTED_REQUEST,
  unlistedPost: [
    "已保存到「我的发布」· 该公司不在公开目录，未上公开墙",
    "Saved under “My posts” · the company isn't in the directory, so it isn't on the wall",
  ],
  request: [
    "已记下「我求内推」· 有新机会会在「收件 → 通知」提醒你",
    "Your request is noted · new openings will come to Inbox → Notices",
  ],
  notified: [
    (n: number, company: string) => `已发布 · 已提醒 ${n} 位正在求 ${company} 内推的校友`,
    (n: number, company: string) => `Posted · told ${n} who asked for a referral at ${company}`,
  ],
  posted: [
    (company: string) => `已发布上墙 · 暂时没人登记求 ${company} 内推`,
    (company: string) => `It's on the wall · nobody has asked for ${company} yet`,
  ],
  imagesPaused: [
    "新配图暂停 · 请先移除本机旧图片草稿，文字不会丢失",
    "New pictures are paused · remove those of the draft first; your text stays",
  ],
  draftNotSaved: [
    "无法在本机保存草稿 · 请释放浏览器存储空间后再发布",
    "The draft can't be saved on this device · free some storage before posting",
  ],
} as const

/** The post never left the device. */
export class HeldBackError extends Error {
  /**
   * The reason is also a key of `TEXTS`, so a new reason needs a text of the same name.
   */
  constructor(readonly reason: "imagesPaused" | "draftNotSaved") {
    super(reason)
  }
}

export const postFailureMessage = (error: unknown, { kind }: ReferralDraft): string =>
  error instanceof HeldBackError
    ? ownTexts(TEXTS)[error.reason]
    : referralMutationFailureMessage(error, "发布", kind)

export function postedMessage({ publiclyListed, notified }: PostedReferral, draft: ReferralDraft): string {
  const t = ownTexts(TEXTS)
  // A seek is settled first, as its messages never mention how many were notified.
  if (draft.kind === "seek") return publiclyListed ? t.request : t.unlistedRequest
  if (!publiclyListed) return t.unlistedPost
  // The draft is as it was typed, so the spaces around the name are taken off before it goes into
  // a sentence. With `notified` at 3 the member reads that three were told; at 0 the other text is
  // used.
  const company = draft.company.trim()
  return notified > 0 ? t.notified(notified, company) : t.posted(company)
}
