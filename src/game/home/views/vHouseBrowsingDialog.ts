import { cfg } from '@/cfg';
import { ASSET, type AssetKind } from '@/engine/assets';
import { HomeDialog } from '@/world/home/HomeDialog';
import type { NightLook } from '@/world/home/HomeNight';
import type { PlacedFurniture } from '@/world/home/HomeRecord';
import type { HouseRow } from '@/world/home/rows';
import { house_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { liveTypeOf } from '../liveTypeOf';

const outside: Record<number, Pick<NightLook, 'picture' | 'door'>> = {
  [house_type.small]: { picture: 'scene/homeSmall', door: 1 },
  [house_type.medium]: { picture: 'scene/homeMedium', door: 2 },
  [house_type.villa]: { picture: 'scene/homeVilla', door: 3 },
};

/** The player's house, by day and by night. */
export class vHouseBrowsingDialog extends HomeDialog {
  get houseId(): number {
    return this.context.houseId ?? 1;
  }
  private get row(): HouseRow {
    return cfg.get_house_db(this.houseId)!;
  }
  /** The floor of the villa; 0 for other houses. */
  get villaFloor(): number {
    return this.row.type === house_type.villa ? (this.context.villaFloor ?? 1) : 0;
  }
  protected override get prefab(): string {
    const { prefab, prefab2 } = this.row;
    return (this.villaFloor === 2 && prefab2) || prefab;
  }
  private get liveType(): number {
    return liveTypeOf(this.houseId);
  }
  protected override get wayPoint(): string {
    return cfg.get_live_type_db(this.liveType)?.wayPoint ?? '';
  }
  protected override get night(): NightLook {
    return { liveType: this.liveType, ...outside[this.row.type]! };
  }

  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    const pictures = game.mgrHouseDecoration.getHouseFurniturePrefabs(this.houseId);
    return [...super._getPreloadRess(), ...pictures.map((path) => ({ path, assetType: ASSET.spriteFrame }))];
  }
  protected override placed(): Readonly<Record<number, readonly PlacedFurniture[]>> {
    return game.mgrHouseDecoration.getHouseData(this.houseId);
  }
  /** The family keeps to the ground floor. */
  override livesHere(): boolean {
    return this.villaFloor !== 2 && this.isWithFamily();
  }
  override isWithFamily(): boolean {
    return game.mgrHouseBuy.isFamilyIn(this.liveType);
  }

  /** The family eats on the ground floor, so a player upstairs goes down to it. */
  override onTouchButtonSupper(): void {
    const { houseId } = this;
    if (this.livesHere() || !this.isWithFamily()) super.onTouchButtonSupper();
    else if (!this.bClosing) {
      this.closeDialog(true);
      game.mgrDirector.openDialog('vHouseBrowsingDialog', { houseId, bByStairs: true, bSupper: true });
    }
  }
  protected override decorate(): void {
    const { houseId, villaFloor } = this;
    this.closeDialog(true);
    game.mgrDirector.openDialog('vHouseDecorationDialog', { houseId, ...(villaFloor && { villaFloor }), bFromHome: true });
  }
}
