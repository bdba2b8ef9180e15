import { ease } from '@/engine/easing';
import { tween } from '@/engine/tween';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCataclysm2CountdownDialog.prefab';

/** Seconds until the warning can be closed. */
const MIN_READING_TIME = 3;

/** The warning from the loudspeaker on the office. After it a clock over the town counts down to the flood. */
export class vCataclysm2CountdownDialog extends dialog<typeof prefab>() {
  override bFullScreen = true;
  private left = MIN_READING_TIME;

  override onResourceLoaded(): void {
    tween(this.nodeLaBa).to(0.3, { scaleX: 1.2, scaleY: 1.2 }, ease.sineInOut).to(0.3, { scaleX: 0.9, scaleY: 0.9 }, ease.sineInOut).repeat().start();
  }
  override update(dt: number): void {
    if (!this.isResourceLoaded() || this.buttonClose.node.active) return;
    this.left -= dt;
    this.labelCountdown.string = `${Math.ceil(this.left)}s后可收起`;
    if (this.left > 0) return;
    this.labelCountdown.node.active = false;
    this.buttonClose.node.active = true;
  }
}
