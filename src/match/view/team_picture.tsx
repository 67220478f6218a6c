import { useState } from 'react'
import styles from './team_picture.module.css'

interface Props {
  /** Empty if the team has no picture. */
  address: string
  /** The width and the height in pixels. */
  size: number
}

/** The round picture of a team. A shield is shown until the picture has loaded. */
export function TeamPicture({ address, size }: Props) {
  const [shown, setShown] = useState('')
  return (
    <span className={styles.picture} style={{ width: size, height: size }}>
      {shown !== address || !address ? shield : undefined}
      {address && <img key={address} src={address} alt="" onLoad={() => setShown(address)} />}
    </span>
  )
}

const shield = (
  <svg viewBox="0 0 40 40" aria-hidden="true">
    <path d="M20 7c4 3 8 4 12 4v10c0 6-5 10-12 13C13 31 8 27 8 21V11c4 0 8-1 12-4Z" fill="#b9c3cf" />
    <path d="M20 7v27C13 31 8 27 8 21V11c4 0 8-1 12-4Z" fill="#8e9bab" />
  </svg>
)
