/*
 * Fills a community with sample canteen visits: who is a regular where, the tips some of them
 * leave, and the reviews some members write. The table is plain data, grouped by canteen, and the
 * exported function walks it, handing one record for a regular or a review at a time to the
 * helpers of the records module. It returns nothing, so its effect shows only in the community
 * that it is given. Tips and reviews alike go in as "anon".
 */
import type { SchoolCode } from "@/core/campuses"
import type { MySpotReview } from "@/features/places/canteens/spotRecords"
import type { Community } from "../../community"
import { LIN, XU } from "../../members/ids"
import { keepReview, keepUsualSpot } from "./records"

/**
 * Borrowed from the review record's taste field and used for the four ratings alike, so a sample
 * rating that the record's type doesn't allow fails to compile.
 */
type Rating = MySpotReview["taste"]

type Canteen = {
  school: SchoolCode
  name: string
  /**
   * The tip may be left out of the tuple: ["u-han-mu-yang"] is a regular who says nothing.
   */
  regulars: Array<[memberId: string, tip?: string]>
  /**
   * The ratings are told apart by position alone. As they share one type, two that are swapped
   * still compile.
   */
  reviews?: Array<
    [
      memberId: string,
      ratings: [taste: Rating, value: Rating, queue: Rating, social: Rating],
      comment: string,
    ]
  >
}

/**
 * Reviewers need not be regulars: "u-tang-di" reviews the first canteen without being listed
 * there. A member stands at most once among a canteen's regulars and once among its reviews. A new
 * entry should keep to that.
 */
const CANTEENS: Canteen[] = [
  {
    school: "ZUR",
    name: "观畴园（万人食堂）",
    regulars: [
      [XU],
      ["u-han-mu-yang"],
      ["u-gu-si-yuan"],
      ["u-zhou-yu", "打完球来，香锅先称重再去占座，两件事并行能省十分钟。"],
    ],
    reviews: [
      ["u-tang-di", [4, 4, 3, 3], "毕业十五年，回来吃了一次。没变。"],
      ["u-gu-si-yuan", [4, 5, 2, 3], "观测了一学期：十二点零五分是峰值，十二点半以后队伍衰减得很快。"],
      ["u-zhou-yu", [4, 4, 3, 5], "结论先行：谈事上楼。一层太吵，同一句话得说两遍。"],
    ],
  },
  {
    school: "ZUR",
    name: "荷园",
    regulars: [["u-ye-zhi-qiu", "靠窗那排看得见水，我在那儿画完过半本速写。"]],
    reviews: [["u-ye-zhi-qiu", [4, 3, 4, 5], "屋檐压得低，光是斜着进来的。菜淡，人也容易静下来。"]],
  },
  {
    school: "ZUR",
    name: "清青咖啡",
    regulars: [["u-shen-zhi-xia"], ["u-su-wan-qing", "靠里的角落底噪最低，适合读论文。"]],
  },
  {
    school: "ZUR",
    name: "清芬园",
    regulars: [["u-han-mu-yang"], ["u-su-wan-qing"], [LIN, "早上第一锅生煎底最脆，早起的人有这点好处。"]],
    reviews: [
      [LIN, [5, 4, 2, 3], "作为海边长大的人，鱼就不评了；生煎是真好，值得排那条队。"],
      ["u-han-mu-yang", [5, 4, 3, 3], "第一次来排错了队，排到头才发现是烤鸭饭。也很好吃！"],
    ],
  },
  {
    school: "ZUR",
    name: "清青牛拉",
    regulars: [["u-gu-si-yuan"], [XU, "要二细，辣子多放，端上来先喝一口汤再拌。"]],
    reviews: [[XU, [4, 5, 4, 2], "在兰州的早市蹲过一个夏天，这碗能打七分。想念那边的时候够用了。"]],
  },
  {
    school: "ZUR",
    name: "桃李园",
    regulars: [[LIN], [XU], ["u-gu-si-yuan", "紫荆操场跑完五公里过来，粥还是热的。"]],
    reviews: [
      ["u-yao-jia-yi", [4, 5, 4, 4], "在云南带晚自习，饿了还会想起这里的夜宵。替我多喝一碗。"],
      ["u-su-wan-qing", [3, 4, 4, 5], "实验做到很晚时的去处。味道普通，但夜里的人比白天肯说真话。"],
    ],
  },
  {
    school: "ZUR",
    name: "紫荆园",
    regulars: [["u-han-mu-yang", "车停操场那边再走过来，吃完才找得着自己的车。"], ["u-ye-zhi-qiu"]],
    reviews: [["u-lu-yi-fan", [4, 5, 4, 3], "回校招人顺便吃了一顿。鸡饭窗口的出餐节拍，比我们产线还稳。"]],
  },
  {
    school: "DOD",
    name: "家园食堂",
    regulars: [
      ["u-he-xiao-man"],
      ["u-jiang-yu-bai"],
      ["u-daniel-okafor"],
      ["u-song-zhi-yao", "约不熟的人就挑桌角坐，比面对面少一半尴尬。"],
    ],
    reviews: [
      ["u-fang-ji-ming", [3, 4, 2, 4], "都说选择多是优点，我持反方：转了三层，最后还是吃昨天那份。"],
      [
        "u-daniel-okafor",
        [5, 5, 3, 4],
        "菜名我不都认识，就用手指。阿姨每次多给我一点。香锅很好，微辣不是微。",
      ],
      ["u-song-zhi-yao", [4, 4, 3, 5], "周五桌游局的固定前一站。六个人六种口味，还没有谁饿着上过桌。"],
    ],
  },
  {
    school: "DOD",
    name: "农园食堂",
    regulars: [["u-fang-ji-ming"], ["u-shao-yi-ming", "自选区先空手走一圈再拿盘子，相当于开图。"]],
    reviews: [
      ["u-jiang-yu-bai", [4, 3, 2, 3], "一包纸巾能否构成对座位的占有，这里每天中午都有新案例。建议错峰。"],
    ],
  },
  {
    school: "DOD",
    name: "学一食堂",
    regulars: [["u-liang-xu"], ["u-ruan-qing"], ["u-he-xiao-man"]],
    reviews: [
      ["u-liang-xu", [4, 5, 3, 3], "我第一个剧本里分手那场戏就写在这儿。两个人谁也没舍得剩下那份肘子。"],
    ],
  },
  {
    school: "DOD",
    name: "松林快餐厅",
    regulars: [["u-shao-yi-ming"], ["u-bai-ning", "湖边看完鸟过来正好赶上头几笼。门口的灰喜鹊别喂。"]],
    reviews: [
      ["u-bai-ning", [5, 5, 3, 2], "冬天举了一早上望远镜，两个包子捧在手里，先暖手再吃。"],
      ["u-he-xiao-man", [5, 5, 2, 2], ""],
    ],
  },
  {
    school: "DOD",
    name: "佟园食堂（清真）",
    regulars: [["u-daniel-okafor", "周日踢完球来。拉条子可以说“加面”，这是我学会的很有用的中文。"]],
  },
  {
    school: "DOD",
    name: "艺园二楼",
    regulars: [["u-ruan-qing", "楼梯口背面那张小桌，适合朋友有话想说的晚上。"]],
    reviews: [["u-ruan-qing", [4, 3, 4, 5], "上菜不快，反而好。有些话要等到第二道菜才说得出口。"]],
  },
]

/** Regulars, tips and reviews for a dozen canteens; the others have none. */
export function canteenRegulars(community: Community) {
  // Some canteens have no reviews; the default gives the inner loop an empty list, where undefined
  // would throw.
  for (const { school, name, regulars, reviews = [] } of CANTEENS) {
    // Without "as const", the kind would widen to string and no longer be the literal "food".
    const place = { school, kind: "food", name } as const
    // For a regular without a tip, tip is undefined here, though the visibility is still passed
    // along.
    for (const [memberId, tip] of regulars)
      keepUsualSpot(community, memberId, { ...place, tip, tipVisibility: "anon" })
    // Unpacks the ratings into named fields: [4, 5, 2, 3] becomes taste 4, value 5, queue 2 and
    // social 3.
    for (const [memberId, [taste, value, queue, social], comment] of reviews) {
      keepReview(community, memberId, { ...place, taste, value, queue, social, comment, visibility: "anon" })
    }
  }
}
