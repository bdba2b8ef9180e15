import { CELL, homePieces } from '../scenes/homePieces';
import { g } from './shapes';

/** How high pieces are drawn, where it is more than they are deep. */
const heights: Record<string, number> = {
  plankBed: 142,
  springBed: 142,
  doubleBed: 142,
  campBed: 142,
  stool: 30,
  pickleJar: 48,
  bathtub: 90,
  diningTable: 80,
  squareTable: 54,
  teaTable: 54,
  mahjongTable: 80,
  desk: 66,
  computer: 74,
  sewingMachine: 68,
  wardrobe: 106,
  bookcase: 98,
  screen: 84,
  piano: 88,
  mirror: 90,
  grandfatherClock: 108,
  fridge: 100,
  shower: 100,
  floorLamp: 110,
  lantern: 90,
  television: 76,
  aquarium: 82,
  gramophone: 82,
  fan: 84,
  plant: 78,
  vase: 74,
  yearPicture: 86,
  catBed: 32,
  coatStand: 104,
  treadmill: 76,
  redCarpet: 114,
  blueCarpet: 76,
  roundCarpet: 114,
  doormat: 36,
};

/** Furniture as one sees it in the shop, `home-<name>`. */
export const furniture: Record<string, string> = Object.fromEntries(
  Object.entries(homePieces).map(([name, { front, draw }]) => {
    const height = heights[name] ?? 62;
    const scale = 29 / Math.max(front[0] * CELL + 2, height);
    return [`home-${name}`, g(16, 16 + (height * scale) / 2, draw, 0, scale)];
  }),
);
