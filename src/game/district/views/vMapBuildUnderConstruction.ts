/*
 * Shows how far the building or removal of a shop has come.
 */
import { game } from '@/zvframework/game';
import { clamp } from '@/zvframework/tools/data';
import { two } from '@/zvframework/tools/texts';
import { HOUR } from '@/zvframework/tools/time';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMapBuildUnderConstruction.prefab';

/** Smallest part of the progress bar that is shown. */
const LEAST = 0.01;

/** The remaining time of a building site, shown above it. */
export class vMapBuildUnderConstruction extends view<typeof prefab, { fOnCbAd(): void; fOnLoadCb?(): void }>() {
  override onResourceLoaded(): void {
    // The type is set before the owner is told, so that a refresh from its callback finds a bar
    // that fillRange can fill.
    this.spriteProgress.type = 'filled';
    this.context.fOnLoadCb?.();
  }

  @requireResourceLoaded
  refresh(uid: number): void {
    const { mgrMapBuild, mgrGameTimer } = game;
    const info = mgrMapBuild.getBuildInfo(uid);
    const row = info && mgrMapBuild.getBuildDbData(info.buildId, info.lv);
    const left = info ? info.finishBuildTime - mgrGameTimer.getCurTime() : 0;
    // The sign hides itself when the shop is unknown, when no work is going on, or when the time
    // is up.
    this.active = row !== undefined && (info!.bBuildIng || info!.bRemoveIng) && left > 0;
    if (!this.active) return;
    this.labelName.string = `${row!.name} Lv.${info!.lv}`;
    this.refreshTime(left, HOUR * (info!.bRemoveIng ? row!.removeTime : row!.buildTime));
  }
  @requireResourceLoaded
  refreshTime(left: number, whole: number): void {
    // With 5400 seconds left of 7200, part is 0.25: the label says 25%, the bar is a quarter full
    // and the time is 1 hour 30 minutes. Clamping covers a remaining time longer than the whole.
    const part = 1 - left / whole;
    this.labelProgress.string = `${Math.floor(100 * clamp(part, 0, 1))}%`;
    this.spriteProgress.fillRange = clamp(part, LEAST, 1);
    this.labelLeftTime.string = `剩余时间：${two(Math.floor(left / HOUR))}时:${two(Math.floor(left / 60) % 60)}分`;
  }

  onTouchButtonAd(): void {
    this.context.fOnCbAd();
  }
}
