import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { formatMoney } from '@/zvframework/tools/texts';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vFarmSoilItem.prefab';

export class vFarmSoilItem extends view<typeof prefab>() {
  private fOnClick: () => void = () => {};

  /** `here`: the soil that the bed has now. */
  @requireResourceLoaded
  fillData(soilType: number, chosen: number, here: number, choose: (soilType: number) => void): void {
    const soil = cfg.get_farm_grid_type_db(soilType)!;
    const bHere = soilType === here;
    show(this.spriteSoil, soil.iconLater);
    this.labelName.string = soil.name;
    this.nodeSelect.active = soilType === chosen;
    this.nodePrice.active = !bHere;
    this.labelPrice.string = formatMoney(soil.transformCost);
    this.labelHere.string = bHere ? '脚下就是' : '';
    const guests = this.guestsOf(soilType);
    for (const [i, sprite] of [this.spriteGuest1, this.spriteGuest2, this.spriteGuest3, this.spriteGuest4].entries()) {
      sprite.node.active = guests[i] !== undefined;
      if (guests[i]) show(sprite, guests[i]);
    }
    this.fOnClick = () => choose(soilType);
  }
  /** Pictures of the newest four crops that can be sown in this soil today. */
  private guestsOf(soilType: number): string[] {
    const { mgrFarm, mgrGameTimer } = game;
    const { level } = mgrFarm.getLevelInfo();
    return mgrFarm
      .getSeedIdsBySeason(mgrGameTimer.getSeason(), false)
      .flatMap((seedId) => cfg.get_farm_seed_db(seedId) ?? [])
      .filter(({ buyNeedLevel, canPlantGridTypes }) => buyNeedLevel <= level && canPlantGridTypes.includes(soilType))
      .slice(-4)
      .map(({ nameIcon }) => nameIcon);
  }
  onTouchButtonSoil(): void {
    this.fOnClick();
  }
}
