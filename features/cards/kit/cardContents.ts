// What single cards ask, offer and answer. All of it is content: change it freely.

/** A stance that the member may hold, and what speaks against it. */
export const ANGLES = [
  {
    my: '你偏向"慢慢来"',
    anti: "但慢的人最终会被产品迭代速度淘汰——快不是焦虑，是反馈密度。",
  },
  {
    my: "你说圈子越精越好",
    anti: '精圈往往是回音壁——真正的洞见来自"半熟人"：相关领域但立场不同的人。',
  },
  {
    my: "你倾向少但深的连接",
    anti: "深连接的代价是盲区变厚——你错过的不是人，是你没想到的问题。",
  },
] as const

/** Added to a note about somebody. */
export const MEMO_TAGS = ["#有料", "#想合作", "#下次再约", "#互补", "#对接给别人", "#看走眼了"] as const

export const POP_QUIZZES = [
  {
    emoji: "🎵",
    subject: "《唐朝》· 唐朝乐队",
    meta: "1992 · 摇滚",
    q: "只放一首给刚认识的人听，你放哪首？",
    opts: ["梦回唐朝", "飞翔鸟", "太阳", "月梦"],
    insight: "选「月梦」的人，多半不急着让人听懂；选了别的，是想先让人听进去。",
  },
  {
    emoji: "📖",
    subject: "《蒙田随笔》",
    meta: "16 世纪 · 随笔",
    q: "手边只有十分钟，你先翻哪一篇？",
    opts: ["论友谊", "论闲逸", "论书籍", "论经验"],
    insight: "选「论经验」的人，信自己走过的路；翻了别的，是想先听听别人怎么走。",
  },
  {
    emoji: "🎬",
    subject: "《小城之春》",
    meta: "1948 · 费穆",
    q: "散场以后，你记得最久的是什么？",
    opts: ["断墙上的散步", "没说出口的话", "妹妹的歌声", "分别的清晨"],
    insight: "选「没说出口的话」的人，听得比说得细；记住别处的，多半先看见画面，再听见话。",
  },
] as const

export const TRAIT_Q = [
  {
    q: "空出来一个下午，你多半会？",
    opts: ["把拖着的事做完", "去没去过的地方走走", "约一个人坐下来聊", "关掉消息看书"],
  },
  {
    q: "开始一件新事，你最先担心什么？",
    opts: ["方向错了", "太慢了", "没有同伴", "做得不够好"],
  },
  {
    q: "最想和哪种人聊一晚上？",
    opts: ["做成过事的", "敢反对我的", "什么都好奇的", "安静却看得准的"],
  },
] as const
