import { bar } from '@/kit/controls';
import { windowDialog } from '@/kit/screens';
import { area, column, group, icon, image, mainButton, okButton, row, say, text } from '@/kit/words';
import { levelGifts } from './levelGifts';

export default windowDialog({ title: '口碑等级', width: 660, keeper: { who: 'ExpressChief', says: '口碑这东西，得一件一件递出去。' }, gap: 14 }, [
  row(
    [
      group('nodeCurLevel', image('spriteCurLevel', 72)),
      column(
        [
          bar('progressBarExp', { width: 260, height: 17 }),
          row([text('labelCurExp', 'number'), say('/', 'number'), text('labelNeedExp', 'number')], { gap: 4 }),
        ],
        {
          gap: 6,
        },
      ),
      group('nodeNextLevel', image('spriteNextLevel', 72)),
    ],
    { gap: 20 },
  ),
  group('nodeMaxLvNotice', row([icon('trophy', 56), say('全永兴都夸过你了，再没有更高的了。', 'title')], { gap: 12 })),
  group('nodeLayout', column([say('下一级带来', 'label'), levelGifts], { gap: 8 })),
  row(
    [
      group(
        'nodeUpgrade',
        area({ width: 200, height: 56 }, [okButton('buttonAdvancedUnlock', '提前解锁', { icon: 'video', height: 56, x: 0, y: 0 })]),
      ),
      mainButton('buttonBack', '回去干活', { width: 180, height: 56 }),
    ],
    { gap: 16 },
  ),
]);
