import type { AnyPiece } from '@/kit/piece';
import { windowDialog } from '@/kit/screens';
import { area, bubble, column, group, icon, image, inset, mainButton, okButton, plainButton, price, row, rule, say, spot, text } from '@/kit/words';

/** Lowest wage of a worker, in 元. */
export const LEAST = 60;
/** Height of the ground on which the bricks lie. */
export const GROUND = -62;
export const MAN = { width: 110, height: 127 } as const;

/**
 * A worker on top of the bricks they moved, with the hoped-for wage and the chosen one. The number beside the loyalty shows how the wage will change
 * it.
 */
const man = <const N extends '01' | '02' | '03'>(n: N) =>
  area({ width: 204, height: 372 }, [
    bubble('insetLight', [], { width: 204, height: 372, x: 0, y: 0 }),
    image(`spriteNPC${n}`, MAN, { x: 0, y: 0 }),
    spot(`nodePile${n}`, { x: 0, y: GROUND }),
    area({ x: 0, y: -84 }, [row([text(`labelNPCName${n}`, 'name'), text(`labelHope${n}`, 'note')], { gap: 6, width: 196, justify: 'center' })]),
    area({ x: 0, y: -112 }, [
      row(
        [
          icon('brick', 22),
          text(`labelBrickCount${n}`, 'number'),
          icon('red-heart', 20),
          text(`labelLoyal${n}`, 'number'),
          text(`labelChange${n}`, 'number'),
        ],
        { gap: 6 },
      ),
    ]),
    plainButton(`buttonSubMoney${n}`, '−10', { width: 58, height: 48, numeric: true, size: 17, x: -68, y: -156 }),
    area({ x: 0, y: -154 }, [spot(`nodemoney${n}`), text(`labelMoney${n}`, 'bigNumber')]),
    okButton(`buttonAddMoney${n}`, '+10', { width: 58, height: 48, numeric: true, size: 17, x: 68, y: -156 }),
    spot(`nodeNpcSpeak${n}`, { x: 0, y: 0 }),
  ]);

/** Dialog that divides the takings of a day among the workers. `deduction`: name of the costs beside the wages. Its view extends `SplitOfWages`. */
export const wageSplit = <const D extends AnyPiece>(deduction: string, amount: D) =>
  windowDialog(
    { title: '工程完成', width: 924, height: 486, closable: false, row: true, gap: 14, padding: { left: 18, right: 20, top: 40, bottom: 18 } },
    [
      column(
        [
          row([say('工资分配', 'title'), say('（工资会影响到工人的积极度，请合理分配）', 'note'), say(`砖数加十凑整，至少盼${LEAST}元`, 'note')], {
            gap: 6,
            width: 624,
            justify: 'start',
          }),
          // What the workers would do better with more loyalty
          group('nodeGift', row([icon('red-heart', 18), text('labelGift', 'note')], { gap: 4, width: 624 })),
          row([man('01'), man('02'), man('03')], { gap: 6 }),
        ],
        { gap: 4 },
      ),
      column(
        [
          inset(
            [
              row([say('砖款：', 'label'), text('labelTakings', 'number')], { width: 192, spread: true }),
              row([say('人力成本：', 'label'), text('labelWorkCost', 'number')], { width: 192, spread: true }),
              row([say(deduction, 'label'), amount], { width: 192, spread: true }),
              row([say('垫的本钱：', 'label'), text('labelBond', 'number')], { width: 192, spread: true }),
              group('nodeMore', row([say('加成：', 'label'), text('labelMore', 'number')], { width: 192, spread: true })),
              rule(192),
              row([text('labelOutcome', 'title'), price('labelTotalMoney', { big: true })], { gap: 8 }),
              text('labelThanks', 'note', { width: 192, textAlign: 'center' }),
              text('labelNet', 'note', { width: 192 }),
            ],
            { width: 224, gap: 4, padding: { left: 12, right: 12, top: 10, bottom: 8 } },
          ),
          text('labelJudgement', 'note', { width: 216, textAlign: 'center' }),
          mainButton('buttonHopes', '都给盼的数', { width: 216, height: 46, size: 18, label: 'labelHopes' }),
          plainButton('buttonConfrim', '确 定', { width: 216, height: 46 }),
        ],
        { gap: 8 },
      ),
    ],
  );
