/*
 * Fills a bar from 0 to 1 on loading, then calls `fProgressOver` once, if given. The bar runs on
 * time alone and measures no real work.
 */
import { tween } from '@/engine/tween';
import { view } from '@/zvframework/view/view';
import type prefab from './vPhoneBtnProgress.prefab';

const INSTALLATION_TIME = 2.4;

/** The progress of an installation. */
export class vPhoneBtnProgress extends view<typeof prefab, { fProgressOver?(): void }>() {
  override onResourceLoaded(): void {
    this.barInstalled.progress = 0;
    tween(this.barInstalled)
      .to(INSTALLATION_TIME, { progress: 1 })
      .call(() => this.context.fProgressOver?.())
      .start();
  }
}
