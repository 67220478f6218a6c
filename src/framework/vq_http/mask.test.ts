/*
 * Nests an address in others and expects just its secret to change.
 */
import { expect, test } from 'vitest'
import { maskSecrets } from '#/framework/vq_http/mask.ts'

test('hides a token however deep its address lies in others', () => {
  let address = 'https://h/a?id=1&app_token=secret'
  for (const path of ['', '/web?url=', '/login?returnUrl=', '/web?url=https://h/?next=']) {
    // Each round encodes "=" again: `%3D`, `%253D`, `%25253D`.
    address = path ? path + encodeURIComponent(address) : address
    expect(maskSecrets(address)).toBe(address.replace('secret', '***'))
  }
})
