import { type AskedBefore, talkOfMeeting } from "../askedBefore"

/** "组个火锅局" and "再凑一桌" begin another table, "就这么组局吧" doesn't. */
const BEGINS_A_TABLE =
  /(组织?|攒|凑|整|弄|搞|约|开|张罗|发起|拼)[起出成]?(一|个|几)[^，,。！!？?\s]*[局桌]|(另外|再|重新).{0,4}(组|攒|凑|约|开)/

/** Everything that was said about a table since it was asked for, the last message first. */
export function saidOfTable(asked: AskedBefore, askedBefore: readonly AskedBefore[]): AskedBefore[] {
  // "里面有研一的吗" brings people, and "不喝酒的哈" may bring none.
  const above = talkOfMeeting(askedBefore)
  const said = [asked, ...above.slice(0, above.findLastIndex(({ intent }) => intent === "meetup") + 1)]
  return said.slice(0, said.findIndex(({ query }) => BEGINS_A_TABLE.test(query)) + 1 || undefined)
}
