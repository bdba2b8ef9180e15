import { GameManager } from './GameManager';
import { game } from './game';

/**
 * Managers that load first, in this order, because others need them or take over old data from them. All other managers follow in alphabetical order.
 */
const order = `mgrGame mgrTask mgrWarehouse mgrWarehouse2 mgrGambleStones mgrSalvage mgrSecondHand mgrPeachGarden
mgrItems mgrNewItem mgrPlot mgrBank mgrGarbage mgrPet mgrNewPet mgrAntique mgrFelling mgrLiveStreaming
mgrLove mgrHouseBuy mgrMapBuild mgrMapEvent mgrMapPedestrain mgrCataclysm mgrCataclysm2`.split(/\s+/);
const place = (name: string): number => (order.includes(name) ? order.indexOf(name) : order.length);

/** All managers that keep a part of a role slot, in the order in which they load. */
export function roleManagers(): (typeof GameManager)[] {
  const found = Object.entries(game as object).filter(
    (entry): entry is [string, typeof GameManager] => typeof entry[1] === 'function' && entry[1].prototype instanceof GameManager,
  );
  return found.sort(([a], [b]) => place(a) - place(b) || a.localeCompare(b)).map(([, manager]) => manager);
}
