import { type ReactNode, useEffect, useState } from 'react'
import { useClose } from '#/framework/vq_router2/use_router.ts'

interface Props {
  isLoggedIn: boolean
  loginPage: ReactNode
  children: ReactNode
}

/** A screen that is nothing without a user: the login page stands in for it, and it leaves together with the user. */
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
