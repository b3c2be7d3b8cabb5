import { calledName } from "./calledName"

test.each([
  ["许念安", "念安"],
  ["周屿", "周屿"],
  ["欧阳岚", "欧阳岚"],
  ["欧阳晚晴", "晚晴"],
  ["阿依古丽·买买提", "阿依古丽·买买提"],
  ["Mia Chen", "Mia"],
  ["岚", "岚"],
  ["", ""],
])("%s is called %s", (name, called) => {
  expect(calledName(name)).toBe(called)
})
