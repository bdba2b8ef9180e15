import { Component } from '@/engine/component';
import type { Label } from '@/engine/label';
import { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { fill, name, type Place, settle, show } from './build';
import { partsOf } from './partsOf';
import { type Bound, type Piece, piece } from './piece';
import { color } from './style';
import { area, bubble, group, image, text, touchable } from './words';

/** Returns the letter of an answer. Answers count from 1. */
export const letterOf = (answer: number): string => 'ABCD'[answer - 1]!;
const ANSWERS = [1, 2, 3, 4] as const;
const marks = { right: 'icon/check-mark-button', wrong: 'icon/cross-mark' } as const;

interface Answer {
  node: Node;
  button: ScleableButton;
  chose: Node;
  label: Label;
  mark: Sprite;
}

/** The buttons of up to four answers, which all questions share. */
export class Answers extends Component {
  fOnChosen: ((answer: number) => void) | null = null;
  private answers: Answer[] = [];

  use(answers: Answer[]): void {
    this.answers = answers;
    for (const [i, { button }] of answers.entries()) button.registerOnTouchCallback(() => this.fOnChosen?.(i + 1));
  }
  /** Shows the answers to a new question, which may be fewer than four. The old choice and its marks are cleared. */
  show(says: readonly string[], afterLetter = '.'): void {
    for (const [i, { node, label }] of this.answers.entries()) {
      node.active = i < says.length;
      label.string = `${letterOf(i + 1)}${afterLetter}${says[i] ?? ''}`;
    }
    this.choose([]);
    this.mark([]);
  }
  choose(chosen: readonly number[]): void {
    for (const [i, { chose }] of this.answers.entries()) chose.active = chosen.includes(i + 1);
  }
  /** Puts a tick on the right answers, and a cross on the wrong ones. */
  mark(right: readonly number[], wrong: readonly number[] = []): void {
    for (const [i, { mark }] of this.answers.entries()) {
      const bRight = right.includes(i + 1);
      mark.node.active = bRight || wrong.includes(i + 1);
      show(mark, bRight ? marks.right : marks.wrong);
    }
  }
}

export interface AnswersLook<L extends string> extends Place {
  /** Beginning of the labels' names: `labelOption` gives `labelOption1` to `labelOption4`. */
  label: L;
  /** Size of one answer. */
  width?: number;
  height?: number;
  columns?: 1 | 2;
  /** Whether the answers are written on a blackboard. */
  chalk?: true;
}
/**
 * Four answers to a question, which the player touches and the view marks. `this.answers.show([…])` sets their texts. With `chalk` they stand on a
 * blackboard. `numberCells` are the numbers of a test paper.
 * @piece screens
 */
export const fourAnswers = <const N extends string, const L extends string>(
  field: N,
  look: AnswersLook<L>,
): Piece<{ [K in N]: Answers } & { [K in `${L}${(typeof ANSWERS)[number]}`]: Label }> =>
  piece(() => {
    const { width = 318, height = 62, columns = 2, label, chalk, ...place } = look;
    const [card, cardOn] = chalk ? ['chalk', 'chalkOn'] : ['card', 'cardOn'];
    const size = { width, height };
    const node = new Node();
    const answers = ANSWERS.map((n): Answer => {
      const parts = partsOf(
        touchable(
          'button',
          area(size, [
            bubble(card, [], { ...size, x: 0, y: 0 }),
            group('chose', bubble(cardOn, [], size), { x: 0, y: 0 }),
            text('label', 'title', { width: width - 62, x: -12, y: 0, ...(chalk && { color: color.white, width: width - 46 }) }),
            image('mark', 30, { x: width / 2 - 24, y: 0 }),
          ]),
        ),
      );
      name(parts.label.node, `${label}${n}`, parts.label);
      parts.node.name = `buttonAnswer${n}`;
      node.addChild(parts.node);
      return parts;
    });
    fill(node, 'grid', [], { gap: 12, columns });
    const control = node.addComponent(Answers);
    control.use(answers);
    return name(settle(node, place), field, control, place);
  });

const CELL = 46;
/**
 * The number of a question on a test paper. It shows whether the question is on the screen, and how it was answered.
 * It can also be the prefab of a view that shows one number. `right`: another icon for answered questions, if the answers aren't judged yet.
 */
export const numberCell = (size = CELL, right: string = marks.right) =>
  touchable(
    'buttonItem',
    area({ width: size, height: size }, [
      bubble('card', [], { width: size, height: size, x: 0, y: 0 }),
      group('nodeCur', bubble('cardOn', [], { width: size, height: size }), { x: 0, y: 0, hidden: true }),
      text('labelNum', 'number', { x: 0, y: 0 }),
      group('nodeRight', image('spriteRight', 22, { path: right }), { x: 15, y: 15, hidden: true }),
      group('nodeWrong', image('spriteWrong', 22, { path: marks.wrong }), { x: 15, y: 15, hidden: true }),
    ]),
  );
type Cell = Bound<ReturnType<typeof numberCell>> & { node: Node };

/** The numbers of all questions on a test paper. */
export class NumberCells extends Component {
  fOnChosen: ((index: number) => void) | null = null;
  private cells: Cell[] = [];

  use(cells: Cell[]): void {
    this.cells = cells;
    for (const [i, { labelNum, buttonItem }] of cells.entries()) {
      labelNum.string = String(i + 1);
      buttonItem.registerOnTouchCallback(() => this.fOnChosen?.(i));
    }
  }
  /** `right`: for each question whether the answer was right; undefined if there is no answer yet. */
  show(current: number, right: readonly (boolean | undefined)[]): void {
    for (const [i, { node, nodeCur, nodeRight, nodeWrong }] of this.cells.entries()) {
      node.active = i < right.length;
      nodeCur.active = i === current;
      nodeRight.active = right[i] === true;
      nodeWrong.active = right[i] === false;
    }
  }
}

/** The numbers of a test paper with at most `count` questions. */
export const numberCells = <const N extends string>(
  field: N,
  count: number,
  look: Place & { columns?: number; size?: number } = {},
): Piece<{ [K in N]: NumberCells }> =>
  piece(() => {
    const node = new Node();
    const cells = Array.from({ length: count }, () => partsOf(numberCell(look.size)));
    for (const cell of cells) node.addChild(cell.node);
    fill(node, 'grid', [], { gap: 6, columns: look.columns ?? 5 });
    const control = node.addComponent(NumberCells);
    control.use(cells);
    return name(settle(node, look), field, control, look);
  });
