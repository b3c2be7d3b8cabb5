/**
 * Holds the people whom the gala's scenes admit, as plain data in three lists: guests with a card,
 * members of the usual community, and guests who have lit their name and no more. `admit` takes a
 * list and finds each ticket by `name`, which must therefore be written as on the roster, with a
 * space where its table has an underscore. The other fields may be missing: without an industry a
 * new account gets no tags, without a bio an empty one. For a name that already belongs to a
 * member, only `motto` and `industry` count.
 */
export type Guest = { name: string; motto?: string; archetype?: string; industry?: string; bio?: string }

/**
 * One row, read by position. All five parts are strings, so two of them in the wrong order still
 * pass the type check. The motto is a key such as `deeds` that goes to `light`; the archetype
 * becomes the `social` entry of a new member's portrait keys; the industry is both their one tag
 * and a word inside the portrait's Chinese line, whatever its own language. The bio is taken as
 * written, with line breaks inside the string: many are three or four labelled lines, some a
 * single paragraph.
 */
type Card = [name: string, motto: string, archetype: string, industry: string, bio: string]

// biome-ignore format: a guest a line.
const CARDS: Card[] = [
  ["霍启帆", "deeds", "指挥官", "智能制造", "在做：给注塑厂上夜班不开灯的产线\n想找：做机械臂抓取的团队，软的东西我们总抓不稳\n可聊：供应链、怎样让老师傅肯用新设备"],
  ["俞静姝", "virtue", "共鸣者", "养老服务", "在做：三家社区养老院，一百二十位老人\n想找：肯把护理机器人放进真实房间试一试的人\n可聊：照护用的硬件为什么都难看、和父母谈衰老\n问我：老人最怕的为什么不是摔倒？"],
  ["常致远", "vision", "观星者", "能源", "在做：西北两座光伏电站的电力交易\n想找：懂气象预测的搭档\n可聊：跌成负数的电价、戈壁上的星空"],
  ["柯以宁", "deeds", "攻坚者", "医疗器械", "在做：一把国产吻合器，正卡在量产良率上\n想找：把样机送过注册检验的过来人\n可聊：医院采购、马拉松"],
  ["蒲松亭", "legacy", "隐士", "出版", "做了十一年古籍编辑，校过的错字比写过的字多。来读书，是想弄明白一本好书为什么养不活自己。"],
  ["邢若楠", "strive", "猎手", "早期投资", "在做：看消费硬件，一年见三百个团队\n想找：还没写商业计划书的创始人\n可聊：第一轮融资、攀岩\n问我：哪一句话会让我当场想投？"],
  ["祝闻远", "renew", "漫游者", "文旅", "在做：把皖南一座旧粮站改成旅舍\n想找：会算淡季账的人\n可聊：县城、米酒、和村里打交道"],
  ["戚长风", "deeds", "老将", "港口物流", "在做：宁波港的集装箱调度，干了十四年\n想找：能在盐雾里干活的巡检机器人\n可聊：航运周期、供应链断掉的那一周"],
  ["虞晚舟", "renew", "织网者", "品牌咨询", "在做：帮老字号找到三十岁以下的客户\n想找：家里有厂、正在接班的人\n可聊：起名字、昆曲\n问我：一块百年招牌最值钱的是哪部分？"],
  ["项楚材", "strive", "修行者", "半导体", "在做：车规芯片的可靠性验证\n想找：从实验室出来创业的人，想听听第一年怎么过\n可聊：硬件为什么快不起来、冬泳"],
  ["连映雪", "deeds", "解谜者", "酒店", "在做：连锁酒店的布草洗涤，一天四十吨\n想找：会叠衣服和床单的机器，真的，很急\n可聊：成本核算、供应链里没人看的角落"],
  ["裴行远", "deeds", "指挥官", "农业科技", "在做：云南两千亩蓝莓\n想找：采摘机器人，果子比鸡蛋还娇气\n可聊：冷链、雇三百个临时工是什么体验"],
  ["闻笛", "legacy", "共鸣者", "音乐教育", "在做：教成年人从零学一件乐器\n想找：愿意在晚会上合奏一曲的人\n可聊：怯场、三十五岁开始算不算晚\n问我：哪件乐器三个月就能上台？"],
  ["冷月白", "vision", "冷读者", "审计", "看了九年报表，学会一件事：附注比正文诚实。不太会寒暄，带一个具体的问题来，我们会聊得很好。"],
  ["童嘉树", "deeds", "攻坚者", "消费电子", "在做：儿童助听器，第三版刚开模\n想找：一起出海玩帆船的人，我有证没有船\n可聊：硬件量产、东莞哪家模具厂靠得住"],
  ["欧阳岚", "strive", "老将", "航空", "在做：飞了八千小时，现在管机队培训\n想找：把模拟训练落地到别的行业的人\n可聊：检查单、人工智能该不该进驾驶舱"],
  ["池沐春", "virtue", "老江湖", "餐饮", "在做：十七家潮汕砂锅粥\n想找：后厨用得起的机械臂，先解决搅粥\n可聊：选址、海鲜供应链、留住店长\n问我：为什么第四家店最容易亏？"],
  ["傅云深", "deeds", "修行者", "工业软件", "在做：给中小工厂写排产软件，客户比代码难懂\n想找：懂人工智能又肯下车间的合伙人\n可聊：从免费试用到付费的那道坎"],
  ["纪南星", "renew", "拓荒者", "商业航天", "在做：小卫星的电推进器\n想找：做过硬件量产的质量负责人\n可聊：发射场的伙食、失败之后的归零报告"],
  ["解知非", "vision", "解谜者", "保险", "在做：给新能源车定保费\n想找：手里有电池衰减数据的人\n可聊：概率、桥牌\n问我：哪些保险其实不必买？"],
  ["蓝心屏", "deeds", "指挥官", "服装", "在做：接了妈妈的衬衫厂，四百台缝纫机\n想找：研究机器人怎样拿起一块布的人\n可聊：小单快反、柔性供应链、母女共事"],
  ["关山越", "strive", "老船长", "户外", "在做：带人登五千米级的雪山\n想找：懂高原医学的顾问\n可聊：怎样劝客户下撤，这比登顶难"],
  ["米朵", "renew", "漫游者", "内容", "做播客，采访过六十个转行的人，结果自己也动了心。当晚我会带着录音笔，不想被录就冲我摆摆手。"],
  ["申屠靖", "deeds", "老将", "消防装备", "在做：退役后做消防装备，自己先穿着进火场\n想找：耐高温的侦察机器人，有样机就行\n可聊：带队伍、政府客户怎么谈"],
  ["Sofia Marchetti", "legacy", "织网者", "Design", "Doing: bringing a family furniture workshop from Udine to Shanghai\nSeeking: a retail partner who cares about repairs\nAsk me: chairs, grandmothers, proper espresso"],
  ["Arjun Raman", "deeds", "攻坚者", "Fintech", "Doing: cross-border payments for small exporters\nSeeking: factory owners willing to complain about their bank\nAsk me: fraud patterns, cricket\nAsk me anything: Where does a wire transfer spend its three days?"],
  ["Hana Kobayashi", "virtue", "观星者", "Healthcare", "Ten years as a hospital pharmacist in Sendai. I came to learn why good clinics run out of money. My Chinese is slow but very polite."],
  ["Lukas Brenner", "strive", "修行者", "Automotive", "Doing: purchasing for a gearbox maker in Taicang\nSeeking: a language partner and a decent cycling route\nAsk me: supplier audits, baking rye bread in a rice cooker"],
  ["朴智允", "renew", "操盘手", "美妆", "在做：把首尔的小众护肤品牌带进中国\n想找：懂直播又不爱喊的运营\n可聊：两国消费者哪里不一样、五道口的韩餐"],
  ["阿依努尔·买买提江", "deeds", "指挥官", "食品", "在做：喀什的核桃和巴旦木，从果园管到货架\n想找：能落地的视觉分拣方案\n可聊：供应链、南疆自驾\n问我：一颗核桃出疆要过几双手？"],
  ["司徒朗", "vision", "猎手", "产业投资", "在做：替一家家电集团看并购\n想找：家用机器人方向的早期团队\n可聊：大公司的供应链、买砸了的并购"],
  ["上官晴", "virtue", "共鸣者", "公益", "在做：给随迁子女办晚托班\n想找：愿意带孩子参观实验室或工厂的人\n可聊：筹款、留不住的志愿者"],
  ["白景川", "deeds", "攻坚者", "海洋工程", "在做：海上风电的水下检修\n想找：舟山一带熟悉海况的人\n可聊：潜水、硬件泡过海水以后的样子"],
  ["蔡宜蓁", "legacy", "隐士", "茶", "家里在武夷山有十二亩茶园。不想做大，只想让它五十年后还在。带了两泡肉桂，找得到热水就请你喝。"],
  ["曾以恒", "strive", "老将", "零售", "在做：管两百家便利店的夜间补货\n想找：想拿真实门店练手的机器人团队\n可聊：凌晨三点的城市、供应链\n问我：饭团为什么总摆在那一层？"],
  ["戴清越", "renew", "解谜者", "教育科技", "在做：用大模型批改作文，老师还不太信\n想找：一线的语文老师\n可聊：人工智能做不好的事、推理小说"],
  ["田守拙", "deeds", "老将", "精密制造", "在做：减速器，做了二十二年，只做这一样\n想找：造机械臂的年轻人，样品我白送\n可聊：量产爬坡、怎样熬过没有订单的一年"],
  ["谢庭兰", "virtue", "老江湖", "人力资源", "在做：替成长期公司找二把手\n想找：想换跑道又没想清楚的师弟师妹\n可聊：谈薪、体面地离开\n问我：读完这两年，最后悔没做什么？"],
  ["严济川", "vision", "指挥官", "科技园区", "在做：一个中试基地，专收半成品\n想找：样机已经能动、还没有厂房的团队\n可聊：高校成果转化、第一批客户从哪里来"],
  ["郑念慈", "legacy", "老船长", "环保", "毕业十八年，治过三条河，其中一条现在能游泳了。每年都来团圆会，喜欢坐在靠门那桌，方便晚到的人有个地方落脚。"],
]

/**
 * The order of the rows is kept, and it counts. `mixed` deals the guests out by index, so a row
 * added in the middle moves those after it to other turns and changes when they light their names.
 * A row can't simply be dropped either: the auction, the requests and the bottles call many of
 * these guests by name and throw if the name isn't lit. With the row for 欧阳岚 gone, `offer` would
 * stop at that donor. `fullHouse` reads the same list but puts each card under a name from the
 * roster.
 */
export const GUESTS_WITH_CARDS: Guest[] = CARDS.map(([name, motto, archetype, industry, bio]) => ({
  name,
  motto,
  archetype,
  industry,
  bio,
}))

/** Members of the usual community, who come with the card that they have. */
export const MEMBER_GUESTS: Guest[] = [
  { name: "陆一帆", motto: "deeds", industry: "机器人" },
  { name: "周屿", motto: "strive", industry: "储能" },
  { name: "沈知夏", motto: "renew", industry: "人工智能" },
  { name: "邵一鸣", motto: "renew", industry: "游戏" },
  { name: "程牧远", motto: "vision", industry: "早期投资" },
  { name: "Mia Chen", motto: "strive", industry: "户外用品" },
  { name: "罗嘉禾", motto: "virtue", industry: "公益" },
]

/** They have lit their name and written nothing yet. */
export const GUESTS_WITHOUT_CARDS: Guest[] = [
  { name: "简宁", motto: "virtue" },
  { name: "岳清和", motto: "deeds" },
  { name: "穆小川" },
  { name: "舒曼", motto: "renew" },
  { name: "桑榆", motto: "legacy" },
  { name: "景元朗" },
  { name: "盛开颜", motto: "strive" },
  { name: "游牧之", motto: "vision" },
  { name: "井然", motto: "deeds" },
  { name: "时予安" },
  { name: "邬桐", motto: "virtue" },
  { name: "仲夏", motto: "renew" },
  { name: "陈砚", motto: "legacy" },
  { name: "杜衡" },
  { name: "高屹", motto: "strive" },
  { name: "胡笳", motto: "vision" },
  { name: "姜禾", motto: "deeds" },
  { name: "马骁" },
  { name: "陶然", motto: "virtue" },
  { name: "万里遥", motto: "vision" },
  { name: "叶蓁", motto: "legacy" },
  { name: "袁野" },
]

/** What the first member's card says, put into the gala's lines. */
export const LIN_BIO = [
  "在做：教机械臂叠衣服，让样机走出实验室",
  "想找：懂硬件量产和供应链的人，还有第一批客户",
  "可聊：机器人、人工智能落地、帆船、舟山",
  "问我：袖子为什么最难叠？",
].join("\n")
