import type { PlacedFurniture } from './HomeRecord';
import { type FurnitureType, furniture_type } from './rows';

/** Side of a square of the floor. All lengths are units of the scene, in which an adult is 118 high. */
const CELL = 40;
/** Zoom of the camera at home, at which people are large enough. */
export const AT_HOME = 1.4;
/** Garden round the house. All of the house lies to the right of and above the corner of the scene, so that no coordinate is ever 0. */
export const GARDEN = { side: 210, below: 70, above: 50 } as const;
/** Thickness of a wall that runs from front to back. */
export const SIDE_WALL = 14;
/**
 * `LOW_WALL`: visible height of the walls behind the front rooms, so that the rooms at the back can be seen over them. `HIGH_WALL`: the same for the
 * walls at the back.
 */
export const LOW_WALL = 34;
const HIGH_WALL = 106;
export const LEDGE = 10;
export const SKIRTING = 9;
export const DOOR = 66;

interface Look {
  wall: number;
  floor: number;
  ground: 'planks' | 'tiles';
}
export interface RoomPlan extends Look {
  /** Room ids are unique in a house, over both floors. */
  id: number;
  /** The lower left corner of the room's floor. */
  x: number;
  y: number;
  width: number;
  height: number;
  /** Visible height of the wall behind the room. */
  rise: number;
  /** Things on the room's back wall. */
  hangs: readonly Hanging[];
}
export type Hanging = readonly [what: 'window' | 'frames' | 'clock' | 'calendar' | 'stairs', x: number];
export interface DoorPlan {
  rooms: readonly [number, number];
  x: number;
  y: number;
  /** Whether the door leads from a front room to a room at the back. */
  bBack: boolean;
}
export interface HomePlan {
  width: number;
  height: number;
  rooms: readonly RoomPlan[];
  doors: readonly DoorPlan[];
  /** Where the player leaves the house, and where the stairs begin. */
  out?: { x: number; y: number };
  stairs?: { x: number; y: number };
  /** Whether the home is on an upper floor, with a corridor around it and no garden. */
  bUpstairs?: boolean;
  /** The part of the wall on which things can hang. It counts as a room. */
  wall?: { id: number; x: number; y: number; width: number; height: number };
}

type Room = Look & { id: number; columns: number; hangs?: readonly Hanging[] };
interface Sketch {
  front: readonly Room[];
  back: readonly Room[];
  doors: readonly (readonly [number, number])[];
  out?: number;
  stairs?: number;
}
const [FRONT_ROWS, BACK_ROWS] = [3, 5];

/** Lays rooms out beside each other; the last of the front takes what is left of the width. */
function layOut({ front, back, doors, out, stairs }: Sketch): HomePlan {
  const place = (rooms: readonly Room[], y: number, rows: number, rise: number, end?: number): RoomPlan[] => {
    let x: number = GARDEN.side;
    return rooms.map(({ columns, hangs = [], ...room }, i) => {
      const width = end !== undefined && i === rooms.length - 1 ? end - x : columns * CELL;
      const placed = { ...room, hangs, x, y, width, rise, height: rows * CELL };
      x += width + SIDE_WALL;
      return placed;
    });
  };
  const behind = place(back, GARDEN.below + FRONT_ROWS * CELL + LOW_WALL + LEDGE, BACK_ROWS, HIGH_WALL);
  const { x, width, y, height } = behind.at(-1)!;
  const rooms = [...place(front, GARDEN.below, FRONT_ROWS, LOW_WALL, x + width), ...behind];
  const room = (id: number): RoomPlan => rooms.find((one) => one.id === id)!;
  return {
    width: x + width + GARDEN.side,
    height: y + height + HIGH_WALL + GARDEN.above,
    rooms,
    doors: doors.map((pair) => doorBetween(room(pair[0]), room(pair[1]))),
    ...(out && { out: { x: room(out).x + room(out).width / 2, y: room(out).y + 34 } }),
    ...(stairs && { stairs: { x: room(stairs).x + room(stairs).width - 74, y: room(stairs).y + room(stairs).height - 26 } }),
  };
}
function doorBetween(a: RoomPlan, b: RoomPlan): DoorPlan {
  const rooms = [a.id, b.id] as const;
  if (a.y === b.y) return { rooms, bBack: false, x: Math.max(a.x, b.x) - SIDE_WALL / 2, y: a.y + 62 };
  const [left, right] = [Math.max(a.x, b.x), Math.min(a.x + a.width, b.x + b.width)];
  return { rooms, bBack: true, x: (left + right) / 2, y: Math.max(a.y, b.y) - (LOW_WALL + LEDGE) / 2 };
}

const planks = (wall: number, floor: number): Look => ({ wall, floor, ground: 'planks' });
const tiles = (wall: number, floor: number): Look => ({ wall, floor, ground: 'tiles' });
const kitchen = tiles(0xdff0ea, 0xcfd8d4);
const bath = tiles(0xcfe8ec, 0xb8ccd4);
const hall = planks(0xffe9c4, 0xc8a684);

/** Living room and bedroom, in front of them kitchen, hall and bath. */
const small = (living: Look, bedroom: Look): HomePlan =>
  layOut({
    back: [
      {
        ...living,
        id: 1,
        columns: 10,
        hangs: [
          ['clock', 40],
          ['window', 130],
          ['frames', 300],
        ],
      },
      { ...bedroom, id: 2, columns: 7, hangs: [['window', 140]] },
    ],
    front: [
      { ...kitchen, id: 3, columns: 6 },
      { ...hall, id: 4, columns: 4 },
      { ...bath, id: 5, columns: 7 },
    ],
    doors: [
      [4, 1],
      [1, 2],
      [3, 4],
      [4, 5],
    ],
    out: 4,
  });
const medium = (living: Look, first: Look, second: Look): HomePlan =>
  layOut({
    back: [
      {
        ...living,
        id: 1,
        columns: 12,
        hangs: [
          ['window', 110],
          ['clock', 220],
          ['window', 340],
        ],
      },
      {
        ...first,
        id: 2,
        columns: 8,
        hangs: [
          ['window', 110],
          ['frames', 250],
        ],
      },
      {
        ...second,
        id: 3,
        columns: 7,
        hangs: [
          ['calendar', 50],
          ['window', 170],
        ],
      },
    ],
    front: [
      { ...kitchen, id: 4, columns: 9 },
      { ...hall, id: 5, columns: 7 },
      { ...bath, id: 6, columns: 10 },
    ],
    doors: [
      [5, 1],
      [1, 2],
      [2, 3],
      [4, 5],
      [5, 6],
    ],
    out: 5,
  });

/** One room, and a wall with space for many things. */
function cottage(columns: number, rows: number, wallRows: number, look: Look): HomePlan {
  const hangs: Hanging[] = [
    ['window', 3 * CELL],
    ['clock', (columns / 2 - 2.5) * CELL],
    ['window', (columns - 3) * CELL],
  ];
  const [x, y, width, height] = [GARDEN.side, GARDEN.below, columns * CELL, rows * CELL];
  const rise = SKIRTING + wallRows * CELL + 4;
  return {
    width: width + 2 * GARDEN.side,
    height: y + height + rise + GARDEN.above,
    rooms: [{ ...look, id: 1, x, y, width, height, rise, hangs }],
    doors: [],
    out: { x: x + width / 2, y: y + 34 },
    wall: { id: 2, x, y: y + height + SKIRTING, width, height: wallRows * CELL },
  };
}

/** One room for everybody, on the third floor. */
function lodging(columns: number, rows: number, look: Look, hangs: readonly Hanging[]): HomePlan {
  const [x, y, width, height] = [GARDEN.side, GARDEN.below, columns * CELL, rows * CELL];
  return {
    width: width + 2 * GARDEN.side,
    height: y + height + HIGH_WALL + GARDEN.above,
    rooms: [{ ...look, id: 1, x, y, width, height, rise: HIGH_WALL, hangs }],
    doors: [],
    out: { x: x + width / 2, y: y + 34 },
    bUpstairs: true,
  };
}
/** A piece in a room: its id, its square from the lower left corner, and the side that it faces. */
export type Standing = readonly [furnitureId: number, column: number, row: number, type?: FurnitureType];
export function stand(prefab: string, roomId: number, pieces: readonly Standing[]): PlacedFurniture[] {
  const { rooms, wall } = homePlans[prefab]!;
  const { x, y } = wall?.id === roomId ? wall : rooms.find(({ id }) => id === roomId)!;
  return pieces.map(([furnitureId, column, row, type = furniture_type.front], i) => ({
    idx: i + 1,
    furnitureId,
    x: x + column * CELL,
    y: y + row * CELL,
    type,
  }));
}

/** The plans of houses, one for each floor, by their names in `house_db`. Houses are seen from above at a slant. */
export const homePlans: Readonly<Record<string, HomePlan>> = {
  houseNew1: cottage(16, 6, 4, planks(0xf4e8d0, 0xd0a070)),
  smallSun: small(planks(0xfbe0b8, 0xd9a672), planks(0xd8e4f6, 0xc89a78)),
  smallMint: small(planks(0xd8eedc, 0xcfa07a), planks(0xf8dce4, 0xc89a78)),
  smallLilac: small(planks(0xe6dcf4, 0xb98a68), planks(0xfff0c8, 0xd0a070)),
  mediumRiver: medium(planks(0xd4e8f2, 0xcfa07a), planks(0xfbe0b8, 0xd9a672), planks(0xe2f0d0, 0xc89a78)),
  mediumPeach: medium(planks(0xffe0cc, 0xc8966a), planks(0xd8e4f6, 0xb98a68), planks(0xffeec0, 0xd0a070)),
  rentedFlat: lodging(16, 6, planks(0xf7dcc4, 0xc8986e), [
    ['calendar', 150],
    ['window', 300],
    ['clock', 390],
    ['window', 520],
  ]),
  villa: layOut({
    back: [
      {
        ...planks(0xf6e8cc, 0xb98a62),
        id: 1,
        columns: 14,
        hangs: [
          ['window', 110],
          ['frames', 240],
          ['window', 360],
          ['stairs', 486],
        ],
      },
      {
        ...planks(0xe4ecd8, 0xc89a78),
        id: 2,
        columns: 9,
        hangs: [
          ['window', 120],
          ['clock', 260],
        ],
      },
      {
        ...planks(0xdce4f4, 0xb98a68),
        id: 3,
        columns: 8,
        hangs: [
          ['frames', 90],
          ['window', 220],
        ],
      },
    ],
    front: [
      { ...kitchen, id: 4, columns: 9 },
      { ...hall, id: 5, columns: 9 },
      { ...planks(0xf4dce0, 0xc8a084), id: 6, columns: 13 },
    ],
    doors: [
      [5, 1],
      [1, 2],
      [2, 3],
      [4, 5],
      [5, 6],
    ],
    out: 5,
    stairs: 1,
  }),
  villaUp: layOut({
    back: [
      {
        ...planks(0xf4dccc, 0xb98a62),
        id: 7,
        columns: 12,
        hangs: [
          ['window', 120],
          ['frames', 240],
          ['window', 370],
        ],
      },
      {
        ...planks(0xd8e8e4, 0xa87a58),
        id: 8,
        columns: 9,
        hangs: [
          ['window', 110],
          ['stairs', 286],
        ],
      },
      {
        ...planks(0xfff0c4, 0xd0a070),
        id: 9,
        columns: 10,
        hangs: [
          ['calendar', 60],
          ['window', 250],
        ],
      },
    ],
    front: [
      { ...bath, id: 10, columns: 9 },
      { ...planks(0xe8e0f4, 0xb98a68), id: 11, columns: 9 },
      { ...planks(0xdcecd4, 0xc89a78), id: 12, columns: 13 },
    ],
    doors: [
      [8, 7],
      [8, 9],
      [10, 11],
      [8, 11],
      [11, 12],
    ],
    stairs: 8,
  }),
};
