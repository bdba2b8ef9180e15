/*
 * Supplies the base dialog with the stored furniture, the night look and the answer whether the
 * family lives here. The `houseId` of the context decides which record is read. Its floor and
 * wallpaper go on after the base has loaded, and `decorate` hands over to the furnishing dialog.
 */
import { cfg } from '@/cfg';
import { ASSET, type AssetKind } from '@/engine/assets';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import { HomeDialog } from '@/world/home/HomeDialog';
import type { NightLook } from '@/world/home/HomeNight';
import type { PlacedFurniture } from '@/world/home/HomeRecord';
import { live_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';

/** The house in the country, by day and by night. */
export class vHouseNewBrowsingDialog extends HomeDialog {
  declare readonly nodeComfort: Node;
  declare readonly labelComfort: Label;
  protected override readonly prefab = 'houseNew1';
  protected override readonly wayPoint = '';

  /**
   * A context without a house means house 1.
   */
  get houseId(): number {
    return this.context.houseId ?? 1;
  }
  protected override get night(): NightLook {
    return { liveType: live_type.manor, picture: cfg.get_manor_house_db(this.houseId)?.img ?? 'scene/homeSmall', door: 1 };
  }
  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    const pictures = game.mgrHouseManor.getHouseFurniturePrefabs(this.houseId);
    // The furniture pictures join the base's own list, so that they are loaded before the room is
    // shown.
    return [...super._getPreloadRess(), ...pictures.map((path) => ({ path, assetType: ASSET.spriteFrame }))];
  }
  protected override placed(): Readonly<Record<number, readonly PlacedFurniture[]>> {
    return game.mgrHouseManor.getHouseData(this.houseId);
  }
  override livesHere(): boolean {
    return game.mgrHouseBuy.isFamilyIn(live_type.manor);
  }

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    const { floorId, wallId } = game.mgrHouseManor.getHouseWallAndFloorInfo(this.houseId);
    const [floor, wall] = [cfg.get_furniture_db(floorId)?.img, cfg.get_furniture_db(wallId)?.img];
    // An unknown id or an empty picture leaves the floor as the stage has it; the wall below
    // follows the same rule.
    if (floor) this.house?.cover('floor', floor);
    if (wall) this.house?.cover('wall', wall);
    // Comfort is worked out anew before it is read.
    game.mgrHouseManor.refreshProsperity();
    this.labelComfort.string = String(game.mgrHouseManor.getProsperity());
    this.nodeComfort.active = !this.bChangeDay;
  }
  protected override decorate(): void {
    const { houseId } = this;
    this.closeDialog(true);
    // `bFromHome` makes the other dialog reopen this one when it closes.
    game.mgrDirector.openDialog('vHouseNewDecorationDialog', { houseId, bFromHome: true });
  }
}
