import type { Node } from '@/engine/node';
import { area, roundButton } from '@/kit/words';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';
import { view } from '@/zvframework/view/view';

const SIZE = 60;
const disc = { size: SIZE, x: 0, y: 0 } as const;
export const cancelButton = roundButton('buttonCancel', 'cross-mark', '', { ...disc, hidden: true });
export const sureButton = roundButton('buttonSure', 'check-mark', '', { ...disc, kind: 'main', hidden: true });
export const deleteButton = roundButton('buttonDelete', 'wastebasket', '', { ...disc, hidden: true });
export const upgradeButton = roundButton('buttonUpgrade', 'up-arrow', '', { ...disc, kind: 'ok', hidden: true });
const panel = area({}, [cancelButton, sureButton, deleteButton]);

export interface OperateContext {
  fOnCancel(): void;
  fOnSure(): void;
  fOnDelete(): void;
  fOnUpgrade?(): void;
}
type Side = 'left' | 'middle' | 'right';

/** The buttons over a thing on a building ground. The panel stands at the thing's lower left corner, and passes every press on to it. */
export abstract class OperatePanel extends view<typeof panel, OperateContext>() {
  /** Only on grounds whose things have levels. */
  declare readonly buttonUpgrade?: ScleableButton;
  private shown: readonly (readonly [Node, Side])[] = [];
  private size = { width: 0, height: 0 };
  private times = 1;

  showCancelAndSure(width: number, height: number): void {
    this.show(width, height, () => [
      [this.buttonCancel.node, 'left'],
      [this.buttonSure.node, 'right'],
    ]);
  }
  showDeleteAndUpgrade(width: number, height: number): void {
    this.show(width, height, () => [
      [this.buttonDelete.node, 'left'],
      ...(this.buttonUpgrade ? ([[this.buttonUpgrade.node, 'right']] as const) : []),
    ]);
  }
  showDelete(width: number, height: number): void {
    this.show(width, height, () => [[this.buttonDelete.node, 'middle']]);
  }
  /** `times`: how much larger than the map the buttons are drawn. */
  fit(times: number): void {
    if (times === this.times) return;
    this.times = times;
    this.layOut();
  }

  private show(width: number, height: number, buttons: () => readonly (readonly [Node, Side])[]): void {
    this.size = { width, height };
    this.waitLoadingFinished(() => {
      this.shown = buttons();
      for (const button of [this.buttonCancel, this.buttonSure, this.buttonDelete, this.buttonUpgrade])
        if (button) button.node.active = this.shown.some(([node]) => node === button.node);
      this.layOut();
    });
  }
  /** Puts the buttons just above the thing, at its two ends. Over a thing narrower than two buttons they touch in the middle. */
  private layOut(): void {
    const { width, height } = this.size;
    for (const [node, side] of this.shown) {
      const button = SIZE * this.times;
      const aside = side === 'middle' ? 0 : Math.max(width - button, button) / 2;
      node.scale = this.times;
      node.setPosition(width / 2 + (side === 'left' ? -aside : aside), height + button / 2);
    }
  }

  onTouchButtonCancel(): void {
    this.context.fOnCancel();
  }
  onTouchButtonSure(): void {
    this.context.fOnSure();
  }
  onTouchButtonDelete(): void {
    this.context.fOnDelete();
  }
  onTouchButtonUpgrade(): void {
    this.context.fOnUpgrade?.();
  }
}
