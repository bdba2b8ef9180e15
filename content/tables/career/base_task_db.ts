import { rows } from '@/cfg';

// Never finished, because it counts all jobs of a life.
export default rows('base_task_db', 'common', [
  { id: 634_001_900, exeMsg: 'MSG_FINISH_SHIFT', param: '', symbol: 'ACCUMULATE', exeValue: 1_000_000_000, bDefaultUnlcok: 1 },
]);
