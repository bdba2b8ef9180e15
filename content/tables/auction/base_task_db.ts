import { rows } from '@/cfg';

export default rows('base_task_db', 'common', [
  // He has brought something of his own to the hammer: people have heard of it.
  { id: 627_090_010, exeMsg: 'MSG_FINISH_TREASURE_AUCTION', param: '', symbol: 'ACCUMULATE', exeValue: 1, bDefaultUnlcok: 1 },
]);
