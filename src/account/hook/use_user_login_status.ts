import type { User } from '#/account/model/user.ts'
import { IUserLoginManager } from '#/account/service/user_login_manager.ts'
import { useService } from '#/framework/vq/use_service.ts'
import { useSubject } from '#/framework/vq/use_subject.ts'
import { useRouter } from '#/framework/vq_router2/use_router.ts'
import { Login } from '#/pages/member.ts'

export interface UserLoginStatus {
  readonly isLogged: boolean
  readonly currentUser: User | undefined
  /** Opens the login page if nobody is logged in. Returns whether somebody is logged in afterwards. */
  checkAndLogin(): Promise<boolean>
  logout(): void
}

/** For screens that look different with a user, or that need a login for some of their actions. */
export function useUserLoginStatus(): UserLoginStatus {
  const router = useRouter()
  const loginManager = useService(IUserLoginManager)
  const currentUser = useSubject(loginManager.user)
  const isLogged = () => loginManager.user.value !== undefined
  return {
    isLogged: currentUser !== undefined,
    currentUser,
    async checkAndLogin() {
      if (!isLogged()) await router.navigate(new Login())
      return isLogged()
    },
    logout: () => loginManager.logout(),
  }
}
