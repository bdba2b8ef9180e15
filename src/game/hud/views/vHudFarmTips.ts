import { TOUCH } from '@/engine/touch';
import { hideSoon, keepShown } from '@/kit/linger';
import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import type prefab from './vHudFarmTips.prefab';

/** Counts the beds that need care. A touch on a sign shows an explanation. */
export class vHudFarmTips extends hudPart<typeof prefab>() {
  private readonly tips = () =>
    [
      { node: this.nodeFarmTipDry, label: this.labelDry, count: game.mgrFarm.getDryGridNum(), says: '有作物土壤正处于干涸中,需要浇水' },
      { node: this.nodeFarmTipPest, label: this.labelPest, count: game.mgrFarm.getPestGridNum(), says: '有作物正被害虫侵蚀,需要除虫' },
      { node: this.nodeFarmTipHarvest, label: this.labelHarvest, count: game.mgrFarm.getHarvestGridNum(), says: '已经有作物可以收获了' },
    ] as const;

  override onResourceLoaded(): void {
    for (const { node, says } of this.tips()) {
      const tell = () => {
        this.labelFarmTip.string = says;
        keepShown(this.nodeFarmTipDetail);
      };
      for (const event of [TOUCH.start, TOUCH.move]) node.on(event, tell);
      for (const event of [TOUCH.end, TOUCH.cancel]) node.on(event, () => hideSoon(this.nodeFarmTipDetail));
    }
  }
  protected override refresh(): void {
    for (const { node, label, count } of this.tips()) {
      node.active = count > 0;
      label.string = String(count);
    }
  }
  protected override leave(): void {
    this.nodeFarmTipDetail.active = false;
  }
}
