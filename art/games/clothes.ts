/*
 * Draws the shop with two rails of clothes, a separate mirror, and two close-ups of a child's
 * shoes. The clothes on the rails come from the wardrobe and the colours of the shoes from the
 * cast, so a change there shows up here too. Each close-up contains the whole room again with a
 * framed picture on top, which means that `room` must be built before `closeUp` runs. Inside the
 * frame everything is placed from the middle of its upper edge.
 */
import { garment } from '../gen/person';
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { wardrobe } from '../people/wardrobe';
import { type Drawing, drawn } from '../picture';

const [WIDTH, HEIGHT] = [1640, 650] as const;
const FLOOR = 440;
/**
 * The `!` only quiets the type checker: a look that isn't in the wardrobe would reach `garment` as
 * undefined. The hanger is drawn first, so the garment covers its lower part.
 */
const hanging = (look: string, x: number): string =>
  line(`M${x} 150V164M${x - 26} 176L${x} 162L${x + 26} 176`, '#a89aa8', 4) + g(x, 261, garment(wardrobe[look]!, 12), 0, 0.98);
/**
 * Each look gets 70 units and hangs in the middle of them. With x = 60 and four looks the bar runs
 * from 40 to 360, the posts stand at 48 and 344, and the garments hang at 95, 165, 235 and 305.
 * The posts end at y = 454, 14 below the edge of the floor, so that they seem to stand on it.
 */
const rail = (x: number, looks: readonly string[]): string =>
  rect(x - 20, 144, 70 * looks.length + 40, 9, '#8a98b8', 4) +
  [x - 12, x + 70 * looks.length + 4].map((post) => rect(post, 144, 8, FLOOR - 130, '#8a98b8', 3)).join('') +
  looks.map((look, i) => hanging(look, x + 35 + i * 70)).join('');
/**
 * The rails come after wall and floor because their posts overlap both. The second rail, from 1270
 * to 1590, still fits into the width of 1640.
 */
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

/** Draws a close-up of something in the room, in a frame between two speakers. `inner` is 480 × 340; x = 0 is its middle, y = 0 its upper edge. */
const CLOSE = { left: 570, top: 66, width: 500, height: 360 } as const;
/**
 * `id` names the clip path, so each close-up needs one of its own to keep the two apart where both
 * are in one page.
 */
function closeUp(id: string, inner: string): Drawing {
  const { left, top, width, height } = CLOSE;
  // The frame is centred: 570 + 500 / 2 = 820, half of WIDTH.
  const frame = rect(left, top + 6, width, height, C.shade, 26, 'opacity=".22"') + rect(left, top, width, height, C.paper, 26);
  // The clip is 460 wide, so 10 units are cut off on each side of a background of 480. Inside the
  // frame of 500 × 360 this leaves a rim of 20 at the sides and 10 above and below.
  const clip = `<clipPath id="${id}">${rect(-230, 0, 460, 340, C.white, 18)}</clipPath>`;
  // The clip path sits inside the moved group, so it uses the same coordinates as `inner`.
  return drawn(WIDTH, HEIGHT, room.svg + frame + g(left + width / 2, top + 10, `${clip}<g clip-path="url(#${id})">${inner}</g>`));
}
/**
 * Colours of the child with the new shoes. A missing cast entry would throw here, while the module
 * loads.
 */
const { top: SLEEVE, bottom: TROUSERS } = cast.NPCBrotherShod!;
/**
 * The old pair comes from a second cast entry, so both entries must have shoes.
 */
const [NEW, OLD] = [cast.NPCBrotherShod!.shoes!, cast.NPCBrother!.shoes!];
const SKIN = '#ffd2a6';
/** Draws a shoe with a strap or laces: its toes to the right, its sole at y = 0, 150 long. */
const shoe = (color: string, bStrap: boolean): string =>
  path('M-66-14C-72-54-70-78-62-88C-50-94-24-94-14-88C-6-70 10-56 38-50C66-44 80-32 78-14Z', color) +
  path('M-66-14C-70-40-70-60-67-76C-58-40-20-30 78-22V-14Z', dark(color, 0.12)) +
  oval(-38, -88, 25, 7, dark(color, 0.4)) +
  (bStrap
    ? path('M-14-36L2-76Q16-66 30-54L14-30Q-2-30-14-36Z', light(color, 0.7)) + line('M-4-42L4-60', dark(color, 0.2), 4)
    : line('M-14-62L2-76M-2-52L16-64M12-44L30-54', C.paper2, 5)) +
  rect(-72, -18, 154, 18, bStrap ? C.white : dark(color, 0.3), 8) +
  line('M-60-6H70', dark(bStrap ? C.paper2 : color, bStrap ? 0.14 : 0.45), 3);
/**
 * A straight leg, 62 wide. On the knees it runs to y = 360, past the clip at 340, so its end
 * doesn't show; the knee is drawn over its top.
 */
const trouserLeg = (x: number, top: number, foot: number): string => line(`M${x} ${top}V${foot}`, TROUSERS!, 62);

/** The new shoes of 小满, the sister's little brother, on his knees. */
const onKnees = closeUp(
  'onKnees',
  rect(-240, 0, 480, 340, '#f6dfe6') +
    path('M-120-20C-150 90-146 220-140 340H140C146 220 150 90 120-20Z', SLEEVE!) +
    path('M-70 130H70L92 230H-92Z', dark(SLEEVE!, 0.1)) +
    line('M-22-10V64M22-10V58', C.white, 7) +
    [-1, 1].map((side) => line(`M${side * 138} 20Q${side * 196} 110 ${side * 176} 196`, dark(SLEEVE!, 0.16), 64)).join('') +
    [-1, 1].map((side) => trouserLeg(side * 86, 286, 360) + oval(side * 86, 278, 84, 52, light(TROUSERS!, 0.08))).join('') +
    g(-92, 240, shoe(NEW, true)) +
    g(92, 240, shoe(NEW, true)) +
    [-1, 1].map((side) => oval(side * 178, 216, 27, 25, SKIN) + oval(side * 166, 222, 15, 12, dark(SKIN, 0.08))).join(''),
);
/** 小满's first steps in his new shoes. The old ones stay behind. */
const firstSteps = closeUp(
  'firstSteps',
  rect(-240, 0, 480, 340, '#f6dfe6') +
    rect(-240, 96, 480, 14, C.white) +
    rect(-240, 110, 480, 240, '#d9a878') +
    [150, 196, 246, 300].map((y) => line(`M-240 ${y}H240`, '#c98f5e', 3)).join('') +
    oval(-112, 248, 104, 13, C.shade, 'opacity=".18"') +
    g(-146, 226, shoe(dark(OLD, 0.12), false), 0, 1.2) +
    g(-116, 250, shoe(OLD, false), 0, 1.2) +
    oval(70, 284, 80, 11, C.shade, 'opacity=".18"') +
    oval(176, 262, 60, 9, C.shade, 'opacity=".12"') +
    g(160, 240, shoe(dark(NEW, 0.12), true), -12, 0.94) +
    line('M74-30L106 142', dark(TROUSERS!, 0.16), 54) +
    g(64, 284, shoe(NEW, true)) +
    line('M50-30L26 184', TROUSERS!, 56),
);

/** The clothes shop 新衣裳, as `game/clothes/<name>`. */
export default { room, mirror, onKnees, firstSteps } satisfies Record<string, Drawing>;
