import { rows } from '@/cfg';

/** Thoughts shown when the player has changed their mind and says yes to a heroine, by her id. */
export default rows('love_option_effect_db', 'screens', [
  { id: 4, optionTitle: '标签贴上了。胶水干得很慢，谁都没有催它。' },
  { id: 11, optionTitle: '手放下来，正好放在另一只手里。花不知道，花还在开。' },
  { id: 18, optionTitle: '那天没有下雨。伞还是撑开了，撑了一路。' },
]);
