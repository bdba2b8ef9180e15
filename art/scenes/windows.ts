import type { OpenPlace } from './outdoors';

/** Windows of each room: x, counted from the room's middle. The pictures show a sunny day behind them; the game lays the present sky over it. */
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

/** Clocks on the walls of rooms: x, counted from the room's middle. The game draws the hands. */
export const clocks = { agency: 0, bank: 60, centre: 0, classroom: 300, hospital: 200, hotel: -60, hotelDay: -60 } as const;

/** Places outdoors. Their pictures show the town's present hour and weather. */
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

/** Places whose picture shows the sun. Clouds are laid over it when it rains or snows. */
export const underTheSun: ReadonlySet<string> = new Set(['beach', 'fields', 'oldHouse', 'park', 'river', 'village'] satisfies OpenPlace[]);
