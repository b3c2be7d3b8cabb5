/**
 * Words the passphrase gate in front of the event pages. The hint promises that one entry is
 * enough, so an accepted passphrase has to be remembered. error speaks only of a wrong passphrase
 * and doesn't suit a network failure.
 */
export const passTexts = {
  title: ["对个暗号", "Say the word"],
  inputA11y: ["活动口令", "Event passphrase"],
  placeholder: ["请输入口令", "Enter the passphrase"],
  hint: [
    "输一次就行，之后不用再输。没有口令，在班群里问一声。",
    "Enter it once and you won't be asked again. Don't have it? Ask in your class group chat.",
  ],
  enter: ["进入专场", "Enter"],
  error: ["口令不对，在班群里再确认一下", "That's not it — check again in your class group chat"],
} as const
