import { windowDialog } from '@/kit/screens';
import { area, deco, group, icon, mainButton, picture, row, text } from '@/kit/words';
import { AGRONOMIST } from './agronomist';

/** The old level, and the new one in front of rotating rays. */
export default windowDialog({ title: '农场升级', keeper: { who: AGRONOMIST, says: '', face: 'happy' }, width: 620, closable: false, gap: 14 }, [
  row(
    [
      area({ width: 96, height: 90 }, [
        picture('game/farm/level', { width: 92, height: 84, x: 0, y: 0 }),
        text('labelLastLevel', 'bigNumber', { x: 0, y: -5 }),
      ]),
      icon('right-arrow', 32),
      area({ width: 180, height: 150 }, [
        group('nodeTitleBg', deco('rays'), { x: 0, y: 0 }),
        picture('game/farm/level', { x: 0, y: 0 }),
        text('labelCurLevel', 'bigNumber', { size: 38, x: 0, y: -6 }),
      ]),
    ],
    { gap: 18 },
  ),
  group('nodeLayout', row([], { gap: 8, height: 104 })),
  mainButton('buttonSure', '谢谢地', { width: 180, height: 56 }),
]);
