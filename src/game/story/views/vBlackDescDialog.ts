import { cfg } from '@/cfg';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { Tools } from '@/zvframework/Tools';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vBlackDescDialog.prefab';

const SIZE = 24;
const LINE = 40;
const WIDTH = 600;

export interface BlackScreenContext {
  blackId?: number;
  /** Whether the screen covers a performance that is being skipped, and closes when the performance is over. */
  bPerformSkip?: boolean;
}

/** Words on a dark screen between two scenes. `fOnDialogClose`: begins the next scene. */
export class vBlackDescDialog extends dialog<typeof prefab, BlackScreenContext>() {
  private bCanPerformSkip = false;

  constructor(context: BlackScreenContext & DialogContext = {}) {
    super({ ...context, bImmediately: true });
  }

  override onResourceLoaded(): void {
    this.labelTip.node.active = false;
    this.buttonClose.node.active = false;
    const row = cfg.get_black_screen_content_db(this.context.blackId ?? 0);
    const lines = Tools.getLabelArr(WIDTH, row?.content ?? '', SIZE);
    for (const [i, line] of lines.entries()) {
      line.setPosition(0, ((lines.length - 1) / 2 - i) * LINE);
      this.nodeLayout.addChild(line);
    }
    Tools.playLabelArr(lines, 0.05, () => this.afterText(row?.bAutoClose ?? true));
  }

  private afterText(bAutoClose: boolean): void {
    if (this.context.bPerformSkip) this.bCanPerformSkip = true;
    else if (bAutoClose) Timer.callLater(1, () => this.closeDialog(), this);
    else {
      this.labelTip.node.active = true;
      this.buttonClose.node.active = true;
      CustomTween.scaleForever(this.labelTip.node);
      registerTouchHandler(this.nodeResource, () => this.onTouchButtonClose());
    }
  }
  override update(): void {
    if (!this.bCanPerformSkip || game.mgrPerform.bClickedSkip) return;
    this.bCanPerformSkip = false;
    this.closeDialog();
  }
  override onTouchButtonClose(): void {
    this.closeDialog(true);
  }
}
