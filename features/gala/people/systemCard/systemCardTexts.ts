/*
 * Holds the card's wording as pairs, Chinese first and English second, and builds from them the
 * table that both halves of the card hand to useText. Components look the entries up under
 * gala.systemCard.
 */
import { galaTextsWith } from "../../texts/galaText"

/**
 * The entries that start with "missing", apart from missingLead, are reached through the label of
 * a row in missingSections, so a new row there needs its entry here. Each serves twice: on a
 * button after a plus sign, and in fillA11y in place of {{label}}, where missingAvatar gives "Add:
 * Picture". The placeholder has to keep that spelling in both languages, because CardDetails fills
 * it by name.
 */
export const systemCardTable = galaTextsWith({
  systemCard: {
    loading: ["正在读取你的系统名片…", "Loading your card…"],
    errorTitle: ["系统名片这次没有读上来", "Your card didn't load this time"],
    errorBody: [
      "不会生成一张空的活动名片来顶替。重试后仍会读取系统里的同一份资料。",
      "No empty event card will stand in for it. Trying again reads the same profile.",
    ],
    retryA11y: ["重新读取系统名片", "Retry loading your card"],
    avatarA11y: ["编辑系统名片头像", "Edit your card's picture"],
    source: ["SYSTEM PROFILE · SAME SOURCE", "SYSTEM PROFILE · SAME SOURCE"],
    nameFallback: ["我的名片", "My card"],
    discoverable: ["已进入可发现池", "Others can find you"],
    hidden: ["尚未进入可发现池", "Others can't find you yet"],
    completeness: [
      "这是系统画像完成度；在个人页、搜索和活动里共用。",
      "How complete your portrait is — the same on your page, in search and at events.",
    ],
    title: ["你在系统里已经有一张名片", "You already have a card"],
    oneSource: ["ONE PROFILE · EVERY SCENE", "ONE PROFILE · EVERY SCENE"],
    sub: [
      "Gala 直接使用这份资料做展示、推荐与开场；在这里完善一次，其他场景同步生效。",
      "The gala uses it to introduce you, match you and suggest openers. Improve it once and it changes everywhere.",
    ],
    bioLabel: ["系统自我介绍", "YOUR INTRODUCTION"],
    missingLead: ["下一步可补", "Still to add"],
    missingName: ["真实姓名", "Real name"],
    missingAvatar: ["头像", "Picture"],
    missingSchool: ["学校与年级", "School and year"],
    missingCompany: ["公司或方向", "Company or field"],
    missingTags: ["方向标签", "Tags"],
    missingBio: ["自我介绍", "Introduction"],
    fillA11y: ["去补充{{label}}", "Add: {{label}}"],
    complete: [
      "关键字段已齐；还可以继续提高画像完成度，让推荐更准确。",
      "The essentials are there. A fuller portrait makes your matches better still.",
    ],
    edit: ["完善系统名片", "Complete my card"],
    editReady: ["继续完善名片", "Keep improving my card"],
    editA11y: ["进入现有系统名片编辑器", "Open the card editor"],
    share: ["查看可分享名片", "See my shareable card"],
    shareA11y: ["打开系统可分享名片", "Open my shareable card"],
  },
})
