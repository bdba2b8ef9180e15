import { rows } from '@/cfg';

/** Daily tasks that bring votes. */
export default rows('base_task_db', 'common', [
  { id: 631_002_010, exeMsg: 'MSG_DAILY_LOG', param: '', symbol: 'GREATOREQUAL', exeValue: 1, desc: '今天来看一眼公告栏' },
  { id: 631_002_020, exeMsg: 'MSG_FINISH_SHIFT', param: '', symbol: 'ACCUMULATE', exeValue: 1, desc: '干完一份活' },
  { id: 631_002_030, exeMsg: 'MSG_WATCH_VIDEO', param: '', symbol: 'ACCUMULATE', exeValue: 1, desc: '看一段影片' },
]);
