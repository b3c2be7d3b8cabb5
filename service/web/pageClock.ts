/** The page with a script before all others that moves the browser's `Date` to `now`, from where it runs on. */
export function withClock(page: string, now: number): string {
  const script = `<script>{
  const RealDate = Date
  const offset = ${now} - RealDate.now()
  const now = () => RealDate.now() + offset
  globalThis.Date = new Proxy(RealDate, {
    construct: (target, given, subclass) => Reflect.construct(target, given.length ? given : [now()], subclass),
    apply: () => new RealDate(now()).toString(),
    get: (target, key) => (key === "now" ? now : target[key]),
  })
}</script>`
  return page.replace(/<head[^>]*>/i, (head) => head + script)
}
