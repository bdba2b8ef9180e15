import type { Place } from '../things';

/** 博物馆地下. Off the city: the cave under the museum. */
export const underground: Place[] = [
  { name: 'CaveWall', kind: 'decorate', body: 'solid', x: 25000, y: -1000, width: 2800, height: 100, look: 'wall', ours: true },
  {
    name: 'CaveLadder',
    kind: 'interactive',
    body: 'free',
    x: 25125,
    y: -1430,
    width: 70,
    height: 250,
    look: 'ladder',
    ours: true,
    note: 'The way out: transition 14.',
  },
  {
    name: 'BuildingCollapseArea',
    kind: 'building',
    body: 'flat',
    x: 25000,
    y: -1750,
    width: 2700,
    height: 1600,
    anchor: [0.5, 0.5],
    look: 'outline of the cave',
  },
];
