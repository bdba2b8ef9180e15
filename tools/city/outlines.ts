import * as plan from '#content/city/plan';
import type { Outlines } from '@/game/mapEditor/MapPretreatment';
import { placeBox, REACH, waterStrips } from './walkable';

/** Returns the outlines of walls and water for the map editor, where a wall moves with the house that is dragged. */
export function buildOutlines(): Outlines {
  const walls: Outlines['walls'] = {};
  for (const place of Object.values(plan.places).flat()) {
    if (place.body !== 'solid') continue;
    const [left, bottom, right, top] = placeBox(place);
    const { name, id, x, y } = place;
    walls[id ? `${name}_${id}` : name] = [left - x - REACH, bottom - y - REACH, right - x + REACH, top - y + REACH];
  }
  return { walls, water: waterStrips().map((strip) => [...strip]) };
}
