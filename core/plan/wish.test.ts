import { saidOf, wishIn } from "./wish"

test.each([
  ["论文写不动了，有没有人愿意明天一起去图书馆", "想找人一起去图书馆。"],
  ["片子要签个授权合同，完全看不懂，谁能帮我看看", "片子要签个授权合同，想找人帮我看看。"],
  ["最近在想要不要读博，想找读博的人聊聊", "想找读博的人聊聊。"],
  ["谁有相机能借我两天", "想找有相机能借我两天的人。"],
  ["想找个不那么难缠的律师", "想找律师。"],
  ["anyone up for a run on Saturday?", "I'm looking for company for a run."],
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
