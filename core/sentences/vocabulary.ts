/**
 * The words by which a sentence is read, a list for each kind. Blanks part them; in "[早午]饭(后)" one of the characters in
 * brackets stands there, and what is in parentheses may be missing; "_" is a blank within a word.
 *
 * Add a word to the list of its kind, never for the sake of one sentence, and run `npm run learn`: what a kind means in a
 * sentence is learnt, and the table of sentences shows what the word changes.
 */
const LISTS = {
  // When
  day: `
    [今明][天日儿早晚夜] (大)后[天日] [这本]周 (再)下(下)(个)周 ([这本下])(个)周末 [这本下](个)星期 [这本下](个)礼拜
    ([这本])(个)周[一二三四五六日天] (再)下(下)(个)周[一二三四五六日天] ([这本下])(个)星期[一二三四五六日天]
    ([这本下])(个)礼拜[一二三四五六日天]`,
  part: `
    早上 早晨 清晨 (一)大早(上) 一早 上午 中午 正午 午间 午休 午后 下午 傍晚 晚上 晚间 夜里 半夜 深夜 凌晨 朝早
    [上下][昼晝] ([早中午晚])饭[前后] 下[课班](后) 下[课班]以后 放学(后) 晚课后 晚自习后 am pm morning noon
    afternoon evening night`,
  feast: `
    元旦(节) 元旦假期 跨年(夜) 小年(夜) 腊八 除夕 (大)年三十 (大年)初[一二三四五六七八九十] 正月(十五) 春节 过年
    元宵(节) 清明(节) 劳动节 五一 十一 端午(节) 七夕 中秋(节) 国庆(节) 圣诞(节) 平安夜 情人节 [春夏秋冬]天 [夏冬]至
    [寒暑]假 放假 开学 月[初底中] 年[初底前后] 节[前后] 假期 工作日 平日 过完年 christmas new_year's_eve
    new_years_eve new_year's_day new_years_day`,
  englishDay: `
    (this_)(next_)monday (this_)(next_)tuesday (this_)(next_)wednesday (this_)(next_)thursday (this_)(next_)friday
    (this_)(next_)saturday (this_)(next_)sunday (this_)(next_)weekend (this_)(next_)week today tonight tomorrow tmr
    mon tue tues wed weds thu thur thurs fri sat sun`,
  loose: `
    晚一点 早一点 左右 以后 之后 之前 以前 前后 期间 之内 周内 来钟 前 后 多 那天 当天 晚点 一会儿 待会儿 等会儿 现在
    马上 随时 [这过]两天 [这过]几天 近期 哪天 有空 抽空 最后一天 每周 每天 天天 around soon now sometime
    asap`,
  /** "周四晚一点" may be a little later than usual. */
  evening: `晚`,
  beijingTime: `(按)北京时间 (按)国内时间 beijing_time`,
  until: `到 至 或 或者 还是`,

  // What for, in the three forms that an invitation has by itself
  coffee: `喝(个)咖啡 喝杯咖啡 咖啡 (a_)(cup_of_)coffee`,
  drink: `喝一杯 喝酒 喝(点)(杯)啤酒 喝(点)(杯)红酒 喝[点杯]酒 喝一点酒 啤酒 酒 drinks a_drink`,
  meal: `吃饭 吃[个顿点]饭 一起吃饭 吃一顿饭 饭`,
  lunchOrDinner: `[早中午晚]饭 [早午晚]餐`,
  meet: `
    见面 见个面 见一面 见见(面) 见 碰面 碰个面 碰头 碰个头 碰一下 坐坐 坐一坐 坐会儿 聚聚 聚一聚 聚一下 聚 小聚
    (to_)meet chat 面聊 面谈 面叙`,

  // What else two can do, and where: what stands here may go out unasked
  food: `
    [吃喝]东西 吃一顿 火锅 烧烤 烤[肉串鱼鸭] 涮[肉锅] 涮羊肉 麻辣烫 麻辣香锅 小龙虾 螺蛳粉 [米面]线 拉面 牛肉面
    炸酱面 热干面 馄饨 饺子 包子 粥 羊蝎子 酸菜鱼 大盘鸡 铁锅炖 便饭 简餐 日料 韩餐 西餐 法餐 川菜 海鲜 早点 早茶
    点心 夜宵 宵夜 早午餐 撸(个)串 盒饭 lunch dinner breakfast brunch 烤羊腿 烤冷面 鸡翅 米粉 冒菜 串串 汤圆 披萨
    汉堡 寿司 自助 家常菜 粤菜 湘菜 早饭摊 煎饼 食堂饭 鸡腿饭 面 炸鸡 沙拉 甜点 月饼 汤 粉 大餐 散伙饭 年夜饭 pizza
    sushi hotpot bistro`,
  liquor: `白酒 精酿 清酒 鸡尾酒 威士忌 小酌 喝[点两](儿)(杯) 整两杯 喝(点)白的 (a_)beer`,
  soft: `
    奶茶 热茶 喝[个杯](奶)茶 喝茶 下午茶 热可可 热美式 美式 拿铁 果汁 糖水 冰淇淋 甜品 (milk_)tea 可乐 豆浆 酸奶 果茶
    冰粉 蛋糕 甜水`,
  deed: `
    打(个)篮球 打(个)羽毛球 打(个)乒乓球 打(个)乒乓 打(个)网球 打(个)台球 打(个)排球 打(个)球 踢(个)(足)球 羽毛球
    乒乓球 篮球 网球 台球 足球 跑(个)步 夜跑 晨跑 慢跑 散(个)步 散散步 走走 走一走 逛(个)街 逛逛 逛一逛 爬(个)山 徒步
    露营 骑(个)车 骑行 滑雪 滑冰 游(个)泳 健身 撸铁 瑜伽 跳舞 蹦迪 看(场)(个)电影 看(个)(画)展 看(个)展览 看(场)演出
    看(场)话剧 看(场)戏 看(场)球 看(场)球赛 看(场)比赛 看(场)脱口秀 看[日书雪](出)(落) 听(场)音乐会 听(场)演唱会
    听(场)相声 (上)自习 学习 复习 刷题 练琴 拍(个)照 打(个)牌 打(个)麻将 打掼蛋 斗地主 下(个)棋 下(盘)围棋 剧本杀
    桌游 密室逃脱 打(个)游戏 开黑 电话 连麦 吃鸡 看剧 追剧 攀岩 飞盘 射箭 拳击 滑板 桌球 壁球 保龄球 录音 摄影
    唱(个)歌 唱k 泡(个)温泉 打(个)电话 (打)(个)视频 语音 线上 tennis basketball badminton hiking running 踏青 赏花
    赏雪 滑旱冰 钓鱼 打拳 拍照片 录节目 放风筝 看星星 看流星雨 听歌 听课 上课 听讲座 做饭 包饺子 练口语
    写作业 写论文 备考 背单词 跨个年 晒太阳 打扑克 打桥牌 下五子棋 密室 狼人杀 唱卡拉ok ktv 做瑜伽 普拉提 打高尔夫
    打太极 跳绳 开会 通话 腾讯会议 zoom movie concert skating karaoke`,
  place: `
    ([一二三四五六东南西北])食堂 咖啡[馆厅店] 餐厅 饭馆 茶馆 酒吧 图书馆 自习室 体育馆 健身房 ([东南西北])操场 公园
    学校 学校附近 校园 校门口 宿舍楼下 [东南西北]门(口) [湖江河海]边 楼下 电影院 美术馆 博物馆 地铁口 老地方 三里屯
    国贸 五道口 中关村 望京 西二旗 香山 奥森 故宫 颐和园 圆明园 什刹海 后海 未名湖 朝阳公园 国图 国博 教学楼 实验室
    办公室 会议室 教室 报告厅 礼堂 校友会馆 书店 商场 超市 剧场 剧院 球场 羽毛球馆 游泳馆 网球场 健身中心 亮马桥 簋街
    鼓楼 南锣 798 潘家园 亦庄 上地 回龙观 北海 天坛 长城 清华 北大 东门外 西门外`,

  // Whom
  ask: `
    约(上) 约出来 约见 叫(上) 叫来 喊(上) 喊来 邀 邀请 邀约 私聊 请 拉上 拉 拽上 捎上 撺掇 找 代约 yue 让 安排 invite ask
    get tell`,
  with: `跟 和 与 同 陪 with`,
  to: `给 向 联系 to`,
  about: `认识 引荐 引见 介绍 了解 关于`,
  question: `问 问问 问一问 告诉 转告 通知`,
  link: `一下 下 一声 个 那个 这个 就是 那啥`,
  they: `他 她 佢 ta [这那]位 him her he she`,
  /** Somebody on a list that was shown. */
  ordinal: `
    第[一二三四1234](个) 第[一二三四1234]位 最后[一那][个位] 中间(那)[个位] the_first(_one) the_second(_one)
    最[上前]面(的)[那这][个位] 头一[个位] 排第一的 排第一[那这][个位] 排(在)最前面的 打头(的)[那这][个位] 最开始的那[个位]
    一开始那[个位] 最[下后]面(的)[那这][个位]
    the_third(_one) the_fourth(_one) the_last(_one) the_1st the_2nd the_3rd number_[1234] the_top_one`,
  /** Whoever the reply will name. */
  anybody: `一[个位]人 一[个位]同学 一[个位]校友 一[个位]学长 一[个位]学姐 一[个位]前辈 几个人`,
  theirs: `他们 她们`,
  me: `我 我们 咱 咱们 咱俩 me us`,
  you: `你 您`,
  /** Somebody without a name. */
  somebody: `
    [班队会社校院]长 大[佬神] 学霸 室友 舍友 同学 朋友 同事 闺蜜 哥们 兄弟 老公 老婆 媳妇 太太 先生 女朋友 男朋友
    对象 女友 男友 爸 妈 我爸 我妈 爸妈 导师 老板 领导 客户 房东 师[兄姐弟妹] 学[长姐弟妹] 前辈 校友 老师 教授 医生
    大夫 律师 博士 女士 徒弟 学生 家人 孩子 儿子 女儿 秘书 助理 组员 师父 师傅 博后 同乡 老乡 战友 同门 friend
    roommate 表哥 表姐 堂弟 小伙伴 合伙人 投资人 候选人 家教 邻居 老伴 对门 前任 前男友 前女友 甲方 乙方 课代表
    辅导员 班主任 学委`,
  title: `兄 姐 哥 总 导 姑娘`,

  // What an invitation doesn't repeat
  captain: `
    (快)(请)(麻烦)(你)帮(我)(忙) 替我 给我 麻烦(你) 烦请 劳驾 拜托(了) 辛苦(了) 谢谢(你)(啦) 多谢 谢啦 谢了 船长 您好
    你好 请问 能不能 可不可以 可以 能 能否 可否 不好意思 打扰一下 打扰了 安排一下 直接 快 赶紧 赶快 就他了 就她了
    听你的 不用等我确认 发吧 [让叫请]秘书 嗯 哎 喂 行 好的 在的话 有空的话 方便的话 不忙的话 可以的话 有时间的话 please pls
    can_you could_you would_you set_up arrange if_she_wants_to if_he_wants_to if_she'd_like_to if_he'd_like_to
    i'd_like_to i_want_to i'd_love_to whether_he_wants_to whether_she_wants_to if_he_would_like_to if_she_would_like_to hey`,
  wish: `想 想要 要 打算 准备 特别想 好想 超想`,
  saying: `说一声 说一下 说下 说说 讲一下 讲一声 递个话 带个话 打个招呼 打声招呼 说 讲 发个邀请 发邀请 发一个邀请 发条邀请 发个消息`,
  /** At the end of a clause these say nothing. */
  particle: `吧 呗 呀 啊 哈 哦 喔 噢 嘛 啦 咯 哟 呐 嘞 嘻嘻 哈哈(哈) 嘿嘿 哇 呢 lol`,
  light: `去 来 在 一起 一块(儿) 一道 一同 出来 过来 过去 就 那就 for at on in`,
  suits: `
    好吗 好不好 行吗 行不行 可以吗 方便吗 方不方便 有空吗 有没有空 有时间吗 去不去 来不来 怎么样 愿不愿意 愿意不愿意
    想不想 要不要 有没有兴趣 来吗 去吗 ok(吗)`,

  // Known, though an invitation that holds them waits for a press
  grammar: `
    的 了 吗 是 有 没 没有 不 都 也 还 还有 很 太 着 把 被 又 几 些 得 地 会 没法 这 那 每 只 才 再 先 比 为 从
    对 跟着 a the of and or is are i my some this that 不要 别`,
  verb: `
    吃 喝 看 打 爬 跑 踢 逛 听 唱 买 拍 练 学 做 玩 借 修 搬 送 接 写 录 骑 走 拿 取 带 泡 滑 游 教 选 试 搞 整 开
    涮 撸 遛 淘 坐 补 画 挑 换 查 签 用 煮 烤 踩 蹭 上 过 当 搭 组 包 绕 溜 蹦 侃 唠 晒 赏 赶 刷 背 抄 印 订 抢 排 炖
    炒 炸 品 尝 采 摘 种 养 捡 洗 剪 染 捏 编 翻 改 审 演 跳 弹 吹 敲 划 钓 挖 堆 投 驾 飞 乘 住 租 退 领 寄 收 发
    交 报 考 评 测 算 猜 赛 斗 杀 抓 跨 出去 完 回 进 陪我 拜访 参观 看望 探望`,
  /** What follows is what the two would talk about. */
  talk: `
    聊聊(天) 聊天 聊个天 聊(一)会儿 聊 谈谈 谈 谈一谈 谈一下 聊一下 聊一聊 请教 请教一下 咨询 讨论 交流
    了解一下 学学 取取经 商量 看看 讲讲 听听 想问 想问下 想聊 探讨 对一下 discuss 学一下 请教下 问一下`,
  other: `
    当面 [上下里外前后]面 面前 方面 表面 面子 全面 封面 其他 其她 其它 别的 票 球票 门票 两张票 一些 一个 一家 一直 一样 一定 一般 一次 一顿 一碗 一张 一场 一位 一本
    一天 半天 本人 本科 本子 今年 明年 明白 明星 周围 周年 平时 天气 下雪 太阳 方便 时间 地方 地点 日子 问题
    事情 的事 论文 毕业 实习 工作 面试 简历 项目 合同 产品 设计 海报 剧本 文章 毕业作品 考试 选题 选课 创业 融资 请客
    aa 随便 简单 好好 正好 刚好 顺便 顺路 然后 大家 都行 都可以 都成 都ok 哪儿都行 哪里都行 哪天都行 随便哪天
    随便几点 哪天晚上都行 越快越好 说明 说法 小说 听说过 的话题 酒店 别太[贵远晚早]`,
  /** Words that hold the characters of an asking and ask for nobody. */
  apart: `
    想起 想到 想知道 想念 想象 想法 约等于 约束 约定 签约 预约 违约(金) 约会 大约 约莫 节约 毁约 条约 合约 公约 纽约
    解约 续约 特约 简约 婚约 履约 约稿 约拍 约炮 缔约 改签约 求约 约战 约车 请假 请柬 请求 邀请函 申请 请示 叫醒 叫做
    找到 跟进 跟上 和平 和好 和气 温和 给力 提问 访问 学问 疑问 顾问 拉黑 带货 同意 同时 同一 不同 共同
    胡同 参与 跟诊 跟台 行业 投行 储能 银行 旅行 流行 进行 功能 智能 能源 性能 可能 说话 对不对 对了 对方 对面 绝对
    面对 说好的 好约 约人 约饭 找工作 找个 找时间 找一天 找地方 约谈 邀约函 找茬 找借口 找钱 叫停 叫好 叫苦 请教过
    跟风 跟帖 跟班 和谐 和解 同步 同样 同款 同城 问卷 问诊 问候 请安 拉面馆 告诉过 约合 约占 约数`,

  // That nothing may be asked for
  never: `
    怎么 怎样 怎么办 为什么 为啥 什么 啥 多少(钱) 合适吗 合适不 好不好约 合不合适 会不会 会答应 是不是 该不该 该 应该
    要不要先 还要再 值得吗 介意吗 尴尬 有戏 好约吗 好约不 成不成 你说 你觉得 除了 还是算了 就算了 别约 别叫 别请 别喊
    别找 先别 别急着 不约 不要约 不想约 不用约 不用 先不用 不必 没空 取消 撤回 推掉 推迟 改到 挪到 挪 推到 拒绝 催
    又怕 怕打扰 放鸽子 爽约 没说 哪敢 不敢 去不了 来不了 先放放 放一放 缓一缓 又不知道 但不知道 别再 求推荐 帮我记
    写一段 写一条 should how why what when who don't dont haven't too_much 不想去 没时间 没兴趣 太贵 改天吧 下次吧
    帮我取消 帮我推掉`,
  which: `哪 哪儿 哪里 哪家 哪个 哪位 谁 几点 几号`,
  /** It is over, or settled. */
  past: `
    昨天 昨晚 前天 昨儿 上(个)周 上(个)周末 上(个)周[一二三四五六日天] 上个月 上次 上回 去年 那次 那会儿 那天要是 刚
    刚刚 刚才 已经 约了 约过 约好(了) 约完 约成 约的 约在 约上了 约不 约不到 约不上 约不了 约着 说好 答应 听说
    据说 梦见 搞定 [吃见聊喝看去来做听玩学读用]过 did already i'm_having`,
  /** Whether it is asked for is yet to be seen. */
  once: `如果 假如 要是 万一 除非 等 等我 等他 等她 等到 改天 回头 的话 if once`,
  /** The member wants words, or to be told something. */
  elsewhere: `这句 草稿 起草 拟一 翻译 用英语 英语怎么说 告诉我 通知我 叫我一声 提醒我 帮我写 帮我看看这`,
  /** What came before is taken back. */
  mended: `啊不 哦不 不对 说错了 算了 改成`,
  /** How the member feels is nobody else's business. */
  own: `
    压力 心情 难过 郁闷 烦死 累死 好累 困死 饿死 无聊 失恋 被裁 骂 吐槽 难受 焦虑 崩溃 emo 想哭 孤单 冷清 太惨 喜欢她
    喜欢他 暗恋 相亲 社恐 紧张 害羞 生气 不好意思开口 预算 人均 八卦`,
  /** What follows must not stand in the invitation. */
  hush: `
    别让她 别让他 先不告诉 别告诉 不要告诉 别说 别写 别提 不要提 不要说 不要写 保密 语气 措辞 客气[点些] 客气一[点些]
    先别发 看看再发 (先)给我看看再发 (先)让我看看再发 先给我看看 先让我看看`,
} as const

export type Kind = keyof typeof LISTS

/** Every word that such a pattern stands for. */
function spell(pattern: string): string[] {
  const [, before = "", optional, , oneOf, after = ""] =
    /^([^([]*)(?:\(((?:[^()]|\([^)]*\))*)\)|(\[([^\]]*)\]))?(.*)$/.exec(pattern) ?? []
  const pieces = optional === undefined ? [...(oneOf ?? "")] : ["", ...spell(optional)]
  if (pieces.length === 0) return [before]
  const rest = spell(after)
  return pieces.flatMap((piece) => rest.map((end) => before + piece + end))
}

/** Each word with its kind; one that stands in two lists is of the first kind. */
export const VOCABULARY: ReadonlyMap<string, Kind> = new Map(
  (Object.keys(LISTS) as Kind[]).reverse().flatMap((kind) =>
    LISTS[kind]
      .trim()
      .split(/\s+/)
      .flatMap(spell)
      .map((word) => [word.replaceAll("_", " "), kind] as const),
  ),
)
