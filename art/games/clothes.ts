import { garment } from '../gen/person';
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { wardrobe } from '../people/wardrobe';
import { type Drawing, drawn } from '../picture';

const [WIDTH, HEIGHT] = [1640, 650] as const;
const FLOOR = 440;
const hanging = (look: string, x: number): string =>
  line(`M${x} 150V164M${x - 26} 176L${x} 162L${x + 26} 176`, '#a89aa8', 4) + g(x, 261, garment(wardrobe[look]!, 12), 0, 0.98);
const rail = (x: number, looks: readonly string[]): string =>
  rect(x - 20, 144, 70 * looks.length + 40, 9, '#8a98b8', 4) +
  [x - 12, x + 70 * looks.length + 4].map((post) => rect(post, 144, 8, FLOOR - 130, '#8a98b8', 3)).join('') +
  looks.map((look, i) => hanging(look, x + 35 + i * 70)).join('');
const room = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, HEIGHT, '#f6dfe6') +
    Array.from({ length: 26 }, (_, i) => rect(i * 64, 0, 3, FLOOR, '#ecc9d4')).join('') +
    rect(0, FLOOR - 20, WIDTH, 20, '#ffffff') +
    rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, '#d9a878') +
    Array.from({ length: 9 }, (_, i) => line(`M0 ${FLOOR + 18 + i * 24}H${WIDTH}`, '#c98f5e', 2)).join('') +
    rail(60, ['hoodie', 'denim', 'raincoat', 'sailor']) +
    rail(1290, ['wool', 'checked', 'tracksuit', 'suit']) +
    oval(1010, 560, 190, 40, dark('#c8608a', 0.1)) +
    oval(1010, 554, 190, 40, '#d8809e'),
);
/** Thinner than life. */
const mirror = drawn(
  244,
  400,
  rect(8, 10, 236, 390, C.shade, 110, 'opacity=".2"') +
    rect(0, 0, 236, 388, dark('#e8b040', 0.2), 110) +
    rect(0, 0, 236, 382, '#f2c45a', 110) +
    rect(14, 14, 208, 354, '#bfe3f0', 98) +
    rect(14, 14, 208, 354, light('#bfe3f0', 0.5), 98, 'opacity=".5"') +
    path('M52 250L150 60L176 60L70 280ZM92 300L196 104L204 120L108 310Z', '#ffffff', 'opacity=".45"'),
  [0, 0, 0, 8],
);

/** 新衣裳, as `game/clothes/<name>`. */
export default { room, mirror } satisfies Record<string, Drawing>;
