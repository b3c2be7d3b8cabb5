export const codexTexts = {
  shareMsg: [
    "8·28 的同船人：团圆会专场页在这里，找到自己的名字点亮就算报到了。{{link}}",
    "Shipmates of 8·28: here is the reunion page. Find your name and light it up, and you're checked in. {{link}}",
  ],
} as const
