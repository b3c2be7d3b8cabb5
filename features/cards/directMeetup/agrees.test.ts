/*
 * Pins down which replies let an invitation go out and which leave it waiting for the member. The
 * table has a list of replies for either outcome, and `agrees` is run on each of them. Many of the
 * waiting ones open with a yes as well, but go on with a question, a condition or a doubt, so a
 * looser pattern shows up here.
 */
import { agrees } from "./agrees"

test.each([
  [
    "go out",
    [
      "好的",
      "好的。",
      "好，帮你约周屿。",
      "好嘞～这就去约",
      "没问题，我来约**周屿**喝咖啡！",
      "好的，约**周屿**。带一个你真想知道的问题去，就够聊了。",
      "当然可以，马上帮你约。周屿最近在做播客，你们会聊得来。",
      "我帮你约周屿明天下午三点喝咖啡。",
      "好的。陆一帆和苏晚晴都在学校。",
      "OK! 周屿 will be glad.",
      "Sure, I'll invite 周屿 for coffee.",
      // It says that it has gone out, whatever it asks afterwards.
      "好，已经帮你向**周屿**发出咖啡邀请。",
      "邀请发出去了。要不要我再帮你想几个话题？",
      "好的，邀请已经发出，你们想先聊点什么？",
      "Done, 周屿 has your invitation. Want some topics?",
    ],
  ],
  [
    "wait",
    [
      "",
      "周屿不想被打扰。",
      "请问是哪位周屿",
      "Zhou Yu is away this month.",
      "**周屿**在做播客，值得坐下来聊！",
      "周屿这个月出差。",
      "好久没人约他了。",
      "行程满了，周屿下周才回来。",
      "好的，请问是哪位周屿",
      "好的，不过周屿最近不想被打扰。",
      "好的，等你确认时间我就发。",
      "好的，我可以帮你约他。",
      "好的。你们昨天见过。",
      "想约在哪天？",
      "没问题。你希望几点、在哪里见？",
      "需要我现在帮你发出邀请吗？",
      "我先拟了一版，你看合适吗？",
      "约周屿喝咖啡，对吗？",
      "抱歉，我不能直接替你发邀请。",
      "你说的是做储能的那位周屿吗？",
      "草稿写好了，你点头我就发。",
      "邀请等你点头再发出。",
      "邀请昨天已经发出了，他还没回。",
      "你已经给他发过邀请了，要再约一次吗？",
      "名录里没查到这个人。",
      "帮你想想怎么约周屿比较好？",
      "Sure! Which day works for you?",
      "Sure, but he is away this week.",
      "I can’t send invitations myself.",
      "Here’s a draft. Let me know what to change.",
      "Okay, once you confirm the time.",
    ],
  ],
])("the invitation is to %s below such a reply", (outcome, replies) => {
  // Each reply stays beside its result and the lists are compared whole, so a failure shows every
  // misjudged sentence at once.
  const outcomes = replies.map((reply) => [reply, agrees(reply) ? "go out" : "wait"])
  expect(outcomes).toEqual(replies.map((reply) => [reply, outcome]))
})
