import { game } from '@/zvframework/game';
import type { Ride } from '@/zvframework/leadTo';

const ENTRANCES = ['BuildingSubway', 'BuildingSubway2'];

/** A ride that is offered to him now at one of the entrances, and after which he has so much left. */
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
