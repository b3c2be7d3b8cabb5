// These reach the other member, so they do not follow the page's language. The service knows the gala's own
// invitations by them.

export const GALA_COFFEE_MESSAGE_MARKER = "8·28 那晚我们换过花瓣"
export const GALA_SECRETARY_TOPIC = "8·28 花瓣咖啡"
export const GALA_CONNECTION_MEETUP_MARKER = "8·28 团圆会 · 10 分钟深聊"
