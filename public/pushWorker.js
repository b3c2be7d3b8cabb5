// The service only wakes the browser up. A notice names nobody, since others may be using the same computer.

const INBOX = new URL("inbox", self.registration.scope).href

self.addEventListener("push", (event) => {
  const body = self.navigator.language.startsWith("zh") ? "有新动静" : "New activity"
  event.waitUntil(self.registration.showNotification("漾", { body, icon: "favicon.png", tag: "activity" }))
})

self.addEventListener("notificationclick", (event) => {
  event.notification.close()
  event.waitUntil(openInbox())
})

/** A page that shows something else stays as it is: it may hold a draft. */
async function openInbox() {
  const pages = await self.clients.matchAll({ type: "window", includeUncontrolled: true })
  const inbox = pages.find(({ url }) => url.startsWith(INBOX))
  return inbox ? inbox.focus() : self.clients.openWindow(INBOX)
}
