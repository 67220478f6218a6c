/** The picture for a list without entries. */
export function NoDataPicture() {
  return (
    <svg width="120" height="88" viewBox="0 0 120 88" fill="none" strokeLinecap="round" aria-hidden>
      <ellipse cx="60" cy="82" rx="44" ry="4" fill="var(--bg3)" />
      <g stroke="var(--border3)" strokeWidth="2">
        <path d="M34 12h40l14 14v46a6 6 0 0 1-6 6H34a6 6 0 0 1-6-6V18a6 6 0 0 1 6-6Z" fill="var(--bg1)" />
        <path d="M74 12v10a4 4 0 0 0 4 4h10" fill="var(--bg2)" />
        <path d="M40 30h22M40 42h36M40 54h16" />
        <circle cx="82" cy="58" r="12" fill="var(--bg1)" />
        <path d="m91 67 9 9" strokeWidth="4" />
      </g>
    </svg>
  )
}
