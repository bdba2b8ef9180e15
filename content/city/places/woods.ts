import type { Place } from '../things';

/** 西山林场. Felling camp and woods. */
export const woods: Place[] = [
  {
    name: 'BuildingFelling',
    kind: 'interactive',
    body: 'solid',
    x: -4260,
    y: 1940,
    width: 480,
    height: 262,
    sign: '松树林',
    look: 'wood gate',
    ours: true,
  },
  {
    name: 'House41',
    kind: 'decorate',
    body: 'solid',
    x: -3600,
    y: 1940,
    width: 260,
    height: 262,
    sign: '护林站',
    look: '1 sage/brown flat tile',
    ours: true,
  },
  { name: 'House45', kind: 'decorate', body: 'solid', x: -3040, y: 1940, width: 280, height: 334, look: '2 peach/leaf balcony', ours: true },
  { name: 'Hill', id: 20, kind: 'decorate', body: 'solid', x: -6650, y: 2900, width: 700, height: 420, look: 'hill', ours: true },
  { name: 'Hill', id: 21, kind: 'decorate', body: 'solid', x: -6200, y: 3900, width: 760, height: 440, look: 'hill', ours: true },
  { name: 'Hill', id: 22, kind: 'decorate', body: 'solid', x: -6750, y: 4450, width: 640, height: 360, look: 'hill', ours: true },
  { name: 'Hill', id: 23, kind: 'decorate', body: 'solid', x: -5050, y: 4300, width: 700, height: 400, look: 'hill', ours: true },
];
