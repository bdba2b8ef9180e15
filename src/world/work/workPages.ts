import type { Node } from '@/engine/node';
import type { Piece } from '@/kit/piece';
import { type WindowLook, windowDialog } from '@/kit/screens';
import { area, group, mainButton, pageMark, roundButton, row } from '@/kit/words';
import { dialog } from '@/zvframework/view/view';

type Sheets = { [K in `nodePage${number}` | `nodeActive${number}` | `nodeForTown${number}`]: Node };
const TURN = { width: 52, height: 52 };

/**
 * Explains a job before its first shift, page by page: a picture, a title, two lines. Its view extends `WorkPages`.
 * @piece work
 */
export const workPages = (
  look: WindowLook,
  size: { width: number; height: number },
  pages: readonly Piece[],
  begins: string,
  forTown: Readonly<Record<number, Piece>> = {},
) =>
  windowDialog({ width: 740, ...look }, [
    row(
      [
        area(TURN, [roundButton('buttonLeft', 'left-arrow', '', { size: 48, x: 0, y: 0 })]),
        area(size, [
          ...pages.map((page, i) => group(`nodePage${i + 1}`, page, { x: 0, y: 0 })),
          ...Object.entries(forTown).map(([n, page]) => group(`nodeForTown${Number(n)}`, page, { x: 0, y: 0 })),
        ]) as Piece<Sheets>,
        area(TURN, [roundButton('buttonRight', 'right-arrow', '', { size: 48, x: 0, y: 0 })]),
      ],
      { gap: 10 },
    ),
    row(
      pages.map((_, i) => pageMark(i + 1)),
      { gap: 12 },
    ),
    area({ width: 200, height: 54 }, [
      mainButton('buttonNext', '接着说', { width: 190, height: 54, x: 0, y: 0 }),
      mainButton('buttonOk', begins, { width: 190, height: 54, x: 0, y: 0 }),
    ]),
  ]);

export abstract class WorkPages extends dialog<ReturnType<typeof workPages>, { curPageIndex?: number; bForTown?: boolean }>() {
  protected abstract readonly pages: number;
  /** How many pages the player has to see before the shift can begin. */
  protected abstract readonly enough: number;
  curPageIndex = 0;

  override onResourceLoaded(): void {
    this.showPage(this.context.curPageIndex ?? 0);
    // If the last page is shown first, the player hasn't read the others yet.
    this.buttonOk.node.active = false;
    this.buttonNext.node.active = true;
  }
  protected showPage(index: number): void {
    const last = this.pages - 1;
    this.curPageIndex = Math.max(0, Math.min(last, index));
    for (let i = 0; i <= last; i++) {
      const bShown = i === this.curPageIndex;
      const forTown = this[`nodeForTown${i + 1}`];
      const bForTown = Boolean(forTown && this.context.bForTown);
      this[`nodePage${i + 1}`]!.active = bShown && !bForTown;
      if (forTown) forTown.active = bShown && bForTown;
      this[`nodeActive${i + 1}`]!.active = i === this.curPageIndex;
    }
    this.buttonLeft.node.active = this.curPageIndex > 0;
    this.buttonRight.node.active = this.curPageIndex < last;
    if (this.curPageIndex >= this.enough - 1) this.buttonOk.node.active = true;
    this.buttonNext.node.active = !this.buttonOk.node.active;
  }

  onTouchButtonLeft(): void {
    this.showPage(this.curPageIndex - 1);
  }
  onTouchButtonRight(): void {
    this.showPage(this.curPageIndex + 1);
  }
  onTouchButtonNext(): void {
    this.onTouchButtonRight();
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
