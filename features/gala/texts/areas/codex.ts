/**
 * Supplies the share message, the card's line labels and the reasons two people have something in
 * common. The English puts no article before {{archetype}}, so the value must bring its own, as in
 * "You are both the connector type". In seekingMatch, {{word}} comes from what they seek and you
 * do, not the reverse.
 */
export const codexTexts = {
  shareMsg: [
    "8·28 的同船人：团圆会专场页在这里，找到自己的名字点亮就算报到了。{{link}}",
    "Shipmates of 8·28: here is the reunion page. Find your name and light it up, and you're checked in. {{link}}",
  ],
  doing: ["在做", "Doing"],
  seeking: ["想找", "Wants"],
  canTalk: ["可聊", "Ask me"],
  sameMotto: ["你们都选了「{{motto}}」", "You both picked 「{{motto}}」"],
  sameArchetype: ["你们都是{{archetype}}", "You are both {{archetype}}"],
  complementArchetype: ["TA 是{{archetype}} —— 和你互补", "They are {{archetype}} — the complement to you"],
  seekingMatch: [
    "TA 想找的「{{word}}」正是你在做的",
    "They are looking for 「{{word}}」 — exactly what you are doing",
  ],
} as const
