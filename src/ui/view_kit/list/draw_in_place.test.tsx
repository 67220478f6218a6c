/*
 * Draws records that have no keys of their own, then reuses the row for another author with fewer
 * records.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { drawInPlace } from '#/ui/view_kit/list/draw_in_place.tsx'

const Records = ({ texts }: { texts: readonly string[] }) => (
  <p>
    {drawInPlace(texts, (text) => (
      <span>{text}</span>
    ))}
  </p>
)

test('A reused row shows nothing of the former author, even if they had two equal records', async () => {
  const view = mount(<Records texts={['近3红', '近3红', '连5']} />)
  await expect.element(page.getByRole('paragraph')).toHaveTextContent('近3红近3红连5')
  view.show(<Records texts={['连9']} />)
  // A plain string would also match a part of the text. The anchors make sure that no former
  // record is left.
  await expect.element(page.getByRole('paragraph')).toHaveTextContent(/^连9$/)
})
