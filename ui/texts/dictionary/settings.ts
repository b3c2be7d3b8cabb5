/*
 * Holds the wording of the settings screen as nested groups of pairs, Chinese first. The groups
 * give each text its context, so the same short name can stand in several of them: `email` is a
 * reminder under `notifications` and a school address under `account`. A look-up goes down through
 * the groups by a dotted path and returns one side of the pair it ends on. Both sides are needed
 * even where they are equal, as with the names of the languages, which read the same whichever
 * language is on. The table only words the states; choosing between the variants of a hint is left
 * to its reader.
 */
import type { TextPairs } from "../pairs"

/** The settings screen: Chinese, English. */
const settings = {
  header: ["SETTINGS", "SETTINGS"],
  title: ["设置", "Settings"],
  preview_banner: [
    "English translation is in progress · only this page is fully translated for now",
    "English translation is in progress · only this page is fully translated for now",
  ],
  section: {
    display: ["显示 · DISPLAY", "DISPLAY"],
    notifications: ["通知 · NOTIFICATIONS", "NOTIFICATIONS"],
    privacy: ["隐私 · PRIVACY", "PRIVACY"],
    account: ["账号 · ACCOUNT", "ACCOUNT"],
    about: ["关于 · ABOUT", "ABOUT"],
    legal: ["法律与支持 · LEGAL", "LEGAL & SUPPORT"],
  },
  display: {
    language: ["语言", "Language"],
    language_zh: ["中文", "中文"],
    language_en: ["English", "English"],
    text_size: ["字号", "Text size"],
    text_size_normal: ["标准", "Standard"],
    text_size_large: ["大字", "Large"],
    text_size_xl: ["超大", "Extra large"],
    text_size_hint: [
      "系统字体大小已开启自适应；这里是 app 内额外放大档位",
      "System text size is respected; this is an in-app boost on top of it",
    ],
    system_text: ["字体大小 — 跟随系统设置", "System text size"],
    system_text_hint_native: [
      "去系统「显示与亮度 → 字体大小」调整",
      "Open Settings → Display & Brightness → Text Size",
    ],
    system_text_hint_web: ["用浏览器缩放 Cmd / Ctrl +", "Use browser zoom · Cmd / Ctrl +"],
  },
  notifications: {
    push: ["推送通知", "Push notifications"],
    push_unsupported: ["装 App 可开", "Install the app to enable"],
    push_hint_web: [
      "网页端收不到推送 —— 开下面的邮件提醒，她回应时邮件叫你",
      "Web can't receive push — enable email alerts below so you hear from her by mail",
    ],
    push_hint_web_off: [
      "开浏览器通知 · 有人回应时叫你一声；不开也不影响，回应仍会躺在收件箱",
      "Turn on browser notifications so you hear back the moment someone replies. Skip it and replies still wait in your inbox.",
    ],
    push_hint_web_on: [
      "已开 · 这台浏览器会在有人回应时提醒你",
      "On · this browser will alert you when someone replies",
    ],
    push_hint_web_denied: [
      "这个浏览器已拒绝通知 · 要开请在浏览器的站点设置里放行",
      "This browser has blocked notifications · allow them in your browser site settings to turn this on",
    ],
    push_hint_registering: ["登记中…", "Registering…"],
    push_hint_on: ["已开 · {{age}}登记", "On · registered {{age}}"],
    push_hint_on_fresh: ["已开 · 刚刚登记", "On · just registered"],
    push_hint_off: [
      "她接受邀请、约你拼桌时，锁屏第一时间提醒你",
      "When she says yes to your invite or table, you'll know first on the lock screen",
    ],
    push_test: ["发条测试看看锁屏 →", "Send a test to the lock screen →"],
    push_test_sending: ["发送中…", "Sending…"],
    email: ["重要回应邮件提醒", "Important reply emails"],
    email_hint: [
      "有人接受约见、回应想法/悬赏或匹配成功时发邮件 · 只在你主动开启后发送",
      "Email me for accepted meetups, idea or bounty replies, and strong matches · only after I turn this on",
    ],
    sms: ["短信提醒", "SMS alerts"],
    sms_hint: [
      "她接受约见、AI 找到对的人时，发短信叫你 · 只用在最关键的瞬间，不打扰",
      "When she accepts a meeting or AI finds the right person, you'll get an SMS · only for the moments that really matter",
    ],
    sms_need_phone: ["先绑手机号 →", "Add a phone number first →"],
  },
  privacy: {
    shadow: ["影子模式", "Shadow mode"],
    shadow_hint: ["开启后 30 天对圈子隐身", "30 days of invisibility to your circle once enabled"],
    blocklist: ["黑名单", "Blocked list"],
    blocklist_hint: ["管理你拉黑的人 · 可随时解除", "Manage who you've blocked · unblock anytime"],
  },
  account: {
    email: ["学校邮箱", "School email"],
    school: ["学校", "School"],
    phone_password: ["手机号与密码", "Phone & password"],
    phone_password_hint: [
      "设置后可用手机号 + 密码登录 · 不依赖校园邮箱",
      "Lets you sign in with phone + password · no school email needed",
    ],
    sign_out: ["退出登录", "Sign out"],
    sign_out_hint: ["下次打开需重新登录", "You'll need to sign in again next time"],
    delete: ["删除账号 & 数据", "Delete account & data"],
    delete_arming: ["再点一次确认 · 彻底删除账号 & 数据", "Tap again to confirm · permanently delete"],
    deleting: ["正在受理删除…", "Requesting deletion…"],
    delete_hint: [
      "不可恢复 · 账号数据与公开引用先清除；身份和关联媒体删除可在后台继续",
      "Cannot be undone · account data and public references are cleared first; identity and linked-media deletion may continue in the background",
    ],
  },
  about: {
    version: ["版本", "Version"],
  },
  legal: {
    privacy: ["隐私政策", "Privacy policy"],
    privacy_hint: [
      "了解资料、位置、通知与账号数据的处理方式",
      "How profile, location, notification and account data are handled",
    ],
    terms: ["用户协议", "Terms of service"],
    terms_hint: ["使用条款与社区规范", "Usage terms & community guidelines"],
    support: ["支持与联系我们", "Support & contact"],
    support_hint: [
      "反馈问题、功能建议、隐私与材料删除请求",
      "Issues, feedback, privacy and material deletion requests",
    ],
    contact: ["联系我们 · {{name}}微信", "Contact us · WeChat ({{name}})"],
    contact_hint: [
      "微信号 {{id}} · 点击复制 · 反馈 / 举报",
      "WeChat ID {{id}} · tap to copy · feedback / report",
    ],
  },
} satisfies TextPairs

/**
 * Paths begin with "settings", a name that the first screens' dictionary lacks at its top, so
 * these keys resolve only through this group. For example "settings.notifications.push_hint_on"
 * with `{ age: "3 天" }` gives "已开 · 3 天登记"; without `age` the braces stay in the text. A
 * placeholder must have the same name on both sides, since one set of values serves either
 * language: renaming {{id}} in the English `contact_hint` alone would leave it unfilled there. A
 * path that stops at a group, such as "settings.section", holds no pair, so the look-up returns
 * the path itself.
 */
export const settingsTexts = { settings }
