/**
 * Words the flow of writing a line to oneself, sealing it and getting it back on the morning of
 * {{date}}. The sealed state says the text can't be viewed, so it should show only after a
 * confirmed seal. The error texts differ in what they claim: errFailed and errServer say the line
 * was not sealed, while errOffline says the outcome is unknown and invites another try. They must
 * not be swapped, or a user may be told something false. The error texts also promise the words
 * are still there, so the input has to survive a failure.
 */
export const capsuleTexts = {
  title: ["给当晚的自己留一句话", "Leave a line for your gala-night self"],
  sub: [
    "现在写一句封进胶囊 —— {{date}} 早上它会自己回来找你。",
    "Write one line and seal it — on the morning of {{date}} it will come back to you.",
  ],
  prompt: ["写给 {{date}} 当晚的自己", "To my {{date}} gala-night self"],
  textA11y: ["写给当晚的自己的一句话", "One line to your gala-night self"],
  placeholder: ["此刻最想对那晚的自己说的一句…", "The one thing you most want to tell that-night you…"],
  counter: ["{{n}}/{{max}}", "{{n}}/{{max}}"],
  seal: ["封存", "Seal it"],
  sealA11y: [
    "把这句话封存，{{date}} 早上送回给你",
    "Seal this line; it returns to you on the morning of {{date}}",
  ],
  sealing: ["封存中…", "Sealing…"],
  sealedTitle: ["已封存 · {{date}} 早上见", "Sealed · see you on the morning of {{date}}"],
  sealedSub: [
    "写给那晚的自己的话，封了就不给看 —— 到时候它自己会来找你。",
    "A line to your gala-night self stays sealed — it will find you on its own.",
  ],
  needLogin: [
    "想留一句，先登录 —— 这句话只有那晚的你自己收得到。",
    "Sign in first — only the you of that night can receive this line.",
  ],
  signIn: ["去登录", "Sign in"],
  signInA11y: ["去登录，登录后就能封存这句话", "Sign in to seal this line"],
  err400: [
    "这句封不进去 · 换个说法再试，你写的还在",
    "This line did not go through · try rewording — your words are still here",
  ],
  err401: [
    "登录掉了 · 重新登录再封，你写的还在",
    "Signed out · sign in and seal again — your words are still here",
  ],
  errFailed: [
    "没封存上 · {{date}} 早上它不会回来 · 你写的还在，再试一次",
    "Not sealed · it will not come back on the morning of {{date}} · your words are still here, try again",
  ],
  errOffline: [
    "网络没接上 · 不确定封存上没有，你写的还在，可以再封一次",
    "No network · it may or may not be sealed — your words are still here, seal them again",
  ],
  errServer: [
    "我们这边出了点问题 · 没封存上，你写的还在",
    "Something broke on our side · not sealed — your words are still here",
  ],
} as const
