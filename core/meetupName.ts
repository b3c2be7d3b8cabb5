const COFFEE = "喝咖啡"

/** "聊聊「电影」" is a topic, and "看完我请你喝咖啡" comes after what they meet for. */
const BESIDE = /「[^」]*」|[完后][^，。]{0,8}咖啡/g
const ASKS_OR_CALLS_OFF = /方便吗？|哪天方便？|suit you\b|取消|不用|[来去]不了|call off/
const SOMETHING_ELSE =
  /电话|视频|语音|展览?(?=[，。？！吧吗]|$)|电影|演出|音乐会|[打踢看]\S{0,4}球|桌游|爬山|跑步|散步|徒步|骑车|逛|问你借|借我|帮我|\b(?:phone|call|video|film|movie|concert|hike|hiking|walk|borrow)\b/i

/**
 * What a meetup is called. The service knows no kind for a film or a game, so the chat's invitation to one is of the kind for
 * coffee: it speaks of none, and asks whether it suits, names what it is for, or calls it off.
 */
export function meetupName(kind: string, message: string): string {
  if (kind !== COFFEE) return kind
  if (/先取消了/.test(message)) return "见面"
  const text = message.replace(BESIDE, "")
  const isOther = ASKS_OR_CALLS_OFF.test(text) || SOMETHING_ELSE.test(text)
  return isOther && !/咖啡|coffee/i.test(text) ? "见面" : kind
}
