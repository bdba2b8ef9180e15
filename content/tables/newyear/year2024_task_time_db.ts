import { rows } from '@/cfg';

export default rows('year2024_task_time_db', 'common', [
  // The whole festival.
  { id: 1, timeStart: [-17, 0], timeEnd: [23, 0] },
  // While the dragon is being built. It is finished on the seventh day.
  { id: 2, timeStart: [-17, 0], timeEnd: [-10, 0] },
  // New Year's Eve to the Lantern Festival.
  { id: 3, timeStart: [-1, 0], timeEnd: [15, 0] },
  // Before New Year's Day.
  { id: 4, timeStart: [-17, 0], timeEnd: [0, 0] },
]);
