import { saidOf, wishIn } from "./wish"

test.each([
  ["论文写不动了，有没有人愿意明天一起去图书馆", "想约你一起去图书馆。"],
  ["片子要签个授权合同，完全看不懂，谁能帮我看看", "片子要签个授权合同，想请你帮我看看。"],
  ["想找个懂法律的校友，问问竞业条款", "想问问你竞业条款。"],
  ["谁有相机能借我两天", "想问你借相机用两天。"],
  ["有没有谁能借我三脚架用一天", "想问你借三脚架用一天。"],
  ["我的投影仪刚刚坏了，上海有没有同学能借我一台", "想问你借投影仪。"],
  ["我表弟想学吉他，有没有人能教他", "我表弟想学吉他，想请你教他。"],
  // What they should be like says but what to talk about, if that.
  ["有没有从咨询转去实业的前辈", "想找你聊聊从咨询转去实业的事。"],
  ["谁去过冰岛，想问问冬天能不能自驾", "想问问你冬天能不能自驾。"],
  ["想找还在读书的", undefined],
  ["想找个不那么难缠的律师", undefined],
  [
    "I wrote a cover letter in Chinese. Is there someone who could read it over before friday?",
    "could you read my cover letter over",
  ],
  // For the captain alone.
  ["想找人聊聊我爸的病", undefined],
  ["想认识单身的女生", undefined],
  ["I need someone to cheer me up after my breakup", undefined],
])("%s says to whoever is found: %s", (text, wish) => {
  expect(wishIn(text)).toBe(wish)
})

test.each([
  ["苏晚晴学姐能带我进实验室看看吗", "苏晚晴", "能带我进实验室看看吗？"],
  ["我有两箱旧书想捐，罗嘉禾那边还收吗", "罗嘉禾", "我有两箱旧书想捐，你那边还收吗？"],
  ["周屿老躲着我", "周屿", undefined],
  ["给我介绍一下周屿", "周屿", undefined],
])("%s asks %s: %s", (text, name, asked) => {
  expect(saidOf(text, name)).toBe(asked)
})
