import { useEffect, useState } from 'react'
import { isOneClickLoginReady } from '#/account/one_click_login/one_click_number.ts'
import { AccountPage } from '#/account/view/account_page.tsx'
import { useBackHandler } from '#/framework/vq_router2/use_router.ts'
import { AccountLoginPage } from '#/member/view/login/account_login_page.tsx'
import { ELoginPage } from '#/member/view/one_click_login/e_login_page.tsx'

/**
 * Offers a login with the phone's own number if the carrier confirms it. Otherwise asks for phone number and password.
 */
export function LoginPage({ returnUrl }: { returnUrl?: string }) {
  const [isOneClick, setIsOneClick] = useState<boolean>()
  const [isOtherNumber, setIsOtherNumber] = useState(false)
  useBackHandler(isOtherNumber, () => setIsOtherNumber(false))
  useEffect(() => {
    void isOneClickLoginReady().then(setIsOneClick)
  }, [])
  if (isOneClick === undefined) return <AccountPage />
  if (!isOneClick || isOtherNumber) return <AccountLoginPage returnUrl={returnUrl} />
  // The other login appears inside this page, not as a new one. So code that waits for this page to close still gets
  // the user.
  return <ELoginPage returnUrl={returnUrl} onAccountLogin={() => setIsOtherNumber(true)} />
}
