/** Made-up tallies of what students sent in. The app only reads them: they are collected on a sister site. */
export const SUBMISSIONS = [
  { name: "光华战略沟通", recommending: 41, notRecommending: 5 },
  { name: "公司财务与估值", recommending: 29, notRecommending: 9 },
  { name: "中国经济专题", recommending: 58, notRecommending: 4 },
  { name: "数据、模型与决策", recommending: 19, notRecommending: 12 },
  { name: "组织行为与领导力", recommending: 21, notRecommending: 6 },
  { name: "商务谈判实战", recommending: 16, notRecommending: 1 },
  { name: "供应链与运营管理", recommending: 9, notRecommending: 5 },
  { name: "创业融资：从天使轮到并购退出", recommending: 10, notRecommending: 2 },
  { name: "管理者的商法课", recommending: 5, notRecommending: 4 },
  { name: "消费者心理与品牌", recommending: 7, notRecommending: 1 },
  { name: "家族企业的治理与传承", recommending: 3, notRecommending: 2 },
  { name: "碳市场与绿色金融", recommending: 3, notRecommending: 1 },
  { name: "《史记》里的用人之道", recommending: 3, notRecommending: 0 },
  { name: "医疗健康产业前沿", recommending: 1, notRecommending: 1 },
]
