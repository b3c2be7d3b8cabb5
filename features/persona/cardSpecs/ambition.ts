/*
 * Supplies the receipt card of the "hustle" test as pure data, with one set of lines for each
 * archetype key.
 */
import type { CardSpecs } from "./cardSpec"

/**
 * The type demands exactly four rows per entry. All four entries here have a verdict, since a test
 * must give one to every entry or to none.
 */
export const AMBITION_CARDS: CardSpecs = {
  hustle: {
    template: "receipt",
    byKey: {
      strategy: {
        rows: [
          ["研读评分细则", "¥¥¥¥"],
          ["请学长喝咖啡", "¥¥"],
          ["考前押题", "¥¥¥"],
          ["无用功", "省"],
        ],
        verdict: "合计：每一分都开得出发票",
      },
      zen: {
        rows: [
          ["湖边长椅", "¥¥¥¥"],
          ["午觉续时", "¥¥¥"],
          ["打听排名", "—"],
          ["生发液", "省"],
        ],
        verdict: "本单免焦虑，找零一个秋天",
      },
      flank: {
        rows: [
          ["探路油费", "¥¥¥¥"],
          ["向爸妈解释", "¥¥¥"],
          ["掉头手续费", "¥¥"],
          ["排队", "省"],
        ],
        verdict: "您是本窗口的第一位顾客",
      },
      self: {
        rows: [
          ["第九次重写", "¥¥¥¥"],
          ["台灯电费", "¥¥¥"],
          ["奖励自己", "¥"],
          ["围观对手", "—"],
        ],
        verdict: "早已付清，顾客坚持再付一遍",
      },
    },
  },
}
