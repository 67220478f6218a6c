import type { Competition } from '../season/competition.ts'
import type { Names } from '../season/names.ts'

const leagueRules: Names = [
  '双循环赛制，胜一场得 3 分，平一场得 1 分。\r\n积分相同时，先比较净胜球，再比较进球数。',
  '雙循環賽制，勝一場得 3 分，平一場得 1 分。\r\n積分相同時，先比較淨勝球，再比較進球數。',
  'Three points for a win, one for a draw.\r\nTeams with as many points are ranked by goal difference, then by goals.',
]
const cupRules: Names = [
  '十六支球队分为四组，每组前两名晋级淘汰赛。',
  '十六支球隊分為四組，每組前兩名晉級淘汰賽。',
  'Sixteen teams play in four groups. The best two of each go on to the knock-out.',
]

const link = '<a href="https://example.com/rules">PDF</a>'
const table = '<table border="1"><tr><td>1</td><td>3</td></tr><tr><td>X</td><td>1</td></tr></table>'
/** Hostile HTML, as it may come along in a text that somebody copied from elsewhere. */
const rubbish = `<script>document.title = 'hacked'</script><img src="x" onerror="document.title = 'hacked'">`

/** The rules by the number of the language. Number 3 stands for no language. */
export function rulesOf({ id, isCup }: Competition): string[] {
  const [simplified, traditional, english] = (isCup ? cupRules : leagueRules).map((text) => {
    if (id === 1) return `${text}\r\n${link}\r\n${table}`
    return id % 10 === 1 ? `${rubbish}${text}` : text
  })
  return [simplified!, traditional!, simplified!, '', english!]
}
