import { Records, recentText, runOf } from '../articles/records.ts'
import { authorOf, type Person, personOf, planners, predictors } from '../cast.ts'
import { Standings } from '../guess/standings.ts'
import { endpoints, get } from '../http/endpoint.ts'
import { pageOf } from '../http/page_of.ts'
import { json, refusal, result } from '../http/reply.ts'
import { PlannerRecords } from '../plan/planner_records.ts'

/** The roles in which a person can be followed, by their numbers. */
const roles: Readonly<Partial<Record<string, Person['role']>>> = {
  1: 'author',
  2: 'planner',
  3: 'predictor',
  4: 'fan',
}

const pageSize = 20

/** The person with this id, if they can be followed in this role. In the forum everybody can. */
function find(role: Person['role'], id: number): Person | undefined {
  if (role === 'author') return authorOf(id)
  const person = personOf(id)
  const known = role === 'predictor' ? predictors : planners
  return role === 'fan' || known.some(({ userId }) => userId === id) ? person : undefined
}

/** The people whom a user follows, those followed last at the top. */
export default endpoints(({ articles, predictions, plans }) => {
  /** Returns a function that gives a person's record: that of an expert, a predictor or a planner. */
  function recordsFor(role: Person['role']): (id: number) => object[] {
    const shown = (recent: string, label: string, value: string) =>
      recent
        ? [
            { redText: recent, otherText: '' },
            { redText: label, otherText: value },
          ]
        : []
    if (role === 'author') {
      const records = new Records(articles)
      return (id) => {
        const { tips } = records.of(authorOf(id)!)
        return shown(recentText(tips) ?? '', '连红', `${runOf(tips)}场`)
      }
    }
    if (role === 'predictor') {
      const standings = new Standings(predictions)
      return (id) => {
        const { recentText: recent, run } = standings.of(id)
        return shown(recent, '连红', `${run}场`)
      }
    }
    if (role === 'fan') return () => []
    const records = new PlannerRecords(plans)
    return (id) => {
      const { recent, run } = records.of(id)
      return shown(`近${recent.length}中${recent.filter(Boolean).length}`, '连红', `${run}期`)
    }
  }

  return [
    get('api', '/member/GetFollowList', ({ query: { type = '', pageIndex }, requireUser }) => {
      const { followed } = requireUser()
      const role = roles[type]
      if (!role) return json({ status: 1 })
      const ids = [...followed[role]].reverse()
      const { ResultList, PageIndex, PageCount } = pageOf(ids, pageIndex, pageSize)
      const recordOf = recordsFor(role)
      const list = ResultList.flatMap((id) => {
        const person = find(role, id)
        if (!person) return []
        const { name, picture } = person
        return [{ UserId: id, UserName: name, HeaderPic: picture, descList: recordOf(id) }]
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
  ]
})
