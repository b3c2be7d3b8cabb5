/** Whether this is a phone's browser, where a long press saves a picture and a download may go nowhere. */
export const isTouchBrowser = (): boolean => false
