import { endpoints, get } from '../http/endpoint.ts'
import { webPage } from '../http/web_page.ts'

/** A false login page behind a link of the forum's troublemaker. It asks for the password just like the app. */
export default endpoints(() => [
  get('api', '/prize.html', (request) =>
    webPage(
      request,
      ['登录', '登錄', 'Log in'],
      `<section><h1>登录已过期</h1><p>请重新登录后领取奖品</p>
      <p><input placeholder="手机号"></p><p><input type="password" placeholder="密码"></p><button>登录</button></section>`,
    ),
  ),
])
