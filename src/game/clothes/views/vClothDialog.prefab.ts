import { list } from '@/kit/list';
import { standing } from '@/kit/people';
import { fullScreenDialog } from '@/kit/screens';
import { area, panel, picture, spot } from '@/kit/words';

export default fullScreenDialog({ title: '新衣裳', money: true }, [
  area({ width: 984, height: 492 }, [
    picture('game/clothes/room', { x: 0, y: -71 }),
    panel([list('nodeList', { width: 430, height: 456, cell: [206, 88], columns: 2, gap: 8, padding: 4 })], {
      width: 462,
      height: 488,
      x: -260,
      y: 0,
    }),
    picture('game/clothes/mirror', { x: 190, y: 14 }),
    spot('nodeMirror', { x: 190, y: -150 }),
    standing('keeper', { who: 'p2', face: 'talk', says: '' }, { width: 186, widest: 190, x: 388, y: -149 }),
  ]),
]);
