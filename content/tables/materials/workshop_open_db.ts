/*
 * Lists the three workshops as common rows, each with a name, an icon and an `openNeed` pair.
 */
import { rows } from '@/cfg';

export default rows('workshop_open_db', 'common', [
  { id: 1, name: '钢材车间', icon: 'icon/steel-bars', openNeed: [1, 0] },
  { id: 2, name: '木材车间', icon: 'icon/logs', openNeed: [1, 200] },
  { id: 3, name: '瓷砖车间', icon: 'game/tileworks/glaze1', openNeed: [2, 400] },
]);
