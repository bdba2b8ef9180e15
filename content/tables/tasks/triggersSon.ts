import { rows } from '@/cfg';

export default rows('plot_main_task_trigger_db', 'slot1', [{ id: 1, banCondition: 'PLOTTASK(1051)>1', startCondition: '', startTaskId: 1051 }]);
