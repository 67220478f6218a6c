/*
 * Passes one fixed article to HtmlView, with markup that is awkward to display: own colours, a
 * wide table, a script and a paragraph that wants to leave its place.
 */
import { HtmlView } from '#/ui/view_kit/html/html_view.tsx'
import styles from './html.module.css'

/**
 * The `#` of the colour is written as %23, because a bare one would start the URL's fragment and
 * cut the picture off. The double quotes inside are why the article puts this address in single
 * quotes.
 */
const picture =
  'data:image/svg+xml,%3Csvg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 30 12"%3E%3Crect width="30" height="12" fill="%23519607"/%3E%3Ccircle cx="15" cy="6" r="3" fill="none" stroke="white" stroke-width=".3"/%3E%3C/svg%3E'

const article = `
<h2>赛前分析</h2>
<p>主队近五场<b>四胜一平</b>，客队<font color="red">客场不胜</font>。<span style="color:#333333">这段文字自带深色。</span></p>
<p style="background-color:#ffff00">自带黄色背景。</p>
<p><span style="background:black;color:white">黑底白字</span> <span style="font-size:22px">大号字</span> <small>小号字</small></p>
<ul><li>主场优势</li><li>伤停：<i>两名后卫</i></li></ul>
<ol><li>盘口</li><li>欧赔</li></ol>
<blockquote>教练：“我们会全力以赴。”</blockquote>
<img src='${picture}'>
<table><tr><th>球队</th><th>胜</th><th>平</th><th>负</th><th>进球</th><th>失球</th><th>净胜球</th><th>积分</th></tr>
<tr><td>利物浦</td><td bgcolor="#ffeeee">20</td><td>5</td><td>1</td><td>61</td><td>22</td><td>39</td><td>65</td></tr></table>
<p><a href="/gallery?section=colours">打开另一页</a></p>
<script>document.body.remove()</script>
<p style="position:fixed;inset:0;background:url(x) red">不会离开原位</p>`

export default function Html() {
  return <HtmlView html={article} className={styles.article} />
}
