const LONG_FAMILY_NAMES =
  /^(欧阳|司马|上官|诸葛|东方|皇甫|尉迟|公孙|慕容|令狐|司徒|司空|长孙|宇文|夏侯|端木|南宫|独孤|轩辕|百里|东郭|西门|闻人|太史|申屠|淳于|澹台|公冶|宗政|濮阳|钟离|鲜于|拓跋|呼延|赫连|万俟|仲孙|公羊|闾丘|叔孙|第五)/

const IDEOGRAPH = "[\\u3400-\\u9fff\\u{20000}-\\u{3ffff}]"
const HOLDS_CHINESE = new RegExp(IDEOGRAPH, "u")
// A longer one writes down the sound of a foreign name.
const CHINESE_NAME = new RegExp(`^${IDEOGRAPH}{1,4}$`, "u")

/** Whether a name is nothing but a Chinese family name and given name. */
export const isChineseName = (name: string): boolean => CHINESE_NAME.test(name)

/**
 * What people call somebody: a given name of two characters, or else the whole name. Of "Mia Chen" that is the first
 * word; "张伟 David", "刘洋（12级）" and "阿依古丽·买买提" stay whole.
 */
export function calledName(name: string): string {
  if (!HOLDS_CHINESE.test(name)) return name.replace(/ .*/, "")
  const given = [...name.replace(LONG_FAMILY_NAMES, "")]
  return isChineseName(name) && given.length > 1 ? given.slice(-2).join("") : name
}
