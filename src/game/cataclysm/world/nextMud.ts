import type { Point } from '@/engine/geometry';
import { MapData } from '@/world/MapData';
import { game } from '@/zvframework/game';
import { lengthOf, pDistance } from '@/zvframework/tools/geometry';

/** So much nearer must another lump be before one leaves the lump to which one is on the way. */
const STAYS = 400;
/** For each lump that lies within this distance of it one drives so much farther. */
const [BESIDE, WORTH] = [400, 60] as const;
/** What lies so near by the road comes before everything else. */
const CLOSE = 500;
/** Whoever is farther from the road than this finds his way over the grass. */
const OFF = 130;

/** The lump of mud to which the truck drives next, and the way along the roads: the water reaches the rest. `last` is the one to which it has been driving. */
export function nextMud<Mud extends Point>(muds: readonly Mud[], from: Point, last?: Mud): { mud: Mud; way: Point[] } | undefined {
  const worth = (mud: Mud) => (mud === last ? STAYS : 0) + WORTH * muds.filter((other) => pDistance(other, mud) < BESIDE).length;
  const find = (mud: Mud, gain: number) => {
    const way = game.mgrCar.findRoad(from, mud);
    return { mud, way, costs: way.length > 0 ? lengthOf([from, ...way]) - gain : Number.POSITIVE_INFINITY };
  };
  const close = muds.filter((mud) => pDistance(mud, from) < CLOSE).map((mud) => find(mud, 0));
  let [best] = close.filter(({ costs }) => costs < CLOSE).sort((a, b) => a.costs - b.costs);
  const byAir = muds.map((mud) => ({ mud, gain: worth(mud), costs: pDistance(mud, from) - worth(mud) })).sort((a, b) => a.costs - b.costs);
  for (const { mud, gain, costs: atLeast } of best ? [] : byAir) {
    if (best && best.costs <= atLeast) break;
    const found = find(mud, gain);
    if (found.costs < (best?.costs ?? Number.POSITIVE_INFINITY)) best = found;
  }
  if (best && pDistance(from, best.way[0]!) > OFF) best.way = MapData.findPath(from, best.way.at(-1)!);
  return best;
}
