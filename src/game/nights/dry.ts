import { game } from '@/zvframework/game';

/** The hotel, whose landlady also lets the rented rooms. */
export const HOTEL = 'BuildingHotel';

/** What the player reads if they want a bed while the hotel is flooded. Until it is rebuilt, people sleep in the camp. */
export const WET = '床还没干。今晚帐篷里有你的位置。';
export const isWet = (): boolean => game.mgrCataclysm2.isMuddy(HOTEL);

/** Returns why the player can't have a room, as text for the button; '' if they can. */
export function whyNoRoom(price: number): string {
  if (isWet()) return '床还没干';
  return game.mgrBag.affords(price) ? '' : '钱不够';
}
