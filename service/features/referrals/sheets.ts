/** A picture that announces an opening. `scripts/art/` prints it from these words, so a summary can't differ from it. */
export type RecruitingSheet = {
  /** Below `public/`, and so below `/web/`. */
  path: string
  company: string
  position: string
  business: string[]
  requirements: string[]
  nextStep: string
}

export const RECRUITING_SHEETS = {
  lab: {
    path: "assets/referrals/sheet-robot-lab.png",
    company: "海图机器人实验室",
    position: "机械臂科研助理",
    business: ["柔性物体抓取", "家务机器人样机"],
    requirements: ["负责采集示教数据", "会写 Python", "每周到场三天"],
    nextStep: "先来看一次实验，再和导师聊半小时",
  },
  warehouse: {
    path: "assets/referrals/sheet-warehouse.png",
    company: "千帆仓储机器人",
    position: "机器人视觉工程师",
    business: ["仓储搬运机器人", "多车调度系统"],
    requirements: ["2年以上经验", "货架识别算法研发", "现场调试"],
    nextStep: "一轮技术面，然后跟车在仓库待一天",
  },
  workshop: {
    path: "assets/referrals/sheet-workshop.png",
    company: "岭南精工",
    position: "打样工艺工程师",
    business: ["精密五金", "小批量打样", "海外订单"],
    requirements: ["负责从图纸到首件", "读得懂公差", "肯下车间"],
    nextStep: "带一件自己做的东西来，我们从它聊起",
  },
} satisfies Record<string, RecruitingSheet>

export const summaryOf = ({ position, business, requirements }: RecruitingSheet) => ({
  positionTitle: position,
  companySummary: business.join("、"),
  roleRequirements: requirements.join("、"),
})
