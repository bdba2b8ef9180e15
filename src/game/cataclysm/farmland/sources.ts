import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { game } from '@/zvframework/game';
import { leadTo, leadToPoint } from '@/zvframework/leadTo';
import { isFinishedRebuilding, setOutFor } from '../rebuilding/buildings';

/** `RANCH`: id of the ranch as a house to rebuild. `PASTURE`: its place on the map. Food that grows on no field comes from there. */
const [RANCH, PASTURE] = [36, 'BuildingRanchPlace'] as const;
const names: Readonly<Record<string, string>> = { ownBeds: '去地里', BuildingAgriculturalCenter: '去买种子' };

interface Source {
  says: string;
  lead(): void;
}
const goTo = (place: string | Point, says: string): Source => ({
  says,
  lead: () => {
    game.mgrDirector.closeAllViews();
    if (typeof place === 'string') leadTo(place);
    else leadToPoint(place);
  },
});
/** Returns where the player can get food for the town's kitchen today, with the way there; undefined out of its season. */
export function sourceOf(itemId: number): Source | undefined {
  if (cfg.get_farm_ripe_item_db(itemId)) {
    const place = game.mgrFarm.whereGrows(itemId);
    return place ? goTo(place, names[place]!) : undefined;
  }
  const animal = game.mgrRanch.whereGives(itemId);
  if (animal || isFinishedRebuilding(RANCH)) return goTo(animal ?? PASTURE, '去牧场');
  return {
    says: '先修牧场',
    lead: () => {
      setOutFor(RANCH);
      game.mgrDirector.openDialog('vCataclysm2RebuildingListDialog');
    },
  };
}
