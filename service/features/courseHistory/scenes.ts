/*
 * Fills a community with made-up course histories and reading lists. The histories have to be
 * written first, because each member's readings are picked from the courses missing there. Nothing
 * is drawn at random: the same members and catalogue give the same courses each time, and only the
 * record ids differ.
 */
import type { MyCourse } from "@/features/courses/history/queries"
import type { Community } from "../../community"
import { LIN, XU } from "../../members/ids"
import { COURSES } from "../courses/catalog"
import { courseHistoryOf, keepTakenCourse, vexoReadings } from "./records"

type Taken = [
  memberId: string,
  courseName: string,
  details?: Partial<Pick<MyCourse, "instructor" | "term" | "takeaway" | "takeawayVisibility">>,
]

/**
 * `as const` keeps the literal type "named", which a plain string would lose and the rows below
 * need.
 */
const named = (takeaway: string) => ({ takeaway, takeawayVisibility: "named" }) as const

/**
 * Within one member the rows run from the oldest to the latest, as `courseHistoryOf` reverses the
 * order of insertion.
 */
const TAKEN: Taken[] = [
  [LIN, "会计学", { term: "去年秋季" }],
  [
    LIN,
    "创办新企业",
    {
      instructor: "闻松岚",
      term: "今年春季",
      ...named("先去见十个客户，再回来写第一页。顺序反了就全是作文。"),
    },
  ],
  [XU, "组织行为学", { instructor: "岑望舒", takeaway: "田野里学会的闭嘴，原来在会议室里也管用。" }],
  [XU, "管理沟通"],
  ["u-zhou-yu", "管理经济学", named("考前别背图，把每条曲线换成自己客户的一个决定，就都通了。")],
  ["u-zhou-yu", "战略管理", { term: "今年春季", takeaway: "最难写的那页是「我们不做什么」。" }],
  ["u-zhou-yu", "管理思维"],
  ["u-shen-zhi-xia", "管理经济学", { term: "去年秋季" }],
  ["u-shen-zhi-xia", "公司金融", named("折现率差一个点，结论能翻过来。作业一定附上敏感性分析。")],
  ["u-shen-zhi-xia", "证券投资模式与策略"],
  ["u-lu-yi-fan", "运营管理", named("啤酒游戏输得最惨的是我，而我管了六年供应链。")],
  [
    "u-lu-yi-fan",
    "领导力开发",
    { takeaway: "那份三百六十度反馈，我在车里看了三遍。", takeawayVisibility: "private" },
  ],
  ["u-tang-di", "管理经济学", { takeaway: "沉没成本，懂了十五年，还是做不到。" }],
  ["u-tang-di", "伦理与企业责任"],
  ["u-tang-di", "领导力开发"],
  ["u-su-wan-qing", "AI 伦理", named("带着自己的数据集去上，第四周你会想回去重标一遍。")],
  ["u-su-wan-qing", "DMD 数据·模型·决策"],
  ["u-gu-si-yuan", "DMD 数据·模型·决策", named("数学不难，难的是把老板的一句话写成约束条件。")],
  ["u-ye-zhi-qiu", "营销管理", { takeaway: "第一次有人问我：好看，然后呢？" }],
  ["u-yao-jia-yi", "组织行为学", named("激励那一章我原样搬进了教室，对十四岁的人一样成立。")],
  ["u-jiang-yu-bai", "商法", named("没学过法律也别怕，考的是你能不能看出哪一步该打电话给律师。")],
  ["u-jiang-yu-bai", "商务谈判"],
  ["u-fang-ji-ming", "光华战略沟通", named("打了四年辩论，在这门课上才知道赢了道理也会输掉房间。")],
  ["u-fang-ji-ming", "商务谈判", { takeaway: "沉默七秒，对面自己降了价。" }],
  ["u-daniel-okafor", "光华战略沟通", { takeaway: "我的中文不够用，只好说短句。老师说这正是要教的。" }],
  ["u-song-zhi-yao", "管理沟通", named("小组别和熟人组。录像回放很难受，但只有它说真话。")],
  ["u-song-zhi-yao", "营销管理"],
]

const SUGGESTIONS_EACH = 2

/** Histories for some members; everybody has read about two courses that are not in theirs. */
export function courseHistories(community: Community) {
  // The details are spread last, so "anon" holds only for rows that set no visibility.
  for (const [memberId, courseName, details] of TAKEN)
    keepTakenCourse(community, memberId, { courseName, takeawayVisibility: "anon", ...details })

  // Goes through all members, so those without a row above get readings too.
  for (const [place, memberId] of [...community.members.keys()].entries()) {
    const taken = courseHistoryOf(community, memberId).map(({ courseName }) => courseName)
    // Names are compared exactly here, so the rows above should spell a course as the catalogue
    // does. Entries without an id drop out.
    const others = COURSES.flatMap(({ id, name = "" }) => (id && !taken.includes(name) ? id : []))
    // Neighbours start two courses apart. The remainder is taken by the length less one so that
    // two ids fit after any start: with 10 courses the starts are 0, 2, 4, 6, 8 and then 1. It
    // needs at least two courses left over.
    const first = (place * SUGGESTIONS_EACH) % (others.length - 1)
    vexoReadings(community).set(memberId, others.slice(first, first + SUGGESTIONS_EACH))
  }
}
