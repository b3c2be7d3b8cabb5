/**
 * Holds the boost sheet's words as pairs, Chinese first and English second, from which useOwnTexts
 * takes the reader's language. "composer" and "card" have to match the sheet's `surface` values,
 * because the sheet looks up its title and line by that value. The other entries are read by name
 * for the preview, the notes and the buttons, and `toasts` words how saving, sharing and copying
 * ended. A refused permission has a text apart from a failed save, since only the settings can put
 * it right. `as const` keeps each pair a readonly tuple.
 */
export const BOOST_TEXTS = {
  composer: {
    title: ["喊出去了 ⚓", "Shout sent ⚓"],
    line: ["顺手转到微信群，让更多同船人看到这声喊", "Share it so more people in the circle can see it"],
  },
  card: {
    title: ["帮推这一声", "Boost this shout"],
    line: [
      "接不住没关系 —— 转给可能接得住的人，也是搭把手",
      "Cannot help directly? Passing it to the right person still helps.",
    ],
  },
  preview: ["喊一声帮推海报预览", "Shout boost poster preview"],
  preparingLink: ["正在准备你的专属分享链接…", "Preparing your personal share link…"],
  generating: ["海报生成中…", "Generating poster…"],
  invitePending: [
    "正在获取你的专属邀请码，准备好后才能分享",
    "Fetching your personal invite code before sharing",
  ],
  assetsPending: ["海报背景与二维码加载中…", "Loading poster background and QR code…"],
  share: ["发到微信", "Share poster"],
  shareDescription: ["把帮推海报发到微信", "Share the boost poster"],
  save: ["保存海报", "Save poster"],
  saveDescription: ["保存帮推海报到相册", "Save the boost poster to Photos"],
  copyLink: ["复制链接", "Copy link"],
  privacy: [
    "链接打开是这声喊的公开页（不含任何身份信息）· 接住需要清北身份",
    "The link opens a public, identity-safe page · catching it requires verified alumni access",
  ],
  shareTitle: ["把这声喊转给可能接得住的人", "Share this shout with someone who can help"],
  toasts: {
    notReady: ["海报素材还在加载 · 稍等一下", "Poster assets are still loading · wait a moment"],
    refused: [
      "需要相册权限才能保存 · 请在设置里开启",
      "Photo Library permission is required · enable it in Settings",
    ],
    saved: [
      "海报已保存到相册 · 发到群里让更多人看到",
      "Poster saved to Photos · share it so more people can see",
    ],
    saveFailed: ["海报还没生成好 · 稍后再试", "Poster is not ready · try again later"],
    posterCopied: ["海报已复制 · 去微信直接粘贴发送", "Poster copied · paste it into your chat app"],
    shareFailed: ["没有分享出去 · 可以先保存海报", "Share failed · save the poster first"],
    linkCopied: [
      "文案和链接已复制 · 去微信粘贴给对的人",
      "Copy and link saved · paste them to the right person",
    ],
    linkFailed: ["没复制上 · 请手动复制链接", "Copy failed · copy the link manually"],
  },
} as const
