import { GALA_SPOKEN } from "../gala/spokenNames"
import { HOME_SPOKEN_NAMES } from "../home/spokenNames"

/** The button below what others wrote, and the top bar's channel button while it is marked "NEW". */
const EVERYWHERE = /^(举报并屏蔽这条内容的作者|Report and block this content author|Crew channel)$/

const PLACE_GUIDES = /^(返回 Red Avuv|zu大学深圳国际研究生院|打开.+ · 8 校区)$/
const VENUES = [PLACE_GUIDES, /^选择推荐场地：/]

/**
 * The controls whose spoken name by design doesn't repeat what they show: a card that is named by what a press does,
 * or a button whose name says more than its label. By the first segment of the screen's path.
 */
const SPOKEN_NAMES: Record<string, RegExp[]> = {
  actions: [
    /^(回应这次邀请|把这段认识接下去|已经约好|把下一步说清楚|等待对方回应|已经报名|下一场想去|下一件想试)，/,
    /^(Respond to this invitation|Continue this connection|Scheduled|Set the next step|Waiting for a response), /,
    /^(Joined · waiting to form|Next activity|Next thing to try), /,
  ],
  activities: [
    /^(开始一条真实活动同行|查看邀请与进行中|打开全部 20 条|先看关系线：|潮下 · |实景局 · |渡 · )/,
    /^(Start a real activity|View invitations and|Open all 20|Open the featured|Undertow · |Field sessions · |Du · )/,
  ],
  "activity-detail": [
    /^(复制这场活动|分享这场活动|登录后(继续活动|预览同行)：|Copy this activity|Share this activity)/,
  ],
  "boardgame-spots": VENUES,
  bottle: [/^(回到 8·28 专场|Back to the bottles of the 8·28 gala)/],
  captain: [
    /^(带你dad|摊开你的人脉海图|替你投一封漾信|测测你是哪种人格|🐾 |Show you around|Spread out your)/,
  ],
  channel: [/^(回到这条广播对应的|Return to the related)/],
  chart: [/ · 靠岸认识$/],
  chat: [HOME_SPOKEN_NAMES],
  collection: [/^(立场卡 \d|打开立场(汇总档案|海报)|打开今日一问第|Open stance summary)/],
  "course-detail": [/，原页返回真实人选$/],
  courses: [/，查看课程详情$/],
  deeds: [/，5 站关系线$|^(我自己完成了 · |把 .+ 发给同学$|打开场景参考：)/],
  dm: [/^Add this meetup to Calendar$/],
  du: [/^(查看 .+ 的档案$|See the profile of )/],
  expedition: [/^(实时大厅 · |航海档案 · |登录后查看航海档案|为这次实景局写|双盲队友 · )/],
  "fleet-invite": [/^(保存|复制)班级邀请海报$/],
  gala: [GALA_SPOKEN.spokenNames],
  inbox: [/^打开(待写|我的)回声：/],
  me: [
    /^\d+ (位新访客看过你|个约见还在等回应|new visitors? ha|invites? (is|are) awaiting|recently completed)/,
    /改名片资料$|^(资料完整度徽章|最近做成 \d|打开出航地图|我的卡册)/,
    /Edit card$|^(Profile completeness badge|Open voyage map|My card album)/,
  ],
  "music-spots": VENUES,
  profs: [/ · 推荐度 \d+%$/],
  "referral-share": [/^(保存|复制)内推分享图$/],
  referrals: [
    /^(查看发布图片和详情|查看 .+ 岗位详情|查看第 \d 张内推图片|(复制|生成|分享)这条内推)/,
    /^View (the pictures and details|the job at |picture \d)/,
  ],
  search: [/ · (查看主页|view profile)$/],
  "share-card": [
    /^((保存|复制)名片图片|复制邀请文案和链接|(Save|Copy) card image|Copy invite text and link)$/,
  ],
  "share-result": [/^(保存|复制)人格海报/],
  "sports-spots": [PLACE_GUIDES, /^(\d\d |约运动搭子：)/],
  spots: [PLACE_GUIDES, /^(\d\d |查看 .+ 点评$|(在地图上标出|发起去|评价|我也常去) )/],
  "study-spots": [PLACE_GUIDES, /^(地图点位|发起自习搭子)：/],
  voyage: [/^((登录后)?继续(当前航段)?|继续带人|季度航海报告|一分钟填好名片|发邀请链接)$/],
  "voyage-report": [/^回去留下航迹$/],
  "walk-spots": [PLACE_GUIDES, /^发起散步搭子：/],
}

export function spokenNamesOn(path: string): RegExp {
  const own = SPOKEN_NAMES[path.split("/")[1] ?? ""] ?? []
  return new RegExp([EVERYWHERE, ...own].map(({ source }) => source).join("|"))
}
