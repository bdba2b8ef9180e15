import { club } from '../games/chessClub';
import { underground } from '../games/subway';
import { dark, g, light, line, rect } from '../gen/svg';
import type { Drawing } from '../picture';
import { furniture } from './furniture';
import { clocks, windows } from './windows';

/** Width of the pictures, more than any screen has. Everything important lies in the middle 1024. */
const WIDTH = 1440;
const HEIGHT = 576;
/** y at which the wall meets the floor, and y on which things stand. */
const SKIRTING = 396;
const FOOT = 428;

/**
 * A thing in a room: its name, x counted from the room's middle, colour, and the words on it. `y`: lower than the usual foot line, for a thing closer
 * to the viewer.
 */
type Thing = readonly [name: string, x: number, color?: string, word?: string, y?: number];
interface Room {
  wall: string;
  floor: string;
  ground?: 'planks' | 'tiles' | 'bare';
  things: readonly Thing[];
}

const curtained = (room: keyof typeof windows, color: string): Thing[] => windows[room].map((x) => ['window', x, color]);

const rooms = {
  // The corridor to the door of the player's rented room
  corridor: {
    wall: '#f0dcc0',
    floor: '#a05058',
    ground: 'bare',
    things: [
      ['door', -400, '#a8683a', '201'],
      ['lamp', -250, '#c8604a'],
      ['night', ...windows.corridor, '#c8604a'],
      ['plant', -20, '#e8604a'],
      ['door', 170, '#a8683a', '203'],
      ['lamp', 20, '#c8604a'],
      ['frames', 330],
      ['door', 500, '#a8683a', '205'],
    ],
  },
  stairs: {
    wall: '#cfc8ba',
    floor: '#a8a098',
    ground: 'bare',
    things: [
      ['door', -420, '#7a8a98', '301'],
      ['crack', -290],
      ['board', -130, '', '通下水道'],
      ['bulb', 60],
      ['door', 170, '#a8583f', '福'],
      ['boxes', 330],
      ['crack', 300],
      ['night', ...windows.stairs, '#a89a88'],
    ],
  },
  // The same house, but freshly painted: the landing in front of the expensive room
  landing: {
    wall: '#a9cfc8',
    floor: '#9a5f48',
    things: [
      ['door', -420, '#7a4a3a', '301'],
      ['plant', -310, '#c8476a'],
      ['frames', -190],
      ['chandelier', 0],
      ['vase', 10],
      ['door', 170, '#7a4a3a', '302'],
      ['plant', 290, '#c8476a'],
      ['night', ...windows.landing, '#c8476a'],
      ['rug', 60, '#c8476a'],
    ],
  },
  // Rooms to sleep in, from the worst to the best
  roomPoor: {
    wall: '#d8cbb8',
    floor: '#b8a08a',
    ground: 'bare',
    things: [
      ['crack', -150],
      ['crack', 330],
      ['night', ...windows.roomPoorDay, '#a89a88'],
      ['bulb', -20],
      ['planks', -180, '#8fa6bf'],
      ['stool', 60, '#b98450'],
      ['boxes', 330],
    ],
  },
  room: {
    wall: '#f4dcc0',
    floor: '#cf9f70',
    things: [
      ['night', ...windows.roomDay, '#7cc0c8'],
      ['calendar', 300],
      ['lamp', 0, '#e8604a'],
      ['bed', -190, '#6fb6e8'],
      ['bedside', 50, '#c98d5c'],
      ['wardrobe', 350, '#d9a86c'],
      ['rug', 60, '#e8a87a'],
    ],
  },
  roomGood: {
    wall: '#a9cfc8',
    floor: '#9a5f48',
    things: [
      ['night', ...windows.roomGoodDay, '#c8476a'],
      ['chandelier', -55],
      ['canopyBed', -200, '#c8476a'],
      ['bedside', 20, '#a8683a'],
      ['books', 300, '#a8683a'],
      ['plant', -430, '#c8476a'],
      ['rug', 20, '#c8476a'],
      ['sofa', 368, '#e8b04a', '', 36],
    ],
  },
  hotel: {
    wall: '#e6dcf0',
    floor: '#a8786a',
    things: [
      ['night', ...windows.hotelDay, '#9a6ad0'],
      ['clock', clocks.hotel],
      ['lamp', 30, '#9a6ad0'],
      ['bed', -210, '#b08ad0'],
      ['bedside', 20, '#c98d5c'],
      ['tv', 330, '#a8683a'],
      ['rug', 40, '#8a6ac0'],
    ],
  },
  lobby: {
    wall: '#e6dcf0',
    floor: '#a8786a',
    things: [
      ['frames', -310],
      ['calendar', 210],
      ['lamp', 0, '#9a6ad0'],
      ['keys', 0],
      ['counter', 0, '#8a5aa0', '好再来宾馆'],
      ['sofa', 370, '#b08ad0'],
      ['plant', -410, '#4fae7a'],
    ],
  },
  dormitory: {
    wall: '#dcd8cc',
    floor: '#a8a098',
    ground: 'bare',
    things: [
      ['night', ...windows.dormitoryDay, '#8fa6bf'],
      ['bulb', 0],
      ['bunk', -300, '#6fa6d8'],
      ['bunk', 310, '#8fbf8a'],
      ['stool', 20, '#b98450', '', 24],
    ],
  },
  home: {
    wall: '#fbe6c4',
    floor: '#d0a070',
    things: [
      ...curtained('home', '#7cc98a'),
      ['frames', 200],
      ['lamp', 60, '#e8604a'],
      ['sofa', -300, '#f0a070'],
      ['dinner', 70, '#c98d5c'],
      ['stool', -60, '#b98450', '', 20],
      ['stool', 200, '#b98450', '', 20],
      ['fridge', 400, '#e8eef4'],
    ],
  },

  // Places for work, learning and healing
  agency: {
    wall: '#d4ece4',
    floor: '#c0b8a8',
    ground: 'tiles',
    things: [
      ['board', -290, '', '招工'],
      ['clock', clocks.agency],
      ['board', 290, '', '好活'],
      ['counter', 0, '#3f8f86', '人才市场'],
      ['plant', -430, '#e8604a'],
      ['chair', 420, '#5a74c4'],
    ],
  },
  centre: {
    wall: '#dfe8f2',
    floor: '#c4c0c8',
    ground: 'tiles',
    things: [
      ['board', -290, '', '通知'],
      ['clock', clocks.centre],
      ['books', 330, '#8a98b8'],
      ['counter', 0, '#3f74c8', '便民中心'],
      ['chair', -330, '#5a74c4'],
      ['chair', -420, '#5a74c4'],
      ['plant', 470, '#e8604a'],
    ],
  },
  classroom: {
    wall: '#f4f0dc',
    floor: '#c9a27a',
    things: [
      ['blackboard', 0, '', '好好学习'],
      ['clock', clocks.classroom],
      ...curtained('classroom', '#8fd0c4'),
      ['table', -200, '#e0b078', '', 60],
      ['table', 160, '#e0b078', '', 60],
      ['books', 420, '#c98d5c'],
    ],
  },
  hospital: {
    wall: '#e4f4f2',
    floor: '#c8dcdc',
    ground: 'tiles',
    things: [...curtained('hospital', '#8fd0e0'), ['clock', clocks.hospital], ['hospitalBed', -210], ['medicine', 130], ['hospitalBed', 420]],
  },
  office: {
    wall: '#e8ecf4',
    floor: '#a8a8b8',
    ground: 'tiles',
    things: [
      ...curtained('office', '#8fb4e8'),
      ['board', 60, '', '计划'],
      ['desk', -200, '#d9a86c'],
      ['chair', -60, '#4a4a68'],
      ['desk', 180, '#d9a86c'],
      ['books', 420, '#8a98b8'],
    ],
  },
  internetBar: {
    wall: '#4a4580',
    floor: '#3a3468',
    ground: 'tiles',
    things: [
      ['banner', 0, '#8a5ac0', '通宵网吧'],
      ['desk', -330, '#6b60a8'],
      ['salonChair', -200, '#e8492f'],
      ['desk', -30, '#6b60a8'],
      ['salonChair', 100, '#38b0c8'],
      ['desk', 280, '#6b60a8'],
      ['salonChair', 410, '#ffc53a'],
    ],
  },
  studio: {
    wall: '#f8dce8',
    floor: '#c8a0b8',
    things: [
      ['screen', 0, '', '正在直播'],
      ['softbox', -300],
      ['softbox', 310],
      ['desk', 0, '#ffffff'],
      ['plant', 440, '#ff8fa8'],
    ],
  },
  bank: {
    wall: '#dce6f6',
    floor: '#c8c4cc',
    ground: 'tiles',
    things: [
      ['screen', -260, '', '存款 贷款'],
      ['clock', clocks.bank],
      ['counter', 0, '#2f74c0', '永兴银行'],
      ['plant', 400, '#4fae7a'],
      ['plant', -440, '#4fae7a'],
    ],
  },

  // Rooms for animals
  cats: {
    wall: '#ffe4ec',
    floor: '#d8b090',
    things: [
      ...curtained('cats', '#f48fb1'),
      ['frames', -280],
      ['cats', -40, '#8fc8b8'],
      ['counter', 330, '#e0668c', '小叶猫舍'],
      ['plant', -420, '#e0668c'],
    ],
  },
  barn: {
    wall: '#b98a5c',
    floor: '#c9a878',
    things: [...curtained('barn', '#c8603a'), ['hay', -330], ['stall', 20, '#a8683a'], ['hay', 380]],
  },

  // Shops and restaurants
  store: {
    wall: '#ffeccc',
    floor: '#d0b090',
    ground: 'tiles',
    things: [
      ['shelf', -370, '#e0a068'],
      ['shelf', -160, '#e0a068'],
      ['shelf', 50, '#e0a068'],
      ['fridge', 220, '#8fd4f5'],
      ['counter', 440, '#e8604a', '收银', 40],
    ],
  },
  restaurant: {
    wall: '#ffdcc0',
    floor: '#b87a5a',
    things: [
      ['banner', 0, '#c8422f', '吃好再走'],
      ...curtained('restaurant', '#e8604a'),
      ['dinner', -190, '#a8683a'],
      ['stool', -320, '#8a5a3c'],
      ['dinner', 170, '#a8683a'],
      ['stool', 300, '#8a5a3c'],
    ],
  },
  kitchen: {
    wall: '#e4ecec',
    floor: '#b8b0a8',
    ground: 'tiles',
    things: [
      ...curtained('kitchen', '#ffc53a'),
      ['stove', -260, '#c8d2e0'],
      ['table', 40, '#e0b078'],
      ['fridge', 260, '#e8eef4'],
      ['racks', 470, '#6fb6e8'],
    ],
  },
  salon: {
    wall: '#e8dcf6',
    floor: '#c8b0c0',
    ground: 'tiles',
    things: [
      ['mirror', -270, '#9a6ad0'],
      ['mirror', 0, '#9a6ad0'],
      ['mirror', 270, '#9a6ad0'],
      ['salonChair', -270, '#e0668c', '', 30],
      ['salonChair', 0, '#e0668c', '', 30],
      ['salonChair', 270, '#e0668c', '', 30],
      ['plant', 440, '#ffffff'],
    ],
  },
  massage: {
    wall: '#f0e0d0',
    floor: '#b08a70',
    things: [
      ['frames', -220],
      ['lamp', 0, '#c8603a'],
      ...curtained('massage', '#c8a0c0'),
      ['massageBed', -120, '#7cc0a8'],
      ['bedside', 110, '#a8683a'],
      ['plant', 380, '#c8603a'],
    ],
  },
  warehouse: {
    wall: '#c8ccd8',
    floor: '#a09ca8',
    ground: 'bare',
    things: [
      ['racks', -340, '#e8a05a'],
      ['boxes', -80],
      ['racks', 190, '#8fb4d8'],
      ['boxes', 450],
    ],
  },
  museum: {
    wall: '#e0d4c0',
    floor: '#8a7068',
    ground: 'tiles',
    things: [
      ['banner', 0, '#8a5a3c', '永兴博物馆'],
      ['frames', -390],
      ['vase', -210],
      ['tripod', 0],
      ['vase', 210],
      ['frames', 400],
    ],
  },
  arcade: {
    wall: '#5a3f80',
    floor: '#3f3468',
    ground: 'tiles',
    things: [
      ['banner', 0, '#e0668c', '再来一局'],
      ['arcade', -360, '#e8492f'],
      ['arcade', -210, '#38a8c0'],
      ['arcade', -60, '#ffb03a'],
      ['arcade', 90, '#57a34a'],
      ['arcade', 240, '#9a6ad0'],
      ['arcade', 390, '#e0668c'],
    ],
  },
  bath: {
    wall: '#cfe8ec',
    floor: '#9ab8c0',
    ground: 'tiles',
    things: [
      ['banner', 0, '#3f8f9a', '大众澡堂'],
      ['tub', -210, '#e8f4f4'],
      ['stool', 0, '#e0b078'],
      ['tub', 220, '#e8f4f4'],
    ],
  },
  wedding: {
    wall: '#ffe0e4',
    floor: '#d8a8a0',
    things: [
      ['arch', 0, '#ffffff'],
      ['softbox', -330],
      ['softbox', 330],
      ['plant', -200, '#ffffff'],
      ['plant', 200, '#ffffff'],
      ['rug', 0, '#e8607a'],
    ],
  },
  hall: {
    wall: '#8a3a3a',
    floor: '#6b3030',
    things: [
      ['banner', 0, '#d99a1e', '永兴拍卖'],
      ['frames', -380],
      ['frames', 380],
      ['stage', 0, '#a8683a'],
      ['table', 0, '#c98d5c', '', -34],
    ],
  },
} satisfies Record<string, Room>;
export type Indoors = keyof typeof rooms | 'club' | 'underground';

function ground({ floor, ground: kind = 'planks' }: Room): string {
  const lines: string[] = [];
  if (kind === 'planks') {
    for (const [i, y] of [0, 26, 60, 104, 160].entries())
      lines.push(
        rect(0, SKIRTING + y, WIDTH, 2.5, dark(floor, 0.16)) +
          Array.from({ length: 9 }, (_, n) =>
            rect(((n * 170 + i * 77) % WIDTH) + 8, SKIRTING + y, 2.5, [26, 34, 44, 56, 40][i]!, dark(floor, 0.16)),
          ).join(''),
      );
  }
  if (kind === 'tiles') {
    for (const y of [22, 52, 92, 144]) lines.push(rect(0, SKIRTING + y, WIDTH, 3, light(floor, 0.4)));
    for (let i = -12; i <= 12; i++) lines.push(line(`M${WIDTH / 2 + i * 90} ${SKIRTING}L${WIDTH / 2 + i * 168} ${HEIGHT}`, light(floor, 0.4), 3));
  }
  if (kind === 'bare')
    for (let i = 0; i < 14; i++) lines.push(rect((i * 211) % WIDTH, SKIRTING + 20 + ((i * 53) % 140), 40 + ((i * 17) % 40), 5, dark(floor, 0.1), 3));
  return rect(0, SKIRTING, WIDTH, HEIGHT - SKIRTING, floor) + lines.join('') + rect(0, SKIRTING, WIDTH, 10, '#3b2a6b', 0, 'opacity=".1"');
}

function draw(room: Room): Drawing {
  const { wall, things } = room;
  const stripes = Array.from({ length: 16 }, (_, i) => rect(i * 96, 0, 44, SKIRTING, light(wall, 0.25), 0, 'opacity=".5"')).join('');
  const stands = [...things]
    .sort((a, b) => (a[4] ?? 0) - (b[4] ?? 0))
    .map(([name, x, color = '#c98d5c', word = '', y = 0]) => g(WIDTH / 2 + x, FOOT + y, furniture[name]!(color, word)))
    .join('');
  return {
    width: WIDTH,
    height: HEIGHT,
    svg:
      rect(0, 0, WIDTH, SKIRTING, wall) +
      stripes +
      rect(0, SKIRTING - 16, WIDTH, 18, light(wall, 0.6)) +
      rect(0, SKIRTING - 1, WIDTH, 4, dark(wall, 0.3)) +
      ground(room) +
      stands,
  };
}

/** Returns the picture of a bedroom by day: its night window is replaced by a sunny one. */
const byDay = (name: keyof typeof rooms): [string, Drawing] => {
  const room: Room = rooms[name];
  return [`${name}Day`, draw({ ...room, things: room.things.map(([thing, ...more]) => [thing === 'night' ? 'window' : thing, ...more]) })];
};

/** Rooms, seen from the front: `scene/<name>`. */
export const roomDrawings: Record<string, Drawing> = {
  ...Object.fromEntries(Object.entries(rooms).map(([name, room]) => [name, draw(room)])),
  ...Object.fromEntries((['dormitory', 'hotel', 'roomPoor', 'room', 'roomGood'] as const).map(byDay)),
  club,
  underground,
};
