import { MsgHandler } from '@/zvframework/MsgHandler';
import { view } from '@/zvframework/view/view';
import { creepTo } from '../creepTo';
import type prefab from './vWriteCurRecordTip.prefab';

/** Shows in a corner that the save is being written, and disappears by itself. */
export class vWriteCurRecordTip extends view<typeof prefab, { bFirstWrite?: boolean }>() {
  private shown = 0;
  private target = 0;

  override onResourceLoaded(): void {
    this.nodeFirstTip.active = Boolean(this.context.bFirstWrite);
    this.progressBar.progress = 0;
    MsgHandler.registerListeners(this, {
      MSG_WRITE_CUR_RECORD_PROGRESS: ({ cur, total }) => {
        this.target = cur / total;
      },
    });
  }
  override update(): void {
    if (!this.isResourceLoaded()) return;
    if (this.target === 0) return;
    this.shown = creepTo(this.target, this.shown);
    this.progressBar.progress = this.shown;
    this.labelProgress.string = `${Math.floor(100 * this.shown)}%`;
    if (this.shown >= 1) this.destroy();
  }
}
