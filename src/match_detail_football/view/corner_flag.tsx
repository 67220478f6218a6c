export const CornerFlag = ({ size = 10 }: { size?: number }) => (
  <svg width={size * 0.9} height={size} viewBox="0 0 9 10" aria-hidden="true">
    <path d="M1 .5v9" stroke="currentcolor" strokeLinecap="round" />
    <path d="M1.5.5 8.5 3l-7 2.5z" fill="var(--design-blue)" />
  </svg>
)
