import type { Community } from "../../community"
import { BLANK_MEMBER } from "../../members/member"
import { DAY_MS } from "../../time"

const MEMBER_COUNT = 300
/** A year that none of the usual members has, so that its bucket holds exactly these. */
const FULL_CLASS = { year: 1998, size: 65 }

const SURNAMES = [..."赵钱孙李吴郑冯褚卫蒋杨朱秦尤吕施张孔曹严华金魏"]
const GIVEN_NAMES = [
  "一苇",
  "听松",
  "望舒",
  "知遥",
  "予川",
  "明澈",
  "若谷",
  "岚",
  "星野",
  "怀瑾",
  "亦舟",
  "晓汀",
  "澄",
]

/** Fills the community up to 300 members, for lists that come in pages. Each takes after one of the usual ones. */
export function crowd({ members, clock }: Community) {
  const usual = [...members.values()]
  const lastNumber = Math.max(...usual.map(({ memberNo }) => memberNo))
  for (let index = 0; members.size < MEMBER_COUNT; index++) {
    const { school, city, company, role, tags } = usual[index % usual.length] ?? BLANK_MEMBER
    const year = index < FULL_CLASS.size ? FULL_CLASS.year : 2012 + (index % 14)
    const id = `u-crowd-${index + 1}`
    members.set(id, {
      ...BLANK_MEMBER,
      id,
      name: `${SURNAMES[index % SURNAMES.length]}${GIVEN_NAMES[index % GIVEN_NAMES.length]}`,
      email: `${id}@alumni.example`,
      grade: `${year} · 本科`,
      school,
      city,
      company,
      role,
      tags: [...tags],
      portraitDimKeys: {},
      memberNo: lastNumber + index + 1,
      joinedAt: clock.now() - (MEMBER_COUNT - index) * (DAY_MS / 24),
    })
  }
}
