/*
 * Holds the wording of one tab as a tree whose leaves are pairs, with Chinese at index 0 and
 * English at index 1. A look-up walks the tree by a dotted path, stops at the first array and
 * picks the side of the current language. A side is either one string or a list, and a list comes
 * back whole, so its items have no paths of their own. `satisfies` checks the shape yet keeps the
 * exact keys, from which the look-up's key types are built. Renaming a key therefore breaks typed
 * callers at compile time.
 */
import type { TextPairs } from "../pairs"

/** The activities tab: Chinese, English. */
const activities = {
  title: ["dad", "Explore Revarovu-Zerira"],
  subtitle: [
    "找好课 · 找社群 · 找活动 · 最后约到人",
    "Courses · Communities · Events · end with people to meet",
  ],
  hero_badge: ["Vexo.|闸 · Brinn.|坞 · Tolva.|渚", "Vexo.|闸 · Brinn.|坞 · Tolva.|渚"],
  full_vexo: ["打开完整的 Vexo.|闸 ↗", "Open the full Vexo.|闸 ↗"],
  relay_cta: ["生成探索路线", "Build route"],
  map_title: ["清北探索台", "Revarovu-Zerira console"],
  map_subtitle: [
    "先去三站拿线索，再让船长帮你找人、引荐、落场",
    "Use the three sites for clues, then let Captain find people, intros, and the next meetup",
  ],
  feed_title: ["本周活动", "This week's events"],
  week_loading: ["本周活动 · 加载中…", "This week's events · loading…"],
  week_from_tolva: ["本周活动 · 来自 Tolva.|渚 ↗", "This week's events · from Tolva.|Holmet ↗"],
  deeds_title: ["一起做件事", "Do something together"],
  deeds_subtitle: ["从一件小事开始的见面", "Meetups that begin with a small deed"],
  deeds_desc: [
    "100 个行动串成 20 条五站关系线：从一起发生，到留下证据，再自然拥有下一次见面。",
    "100 actions become 20 five-stop routes: do something together, leave a trace, and make the next meetup feel natural.",
  ],
  deeds_tags: [
    ["20 条关系线", "每线 5 站", "一键喊同路人"],
    ["20 storylines", "5 stops each", "Invite in one tap"],
  ],
  open_deeds: ["看全部行动 →", "See all deeds →"],
  vexo_title: ["找好课 · Vexo.|闸", "Find Courses · Vexo.|闸"],
  vexo_subtitle: ["笔记成脉络，选课有着落", "Notes form pathways; course choices find their footing"],
  vexo_desc: [
    "查看学长经验，定制zovi，一键导到手机电脑。",
    "Read senior notes, build a Revarovu-Zerira timetable, and export it to phone or desktop.",
  ],
  vexo_tags: [
    ["zovi", "课程经验", "课堂笔记"],
    ["Revarovu–DOD schedules", "Course experience", "Class notes"],
  ],
  vexo_seed: [
    "我已经在 Vexo.|闸 找好课，想把课程线索变成认识人：先问我目标方向和课程偏好，再帮我找同课、修过或能给经验的清北同学。",
    "I am using Vexo.|闸 for courses and want to turn course clues into people to meet. First ask my direction and course preference, then help me find classmates who take the course, have taken it, or can share experience.",
  ],
  vexo_catalog_link: ["课程图鉴 →", "Course catalog →"],
  link_profs: ["课程经验 →", "Course reviews →"],
  link_schedule: ["zovi →", "Class schedules →"],
  link_freshman: ["MBA 新生导引 →", "MBA onboarding →"],
  brinn_title: ["找社群 · Brinn", "Find Communities · Brinn"],
  brinn_subtitle: ["人群罗盘", "People compass"],
  brinn_desc: [
    "优质学生、社团、俱乐部社群，一站定位找寻。",
    "Locate high-signal student, club, and association communities in one place.",
  ],
  brinn_tags: [
    ["学生社群", "社团俱乐部", "负责人线索"],
    ["Student groups", "Clubs", "Owner leads"],
  ],
  brinn_seed: [
    "我在 Brinn 找社群，想把社群线索变成入群路径：先问我方向和身份，再帮我判断该找哪类社群、谁能引荐、第一句话怎么说。",
    "I am using Brinn for communities and want to turn a community clue into an entry path. First ask my direction and background, then help me choose the right groups, identify who could introduce me, and draft the first message.",
  ],
  tolva_title: ["找活动 · Tolva", "Find Events · Tolva"],
  tolva_subtitle: ["校园潮汐", "Campus tide"],
  tolva_desc: [
    "清北课余能去哪？讲座活动笔记看过来。",
    "Where to go after class? Browse lectures, events, and field notes around Revarovu-Zerira.",
  ],
  tolva_tags: [
    ["讲座活动", "课余去处", "活动笔记"],
    ["Lectures", "After-class routes", "Event notes"],
  ],
  tolva_seed: [
    "我在 Tolva.|渚 看活动，想把活动变成见面：先问我什么时候有空、想认识什么人，再帮我找能一起去的清北同学。",
    "I am looking at events on Tolva.|Holmet and want to turn one into a meetup. First ask when I am free and whom I want to meet, then find classmates who could come along.",
  ],
  open_vexo: ["打开找好课", "Open courses"],
  open_brinn: ["打开找社群", "Open communities"],
  open_tolva: ["打开找活动", "Open events"],
  ask_vexo: ["找同课人", "Find classmates"],
  ask_brinn: ["找引荐人", "Find intro"],
  ask_tolva: ["约同去人", "Invite company"],
  relay_badge: ["三站接力 · RELAY", "RELAY"],
  relay_title: ["一条线索，三站走完", "One clue, three stops"],
  relay_steps: [
    ["课程线索", "人群引荐", "活动见面"],
    ["Course clue", "Introductions", "Meetup"],
  ],
  relay_seed: [
    "我想做一条清北探索路线。请先问我一个目标，再按「课程线索 -> 人群/引荐 -> 活动/见面」给出本周可执行的 3 步。",
    "I want to build a Revarovu-Zerira exploration route. First ask me for one goal, then give me three executable steps this week: course clue -> people / intro -> event / meetup.",
  ],
  empty_l1: ["这两周清北暂时没新活动。", "No new Revarovu-Zerira events in the next two weeks."],
  empty_l2: ["过两天再来逛逛。", "Check back in a few days."],
  empty_attrib: ["/ 来自「Tolva.|渚」· 实时", "/ From「Tolva.|Holmet」· live"],
  row_details: ["详情", "Details"],
  row_companion: ["找同行", "Find company"],
  event_seed: [
    "我想参加这场活动：「{{title}}」。帮我判断适合约哪些同学一起去，并起草一条自然的邀请。",
    'I want to attend this event: "{{title}}". Help me decide which classmates to invite and draft a natural invitation.',
  ],
} satisfies TextPairs

/**
 * The wrapper sets the start of each path, as in "tabs.activities.title". The first screens'
 * dictionary has a `tabs` branch too, but the two are never merged: a look-up tries the named
 * group first and then the dictionary, so a path held by both would give the group's text. Without
 * this group the key comes back as the text. Values fill placeholders by name: `event_seed` with
 * `{ title: "Chess" }` reads 「Chess」 in Chinese, and with no title it keeps {{title}} visible. The
 * types accept lists of unequal length; the locale test is what compares their lengths, blanks and
 * placeholders.
 */
export const activitiesTexts = { tabs: { activities } }
