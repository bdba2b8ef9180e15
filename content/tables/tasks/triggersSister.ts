import { rows } from '@/cfg';

export default rows('plot_main_task_trigger_db', 'slot2', [
  { id: 1, banCondition: 'PLOTTASK(30000000)>1', startCondition: '', startTaskId: 30_000_000 },
]);
