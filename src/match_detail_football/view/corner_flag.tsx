/** The drawing is 9 wide and 10 high. */
export const cornerFlag = (
  <>
    <path d="M1 .5v9" stroke="currentcolor" strokeLinecap="round" />
    <path d="M1.5.5 8.5 3l-7 2.5z" fill="var(--design-blue)" />
  </>
)
