import type { Placement, Placements } from '@/world/mapFile';
import type { Actor } from './Actor';

/** Puts an actor at its place on the map, with its size and anchor. */
export function placeOnMap(actor: Actor, placements: Placements | undefined): void {
  const at: Placement | undefined = placements?.[actor.name]?.[actor.id];
  if (!at) return;
  actor.x = at.x;
  actor.y = at.y;
  actor.setContentSize(at.width, at.height);
  actor.setAnchorPoint((at.x - at.xMin) / at.width, (at.y - at.yMin) / at.height);
}
