/**
 * Holds the written propositions, each with its category, a label for either side and a string of
 * signs that supplies both the made-up members' answers and the written split. The next one is
 * picked by how many have been put already, modulo the bank's length, so inserting or moving an
 * entry changes which question comes up when.
 */
export type WrittenProposition = {
  text: string
  category: string
  axis: { accept: string; reject: string }
  /** The made-up members' answers, as signs of `TAKES`. */
  takes: string
}

/**
 * The five arguments are strings, so swapped ones still compile. In the signs, either case counts
 * towards the split: "YNyYnYYnY?N" gives 6 for and 4 against.
 */
const written = (
  category: string,
  text: string,
  accept: string,
  reject: string,
  takes: string,
): WrittenProposition => ({
  text,
  category,
  axis: { accept, reject },
  takes,
})

/** Put in this order, one a day, and then from the beginning again. */
export const PROPOSITION_BANK = [
  written("友情", "最好的朋友，不适合一起创业。", "公私分明", "并肩作战", "?nYnNnYn-nnyNn-n"),
  written("学业", "导师深夜发来的消息，应该当晚就回。", "事不过夜", "守住边界", "nNnYn-nnYNnn-ynN"),
  written("学业", "毕业后先间隔一年，再决定去哪里。", "先看世界", "边走边想", "ynnNn?nnNnYnn-nn"),
  written("感情", "异地恋如果定不下结束异地的日期，就不该开始。", "要有归期", "先爱再说", "YYyN-YnYY?yYNY-Y"),
  written(
    "城市",
    "父母出了首付，就有权对你住在哪座城市发表意见。",
    "一家人商量",
    "人生自己签字",
    "?YnNyY-nYNy?YnY-",
  ),
  written("工作", "三十岁以前，收入比喜欢更要紧。", "先攒底气", "热爱不等人", "NYYyY-NYyYnY-YYN"),
  written("工作", "工作五年以后，自我介绍里就不必再提学校。", "作品说话", "不忘来处", "Y-YnYyNY-YYn?YyY"),
  written(
    "城市",
    "与其在北京做个普通人，不如回家乡做点说了算的事。",
    "回去扎根",
    "留在大海",
    "nYNnynN?nYnNy",
  ),
  written("学业", "为了绩点避开一门很难的好课，是理性，不是怯懦。", "算清代价", "迎难而上", "YNyYnYYnY?N"),
  written("友情", "朋友之间借钱，再少也该写张借条。", "先小人后君子", "信得过才借", "nNYnnyNnnYn"),
  written("工作", "同事可以很合得来，但最好别变成朋友。", "留点距离", "真心不分场合", "NnyYnNn?YnN"),
  written("学业", "没想好要不要做研究的人，不该去读博。", "想清再上船", "下水才知深浅", "YYnYyNYYnYy"),
  written("友情", "需要刻意维系的友情，其实已经结束了。", "随缘聚散", "用心经营", "nnYNnyn?NnY"),
  written("城市", "一辈子租房，也可以算在一座城市安了家。", "心安即家", "有瓦才有根", "yYNYnYyNY?n"),
]
