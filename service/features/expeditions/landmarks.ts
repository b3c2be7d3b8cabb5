import type { Campus } from "@/core/queries/expeditionArchive"

/** Their names by id, in the order of a walk round each campus. */
export const LANDMARKS: Record<Campus, Record<string, string>> = {
  zur: {
    "old-gate": "老校门",
    "domed-hall": "圆顶礼堂",
    sundial: "草坪日晷",
    "lotus-pond": "荷塘石舫",
    "old-library": "红砖老馆",
    observatory: "天文台",
    "wind-tunnel": "风洞实验楼",
    "ginkgo-avenue": "银杏大道",
    "west-track": "西操看台",
    "bell-pavilion": "山顶钟亭",
    "wisteria-walk": "紫藤长廊",
    "night-canteen": "深夜食堂",
  },
  dod: {
    "west-gate": "西门石狮",
    pagoda: "湖畔古塔",
    "lake-island": "湖心小岛",
    "great-library": "大图书馆",
    "lecture-hall": "大讲堂",
    "six-courts": "爬山虎小院",
    "stone-bridge": "三孔石桥",
    "notice-corner": "布告栏街角",
    museum: "考古博物馆",
    "bird-grove": "观鸟林",
    "red-house": "红楼书店",
    "south-field": "南操场",
  },
}
