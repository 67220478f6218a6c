import { type ReactNode, StrictMode } from 'react'
import { createRoot } from 'react-dom/client'
import { onTestFinished } from 'vitest'

/** For tests: shows a view as the app does, and takes it away when the test has ended. */
export function mount(view: ReactNode): { show(view: ReactNode): void; unmount(): void } {
  const element = document.body.appendChild(document.createElement('div'))
  const root = createRoot(element)
  const unmount = () => {
    root.unmount()
    element.remove()
  }
  onTestFinished(unmount)
  const show = (next: ReactNode) => root.render(<StrictMode>{next}</StrictMode>)
  show(view)
  return { show, unmount }
}
