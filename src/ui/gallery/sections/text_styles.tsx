import styles from './text_styles.module.css'

const textStyles = [
  ...['semibold26', 'semibold22', 'semibold20', 'semibold18'],
  ...['medium16', 'medium14', 'medium12', 'medium11', 'medium10', 'medium8'],
  ...['regular18', 'regular16', 'regular14', 'regular12', 'regular11', 'regular10', 'regular8'],
  ...['display-medium', 'body-large', 'body-medium', 'title-medium', 'body-small'],
]
const levels = ['text1', 'text2', 'text3', 'text4']

export default function TextStyles() {
  return (
    <>
      <p className={styles.levels}>
        {levels.map((level) => (
          <span key={level} style={{ color: `var(--${level})` }}>
            {level} 文字
          </span>
        ))}
      </p>
      <ul className={styles.list}>
        {textStyles.map((name) => (
          <li key={name}>
            <span style={{ font: `var(--${name})` }}>球赛比分 3 : 1 Goal</span>
            <code>--{name}</code>
          </li>
        ))}
      </ul>
    </>
  )
}
