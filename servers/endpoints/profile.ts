/*
 * Lets a signed-in user change their own name, picture and description. Each change writes
 * straight to the user object from requireUser, after refusals that leave it untouched.
 */
import { endpoints, get, post } from '../http/endpoint.ts'
import { refusal, result } from '../http/reply.ts'

/** Changes what other users see of somebody: their name, picture and text. */
export default endpoints(({ accounts, uploads }) => [
  get('api', '/account/ModifyUserName', ({ requireUser }) => {
    // Called only to demand a user. Its result isn't needed.
    requireUser()
    return result({ tips: '仅可修改一次', btnStr: '确认修改？' })
  }),
  get('api', '/account/DoModifyUserName', ({ query: { newUserName = '' }, requireUser }) => {
    const user = requireUser()
    if (!user.canModifyUserName) return refusal('昵称仅可修改一次')
    if (!newUserName.trim()) return refusal('昵称不能为空')
    if (accounts.isNameTaken(newUserName)) return refusal('该昵称已被使用')
    user.userName = newUserName
    // The one permitted change is used up only here, after all refusals, so an empty or taken name
    // doesn't cost the user their chance.
    user.canModifyUserName = false
    return result(undefined, '昵称已修改')
  }),

  post('api', '/member/uploadheaderpic', ({ files, requireUser }) => {
    const user = requireUser()
    const picture = files.find(({ field }) => field === 'file')?.file
    // A missing "file" field gives undefined, which the negation turns into the same refusal as a
    // wrong type.
    if (!picture?.type.startsWith('image/')) return refusal('请上传图片')
    user.headerPic = uploads.keep(picture)
    return result(undefined, '头像已修改')
  }),

  post('api', '/member/savedescription', ({ query: { desc = '' }, requireUser }) => {
    const user = requireUser()
    if (!desc.trim()) return refusal('简介不能为空')
    user.desc = desc
    return result(undefined, '简介已修改')
  }),
])
