/*
 * Checks the restaurant tables: shift hours, guests' orders, dish ids and the choice of buffs.
 */
import { checks } from '#content/checks';

export default checks({
  plate_titlte_db: {
    // An end of 17 with 4 hours of work makes 21 and passes; 18 with 4 makes 22 and fails.
    rule: ({ openEndTime, workUseTime }) => openEndTime + workUseTime > 21 && 'the last shift must end by 21:00, when the day does',
  },
  plate_eater_group_db: {
    'demand1[].0': 'plate_dish_db',
    'demand2[].0': 'plate_dish_db',
    // An empty demand is skipped by the length test, because `every` is true for an empty list.
    // One dish with a least amount of 1 is enough to pass.
    rule: ({ type, demand1, demand2 }) =>
      type === 1 && demand2.length > 0
        ? 'there is one who eats for six, and he comes alone'
        : [demand1, demand2].some((one) => one.length > 0 && one.every(([, least]) => least < 1)) && 'nobody comes and orders nothing',
  },
  plate_occasion_db: { dish: 'plate_dish_db' },
  plate_buff_db: {
    // Counts the group 1 buffs with `from` 1; fewer than three is an error.
    rule: ({ group }, content) =>
      group === 1 &&
      content.rows('plate_buff_db').filter((row) => row.group === 1 && row.from === 1).length < 3 &&
      'three are offered at a time, also to a beginner',
  },
});
