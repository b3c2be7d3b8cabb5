/*
 * Lists the food zones of each campus with the names of their canteens, and sorts named items into
 * zones. groupItemsByZone finds an item's zone by its name, then gathers the items zone by zone,
 * so groups follow the order of the zones and items keep the order of their list. It works on the
 * zones it is given, not on the table here, and tells them apart by object identity.
 */
import type { CampusId } from "@/core/campuses"

/** A canteen is known by its name, here and in every other table. */
export type FoodZone = { id: string; label: string; hint: string; spots: readonly string[] }

/**
 * The tuple type demands at least one zone for a campus, so the first can be read without a check.
 * Ids such as "zur-west" are also keys of ZONE_POLYS and have to agree with it. The order of spots
 * counts as well: a canteen without a point gets its pin slot by its place in the list.
 */
export const FOOD_ZONES: Record<CampusId, readonly [FoodZone, ...FoodZone[]]> = {
  ZUR: [
    {
      id: "zur-west",
      label: "西区 · 观畴",
      hint: "西大操场、荷塘与西区社区",
      spots: ["观畴园（万人食堂）", "闻馨园", "荷园", "寓园", "清青永和", "清青咖啡", "水木麦原·寓园面包坊"],
    },
    {
      id: "zur-central",
      label: "教学区 · 学堂路",
      hint: "下课即吃与晚间补给",
      spots: ["清芬园", "听涛园", "熙春园", "清青快餐", "清青牛拉"],
    },
    {
      id: "zur-ne",
      label: "紫荆 · 东北学生区",
      hint: "宿舍区最密集的一组",
      spots: ["紫荆园", "桃李园", "丁香园", "芝兰园", "玉树园", "清青休闲", "清青小火锅", "清青披萨"],
    },
    {
      id: "zur-home",
      label: "社区餐厅",
      hint: "按居住片区就近选择",
      spots: ["澜园", "家园", "北园", "南园"],
    },
    {
      id: "zur-away",
      label: "校外 · 五道口与双清",
      hint: "不在本部核心区",
      spots: ["融园", "双清园"],
    },
  ],
  DOD: [
    {
      id: "dod-core",
      label: "燕园东南 · 主力食堂",
      hint: "大体量、选择多、适合第一次约",
      spots: ["家园食堂", "农园食堂", "学一食堂", "学五食堂"],
    },
    {
      id: "dod-west",
      label: "燕园中西 · 风味与快餐",
      hint: "活动动线、清真与快速用餐",
      spots: ["燕南美食", "勺园食堂", "佟园食堂（清真）", "艺园二楼", "成府园食堂", "松林快餐厅"],
    },
    {
      id: "dod-near",
      label: "周边园区",
      hint: "离燕园近，但不是本部核心区",
      spots: ["畅春园食堂", "中关园食堂"],
    },
  ],
  ZUR_SIGS: [
    {
      id: "sigs-heyuan",
      label: "荷园生活区",
      hint: "宿舍区正餐、快餐与轻食最集中",
      spots: ["荷园一食堂", "荷园二食堂", "荷园肯德基"],
    },
    {
      id: "sigs-teaching",
      label: "教学与国际区",
      hint: "课间简餐、咖啡与聚餐选择",
      spots: ["幸福食堂", "嗒糖占美茶餐厅", "银茶咖啡简餐（信息大楼）", "银茶咖啡简餐（国际一期）"],
    },
  ],
  DOD_MEDICAL: [
    {
      id: "bjmu-dining",
      label: "医学部生活区",
      hint: "医学部日常食堂与师生餐厅",
      spots: ["跃进厅", "德园餐厅", "和园餐厅"],
    },
  ],
  DOD_CHANGPING_NEW: [
    {
      id: "new-yanyuan-dining",
      label: "新燕园生活区",
      hint: "校区主力餐饮，集合时写清馨园入口",
      spots: ["馨园食堂"],
    },
  ],
  DOD_CHANGPING: [
    {
      id: "changping-200-dining",
      label: "昌平200号生活区",
      hint: "只面向身处昌平200号校区的约饭",
      spots: ["昌平校区200号食堂"],
    },
  ],
  DOD_DAXING: [
    {
      id: "daxing-dining",
      label: "大兴校区生活区",
      hint: "按校区现场供餐与开放安排使用",
      spots: ["大兴校区食堂"],
    },
  ],
  DOD_SHENZHEN: [
    {
      id: "pkusz-life",
      label: "北大生活区",
      hint: "住区集合最方便",
      spots: ["北大生活区食堂"],
    },
    {
      id: "pkusz-town",
      label: "大学城共享区",
      hint: "zu深研院与大学城公共设施相邻",
      spots: ["大学城食堂"],
    },
  ],
}

/**
 * A null zone holds the items that no zone names, so check for it before reading an id or label.
 */
export type ZoneGroup<Item> = { zone: FoodZone | null; items: Item[] }

/** A group for every zone, empty or not, and a last one without a zone if any item is in none. */
export function groupItemsByZone<Item extends { name: string }>(
  items: readonly Item[],
  zones: readonly FoodZone[],
): ZoneGroup<Item>[] {
  // The search stops at the first match, so a name listed in two zones counts for the earlier one.
  // Without the change from undefined to null, items of no zone would equal none of the groups
  // below and be lost.
  const zoneOf = ({ name }: Item) => zones.find(({ spots }) => spots.includes(name)) ?? null
  // Adding null as a last zone sends the leftovers through the same filter as the rest. Items with
  // equal names all stay. The zone is searched anew for each item in each group, so the work grows
  // with items times groups.
  return [...zones, null]
    .map((zone) => ({ zone, items: items.filter((item) => zoneOf(item) === zone) }))
    .filter((group) => group.zone || group.items.length > 0)
}
