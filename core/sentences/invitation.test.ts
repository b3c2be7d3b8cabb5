/*
 * Checks which sentence an invitation puts to 周屿, and whether it may go out unasked, for many
 * wordings at fixed moments around New Year. Tables pair what is asked with what should come out;
 * the tests feed them to readInvitation, or to the secretary's default topic, and compare the
 * results. Cases in Beijing run within Jest, with the moment passed in as a number. Those abroad
 * run in a child process, where the time zone can be changed. The first import is there for its
 * side effects, and the child requires the same module ahead of its script.
 */
import "../plan/learnt"
import { execFileSync } from "node:child_process"
import { shanghaiInstant } from "../shanghaiTime"
import { readInvitation } from "./invitation"

/**
 * Two members, so that a row can name somebody besides the one who is invited: 和苏晚晴吃饭 is expected
 * to stay a draft.
 */
const members = [
  { id: "0", name: "周屿" },
  { id: "1", name: "苏晚晴" },
]

/**
 * A Monday whose week runs over New Year: 周日 is 3 January, and 1/3 without a year has to be taken
 * for the coming one, while 12月25日 is past and stays a draft.
 */
const MONDAY = shanghaiInstant(2026, 12, 28, 10)

/**
 * The other three moments fall in the week before. As weeks begin on Monday, 下周三 is 6 January when
 * said on this Monday, but 30 December when said on the Friday or the Sunday. The hours matter as
 * well: at 15:00 on Saturday, 今天下午两点半 is past and gives way to offered times, while 今天8点 can still
 * be meant.
 */
const DAYS = {
  "Monday morning": MONDAY,
  "Friday morning": shanghaiInstant(2026, 12, 25, 10),
  "Saturday afternoon": shanghaiInstant(2026, 12, 26, 15),
  "Sunday afternoon": shanghaiInstant(2026, 12, 27, 15),
}

/** What is asked of 周屿, whether it goes out unasked, and what the invitation says. */
const TIMES_ASKED: Array<[keyof typeof DAYS, Array<[asked: string, step: "send" | "draft", plan: string]>]> =
  [
    [
      "Monday morning",
      [
        ["", "send", "这周五（1月1日）下午或下周二（1月5日）晚方便喝咖啡"],
        ["明天下午三点喝咖啡", "send", "明天（12月29日）下午三点方便喝咖啡"],
        ["后天中午吃饭", "send", "后天（12月30日）中午方便吃饭"],
        ["明天吃晚饭", "send", "明天（12月29日）方便吃晚饭"],
        ["今晚七点吃饭", "send", "今晚（12月28日）七点方便吃饭"],
        ["明天一点吃饭", "send", "明天（12月29日）一点方便吃饭"],
        ["周日下午喝咖啡", "send", "周日（1月3日）下午方便喝咖啡"],
        ["周末喝咖啡", "send", "周末（1月2日至3日）方便喝咖啡"],
        ["下周三晚上七点喝一杯", "send", "下周三（1月6日）晚上七点方便喝一杯"],
        [" 1/3 14:00 见个面", "send", "1/3 14:00方便喝咖啡"],
        ["1月3号下午见", "send", "1月3号下午方便喝咖啡"],
        ["12月25日喝咖啡", "draft", "12月25日方便喝咖啡"],
        ["2月30日喝咖啡", "draft", "2月30日方便喝咖啡"],
        // Any day could be meant, or none that an invitation can name.
        ["3点喝咖啡", "draft", "今天（12月28日）3点方便喝咖啡"],
        [" coffee 3pm", "draft", "今天（12月28日）3pm方便喝咖啡"],
        ["晚饭后聊聊", "draft", "今天（12月28日）晚饭后方便喝咖啡"],
        ["吃完饭聊聊", "draft", "吃完饭聊聊，方便"],
        ["和苏晚晴吃饭", "draft", "这周五（1月1日）下午或下周二（1月5日）晚方便吃饭"],
        ["明天晚饭后聊聊", "send", "明天（12月29日）晚饭后方便喝咖啡"],
        ["明天下午3点到5点喝咖啡", "draft", "明天（12月29日）下午3点到5点方便喝咖啡"],
        ["明天下午3-5点喝咖啡", "draft", "明天（12月29日）下午3-5点方便喝咖啡"],
        ["下周三下午或周四喝咖啡", "draft", "下周三（1月6日）下午或周四（1月7日）方便喝咖啡"],
        ["周三或周四晚上吃饭", "draft", "周三（12月30日）或周四（12月31日）晚上方便吃饭"],
        ["下周二三喝咖啡", "draft", "下周二三（1月5日至6日）方便喝咖啡"],
        ["周六六点喝咖啡", "send", "周六（1月2日）六点方便喝咖啡"],
        ["20号以后喝咖啡", "draft", "1月20号以后方便喝咖啡"],
        ["1月中旬喝咖啡", "draft", "1月中旬方便喝咖啡"],
        ["工作日晚上喝咖啡", "draft", "工作日晚上方便喝咖啡"],
        [" for coffee Wednesday next week", "draft", "next Wednesday（1月6日）方便喝咖啡"],
        [
          " for coffee on the 8th at 3pm",
          "draft",
          "Would the 8th (Jan 8) at 3pm suit you for coffee? 30 minutes is plenty.",
        ],
        [
          " for coffee sat Jan 9 at 3pm",
          "draft",
          "Would sat Jan 9 at 3pm suit you for coffee? 30 minutes is plenty.",
        ],
        // A week that was said once holds, unless it belongs to something else.
        ["下周喝咖啡，周四下午", "draft", "下周四（1月7日）下午方便喝咖啡"],
        ["下周三喝咖啡，周五也行", "draft", "下周三（1月6日）喝咖啡，周五（1月8日）也行，方便"],
        ["聊聊下周三的面试，周四下午见", "draft", "聊聊下周三（1月6日）的面试，周四（12月31日）下午见，方便"],
        [" for coffee next week, Thursday", "draft", "next Thursday（1月7日）方便喝咖啡"],
        [
          " for coffee tomorrow at 3pm",
          "send",
          "Would tomorrow (Dec 29) at 3pm suit you for coffee? 30 minutes is plenty.",
        ],
        // No time of the invitation's own would suit a lunch, and 9 o'clock is past.
        ["吃午餐", "draft", "吃午餐，方便"],
        ["今天上午9点喝咖啡", "draft", "这周五（1月1日）下午或下周二（1月5日）晚方便喝咖啡"],
        ["喝一点酒", "send", "这周五（1月1日）下午或下周二（1月5日）晚方便喝一杯"],
        ["聊一会儿", "send", "这周五（1月1日）下午或下周二（1月5日）晚方便喝咖啡"],
        // Feasts with a date of their own, and days that only the member knows.
        ["元旦下午三点喝咖啡", "draft", "元旦（1月1日）下午三点方便喝咖啡"],
        ["跨年夜八点喝一杯", "draft", "跨年夜（12月31日）八点方便喝一杯"],
        ["元旦后聊聊元旦晚会", "draft", "元旦（1月1日）后聊聊元旦晚会，方便"],
        ["正月初八晚上吃饭", "draft", "正月初八晚上方便吃饭"],
        ["春节后喝咖啡", "draft", "春节后方便喝咖啡"],
        ["考完试下午三点喝咖啡", "draft", "考完试下午三点喝咖啡，方便"],
        ["下午三点喝咖啡，明天", "draft", "下午三点，明天（12月29日）方便喝咖啡"],
        ["聊聊机器人，下午三点", "draft", "聊聊机器人，今天（12月28日）下午三点，方便"],
        ["聊聊上周五的路演", "draft", "聊聊上周五的路演，方便"],
        ["一会儿喝咖啡", "draft", "一会儿方便喝咖啡"],
        // An early hour that is past is tomorrow's, or another day's where today was named.
        ["一大早吃早饭", "draft", "明天（12月29日）一大早方便吃早饭"],
        ["七点吃早饭", "draft", "明天（12月29日）七点方便吃早饭"],
        ["今天六点半吃早饭", "draft", "这周五（1月1日）下午或下周二（1月5日）晚方便吃饭"],
      ],
    ],
    [
      "Friday morning",
      [
        ["", "send", "周二（12月29日）晚或周四（12月31日）下午方便喝咖啡"],
        ["下周三喝咖啡", "send", "下周三（12月30日）方便喝咖啡"],
        ["下周三（12月30日）晚上吃饭", "draft", "下周三（12月30日）晚上方便吃饭"],
        ["周五晚上吃饭", "draft", "周五（12月25日）晚上方便吃饭"],
        ["这周三喝咖啡", "draft", "周二（12月29日）晚或周四（12月31日）下午方便喝咖啡"],
      ],
    ],
    [
      "Saturday afternoon",
      [
        ["", "send", "周二（12月29日）晚或周四（12月31日）下午方便喝咖啡"],
        ["今天下午两点半喝咖啡", "draft", "周二（12月29日）晚或周四（12月31日）下午方便喝咖啡"],
        ["今天8点喝咖啡", "send", "今天（12月26日）8点方便喝咖啡"],
      ],
    ],
    [
      "Sunday afternoon",
      [
        ["", "send", "周二（12月29日）晚或周四（12月31日）下午方便喝咖啡"],
        ["下周三晚上七点吃饭", "send", "下周三（12月30日）晚上七点方便吃饭"],
        ["下周喝咖啡", "draft", "下周（12月28日至1月3日）方便喝咖啡"],
        ["周末喝咖啡", "draft", "周末（12月26日至27日）方便喝咖啡"],
      ],
    ],
  ]

// The words asked are put right behind 约周屿, hence the leading blank in the English ones. The
// moment of asking serves both as saidAt and as now, so whether an hour has passed is judged at
// that very moment. The closing 吗？, with or without the half hour, is cut off before comparing;
// English sentences don't end so and stand in the table in full. No row speaks of 北京时间, so the
// process has to run on Beijing's clock.
test.each(TIMES_ASKED)("on a %s the invitation says when", (day, cases) => {
  const askedAt = DAYS[day]
  const outcome = cases.map(([asked]) => {
    const { isPlain, ask } = readInvitation(`约周屿${asked}`, members, askedAt)
    return [asked, isPlain ? "send" : "draft", ask(askedAt).replace(/吗？(30 分钟就行。)?$/, "")]
  })
  // Compared as one list for the day, so that a failure shows each case that differs and not just
  // the first.
  expect(outcome).toEqual(cases)
})

/**
 * In Beijing this is 02:00 on the 29th, so the two calendars disagree: 明天 is the 29th by the
 * member's clock, but the 30th once 北京时间 is said.
 */
const SAID_IN_LA = "2026-12-28T10:00-08:00"
/**
 * The same instant as in Los Angeles, but eight hours behind Beijing: 14:30 on the 29th becomes
 * 22:30 on the same day.
 */
const SAID_IN_LONDON = "2026-12-28T18:00Z"
/**
 * 13:00 UTC on the 28th, or 21:00 in Beijing. Here the member's date is the later one, and noon on
 * the 29th is 07:00 there.
 */
const SAID_IN_AUCKLAND = "2026-12-29T02:00+13:00"

/** What members abroad ask for, whether it may go out unasked, and what is read in Beijing. */
const ASKED_ABROAD: Array<[zone: string, saidAt: string, asked: string, isPlain: boolean, plan: string]> = [
  ["America/Los_Angeles", SAID_IN_LA, "", true, "北京时间这周五（1月1日）下午或下周二（1月5日）晚"],
  [
    "America/Los_Angeles",
    SAID_IN_LA,
    "明天下午三点",
    false,
    "明天（12月29日）下午三点（北京时间 12/30 07:00）",
  ],
  // Beijing's evening is over by then.
  ["America/Los_Angeles", SAID_IN_LA, "今晚七点", false, "今晚（12月28日）七点（北京时间 12/29 11:00）"],
  ["America/Los_Angeles", SAID_IN_LA, "1/3 15:30", false, "1/3 15:30（北京时间 1/4 07:30）"],
  ["America/Los_Angeles", SAID_IN_LA, "明天8点", false, "明天（12月29日）8点（我这边的时间）"],
  ["America/Los_Angeles", SAID_IN_LA, "下周下午三点", false, "下周（1月4日至10日）下午三点（我这边的时间）"],
  ["America/Los_Angeles", SAID_IN_LA, "周四晚八点", false, "周四（12月31日）晚八点（北京时间 1/1 12:00）"],
  // In Beijing it is the 29th already.
  ["America/Los_Angeles", SAID_IN_LA, "北京时间明天下午三点", false, "明天（12月30日）下午三点（北京时间）"],
  [
    "Europe/London",
    SAID_IN_LONDON,
    "明天下午两点半",
    false,
    "明天（12月29日）下午两点半（北京时间 12/29 22:30）",
  ],
  [
    "Pacific/Auckland",
    SAID_IN_AUCKLAND,
    "今天中午12点",
    false,
    "今天（12月29日）中午12点（北京时间 12/29 07:00）",
  ],
  ["Pacific/Auckland", SAID_IN_AUCKLAND, "明天下午", false, "明天（12月30日）下午（我这边的时间）"],
]

/** What a script prints in a process of its own: Jest can't change the time zone once it runs. */
const runElsewhere = (script: string): unknown =>
  JSON.parse(
    String(
      execFileSync(process.execPath, [
        "--require",
        "tsx/cjs",
        "--eval",
        `require("./core/plan/learnt.ts")\n${script}`,
      ]),
    ),
  )

// The table goes into the script as JSON, where its first three columns are the input. The zone is
// set in each row before readInvitation is called, since dates are reckoned by the zone in force
// at that moment. What comes back has the table's own shape, so the two can be compared directly.
test("abroad a member's words go by their own clock, and name Beijing's to the reader there", () => {
  // Paths in a script given by --eval start from the working directory, so the tests must be run
  // where core and features lie. The output is parsed as JSON from end to end: the script may
  // print nothing but its rows. A sentence without 方便喝咖啡吗 gives undefined, which arrives as null
  // and fails the comparison.
  const told = runElsewhere(`
    const { readInvitation } = require("./core/sentences/invitation.ts")
    const rows = ${JSON.stringify(ASKED_ABROAD)}.map(([zone, saidAt, asked]) => {
      process.env.TZ = zone
      const { isPlain, ask } = readInvitation("约周屿" + asked, [{ id: "0", name: "周屿" }], Date.parse(saidAt))
      return [zone, saidAt, asked, isPlain, /(.*)方便喝咖啡吗/.exec(ask(Date.parse(saidAt)))?.[1]]
    })
    console.log(JSON.stringify(rows))`)
  expect(told).toEqual(ASKED_ABROAD)
})

/**
 * What is asked, with the topic expected for it. 下周 in the last one belongs to the subject and not
 * to the meeting, so it gets its dates but no word on whose clock is meant.
 */
const TOPICS_IN_LA = {
  明天下午三点聊聊机器人: "明天（12月29日）下午三点（北京时间 12/30 07:00）聊聊机器人",
  北京时间明天下午三点聊聊: "明天（12月30日）下午三点（北京时间）聊聊",
  聊聊下周的路演: "聊聊下周（1月4日至10日）的路演",
}

test("abroad, only the time to meet has its clock beside it in a topic for the secretary", () => {
  // One zone serves for every topic here, so it is set once, before the module is loaded. In the
  // closing map `one` is a text that was asked, while topicOf goes on using the person of that
  // name outside.
  const told = runElsewhere(`
    process.env.TZ = "America/Los_Angeles"
    const { secretaryDefaultTopic } = require("./features/cards/secretary/secretaryDefaultTopic.ts")
    const askedAt = Date.parse("${SAID_IN_LA}")
    const one = { id: "0", name: "周屿" }
    const topicOf = (asked) => secretaryDefaultTopic(null, one, { query: "帮我约周屿，" + asked, askedAt, members: [one] })
    const asked = ${JSON.stringify(Object.keys(TOPICS_IN_LA))}
    console.log(JSON.stringify(Object.fromEntries(asked.map((one) => [one, topicOf(one)]))))`)
  expect(told).toEqual(TOPICS_IN_LA)
})

// The question is read once, and its ask is called at later moments. 明天 keeps the date that it had
// when it was said, the 29th; what changes is whether 15:00 on that day has passed.
test("a draft that is opened again later offers no time that has passed", () => {
  const { ask } = readInvitation("约周屿明天下午三点喝咖啡", members, MONDAY)
  const textOn = (day: number) => ask(shanghaiInstant(2026, 12, day))
  expect(textOn(29)).toContain("明天（12月29日）下午三点方便")
  expect(textOn(30)).toContain("这周五（1月1日）下午或下周二（1月5日）晚方便")
  // One hour after the time that was named, on the same day: the hour counts, and not the date
  // alone.
  expect(ask(shanghaiInstant(2026, 12, 29, 16))).toContain("这周五（1月1日）下午或下周二（1月5日）晚方便")
})
