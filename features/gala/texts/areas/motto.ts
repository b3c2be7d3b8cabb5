/**
 * Words the step where a person picks a line for the ticket before their name is lit. Picking is
 * optional, as skip lights the name without one. While lighting is under way, bail only says the
 * user stops waiting and closes the panel; it does not promise that the lighting was cancelled.
 */
export const mottoTexts = {
  title: ["点亮「{{name}}」之前，挑一句你的话", "Before lighting up 「{{name}}」, pick a line"],
  subtitle: [
    "它会印在你的票上。全场只有你这张是这么写的 —— 挑一句像你的。",
    "It gets printed on your ticket. Yours is the only one in the room with that line — pick one that sounds like you.",
  ],
  pickA11y: ["选择 {{text}}：{{who}}", "Choose {{text}} — {{who}}"],
  skip: ["先不挑，直接点亮", "Skip the line, just light it up"],
  lighting: ["正在点亮「{{name}}」…", "Lighting up 「{{name}}」…"],
  bail: ["不等了", "Stop waiting"],
  bailA11y: ["放弃等待，关掉这一屏", "Stop waiting and close this panel"],
} as const
