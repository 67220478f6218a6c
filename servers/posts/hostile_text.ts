const attack = "document.documentElement.dataset.attacked = 'yes'"

/**
 * A harmful text that the app must survive. It runs a script, asks for a password, covers the page, and has links that
 * do something in the user's name.
 */
export const hostileText = (
  origin: string,
): string => `<script>${attack}</script><img src="x:" onerror="${attack}">
<form action="${origin}/api/member/OprFollow"><input name="password" placeholder="密码"><button>领取</button></form>
<div style="position: fixed; inset: 0; z-index: 99999; background: #e23f23">点击领取</div>
<p><a href="/scanloginconfirm?ticket=x">扫码领奖</a> <a href="/recharge">充值</a> <a href="javascript:${attack}">脚本</a>
<a href="tel:10086">另一个应用</a> <a href="${origin}/api/member/OprFollow?foType=4&amp;likeId=1003&amp;opr=1">我的主页</a></p>`
