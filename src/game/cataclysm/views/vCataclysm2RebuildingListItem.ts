import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { exact } from '@/zvframework/tools/data';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { isUnlocked } from '../rebuilding/buildings';
import type prefab from './vCataclysm2RebuildingListItem.prefab';

const LOCKED_OPACITY = 90;

/** A house in the list, with its progress. */
export class vCataclysm2RebuildingListItem extends view<typeof prefab, { fOnClick?(buildingId: number): void }>() {
  private buildingId = 0;

  /** `rest`: 元 for which the house could be finished today. */
  @requireResourceLoaded
  fillData(buildingId: number, selectedId: number, rest?: number): void {
    this.buildingId = buildingId;
    const row = cfg.get_rebuilding_buildings_db(buildingId);
    if (!row) return;
    const share = Math.min(1, game.mgrCataclysm2.getRebuildingProgress(buildingId));
    const bOpen = isUnlocked(row);
    show(this.spriteIcon, row.icon);
    this.spriteIcon.node.opacity = bOpen ? 255 : LOCKED_OPACITY;
    this.labelBuildingName.string = row.name;
    this.labelProgress.string = rest ? `差${formatNumToStr(rest)}元` : `${Math.floor(exact(100 * share))}%`;
    this.progressBarRebuilding.progress = share;
    this.nodeActive.active = buildingId === selectedId;
    this.nodeFinish.active = game.mgrCataclysm2.isFinishedRebuilding(buildingId);
    this.nodeLock.active = !bOpen;
  }
  onTouchButtonCell(): void {
    if (this.buildingId) this.context.fOnClick?.(this.buildingId);
  }
}
