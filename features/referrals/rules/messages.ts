/*
 * Chooses the text a member sees after a referral was posted, saved, registered or had its status
 * changed. For a failed write, the service's own message comes first where it may be shown, and
 * otherwise the status code picks a text. Failed status changes go by the code alone. The texts
 * are looked up at each call through `ownTexts`.
 */
import { ApiError, refusalOf, serverTextWithin } from "@/core/api/errors"
import { ownValue } from "@/core/ownValue"
import { ownTexts } from "@/ui/texts/locale"
import type { ReferralKind, ReferralStatus } from "../record/referral"

/**
 * Pairs with Chinese first and English second. The keys under `failed` and `refused` are the
 * action names themselves, and those under `byStatus` are status codes, so both are looked up
 * directly.
 */
const TEXTS = {
  noCompany: ["先填公司名", "Name the company first"],
  signedOut: ["登录已失效，请重新登录", "Your sign-in has expired. Please sign in again"],
  offline: ["网络连接失败", "No connection"],
  unavailable: ["服务暂时不可用", "The service is unavailable for now"],
  retry: ["请重试", "please try again"],
  retryLater: ["请稍后重试", "please try again later"],
  tryLater: ["请稍后再试", "please try again later"],
  kept: [
    (advice: string) => `草稿和图片已保留，${advice}`,
    (advice: string) => `your draft and pictures are kept, ${advice}`,
  ],
  failed: {
    发布: ["发布失败", "Posting failed"],
    保存: ["保存失败", "Saving failed"],
    登记: ["登记失败", "Registering failed"],
  },
  refused: {
    发布: [
      "发布失败 · 草稿已保留，请稍后重试",
      "Posting failed · your draft is kept, please try again later",
    ],
    保存: [
      "保存失败 · 草稿和图片已保留，请稍后重试",
      "Saving failed · your draft and pictures are kept, please try again later",
    ],
    登记: ["登记失败 · 请稍后重试", "Registering failed · please try again later"],
  },
  notYours: ["当前账号无权修改这条内推", "This account may not change this referral"],
  byStatus: {
    403: ["当前内容无法发布 · 请调整后再试", "This can't be posted · please change it and try again"],
    404: ["这条内推已下架或不存在", "This referral was taken down or doesn't exist"],
    409: [
      "已有同公司同类型的发布 · 请进入「我的发布」继续编辑",
      "You have such a post for this company · edit it under “My posts”",
    ],
    413: [
      "图片总大小超出请求限制 · 最多 3 张，每张原图不超过 10MB",
      "The pictures are too large · at most 3, each up to 10 MB",
    ],
    415: [
      "图片格式不支持 · 请使用 JPG / PNG / WebP / HEIC",
      "Unsupported picture format · use JPG, PNG, WebP or HEIC",
    ],
    422: ["图片或发布内容不符合要求 · 请检查后重试", "The text or a picture isn't allowed · please check it"],
    429: ["操作太频繁 · 请稍后再试", "Too many attempts · please try again later"],
  },
  requestExists: [
    "已求过这家公司的内推 · 请进入「我的求推」修改",
    "You have asked for this company before · change it under “My requests”",
  ],
  listedForOwner: [
    "已重新挂出 · 公司不在公开目录，仅自己可见",
    "Listed again · seen only by you, since the company isn't in the directory",
  ],
  notFound: ["没找到这条内推 · 可能已被删除", "This referral wasn't found · it may have been deleted"],
  status: {
    post: {
      closed: {
        failed: ["下架没成功 · 请稍后再试", "Couldn't take it down · please try again later"],
        done: [
          "已下架 · 其他校友不再看到这条内推 · 可随时重新挂出",
          "Taken down · other alumni no longer see it · list it again any time",
        ],
      },
      open: {
        failed: ["重新挂出没成功 · 请稍后再试", "Couldn't list it again · please try again later"],
        done: ["已重新挂出 · 其他校友重新可见", "Listed again · other alumni can see it"],
      },
    },
    request: {
      closed: {
        failed: ["结束求推没成功 · 请稍后再试", "Couldn't end the request · please try again later"],
        done: [
          "求推已结束 · 不再计入匿名人数 · 可随时重新求推",
          "The request has ended and is no longer counted · ask again any time",
        ],
      },
      open: {
        failed: ["重新求推没成功 · 请稍后再试", "Couldn't ask again · please try again later"],
        done: [
          "已重新求推 · 有新机会会在「收件 → 通知」提醒你",
          "Asked again · new openings will come to Inbox → Notices",
        ],
      },
    },
  },
} as const

/** Whose status changes: words for a post don't fit a request, which only its owner sees. */
export type StatusSubject = keyof typeof TEXTS.status

/** Posting, saving an edit, and registering as a seeker, which has no input to keep. */
export type ReferralAction = keyof typeof TEXTS.failed

const LONGEST_MESSAGE = 120
const LEAKS = /[<>]|https?:\/\/|\b(?:stack|sql|database|exception)\b/i

/** The message of a server failure is written for members only where it has one of these codes. */
const WORDED_CODES: readonly unknown[] = [
  "AUTH_EXPIRED",
  "content_blocked",
  "duplicate_referral",
  "image_content_invalid",
  "image_data_invalid",
  "image_mime_invalid",
  "image_not_allowed",
  "image_reference_invalid",
  "image_too_large",
  "images_too_many",
  "invalid_json",
  "referral_save_failed",
  "request_too_large",
]

/**
 * A name of spaces alone counts as missing; undefined means that there is nothing to object to.
 */
export const missingCompanyMessage = (company: string): string | undefined =>
  company.trim() ? undefined : ownTexts(TEXTS).noCompany

/** A message of the service, fit to be shown, or null. */
const safeReferralApiMessage = (value: unknown): string | null =>
  serverTextWithin(value, { maxLength: LONGEST_MESSAGE, unfit: LEAKS }) ?? null

/** What the service has said about a failed write, where that may be shown. */
export function referralRefusalMessage(error: unknown): string | null {
  // Null for an expired sign-in, so that the caller's own text for 401 is used, and for errors
  // that didn't come as an `ApiError`.
  if (!(error instanceof ApiError) || error.statusCode === 401) return null
  const { code, msg } = refusalOf(error)
  // Below 500 the code doesn't matter; from 500 on it must be a listed one. Either way the message
  // still has to pass the check for length and content.
  return error.statusCode < 500 || WORDED_CODES.includes(code) ? safeReferralApiMessage(msg) : null
}

export function referralMutationFailureMessage(
  error: unknown,
  action: ReferralAction,
  kind?: ReferralKind,
): string {
  const t = ownTexts(TEXTS)
  // With no connection, saving gives "No connection · your draft and pictures are kept, please try
  // again", and registering only "No connection · please try again".
  const advise = (what: string, advice: string) => `${what} · ${action === "登记" ? advice : t.kept(advice)}`
  if (!(error instanceof ApiError)) return advise(t.failed[action], t.retryLater)

  const message = referralRefusalMessage(error)
  // A 409 without a message to show counts as a duplicate even if its code is another one. With
  // such a message, it does so only by its code.
  const isDuplicate = refusalOf(error).code === "duplicate_referral" || (error.statusCode === 409 && !message)
  // Ahead of the service's message, because a request is changed under “My requests”. A duplicate
  // offer goes on to that message or to the 409 text, which points to “My posts”.
  if (isDuplicate && (kind === "seek" || action === "登记")) return t.requestExists
  if (message) return message
  const { statusCode } = error
  if (statusCode === 0) return advise(t.offline, t.retry)
  // These texts already contain their advice, so they don't pass through `advise`.
  if (statusCode === 200) return t.refused[action]
  if (statusCode === 401) return t.signedOut
  // Before the lookup by status, whose text for 403 speaks of content that can't be posted rather
  // than of a missing right to edit.
  if (statusCode === 403 && action === "保存") return t.notYours
  // Reached by a server failure whose message was held back or absent.
  if (statusCode >= 500) return advise(t.unavailable, t.retryLater)
  // A 400 without a message has no entry, so posting ends with "Posting failed · your draft and
  // pictures are kept, please try again".
  return ownValue(t.byStatus, String(statusCode)) ?? advise(t.failed[action], t.retry)
}

/** `status` is the one that was asked for. */
export function referralStatusFailureMessage(
  error: unknown,
  status: ReferralStatus,
  subject: StatusSubject = "post",
): string {
  const t = ownTexts(TEXTS)
  const { failed } = t.status[subject][status]
  // Nothing is known of the cause, so the text names only the change that failed, in the words for
  // a post or a request.
  if (!(error instanceof ApiError)) return failed
  if (error.statusCode === 0) return `${t.offline} · ${t.retry}`
  if (error.statusCode === 401) return t.signedOut
  // Shared by posts and requests, as are the texts for a lost connection and an expired sign-in.
  if (error.statusCode === 404) return t.notFound
  return error.statusCode >= 500 ? `${t.unavailable} · ${t.tryLater}` : failed
}

export function referralStatusSuccessMessage(
  status: ReferralStatus,
  subject: StatusSubject,
  isOwnerOnly = false,
): string {
  const t = ownTexts(TEXTS)
  // The usual text for a relisted post says that others can see it, which wouldn't hold for one
  // that only its owner can open. Closing reads the same in both cases.
  return isOwnerOnly && status === "open" ? t.listedForOwner : t.status[subject][status].done
}
