import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { mainButton } from '@/kit/words';
import { AGRONOMIST } from './agronomist';
import { SOIL_CARD } from './vFarmSoilItem.prefab';

export default windowDialog({ title: '换土', keeper: { who: AGRONOMIST, says: '', face: 'smile' }, money: true, width: 680, gap: 14 }, [
  list('nodeList', { width: 642, height: 234, cell: [SOIL_CARD.width, SOIL_CARD.height], columns: 4, gap: 12, padding: 4 }),
  mainButton('buttonTransform', '换 上', { width: 220, height: 58 }),
]);
