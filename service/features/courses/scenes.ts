/*
 * Fills a community with sample activity around courses: looks and marks, records of courses
 * taken, and intents to study together. The tables hold who does what, and the step at the end
 * passes them to the same functions that the features use, so the sample data has the form of real
 * data. Marks and intents get their item through the check for markable courses, which needs every
 * course id in those tables to be a known one.
 */
import { courseItemKey } from "@/features/courses/record/course"
import type { Community } from "../../community"
import { XU } from "../../members/ids"
import { keepMark } from "../commitments/marks"
import { keepTakenCourse } from "../courseHistory/records"
import { activateIntent } from "../relays/intents"
import { noteLook } from "./courseLooks"
import { requireMarkableCourse } from "./courseMarks"

const WANT_TO_TRY = {
  econ: [XU, "u-ye-zhi-qiu", "u-qin-lang"],
  think: ["u-mia-chen", "u-bai-ning"],
  ob: ["u-lu-yi-fan", "u-luo-jia-he"],
  comm: ["u-gu-si-yuan", "u-han-mu-yang"],
  "dmd-2026": ["u-shen-zhi-xia", "u-ding-xu"],
  startup: ["u-su-wan-qing", "u-shao-yi-ming", "u-leo-wang"],
  mkt: ["u-he-xiao-man"],
  lead: ["u-yao-jia-yi", "u-zhou-yu"],
  aiethics: [XU, "u-jiang-yu-bai", "u-daniel-okafor"],
  acct: ["u-qin-lang"],
  "dod-guang": ["u-song-zhi-yao", "u-ruan-qing"],
  negotiation: ["u-wen-ru-ye", "u-liang-xu"],
  "zur-cs-1": ["u-ye-zhi-qiu", "u-bai-ning"],
}

/**
 * These give the course by its title, while the two other tables use ids. Instructor and term may
 * be missing, and a roster row then carries them as undefined.
 */
const TAKEN_FROM_TIMETABLE = [
  ["u-su-wan-qing", { courseName: "数据结构", instructor: "闻松岚", term: "大二秋季" }],
  ["u-han-mu-yang", { courseName: "数据结构", instructor: "闻松岚" }],
  ["u-gu-si-yuan", { courseName: "数据结构", term: "大一春季" }],
  ["u-han-mu-yang", { courseName: "操作系统", instructor: "祁望川" }],
  ["u-shao-yi-ming", { courseName: "分布式系统", instructor: "卫澄", term: "去年秋季" }],
  ["u-ye-zhi-qiu", { courseName: "人机交互研究", instructor: "苗知夏" }],
  ["u-he-xiao-man", { courseName: "古代汉语" }],
  ["u-fang-ji-ming", { courseName: "哲学导论", term: "大一秋季" }],
] as const

/**
 * Only these intents bring a member into a roster as seeking: u-bai-ning's mark on zur-cs-1 alone
 * would not.
 */
const SEEK_COURSE_MATES = [
  ["u-bai-ning", "zur-cs-1"],
  ["u-daniel-okafor", "dod-chinese-1"],
] as const

/** Marks on the directory's courses, and people around the first courses of both timetables. */
export function classmates(community: Community) {
  // Throws a 404 refusal for an unknown id, which ends the whole step, so a mistyped id in a table
  // leaves the later entries out.
  const itemOf = (courseId: string) => requireMarkableCourse(community, courseItemKey(courseId))
  for (const [courseId, memberIds] of Object.entries(WANT_TO_TRY)) {
    for (const memberId of memberIds) {
      noteLook(community, memberId, courseId)
      keepMark(community, memberId, "course", itemOf(courseId))
    }
  }
  for (const [memberId, course] of TAKEN_FROM_TIMETABLE)
    keepTakenCourse(community, memberId, { ...course, takeawayVisibility: "anon" })
  for (const [memberId, courseId] of SEEK_COURSE_MATES) {
    const { itemId, title } = itemOf(courseId)
    // The goal must be exactly this one, as courseRoster passes over intents with any other.
    activateIntent(community, { memberId, source: "vexo", itemId, title, goal: "study_together" })
  }
}
