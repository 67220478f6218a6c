import { type ReactNode, useEffect, useState } from 'react'
import { useClose } from '#/framework/vq_router2/use_router.ts'

interface Props {
  isLoggedIn: boolean
  loginPage: ReactNode
  children: ReactNode
}

/** Shows the login page until the user is logged in, and then the screen. When the user logs out, the page closes. */
export function LoggedRequired({ isLoggedIn, loginPage, children }: Props) {
  const close = useClose()
  const [isOpen, setIsOpen] = useState(isLoggedIn)
  if (isLoggedIn && !isOpen) setIsOpen(true)
  const hasLoggedOut = isOpen && !isLoggedIn
  useEffect(() => {
    if (hasLoggedOut) close()
  }, [hasLoggedOut, close])
  return isOpen ? children : loginPage
}
