import { dialog } from '@/zvframework/view/view';
import type prefab from './vMapBuildExplainDialog.prefab';

const PAGES = [1, 2, 3, 4] as const;

export class vMapBuildExplainDialog extends dialog<typeof prefab>() {
  private page = 1;

  private turn(by: number): void {
    if (this.bClosing) return;
    this.page = ((this.page - 1 + by + PAGES.length) % PAGES.length) + 1;
    for (const n of PAGES) {
      this[`nodePage${n}`].active = n === this.page;
      this[`nodeActive${n}`].active = n === this.page;
    }
    this.buttonLeft.node.active = this.page > 1;
    this.buttonRight.node.active = this.page < PAGES.length;
  }
  onTouchButtonLeft(): void {
    this.turn(-1);
  }
  onTouchButtonRight(): void {
    this.turn(1);
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
