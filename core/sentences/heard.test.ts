/*
 * Checks which misheard, romanised or shortened names become a member's full name, and which texts
 * come back unchanged.
 */
import "../plan/learnt"
import { heard } from "./heard"

/**
 * 王伟 and 王维 are both Wang Wei, so 王唯 fits two members.
 */
const members = ["姚佳宜", "周屿", "何小满", "林舟", "王伟", "王维", "何灿", "Mia Chen"].map((name) => ({
  id: name,
  name,
}))

test.each([
  ["约姚嘉仪后天喝个茶", "约姚佳宜后天喝个茶"],
  ["invite Yao Jiayi and yu zhou", "invite 姚佳宜 and 周屿"],
  // Two sound so.
  ["约王唯吃饭", "约王唯吃饭"],
  ["满满吧，问问她会不会滑", "何小满吧，问问她会不会滑"],
  // No names.
  ["谢谢，看看吧", "谢谢，看看吧"],
  ["满满周六有空，改周六吧", "满满周六有空，改周六吧"],
  ["do you think he can come", "do you think he can come"],
  ["下周与何小满吃饭", "下周与何小满吃饭"],
  ["约周屿和小满吃饭", "约周屿和小满吃饭"],
  ["约周屿聊聊林州的项目", "约周屿聊聊林州的项目"],
])("%s is heard as %s", (text, meant) => {
  expect(heard(text, members)).toBe(meant)
})
