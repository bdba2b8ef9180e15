import { rows } from '@/cfg';
import tasks from './base_task_db';

const all = tasks.rows as { id: number; desc: string }[];

// The tasks are the same in all turns.
export default rows('next_forecast_normal_task_db', 'common', [
  { id: 0, turnId: 1, baseTaskId: all.map(({ id }) => id), taskDesc: all.map(({ desc }) => desc) },
]);
