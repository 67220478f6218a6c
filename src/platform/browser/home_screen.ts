export function showHomeScreen(): { close: () => void; closed: Promise<void> } {
  let close = () => {}
  const closed = new Promise<void>((resolve) => {
    close = resolve
  })
  return { close, closed }
}

export function showClosedScreen(): void {
  location.replace('about:blank')
}
