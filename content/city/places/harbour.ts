import type { Place } from '../things';

/** 新港. New harbour with the ship; closed until stage 4 of the disaster line. */
export const harbour: Place[] = [
  {
    name: 'BuildingHarbour',
    kind: 'interactive',
    body: 'solid',
    x: 4930,
    y: -2080,
    width: 440,
    height: 262,
    sign: '新港码头',
    look: '1 depot sky/blue flat formal',
    ours: true,
  },
  {
    name: 'House42',
    kind: 'decorate',
    body: 'solid',
    x: 5850,
    y: -2080,
    width: 300,
    height: 334,
    sign: '海员之家',
    look: '2 white/blue flat',
    ours: true,
  },
  {
    name: 'noPathCataWall',
    kind: 'building',
    body: 'over',
    x: 5250,
    y: -1500,
    width: 300,
    height: 60,
    look: 'road block',
    note: 'Closes the way to the new harbour before stage 4 of the disaster line.',
  },
  { name: 'CataShip', kind: 'building', body: 'over', x: 5300, y: -2900, width: 700, height: 330, look: 'ship' },
];
