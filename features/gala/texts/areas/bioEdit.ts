/**
 * Words the editor for a three-line profile card, as [Chinese, English] pairs: what you do, seek
 * and can talk about. The optional askMe question is a separate extra, so the counter and saveHint
 * speak of three lines, and two filled lines read "Filled 2 / 3". That 3 is written into count,
 * and "three" into the title, hint and button labels, so another core line means editing them all.
 * tooShort takes the minimum length as {{n}}. strayCue takes the word inside a line that would
 * make the rest read as another line. saveFailed promises the typed text is still there, so a
 * caller must keep the draft after a failed save.
 */
export const bioEditTexts = {
  title: ["把你这一页写成三行", "Write your page in three lines"],
  sub: [
    "别人在墙上翻到你这一页时，看到的就是下面那张卡。三行里填一行也算数。",
    "This is the card people see when they open your name on the wall. Even one line counts.",
  ],
  doingA11y: ["你在做什么", "What you are working on"],
  doingPlaceholder: ["在做：清北 AI 产品矩阵", "Doing: an AI product matrix for Revarovu and DOD"],
  seekingA11y: ["你想找什么样的人", "Who you are looking for"],
  seekingPlaceholder: ["想找：能一起做增长的同学", "Seeking: someone to build growth with"],
  canTalkA11y: ["别人可以找你聊什么", "What people can ask you about"],
  canTalkPlaceholder: ["可聊：从 0 到 1 的冷启动", "Ask me: cold-starting a product from zero to one"],
  askMeA11y: [
    "留一个你乐意被随便问的问题（可选）",
    "Leave one question you are happy to be asked (optional)",
  ],
  askMePlaceholder: [
    "问我：怎么零基础跑完半马 / 在深圳带娃上学是什么体验",
    "Ask me anything: how to finish a half marathon from zero / what raising kids in Shenzhen is like",
  ],
  askMeSub: [
    "埋一颗话头：写一个你乐意被当面问的问题，别人翻到你这一页，会被建议拿它开场。",
    "Plant a conversation hook: write one question you would enjoy being asked in person — anyone who opens your page gets it as a suggested opener.",
  ],
  optional: ["可选", "optional"],
  count: ["已填 {{n}} / 3", "Filled {{n}} / 3"],
  previewLead: ["别人翻到你这一页时看到的", "What others see when they open your page"],
  previewEmpty: [
    "现在这里是空的 —— 别人翻到你这一页，只看得到名字和班级。",
    "This is empty right now — anyone who opens your page only sees your name and your class label.",
  ],
  save: ["保存", "Save"],
  saveA11y: ["保存这三行名片", "Save these three lines"],
  saving: ["正在保存…", "Saving…"],
  saveHint: ["三行里至少填一行才能保存。", "Fill in at least one of the three lines to save."],
  cancel: ["不改了", "Discard"],
  cancelA11y: ["不改了，关掉这一屏", "Discard changes and close this panel"],
  edit: ["改这三行", "Edit these three lines"],
  editInCard: ["去名片里改", "Edit in my profile card"],
  tooShort: [
    "再多写几个字 —— 名片至少要 {{n}} 个字。",
    "A few more words, please — a card needs at least {{n}} characters.",
  ],
  strayCue: [
    "从「{{cue}}」起会被读成另一行 —— 换个说法，或把它写到那一行去。",
    "From “{{cue}}” on, this reads as another line. Put it differently, or move it to that line.",
  ],
  saveFailed: ["没保存上 · 你写的还在，再试一次", "Not saved · what you wrote is still here, try again"],
} as const
