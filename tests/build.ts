import { build } from 'vite'

/** Makes the production build that the journeys run through. */
export default async () => {
  await build({ logLevel: 'error' })
}
