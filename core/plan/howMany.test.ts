/*
 * Checks how many guests a message asks for, given how many are seated. The one who writes isn't
 * counted, so "凑四个人" at an empty table gives 3; undefined means that no number is asked for.
 */
import { guestsAskedFor } from "./howMany"

// With 3 seated, "还差两个" adds to them and gives 3 + 2 = 5, while "差五个" exceeds them and is itself
// the total.
test.each<[text: string, seated: number, guests: number | undefined]>([
  ["元旦晚上有人玩桌游吗～凑四个人就行，连我", 0, 3],
  ["周五想打桌游，凑四个人", 0, 3],
  ["三对三还差五个 帮我摇人", 0, 5],
  ["差5个人，没玩过的也行", 0, 5],
  ["想找两三个人一起看个电影", 0, 3],
  ["晚上想请两三个做机器人的校友吃个饭", 0, 3],
  ["想找三四个人骑车", 0, 3],
  ["dinner for four on Friday", 0, 3],
  ["three more for basketball", 0, 3],
  ["不想一个人待着，要不凑几个人吃火锅，加我四个人吧", 0, 3],
  ["想攒个火锅局，四五个人，能吃辣的来", 0, 4],
  ["can you get 3 people together for dinner?", 0, 3],
  ["组个饭局，聊两个项目，一个半小时", 0, undefined],
  ["第三个人怎么样", 3, undefined],
  // With three at the table
  ["差五个啊哥，这才三个", 3, 5],
  ["连我一共四个，多了一个吧", 4, 3],
  ["还差两个", 3, 5],
  ["还是三个人呀，再加两个", 3, 5],
  ["再来一个人就够了", 3, 4],
  ["一共要五个人，现在才三个！", 3, 5],
  ["算了，还是两个人就够了", 3, 2],
  ["要不再加个学法律的", 3, 4],
  ["再换一个", 3, undefined],
  ["他们两个人认识吗，一个一个来", 3, undefined],
  ["one more person please", 3, 4],
  ["two is enough", 3, 2],
  ["I meant 3 others plus me", 2, 3],
  ["make it 2 guests", 4, 2],
  ["我说加我四个", 2, 3],
  ["七点开始", 3, undefined],
])("%s, with %i at the table, asks for %s guests", (text, seated, guests) => {
  expect(guestsAskedFor(text, seated)).toBe(guests)
})
