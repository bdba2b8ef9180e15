/*
 * Describes the one draw on offer. Guarantee and published chances come from the pool table, so
 * they follow its lots: 3 of 20 lots make 15 percent, split evenly among the farmhands.
 */
import { farmhands } from '#content/goods/farmhands';
import { toolOf } from '#content/goods/farmTools';
import { rows } from '@/cfg';
import { ROUND, SOMEONE } from './farm_worker_draw_pool_db';

export default rows('farm_worker_draw_db', 'common', [
  {
    id: 1,
    previewWorkerIds: [305, 303, 308],
    previewToolIds: [toolOf('好锄头'), toolOf('大水壶'), toolOf('除虫喷壶'), toolOf('超级肥')],
    singlePrice: 260,
    tenDrawPrice: 2600,
    minimumGuarantee: ROUND,
    minimumCondition: 'FARMHANDSTOCOME>0',
    minimumGuaranteeDesc: `每${ROUND}次必来一位新人 <color=#b53321>%c</color>`,
    minimumDesc: '人都齐了，往后来的都是人情和农具。',
    probabilityPublicity: farmhands.map(({ id }): [number, number] => [id, SOMEONE / farmhands.length]),
  },
]);
