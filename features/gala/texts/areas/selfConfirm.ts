/**
 * Asks for confirmation before a name is lit, because the step can be taken only once and a wrong
 * pick blocks that name's owner. Undoing it takes an organiser, as the body explains. {{name}} is
 * repeated in yesA11y so that a screen-reader user hears whose name is being confirmed.
 */
export const selfConfirmTexts = {
  title: ["你是「{{name}}」吗？", "Are you 「{{name}}」?"],
  body: [
    "一个人只能点亮一次，点错了在活动群里找组织者解绑。 点亮别人的名字会把 TA 挡在门外 —— 想看别人是谁，点已经亮着的名字。",
    "Each person can light their name up only once; if you get it wrong, ask an organiser in the event group to unbind it. Lighting up someone else's name locks them out — to see who someone is, tap a name that is already lit.",
  ],
  yes: ["是我，点亮", "That's me — light it up"],
  yesA11y: ["确认我是 {{name}}，点亮这个名字", "Confirm I am {{name}} and light this name up"],
  no: ["点错了", "Wrong name"],
} as const
