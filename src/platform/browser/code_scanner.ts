import type { Stop } from '#/platform/listeners.ts'

export function scanInBrowser(container: HTMLElement, hear: (texts: readonly string[]) => void): Stop {
  const form = document.createElement('form')
  form.innerHTML = '<label>Code <input name="code"></label> <button>OK</button>'
  form.onsubmit = (event) => {
    event.preventDefault()
    hear([String(new FormData(form).get('code'))])
  }
  container.append(form)
  return () => form.remove()
}
