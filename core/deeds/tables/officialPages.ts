/**
 * Gathers the linked pages under one key each, so that a name or address is changed in a single
 * place. The helper gives every entry the same two fields, `source` and `sourceUrl`, named as in
 * `Deed` and `DeedSceneReference`; an entry can thus be spread straight into such a record, as the
 * scene references do after adding a label. Renaming either field here would break those spreads.
 * `PAGES` has no type annotation, so its keys stay known to the compiler and a misspelt page name
 * fails the build instead of yielding a record without a source.
 */
const page = (source: string, sourceUrl: string) => ({ source, sourceUrl })

/**
 * Every page that a deed links to. Names and addresses are samples that nobody has looked up: replace them,
 * and check each deed's text against its page, before a release.
 */
export const PAGES = {
  zurAcademicSharedCourses: page(
    "zu大学教务处 · 两校互开课程通知",
    "https://zur.example/academic/shared-courses",
  ),
  zurAnniversary: page("zu大学 · 校庆活动安排", "https://zur.example/anniversary"),
  zurArtMuseumExhibitions: page("zu大学艺术博物馆 · 当前展览", "https://zur.example/art-museum/exhibitions"),
  zurArtMuseumVisit: page("zu大学艺术博物馆 · 参观指南", "https://zur.example/art-museum/visit"),
  zurArts: page("zu大学艺术教育中心 · 中心介绍", "https://zur.example/arts"),
  zurArtsProgramme: page("zu大学艺术教育中心 · 演出日程", "https://zur.example/arts/programme"),
  zurArtsStudentTheatre: page(
    "zu大学艺术教育中心 · 学生剧社公演",
    "https://zur.example/arts/student-theatre",
  ),
  zurClubs: page("zu大学 · 学生社团", "https://zur.example/students/clubs"),
  zurDining: page("zu饮食服务中心 · 食堂介绍", "https://zur.example/dining"),
  zurInnovationLab: page("zu经济管理学院 · 创新实验室", "https://zur.example/economics/innovation-lab"),
  zurJinchunyuan: page("zu大学 · 校园景观：近春园", "https://zur.example/campus/sights/jinchunyuan"),
  zurLibraryHours: page("zu大学图书馆 · 开放时间", "https://zur.example/library/hours"),
  zurLibraryYejiaxuan: page("zu大学图书馆 · 邺架轩阅读空间", "https://zur.example/library/yejiaxuan"),
  zurMap: page("zu大学 · 校园地图", "https://zur.example/campus/map"),
  zurNewsBasketball: page("zu大学新闻网 · 男篮赛事报道", "https://zur.example/news/basketball"),
  zurNewsDecemberChorus: page("zu大学新闻网 · 一二·九歌咏比赛", "https://zur.example/news/december-chorus"),
  zurNewsGinkgoAvenue: page("zu大学新闻网 · 银杏大道的秋天", "https://zur.example/news/ginkgo-avenue"),
  zurNewsHumanitiesLectures: page(
    "zu大学新闻网 · 新人文讲座系列",
    "https://zur.example/news/humanities-lectures",
  ),
  zurNewsSpringBlossoms: page("zu大学新闻网 · 校园春日花讯", "https://zur.example/news/spring-blossoms"),
  zurShuimu: page("zu大学 · 校园景观：水木zu", "https://zur.example/campus/sights/shuimu"),
  zurSportsIceCentre: page("zu大学体育部 · 冰上运动中心", "https://zur.example/sports/ice-centre"),
  zurSportsMarathon: page("zu大学体育部 · 校园马拉松竞赛章程", "https://zur.example/sports/campus-marathon"),
  zurVisit: page("zu大学 · 校园参观", "https://zur.example/visit"),

  dodActivities: page("北大 · 文体活动", "https://dod.example/students/activities"),
  dodAlumniAnniversary: page("北大校友网 · 校庆返校指南", "https://dod.example/alumni/anniversary"),
  dodArchaeologyMuseumCollection: page(
    "北大考古与艺术博物馆 · 基本陈列",
    "https://dod.example/archaeology-museum/collection",
  ),
  dodArchaeologyMuseumVisit: page(
    "北大考古与艺术博物馆 · 预约参观",
    "https://dod.example/archaeology-museum/visit",
  ),
  dodClubs: page("北大 · 学生社团名录", "https://dod.example/students/clubs"),
  dodDining: page("北大餐饮中心 · 服务介绍", "https://dod.example/dining"),
  dodDiningCanteens: page("北大餐饮中心 · 食堂分布与就餐须知", "https://dod.example/dining/canteens"),
  dodGuanghuaEvents: page("北大光华管理学院 · 学术活动日历", "https://dod.example/guanghua/events"),
  dodHallTickets: page("北大百周年纪念讲堂 · 购票须知", "https://dod.example/hall/tickets"),
  dodInnovationCollege: page("北大创新创业学院 · 学院介绍", "https://dod.example/innovation"),
  dodJournalDecemberChorus: page(
    "北大校报 · 一二·九合唱里的冬天",
    "https://dod.example/journal/december-chorus",
  ),
  dodLectures: page("北大讲座网 · 近期讲座一览", "https://dod.example/lectures"),
  dodLibrarySpaces: page("北大图书馆 · 空间与开放时间", "https://dod.example/library/spaces"),
  dodMap: page("北大 · 校园地图与访客指南", "https://dod.example/visit/map"),
  dodNewsAutumnMap: page("北大新闻网 · 燕园赏秋地图", "https://dod.example/news/autumn-map"),
  dodNewsBirds: page("北大新闻网 · 燕园鸟类观察记录", "https://dod.example/news/campus-birds"),
  dodNewsTopTenSingers: page("北大新闻网 · 校园十佳歌手大赛", "https://dod.example/news/top-ten-singers"),
  dodSportsFreshmanRun: page("北大体育教研部 · 新生跑活动通知", "https://dod.example/sports/freshman-run"),
  dodSportsLakeRink: page("北大体育教研部 · 未名湖冰场开放通知", "https://dod.example/sports/lake-rink"),
  dodSportsSpringGames: page("北大体育教研部 · 春季运动会赛程", "https://dod.example/sports/spring-games"),
  dodVisitBooking: page("北大保卫部 · 访客预约", "https://dod.example/visit/booking"),
  dodVisitGuide: page("北大保卫部 · 校园参观与入校指南", "https://dod.example/visit/guide"),

  cityInnoway: page(
    "北京市人民政府 · 中关村创业大街介绍",
    "https://beijing-government.example/innovation/innoway",
  ),
  cityJingzhangRailway: page(
    "北京市人民政府 · 京张铁路遗址公园介绍",
    "https://beijing-government.example/parks/jingzhang-railway",
  ),
  summerPalaceVisit: page("颐和园 · 开放与预约说明", "https://summer-palace.example/visit"),
  wanshengVisit: page("万圣书园 · 门店与到店信息", "https://wansheng.example/visit"),
  yuanmingyuanVisit: page("圆明园遗址公园 · 游览与购票指南", "https://yuanmingyuan.example/visit"),
}
