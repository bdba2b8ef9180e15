import type { OpenPlace } from './outdoors';

/** x of the windows of a place, from its middle. They are drawn with a sunny day behind them, and the game lays the sky of the hour over that. */
export const windows = {
  barn: [-180],
  cats: [170],
  classroom: [-400],
  corridor: [-200],
  dormitoryDay: [0],
  home: [-40],
  hospital: [-20],
  hotelDay: [140],
  kitchen: [0],
  landing: [420],
  massage: [200],
  office: [-260],
  restaurant: [-370, 380],
  roomDay: [90],
  roomGoodDay: [110],
  roomPoorDay: [120],
  stairs: [480],
} as const;

/** x of the clock on a wall. The game sets its hands. */
export const clocks = { agency: 0, bank: 60, centre: 0, classroom: 300, hospital: 200, hotel: -60, hotelDay: -60 } as const;

/** Places under the sky of the town. They have its hour and its weather. */
export const inTheOpen: ReadonlySet<string> = new Set([
  'beach',
  'fields',
  'muddyPot',
  'oldHouse',
  'park',
  'platform',
  'river',
  'rooftop',
  'site',
  'street',
  'timber',
  'village',
  'woods',
] satisfies OpenPlace[]);

/** Those of them that are drawn with the sun. Clouds hide it when rain or snow falls. */
export const underTheSun: ReadonlySet<string> = new Set(['beach', 'fields', 'oldHouse', 'park', 'river', 'village'] satisfies OpenPlace[]);
