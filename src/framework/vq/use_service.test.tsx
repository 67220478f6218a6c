/*
 * Checks that a view holds on to the service it looked up first, even if it is drawn again with
 * other props.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { mount } from '#/framework/vq/mount.tsx'
import { InjectorObjectContainer, serviceKey } from '#/framework/vq/object_container.ts'
import { useService } from '#/framework/vq/use_service.ts'

const ITicket = serviceKey<{ number: number }>('test.ITicket')

const Visitor = ({ name }: { name: string }) => <p>{`${name} has ${useService(ITicket).number}`}</p>

test('a view keeps what it has looked up, also when every lookup builds it anew', async () => {
  let last = 0
  const services = new InjectorObjectContainer()
  services.register(ITicket, () => ({ number: ++last }))
  const view = mount(<Visitor name="Ann" />, { services })
  await expect.element(page.getByText('Ann has')).toBeVisible()
  // The number reached after mounting is the baseline, not 1, because React may run a memo
  // function more than once at first, for example in StrictMode.
  const ticket = last
  view.show(<Visitor name="Bea" />)
  await expect.element(page.getByText('Bea has')).toBeVisible()
  expect(last).toBe(ticket)
})
