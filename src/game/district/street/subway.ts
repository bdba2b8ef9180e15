import { game } from '@/zvframework/game';
import { hoursTo, isInReachToday } from '@/zvframework/leadTo';

/** 元 for the ride, and hours from one entrance to the other. */
const [FARE, RIDE] = [2, 3 / 60] as const;

/** For whoever is in the new district, where the walk to a place in the old town would take too long: that the subway still brings him there, with `price` left. */
export function tellSubway(place: string, price: number): string {
  const { mgrBag, mgrHouseBuy, mgrMapBuild } = game;
  if (!mgrMapBuild.isOpenNewMap() || mgrHouseBuy.isBreakPromise() || mgrBag.gold < FARE + price || isInReachToday(place)) return '';
  const hours = hoursTo('BuildingSubway') + RIDE + hoursTo(place, 'BuildingSubway2');
  return isInReachToday(place, undefined, hours) ? '走过去太晚，坐地铁还来得及' : '';
}
