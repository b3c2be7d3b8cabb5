/*
 * Holds the wording that depends on the source or on the goal, in two tables shared by the steps
 * of the sheet. Components pass a whole table to useOwnTexts and then index the outcome by source
 * or goal, so the keys must be exactly the values of those types. Each pair has Chinese first and
 * English second. The satisfies clause on each table makes the compiler reject a missing source,
 * goal or field, while as const keeps the literal types. A new goal thus needs its name, detail,
 * person, next and cta before the code compiles.
 */
import type { RelaySource } from "@/core/relaySources"
import type { TextPair } from "@/ui/texts/pairs"
import type { RelayGoal } from "../protocol/contracts"

/**
 * These fields surface at different points. For vexo, RelaySteps uses title as the sheet title,
 * and OptionChoice asks itemPrompt above the list. It hands itemAction to OptionList, where it
 * starts each card's label, as in "Meet through this course: " followed by the item's title, and
 * closes the catalog cards. It should therefore read well both alone and before a colon.
 */
export const RELAY_SOURCE_TEXTS = {
  tolva: {
    title: ["通过一场活动，促成一次见面", "Turn an event into a real meetup"],
    subtitle: [
      "不是再给你一张活动海报；是找到时间合适、目的相近、也愿意认识的人。",
      "The event becomes a safe, specific reason to meet.",
    ],
    itemPrompt: ["你想围绕哪场活动认识人？", "Which event should become the reason to meet?"],
    itemAction: ["围绕这场活动找人", "Meet around this event"],
  },
  vexo: {
    title: ["通过一门课，认识对的人", "Meet the right person through a course"],
    subtitle: [
      "不是再推荐一门课；是用共同课程解释“为什么你们值得认识”。",
      "The course is shared context—not the end product.",
    ],
    itemPrompt: ["哪门课能说明你们为什么该认识？", "Which course gives you a real reason to connect?"],
    itemAction: ["用这门课找人", "Meet through this course"],
  },
  brinn: {
    title: ["通过一个社群，认识带路人", "Meet a guide through a community"],
    subtitle: [
      "不是把群名丢给你；是找到能判断、能引荐、且愿意回应的人。",
      "Move from a group name to a person willing to guide or introduce you.",
    ],
    itemPrompt: ["你想通过哪个社群认识人？", "Which community should provide the connection context?"],
    itemAction: ["从这个社群找人", "Find a guide here"],
  },
} as const satisfies Record<RelaySource, Record<"title" | "subtitle" | "itemPrompt" | "itemAction", TextPair>>

/** `person` is whom the service will match, `next` what follows a match, `cta` the button that activates. */
export const GOAL_TEXTS = {
  go_together: {
    name: ["找人一起去", "Find someone to go with"],
    detail: ["出发前认识，现场碰面，结束后可继续聊", "Connect before the event and meet there"],
    person: ["也计划参加这场活动、并主动寻找同行的人", "Someone planning to attend who also wants company"],
    next: ["先看公开资料，再由你发出同行邀请", "Review their profile, then choose whether to invite them"],
    cta: ["开始找同行的人", "Start finding someone to go with"],
  },
  study_together: {
    name: ["找正在学的人", "Find a study peer"],
    detail: ["一起上课、做作业，或为同一方向组队", "Take the class, work, or explore the topic together"],
    person: [
      "正在修或计划修这门课、也主动找搭子的人",
      "Someone taking or planning the course who also wants a peer",
    ],
    next: [
      "先看公开资料，再由你发起一次学习邀约",
      "Review their profile, then choose whether to invite them",
    ],
    cta: ["开始找学习搭子", "Start finding a study peer"],
  },
  ask_course_experience: {
    name: ["问修过的人", "Ask someone who took it"],
    detail: ["确认难度、老师风格和真实选课体验", "Ask about workload, teaching style, and lived experience"],
    person: [
      "自述修过这门课、并明确愿意分享经验的人",
      "Someone who took the course and explicitly offered to help",
    ],
    next: [
      "带着一个具体问题，发起咖啡或线上 30 分钟",
      "Bring one concrete question and request a short conversation",
    ],
    cta: ["开始找修课前辈", "Find an experienced student"],
  },
  offer_course_experience: {
    name: ["我修过，愿意分享", "I took it and can help"],
    detail: ["把真实经验给正在选择或刚开始的人", "Offer useful context to someone choosing or starting it"],
    person: [
      "正在考虑或刚开始修这门课、并带着具体问题的人",
      "Someone considering or starting the course with a real question",
    ],
    next: ["对方先提出问题，你再决定是否回应", "They ask first; you decide whether to respond"],
    cta: ["愿意做一次修课向导", "Offer course guidance"],
  },
  need_community_intro: {
    name: ["找人带我进圈", "Find someone to introduce me"],
    detail: ["找到群成员、组织者，或认识他们的桥梁", "Find a member, organizer, or a trusted bridge to them"],
    person: [
      "自述身在这个社群、并明确愿意做引荐的人",
      "Someone in the community who explicitly offered introductions",
    ],
    next: [
      "先看资料和引荐理由，再发一条有上下文的请求",
      "Review their context, then send a grounded introduction request",
    ],
    cta: ["开始找带路人", "Start finding a guide"],
  },
  ask_community_fit: {
    name: ["先问这个群适不适合", "Ask whether this group fits"],
    detail: [
      "先聊方向、门槛和真实氛围，避免盲目加群",
      "Understand fit, expectations, and culture before joining",
    ],
    person: [
      "自述了解这个社群、愿意回答具体问题的人",
      "Someone who knows the group and offered to answer questions",
    ],
    next: ["带着一个具体判断题，发起线上 30 分钟", "Ask one concrete fit question in a short conversation"],
    cta: ["开始找知情人", "Find someone who knows the group"],
  },
  offer_community_intro: {
    name: ["我在群里，愿意带路", "I am in it and can guide"],
    detail: ["帮助真正合适的人判断、认识或加入", "Help a relevant person understand or enter the community"],
    person: [
      "认真了解过这个社群、并说明来意的人",
      "Someone who researched the community and states a clear purpose",
    ],
    next: [
      "对方先说明来意，你决定答疑还是引荐",
      "They explain why; you decide whether to advise or introduce",
    ],
    cta: ["愿意做一次带路人", "Offer to guide someone"],
  },
} as const satisfies Record<RelayGoal, Record<"name" | "detail" | "person" | "next" | "cta", TextPair>>
