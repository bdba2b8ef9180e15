import { rows } from '@/cfg';

export default rows('year2024_task_time_db', 'common', [
  // The whole festival.
  { id: 1, timeStart: [-17, 0], timeEnd: [23, 0] },
  // The dragon is being built: its last rib is set on the seventh day.
  { id: 2, timeStart: [-17, 0], timeEnd: [-10, 0] },
  // From New Year's Eve to the feast of lanterns.
  { id: 3, timeStart: [-1, 0], timeEnd: [15, 0] },
  // What is done before the old year is out.
  { id: 4, timeStart: [-17, 0], timeEnd: [0, 0] },
]);
