import type { Node } from '@/engine/node';
import { father, mother, sister } from '@/world/home/family';
import type { HomeScene } from '@/world/home/HomeScene';
import { type Hours, HouseBrowsingRole } from '@/world/home/HouseBrowsingRole';
import { game } from '@/zvframework/game';

const ONLY_ROOM = 1;

/** A family member in the rented flat, which has only one room. */
abstract class HouseRentingRole extends HouseBrowsingRole {
  protected override readonly whims = [this.ST_WALK, this.ST_CLEAN, this.ST_SIT];

  constructor(spineId: string, panel: HomeScene, parent: Node) {
    super(spineId, panel, parent, ONLY_ROOM);
  }
  /** On their first day the parents come in behind the player, with their luggage. */
  protected override hours(): Hours {
    const hours = super.hours();
    return game.mgrHouseBuy.getParentsEnterPassDay() === 0 ? { ...hours, bJustComing: true } : hours;
  }
  /** Nobody sits down to rest in the flat. */
  protected override lookForSeat(): void {
    this.setAnimation('idle');
  }
  /** The family has no talks here that the player could overhear. */
  override getDialogue(): undefined {}
}

export class HouseRentingFa extends HouseRentingRole {
  protected override readonly member = father;
}
export class HouseRentingMa extends HouseRentingRole {
  protected override readonly member = mother;
}
export class HouseRentingSister extends HouseRentingRole {
  protected override readonly member = sister;
}
