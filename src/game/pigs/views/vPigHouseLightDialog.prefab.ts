import type { Label } from '@/engine/label';
import { piece } from '@/kit/piece';
import { titlePlate } from '@/kit/screens';
import { area, closeButton, flat, group, mainButton, picture, spot } from '@/kit/words';

const plate = piece<{ labelTitle: Label }>(() => titlePlate('猪舍', { field: 'labelTitle', width: 240 }).setPosition(0, 244));

export default area({ width: 1024, height: 576 }, [
  picture('game/pigs/sty', { x: 0, y: 0 }),
  spot('nodeRoot', { x: 0, y: -76 }),
  group('nodeMask', flat(0x2a1f52, { width: 2560, height: 1160, opacity: 110 }), { x: 0, y: 0, hidden: true }),
  plate,
  closeButton('buttonClose', { x: 468, y: 244, anchor: 'LRT' }),
  mainButton('buttonSkip', '睡了', { width: 150, height: 56, x: 400, y: -236, anchor: 'LRB' }),
]);
