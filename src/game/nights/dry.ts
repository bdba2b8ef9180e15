import { game } from '@/zvframework/game';

/** The landlady of the rented rooms keeps it too, and lets them when it stands again. */
export const HOTEL = 'BuildingHotel';

/** Nobody pays for a bed that he can't have: until the hotel is built again everybody sleeps in the camp. */
export const WET = '床还没干。今晚帐篷里有你的位置。';
export const isWet = (): boolean => game.mgrCataclysm2.isMuddy(HOTEL);

/** What a button says in place of its own words, as long as nobody can have the room. */
export function whyNoRoom(price: number): string {
  if (isWet()) return '床还没干';
  return game.mgrBag.gold < price ? '钱不够' : '';
}
