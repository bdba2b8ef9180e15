import * as city from '../gen/city';
import { type Face, type Look, type Pose, person } from '../gen/person';
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { cast } from '../people/cast';
import { type Drawing, drawn } from '../picture';
import { emoji } from '../things/emoji';

const thing = (name: string, x: number, y: number, size: number): string => g(x, y, emoji(name) ?? '', 0, size);
const worker = (look: Look, x: number, y: number, pose: Pose = {}, face: Face = 'smile', side: 1 | -1 = 1): string =>
  g(x, y, person(look, pose, face), 0, `${0.46 * side} 0.46`);

const sand = '#ecca94';
const steel = '#5b6c9c';
const brick = (x: number, y: number, turn = 0): string => g(x, y, rect(-9, -5, 18, 10, '#c9644f', 2) + rect(-9, -5, 18, 4, '#e58a6b', 2), turn);
const bareHead: Look = { ...cast.NPCBrickWorker2 };
delete bareHead.hat;

/** The building site in the contractor's exam, where the player has to find faults. This picture has none: they are laid over it. 880 × 372. */
const site = drawn(
  880,
  372,
  '<clipPath id="paper"><rect width="880" height="372" rx="14"/></clipPath><g clip-path="url(#paper)">' +
    rect(0, 0, 880, 372, '#bfe6f7') +
    g(0, 232, city.skyline(880, 17, '#a8d4e4', '#e0f2f6', 190)) +
    rect(0, 228, 880, 144, sand) +
    rect(0, 228, 880, 12, dark(sand, 0.12)) +
    g(430, 236, city.fence(450, '安全生产')) +
    g(50, 262, city.site(330, 3, 0.7)) +
    g(706, 250, city.crane(196, 120)) +
    // Three oil drums. No fire is near them, because this picture has no fault.
    [0, 1, 2].map((i) => thing('oil-drum', 572 + i * 36, 262 + (i % 2) * 8, 1.2)).join('') +
    // Everybody here wears a helmet
    worker(cast.NPCGongtou!, 470, 330, { armF: [40, 60] }, 'talk', -1) +
    worker(cast.NPCBrickWorker1!, 258, 348, { armF: [50, 46], armB: [44, 50] }) +
    [0, 1, 2].map((i) => brick(236, 300 - i * 10)).join('') +
    thing('construction', 820, 262, 1.3) +
    '</g>',
);

/** Faults that the player has to find. In each exam four of them are laid over the site. */
const faults: Drawing[] = [
  // Fault: a worker without a helmet
  drawn(76, 132, worker(bareHead, 38, 126, { armB: [50, 30] }, 'happy')),
  // Fault: a worker asleep at the edge of the second floor
  drawn(
    132,
    66,
    g(118, 46, person(cast.NPCBrickWorker3!, {}, 'sleep'), -90, 0.4) + line('M34 12H44L34 22H44M50 2H58L50 10H58', '#ffffff', 3),
    [0, 0, 0, 16],
  ),
  // Fault: a fire beside the oil drums
  drawn(56, 56, rect(10, 42, 36, 7, '#8a5a3c', 3) + rect(16, 46, 28, 6, '#a8683a', 3) + thing('fire', 10, 4, 1.15)),
  // Fault: a cable in the water
  drawn(
    140,
    54,
    oval(70, 36, 66, 15, '#8fc4dc') +
      oval(62, 33, 44, 8, '#c5e6f2') +
      line('M4 8C30 10 34 36 62 34S96 18 134 24', '#33304a', 4) +
      path('M66 10l-9 15h8l-5 14l16-19h-9l7-10Z', '#ffc53a'),
  ),
  // Fault: a hole without a fence
  drawn(
    124,
    50,
    oval(62, 25, 58, 21, dark(sand, 0.25)) + oval(62, 28, 50, 16, '#3f2f4a') + path('M20 22C34 12 90 12 104 22C88 18 36 18 20 22Z', light(sand, 0.2)),
  ),
  // Fault: the crane's load hangs by one rope
  drawn(
    104,
    112,
    line('M52 0V26M52 26L22 62', steel, 3) +
      line('M52 26L70 40', steel, 3) +
      g(52, 74, rect(-38, -3, 76, 8, '#c98d5c', 2) + [-27, -8, 11].map((x) => brick(x + 4, -9) + brick(x + 8, -19)).join(''), 17) +
      brick(92, 104, 40),
  ),
  // Fault: a ladder with missing rungs
  drawn(
    72,
    176,
    line('M12 172L40 4M44 172L62 4', '#c98d5c', 6) +
      [14, 40, 126, 152].map((y) => line(`M${41 - y / 6.2} ${y}H${62 - y / 9.5}`, '#c98d5c', 5)).join('') +
      line('M30 72L42 80M26 98L36 92', '#a8683a', 5),
  ),
];

/** The red circle around a fault that was found. */
const found = drawn(
  96,
  80,
  `<path d="M52 6C18 4 4 22 6 42C8 66 34 76 56 73C82 70 92 52 89 34C86 14 62 2 30 12" fill="none" stroke="#e8322f" stroke-width="6" stroke-linecap="round"/>`,
);

/** The contractor's exam, as `game/contractor/<name>`. */
export default { site, ...Object.fromEntries(faults.map((fault, i) => [`wrong${i + 1}`, fault])), found } satisfies Record<string, Drawing>;
