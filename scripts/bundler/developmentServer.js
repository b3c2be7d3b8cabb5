// Expo's development server has the screens at its root. All else is where the built app finds it, on the page's own
// origin: what the service answers, and the files of public/ below /web.
const { request } = require("node:http")

const ELSEWHERE = /^\/(api\/|web\/[^?]*\.\w+(\?|$))/

/** For Metro's `server.enhanceMiddleware`. */
exports.besideService = (service) => (answerFromSources) => (incoming, outgoing, next) => {
  const { method, headers, url } = incoming
  if (!ELSEWHERE.test(url)) return answerFromSources(incoming, outgoing, next)
  const forwarded = request(service + url, { method, headers }, (answer) => {
    outgoing.writeHead(answer.statusCode, answer.headers)
    answer.pipe(outgoing)
  })
  // The service is starting, or has ended: the page sees a lost connection.
  forwarded.on("error", () => outgoing.destroy())
  incoming.pipe(forwarded)
}
