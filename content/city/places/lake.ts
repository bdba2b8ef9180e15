import type { Place } from '../things';

/** 清水湖. Villas round a lake. */
export const lake: Place[] = [
  {
    name: 'BuildingYangguang',
    kind: 'interactive',
    body: 'solid',
    x: -4240,
    y: -2650,
    width: 900,
    height: 334,
    sign: '阳光里',
    look: '2 villas white/brick balcony tile formal',
  },
  { name: 'House27', kind: 'decorate', body: 'solid', x: -3560, y: -2650, width: 260, height: 334, look: '2 sage/brown balcony tile', ours: true },
  { name: 'House28', kind: 'decorate', body: 'solid', x: -3200, y: -2650, width: 260, height: 334, look: '2 rose/brown balcony tile', ours: true },
  {
    name: 'House29',
    kind: 'decorate',
    body: 'solid',
    x: -2840,
    y: -2650,
    width: 260,
    height: 334,
    sign: '湖畔茶室',
    look: '2 sand/leaf flat tile',
    ours: true,
  },
  {
    name: 'FishingPos',
    id: 4,
    kind: 'building',
    body: 'free',
    x: -2840,
    y: -1900,
    width: 70,
    height: 60,
    look: 'fishing spot',
    note: 'Lake; child "pos" at (0, -50).',
  },
];
