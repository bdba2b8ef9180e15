import { area, closeButton } from '@/kit/words';
import { carrierHudParts } from '@/world/carrying/carrierHudParts';
import { restaurantFloor } from '../floor/restaurantFloor';

export default area({ width: 1024, height: 576 }, [
  restaurantFloor,
  ...carrierHudParts('当前奖金', { icon: 'running-shoe', says: '按住快跑', disc: 'main' }, '工作时间结束!', -48),
  closeButton('buttonClose', { x: 478, y: 254, anchor: 'LRT' }),
]);
