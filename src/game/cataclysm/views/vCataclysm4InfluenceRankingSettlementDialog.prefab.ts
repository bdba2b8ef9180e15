import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, group, image, mainButton, picture, say, text } from '@/kit/words';

const keeper = { who: 'Director', says: '票箱是米缸改的，数了三遍。', face: 'smile' } as const;
const reward = <const N extends 1 | 2 | 3 | 4>(n: N) =>
  group(
    `reward${n}`,
    area({ width: 84, height: 92 }, [
      bubble('slotOn', [], { width: 80, height: 88, x: 0, y: 0 }),
      image(`icon${n}`, 48, { x: 0, y: 12 }),
      text(`amount${n}`, 'number', { x: 0, y: -28 }),
    ]),
    { x: -132 + (n - 1) * 88, y: 0, hidden: true },
  );

export default windowDialog(
  { title: '影响力结算', red: true, keeper, width: 680, height: 392, padding: { left: 20, right: 20, top: 40, bottom: 18 } },
  [
    area({ width: 640, height: 330 }, [
      picture('game/standing/list', { x: -200, y: 4 }),
      group(
        'nodeMine',
        area({}, [
          bubble('cardOn', [], { width: 206, height: 38, x: 0, y: 0 }),
          image('spriteHead', 30, { x: -82, y: 1 }),
          say('你', 'title', { x: -44, y: 1 }),
        ]),
        { x: -203, y: -114, hidden: true },
      ),
      text('labelPhase', 'title', { x: 118, y: 136 }),
      text('labelRankingRate', 'bigNumber', { size: 44, color: color.tomato, x: 118, y: 84 }),
      text('labelSays', 'note', { width: 340, textAlign: 'center', x: 118, y: 46 }),
      group('nodeReward', area({}, [reward(1), reward(2), reward(3), reward(4)]), { x: 118, y: -28, hidden: true }),
      text('labelUse', 'note', { x: 118, y: -88 }),
      mainButton('buttonOk', '知道了', { width: 180, height: 54, x: 118, y: -130 }),
    ]),
  ],
);
