/*
 * Supplies the sample referral posts that the scene steps load through `addPost`. A post here has
 * no creation time, only an age in hours, which the `sampleReferrals` step subtracts from the
 * community's clock. The offers and broker posts come first, from newest to oldest, and the
 * requests (`seek`) follow in an age order of their own. The long wall repeats just the posts that
 * are neither requests nor closed, so a change of `kind` or `status` here also changes what that
 * wall is made of. Posts are looked up by id, so each id must stay unique.
 */
import { LIN } from "../../../members/ids"
import type { Post } from "../posts"
import { RECRUITING_SHEETS } from "../sheets"

/**
 * The posts hold these sheet objects themselves, so `warehouse` is one object shared by two
 * entries. The order within `sheets` counts: the material summary reads the first one, which for
 * `ref-park` is `workshop`.
 */
const { lab, warehouse, workshop } = RECRUITING_SHEETS

/**
 * `hoursAgo` stands in for `createdAt` and must be taken off before a post is stored; 3 means
 * three hours before the clock's time when the step runs. `status` and `sheets` may be left out,
 * and `addPost` is then called without them.
 */
type SamplePost = Pick<Post, "id" | "authorId" | "kind" | "company" | "note"> &
  Partial<Pick<Post, "status" | "sheets">> & { hoursAgo: number }

/** 澄明智能 has its circle of three; 邻里储能 is one short. */
export const SAMPLE_POSTS: SamplePost[] = [
  {
    id: "ref-warehouse",
    authorId: "u-lu-yi-fan",
    kind: "offer",
    company: "千帆仓储机器人",
    note: "招聘机器人视觉工程师｜仓库里灯暗、货架反光，论文里的办法到这儿多半失灵。想要一位调过真机的人。简历我自己看，三天内回你。",
    sheets: [warehouse],
    hoursAgo: 3,
  },
  {
    id: "ref-agent-product",
    authorId: "u-shen-zhi-xia",
    kind: "offer",
    company: "澄明智能",
    note: "招聘 AI 产品经理｜不看证书，看你砍掉过什么功能、为什么砍。私信讲一个这样的决定，聊得来我直接递给面试官。",
    hoursAgo: 9,
  },
  {
    id: "ref-robot-lab",
    authorId: LIN,
    kind: "offer",
    company: "海图机器人实验室",
    note: "我们组缺一位科研助理，和我一起教机械臂叠衣服。本科生也欢迎，耐心比绩点要紧。有兴趣先来看一次实验，袖子那一步值得一看。",
    sheets: [lab],
    hoursAgo: 20,
  },
  {
    id: "ref-park",
    authorId: "u-wei-dong-lai",
    kind: "broker",
    company: "北岸产业园",
    note: "今年有三家在园区设了点，都托我找人。做视觉的、管打样的、跟实验的各一位，要求见图。告诉我你看中哪张，我带你去敲门。",
    sheets: [workshop, warehouse, lab],
    hoursAgo: 31,
  },
  {
    id: "ref-storage",
    authorId: "u-zhou-yu",
    kind: "offer",
    company: "邻里储能",
    note: "寻找技术创业伙伴｜两个小区的试点已经通电，调度还靠我的表格。你得懂电池管理，也受得了和物业开会。先一起去配电房看看再说。",
    hoursAgo: 46,
  },
  {
    id: "ref-evaluation",
    authorId: "u-song-zhi-yao",
    kind: "offer",
    company: "澄明智能",
    note: "我在这儿的评测组实习，下学期要回去写论文，位子空出来。每天给模型出题、判卷，会一点统计就能上手。我可以带你交接两周。",
    hoursAgo: 58,
  },
  {
    id: "ref-game-writer",
    authorId: "u-liang-xu",
    kind: "broker",
    company: "半岛游戏",
    note: "朋友的新游戏缺个写对白的。故事发生在一座只剩四十户人的岛上。不问出身，交一场两个人吵架的戏，八百字以内，我先替他读。",
    hoursAgo: 77,
  },
  {
    id: "ref-forecast",
    authorId: "u-gu-si-yuan",
    kind: "offer",
    company: "邻里储能",
    note: "光伏出力预测实习生",
    hoursAgo: 95,
  },
  {
    id: "ref-inference",
    authorId: "u-leo-wang",
    kind: "offer",
    company: "Northlight Compute",
    note: "推理引擎组开了暑期实习，可以远程。写过 GPU 算子最好，没写过但爱看性能火焰图也行。两轮英文面试，投之前我陪你练一次。",
    hoursAgo: 120,
  },
  {
    id: "ref-compliance",
    authorId: "u-jiang-yu-bai",
    kind: "offer",
    company: "澄明智能",
    note: "每周在他们法务部兼职两天，那边还想添一位做数据合规的同学。需要读得懂产品文档，也敢对工程师说不行。有一道案例笔试，题不偏。",
    hoursAgo: 150,
  },
  {
    id: "ref-reading-rooms",
    authorId: "u-yao-jia-yi",
    kind: "broker",
    company: "山里书房",
    note: "替嘉禾问一声：川西的村小想请一位驻校阅读老师，至少待满一学期。山路远，信号差，孩子很好。动心的话，我约你们视频见一面。",
    hoursAgo: 190,
  },
  {
    id: "ref-field-tests",
    authorId: LIN,
    kind: "offer",
    company: "千帆仓储机器人",
    note: "去年实习的测试组在找暑期生，跟车记故障，一天两万步。能吃住在深圳两个月的来找我，我把你介绍给当时的师傅。",
    status: "closed",
    hoursAgo: 400,
  },
  {
    id: "ref-seek-storage",
    authorId: "u-yin-mo",
    kind: "seek",
    company: "邻里储能",
    note: "做了八年咨询，想转到业务一线，从商务拓展做起也可以。",
    hoursAgo: 70,
  },
  {
    id: "ref-seek-agents",
    authorId: "u-fang-ji-ming",
    kind: "seek",
    company: "澄明智能",
    note: "想找一份专门给模型挑错的实习。",
    hoursAgo: 110,
  },
  {
    id: "ref-seek-ecology",
    authorId: "u-bai-ning",
    kind: "seek",
    company: "归川生物",
    note: "明年毕业，细胞培养和野外采样都做过。",
    hoursAgo: 135,
  },
  {
    id: "ref-seek-capital",
    authorId: LIN,
    kind: "seek",
    company: "浅滩资本",
    note: "想去看三个月硬科技项目，弄明白投资人怎样判断一台样机。",
    hoursAgo: 215,
  },
]
