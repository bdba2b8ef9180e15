import { cfg } from '@/cfg';
import { house_type, live_type } from '@/zvframework/Const';

/** Id of the house of 七月, one of the girlfriends. The player can have a key to it. */
export const FRIENDS_HOUSE = 8;
/** Returns the `live_type` of a house of `house_db`, which decides how well the player sleeps there. */
export const liveTypeOf = (houseId: number): number =>
  houseId === FRIENDS_HOUSE ? live_type.QiYueHouse : cfg.get_house_db(houseId)!.type + live_type.small_house - house_type.small;
