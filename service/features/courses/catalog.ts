/*
 * Supplies the course directory as plain data: the list that the courses endpoint sends whole, and
 * students' quotes looked up by course id when one course is opened. The list is also the first
 * part of the known courses, where a search by id stops at the first match, so an entry here comes
 * before a timetable's course with the same id. The quotes are tied to courses by nothing but the
 * id string. A course without an entry there is answered with an empty list, and a quote under an
 * id that matches no course is never reached by the endpoint.
 */
import { BUILTIN_COURSES } from "@/features/courses/record/builtinCourses"
import type { Course, CourseQuote } from "@/features/courses/record/course"

/**
 * Ids have to be lower case, since findCourse lowers the id it is asked for and compares it
 * exactly: a course "Ops" would be listed but never found.
 */
export const COURSES: Course[] = [
  ...BUILTIN_COURSES,
  {
    id: "corpfin",
    name: "公司金融",
    tag: "估值与资本",
    thesis: "增长只在回报高过资本成本时才创造价值",
    lectures: 8,
    school: "zu",
    program: "MBA",
  },
  {
    id: "ops",
    name: "运营管理",
    tag: "流程与瓶颈",
    thesis: "让每个人都忙起来，往往是让订单变慢的最快办法",
    lectures: 6,
    school: "zu",
    program: "MBA",
  },
  {
    id: "negotiation",
    name: "商务谈判",
    tag: "影响力",
    thesis: "你的底气，在坐上谈判桌之前就定了",
    lectures: 4,
    school: "北大",
    program: "MBA",
  },
]

/** From students' notes, by course id. */
export const QUOTES = new Map<string, CourseQuote[]>([
  [
    "econ",
    [
      { text: "回公司把销售提成表重看了一遍，才发现我们一直在奖励压货。", attr: "第三讲课后" },
      { text: "沉没成本我考试答对了，下课还是去看完了那场不想看的电影。" },
      { text: "老师不问这个政策好不好，只问：定了之后，大家会怎么绕？", attr: "听课笔记" },
    ],
  ],
  [
    "think",
    [
      { text: "四个格子填满只要十分钟，难的是承认问题根本不在格子里。", attr: "小组复盘" },
      { text: "同一个案例换了三种框架，得出三个结论，那晚我们谁也没说服谁。" },
    ],
  ],
  [
    "ob",
    [
      { text: "现在开会我最后一个发言，听到的反对意见多了一倍。", attr: "一位带团队的同学" },
      { text: "沙漠求生那次，我们组唯一答对的人声音最小。", attr: "课堂实验之后" },
    ],
  ],
  ["comm", [{ text: "坏消息别发群里。走过去，当面说。" }]],
  ["ethics", [{ text: "案例里没有一个坏人，每个人只是完成了自己的季度指标。", attr: "案例讨论" }]],
  [
    "dmd-2026",
    [
      { text: "决策树画到第二层，全组才发现吵的不是方案，是概率。", attr: "期中作业" },
      { text: "文科生别怕，公式都有人带着推。真正花时间的是洗数据。", attr: "写给下一届" },
      { text: "回归跑出三颗星高兴了一下午，后来发现是日期那列漏进去了。" },
    ],
  ],
  [
    "startup",
    [
      { text: "商业计划书写了四十页，被问住的是：上周你见了几个客户？", attr: "路演当晚" },
      { text: "来分享的校友讲了两小时怎么关掉第一家公司，比任何成功故事都有用。" },
    ],
  ],
  ["mkt", [{ text: "盲测时连我自己都没认出自家的茶。", attr: "做饮料的同学" }]],
  ["aiethics", [{ text: "删掉性别那一列没有用，模型会从别的列里把它猜回来。" }]],
  [
    "law",
    [
      { text: "合同要从违约条款往前读。", attr: "页边批注" },
      { text: "和朋友合伙，最该先写下来的是散伙怎么办。", attr: "股权那一讲" },
    ],
  ],
  ["acct", [{ text: "利润连涨三年，经营现金流却是负的，先去翻应收账款。", attr: "考前整理" }]],
  [
    "dod-guang",
    [
      { text: "让同桌复述我的一分钟介绍，他只记得我顺口讲的那个笑话。", attr: "课堂练习" },
      { text: "危机声明改了六稿，最后留下的是最短的那一稿。", attr: "模拟发布会" },
    ],
  ],
  ["corpfin", [{ text: "折现率动了半个点，全组熬夜做的估值就差出一栋楼。", attr: "大作业答辩" }]],
  ["ops", [{ text: "啤酒游戏里我只是多订了两箱，上游的同学囤了一仓库。", attr: "第四讲" }]],
  ["negotiation", [{ text: "对面沉默了十秒，我就自己把条件降了。回看录像时恨不得钻到桌下。" }]],
])
