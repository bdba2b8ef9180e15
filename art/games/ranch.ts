/*
 * Builds the pictures of a ranch as SVG strings and exports them in one record under string keys.
 * Shed parts come from functions that take a width, while the backgrounds, props and leaping young
 * animals are fixed or depend on a kind or colour. The export walks the table of shed widths and
 * makes a front and a floor for each part, plus a building plot for each part after the first. The
 * small pictures of whole sheds reuse the same front, so a change to it shows in both sizes.
 */
import { beasts, drawBeast, joints, standing } from '../animals/beasts';
import { dark, g, light, line, oval, path, rect, rng } from '../gen/svg';
import type { Drawing } from '../picture';

/** `DEPTH`: depth of a shed on the map. `EAVES`, `GABLE`: heights of its front. */
const [DEPTH, EAVES, GABLE] = [550, 130, 218];
/**
 * The opening in the front, its frame, the shortened planks above it and the separate door leaf
 * all take their size from here, so they keep fitting each other.
 */
const DOOR = { width: 132, height: 112 } as const;
const WOOD = '#8a5a3c';

/** Draws one part of a shed: the gable in front, the roof behind it. A part with a door shows its inside. */
function bay(width: number, roof: string, wall: string, bDoor: boolean): Drawing {
  // Everything in this function is placed around the middle of the front's foot, so heights are
  // negative. `top` is the distance from there to the far end of the ridge, 526.
  const [half, top] = [width / 2, DEPTH - 24];
  // The wall ends 10 inside `half` on both sides, while the roof goes 4 beyond it. The eaves
  // therefore jut out by 14.
  const [left, right, foot] = [-half + 10, half - 10, 0];
  const apex = -GABLE;
  // At the far end the eaves lie as much below the ridge as in front, 218 - 130 = 88. That gives
  // -(526 - 88) = -438 and keeps the two ends of the roof nearly parallel.
  const back = -(top - (GABLE - EAVES));
  // `side` mirrors one half of the roof around the ridge. Each stripe starts and ends 88 * `at`
  // lower than it would at the ridge, about 42 for 0.48, so its ends follow the slant of the roof.
  const slope = (side: -1 | 1, c: string) =>
    path(`M0 ${apex - 8}V${-top}L${side * (half + 4)} ${back}V${-EAVES + 14}Z`, c) +
    [0.16, 0.32, 0.48, 0.64, 0.8]
      .map((at) => line(`M${side * half * at} ${apex + (GABLE - EAVES) * at - 6}V${-top + (GABLE - EAVES) * at + 4}`, dark(c, 0.1), 4))
      .join('');
  const planks = Array.from({ length: Math.floor(width / 34) }, (_, i) => {
    const x = left + 24 + i * 34;
    // The roofline falls evenly from 218 in the middle to 130 at `half`, and a plank stops 14
    // under it. For a width of 280 the first plank has x = -106 and gets 130 + 88 * (1 - 106 /
    // 140) - 14, about 137.
    const high = EAVES + (GABLE - EAVES) * (1 - Math.abs(x) / half) - 14;
    // Over the doorway a plank keeps its upper end but loses the height of the door and 8 more, so
    // it stops 120 above the ground. The test reaches 8 past the opening on both sides, which
    // keeps planks off the frame as well.
    return Math.abs(x) < DOOR.width / 2 + 8 && bDoor
      ? rect(x, -high, 3, high - DOOR.height - 8, dark(wall, 0.12))
      : rect(x, -high, 3, high, dark(wall, 0.12));
  }).join('');
  // With a door, the outline goes back along the foot and around the doorway instead of closing
  // straight. The opening stays unpainted, so whatever lies under this picture shows through it.
  const front = bDoor
    ? `M${left} ${foot}V${-EAVES + 8}L0 ${apex}L${right} ${-EAVES + 8}V${foot}H${DOOR.width / 2}V${-DOOR.height}H${-DOOR.width / 2}V${foot}Z`
    : `M${left} ${foot}V${-EAVES + 8}L0 ${apex}L${right} ${-EAVES + 8}V${foot}Z`;
  // The rail above the door starts 12 left of the opening. Its length is capped so that it ends 12
  // before the right edge of the wall: for a width of 280 it is 196 long and runs from -78 to 118.
  // Parts without a door get a window instead.
  const inner = bDoor
    ? line(`M${-DOOR.width / 2} 0V${-DOOR.height}H${DOOR.width / 2}V0`, WOOD, 9) +
      rect(-DOOR.width / 2 - 12, -DOOR.height - 14, Math.min(DOOR.width * 1.9, right + DOOR.width / 2), 8, dark(WOOD, 0.2), 3)
    : rect(-44, -92, 88, 56, '#5f4636', 6) + rect(-44, -68, 88, 6, light(wall, 0.3)) + line('M0-92V-36', light(wall, 0.3), 6);
  // The group moves the origin from the middle of the foot into the picture, with 12 spare at each
  // side and at the bottom. The light edge of the roof and the ridge come last because they cover
  // the seams of the pieces before them.
  return {
    width: width + 24,
    height: DEPTH + 20,
    svg: g(
      half + 12,
      DEPTH + 8,
      slope(-1, roof) +
        slope(1, dark(roof, 0.14)) +
        path(front, wall) +
        planks +
        oval(0, -GABLE + 56, 19, 19, WOOD) +
        oval(0, -GABLE + 56, 14, 14, '#ffdf7e') +
        line(`M0 ${-GABLE + 42}v28M-14 ${-GABLE + 56}h28`, WOOD, 4) +
        inner +
        line(`M${-half - 4} ${-EAVES + 12}L0 ${apex - 6}L${half + 4} ${-EAVES + 12}`, light(roof, 0.4), 13) +
        rect(-6, -top, 12, top - GABLE, light(roof, 0.25), 4),
    ),
  };
}
/** Draws the place where the next part of a shed can be built: string between pegs, and some wood. */
function plot(width: number): Drawing {
  const [w, h] = [width - 20, 300];
  // The pegs stand on the corners of the string, which is drawn with the same inset of 12. Change
  // both together.
  const pegs = [
    [12, 12],
    [w - 12, 12],
    [w - 12, h - 12],
    [12, h - 12],
  ];
  // Each board of the pile lies 12 higher and is 14 shorter than the one below, from 130 down to
  // 88. The height of 300 is the same for all plots, and only the width follows the part.
  return {
    width: w,
    height: h,
    svg:
      rect(8, 8, w - 16, h - 16, '#c98d52', 18, 'opacity=".18"') +
      line(`M12 12H${w - 12}V${h - 12}H12Z`, '#fff4dc', 3) +
      pegs.map(([x, y]) => rect(x! - 4, y! - 14, 8, 24, WOOD, 3)).join('') +
      g(w / 2, h * 0.62, [0, 1, 2, 3].map((i) => rect(-70 + i * 9, -i * 12, 130 - i * 14, 11, i % 2 ? '#dcae74' : '#c98d52', 4)).join('')) +
      [0.2, 0.78, 0.36]
        .map((at, i) =>
          line(`M${w * at} ${h * (0.3 + i * 0.2)}l-6-12M${w * at} ${h * (0.3 + i * 0.2)}l1-15M${w * at} ${h * (0.3 + i * 0.2)}l7-11`, '#6fae4a', 4),
        )
        .join(''),
  };
}
/** Draws the floor of a shed: boards, straw, and a trough along the back wall. */
function floor(width: number): Drawing {
  // The width is the seed, so parts of equal width, such as the second and third of the cow shed,
  // ask for the same straw. Adding or removing a call of `random` shifts all values drawn after
  // it.
  const random = rng(width);
  // Eleven boards, one every 50, fill exactly the 550 of `DEPTH`. Each is 48 high, and the ground
  // colour shows through the gaps of 2.
  const boards = Array.from({ length: 11 }, (_, i) => rect(0, i * 50, width, 48, i % 2 ? '#c99a68' : '#c19060')).join('');
  const straw = Array.from({ length: Math.round(width / 3) }, () => {
    // A straw starts at most at width - 20 and reaches less than 20 to the right, so its line
    // stays on the floor. The first 70 keep it below the back wall.
    const [x, y] = [random() * (width - 30) + 10, 70 + random() * (DEPTH - 100)];
    return line(`M${x} ${y}l${8 + random() * 12} ${-5 + random() * 10}`, random() < 0.5 ? '#f2d79a' : '#ffe6ac', 3.4);
  }).join('');
  return {
    width,
    height: DEPTH,
    svg:
      rect(0, 0, width, DEPTH, '#a9764a', 6) +
      boards +
      rect(0, 0, width, 58, '#7a5036') +
      rect(0, 0, width, 44, '#8f6244') +
      Array.from({ length: Math.floor(width / 46) }, (_, i) => rect(14 + i * 46, 0, 4, 44, '#7a5036')).join('') +
      rect(24, 48, width - 48, 30, '#6b4a34', 8) +
      rect(28, 46, width - 56, 20, '#9ccf5f', 8) +
      Array.from({ length: Math.floor(width / 20) }, (_, i) => line(`M${34 + i * 19} 58l4-16`, '#7fbf4f', 4)).join('') +
      straw,
  };
}
/**
 * The origin is the upper left corner here, unlike in the front of the shed, where the door is
 * centred on the foot.
 */
const leaf: Drawing = {
  width: DOOR.width,
  height: DOOR.height,
  svg:
    rect(0, 0, DOOR.width, DOOR.height, WOOD, 6) +
    rect(7, 7, DOOR.width - 14, DOOR.height - 12, '#c79a6c', 4) +
    line(`M12 ${DOOR.height - 10}L${DOOR.width - 12} 12M12 12L${DOOR.width - 12} ${DOOR.height - 10}`, WOOD, 8) +
    oval(DOOR.width - 22, DOOR.height * 0.52, 5.5, 5.5, '#ffd23f'),
};

/** A corner of the shed with straw and a window: the background for the picture of a single animal. */
const stall: Drawing = {
  width: 264,
  height: 238,
  svg:
    rect(0, 0, 264, 238, '#d9b077', 20) +
    rect(0, 0, 264, 176, '#e9cc9c', 20) +
    [44, 88, 132, 176, 220].map((x) => rect(x, 0, 3, 168, '#dcb980')).join('') +
    rect(22, 24, 82, 66, '#8a5a3c', 9) +
    rect(28, 30, 70, 54, '#a8d8ee', 6) +
    path('M28 70Q48 56 98 72V78Q98 84 92 84H34Q28 84 28 78Z', '#8fcf5a') +
    line('M63 30V84M28 57H98', '#8a5a3c', 5) +
    oval(132, 204, 112, 20, '#e6c67e') +
    Array.from({ length: 22 }, (_, i) => line(`M${22 + i * 10.5} ${206 - (i % 3) * 8}l${12 - (i % 4) * 6}-9`, i % 2 ? '#fff0b8' : '#f2d79a', 4)).join(
      '',
    ),
};
/**
 * Both hills repeat the rounded lower corners of the sky, radius 20, so that no green sticks out
 * at the bottom. The nearer hill is painted second and covers the foot of the farther one.
 */
const sunset: Drawing = {
  width: 264,
  height: 200,
  svg:
    rect(0, 0, 264, 200, '#ffcf9a', 20) +
    oval(132, 128, 104, 86, '#ffe2ac') +
    oval(132, 126, 44, 44, '#fff3cf') +
    path('M0 132Q70 104 140 128T264 122V180Q264 200 244 200H20Q0 200 0 180Z', '#8fb86a') +
    path('M0 156Q90 132 264 160V180Q264 200 244 200H20Q0 200 0 180Z', '#7aa65c') +
    [30, 70, 204, 236].map((x, i) => oval(x, 164 + (i % 2) * 14, 4, 4, '#fff') + oval(x, 164 + (i % 2) * 14, 1.8, 1.8, '#ffd45e')).join(''),
};

/** Draws the shadow of a leaping calf or lamb on a sheet. It shows the kind of the young animal, but not its colour or quality. */
function shadow(name: 'calf' | 'lamb'): Drawing {
  const beast = beasts[name]!;
  const [art, at, tall] = [drawBeast(beast), joints(beast), standing(beast)];
  // Angles around the joints. Back and front legs have opposite signs, which spreads them apart
  // for the leap, and the two legs of a pair differ slightly so that both can be seen.
  const leap = { legBackB: 30, legFrontB: -34, legBackF: 22, legFrontF: -40 };
  // Legs are lifted by `tall` like the trunk but do not get its tilt of -6, since `held` is
  // applied only to trunk, tail and head.
  const leg = (part: keyof typeof leap) => g(at[part][0], at[part][1] - tall, art[part], leap[part]);
  const held = (part: string) => g(0, -tall, part, -6);
  const behind = (part: string) => `<g filter="url(#behind)">${part}</g>`;
  // The body is joined before it is filtered, so its parts melt into one shape. The order still
  // puts one pair of legs before the trunk and one after it.
  const body = leg('legBackB') + leg('legFrontB') + held(g(...at.tail, art.tail, 90) + art.trunk) + leg('legBackF') + leg('legFrontF');
  // For a lamb: light between the wool of the head and that of the back, so that the head can be recognised.
  const light = name === 'lamb' ? oval(11, -17, 41, 34, '#fffbe8') : '';
  // The local `light` hides the imported function of that name in this function. It stays outside
  // the filter, because the filter would turn it into the same brown as the rest.
  const head = held(g(...at.head, light + behind(art.headHappy), -10));
  // The matrix ignores the incoming colours and gives every point the same brown. Opacity becomes
  // 4 * a - 2: up to 0.5 vanishes, 0.75 and more is solid, so soft edges turn crisp. With sRGB the
  // three constants are used as they are written, not as linear light.
  const filter =
    '<filter id="behind" color-interpolation-filters="sRGB"><feColorMatrix values="0 0 0 0 .55 0 0 0 0 .36 0 0 0 0 .3 0 0 0 4 -2"/></filter>';
  // The opacity sits on the outer group, so places where head and body overlap do not look darker.
  // The two kinds are scaled differently to fill a picture of the same size.
  return {
    width: 220,
    height: 190,
    svg: `${filter}<g opacity=".9">${g(100, 182, behind(body) + head, 0, name === 'calf' ? 0.78 : 1.08)}</g>`,
    bleed: [6, 0, 0, 0],
  };
}
/**
 * The cloth's outline is drawn twice, first shifted by 6 and 7 as a faint shadow. Both copies must
 * be changed alike. The straw varies by remainders of its index, so it needs no random numbers.
 */
const curtain: Drawing = {
  width: 562,
  height: 236,
  svg:
    rect(0, 0, 562, 236, '#e6c79a', 16) +
    path('M0 190H562V220Q562 236 546 236H16Q0 236 0 220Z', '#d9b077') +
    Array.from({ length: 26 }, (_, i) => line(`M${14 + i * 21} ${224 - (i % 3) * 9}l${12 - (i % 4) * 6}-9`, '#f2d79a', 4)).join('') +
    line('M0 20Q281 32 562 20', '#8a5a3c', 4) +
    g(6, 7, path('M90 24Q281 34 472 24L480 196Q424 204 374 196T268 198T164 196T82 196Z', '#3b2a6b', 'opacity=".18"')) +
    path('M90 24Q281 34 472 24L480 196Q424 204 374 196T268 198T164 196T82 196Z', '#fff3cf') +
    oval(281, 118, 150, 76, '#fffbe8') +
    [134, 214, 354, 434].map((x) => line(`M${x} 32Q${x + 5} 110 ${x - 3} 192`, '#f0dcae', 4)).join('') +
    [96, 192, 281, 370, 466].map((x) => rect(x - 4, 12, 8, 20, '#c98d52', 3)).join(''),
};
const stands = (color: string): Drawing => ({
  width: 200,
  height: 156,
  svg: rect(0, 0, 200, 156, light(color, 0.62), 20) + oval(100, 121, 64, 12, '#3b2a6b', 'opacity=".12"') + rect(0, 0, 200, 30, color, 15),
});
/** Draws a meadow with a problem. 1: it is dry. 2: it needs manure. 3: something eats it. */
function matter(kind: 1 | 2 | 3): Drawing {
  // Each kind has its own seed and so its own arrangement. The tufts use up the first values and
  // the marks follow from the same sequence.
  const random = rng(kind * 31);
  const [ground, tuft] = (
    [
      ['#d9b878', '#c9a05c'],
      ['#b9c47a', '#d8d088'],
      ['#8fbf5f', '#5f9a44'],
    ] as const
  )[kind - 1]!;
  const spots = (count: number, draw: (x: number, y: number) => string) =>
    Array.from({ length: count }, () => {
      // The square root spreads the spots evenly over the area; without it they would crowd in the
      // middle. A random 0.25 gives half the radius, and a quarter of the area does lie within
      // that. The factor 0.8 leaves room at the rim for the strokes that start at a spot.
      const [turn, far] = [random() * 6.28, Math.sqrt(random()) * 0.8];
      return draw(151 + Math.cos(turn) * far * 130, 92 + Math.sin(turn) * far * 70);
    }).join('');
  const mark = (x: number, y: number): string =>
    kind === 1
      ? line(`M${x} ${y}l12 6l-4 9l10 8M${x + 12} ${y + 6}l10-4`, dark(ground, 0.3), 3)
      : kind === 2
        ? line(`M${x} ${y}q-6-6-10-4M${x} ${y}q0-9 5-11M${x} ${y}q8-3 11 1`, dark(tuft, 0.25), 3.6)
        : oval(x, y, 5, 4, dark(ground, 0.35)) + oval(x + 9, y + 4, 3, 2.6, dark(ground, 0.35));
  return {
    width: 302,
    height: 177,
    svg:
      oval(151, 92, 144, 80, ground, 'opacity=".85"') +
      spots(16, (x, y) => line(`M${x} ${y}l-7-12M${x} ${y}l0-15M${x} ${y}l7-12`, tuft, 4)) +
      spots(12, mark),
  };
}
/** A table with a cloth in the research station of the ranch, for an animal. */
const table: Drawing = {
  width: 500,
  height: 252,
  svg:
    rect(0, 0, 500, 252, '#cfe8e4', 18) +
    [50, 150, 250, 350, 450].map((x) => [40, 110].map((y) => rect(x - 46, y - 32, 92, 62, '#dff2ef', 4)).join('')).join('') +
    path('M0 168H500V234Q500 252 482 252H18Q0 252 0 234Z', '#b9d8d2') +
    oval(164, 206, 130, 20, '#9fc4bd') +
    rect(346, 178, 120, 14, '#fff', 7) +
    path('M350 188H462L468 232H344Z', '#f6f0e4') +
    Array.from({ length: 5 }, (_, i) => rect(352 + i * 22, 190, 11, 42, '#f0857a', 0, 'opacity=".45"')).join(''),
};
const dish: Drawing = {
  width: 110,
  height: 40,
  svg: oval(55, 24, 50, 14, '#dcdbe6') + oval(55, 20, 50, 14, '#fff') + oval(55, 19, 34, 8, '#eef1f8'),
};
/** Draws a whole shed seen from far away. */
function model(roof: string, wall: string, parts: readonly number[]): Drawing {
  // Only the number of parts counts here. Each is drawn 280 wide, whatever its real width, so that
  // the even step of 300 fits, and only the first has the door.
  const bays = parts.map((_, i) => {
    const one = bay(280, roof, wall, i === 0);
    return g(i * 300 * 0.3, 0, one.svg, 0, 0.3);
  });
  const width = (parts.length * 300 + 30) * 0.3;
  return { width, height: 182, svg: bays.join('') };
}

/**
 * Roof first, then wall, in the order in which `bay` and `model` take them. Being fixed pairs,
 * they can be spread into the call.
 */
const cow = ['#c8422f', '#e9bd90'] as const;
const sheep = ['#5f7fb5', '#ecdcc2'] as const;
/** Widths of the parts of each shed, beginning at the door. Each level of the shed adds one part. */
const sheds = { cow: [280, 300, 300], sheep: [280, 340, 310] } as const;

/**
 * Keys count from 1, as in `cowBay1` and `cowFloor1`. There is no `cowPlot1`, because plots begin
 * with the second part. A key given twice would silently keep the later drawing.
 */
export default Object.fromEntries([
  ...Object.entries(sheds).flatMap(([name, widths]) =>
    widths.flatMap((width, i): [string, Drawing][] => {
      const [roof, wall] = name === 'cow' ? cow : sheep;
      return [
        [`${name}Bay${i + 1}`, bay(width, roof, wall, i === 0)],
        [`${name}Floor${i + 1}`, floor(width)],
        ...(i > 0 ? [[`${name}Plot${i + 1}`, plot(width)] as [string, Drawing]] : []),
      ];
    }),
  ),
  ...[1, 2, 3].flatMap((lv): [string, Drawing][] => [
    [`cowShed${lv}`, model(...cow, sheds.cow.slice(0, lv))],
    [`sheepShed${lv}`, model(...sheep, sheds.sheep.slice(0, lv))],
  ]),
  ['grey', { width: 116, height: 124, svg: rect(2, 2, 112, 120, '#fff5df', 15, 'opacity=".55"') }],
  ['matter1', matter(1)],
  ['matter2', matter(2)],
  ['matter3', matter(3)],
  ['curtain', curtain],
  ['table', table],
  ['dish', dish],
  ['shadowCow', shadow('calf')],
  ['shadowSheep', shadow('lamb')],
  ['father', stands('#3f8fd8')],
  ['mother', stands('#f0719a')],
  ['door', leaf],
  ['stall', stall],
  ['sunset', sunset],
]) as Record<string, Drawing>;
