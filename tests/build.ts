import { build } from 'vite'

/** All journeys run through the production build of this moment. */
export default async () => {
  await build({ logLevel: 'error' })
}
