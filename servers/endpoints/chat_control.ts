import { chatterOf } from '../chat/chat_rooms.ts'
import { talkers } from '../chat/talk.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { badOrder, json } from '../http/reply.ts'

/** Orders of `/control/` for the chat rooms. */
export default endpoints(({ chat, clock }) => {
  /**
   * Makes something happen in a room, such as a message or a cheer. Returns false if there is nothing named `what`. The
   * `number` makes repetitions differ.
   */
  function happen(id: string, what: string | undefined, text: string, number: number): boolean {
    const room = chat.find(id)!
    const person = chatterOf(talkers[number % talkers.length]!)
    const last = room.messages.findLast(({ sender }) => sender)
    if (what === 'say') room.say(person, text, clock.now)
    else if (what === 'event') room.add({ case: 'event', value: { text } }, clock.now)
    else if (what === 'join') room.join(person)
    else if (what === 'cheer') room.cheer(person, 1 + (number % 12))
    else if (what === 'recall') last && room.recall(last.id)
    else if (what === 'clearUser') last && room.clearUser(last.sender!.userId)
    else if (what === 'clearAll') room.clearAll()
    else if (what === 'reject') last && room.reject(last.id, text)
    else return false
    return true
  }

  return [
    get('control', '/chat', () =>
      json(Object.fromEntries(chat.all.map(({ id, visitorCount }) => [id, visitorCount]))),
    ),

    post('control', '/chat', ({ query: { how } }) => {
      if (!['drop', 'refuse', 'silent', 'calm'].includes(how ?? ''))
        return badOrder(`Nothing is called "${how}"`)
      if (how === 'refuse' || how === 'calm') chat.isClosed = how === 'refuse'
      for (const room of chat.all) {
        if (how === 'drop') room.drop()
        else if (how !== 'refuse') room.cutOff(how === 'silent')
      }
      return json({})
    }),

    post('control', '/chat/:room', ({ params: { room = '' }, query }) => {
      const { what, text = '大家好', times = '1', perSecond } = query
      const count = Number(times)
      if (!chat.find(room)) return badOrder(`No room ${room}`)
      const next = (number: number) => happen(room, what, count > 1 ? `${text} ${number + 1}` : text, number)
      if (!next(0)) return badOrder(`Nothing is called "${what}"`)
      let done = 1
      if (!perSecond) while (done < count) next(done++)
      else {
        const timer = setInterval(() => {
          if (done < count) next(done++)
          else clearInterval(timer)
        }, 1000 / Number(perSecond))
      }
      return json({})
    }),
  ]
})
