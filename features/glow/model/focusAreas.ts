import { ownValue } from "@/core/ownValue"

const ARCHETYPE_FOCUS_AREAS: Record<string, readonly [string, string]> = {
  操盘手: ["控场方式", "行动节奏"],
  局长: ["关系组织", "社交节奏"],
  理性派: ["决策方式", "判断框架"],
  战略卷王: ["长期目标", "投入边界"],
  体系派: ["方法论", "秩序感"],
  自由人: ["边界感", "自由度"],
  慢热派: ["信任节奏", "关系升温"],
  充电宝: ["能量管理", "相处密度"],
  正面刚: ["冲突处理", "表达方式"],
  死党: ["长期关系", "可靠感"],
  直接派: ["沟通方式", "真实表达"],
  // biome-ignore format: Hermes refuses "·" in a key without quotes.
  "安全感·自带": ["承诺边界", "稳定感"],
  户外党: ["生活半径", "探索欲"],
  攻略控: ["计划方式", "不确定性"],
  气氛组: ["场域感知", "社交温度"],
  捧场王: ["情绪回应", "看见别人"],
  扫地僧: ["深藏技能", "低调判断"],
  直觉派: ["氛围捕捉", "身体直觉"],
  请教派: ["成长方式", "借力意识"],
  果断派: ["行动决断", "承担方式"],
  直球派: ["真实表达", "关系推进"],
  慢热设防: ["边界感", "信任节奏"],
  先信派: ["善意起点", "关系开放度"],
  连接者: ["资源连接", "关系地图"],
  长情者: ["时间厚度", "长期投入"],
}

const DEFAULT_FOCUS_AREAS = ["决策方式", "边界感", "关系节奏", "表达方式", "能量管理", "生活半径"]

const AREAS_SHOWN = 3

/** Those of the archetypes first; the seed decides which of the usual ones fill up the rest. */
export function focusAreasFor(archetypes: readonly string[], seed: number): string[] {
  const own = archetypes.flatMap((title) => ownValue(ARCHETYPE_FOCUS_AREAS, title) ?? [])
  const usual = DEFAULT_FOCUS_AREAS.slice(seed % AREAS_SHOWN)
  return [...new Set([...own, ...usual])].slice(0, AREAS_SHOWN)
}
