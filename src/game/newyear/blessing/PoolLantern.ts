/*
 * Draws a lantern for one kind of wish and shows its selection, an empty pool and the chance of
 * success. The wish settles picture, icon and caption when the lantern is built; `show` changes
 * only the rest and can be called again at will. `poolLantern` calls `use` once, which stores the
 * parts that `show` needs and starts two endless movements.
 */
import { Component } from '@/engine/component';
import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { name, type Place, settle } from '@/kit/build';
import { here } from '@/kit/here';
import { partsOf } from '@/kit/partsOf';
import { type Piece, piece } from '@/kit/piece';
import { area, bubble, color, group, icon, picture, say, text } from '@/kit/words';

/** The kind of wish that a lantern carries. */
export interface Wish {
  /** Name of the lantern's picture: `game/wishes/lotus…`. */
  paper: 'Money' | 'Cloth' | 'Prop' | 'Vehicle';
  icon: string;
  says: string;
}

const SIZE = { width: 200, height: 230 } as const;

/**
 * Only what lies inside `normal` bobs: ripples, flower, icon and ribbon. The shine and the plate
 * with the chance are outside it and keep their place.
 */
const parts = (wish: Wish) =>
  partsOf(
    area(SIZE, [
      group('select1', picture('game/wishes/shine'), { x: 0, y: 34, hidden: true }),
      group(
        'normal',
        area(SIZE, [
          group('select2', picture('game/wishes/ripples', { width: 230, height: 80 }), { x: 0, y: -20, hidden: true }),
          picture(`game/wishes/lotus${wish.paper}`, { x: 0, y: 22 }),
          icon(wish.icon, 50, { x: 0, y: 32 }),
          group('banBless', bubble('ribbon', [say('都有了', 'label', { color: color.white })], { height: 30, padding: { left: 14, right: 14 } }), {
            x: 0,
            y: 30,
            hidden: true,
          }),
        ]),
        here,
      ),
      group(
        'success',
        bubble('pill', [say(wish.says, 'title'), text('labelSuccess', 'note')], {
          gap: 0,
          width: 148,
          height: 60,
          justify: 'center',
          padding: { bottom: 4 },
        }),
        { x: 0, y: -82 },
      ),
    ]),
  );

/** One of the four lanterns. It moves up and down, and shines while it is selected. */
export class PoolLantern extends Component {
  private parts!: ReturnType<typeof parts>;

  use(own: ReturnType<typeof parts>): void {
    this.parts = own;
    // Both steps are relative and cancel out (+8, then −8), so the lantern doesn't drift however
    // often they repeat.
    tween(own.normal).by(1, { y: 8 }, ease.sineInOut).by(1, { y: -8 }, ease.sineInOut).repeat().start();
    tween(own.select1).to(1, { scale: 1.03 }, ease.sineInOut).to(1, { scale: 0.97 }, ease.sineInOut).repeat().start();
  }
  /** `bEmpty`: nothing is left to win. `chance`: 0–1; a higher value is shown as 100 %. */
  show(bSelected: boolean, bEmpty: boolean, chance: number): void {
    // Selection and emptiness are independent: a lantern with nothing left to win can still be
    // shown as selected.
    this.parts.select1.active = bSelected;
    this.parts.select2.active = bSelected;
    this.parts.banBless.active = bEmpty;
    // 0.456 appears as 46%. A sum of base chance, earlier failures and video bonus can pass 1: 0.5
    // + 0.45 + 0.2 gives 115, shown as 100%.
    this.parts.labelSuccess.string = `成功率：${Math.min(100, Math.round(100 * chance))}%`;
  }
}

export const poolLantern = <const N extends string>(field: N, wish: Wish, place: Place = {}): Piece<{ [K in N]: PoolLantern }> =>
  piece(() => {
    const own = parts(wish);
    const control = own.node.addComponent(PoolLantern);
    control.use(own);
    return name(settle(own.node, place), field, control, place);
  });
