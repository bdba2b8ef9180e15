import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Piece } from '@/kit/piece';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, grid, group, icon, mainButton, text, touchable } from '@/kit/words';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';

const ROW = { width: 436, height: 50 } as const;
const ANSWER = { width: 72, height: 46 } as const;

/** Parts of question n: its text, and for A and B the words, the mark and the area to tap. */
type Questions = { [K in `labelQuestion${number}` | `labelQuestion${number}_answer${'A' | 'B'}`]: Label } & {
  [K in `nodeQuestion${number}_answer${'A' | 'B'}Select`]: Node;
} & { [K in `buttonQuestion${number}_answer${'A' | 'B'}`]: ScleableButton };

const answer = (n: number, letter: 'A' | 'B', says: string, x: number) =>
  touchable(
    `buttonQuestion${n}_answer${letter}`,
    area(ANSWER, [
      bubble('card', [], { ...ANSWER, x: 0, y: 0 }),
      group(`nodeQuestion${n}_answer${letter}Select`, bubble('cardOn', [], ANSWER), { x: 0, y: 0 }),
      text(`labelQuestion${n}_answer${letter}`, 'label', { first: `${letter}.${says}`, x: 0, y: 0 }),
    ]),
    { x, y: 0 },
  );
/** Size and place of the icon beside a question. */
const SIGN = [38, { x: -196, y: 0 }] as const;
const about = [
  icon('door', ...SIGN),
  icon('dog-face', ...SIGN),
  icon('candle', ...SIGN),
  icon('ghost', ...SIGN),
  icon('cloud-with-lightning', ...SIGN),
  icon('shopping-bags', ...SIGN),
  icon('identification-card', ...SIGN),
  icon('necktie', ...SIGN),
  icon('pot-of-food', ...SIGN),
  icon('lying-face', ...SIGN),
];
const question = (n: number) =>
  area(ROW, [
    about[n - 1]!,
    text(`labelQuestion${n}`, 'label', { width: 234, overflow: 'shrink', x: -54, y: 0 }),
    answer(n, 'A', '是', 104),
    answer(n, 'B', '否', 182),
  ]);

export default windowDialog(
  {
    title: '胆量测试',
    width: 930,
    closable: false,
    gap: 8,
    padding: { left: 16, right: 16, top: 42, bottom: 18 },
    keeper: { who: 'GuardChief', says: '照实答。抖也算答案。' },
  },
  [
    grid(
      // Questions run down the left side first.
      Array.from({ length: 10 }, (_, i) => question((i % 2) * 5 + Math.floor(i / 2) + 1)),
      { columns: 2, gap: 16 },
    ) as Piece<Questions>,
    area({ width: 890, height: 64 }, [
      text('labelResultTip', 'title', { first: '【测试结果】', x: -370, y: 0, color: color.plate }),
      text('labelResult', 'label', { width: 500, x: -30, y: 0 }),
      mainButton('buttonSure', '确定', { width: 170, height: 56, x: 350, y: 0 }),
    ]),
  ],
);
