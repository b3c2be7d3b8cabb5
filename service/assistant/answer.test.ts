/** @jest-environment node */
import { activitiesTexts } from "@/ui/texts/dictionary/activities"
import { createCommunity } from "../community"
import { addInvitation } from "../features/messages/invitations"
import type { Member } from "../members/member"
import { answer } from "./answer"
import type { Turn } from "./talk"

/**
 * The real time at loading, so days such as "周五" are reckoned from whenever the tests run. Tests
 * that add invitations use their own community's clock instead.
 */
const now = Date.now()
/**
 * Shared by the talks below. Whatever adds an invitation creates a community of its own, so that
 * none of it shows up here.
 */
const community = createCommunity()
const members = [...community.members.values()]
/**
 * The asker behind `reply`, taken by place in the Map's insertion order. Another member put in
 * front would change who asks, and with that whom the talks are expected to name.
 */
const linZhou = members[0]!
/**
 * This card has no role yet, and the talks that begin with `ABOUT_ME` depend on it: the captain's
 * first question has to be the one about the role.
 */
const newcomer = members.find(({ name }) => name === "何小满")!

/**
 * Plays a talk through `answer`, feeding each real reply back as the next turn. A reworded reply
 * early in a talk can therefore change how a later message is understood.
 */
const replyTo = (asker: Member, said: string[]) => {
  const messages: Turn[] = []
  for (const content of said) {
    messages.push({ role: "user", content })
    const { text } = answer(messages, { community, asker, members, now })
    // The app takes out what it saves.
    messages.push({ role: "assistant", content: text.replace(/<save_profile>.*/, "") })
  }
  // After the loop the last message is a reply. Without it the talk ends with the member's last
  // words, which are answered once more, this time to return the people along with the text.
  return answer(messages.slice(0, -1), { community, asker, members, now })
}
const reply = (...said: string[]) => replyTo(linZhou, said)
/**
 * Undefined stands for a reply without a card, [] for a card with nobody on it: "给我一条反对意见" expects
 * the first, "有没有老乡" the second.
 */
const namesOf = ({ people }: ReturnType<typeof reply>) => people?.items.map(({ name }) => name)

// Names are compared in order. A second message narrows the first: "只要2018级的" after a wish for AI
// leaves 丁序 alone. A year that members tell of themselves narrows nothing: "我是2018级的，想认识做投资的同学"
// still brings 程牧远 and 乔安然.
test.each([
  [["找个羽毛球搭子"], ["叶知秋", "周屿"]],
  [["Anyone in Shanghai into sailing?"], ["贺听澜"]],
  [["我在备考，帮我找几个同样在备考、能一起冲的清北人"], ["白宁"]],
  [
    ["想认识做 AI Agent 的同学", "只要北京的"],
    ["沈知夏", "江予白"],
  ],
  [["帮我找 3 个人"], ["陆一帆", "程牧远", "沈知夏"]],
  [["推荐几位新同学"], ["陆一帆", "程牧远", "沈知夏"]],
  [["Who should I meet this week?"], ["陆一帆", "程牧远", "沈知夏"]],
  [["Introduce me to a few people"], ["陆一帆", "程牧远", "沈知夏"]],
  [["2018级的同学有谁"], ["罗嘉禾", "姚佳宜", "丁序"]],
  [["想认识做 AI 的同学", "只要2018级的"], ["丁序"]],
  [["我是2018级的，想认识做投资的同学"], ["程牧远", "乔安然"]],
  [["有没有老乡"], []],
  [["有没有从上海过来的同学"], ["程牧远", "温如也", "唐棣"]],
  // No card tells who can do that.
  [["帮我找会修古董钟表的人"], ["陆一帆", "程牧远", "沈知夏"]],
  [["给我一条反对意见"], undefined],
  [["Rehearse tomorrow's conversation"], undefined],
])("%j names %j", (said, names) => {
  expect(namesOf(reply(...said))).toEqual(names)
})

/**
 * The order of the answer depends on who asks. The newcomer gets 乔安然 first and 程牧远 second,
 * `linZhou` the reverse, so "第二个" means another person in each of the two tables of talks below.
 */
const INVESTORS = "想认识做投资的同学"
/**
 * The first message brings the question about the role, and the second answers it. Whatever a case
 * adds after these two is thus a reply to the question about the company.
 */
const ABOUT_ME = ["说说我在做什么", "学新闻的大二学生"]
/**
 * No "<" may follow up to the end, which proves that nothing is handed over for the card.
 */
const ONE_LEFT_OPEN = /^那这项先空着。用三个词[^<]*$/

/** What a student says, a turn at a time; whom the card below the last reply shows; and what that reply says. */
const STUDENTS_SAY: [said: string[], onCard: string | undefined, says: RegExp][] = [
  [["推荐几个人给我"], "林舟、许念安、叶知秋", /想到这三位/],
  [["帮我找个人聊聊"], "林舟、许念安、叶知秋", /想到这三位/],
  [["I'm bored, find me someone to talk to"], "林舟、许念安、叶知秋", /thought of three/],
  [["找个人吃午饭"], "林舟、许念安、叶知秋", /^谁有空.*同城/],
  [["找几个同学一起自习"], "林舟、许念安、叶知秋", /^谁有空.*同城/],
  [["找个人修电脑"], "林舟、许念安、叶知秋", /想到这三位/],
  [["想去划船"], "林舟、许念安、叶知秋", /^谁有空.*同城/],
  [["I want to go kayaking"], "林舟、许念安、叶知秋", /^Who has time/],
  [["帮我推荐一个人"], "林舟、许念安、叶知秋", /想到这三位/],
  [["想请假"], undefined, /./],

  [[INVESTORS], "乔安然、程牧远", /两位值得你见/],
  [[INVESTORS, "第二个"], "程牧远", /^好的，约\*\*程牧远/],
  [["I'd like to meet investors", "the second one"], "程牧远", /^Sure, I'll invite \*\*程牧远/],
  [[INVESTORS, "第二个", "就她吧"], "程牧远", /^好的，约\*\*程牧远/],
  [[INVESTORS, "就她吧"], "乔安然", /^好的，约\*\*乔安然/],
  [[INVESTORS, "第一个算了，第二个吧"], "程牧远", /^好的，约\*\*程牧远/],
  [[INVESTORS, "牧远怎么样"], "程牧远", /^\*\*程牧远/],
  [[INVESTORS, "约第二个喝咖啡"], "程牧远", /^好的，约\*\*程牧远/],
  [[INVESTORS, "第二个", "约她喝咖啡"], "程牧远", /^好的，约\*\*程牧远/],
  [["约苏晚晴，不对，约程牧远喝咖啡"], undefined, /^好的，约\*\*程牧远/],
  [["约苏晚晴吃饭会不会太唐突"], undefined, /^好的，约\*\*苏晚晴\*\*。别担心/],
  [["周屿是谁呀，约他喝咖啡"], "周屿", /^好的，约\*\*周屿\*\*。TA 做过六年咨询/],
  [["刘大壮是谁呀"], undefined, /没有叫「刘大壮」的人/],
  [["晚晴是谁"], "苏晚晴", /^\*\*苏晚晴/],
  [["约周屿周五吃饭", "晚晴是谁啊"], "苏晚晴", /^\*\*苏晚晴/],
  [["船长是谁"], undefined, /^(?!.*没有叫)/],
  [["这个月主理人是谁"], undefined, /^主理人/],
  [[INVESTORS, "乔安然我认识，换一个"], "林舟", /离得最近/],
  [[INVESTORS, "谁离我最近"], "乔安然", /^要我选/],
  [[INVESTORS, "他们都在北京吗"], "乔安然、程牧远", /乔安然.*北京.*程牧远.*上海/s],
  [[INVESTORS, "程牧远在上海，太远了，换个北京的"], "乔安然", /北京 · 投资/],
  // No invitation's card comes below these.
  [["约苏晚晴会不会太唐突"], "苏晚晴", /^\*\*苏晚晴/],
  [[INVESTORS, "周末有什么活动", "第二个"], undefined, /都在上面的卡片里/],
  [["就她吧"], undefined, /一个名字/],

  [[INVESTORS, "还有吗"], "林舟", /离得最近/],
  [[INVESTORS, "还有吗", "换一批"], "许念安、叶知秋、沈知夏", /换个方向/],
  [[INVESTORS, "还有吗", "换一批", "换一批"], "宋知遥、尹墨、韩沐阳", /换个方向/],
  [["推荐几个人给我", "换一批"], "沈知夏、宋知遥、乔安然", /再往下看/],
  [[INVESTORS, "换个"], "林舟", /离得最近/],
  [[INVESTORS, "换一波"], "林舟", /离得最近/],
  [[INVESTORS, "再看看其他人"], "林舟", /离得最近/],
  [[INVESTORS, "再看看其他的"], "林舟", /离得最近/],
  [[INVESTORS, "再介绍个人"], "林舟", /离得最近/],
  [[INVESTORS, "再给我推荐一下"], "林舟", /离得最近/],
  [[INVESTORS, "不用再给我推荐了"], undefined, /停在这儿/],
  [["I'd like to meet investors", "a few more"], "林舟", /nearest/],

  [[INVESTORS, "再介绍一下他"], "乔安然", /^\*\*乔安然.*名片上写着/s],
  [[INVESTORS, "多介绍一下第二个"], "程牧远", /^\*\*程牧远.*名片上写着/s],
  [["I'd like to meet investors", "the second one", "tell me more"], "程牧远", /The card says/],
  [["陪我彩排一下", "我的导师", "希望你能再给我一次机会"], undefined, /听明白了/],

  [[INVESTORS, "好的"], "乔安然", /^好的，约\*\*乔安然/],
  [[INVESTORS, "帮我写"], "乔安然", /^好的，约\*\*乔安然/],
  [[INVESTORS, "好的", "好的"], "乔安然", /按下发送/],
  [["帮我组个局", "好的"], "林舟、许念安、叶知秋", /^好的，这一桌/],
  [["你好", "好的"], undefined, /我听着/],
  [[INVESTORS, "算了"], undefined, /停在这儿/],
  [[INVESTORS, "然后呢"], undefined, /上面这几位还在/],

  [ABOUT_ME, undefined, /在哪家公司或机构？<save_profile>{"role":"学新闻的大二学生"}/],
  [[...ABOUT_ME, "没有"], undefined, ONE_LEFT_OPEN],
  [[...ABOUT_ME, "还在上学"], undefined, ONE_LEFT_OPEN],
  [[...ABOUT_ME, "我还没工作"], undefined, ONE_LEFT_OPEN],
  [[...ABOUT_ME, "好的"], undefined, /^在哪家公司或机构？$/],
  [[...ABOUT_ME, "算了"], undefined, /停在这儿。[^<]*$/],
  [[...ABOUT_ME, "为什么问这个"], undefined, /没接住。在哪家公司或机构？$/],
  [[...ABOUT_ME, "只要北京的"], "林舟、许念安、叶知秋", /^[^<]*$/],
  // Whatever may be no answer is asked back first.
  [[...ABOUT_ME, "懒得说"], undefined, /「懒得说」.*就这么写？$/],
  [[...ABOUT_ME, "懒得说", "不"], undefined, ONE_LEFT_OPEN],
  [[...ABOUT_ME, "字节跳动", "好的"], undefined, /<save_profile>{"company":"字节跳动"}/],
  [[...ABOUT_ME, "字节跳动", "就这么写"], undefined, /<save_profile>{"company":"字节跳动"}/],
  [[...ABOUT_ME, "字节跳动", "没错"], undefined, /<save_profile>{"company":"字节跳动"}/],
  [[...ABOUT_ME, "字节", "不是，是字节跳动", "写吧"], undefined, /<save_profile>{"company":"字节跳动"}/],
  [["说说我在做什么", "我是一名老师"], undefined, /<save_profile>{"role":"老师"}/],
]

// The newcomer asks here; the table after this one goes through `reply` and has the other asker.
test.each(STUDENTS_SAY)("%j puts %s on the card", (said, onCard, says) => {
  const { text, people } = replyTo(newcomer, said)
  // The optional chain ends early when there is no card, so undefined in a case means that no card
  // may come at all.
  expect(people?.items.map(({ name }) => name).join("、")).toBe(onCard)
  // Several patterns carry the `s` flag because replies run over more than one line: the cities of
  // two people, for instance, stand on a line each.
  expect(text).toMatch(says)
})

/**
 * Used by two tests that both count on 丁序 being picked from the answer, the second of them by id.
 */
const CLIMBING = "想找个人一起攀岩"

/** Whole talks: whom the last reply names, and how it begins. */
test.each<[said: string[], onCard: string | undefined, says: RegExp]>([
  [[CLIMBING, "最好是女生", "周末有空的", "就她吧"], "丁序", /^好的，约\*\*丁序/],
  [[INVESTORS, "不要太资深的"], "程牧远、乔安然", /^这一点名片上看不出来/],
  [[INVESTORS, "要懂法律的"], "乔安然、程牧远、江予白", /法律/],
  [[INVESTORS, "第二位在哪个城市", "他会理我吗", "那约他周五喝咖啡"], "乔安然", /^好的，约\*\*乔安然/],
  [[INVESTORS, "约第一位吃晚饭", "算了，还是喝咖啡吧", "等等，换成第二位"], "乔安然", /^好的，约\*\*乔安然/],
  [[INVESTORS, "哈哈", "谢谢", "那就第一位吧"], "程牧远", /^好的，约\*\*程牧远/],
  [[INVESTORS, "算了，还是找做教育的吧", "就第一位"], "姚佳宜", /^好的，约\*\*姚佳宜/],
  [[INVESTORS, "约第三个"], "程牧远、乔安然", /^上面没有这么多位/],
  [[INVESTORS, "就第一位，周五第二食堂见"], "程牧远", /^好的，约\*\*程牧远/],
  [["想找个懂硬件的人", "第二个和第三个哪个更合适", "听你的，约吧"], "秦朗", /^好的，约\*\*秦朗/],
  [[INVESTORS, "有没有同城的"], "乔安然", /^「北京 · 投资」/],
  [["有没有会弹吉他的人", "还有吗"], "苏晚晴、姚佳宜", /^写着「吉他」的都给你点过名了/],
  [["Who plays the guitar?", "Ask 阮青"], "阮青", /约\*\*阮青|invite \*\*阮青/],
  [["考完试想约人打羽毛球"], "叶知秋、周屿", /^「羽毛球」/],
  [["该不该跟周屿道歉"], "周屿", /^\*\*周屿\*\*/],
  [["今晚谁有空吃火锅"], "沈知夏、乔安然、许念安", /^谁有空/],
  [["周末找人爬山", "算了去看电影吧"], "许念安", /^好的，约/],
  [["周末找人爬山", "算了，我自己去吧"], undefined, /停在这儿/],
  [["今晚谁有空吃火锅", "换几个"], "叶知秋、宋知遥、尹墨", /^再往下看/],
  [
    ["周五想打桌游，凑四个人", "别都一个系的", "七点开始", "好，发吧"],
    "宋知遥、邵一鸣、沈知夏",
    /^好的，这一桌/,
  ],
  // As many as are wanted and have a seat; whoever was turned down is neither named nor seated.
  [
    ["组个饭局聊机器人", "沈知夏来不了，换人，再加两个"],
    "乔安然、许念安、叶知秋、宋知遥",
    /不叫沈知夏.*最多请四位/s,
  ],
  // One for each thing that is asked for, and nobody from afar while others are near.
  [["下周中午攒个饭局，聊聊AI，最好有个律师"], "沈知夏、江予白、乔安然", /^这一桌/],
  [["我想约叶知秋学姐周日一起去胡同里画速写，不知道会不会太打扰"], "叶知秋", /约\*\*叶知秋/],
  [["组个饭局聊机器人", "别组局了，就跟沈知夏两个人吃"], "沈知夏", /^好的，约\*\*沈知夏/],
  [["组个饭局聊机器人", "两个人就够了"], "沈知夏、乔安然", /不叫许念安了/],
  // Nobody of a refused kind has a seat, nor whoever can't come; who knows about something is found, or missing.
  [["周五组个饭局，不要投资人", "罗嘉禾去不了", "再叫俩"], "沈知夏、许念安、叶知秋、宋知遥", /加上宋知遥/],
  [["周五晚上组个局看电影", "来个医生"], "沈知夏、乔安然、许念安、温如也", /加上温如也/],
  [["周五晚上组个局看电影", "懂电影的人呢？"], "沈知夏、乔安然、许念安", /「影视」这一行/],
  // One person and a table are told apart, and one becomes the other.
  [["下周去上海出差，晚上想找个人吃顿饭，最好是做新药的"], "贺听澜、温如也", /^「/],
  [["周五组个饭局", "不要一桌人，就一个，做法律的"], "乔安然、江予白", /^「/],
  [["周五组个饭局", "算了，周屿一个人就行"], "周屿", /^好的，约\*\*周屿/],
  [["想认识做投资的同学", "想找个人周日一起吃火锅"], "沈知夏、乔安然、许念安", /^谁有空/],
  [["周五晚上组个局聊机器人", "加个话题：聊聊电影"], "沈知夏、乔安然、许念安", /^好的，这一桌/],
  [
    ["组个饭局聊机器人", "沈知夏来不了", "算了不约了", "下周二组个饭局聊机器人"],
    "沈知夏、乔安然、许念安",
    /^好的，这一桌/,
  ],
  [["周五组个饭局", "换个上海的"], "沈知夏、乔安然、程牧远", /不叫许念安，换成程牧远/],
  [["周五组个饭局", "上海的还差不多，北京的人家哪来得了"], "程牧远、温如也、唐棣", /常住上海/],
  [["周五组个饭局", "沈知夏不也是搞AI的…换成学心理的那种"], "乔安然、许念安、阮青", /不叫沈知夏/],
  [["周五组个饭局", "律师那位太严肃了换一个会玩的"], "沈知夏、许念安、叶知秋", /不叫乔安然/],
  [["周五组个饭局", "沈知夏会打羽毛球吗？"], "沈知夏、乔安然、许念安", /照旧.*名片上没写/s],
  [["周五组个饭局", "周屿膝盖不好，别叫他"], "沈知夏、乔安然、许念安", /^好的，这一桌/],
  [["周五组个饭局", "就一个小时"], "沈知夏、乔安然、许念安", /^好的，这一桌/],
  [["周五组个饭局", "换成一个大点的包间"], "沈知夏、乔安然、许念安", /^好的，这一桌/],
  [["周五组个饭局", "地址发给沈知夏就行"], "沈知夏、乔安然、许念安", /^好的，这一桌/],
  [["周五组个饭局", "我俩都不吃辣"], "沈知夏、乔安然、许念安", /^好的，这一桌/],
  [["约周屿周五吃饭", "再叫俩一起"], "周屿、沈知夏、乔安然", /^好的，这一桌加上/],
  [["组个饭局聊机器人", "帮我问问乔安然能不能吃辣"], "沈知夏、乔安然、许念安", /照旧.*名片上没写/s],
  [["有没有香港的校友"], "", /还没有合适的人/],
  [["我室友天天半夜打游戏"], undefined, /./],
  // What leads up to a wish, or is refused, isn't wished for; who studies, cards tell.
  [["医生也让我动一动，周六早上想找个人一起跑跑步", "上海的就算了吧"], "顾思源", /^「跑步」/],
  [["想认识做投资的，律师就算了"], "程牧远", /^「投资」/],
  [["想找人聊聊AI", "得是在读的学生"], "江予白", /在读/],
  [["最近好累，不想一个人吃饭了"], "沈知夏、乔安然、许念安", /^谁有空/],
  [["想见见苏晚晴，我学生老问我脑机接口，我答不上来"], "苏晚晴", /./],
  [["头像怎么换"], undefined, /「我」里/],
  [["不用给我找人了"], undefined, /^好，不给你找人/],

  // The words of a wish and their kin are looked for in all that he knows; who was turned down stays away.
  [["Exams are nearly over and I'd love somebody to show me the hutongs"], "叶知秋", /architecture/],
  [["有没有会弹吉他的"], "阮青", /吉他/],
  [["周六想找人一起打网球"], "许念安、叶知秋、韩沐阳", /没有谁写着「网球」/],
  [[INVESTORS, "上海的太远了，有没有学生"], "许念安、叶知秋、宋知遥", /./],
  [[INVESTORS, "乔律师吧"], "乔安然", /^好的，约\*\*乔安然/],
  [["有没有早上跑步的 慢一点那种"], "顾思源", /你们同城/],
  [["帮我谢谢程牧远，他上次介绍的工厂谈成了"], "程牧远", /^好的，写给\*\*程牧远/],
  [["我该怎么跟周屿道歉"], "周屿", /^\*\*周屿/],
  // What members tell of themselves, or would also accept, turns nobody down.
  [["刚毕业不久，想找律师问问合同"], "乔安然、江予白", /^「法律」/],
  [["想找人打羽毛球", "打得不好也行"], "叶知秋、周屿", /先不换人/],
  [[INVESTORS, "投资我不太懂，有没有能讲得简单的"], "程牧远、乔安然", /./],
  // What one is tired of isn't looked for.
  [["天天关在屋里写东西，周六下午想出去看个展，有没有人愿意一起"], "沈知夏、乔安然、许念安", /^谁有空/],
  [["我的中文不好，我想星期六找一个人喝茶"], "沈知夏、乔安然、许念安", /^谁有空/],
  [["谁有三脚架可以借我？周日要给社团拍合影"], "许念安、白宁", /^「拍摄」/],
  [["想找医生问问我妈的膝盖"], "温如也、贺听澜", /TA 在上海.*打个电话也能聊/],
  [["房东押金死活不退！！有没有懂这个的人我能问问"], "乔安然、江予白", /法律/],
  [["约姚嘉仪周五喝茶"], undefined, /^好的，约\*\*姚佳宜.*你说的是\*\*姚佳宜/s],
  [["想认识做医疗的", "不要医生，要做新药的"], "贺听澜", /./],
  [["想认识做跨境电商的", "不要新加坡的"], "秦朗、乔安然", /./],
  [[INVESTORS, "乔安然严格吗？我第一次创业，怕说错话"], "乔安然", /当面问最快/],
  [["约周屿周五打羽毛球", "算了我自己去游泳吧"], undefined, /^好，不约了/],
  // Whatever isn't something else leaves the draft there.
  [["约周屿周五打羽毛球", "鼓楼得留着，不然他们找不到"], "周屿", /地点写上鼓楼/],
  [["约周屿周五听音乐会，我表妹也一起", "表妹感冒了来不了"], "周屿", /^好的，约\*\*周屿/],
  [["约周屿周五吃饭", "有没有推荐的餐厅"], undefined, /只认得人.*给\*\*周屿\*\*的还在下面/],
  [["约周屿周五打羽毛球", "什么呀，你没写双打"], "周屿", /还是原来那份/],
  [["约周屿周五打羽毛球", "算了", "不是不约！"], "周屿", /^好的，约\*\*周屿/],
  [["约周屿周五打羽毛球", "算了，别约周屿了"], undefined, /停在这儿|不约了/],
  [["约周屿周五打羽毛球", "算了我自己写"], "周屿", /改文案/],
  [["约周屿周五打羽毛球", "有没有懂投资的"], "程牧远、乔安然", /投资/],
  [["周五晚上组个火锅局", "人太少了吧"], "沈知夏、乔安然、许念安、叶知秋", /加上叶知秋了/],
  [["想找人打羽毛球", "算了改爬山吧"], "许念安", /^「徒步」/],
  [["周五晚上组个火锅局", "不要律师"], "沈知夏、许念安、叶知秋", /^好的，这一桌不叫乔安然了/],
  [["周五晚上组个火锅局", "乔安然说她得加班，另找一位吧"], "沈知夏、许念安、叶知秋", /不叫乔安然/],
  [["周五晚上组个火锅局", "把做AI的那位去掉"], "乔安然、许念安", /不叫沈知夏/],
  [["anyone who works in games?"], "邵一鸣", /games/],
  // What is mentioned in passing picks nobody.
  [["周末想拍一段攀岩的视频，有没有人有三脚架可以借我"], "许念安、白宁", /拍摄/],
  [["My letter sounds like a robot, could someone read it over?"], "许念安、方既明、梁叙", /writing/],
  [["想聊聊职业发展"], "陆一帆、程牧远、沈知夏", /名片上看不出来/],
  [["储能项目要签合同了，想找人过一眼"], "乔安然、江予白", /^「法律」/],
  [["写代码写到脖子疼，谁一起去打球"], "沈知夏、乔安然、许念安", /^谁有空/],
  [["想认识做投资的", "有没有在读的"], "程牧远、乔安然", /没有人了/],
  [["想认识做AI的", "北京以外的"], "Leo Wang、丁序", /AI/],
  [["周末谁想骑车"], "韩沐阳", /^「骑行」/],
  [["周六想找人一起攀岩"], "丁序", /常住上海/],
  [["乔安然是投资人吗"], "乔安然", /写着「融资」/],
  // He claims nothing that the invitation doesn't say.
  [["约周屿周五打羽毛球", "加一句 我膝盖不好", "怎么把膝盖写进去了"], "周屿", /去掉了|还写在里面/],
  [["约周屿周五打羽毛球", "别提我膝盖不好"], "周屿", /只有我知道/],
  [["约周屿周五打羽毛球", "写成：周五一起打球吗"], "周屿", /照你的原话/],
])("%j ends with %s", (said, onCard, says) => {
  const { text, people } = reply(...said)
  // Joined names make the order count, too. An empty string expects a card with nobody on it, as
  // for "有没有香港的校友".
  expect(people?.items.map(({ name }) => name).join("、")).toBe(onCard)
  // `^` ties a pattern to the reply's opening words, which tell an invitation from a table or a
  // description. `/./` asks only for some text, where the card is what matters.
  expect(text).toMatch(says)
})

// Each case has one invitation from 林舟 to 周屿 in the given status. A question is either a single
// message or a list that goes on with the talk: message, reply, message. Such a list needs an odd
// length, so that the member speaks last. The replies in it are written by hand, and `answer`
// reads them as if they were its own.
test.each([
  ["pending", "他回了没", /^周屿还没有回/],
  ["pending", "怎么还不回我", /^周屿还没有回/],
  ["accept", "唉他来不来", /^周屿答应了/],
  ["recalled", "撤回了吗", /^给周屿的撤回了/],
  ["pending", "我约的是几点来着", /周五下午三点打球吗/],
  ["pending", "那怎么跟他说", /^好的，约\*\*周屿/],
  ["pending", "今晚临时加班，先取消吧", /^好，\*\*周屿\*\*那边不约了/],
  ["pending", "他一般多久回", /^这个我答不准。周屿还没有回/],
  ["pending", "要是他不来怎么办啊", /^真不来/],
  ["pending", "周五打球还算数吧", /^周屿还没有回/],
  ["pending", "我没说要取消啊", /还是那一份/],
  ["pending", "改到下周二我回北京吧", /改到下周二|已经发出/],
  ["pending", "我周五回不来了", /^(?!周屿还没有回)/],
  ["accept", "谢谢", /^(?!.*没有发出)/],
  ["pending", "周日也约他去爬山", /之前给周屿的不变/],
  ["pending", "周末组个饭局", /^这一桌人/],
  ["accept", "约秦朗周六喝咖啡", /^好的，约\*\*秦朗\*\*。之前给周屿的不变/],
  ["pending", ["约秦朗周六喝咖啡", "好的，约**秦朗**。之前给周屿的不变。", "算了"], /^好，不约了/],
  [
    "pending",
    ["周五取消吧", "好，**周屿**那边不约了。发出去的在下面", "算了，还是去吧"],
    /^好，给\*\*周屿\*\*的照旧/,
  ],
  ...["说了没", "名字多了一个", "跟他说不打了"].map(
    (more) =>
      ["pending", ["周五取消吧", "好，**周屿**那边不约了。按「告诉 TA」就发", more], /告诉 TA/] as const,
  ),
  ["pending", "取消周屿的", /^好，\*\*周屿\*\*那边不约了/],
  ["pending", "能撤回来吗", /^还收得回/],
  ["pending", "下雨没车，跟他说声抱歉", /^是改时间，还是不约了/],
  ["pending", "发错人了，是要约秦朗", /^好的，约\*\*秦朗\*\*/],
  ["pending", ["改到六点", "给周屿的那份刚发出，改好的在下面", "算了不改了"], /手里还是原来那份/],
  ["pending", "也约一下苏晚晴", /^好的，约\*\*苏晚晴\*\*。之前给周屿的不变/],
] as const)("of a %s invitation who asks %s is told", (status, question, says) => {
  // A fresh community for each case, since an invitation left from the case before would be a
  // second one to the same person.
  const own = createCommunity()
  const all = [...own.members.values()]
  // The order of the names decides the roles: the first asks, the second is invited.
  const [asker, to] = ["林舟", "周屿"].map((name) => all.find((one) => one.name === name)!)
  addInvitation(own, {
    fromUserId: asker!.id,
    toUserId: to!.id,
    kind: "喝咖啡",
    message: "周五下午三点打球吗",
    status,
  })
  // `flat` lets a single message and a list be written alike: "他回了没" makes three turns, a list of
  // three makes five.
  const said = ["约周屿周五打羽毛球", "好的，约**周屿**。", ...[question].flat()]
  // Even places are the member's, odd ones the captain's.
  const turns = said.map((content, at): Turn => ({ role: at % 2 ? "assistant" : "user", content }))
  const situation = { community: own, asker: asker!, members: all, now: own.clock.now() }
  expect(answer(turns, situation).text).toMatch(says)
})

// 叶知秋 has written to both guests before, about badminton and about a walk. The table in this talk
// is a new matter, so the captain may not say of it that it went out or that nobody has replied.
test("earlier invitations to a table's guests don't make it look sent", () => {
  const own = createCommunity()
  const all = [...own.members.values()]
  // A name that nobody has makes this throw at once, before any invitation is added.
  const idOf = (name: string) => all.find((one) => one.name === name)!.id
  for (const [name, message] of [
    ["林舟", "周三打羽毛球吗"],
    ["许念安", "周六去散步吗"],
  ] as const)
    addInvitation(own, {
      fromUserId: idOf("叶知秋"),
      toUserId: idOf(name),
      kind: "喝咖啡",
      message,
      status: "pending",
    })
  const said = [
    "周日早上组个局去胡同画速写，叫上林舟和许念安",
    "这一桌：**林舟**、**许念安**",
    "是画画不是吃饭啊，他们看得出来吗",
  ]
  const turns = said.map((content, at): Turn => ({ role: at % 2 ? "assistant" : "user", content }))
  const asker = all.find(({ name }) => name === "叶知秋")!
  // Only the two false claims are ruled out; any other wording of the reply passes.
  expect(answer(turns, { community: own, asker, members: all, now: own.clock.now() }).text).not.toMatch(
    /没有回|已经发出/,
  )
})

test("who was turned down isn't shown again, and one of two namesakes stays the one who was shown", () => {
  // The copy takes the name but keeps its own id and card, so from here on only the id tells the
  // two apart. `members` itself stays as it was for the other tests.
  const twins = members.map((one) => (one.name === "韩沐阳" ? { ...one, name: "丁序" } : one))
  const messages: Turn[] = []
  // Unlike `replyTo`, this keeps the ids of every turn, as the test compares what was shown along
  // the way. A turn without a card counts as an empty list.
  const shown = [CLIMBING, "就他吧", "换一个", "再换一个", "都不合适"].map((content) => {
    messages.push({ role: "user", content })
    const { text, people } = answer(messages, { community, asker: linZhou, members: twins, now })
    messages.push({ role: "assistant", content: text })
    return people?.items.map(({ id }) => id) ?? []
  })
  // "就他吧" has to mean the one on the card above and not the namesake, which a comparison of names
  // couldn't show.
  expect(shown[1]).toEqual(["u-ding-xu"])
  // The first list is left out because the one who is then picked comes from it, and would be
  // counted twice.
  const others = shown.slice(1).flat()
  // One who was picked and seven more over the three refusals. The fixed number keeps the next
  // check from passing merely because the later cards were empty.
  expect(others).toHaveLength(8)
  expect(new Set(others).size).toBe(8)
})

test("somebody elsewhere is named as a weak match, with a reason and without a false one", () => {
  const { people } = reply("想认识在成都做机器人的人")
  // `toMatchObject` ignores other properties but compares the length of arrays, so 陆一帆 has to be
  // the only one on the card.
  expect(people).toMatchObject({ weak: true, items: [{ name: "陆一帆" }] })
  // The city was asked for but isn't theirs, so it may not be given as a reason for naming them.
  expect(people?.items[0]?.reasons.map(({ text }) => text)).not.toContain("常住成都")
})

test("a short message is drafted for the one named last", () => {
  // The shortened letter begins with the greeting itself, to 沈知夏 by the given name; no line about
  // whom it is written to comes before it.
  expect(reply("想认识做 AI Agent 的同学", "帮我写条开场白", "再短一点").text).toMatch(/^知夏你好/)
})

test("a letter for one of several is written to nobody, and not to whom the talk was about before", () => {
  // Two names in one request leave the addressee open. 许念安, from the turn before, may not fill the
  // gap.
  expect(reply("许念安怎么样", "给周屿和程牧远写条开场白").text).toMatch(/^写给谁/)
})

test("a button's letter to one of two namesakes is written to the one whom it describes", () => {
  const renamed = members.map((one) => (one.name === "韩沐阳" ? { ...one, name: "周屿" } : one))
  // The words in brackets are all that tells the two apart, as both are called 周屿 here.
  for (const [who, topic] of [
    ["创始人 · 邻里储能", "新能源"],
    ["物理系新生", "物理"],
  ]) {
    const content = `帮我给周屿（${who}）写一段开场白`
    const { text } = answer([{ role: "user", content }], { community, asker: linZhou, members: renamed, now })
    // The name would be the same for either of them, so it is the topic that proves whose card was
    // read: "新能源" for the founder, "物理" for the new student.
    expect(text).toContain(`写给**周屿**：\n\n周屿你好，看到你在做「${topic}」`)
  }
})

test("an answer about oneself is handed over for the card, another question is not", () => {
  const newcomer = members.find(({ name }) => name === "何小满")!
  // The question is fetched from the captain and not written out, so the test holds when its
  // wording changes.
  const question = answer([{ role: "user", content: "说说我在做什么" }], {
    community,
    asker: newcomer,
    members,
    now,
  }).text
  // The talk starts with the captain's question and no message before it, so the question alone
  // has to show what is being answered.
  const next = (content: string) =>
    answer(
      [
        { role: "assistant", content: question },
        { role: "user", content },
      ],
      { community, asker: newcomer, members, now },
    ).text
  // The whole tag is compared: the answer goes into the role word for word.
  expect(next("读社会学")).toContain('<save_profile>{"role":"读社会学"}</save_profile>')
  // This could stand where an answer is due, but it is a request of its own, and `ANGLES` has an
  // entry for it.
  expect(next("圈子里有哪些人")).not.toContain("save_profile")
})

// Each asker has one more field filled than the one before, which moves the captain's question on
// from the role to the company and then to the tags.
test.each([
  ["role", newcomer],
  ["company", { ...newcomer, role: "学生" }],
  ["tags", { ...newcomer, role: "学生", company: "北大" }],
])("asked for their %s, a student may talk of something else without its going onto the card", (_, asker) => {
  // Keeps the sentences that were wrongly saved, so a failure lists all of them and not just the
  // first.
  const saved = [
    "学校食堂几点开门",
    "我讨厌我的老师",
    "想当老师",
    "怎么学AI",
    "在上课",
    "今天去医院",
    "公司要求加班",
    "music is great",
  ].filter((said) => replyTo(asker, ["说说我在做什么", said]).text.includes("<save_profile>"))
  expect(saved).toEqual([])
})

const onCard = { role: "学生", company: "北大", tags: ["物理"], bio: "读物理，天晴的夜里看星星。" }
/**
 * `tests(2)` gives `{ test0: "a", test1: "a" }`. The keys are made up, as the cases differ only in
 * how many there are.
 */
const tests = (count: number) =>
  Object.fromEntries(Array.from({ length: count }, (_, at) => [`test${at}`, "a"]))

// What is asked for first comes first: without a role nothing else is mentioned in the pattern.
// One test done leaves 7, so eight make a full set, and nine have to read as complete and not as a
// number below zero. An empty company is still asked for when two tests are done.
test.each<[Partial<Member>, RegExp]>([
  [{ answerTags: ["跟对人"] }, /主要在做什么/],
  [{ role: "学生", company: "北大", answerTags: ["跟对人"] }, /常驻城市和简介/],
  [{ ...onCard, portraitDimKeys: tests(1) }, /还有 7 套算分/],
  [{ ...onCard, company: "", portraitDimKeys: tests(2) }, /哪家公司/],
  [{ ...onCard, portraitDimKeys: tests(9) }, /该有的都有了/],
])("a member with %j is told what adds to their portrait", (card, says) => {
  // The case's fields are laid over the newcomer's card, and whatever it doesn't name stays as the
  // newcomer has it.
  expect(replyTo({ ...newcomer, ...card }, ["帮我继续完善名片"]).text).toMatch(says)
})

/**
 * Taken from the dictionary of the interface, so a seed that is reworded there is tested as it
 * will be sent. The first of each pair is Chinese, the second English.
 */
const { relay_seed, vexo_seed, brinn_seed, tolva_seed } = activitiesTexts.tabs.activities

test.each([
  [relay_seed[0], /一个目标/],
  [relay_seed[1], /one goal/],
  [vexo_seed[0], /方向.*上课/],
  [vexo_seed[1], /direction.*course/],
  [brinn_seed[0], /方向.*在读/],
  [brinn_seed[1], /direction.*student/],
  [tolva_seed[0], /什么时候.*哪一行/],
])("%s is answered with the question that it asks for", (seed, question) => {
  // Compares the whole reply, so a card with people beside the question would fail.
  expect(reply(seed)).toEqual({ text: expect.stringMatching(question) })
})

test("the answer to a station's question brings people, and a goal brings three steps", () => {
  for (const direction of ["投资，喜欢多讨论", "AI", "教育"]) {
    const { text, people } = reply(vexo_seed[0], direction)
    // Fails without a card as well, since undefined is no number to compare.
    expect(people?.items.length).toBeGreaterThan(0)
    expect(text).toContain("航线")
  }
  expect(reply(vexo_seed[0], "消费，喜欢多讨论").text).toContain("课程图鉴")
  expect(reply(tolva_seed[0], "周五晚上").text).toContain("喇叭")
  // The steps stand on lines of their own, hence the `s` flag; the pattern also fixes their order.
  expect(reply(relay_seed[0], "弄懂机器人行业").text).toMatch(/1\. 课程线索.*2\. .*3\. /s)
})

test("a rewritten bio is still the member's own, whatever it speaks of", () => {
  // "真的很" is padding and has to go: "我真的很喜欢" becomes "我喜欢". "徽章" and "缘分" have to stay, and may
  // not turn the reply to another subject.
  const bio = "我真的很喜欢徽章和缘分，在做旧城改造。"
  expect(reply(`帮我把这段自我介绍改得更精炼真诚："${bio}"`).text).toMatch(
    /^我喜欢徽章和缘分，在做旧城改造。/,
  )
})

test("the questions that the home offers bring different people", () => {
  const questions = [
    "圈子里有哪些人",
    "帮我找 3 个值得认识的人",
    "帮我发现有趣的人",
    "圈子里谁最近在做新事",
    "帮我找 3 个值得深聊的人",
    "谁最近更新了方向",
    "这周我想认识一个新朋友",
  ]
  // Sorted, so that the same people in another order count as the same group, and joined, because
  // a Set compares arrays by identity and strings by content.
  const groups = questions.map((question) => namesOf(reply(question))?.sort().join())
  // Seven questions need seven different groups. Two replies without a card would both be
  // undefined, count once and fail.
  expect(new Set(groups).size).toBe(questions.length)
})
