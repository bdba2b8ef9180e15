import { windowDialog } from '@/kit/screens';
import { area, deco, group, icon, image, mainButton, row } from '@/kit/words';
import { levelGifts } from './levelGifts';

/** The old level and the new one, in a turning light. */
export default windowDialog(
  { title: '口碑升级', keeper: { who: 'ExpressChief', says: '街坊都在夸。我听了两遍。', face: 'happy' }, width: 600, closable: false, gap: 16 },
  [
    row(
      [
        image('spriteLast', 64),
        icon('right-arrow', 32),
        area({ width: 150, height: 130 }, [group('nodeTitleBg', deco('rays'), { x: 0, y: 0 }), image('spriteCur', 96, { x: 0, y: 0 })]),
      ],
      { gap: 18 },
    ),
    levelGifts,
    mainButton('buttonSure', '确 定', { width: 180, height: 56 }),
  ],
);
