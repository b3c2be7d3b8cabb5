/**
 * Words shared by the cards; shareOf names the company, to tell equal buttons apart.
 */
export const CARD_TEXTS = {
  mine: ["我的发布", "My post"],
  details: ["查看详情", "Details"],
  share: ["分享图", "Poster"],
  shareOf: [
    (company: string) => `生成 ${company} 内推分享图`,
    (company: string) => `Poster of the ${company} referral`,
  ],
  reach: ["私信发布者", "Message"],
  reaching: ["打开中…", "Opening…"],
} as const
