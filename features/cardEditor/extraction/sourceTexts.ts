/**
 * Holds the wording for choosing what the AI is to read: image, camera, PDF, presentation, web
 * address or pasted text. Each leaf is a pair, Chinese first and English second, and the const
 * assertion keeps the pairs as fixed tuples instead of loose string arrays. The sources have a
 * title and a description; address and text, which are typed in, also carry a placeholder and the
 * label that starts the reading. The privacy line is a promise, so it has to change together with
 * what is done with the material.
 */
export const EXTRACTION_SOURCE_TEXTS = {
  title: ["让 AI 读你的资料", "Let AI read your profile"],
  lead: [
    "传简历 PDF、名片或个人主页截图，贴个人主站地址，或粘一段话 —— AI 帮你提取姓名、学校、公司、方向、标签，并起草一段自我介绍。提取后你能逐项确认再写入。",
    "Upload a résumé, card, profile screenshot, website, or text. AI extracts your name, school, company, focus, tags, and drafts a bio. Review every field before saving.",
  ],
  image: {
    title: ["传图片 / 截图", "Upload image / screenshot"],
    description: ["简历截图、名片、LinkedIn / 个人主页截图", "Résumé, card, LinkedIn, or profile screenshot"],
  },
  camera: {
    title: ["拍一张", "Take a photo"],
    description: ["对着纸质简历 / 名片拍照", "Photograph a paper résumé or card"],
  },
  pdf: { title: ["传简历 PDF", "Upload résumé PDF"], description: ["直接选 PDF 文件", "Choose a PDF file"] },
  ppt: {
    title: ["传 PPT", "Upload presentation"],
    description: ["自我介绍 / BP / 个人主页 PPT", "Introduction, pitch deck, or profile presentation"],
  },
  address: {
    title: ["贴个人主站地址", "Paste personal website"],
    description: ["个人网站、Notion、博客、GitHub Pages 等", "Website, Notion, blog, GitHub Pages, and more"],
    placeholder: ["https://your-name.example", "https://your-name.example"],
    read: ["让 AI 读这个主站 →", "Read this website →"],
  },
  text: {
    title: ["粘一段文字", "Paste text"],
    description: ["把你的介绍 / 履历贴进来", "Paste an introduction or experience summary"],
    placeholder: [
      "例如：我在字节做跨境电商增长，之前在阿里…最近在看 AI 选品。想认识做独立站和供应链的同学。",
      "For example: I work on cross-border growth and now explore AI merchandising. I want to meet peers in DTC and supply chain.",
    ],
    read: ["让 AI 读这段 →", "Read this text →"],
  },
  privacy: [
    "只用于填你自己的资料 · 不会发给别人",
    "Used only to complete your profile · never sent to other people",
  ],
} as const
