/*
 * Serves the message centre: the channels, the letters in one, its settings, and the answers to
 * the user's comments. Requests from the app start at the mailbox of the signed-in user, and those
 * about one channel go on through channelOf. The handlers then read or change that mailbox or
 * channel directly. The control route differs: it takes the user from the path and puts letters
 * into the mailbox.
 */
import { CommentReplyListSchema } from '#/message/protos/comment_replies_pb.ts'
import { personOf } from '../cast.ts'
import { agoText, chinaTime } from '../clock.ts'
import { endpoints, get, post } from '../http/endpoint.ts'
import { pageOf } from '../http/page_of.ts'
import { badOrder, bytes, json, refusal, result, written } from '../http/reply.ts'
import { Refused, type ServerRequest } from '../http/request.ts'
import type { Channel, Mailbox, Received } from '../mailbox/mailbox.ts'
import { notices, replies, senderOf } from '../mailbox/senders.ts'

/** Turns a path on these servers into a whole address. The address of a page in the app stays as it is. */
const addressFor = ({ headers }: ServerRequest, address: string | undefined) =>
  address?.startsWith('/api/') ? `http://${headers.host}${address}` : (address ?? null)

const pageSize = 20

/** The message centre, see `Mailbox`. */
export default endpoints(({ accounts, clock }) => {
  const mailboxOf = ({ requireUser }: ServerRequest) => accounts.mailboxOf(requireUser())

  // Takes the channel's id from the query, even for POST routes. Because it throws when there is
  // no such channel, callers can use the result without a check.
  function channelOf(request: ServerRequest): { mailbox: Mailbox; channel: Channel } {
    const mailbox = mailboxOf(request)
    const channel = mailbox.find(Number(request.query.id))
    if (!channel) throw new Refused(refusal('消息不存在或已删除'))
    return { mailbox, channel }
  }

  // Turns a letter into the app's fields. The link goes to one of two places: an outer letter
  // fills jumpType and jumpParam and leaves route empty, while any other fills route alone.
  // Without a writer the three sender fields are null.
  const shown = (request: ServerRequest, letter: Received) => {
    const { id, title = '', text, at, picture, address, isOuter, writer } = letter
    const link = addressFor(request, address)
    return {
      messageID: id,
      title,
      content: text,
      sendTime: chinaTime(at),
      imagePath: picture ? `http://${request.headers.host}/pic${picture}` : '',
      jumpType: isOuter ? 'url_outer' : '',
      jumpParam: isOuter ? link : '',
      route: isOuter ? '' : (link ?? ''),
      senderID: writer?.userId ?? null,
      senderName: writer?.name ?? null,
      senderHeaderPic: writer?.picture ?? null,
    }
  }

  return [
    get('api', '/Member/JsonMessasgeChannel', (request) => {
      const mailbox = mailboxOf(request)
      // The first letter serves as the preview, and an empty channel gets null for its text and
      // time. Flags made with Number go out as 0 or 1, while ifKeep stays a boolean.
      const channelList = mailbox.channels.map(({ sender, letters, unread, isTop, isMuted }) => ({
        channelid: sender.channelId,
        senderID: sender.senderId,
        ifOfficial: Number(sender.kind === 'official'),
        ifWriter: Number(sender.kind === 'author'),
        ifTop: Number(isTop),
        ifLone: Number(isMuted),
        ifKeep: Boolean(sender.isKept),
        notRead: unread,
        sendContent: letters[0]?.text ?? null,
        sendTime: letters[0] ? chinaTime(letters[0].at) : null,
        senderName: sender.name,
        senderHeaderPic: sender.picture,
      }))
      return result({ totalNotread: mailbox.unread, channelList })
    }),

    post('api', '/Member/JsonMessageChannelList', (request) => {
      const { mailbox, channel } = channelOf(request)
      const { channelId, name } = channel.sender
      // Fetching the letters also marks the channel as read, so this request changes state.
      mailbox.read(channelId)
      const messgeList = channel.letters.map((letter) => shown(request, letter))
      return result({ channelid: channelId, senderName: name, messgeList })
    }),

    post('api', '/Member/JsonMessageChannelDetail', (request) => {
      const { sender, isTop, isMuted } = channelOf(request).channel
      return result({
        channelid: sender.channelId,
        ifOfficial: Number(sender.kind === 'official'),
        senderName: sender.name,
        senderHeaderPic: sender.picture,
        profile: sender.about || null,
        // Kept channels are always at the top, so they need no button for it.
        ifShowTopBtn: Number(!sender.isKept),
        ifTop: Number(isTop),
        ifLone: Number(isMuted),
        jumpType: null,
        jumpParam: null,
        route: addressFor(request, sender.address),
      })
    }),

    post('api', '/Member/JsonMessageChannelRead', (request) => {
      // Called without a channel id, this covers the whole mailbox.
      mailboxOf(request).read()
      return result(undefined, '已全部标为已读')
    }),

    post('api', '/Member/JsonRemoveMessageChannel', (request) => {
      const { mailbox, channel } = channelOf(request)
      const { channelId, isKept } = channel.sender
      // Only the exact text "true" asks for deletion. Anything else, or nothing, clears the
      // channel, which is also allowed for a kept one.
      const isDeleted = request.query.ifRealDel === 'true'
      if (isDeleted && isKept) return refusal('该消息不能删除')
      if (isDeleted) mailbox.delete(channelId)
      else mailbox.clear(channelId)
      return result(undefined, isDeleted ? '已删除' : '已清空')
    }),

    post('api', '/Member/JsonUpdateMessageChannel', (request) => {
      const { channel } = channelOf(request)
      const { ifTop, ifLone } = request.query
      // Stands before both writes, so a refused request changes neither setting. It tests whether
      // ifLone is present, not what it says.
      if (ifLone && channel.sender.kind === 'official') return refusal('官方消息不能屏蔽')
      // A missing or empty parameter leaves its setting as it was, and any text other than "true"
      // switches it off.
      if (ifTop) channel.isTop = ifTop === 'true'
      if (ifLone) channel.isMuted = ifLone === 'true'
      return result(undefined, '设置成功')
    }),

    /** The answers to the user's comments. Opening the list marks them as read. */
    get('api', '/ballpub/GetCommentSummary', (request) => {
      const mailbox = mailboxOf(request)
      // Marks the whole channel, whichever page is asked for.
      mailbox.read(replies.channelId)
      const found = mailbox.find(replies.channelId)?.letters ?? []
      const { ResultList, PageIndex, PageCount } = pageOf(found, request.query.pageIndex, pageSize)
      // Letters without an answer are dropped after the page is cut, so a page can hold fewer rows
      // than pageSize.
      const commentList = ResultList.flatMap(({ at, text, answer }) => {
        if (!answer) return []
        const { name, picture, userId } = accounts.faceOf(answer.by.userId)
        return {
          commentId: answer.commentId,
          timeDesc: agoText(at, clock.now),
          content: text,
          userId,
          userName: name,
          userPhoto: picture,
          themeId: answer.post.id,
          themeTitle: answer.post.title,
          commentType: answer.isToComment ? 2 : 1,
        }
      })
      return bytes(
        written(CommentReplyListSchema, { commentList, pageIndex: PageIndex, pageCount: PageCount }),
      )
    }),

    post('control', '/message/:id', ({ params, query: { from, text = '新消息', route, times = 1 } }) => {
      const user = accounts.find(Number(params.id))
      const person = personOf(Number(from))
      // A "from" that is given has to match a person. It may also be left out, and without a
      // person the letters come from notices.
      if (!user || (from && !person)) return badOrder('No such user')
      // A "times" of "3" sends three letters. Text that is no number becomes NaN, so the
      // comparison fails at once and nothing is sent.
      for (let index = 0; index < Number(times); index++)
        user.mailbox.send(person ? senderOf(person) : notices, { text, address: route })
      return json({ unread: accounts.mailboxOf(user).unread })
    }),
  ]
})
