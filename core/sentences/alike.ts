import { RARER_PAIRS } from "./traditional"

/** Characters that are written in more than one way, in pairs: first as it may be typed. */
const PAIRS =
  "約约請请許许蘇苏晴晴劉刘遠远陳陈張张偉伟週周嶼屿後后點点飯饭館馆門门電电話话聽听見见們们個个這这來来過过還还時时間间開开會会幫帮誰谁嗎吗問问談谈課课學学業业實实驗验習习書书圖图園园場场廳厅樓楼運运動动網网賽赛聖圣誕诞節节國国慶庆禮礼號号兩两麼么為为樣样從从對对給给說说講讲讀读寫写買买飲饮雙双氣气樂乐歡欢單单車车東东師师長长員员歲岁幾几啟启媽妈爺爷孫孙趙赵錢钱吳吴鄭郑馮冯衛卫蔣蒋韓韩楊杨錦锦鵬鹏龍龙雲云華华軍军傑杰靜静麗丽鳳凤蘭兰強强剛刚勝胜業业曉晓穎颖瑩莹潔洁瓊琼"

const inPairs = (pairs: string) =>
  Array.from(
    { length: pairs.length / 2 },
    (_, at) => [pairs.charAt(2 * at), pairs.charAt(2 * at + 1)] as const,
  )
const RARER = inPairs(RARER_PAIRS)
const USUAL = new Map([...RARER, ...inPairs(PAIRS)])

const UNUSUAL = /[^\u0020-\u0040\u005b-\u007e\u3400-\u9fff]/g
const anyOf = (characters: Iterable<string>, flags?: string) =>
  new RegExp(`[${[...characters].join("")}]`, flags)
const TRADITIONAL = anyOf(USUAL.keys(), "g")
const RARE = anyOf(RARER.map(([character]) => character))

/** Some of these share a simplified character, as 乾 and 幹 do. */
export const isRarelySpelt = (text: string): boolean => RARE.test(text)

/** A text in one spelling: small letters without accents, simplified characters, narrow figures. Its length stays. */
export const alike = (text: string): string =>
  text
    .replace(TRADITIONAL, (character) => USUAL.get(character) ?? character)
    .replace(UNUSUAL, (character) => {
      const plain = character.normalize("NFKD").charAt(0).toLowerCase()
      return plain.length === 1 ? plain : character
    })
    .toLowerCase()
