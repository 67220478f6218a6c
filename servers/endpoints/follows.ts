import type { Decided } from '../articles/articles.ts'
import { Records, recentText, runOf } from '../articles/records.ts'
import { authorOf, type Person, personOf, predictors, wonOfLastTen } from '../cast.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { pageOf } from '../http/page_of.ts'
import { json, refusal, result } from '../http/reply.ts'

/** What somebody is followed as, by the number that stands for it. */
const roles: Readonly<Partial<Record<string, Person['role']>>> = {
  1: 'author',
  2: 'planner',
  3: 'predictor',
  4: 'fan',
}

const pageSize = 20

/** In the forum anybody can be followed. */
function find(role: Person['role'], id: number): Person | undefined {
  if (role === 'author') return authorOf(id)
  const person = personOf(id)
  const isKnown =
    role === 'predictor' ? predictors.some(({ userId }) => userId === id) : person?.role === role
  return role === 'fan' || isKnown ? person : undefined
}

function recordOf({ role, userId }: Person, tips: readonly Decided[]) {
  if (role === 'fan' || (role === 'author' && tips.length === 0)) return []
  if (role === 'author')
    return [
      { redText: recentText(tips), otherText: '' },
      { redText: '连红', otherText: `${runOf(tips)}场` },
    ]
  const won = wonOfLastTen(userId)
  const recent = { redText: `近10中${won}`, otherText: `胜率${won * 10}%` }
  return userId % 3 === 0 ? [recent, { redText: '连红', otherText: `${won}场` }] : [recent]
}

/** The users whom somebody follows, those followed last at the top. */
export default endpoints(({ articles }) => [
  get('api', '/member/GetFollowList', ({ query: { type = '', pageIndex }, requireUser }) => {
    const { followed } = requireUser()
    const role = roles[type]
    if (!role) return json({ status: 1 })
    const ids = [...followed[role]].reverse()
    const { ResultList, PageIndex, PageCount } = pageOf(ids, pageIndex, pageSize)
    const records = role === 'author' ? new Records(articles) : undefined
    const list = ResultList.flatMap((id) => {
      const person = find(role, id)
      if (!person) return []
      const { name, picture } = person
      const author = role === 'author' ? authorOf(id) : undefined
      const tips = (author && records?.of(author).tips) ?? []
      return [{ UserId: id, UserName: name, HeaderPic: picture, descList: recordOf(person, tips) }]
    })
    return json({ status: 0, data: { PageIndex, PageCount, list } })
  }),

  get('api', '/member/OprFollow', ({ query: { foType = '', likeId, opr }, requireUser }) => {
    const { followed } = requireUser()
    const role = roles[foType]
    const id = Number(likeId)
    if (!role || !find(role, id)) return refusal('用户不存在')
    if (opr === '1') followed[role].add(id)
    else followed[role].delete(id)
    return result(undefined, opr === '1' ? '关注成功' : '已取消关注')
  }),
])
