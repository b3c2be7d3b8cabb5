/** The poster's inks, and its places in pixels from the upper left corner. */
export const UNDERTOW_POSTER = {
  width: 1024,
  height: 1536,
  paper: "#fff4de",
  ink: "#14110d",
  red: "#ff4b24",
  cobalt: "#1557ff",
  signal: { x: 690, y: 341, width: 306, height: 45 },
  headline: { x: -24, baseline: 318, maxWidth: 1120, baseSize: 224, minSize: 150 },
  quote: { x: 126, firstBaseline: 432, maxWidth: 820, baseSize: 61, minSize: 43, maxLines: 4 },
  /** `y` is the highest place of the box; it keeps `clearance` below the quote's last baseline. */
  social: { x: 126, y: 610, h: 50, clearance: 32 },
  note: { x: 486, y: 1084, turn: -4.3 },
  brand: { x: 28, baseline: 1512, size: 31 },
} as const

export const UNDERTOW_POSTER_TOPICS = {
  study: { topicLabel: "升学 · 科研", headline: "RESEARCH?", note: "先问清楚。" },
  course: { topicLabel: "选课", headline: "COURSE?", note: "别只看课名。" },
  intern: { topicLabel: "实习", headline: "INTERN?", note: "真实经历。" },
  career: { topicLabel: "职业选择", headline: "CAREER?", note: "不止一条路。" },
  offer: { topicLabel: "offer 真相", headline: "OFFER?", note: "还能谈。" },
  referral: { topicLabel: "内推真相", headline: "REFERRAL?", note: "把规则问清楚。" },
  industry: { topicLabel: "行业内幕", headline: "INSIDER?", note: "水面之下。" },
  campus: { topicLabel: "校园杂谈", headline: "CAMPUS?", note: "这里有人懂。" },
  life: { topicLabel: "生活 · 处境", headline: "LIFE?", note: "你不是一个人。" },
  vent: { topicLabel: "树洞", headline: "UNDERTOW", note: "先说出来。" },
}

export const UNDERTOW_POSTER_PROMPTS = {
  ask: "你会怎么回答？",
  hole: "你也经历过吗？",
  truth: "你早就知道吗？",
  poll: "你会怎么选？",
}
