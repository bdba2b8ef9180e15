import { rows } from '@/cfg';

// In the two real minutes of a shift a player who knows every tree gets 28 logs, most get 20.
export default rows('felling_base_config_db', 'common', [
  { id: 1, openStartTime: 7, openEndTime: 18, treeAmount: [13, 15], time: 120, workUseTime: 3, feel: -3, full: -12, health: -6 },
]);
