/**
 * Holds the wording of the badge's explanation as pairs, Chinese first and English second, so the
 * order within a pair carries the language. Where a sentence needs values, both entries are
 * functions with the same parameters, and a caller can pass the same arguments to either. Units
 * differ by entry: `figures` adds the percent sign to a number, while `raiseCompleteness` takes
 * `gap` as finished text and adds none. The English `figures` ends in a space, so that another
 * sentence can follow it directly; the Chinese needs none. `as const` keeps the pairs as readonly
 * tuples instead of loose arrays.
 */
export const MERIT_TEXTS = {
  badge: [
    (tier: string, stars: number) => `资料完整度徽章，${tier}，${stars} 星，点击查看徽章体系`,
    (tier: string, stars: number) =>
      `Profile completeness badge, ${tier}, ${stars} stars; tap to view the badge system`,
  ],
  title: ["个人资料完整度徽章体系", "Profile completeness badge system"],
  introduction: [
    "完整度连续渐变进阶体系，徽章为入口，点击进入资料评估与测评提升路径。",
    "A continuous progression system for profile completeness. Use the badge to open assessments and improvement steps.",
  ],
  features: {
    continuous: {
      title: ["连续渐变体系", "Continuous progression"],
      body: [
        "从初识到传承章，材质、配色、星级、绶带逐步进阶，形成完整视觉成长线。",
        "Materials, colors, stars, and ribbons advance from first look to legacy.",
      ],
    },
    measurable: {
      title: ["可量化的进度", "Measurable progress"],
      body: [
        "每个等级对应明确完整度区间，激励用户持续完善资料，获得更高成就。",
        "Each tier maps to a clear completeness range and concrete next step.",
      ],
    },
    trust: {
      title: ["权威与荣誉感", "Trust and recognition"],
      body: [
        "军功章式设计语言，传递真实可信的荣誉感，强化身份认同与归属感。",
        "Medal-inspired design makes verified progress visible and recognizable.",
      ],
    },
    forward: {
      title: ["入口即激励", "A badge that leads forward"],
      body: [
        "徽章作为卡片入口，低门槛抵达评估页，形成完善、反馈、提升的正向循环。",
        "The badge opens the assessment path for a quick improve-feedback loop.",
      ],
    },
  },
  designTitle: ["设计语言与构成", "Design language"],
  design: {
    body: {
      title: ["勋章主体 = 完善度", "Medal body = completeness"],
      body: [
        "材质与边框随阶段进阶，代表资料完善度的累积。",
        "Material and borders advance with each stage to reflect profile completeness.",
      ],
    },
    stars: {
      title: ["星级数量 = 评估深度", "Stars = assessment depth"],
      body: [
        "星级从 0 到 7 逐级提升，代表测评维度的深度与丰富度。",
        "Stars progress from 0 to 7 and reflect the depth and breadth of your assessments.",
      ],
    },
    ribbon: {
      title: ["绶带条纹 = 活跃预留", "Ribbon stripes = activity"],
      body: [
        "当前作为军功章视觉纹样；后续接入资料更新时间后，用条纹密度表达近期维护活跃度。",
        "Ribbon density will reflect how recently you maintain your profile.",
      ],
    },
    branches: {
      title: ["橄榄枝 = 质量预留", "Olive branches = quality"],
      body: [
        "当前随等级素材呈现荣誉感；后续接入认证与质量信号后，再用枝叶完整度表达可信度。",
        "Branch detail will reflect verification and profile quality signals.",
      ],
    },
    colors: {
      title: ["色彩进阶 = 等级跃升", "Color = tier progression"],
      body: [
        "整体色彩从柔和到浓郁再到黑金，形成清晰荣誉路径。",
        "Colors move from soft tones through vivid finishes to black and gold.",
      ],
    },
  },
  flowTitle: ["交流流程示例", "Interaction flow"],
  flow: {
    card: ["个人名片卡片（徽章入口）", "Profile card (badge entry)"],
    overview: ["点击徽章（弹出进度概览）", "Tap the badge (open progress overview)"],
    review: ["进入资料评估页（完整评估与建议）", "Open profile assessment (full review and suggestions)"],
  },
  current: ["当前完整度", "CURRENT COMPLETENESS"],
  standing: [
    (tier: string, stars: number) => `${tier} · ${stars}星`,
    (tier: string, stars: number) => `${tier} · ${stars} stars`,
  ],
  figures: [
    (pct: number, completed: number, total: number) => `${pct}% 完整度 · ${completed}/${total} 项测评。`,
    (pct: number, completed: number, total: number) =>
      `${pct}% complete · ${completed}/${total} assessments. `,
  ],
  raiseCompleteness: [
    (gap: string, next: string) => `再提升 ${gap} 完整度，可冲刺 ${next}。`,
    (gap: string, next: string) => `Raise completeness by ${gap} to reach ${next}.`,
  ],
  lightStars: [
    (gap: number, next: string) => `再点亮 ${gap} 颗测评星，可冲刺 ${next}。`,
    (gap: number, next: string) => `Light ${gap} more assessment stars to reach ${next}.`,
  ],
  atTheTop: [
    "当前已进入最高完整度档，后续提升集中在认证、年度更新和高阶纹样。",
    "You reached the highest completeness tier; keep it current with verification and annual updates.",
  ],
  reviewProfile: ["资料评估", "Review profile"],
  assessments: ["去测评", "Assessments"],
} as const
