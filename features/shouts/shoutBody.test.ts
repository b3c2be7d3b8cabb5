/*
 * Pins down how a free text is cut into clauses, gathered into lines and labelled. A row that
 * continues the one above has a null label, which the template prints as the word "null".
 */
import { labeledShoutRows, layeredShoutBody } from "./shoutBody"

// "好，行，走" stays one row because clauses of up to four characters join the line before them.
test.each<[body: string | undefined, when: string | null, rows: string[]]>([
  ["今晚想约人吃饭！有人吗？五道口", "", ["需求 今晚想约人吃饭，有人吗，五道口"]],
  [
    "周末去爬山，有没有一起的同学，地点：香山，需要自带午饭，名额有限",
    " 周六 8:00 ",
    [
      "事由 周末去爬山",
      "null 有没有一起的同学",
      "地点 香山",
      "需求 需要自带午饭，名额有限",
      "时间 周六 8:00",
    ],
  ],
  ["好，行，走", null, ["事由 好，行，走"]],
  ["位置 东门", "  ", ["地点 东门"]],
  ["地点：", null, ["地点 地点："]],
  ["v1.2: 甲、乙…丙", null, ["事由 v1.2: 甲、乙…丙"]],
  [
    "求一本旧教材;也找人讲题;坐标:找得到的东门",
    null,
    ["需求 求一本旧教材", "null 也找人讲题", "地点 找得到的东门"],
  ],
  ["，。！\n", "今晚", ["时间 今晚"]],
  [undefined, null, []],
])("the rows of %j", (body, when, rows) => {
  expect(labeledShoutRows(body, when).map(({ label, text }) => `${label} ${text}`)).toEqual(rows)
})

test("clauses beyond the last line gather in it", () => {
  expect(layeredShoutBody("第一句话在此\n第二句话在此\n第三句话在此\n好\n第四句话在此", 2)).toEqual([
    "第一句话在此",
    "第二句话在此，第三句话在此，好，第四句话在此",
  ])
})
