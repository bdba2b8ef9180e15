import { game } from '@/zvframework/game';
import type { Ride } from '@/zvframework/leadTo';

const ENTRANCES = ['BuildingSubway', 'BuildingSubway2'];

/** Returns a subway ride that is offered now, is quick enough, and leaves the player at least `left` 元. */
export function findRide(left: number, isQuick: (ride: Omit<Ride, 'price'>) => boolean): Ride | undefined {
  const { mgrBag, mgrHouseBuy, mgrMapBuild, mgrOptions, GameProxy } = game;
  if (!mgrMapBuild.isOpenNewMap() || mgrHouseBuy.isBreakPromise()) return undefined;
  for (const from of ENTRANCES) {
    for (const row of mgrOptions.offersOf(from)) {
      const to = row.effects.find((effect) => effect.do === 'ride')?.to;
      if (!to || !GameProxy.isOffered(row) || !isQuick({ from, to })) continue;
      const price = GameProxy.priceOf(row);
      if (mgrBag.gold >= price + left) return { from, to, price };
    }
  }
  return undefined;
}
