import type { Texts } from "../members/member"

type Saying = Texts & {
  when: RegExp
  /** Follows when the member answers, one at a time. */
  later?: Texts[]
  /** What the captain may have said before it. */
  offer?: Texts
  /** A way on for an answer that names nobody aboard. */
  otherwise?: Texts
  /** The captain takes the part of whoever the question names. */
  playsNamed?: boolean
}

/** Said above the card that begins a rehearsal; whoever answers it in words has begun. */
export const REHEARSAL_OFFER: Texts = {
  zh: "先在我面前说一遍，说砸了也没人记得。按卡片上的「开始彩排」，或者告诉我你要和谁谈，我就当 TA。",
  en: 'Say it to me first; nobody will remember what goes wrong. Press "Start" on the card, or tell me whom you will meet, and I will be the other side.',
}

export const THE_END: Texts = {
  zh: "好，先停在这儿。想认识谁，随时喊我。",
  en: "Fine, we stop here. Call me when there is somebody you want to meet.",
}

/** Questions that ask for no people, each with the captain's answer; the first that fits is given. */
export const SAYINGS: Saying[] = [
  {
    when: /清北探索路线|exploration route/i,
    zh: "路线从终点往回画。先给我一个目标：这学期结束时，你想多了解哪个行业，或者做成哪件事？一个就好。",
    en: "A route is drawn backwards from its end. Give me one goal: by the end of this term, which field do you want to know, or what do you want done?",
    later: [
      {
        zh: "就朝它开。本周三步：\n\n1. 课程线索：今晚在课程图鉴里挑一门离它最近的课，点「想试」。\n2. 人群与引荐：周三前在那门课的页面找一位修过的人，问 TA 还该认识谁。\n3. 活动与见面：在本周活动里选一场，点「找同行」，散场后多留二十分钟。",
        en: 'Steer for that. Three steps this week:\n\n1. Course clue: tonight, mark the course closest to it in the catalog.\n2. People: by Wednesday, find somebody on its page who took it, and ask whom else you should know.\n3. Meetup: pick one of the events, press "Find company", and stay twenty minutes after it ends.',
      },
    ],
  },
  {
    when: /把课程线索变成认识人|turn course clues into people/i,
    zh: "先问两句。你想往哪个方向走，比如投资、AI 还是教育？上课偏爱啃硬课，还是多讨论？说了方向，我就去找走在这条路上的同学。",
    en: "Two questions first. Which direction are you heading in: investing, AI, education? And do you like a hard course, or one with much discussion? Name the direction, and I will look for classmates on that road.",
    otherwise: {
      zh: "这个方向，船上还没有人写在名片上，我不拿别人来凑数。换条路走：在课程图鉴里挑一门离它最近的课，点「想试」，那门课的页面上就有修过它的人。",
      en: "Nobody aboard has that on their card yet, and I won't fill the gap with names. Go by the course instead: mark the one closest to it in the catalog, and its page shows who has taken it.",
    },
  },
  {
    when: /把社群线索变成入群路径|turn a community clue into/i,
    zh: "进一个圈子，最快是有人带。先告诉我：你想靠近哪个方向？现在是在读，还是已经毕业？我去找能替你引荐的人，再陪你写第一句话。",
    en: "The quickest way into a circle is beside somebody who is in it. Tell me first: which direction draws you, and are you a student or a graduate? Then I will find who could introduce you, and we write the first message.",
    otherwise: {
      zh: "这个方向，船上还没有人写在名片上，我不拿别人来凑数。换条路走：点顶上的喇叭，发一张公开寻人贴，圈子里的人路过会看见。",
      en: "Nobody aboard has that on their card yet, and I won't fill the gap with names. Put up a public search in the crew channel instead; whoever knows the way in will pass by it.",
    },
  },
  {
    when: /彩排|演练|排练|练一下|模拟.*对话|再来一轮|rehears/i,
    playsNamed: true,
    offer: REHEARSAL_OFFER,
    zh: "好，我来当对方。你刚坐下，我先开口：\n\n「我只有十分钟。你想让我做什么？」\n\n用一句话回答我，别铺垫。我会再追问两次。",
    en: 'Good. I will be the other side. You have just sat down, and I say:\n\n"I have ten minutes. What do you want from me?"\n\nAnswer in one sentence, without a run-up. I will ask back twice.',
    later: [
      {
        zh: "「听明白了。可是，为什么是我，为什么是现在？」\n\n别解释自己，说对我有什么用。",
        en: '"I see. But why me, and why now?"\n\nDon\'t explain yourself. Say what it is worth to me.',
      },
      {
        zh: "「好。如果我只答应一半，你要哪一半？」\n\n明天真坐下来，就从这一半开口：它才是你非要不可的。彩排到这儿，去睡吧。",
        en: '"Fine. If I agree to half of it, which half?"\n\nOpen with that half tomorrow; it is the part you can\'t do without. That is the rehearsal. Get some sleep.',
      },
    ],
  },
  {
    when: /再一题/,
    zh: "一题：船上要扔掉一样，留下两样。书、热水壶、一个爱唱歌的人。先扔哪样？想好了说理由，理由比答案有用。",
    en: "One question: the boat must lose one of three, a shelf of books, the kettle, or somebody who sings. Which goes first? Tell me why; the reason says more than the answer.",
    later: [
      {
        zh: "记住你的理由。你挑朋友，多半用的是同一条。去问一个你想认识的人同样的题，比问 TA 做什么工作有意思。",
        en: "Keep that reason; you most likely choose friends by it. Ask somebody you want to know the same question. It beats asking what they do.",
      },
    ],
  },
  {
    when: /时间胶囊|time capsule/i,
    zh: "写给一年后的自己，一件事就够：你现在最没把握的那件。到那天再看，就知道风是从哪边变的。",
    en: "Write to yourself a year from now, about one thing: the one you are least sure of. On that day you will see where the wind turned.",
  },
  {
    when: /记下|记一笔|备忘|note down|take a note/i,
    zh: "笔记都记在某个人名下：在卡片上选是谁让你想到的，再写一句。只有你自己看得到。",
    en: "A note stands under somebody's name: choose on the card who brought you to it, and write a line. Nobody else reads it.",
  },
  {
    when: /装睡|已读不回|没回我|playing dead/i,
    zh: "没回信的人，多半是浪大，不是不想。隔三天换个问题再问一次；还没有回音，就把船头转开。",
    en: "People who don't answer are mostly in rough water, not against you. Ask once more in three days, with another question. After that, turn the bow.",
  },
  {
    when: /想法池|idea.{0,10}pool/i,
    zh: "先把想法缩成一句话，再说你缺什么：一个反对的人，一个做过的人，还是一双手。说清缺哪样，才有人接得住。",
    en: "Cut the idea to one sentence, then say what it lacks: somebody against it, somebody who has done it, or a pair of hands. People can only catch what they can see.",
  },
]

/** For whoever asks to be asked first, whatever it is about. */
export const QUESTION_FIRST = {
  zh: "先问两句。什么时候、在哪里方便？想要个什么样的人，懂哪一行？说了方向，我就去找。",
  en: "Two questions first. When and where would suit you? And what kind of person do you want, from which field? Name the field, and I will look.",
  otherwise: {
    zh: "光凭这一句，我还点不出名字。点顶上的喇叭喊一声，写清时间、地点和想找的人，谁合适谁就应。",
    en: "I can't name anybody by that alone. Put up a shout in the crew channel with the time, the place and whom you want, and whoever fits will answer.",
  },
} satisfies Texts & Pick<Saying, "otherwise">

/** Where to go when the answer to what the captain has just asked finds nobody. */
export const wayOnAfter = (lastReply: string | undefined): Texts | undefined =>
  [...SAYINGS, QUESTION_FIRST].find(({ zh, en }) => lastReply === zh || lastReply === en)?.otherwise

/** What the captain says next in an exchange that a saying began. */
export function sayNext(lastReply: string): string | undefined {
  for (const { offer, zh, en, later = [] } of SAYINGS) {
    const exchange = [...(offer ? [offer] : []), { zh, en }, ...later]
    const at = exchange.findIndex((one) => lastReply.endsWith(one.zh) || one.en === lastReply)
    if (at >= 0) return exchange[at + 1]?.[exchange[at]?.en === lastReply ? "en" : "zh"]
  }
  return undefined
}

/** Said when a question asks for people whom nobody here resembles. */
export const NOBODY_FITS: Texts = {
  zh: "我把船上的名单看了一遍，这个方向还没有合适的人。我不拿不相干的名字凑数。\n\n再补一句，我好重新下网：哪个行业，在哪座城市，想一起做什么？",
  en: "I went through everybody aboard, and nobody fits this yet. I won't fill the gap with names that don't.\n\nGive me one more line and I will cast again: which field, which city, and what do you want to do together?",
}

/** Said above people from other fields, once everybody who fits has been named. */
export const NOBODY_ELSE: Texts = {
  zh: "这条航线上我看得到的，都给你点过名了。换个方向，这几位也值得见：",
  en: "I have named everybody I can see on that course. From other directions, these are worth your time too:",
}

/** The same where the search was for anybody. */
export const FURTHER_ON: Texts = { zh: "再往下看，还有这几位：", en: "Looking further, there are these:" }

/** Where the next step is a button, or the rest of a list. */
export const ON_THE_CARD: Texts = {
  zh: "都在上面的卡片里了，按哪一个由你。",
  en: "It is all on the card above; which button to press is up to you.",
}

export const WHO_IS_MEANT: Texts = {
  zh: "你说的是哪一位？给我一个名字。",
  en: "Whom do you mean? Give me a name.",
}
