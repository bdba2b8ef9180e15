import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import type { Piece } from '@/kit/piece';
import { windowDialog } from '@/kit/screens';
import { color } from '@/kit/style';
import { area, bubble, column, group, image, mainButton, row, say, text, touchable } from '@/kit/words';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { letterOf, paper, type Question } from '../paper';

const answer = (question: number, n: number, says: string) =>
  touchable(
    `button${10 * question + n}`,
    area({ width: 136, height: 46 }, [
      bubble('card', [], { width: 136, height: 46, x: 0, y: 0 }),
      group(`nodeChose${10 * question + n}`, bubble('cardOn', [], { width: 136, height: 46 }), { x: 0, y: 0 }),
      say(`${letterOf(n)} ${says}`, 'label', { x: 0, y: 0 }),
    ]),
  );
const line = ({ asks, answers }: Question, i: number) =>
  row([say(`${i + 1}. ${asks}`, 'label', { width: 292 }), ...answers.map((says, n) => answer(i + 1, n + 1, says)), image(`spriteMark${i + 1}`, 30)], {
    gap: 7,
  });

/** Tens: the question; ones: the answer, both from 1. */
type Answers = { [K in `button${number}`]: ScleableButton } & { [K in `nodeChose${number}`]: Node } & { [K in `spriteMark${number}`]: Sprite };

export default windowDialog({ title: '求职登记卷', width: 960, closable: false, gap: 10, padding: { left: 20, right: 20, top: 42, bottom: 18 } }, [
  column(paper.map(line), { gap: 6 }) as Piece<Answers>,
  area({ width: 900, height: 58 }, [
    mainButton('buttonHand', '交 卷', { width: 170, x: 0, y: 0 }),
    group('nodeRightAnswer', say(`答案：${paper.map(({ right }) => letterOf(right)).join(' ')}`, 'title'), { x: -250, y: 0 }),
    group('nodeScore', text('labelScore', 'bigNumber', { size: 50, color: color.tomatoDark }), { x: 250, y: 0 }),
  ]),
]);
