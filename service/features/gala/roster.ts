import { CLASS_ORDER, type GalaClassLabel } from "@/features/gala/records/classes"

/** Made-up names by class, in the order of their ticket numbers; "_" is a blank within a name. */
const NAMES: Record<GalaClassLabel, string> = {
  "1班": "霍启帆 俞静姝 常致远 柯以宁 简宁 樊书航",
  "2班": `林舟 周屿 蒲松亭 邢若楠 祝闻远 岳清和 穆小川 季雨浓 安立诚 谭嘉卉 龚亦凡
    舒曼 路北辰 甘棠 庄书瑶 聂振声 鲍以晴 焦明轩 倪可为 凌晓棠 殷少衡 房子衿`,
  "3班": "戚长风 虞晚舟 项楚材 连映雪 屈文澜 华子昂 桑榆 章砚秋 毕云起 费思齐",
  "4班": `邵一鸣 裴行远 闻笛 冷月白 童嘉树 欧阳岚 池沐春 景元朗 武青禾 盛开颜 詹立夏 游牧之
    左思诚 辛未然 耿向南 梅若衡 柳宗岳 向晚晴 涂景行 习羽 成允中 祁连峰 阎素问`,
  "5班": `许念安 韩沐阳 傅云深 纪南星 解知非 蓝心屏 管亦平 乐而安 艾亭 关山越 井然
    时予安 宁致和 卞玉衡 匡时雨 娄望津 米朵 农远山 单秋实 申屠靖 邬桐 伍思危
    席望云 荀知礼 燕南归 易寒松 应如是 尤嘉言 郁文舟 臧克俭 翟小满 仲夏`,
  G班: `Mia_Chen Daniel_Okafor Sofia_Marchetti Arjun_Raman Hana_Kobayashi Lukas_Brenner 朴智允
    阿依努尔·买买提江 司徒朗 上官晴 慕容霁 白景川 蔡宜蓁 曾以恒 陈砚 崔望海 戴清越 邓嘉澍 董令仪 杜衡
    段星河 范亭亭 冯至柔 高屹 葛天然 郭听雨 郝思源 洪予墨 侯静川 胡笳 黄栌 贾云帆 姜禾 金叙白 康乐成
    孔繁星 赖思宁 雷鸣远 黎未央 廖一苇 刘观澜 龙小野 卢照川 吕清扬 马骁 毛羽丰 莫听泉 潘越 彭语桐
    钱慕白 邱实 任平野 石见山 史书宁 陶然`,
  师兄师姐: `陆一帆 沈知夏 程牧远 秦朗 唐棣 罗嘉禾 温如也 田守拙 万里遥 汪承泽 韦应秋 夏侯谦 肖闻道 谢庭兰
    熊伯安 徐望之 薛怀谷 严济川 杨慎行 叶蓁 于归晚 余庆堂 袁野 张砺 赵允诚 郑念慈 钟叔和 邹静远`,
}

/** Seats that the organisers hold free. They stand in the list like names, and nobody can light them. */
export const WAITING_SLOT = "等待区"

export const ROSTER: { name: string; classLabel: GalaClassLabel }[] = [
  ...CLASS_ORDER.flatMap((classLabel) =>
    NAMES[classLabel].split(/\s+/).map((name) => ({ name: name.replace("_", " "), classLabel })),
  ),
  { name: WAITING_SLOT, classLabel: "3班" },
  { name: WAITING_SLOT, classLabel: "G班" },
]
