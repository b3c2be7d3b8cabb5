export const stanceTexts = {
  title: ["毒题亮旗", "Raise Your Flag"],
  sub: [
    "「今日一问」每天一道没有标准答案的题。答过的人，当晚桌上就有一句现成的话头。",
    "Question of the Day is one question a day with no right answer. If you have answered one, you already have something to open with that night.",
  ],
  questionLabel: ["今天这道", "TODAY"],
  todoTag: ["你还没答", "not answered yet"],
  todoLine: [
    "一分钟的事。答完当晚就有一句能开口的话。",
    "It takes a minute. Answer it and you have a line to open with that night.",
  ],
  doneTag: ["你答过", "you answered"],
  doneLine: [
    "当晚可以直接问别人答了什么 —— 答得不一样的人最值得聊。",
    "Ask people what they answered that night. The ones who answered differently are the ones worth talking to.",
  ],
  go: ["去答一道", "Answer one"],
  goA11y: ["去回答今日一问", "Go answer the Question of the Day"],
  goAgain: ["再答一道", "Answer another"],
  needLogin: [
    "答题要先登录。不答也不影响你已经拿到的票。",
    "You need to sign in to answer. Not answering does not affect the ticket you already have.",
  ],
} as const
