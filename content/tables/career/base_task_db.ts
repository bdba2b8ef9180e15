import { rows } from '@/cfg';

// Never done: it counts how many jobs a life has seen.
export default rows('base_task_db', 'common', [
  { id: 634_001_900, exeMsg: 'MSG_FINISH_SHIFT', param: '', symbol: 'ACCUMULATE', exeValue: 1_000_000_000, bDefaultUnlcok: 1 },
]);
