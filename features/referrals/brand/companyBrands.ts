/**
 * Holds the looks of the companies that are known by name, and the colours for the rest. The table
 * is written as compact tuples and turned once, at load, into records of this type. The resolver
 * searches those records by alias and, where none fits, builds a record of the same shape from the
 * fallback palette, so whoever draws a brand needs no second case.
 */
export type CompanyBrand = {
  /** "custom" for a company that the table doesn't have. */
  id: string
  /**
   * Other ways to write the name. Both these and the typed name are normalized before they are
   * compared, so case, spaces, dots and a closing company form need no entries of their own.
   */
  aliases: readonly string[]
  /** The few letters on its tile. */
  mark: string
  /**
   * Shown as it stands in both languages, since it isn't a pair of texts.
   */
  label: string
  background: string
  foreground: string
  /**
   * False for a record built from the fallback palette.
   */
  known: boolean
}

/**
 * Fields are told apart by position alone. The four strings after the id share one type, so
 * swapping two of them would still compile.
 */
type Row = [
  id: string,
  mark: string,
  label: string,
  background: string,
  foreground: string,
  aliases: string[],
]

/**
 * Aliases match as whole names, not as beginnings, so a division with its own name needs its own
 * alias. The resolver takes the first row that matches: an alias repeated further down would have
 * no effect there.
 */
const ROWS: Row[] = [
  ["jd", "JD", "京东", "#b51c15", "#fff", ["京东", "京东集团", "京东科技", "京东物流", "jd.com", "jd"]],
  ["tencent", "T", "腾讯", "#0044b2", "#fff", ["腾讯", "腾讯科技", "腾讯云", "tencent", "微信"]],
  ["ant", "ANT", "蚂蚁集团", "#0055bd", "#fff", ["蚂蚁集团", "蚂蚁金服", "ant group"]],
  [
    "alibaba",
    "阿里",
    "阿里巴巴",
    "#ff8a35",
    "#301500",
    ["阿里巴巴", "阿里", "阿里云", "alibaba", "淘宝", "天猫"],
  ],
  ["bytedance", "字节", "字节跳动", "#161823", "#fff", ["字节跳动", "字节", "bytedance", "抖音"]],
  ["meituan", "美团", "美团", "#ffd100", "#171717", ["美团", "美团点评", "meituan"]],
  ["baidu", "百度", "百度", "#2932e1", "#fff", ["百度", "baidu"]],
  ["huawei", "华为", "华为", "#cf0a2c", "#fff", ["华为", "huawei"]],
  ["xiaomi", "mi", "小米", "#ff8b39", "#2b1300", ["小米", "xiaomi"]],
  ["netease", "网易", "网易", "#d71920", "#fff", ["网易", "netease"]],
  ["pdd", "拼", "拼多多", "#e02e24", "#fff", ["拼多多", "pinduoduo", "pdd"]],
  ["kuaishou", "快手", "快手", "#ff7446", "#321000", ["快手", "kuaishou"]],
  ["didi", "DiDi", "滴滴", "#ff9a68", "#321200", ["滴滴", "didi"]],
  ["bilibili", "B站", "哔哩哔哩", "#55c9f2", "#07314a", ["哔哩哔哩", "bilibili", "b站"]],
  ["xiaohongshu", "RED", "小红书", "#bd1731", "#fff", ["小红书", "xiaohongshu"]],
  ["ctrip", "Trip", "携程", "#1758a8", "#fff", ["携程", "ctrip.com", "ctrip"]],
  ["lenovo", "Lenovo", "联想", "#e2231a", "#fff", ["联想", "lenovo"]],
  ["microsoft", "MS", "Microsoft", "#5e5e5e", "#fff", ["微软", "microsoft"]],
  ["google", "G", "Google", "#185abc", "#fff", ["谷歌", "google"]],
  ["amazon", "a", "Amazon", "#131921", "#fff", ["亚马逊", "amazon"]],
  ["apple", "Apple", "Apple", "#1d1d1f", "#fff", ["苹果公司", "apple"]],
  ["tesla", "T", "Tesla", "#cc0000", "#fff", ["特斯拉", "tesla"]],
]

export const COMPANY_BRANDS: readonly CompanyBrand[] = ROWS.map(
  ([id, mark, label, background, foreground, aliases]) => ({
    id,
    aliases,
    mark,
    label,
    background,
    foreground,
    known: true,
  }),
)

/** For every other company. Its name picks the pair, so a change of order recolours them all. */
export const FALLBACK_BRAND_PALETTE = [
  { background: "#315c64", foreground: "#fff" },
  { background: "#5d416f", foreground: "#fff" },
  { background: "#8b4f35", foreground: "#fff" },
  { background: "#3f5f3c", foreground: "#fff" },
  { background: "#325083", foreground: "#fff" },
  { background: "#7a3d55", foreground: "#fff" },
  { background: "#77602c", foreground: "#fff" },
  { background: "#495057", foreground: "#fff" },
] as const
