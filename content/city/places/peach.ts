import type { Place } from '../things';

/** Lanterns that light the way. All have the same picture. */
const lanterns = (first: number, ...at: [x: number, y: number][]): Place[] =>
  at.map(([x, y], i) => ({ name: 'PeachLantern', id: first + i, kind: 'decorate', body: 'free', x, y, width: 44, height: 78, ours: true }));
const crystals = (color: 1 | 2 | 3, first: number, ...at: [x: number, y: number][]): Place[] =>
  at.map(([x, y], i) => ({ name: `PeachCrystal${color}`, id: first + i, kind: 'decorate', body: 'free', x, y, width: 50, height: 44, ours: true }));

/** 桃源. Off the city: first mining ground. */
export const peach1: Place[] = [
  { name: 'CaveWall', id: 1, kind: 'decorate', body: 'solid', x: 11400, y: 4760, width: 2800, height: 140, look: 'valley wall', ours: true },
  { name: 'PeachLantern', kind: 'decorate', body: 'free', x: 10240, y: 3990, width: 44, height: 78, look: 'stone lantern', ours: true },
  ...lanterns(1, [10760, 4160], [11200, 3960], [11680, 4140], [12060, 3900], [12460, 3980], [10290, 3350], [11280, 3350]),
  { name: 'PeachCrystal1', kind: 'decorate', body: 'free', x: 10120, y: 3300, width: 50, height: 44, look: 'crystals 1', ours: true },
  { name: 'PeachCrystal2', kind: 'decorate', body: 'free', x: 10680, y: 3560, width: 50, height: 44, look: 'crystals 2', ours: true },
  { name: 'PeachCrystal3', kind: 'decorate', body: 'free', x: 11840, y: 3470, width: 50, height: 44, look: 'crystals 3', ours: true },
  ...crystals(1, 1, [11960, 3240], [11260, 4560], [12660, 4380]),
  ...crystals(2, 1, [12500, 3660], [10260, 4560], [11800, 4420]),
  ...crystals(3, 1, [10880, 3130], [12680, 3120], [10720, 4630]),
];

/** 桃源深处. Off the city: second mining ground. */
export const peach2: Place[] = [
  { name: 'CaveWall', id: 2, kind: 'decorate', body: 'solid', x: 16000, y: 4760, width: 2800, height: 140, look: 'valley wall', ours: true },
  ...lanterns(11, [14840, 3990], [15360, 4130], [15800, 3960], [16280, 4140], [16900, 3980], [15000, 3340], [15700, 3180]),
  ...crystals(1, 11, [14760, 3560], [15420, 3220], [16620, 3180], [16220, 4560], [17240, 4300]),
  ...crystals(2, 11, [15160, 3640], [16100, 3700], [16980, 3520], [14760, 4560], [15860, 4320]),
  ...crystals(3, 11, [14980, 3080], [15640, 3660], [16420, 3060], [17060, 3260], [15240, 4620], [16840, 4620]),
];
