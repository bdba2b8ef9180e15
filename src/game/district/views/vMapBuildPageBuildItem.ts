import { cfg } from '@/cfg';
import type { Touch } from '@/engine/touch';
import { color } from '@/kit/style';
import type { PageCell } from '@/world/building/BuildScene';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vMapBuildPageBuildItem.prefab';

const MATERIALS = [1, 2, 3] as const;

/** A shop in the drawer: its price, or the prosperity that unlocks it. */
export class vMapBuildPageBuildItem extends view<typeof prefab, { fOnTouch?(touch: Touch, cell: PageCell): void }>() {
  itemId = 0;

  override onResourceLoaded(): void {
    CustomTween.scaleForever(this.nodeUnlockTipTag, 0.5, 0.1);
  }
  @requireResourceLoaded
  fillData(buildId: number): void {
    this.itemId = buildId;
    const { mgrMapBuild } = game;
    const row = mgrMapBuild.getBuildDbData(buildId)!;
    const bUnlocked = mgrMapBuild.isUnlockBuild(buildId);
    for (const node of [this.nodeBg, this.nodeMoney, this.nodeMaterials]) node.active = bUnlocked;
    for (const node of [this.nodeBgLock, this.nodeBgLock1, this.nodeTagLock]) node.active = !bUnlocked;
    this.spriteIcon.loadSpriteFrameAndKeepSize(row.icon);
    this.spriteIcon.node.opacity = bUnlocked ? 255 : 110;
    this.labelMoney.string = formatNumToStr(row.costCoin);
    for (const [i, [itemId, needed]] of row.materialItems.slice(0, MATERIALS.length).entries()) {
      const n = MATERIALS[i]!;
      this[`spriteMaterial${n}`].loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)!.icon);
      this[`labelMaterial${n}`].string = String(needed);
      this[`labelMaterial${n}`].node.color = game.mgrBag.getItemAmount(itemId) < needed ? color.tomatoDark : color.leafDark;
    }
    this.labelName.string = row.name;
    this.labelLockDesc.string = `区域繁荣\n到达${row.unlockProsperous}后解锁`;
    this.labelCostTime.string = `${row.buildTime}h`;
    this.nodeUnlockTipTag.active = mgrMapBuild.isBuildNeedTipTag(buildId);
  }
  onTouchButtonItem(touch: Touch): void {
    this.context.fOnTouch?.(touch, this as unknown as PageCell);
  }
}
