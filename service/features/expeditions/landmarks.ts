/*
 * Holds the places a route can be made of, as one fixed list for each campus, and looks them up by
 * id. The order of a list matters as much as its entries: drawRoute cuts a realtime route out of
 * it as a run of neighbours, so a new landmark belongs between the two it lies between on the
 * ground. Planned routes come through landmarksByIds in the order the host chose. The coordinates
 * are what a check-in is measured against, so moving one moves the spot where players have to
 * stand.
 */
import type { Campus } from "@/core/queries/expeditionArchive"

/** `name` is a stop of the campus map, on which the position falls. */
export type CampusLandmark = {
  /**
   * The key by which hosts and the sample scenes name a point. landmarksByIds drops an id it
   * doesn't know without an error, so renaming one here silently shortens a sample route that
   * still uses the old id.
   */
  id: string
  name: string
  /**
   * A label for the part of the campus. Neither drawRoute nor landmarksByIds looks at it.
   */
  area: string
  /**
   * In degrees. The fifth decimal place of a latitude is about one metre, well below the check-in
   * radius.
   */
  lat: number
  lng: number
  /**
   * A riddle that points to the place without giving its name.
   */
  clue: string
}

/**
 * In metres, before the accuracy of the fix is added at the check-in. Circles may overlap:
 * dod-lecture-hall and dod-notice-corner lie about 72 m apart, less than twice the radius. That
 * does no harm to the order, because a check-in names its point and is measured against that one,
 * not against the nearest.
 */
export const CHECKIN_RADIUS_M = 60

/**
 * Takes the position as a pair, latitude first, as in [39.99912, 116.3085]. Both are plain
 * numbers, so the compiler can't notice a swapped pair.
 */
const at = (id: string, name: string, area: string, [lat, lng]: [number, number], clue: string) => ({
  id,
  name,
  area,
  lat,
  lng,
  clue,
})

/** In the order of a walk across each campus: neighbours here are a few minutes apart. */
export const LANDMARKS: Record<Campus, readonly CampusLandmark[]> = {
  zur: [
    at(
      "zur-west-gate",
      "西门",
      "西区",
      [39.99912, 116.3085],
      "校园里最晚送走太阳的一道门。门外是车流，门里第一排树已经把声音挡掉了一半。",
    ),
    at(
      "zur-island-garden",
      "近春园",
      "西区",
      [40.00071, 116.31379],
      "名字说它离某个季节只差一步。过一座小桥，找那块四面是水的地方。",
    ),
    at(
      "zur-lotus-pond",
      "荷塘",
      "老校区",
      [40.00211, 116.31647],
      "夏天撑满绿伞，冬天只剩伞骨。站在岸上看就好，宝藏不在水里。",
    ),
    at(
      "zur-west-track",
      "西操",
      "老校区",
      [40.00435, 116.31672],
      "这里的人跑得再快，四百米后也会回到原地。这样的圈不止一个，去靠西的那个。",
    ),
    at(
      "zur-old-library",
      "图书馆老馆",
      "老校区",
      [40.00367, 116.3195],
      "红墙上的藤比屋里的人更会占座。走到台阶前，脚步放轻一点。",
    ),
    at(
      "zur-domed-hall",
      "大礼堂",
      "老校区",
      [40.0023, 116.31909],
      "谁戴着全校最大的一顶圆帽子，还一年到头不肯摘？",
    ),
    at(
      "zur-sundial",
      "日晷草坪",
      "老校区",
      [40.00113, 116.31909],
      "有一只钟不用上弦，也从不响，只是一到阴天就请假。",
    ),
    at(
      "zur-old-gate",
      "二校门",
      "老校区",
      [39.99965, 116.31888],
      "它早就不管谁进谁出了，却是毕业照里出场最多的一位。排行第二。",
    ),
    at(
      "zur-history-museum",
      "校史馆",
      "中区",
      [40.00075, 116.32321],
      "学校把自己的日记都收在一栋房子里。不用进去翻，到门口就算读过封面。",
    ),
    at(
      "zur-main-building",
      "主楼",
      "东区",
      [40.00033, 116.32775],
      "沿着最宽的那条路走，直到一栋楼张开两臂把你拦下。",
    ),
    at(
      "zur-east-track",
      "东操",
      "东区",
      [40.00454, 116.32851],
      "晨跑的人在这里最先见到日出。听见哨声和球声，方向就对了。",
    ),
    at(
      "zur-dorm-field",
      "紫荆操场",
      "北区",
      [40.00905, 116.32552],
      "以一种花命名，却只长草。一路向北，找宿舍楼中间晚上有人弹吉他的那片空地。",
    ),
  ],
  dod: [
    at(
      "dod-west-gate",
      "西门",
      "西区",
      [39.99251, 116.2985],
      "两位石头门卫值了上百年的班，一次也没查过证件。去替它们站一分钟岗。",
    ),
    at(
      "dod-pillars",
      "华表",
      "西区",
      [39.99321, 116.29947],
      "草坪上立着一对柱子，头顶没有屋檐，身上倒缠满了云。",
    ),
    at(
      "dod-ladle-garden",
      "勺园",
      "西区",
      [39.98987, 116.29972],
      "园名取自一件餐具，据说这里的水也只够舀一下。",
    ),
    at(
      "dod-quiet-lawn",
      "静园",
      "中区",
      [39.99042, 116.30206],
      "几座小院围着一片草。它的名字，正是自习室墙上贴得最多的那个字。",
    ),
    at(
      "dod-library",
      "图书馆",
      "中区",
      [39.99153, 116.30338],
      "期末周，全校最长的队在天亮前就排到了它的大屋檐下。",
    ),
    at(
      "dod-lecture-hall",
      "百年纪念讲堂",
      "南区",
      [39.98865, 116.30451],
      "它是一份过整岁生日时收到的礼物。白天有人演讲，夜里放电影。",
    ),
    at(
      "dod-notice-corner",
      "三角地",
      "南区",
      [39.98801, 116.30435],
      "内角和一百八十度。社团招新那天，从这里走过的人很难空着手。",
    ),
    at(
      "dod-south-field",
      "五四场",
      "南区",
      [39.9863, 116.30713],
      "把初夏的一个日子当作名字，让人绕着它一圈一圈地跑。",
    ),
    at(
      "dod-east-gate",
      "东门",
      "东区",
      [39.9908, 116.3096],
      "赶早八的人从地下钻出来，第一个冲向的就是它。留在门里这一侧。",
    ),
    at(
      "dod-pagoda",
      "博雅塔",
      "湖区",
      [39.99263, 116.30579],
      "看着像藏经的，其实当年是管供水的。抬头找，或者低头在湖里找。",
    ),
    at(
      "dod-bell-pavilion",
      "钟亭",
      "湖区",
      [39.9955, 116.30429],
      "小山坡的树丛里，住着一位很久没开口的大嗓门。",
    ),
    at(
      "dod-north-garden",
      "朗润园",
      "北区",
      [39.99809, 116.30557],
      "过了湖再往北，走到游人没了、鸟叫多了的地方。有人住在这里，请沿大路走。",
    ),
  ],
}

/** In the order of the ids; an unknown one is left out. */
export const landmarksByIds = (campus: Campus, ids: readonly string[]): CampusLandmark[] =>
  ids.flatMap((id) => LANDMARKS[campus].find((landmark) => landmark.id === id) ?? [])
