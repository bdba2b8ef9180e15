/*
 * Lists four staff members whose wage, `winValue` and `loseValue` all rise with the id, `winValue`
 * staying the larger.
 */
import { rows } from '@/cfg';

export default rows('set_up_staff_db', 'common', [
  { id: 1, name: '凌小帮', wage: 12, winValue: 0.1, loseValue: 0.05 },
  { id: 2, name: '卢大姐', wage: 24, winValue: 0.2, loseValue: 0.15 },
  { id: 3, name: '吕算盘', wage: 42, winValue: 0.32, loseValue: 0.3 },
  { id: 4, name: '凌掌柜', wage: 70, winValue: 0.55, loseValue: 0.4 },
]);
