const COFFEE = "喝咖啡"

/**
 * What a meetup is called. The service knows no kind for a film or a game, so the chat's invitation to one is of the kind for
 * coffee: it speaks of none, and asks whether it suits, or calls it off.
 */
export const meetupName = (kind: string, message: string): string =>
  kind === COFFEE &&
  /方便吗？|哪天方便？|suit you\b|取消|不用|[来去]不了|call off/.test(message) &&
  !/咖啡|coffee/i.test(message)
    ? "见面"
    : kind
