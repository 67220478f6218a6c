import { CompanyFilterButton } from '#/match_detail/view/company_filter_button.tsx'
import { NoData } from '#/match_detail/view/no_data.tsx'
import { SectionHeader } from '#/match_detail/view/section_header.tsx'
import styles from '#/ui/gallery/example.module.css'
import type { Section } from '#/ui/gallery/section.ts'

const matchPageSection: Section = {
  SectionHeader: {
    use: 'Over each section of a match or of a team.',
    Example: () => (
      <>
        <SectionHeader>对赛往绩</SectionHeader>
        <SectionHeader look="band">球队荣誉</SectionHeader>
      </>
    ),
  },
  NoData: {
    use: 'In a section, where a table or a list has no rows. A whole tab has its EmptyLayout.',
    Example: () => <NoData />,
  },
  CompanyFilterButton: {
    use: 'Over a list of odds: chooses whose they are.',
    Example: () => (
      <div className={styles.row}>
        <CompanyFilterButton text="公司筛选" onClick={() => {}} />
      </div>
    ),
  },
}
export default matchPageSection
