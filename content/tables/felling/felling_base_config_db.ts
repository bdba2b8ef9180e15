import { rows } from '@/cfg';

// A good round of two minutes brings 28 logs, an ordinary one 22.
export default rows('felling_base_config_db', 'common', [
  { id: 1, openStartTime: 7, openEndTime: 18, treeAmount: [13, 15], time: 120, workUseTime: 3, feel: -3, full: -12, health: -6 },
]);
