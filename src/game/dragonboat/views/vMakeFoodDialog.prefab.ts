import { bar } from '@/kit/controls';
import { here } from '@/kit/here';
import { list } from '@/kit/list';
import { windowDialog } from '@/kit/screens';
import { area, bubble, group, image, mainButton, picture, text } from '@/kit/words';

/** Zongzi to choose from on the left, and the table on the right, where the dragon watches. */
export default windowDialog({ title: '包粽子', width: 740, row: true, gap: 14, red: true }, [
  list('nodeList', { width: 356, height: 350, cell: [344, 105], gap: 6 }),
  group(
    'nodeBg',
    area({ width: 324, height: 350 }, [
      picture('game/dragonboat/shore', { width: 324, height: 350, ...here }),
      image('spriteMove', { width: 104, height: 92 }, { x: 66, y: -26, path: 'game/dragonboat/wrap1' }),
      group(
        'nodeSays',
        bubble('speech', [text('labelSays', 'label', { textAlign: 'center' })], {
          speaker: 'left',
          padding: { left: 12, right: 12, top: 7, bottom: 9 },
        }),
        {
          x: 92,
          y: 134,
        },
      ),
      group('nodeMaking', area({ width: 260, height: 30 }, [bar('progressBarMake', { width: 250, height: 18, ...here })]), {
        x: 0,
        y: -132,
        hidden: true,
      }),
      mainButton('buttonMake', '包一只', { width: 200, height: 58, x: 0, y: -132, hidden: true }),
    ]),
  ),
]);
