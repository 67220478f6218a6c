import { useState } from 'react'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { useListen } from '#/framework/vq/use_listen.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { Login } from '#/pages/member.ts'

/** For a form that may end the user's login. The login page then opens at once. */
export function useReturnToLogin(): void {
  const router = useRouter()
  const { user } = useService(IUserLoginManager)
  const [wasLogged] = useState(user.value !== undefined)
  useListen(user, (current) => {
    if (wasLogged && !current) void router.navigate(new Login())
  })
}
