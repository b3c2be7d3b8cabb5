const TAG = /#[\u4e00-\u9fa5a-zA-Z]+/g

/** The tags in a note about somebody, in their order and as often as they stand there. */
export const tagsOfMemo = (text: string): string[] => text.match(TAG) ?? []
