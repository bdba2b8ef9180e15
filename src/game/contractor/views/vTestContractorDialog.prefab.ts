import type { Node } from '@/engine/node';
import type { Place } from '@/kit/build';
import type { Piece } from '@/kit/piece';
import { windowDialog } from '@/kit/screens';
import { area, group, mainButton, picture, row, say, touchable } from '@/kit/words';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';

type Spot = 1 | 2 | 3 | 4 | 5 | 6 | 7;
/** A fault on the site, and the red ring round it once it has been found. */
const wrong = <const N extends Spot>(
  n: N,
  width: number,
  height: number,
  place: Place,
): [Piece<{ [K in `buttonWrong${N}`]: ScleableButton }>, Piece<{ [K in `nodeWrong${N}`]: Node }>] => [
  touchable(`buttonWrong${n}`, area({ width: Math.max(width, 84), height: Math.max(height, 64) }, [picture(`game/contractor/wrong${n}`)]), place),
  group(`nodeWrong${n}`, picture('game/contractor/found', { width: Math.max(96, width * 1.25), height: Math.max(80, height * 1.15) }), place),
];

export default windowDialog(
  {
    title: '包工头考试',
    width: 920,
    closable: false,
    keeper: { who: 'NPCGongtou', says: '有四处要出事。看见就点它！' },
    gap: 10,
    padding: { left: 20, right: 20, top: 42, bottom: 18 },
  },
  [
    area({ width: 880, height: 372 }, [
      picture('game/contractor/site'),
      ...wrong(1, 76, 132, { x: 108, y: -82 }),
      ...wrong(2, 132, 66, { x: -290, y: 92 }),
      ...wrong(3, 56, 56, { x: 262, y: -104 }),
      ...wrong(4, 140, 54, { x: -320, y: -142 }),
      ...wrong(5, 124, 50, { x: 366, y: -146 }),
      ...wrong(6, 104, 112, { x: 346, y: 52 }),
      ...wrong(7, 72, 176, { x: -36, y: -14 }),
    ]),
    row([say('需要全部找出才能通过测试', 'title'), mainButton('buttonHand', '完 成', { width: 170 })], { gap: 40 }),
  ],
);
