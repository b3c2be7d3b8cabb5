/*
 * Runs `calledName` over names in Chinese, Latin and mixed scripts, down to the empty string,
 * which comes back unchanged.
 */
import { calledName } from "./calledName"

test.each([
  ["许念安", "念安"],
  ["周屿", "周屿"],
  ["欧阳岚", "欧阳岚"],
  ["欧阳晚晴", "晚晴"],
  ["阿依古丽·买买提", "阿依古丽·买买提"],
  ["阿卜杜热合曼", "阿卜杜热合曼"],
  ["Mia Chen", "Mia"],
  ["Élodie Martin", "Élodie"],
  ["张伟 David", "张伟 David"],
  ["刘洋（光华12级）", "刘洋（光华12级）"],
  ["岚", "岚"],
  ["", ""],
])("%s is called %s", (name, called) => {
  expect(calledName(name)).toBe(called)
})
