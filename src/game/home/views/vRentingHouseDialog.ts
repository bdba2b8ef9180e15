import { cfg } from '@/cfg';
import { SPINE_DB_ID } from '@/cfgIds';
import { ASSET, type AssetKind } from '@/engine/assets';
import { HomeDialog } from '@/world/home/HomeDialog';
import type { NightLook } from '@/world/home/HomeNight';
import type { PlacedFurniture } from '@/world/home/HomeRecord';
import type { HouseBrowsingRole } from '@/world/home/HouseBrowsingRole';
import { live_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { FLAT, rentedFurniture } from '../rentedFlat';
import { HouseRentingFa, HouseRentingMa, HouseRentingSister } from '../renting';

const { rent_house_new } = live_type;

/** The family's one room in 幸福公寓, by day and by night. */
export class vRentingHouseDialog extends HomeDialog {
  protected override readonly prefab = FLAT;
  protected override readonly night: NightLook = { liveType: rent_house_new, picture: 'scene/homeFlat', door: 2, bLodging: true };
  houseRentingFa: HouseRentingFa | null = null;
  houseRentingMa: HouseRentingMa | null = null;
  houseRentingSister: HouseRentingSister | null = null;

  protected override get wayPoint(): string {
    return cfg.get_live_type_db(rent_house_new)?.wayPoint ?? '';
  }
  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    const pictures = rentedFurniture()[1]!.map(({ furnitureId }) => cfg.get_furniture_db(furnitureId)!.prefabFront);
    return [...super._getPreloadRess(), ...pictures.map((path) => ({ path, assetType: ASSET.spriteFrame }))];
  }
  protected override placed(): Readonly<Record<number, readonly PlacedFurniture[]>> {
    return rentedFurniture();
  }
  override livesHere(): boolean {
    return game.mgrHouseBuy.isFamilyIn(rent_house_new);
  }
  protected override meetFamily(): void {
    this.houseRentingFa = new HouseRentingFa(SPINE_DB_ID.kfather, this, this.nodeRoot);
    this.houseRentingMa = new HouseRentingMa(SPINE_DB_ID.kmother, this, this.nodeRoot);
    if (game.mgrHouseBuy.isSisterComed()) this.houseRentingSister = new HouseRentingSister(SPINE_DB_ID.ksister, this, this.nodeRoot);
  }
  override get family(): HouseBrowsingRole[] {
    return [this.houseRentingFa, this.houseRentingMa, this.houseRentingSister].filter((one) => one !== null);
  }

  override tryLeave(): void {
    game.mgrTip.alertPrompt2('提示', '确定要出去吗?', '取消', '确定', null, () => this.closeDialog());
  }
}
