import { endpoints, get, post } from '../http/endpoint.ts'
import { refusal, result, text } from '../http/reply.ts'

/** The values of "kind" that tell what is reported. */
const ReportKind = { article: '1', chatMessage: '7' } as const

/** What users write to the operators: feedback on the app, and reports of what others wrote. */
export default endpoints(({ articles, chat, clock, posts, uploads }) => [
  post('api', '/tool/feedback', ({ query, files, requireUser }) => {
    const { content = '', Kind } = query
    if (Kind) return text(content.trim() ? '举报成功，我们会尽快处理' : '请填写举报内容')
    const user = requireUser()
    if (content.trim().length < 5) return refusal('内容不少于5个字')
    const picture = files.find(({ field }) => field === 'imgFile')?.file
    if (picture && !picture.type.startsWith('image/')) return refusal('请上传图片')
    user.feedback.push({
      content,
      picture: picture && uploads.keep(picture),
      at: clock.now,
      isAnswered: false,
    })
    // Users who ask for the professional mode get a switch for it.
    return result({ isPro: content.includes('专业模式') }, '感谢您的反馈')
  }),

  get('api', '/tool/getfeedbacktitle', ({ query: { kind, id = '' } }) => {
    if (kind === ReportKind.chatMessage) {
      const message = chat.all.flatMap(({ messages }) => messages).find((it) => String(it.id) === id)
      if (message?.content.case !== 'text' || !message.sender) return refusal('消息不存在')
      const { userId, userName } = message.sender
      // JSON can't hold the message's own id: it is too large.
      return result({
        ArticleKind: 7,
        ArticleID: 0,
        Title: message.content.value.text,
        WriterId: userId,
        WriterName: userName,
      })
    }
    const number = Number(id)
    if (!Number.isSafeInteger(number) || number <= 0) return refusal('内容不存在')
    const article = kind === ReportKind.article ? articles.find(number) : undefined
    const post = kind === ReportKind.article ? undefined : posts.find(number)
    const writer = article?.writer ?? post?.author
    if (!writer) return refusal('内容不存在')
    return result({
      ArticleKind: Number(kind),
      ArticleID: number,
      Title: (article ?? post)!.title,
      WriterId: writer.userId,
      WriterName: writer.name,
    })
  }),
])
