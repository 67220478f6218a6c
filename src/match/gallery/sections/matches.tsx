import { PassingMinute } from '#/match/view/passing_minute.tsx'
import type { Section } from '#/ui/gallery/section.ts'

const matchSection: Section = {
  PassingMinute: {
    use: 'The minute of a running match.',
    Example: () => <PassingMinute read={() => '67'} />,
  },
}
export default matchSection
