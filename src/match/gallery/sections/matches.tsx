import { PassingMinute } from '#/match/view/passing_minute.tsx'
import { SaleList } from '#/match/view/sale_list.tsx'
import type { Section } from '#/ui/gallery/section.ts'

const itemsOfAuthor = [
  { title: '今晚主胜', isHistory: false },
  { title: '昨天大球', isHistory: true, isWin: true },
  { title: '前天客胜', isHistory: true },
]

const matchSection: Section = {
  PassingMinute: {
    use: 'The minute of a running match.',
    Example: () => <PassingMinute read={() => '67'} />,
  },
  SaleList: {
    use: 'What an author has on sale, followed by the outcomes of their earlier tips.',
    Example: () => (
      <SaleList
        items={itemsOfAuthor}
        itemKey={({ title }) => title}
        estimateHeight={() => 60}
        titles={{ onSale: '最新推荐', history: '历史推荐' }}
        isWin={({ isWin }) => isWin}
      >
        {({ title }) => <p style={{ padding: 20, background: 'var(--bg1)' }}>{title}</p>}
      </SaleList>
    ),
  },
}
export default matchSection
