import { cfg } from '@/cfg';
import { house_type, live_type } from '@/zvframework/Const';

/** A friend's house to which the player has a key. */
export const FRIENDS_HOUSE = 8;
/** How one sleeps in a house of `house_db`: a `live_type`. */
export const liveTypeOf = (houseId: number): number =>
  houseId === FRIENDS_HOUSE ? live_type.QiYueHouse : cfg.get_house_db(houseId)!.type + live_type.small_house - house_type.small;
