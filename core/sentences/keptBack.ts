/** "别", "不要", but neither "要不要" nor "能不能" */
export const DONT = "(?:别|甭|(?<!要)不要|(?<!用)不用|(?<!能)不能|不许|不必|先不)"

/** Love, losses, money and surprises are told to the captain; the other reads of them only where the member has it written. */
export const CONFIDED =
  /分手|失恋|脱单|单身(?!公寓|[妈爸母父])|相亲(?!节目|角)|(?<![向究访谈服摄作资试])对象(?!编)|前任|前[男女]友|[男女]朋友(?:吵|分|闹|冷战)|暗恋|有好感|(?:^|[，,])挺可爱的?$|[你他她](?:人|还|真)*挺可爱|表白|喜欢[你她他]|追[你她他求]|被裁|裁了|[想要备算](?:辞职|离职)|裸辞|离婚|怀孕|失业了|[我刚]失业|欠[了着]?[^，]{0,3}钱|借[^，]{0,3}钱|投我|惊喜|偷偷|悄悄|瞒着|保密/
