/*
 * Holds the wording of the share card screen as pairs, Chinese first and English second.
 * Components read it through `useOwnTexts`, which hands them the same tree with one side of each
 * pair, so `t.replace.title` is a single string. An entry may also be a pair of functions: for the
 * name 安, `fileName` gives "安-名片" or "安-card".
 */
import { BRAND_EN } from "@/shell/links/brand"
import { inviteLink } from "@/shell/links/shareLinks"
import { inviteShareText } from "@/shell/links/shareTexts"

/**
 * Both sides of a pair must fit the same use, so two functions take the same arguments:
 * `invitation` is called with the code and the owner's id in either language. Objects with `label`
 * and `description` are spread into buttons as props, hence those keys can't be renamed here
 * alone. `toasts` is handed over whole, with `copied` replaced by `copiedInBrowser` where images
 * are saved to downloads. `holdHint` speaks of half a second, which has to agree with the
 * preview's press delay of 600 ms.
 */
export const SHARE_CARD_TEXTS = {
  title: ["我的名片", "MY CARD"],
  close: ["关闭 ✕", "Close ✕"],
  generating: ["生成名片中…", "Generating card…"],
  loadFailed: ["名片没有加载出来", "Your card could not be loaded"],
  card: ["我的名片", "My card"],
  holdLabel: ["长按保存名片到相册", "Long-press to save card to Photos"],
  holdHint: ["按住名片超过半秒直接保存到相册", "Hold the card for over half a second to save it to Photos"],
  hold: ["长按名片保存到相册", "Long-press to save to Photos"],
  writing: ["二维码 / 头像正在写入名片…", "Writing the QR code / avatar into the card…"],
  qrRetry: ["二维码未出现？重新生成", "QR missing? Generate again"],
  reload: {
    label: ["二维码或头像未出现？重新装载", "QR or avatar missing? Reload"],
    description: ["重新装载名片素材", "Reload card assets"],
  },
  initials: {
    label: ["头像迟迟未出现？改用姓名首字", "Avatar still missing? Use initials"],
    description: ["改用姓名首字头像", "Use initials instead"],
  },
  refresh: ["↻ AI 重新抓取亮点", "↻ Refresh highlights with AI"],
  replace: {
    title: ["用 AI 重新抓取亮点？", "Refresh the highlights with AI?"],
    message: [
      "名片上现在的亮点会被换掉，自己写的也找不回来。",
      "They replace the highlights on your card, and what you wrote yourself can't be brought back.",
    ],
    keep: ["保留现在的", "Keep mine"],
    replace: ["重新抓取", "Refresh"],
  },
  refreshing: ["↻ 抓取中…", "↻ Refreshing…"],
  refreshed: ["亮点已用 AI 重新抓取", "Highlights refreshed with AI"],
  tooThin: ["资料还太薄 · 先补点方向 / 简介", "Not enough profile detail yet · add a direction or bio first"],
  refreshFailed: ["抓取失败", "Refresh failed"],
  edit: ["✎ 编辑亮点", "✎ Edit highlights"],
  save: { label: ["⬇️ 保存图片", "⬇️ Save image"], description: ["保存名片图片", "Save card image"] },
  copy: { label: ["⧉ 复制图片", "⧉ Copy image"], description: ["复制名片图片", "Copy card image"] },
  copyLink: {
    label: ["🔗 复制链接", "🔗 Copy link"],
    description: ["复制邀请文案和链接", "Copy invite text and link"],
  },
  share: { label: ["📤 分享", "📤 Share"], description: ["分享名片", "Share card"] },
  note: [
    "扫码 / 点链接的同学，直接用你的邀请进来",
    "Classmates can scan or tap your link to join through your invite",
  ],
  shareTitle: ["分享我的 SilTPath. 名片", "Share my SilTPath. card"],
  fileName: [(name: string) => `${name}-名片`, (name: string) => `${name}-card`],
  invitation: [
    inviteShareText,
    (code: string, ownerId?: string) =>
      `Meet me on ${BRAND_EN}, the AI-native alumni network: ${inviteLink(code, ownerId)}`,
  ],
  linkCopied: ["邀请文案 + 链接已复制 · 粘贴发给同学", "Invite text + link copied"],
  linkNotCopied: ["复制失败", "Copy failed"],
  copiedInBrowser: ["名片已复制 · 直接粘贴进微信/群", "Card copied · paste it into a message or group"],
  toasts: {
    saved: ["名片已保存到相册 ✓", "Card saved to Photos ✓"],
    downloaded: ["名片已下载 · 发群 / 发朋友圈吧", "Card downloaded · ready to share"],
    maybeDownloaded: [
      "若未自动保存，请长按名片并选「保存图片」",
      "If it wasn't saved, hold the card and choose “Save image”",
    ],
    copied: ["名片已复制到剪贴板", "Card copied to clipboard"],
    copyFailed: ["长按名片可保存 · 或用下载", "Long-press the card to save · or use Download"],
    notReady: [
      "名片里的二维码或头像还在装载 · 稍等一下",
      "The QR code or avatar is still loading · please wait",
    ],
    failed: ["名片处理失败 · 请重试", "Card export failed · please retry"],
  },
} as const
