/*
 * Sets the five levels of a producer, with the funds and skill of each.
 */
import { rows } from '@/cfg';

/**
 * Both funds and needSkill rise with the id; the first level needs no skill.
 */
export default rows('producer_lv_db', 'common', [
  { id: 1, title: '资质平庸', baseFunds: 1_000_000, needSkill: 0 },
  { id: 2, title: '平平无奇', baseFunds: 1_500_000, needSkill: 9 },
  { id: 3, title: '难得一遇', baseFunds: 2_000_000, needSkill: 12 },
  { id: 4, title: '天赋异禀', baseFunds: 2_600_000, needSkill: 15 },
  { id: 5, title: '神仙下凡', baseFunds: 3_400_000, needSkill: 18 },
]);
