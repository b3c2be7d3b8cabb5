/*
 * Serves three fixed bilingual pages, each at an address ending in a slash, with a redirect from
 * the address without it. The texts are plain data; `draw` turns one into a whole HTML document,
 * and the loop at the end registers the routes when the module loads. Each request draws its page
 * anew and derives the security policy from the finished text.
 */
import { Hono } from "hono"
import { html } from "hono/html"
import type { ServiceEnv } from "../http/context"
import { pagePolicy } from "./pagePolicy"

/**
 * Each line holds both languages, so the type check catches a sentence that lacks its translation.
 */
type Page = { title: string; english: string; lines: { zh: string; en: string }[] }

const TERMS: Page = {
  title: "用户协议",
  english: "Terms of Service",
  lines: [
    {
      zh: "这是 SilTPath 在你自己电脑上运行的本地版本，供试用和测试。",
      en: "This is the local copy of SilTPath. It runs on your own computer, for trying and testing the app.",
    },
    {
      zh: "这里的同学都是虚构的，他们不会回信，也不会赴约。",
      en: "The members in it are made up. They can't write back and won't come to a meetup.",
    },
    {
      zh: "请像对待真人一样写字：正式的服务对骚扰和滥用零容忍。",
      en: "Write as you would to real people: the real service does not tolerate harassment or abuse.",
    },
  ],
}

/**
 * These sentences describe how the program behaves: a change to what it stores or sends has to be
 * matched here, in both languages.
 */
const PRIVACY: Page = {
  title: "隐私政策",
  english: "Privacy Policy",
  lines: [
    {
      zh: "你发到这里的一切只留在这个程序的内存里，程序结束就消失。",
      en: "What you send here stays in this program's memory and is gone when the program ends.",
    },
    {
      zh: "它只回应这台电脑，不向任何地方发送数据，也不寄出邮件。",
      en: "It answers this computer alone, sends nothing anywhere and mails nothing to anybody.",
    },
    {
      zh: "浏览器会记住你的登录状态、设置和最近的对话；清除本站数据，它们就一起删除。",
      en: "Your browser keeps your sign-in, your settings and your last conversation; clearing this site's data removes them.",
    },
  ],
}

const SUPPORT: Page = {
  title: "支持与联系我们",
  english: "Support & contact",
  lines: [
    {
      zh: "这是你自己电脑上的本地版本，没有人在另一端接收反馈。",
      en: "This is the local copy on your own computer: nobody receives feedback at the other end.",
    },
    {
      zh: "想从头开始，重新启动程序即可；所有数据会恢复原样。",
      en: "To begin afresh, start the program again: all data goes back to what it was.",
    },
  ],
}

/**
 * The `html` tag escapes the strings put into it, but leaves the nested `html` paragraphs as
 * markup. The document is Chinese, so the English parts carry their own `lang` for screen readers
 * and fonts.
 */
const draw = ({ title, english, lines }: Page) => html`<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title} · SilTPath</title>
<style>
  body { margin: 0; background: #f8f1e5; color: #14110d; font: 17px/1.75 Georgia, "Songti SC", "Noto Serif CJK SC", serif }
  main { max-width: 34rem; margin: 12vh auto; padding: 2rem 1.75rem; background: #fbf7ee; border: 1px solid #d9c7aa; border-top: 4px solid #c79a4a }
  @media (max-width: 38rem) { main { margin: 1rem } }
  h1 { margin: 0 0 1.5rem; font-size: 1.6rem; line-height: 1.3 }
  h1 small { display: block; font-size: 1rem; font-weight: 400; color: #756b5e }
  p { margin: 0 0 1.25rem }
  p span { display: block; color: #756b5e; font-size: .95rem; line-height: 1.5 }
  a { color: #755323 }
</style>
</head>
<body>
<main>
<h1>${title}<small lang="en">${english}</small></h1>
${lines.map(({ zh, en }) => html`<p>${zh}<span lang="en">${en}</span></p>`)}
<a href="/web/">SilTPath</a>
</main>
</body>
</html>`

export const legalPages = new Hono<ServiceEnv>()
// `as const` keeps each entry a pair of path and page; as a plain array, both variables would have
// the type of either.
for (const [path, page] of [
  ["/terms", TERMS],
  ["/privacy", PRIVACY],
  ["/support", SUPPORT],
] as const) {
  // Hono tells `/terms` from `/terms/` by default, so both need a route. The target starts at the
  // server's root, whatever prefix these routes are mounted under.
  legalPages.get(path, (c) => c.redirect(`${path}/`))
  legalPages.get(`${path}/`, async (c) => {
    // The tag may give a promise or a string object; awaiting and converting leaves a plain string
    // for the policy to search.
    const text = String(await draw(page))
    // Made per request because the policy names the host that was asked for.
    return c.html(text, 200, { "Content-Security-Policy": pagePolicy(text, c.req.header("host")) })
  })
}
