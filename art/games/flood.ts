/*
 * Draws a flood and the weeks around it: the street before, the wave, the camp of tents, the
 * ceremony, the barter stall, the building site, and small things for the map. Helpers such as
 * puddle, flow, claw, halo and tent return SVG fragments around a given point, and the drawings
 * paint them from back to front. Scattered details come from modulo arithmetic or from rng with a
 * fixed seed. A drawing that uses halo must also contain the gradient in glow. Small pictures go
 * into the default export, whole scenes into apart, grouped by the scene that needs them.
 */
import { birdParts, birds } from '../animals/birds';
import { building, crane, lamp, skyline, tree } from '../gen/city';
import { dark, g, light, line, many, oval, path, rect, rng, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { type Holding, who } from '../people/closeUp';
import { type Drawing, drawn } from '../picture';
import { furniture } from '../scenes/furniture';
import { thing } from '../things/thing';

/**
 * The size of a full scene. Layers such as square and platform, or site and works, share it, so
 * they can lie over each other without an offset.
 */
const [WIDTH, HEIGHT] = [1440, 576] as const;
const WATER = '#bd8f48';
/**
 * The deeper tone, used for the nearer wave and for the lower part of the water behind.
 */
const DEEP = '#a47a42';
/**
 * The stains, heaps, puddles and patches of mud derive their tones from this one, so that a change
 * reaches them together. It is exported for use in other modules.
 */
export const MUD = '#a07c52';

/**
 * Here w is half of the width. A puddle of 70 is about 12 high to either side of its middle, and
 * the highlight is smaller and a little up and to the left.
 */
const puddle = (x: number, y: number, w: number, c: string): string =>
  oval(x, y, w, w * 0.17, c, 'opacity=".7"') + oval(x - 10, y - 2, w * 0.6, w * 0.08, light(c, 0.45), 'opacity=".8"');
/**
 * An SVG fragment, to be joined once into a drawing that uses halo.
 */
const glow =
  '<radialGradient id="glow"><stop offset="0" stop-color="#ffe9a8" stop-opacity=".95"/><stop offset="1" stop-color="#ffb45a" stop-opacity="0"/></radialGradient>';
/**
 * The fill refers to the gradient by its id. In a drawing without glow the reference finds
 * nothing, and the light is not painted. Leaving out ry gives a circle.
 */
const halo = (x: number, y: number, rx: number, ry = rx, opacity = 1): string => oval(x, y, rx, ry, 'url(#glow)', `opacity="${opacity}"`);

// ——— the street before the flood; it repeats without a seam

const houses = ['noodles', 'flats', 'express', 'store', 'bank', 'flats', 'phones', 'store'];
/**
 * What repeats must divide the width: eight houses of 180, six road marks of 240 and four lamps of
 * 360 give 1440. With another number or distance the seam would show. The violet veil is painted
 * after the houses and before the road, so it darkens only what lies above 312.
 */
const street = drawn(
  WIDTH,
  HEIGHT,
  '<linearGradient id="storm" x2="0" y2="1"><stop offset="0" stop-color="#5f5a8c"/><stop offset="1" stop-color="#c7a5a0"/></linearGradient>' +
    rect(0, 0, WIDTH, 320, 'url(#storm)') +
    many(7, (i) =>
      g(
        100 + i * 206,
        44 + (i % 3) * 22,
        oval(0, 0, 110, 26, '#4a4674') + oval(-40, -16, 56, 24, '#565184') + oval(36, -18, 64, 28, '#524e7e'),
        0,
        1.3 + (i % 2) * 0.3,
      ),
    ) +
    houses.map((kind, i) => g(4 + i * 180, 306, building(kind, 2 + i), 0, 0.88)).join('') +
    rect(0, 0, WIDTH, 312, '#4b3f86', 0, 'opacity=".26"') +
    rect(0, 306, WIDTH, 40, '#c9bcc4') +
    rect(0, 342, WIDTH, 8, '#e8dcd8') +
    rect(0, 350, WIDTH, 230, '#7f7c9e') +
    many(6, (i) => rect(60 + i * 240, 440, 110, 9, '#d8d2dc', 4)) +
    many(7, (i) => puddle(90 + i * 204, [400, 520, 392, 548][i % 4]!, 70 + (i % 3) * 16, '#a9a6c6')) +
    many(4, (i) => g(170 + i * 360, 350, lamp(), 0, 1.05)),
);

/**
 * The negative first scale mirrors the shape, so a positive turn still refers to the finished
 * picture. The darker inner part follows the pale one.
 */
const claw = (x: number, y: number, k: number, turn = 0): string =>
  g(
    x,
    y,
    path(
      'M-60 50C-64 0-38-40 8-48C46-54 76-34 82-4C64-20 44-22 30-12C48-10 56 4 54 20C40 6 24 6 14 14C24 20 26 32 20 44C8 30-8 34-14 50Z',
      '#fff6e0',
    ) + path('M-46 50C-46 12-24-20 10-26C-6-10-14 10-14 30L-22 50Z', '#ecd3a4'),
    turn,
    `${-k} ${k}`,
  );
/**
 * Starts at x, y, arches upwards and ends w further right and 4 lower. The control point is 17
 * above the start, so the arch itself rises by less.
 */
const flow = (x: number, y: number, w: number, c = '#f6e2b4', thick = 6): string =>
  line(`M${x} ${y}q${w * 0.5}-17 ${w} 4`, c, thick, 'opacity=".75"');
/**
 * Place, size and turn of the claws along the edge of the wave, from top to bottom. They get
 * smaller and tilt further as they go down. The places use the coordinates of the larger picture:
 * 934, 70 lands at 394, 80 in the drawing.
 */
const crests = [
  [934, 70, 1.5, 8],
  [806, 152, 1.25, -6],
  [712, 248, 1.1, -14],
  [640, 350, 0.95, -20],
  [592, 462, 0.85, -28],
] as const;
/**
 * The yellow flood wave, which comes from the right. Its coordinates are those of a larger picture, in which its upper left corner lay at 540 | 0.
 */
const wave = drawn(
  560,
  600,
  g(
    -540,
    10,
    path(
      'M1100 60C960 34 880 70 838 128C800 132 760 168 742 214C712 226 686 262 676 302C650 316 628 352 620 396C596 420 580 468 572 590H1100Z',
      WATER,
    ) +
      path('M1100 130C960 110 900 150 868 206C820 216 790 262 776 316C730 336 700 400 692 460C660 490 640 540 634 590H1100Z', dark(WATER, 0.1)) +
      flow(900, 170, 90) +
      flow(800, 250, 70) +
      flow(940, 236, 90) +
      flow(720, 330, 70) +
      flow(640, 440, 50) +
      crests.map(([x, y, k, turn]) => claw(x, y, k, turn)).join(''),
  ),
);
/** A second, nearer wave, with the water behind it. */
const near = drawn(
  560,
  320,
  g(
    -540,
    -270,
    path('M1100 300C960 268 900 306 862 350C810 350 760 398 740 446C690 470 660 520 650 590H1100Z', DEEP) +
      line('M1100 300C960 268 900 306 862 350C810 350 760 398 740 446C690 470 660 520 650 590', '#fff1d0', 9, 'opacity=".85"') +
      flow(900, 350, 100, '#e2bf82', 7) +
      flow(800, 420, 90, '#e2bf82', 7) +
      flow(740, 510, 80, '#e2bf82', 7) +
      flow(930, 540, 90, '#e2bf82', 7) +
      claw(886, 346, 0.8, -2) +
      claw(752, 452, 0.7, -14),
  ),
);
/**
 * The bands overlap and reach the lower edge, so the later ones must be the lower ones. Above 70
 * the picture stays empty. The factor 137 scatters the ripples: number 5 gets 685 % 520 = 165 and
 * y 255. From i = 8, at y 342, they take the tone that fits the deeper water.
 */
const behind = drawn(
  600,
  600,
  rect(0, 70, 600, 530, WATER) +
    rect(0, 140, 600, 460, dark(WATER, 0.1)) +
    rect(0, 310, 600, 290, DEEP) +
    line('M0 312H600', '#fff1d0', 9, 'opacity=".85"') +
    many(16, (i) => flow((i * 137) % 520, 110 + i * 29, 90, i > 7 ? '#e2bf82' : '#f6e2b4')),
);

/**
 * Takes the size out of the look and keeps the rest, because the scale is set where the figure is
 * placed. This makes a new object, and the entry in cast stays as it is. In bather, the figure is
 * painted before the tub, which hides its lower body.
 */
const { size: _, ...seven } = cast.NPCBeggar!;
/** 老七, the beggar, who floats by in a bathtub. */
const bather = drawn(
  200,
  190,
  g(
    96,
    140,
    g(0, 44, who(seven, { armB: [150, 20], armF: [30, 70], head: -4 }, 'smile', { noLegs: true }), 0, '-0.62 0.62') +
      path('M-66-18H66C66 20 50 44 26 46H-26C-50 44-66 20-66-18Z', '#f6f4fa') +
      path('M30-18H66C66 20 50 44 26 46H10C30 34 34 8 30-18Z', '#d6d2e4') +
      rect(-74, -28, 148, 14, '#fff', 7),
  ),
);
/**
 * Trunk and head come as separate parts, so the head has to be placed on the trunk by hand, here
 * at 26, -20.
 */
const duck = birdParts(birds.duck!);
/**
 * The duck follows the sofa and stays upright, while the sofa alone is tilted by -7 degrees.
 */
const sofa = drawn(220, 170, g(106, 150, furniture.sofa!('#d8705a', ''), -7, 0.6) + g(122, 86, duck.trunk + g(26, -20, duck.head), 0, 0.72));

// ——— tents in the nights after the flood

const shadowOf = (svg: string): string =>
  `<g opacity=".62">${svg
    .replace(/fill="(?!none)[^"]*"/g, 'fill="#6b4426"')
    .replace(/stroke="(?!none)[^"]*"/g, 'stroke="#6b4426"')
    .replace(/ opacity="[^"]*"/g, '')}</g>`;
/** Draws a tent. `lit`: whether there is light in it. `inside`: the shadows of the people in it. */
export const tent = (w: number, h: number, c: string, lit = true, inside = ''): string => {
  // The origin is on the ground in the middle, and heights are negative. A tent of 300 by 236 has
  // a half width of 150 and walls of about 132.
  const [half, wall] = [w / 2, h * 0.56];
  // A piece of path that begins with a y value and ends with an open H. It must follow an x value
  // and be followed by one. The roof uses it with the left edge as its end, and the dark side of
  // the roof with a point right of the middle, so both share the same right eave.
  const roof = `${-wall + 6}Q${half} ${-wall + 2} ${half - 10} ${-wall + 8}H`;
  // The order matters: the lit opening, then the people, then the roof. So the shadows stand out
  // against the light, and the roof covers what reaches above the wall. The ropes end at 0.68 of
  // the width, 204 from the middle for a width of 300, so leave room at the sides.
  return (
    oval(6, 4, w * 0.62, 13, C.shade, 'opacity=".3"') +
    line(`M${-half} ${-wall}L${-w * 0.68} 6M${half} ${-wall}L${w * 0.68} 6`, '#e8d8b8', 2.5) +
    rect(-half + 3, -wall - 4, w - 6, wall + 4, dark(c, 0.14), 4) +
    rect(-half + 11, -wall, w - 22, wall - 4, lit ? '#ffdf8a' : light(c, 0.2), 3) +
    inside +
    path(`M0 ${-h}L${half + 10} ${roof}${-half + 10}Q${-half} ${-wall + 2} ${-half - 10} ${-wall + 6}Z`, c) +
    path(`M0 ${-h}L${half + 10} ${roof}${half * 0.3}Z`, dark(c, 0.14)) +
    line(`M0 ${-h + 3}L${-half - 6} ${-wall + 3}`, light(c, 0.35), 4) +
    line(`M0 ${-h - 16}V${-h + 2}`, '#e8d8b8', 4) +
    path(`M0 ${-h - 18}l20 7l-20 7Z`, '#ffc53a')
  );
};
/**
 * The negative lift goes with the bent legs. The leg angles stand again in shadow, so change both
 * places.
 */
const sitting = { legF: [84, -70], legB: [78, -66], lift: -36 } as const;
/**
 * Makes a seated figure, still in its colours; shadowOf then gives it a single tone. The arrays of
 * the pose are built anew, because those in sitting and in the parameters are readonly.
 */
const shadow = (name: string, armF: readonly [number, number], armB: readonly [number, number], extra: Holding = {}): string => {
  // As for the bather, the size is left out and the caller sets the scale.
  const { size: _size, ...look } = cast[name]!;
  return who(look, { ...sitting, legF: [84, -70], legB: [78, -66], armF: [...armF], armB: [...armB] }, 'smile', extra);
};
/** The shadow of the driving coach in his tent. He holds a steering wheel even while he sleeps. */
const driver = shadowOf(
  g(-30, 0, shadow('NPCDrivingCoach', [76, 18], [84, 10]), 0, 0.42) +
    g(14, -42, '<circle cx="0" cy="0" r="18" fill="none" stroke="#000" stroke-width="5"/>' + line('M-16 0H16M0 0V16', '#000', 4)),
);
/**
 * The black here is a placeholder: shadowOf replaces fills and strokes, except none, with one
 * brown. It also removes the opacity attributes and makes the whole group transparent instead, so
 * that overlapping parts do not look darker. The second player is mirrored, to face the first
 * across the table.
 */
const players = shadowOf(
  g(-66, 0, shadow('NPCGodizhulaotou', [150, 10], [60, 30]), 0, 0.41) +
    g(66, 0, shadow('NPCHotel', [60, 60], [50, 70]), 0, '-0.42 0.42') +
    rect(-18, -34, 36, 6, '#000') +
    line('M0-30V0', '#000', 6),
);
const cat =
  path('M-66 0C-80-30-50-52-10-54C10-62 30-58 44-50L48-74L62-56L76-72L78-44C90-20 78 0 60 0Z', '#000') + line('M-60-6Q-96 2-88-22', '#000', 10);
/**
 * The cat lies at -12 while the mat reaches -16, so the two overlap and form one shadow.
 */
const sleeper = shadowOf(rect(-84, -16, 168, 16, '#000', 8) + g(10, -12, cat));
/**
 * The generator keeps its state between calls, and the seed fixes the sky. A star takes four
 * numbers, for x, y and both radii, so an extra call in between would move the stars after it.
 */
const stars = rng(9);
/**
 * Sky, stars and hills come first, then the lanterns, then the tents with their glow behind them.
 * The player's tent follows the others, and after it comes the light on the ground before its
 * door. The grass is scattered by modulo: tuft 10 stands at 140, 360. New lights can use halo,
 * because the gradient is part of this drawing.
 */
const camp = drawn(
  WIDTH,
  HEIGHT,
  glow +
    '<linearGradient id="night" x2="0" y2="1"><stop offset="0" stop-color="#2a2a5e"/><stop offset="1" stop-color="#6a5a96"/></linearGradient>' +
    rect(0, 0, WIDTH, 330, 'url(#night)') +
    many(84, () => oval(stars() * WIDTH, stars() * 210, 1 + stars() * 1.6, 1 + stars() * 1.6, '#fff6d8', 'opacity=".7"')) +
    oval(1014, 84, 62, 62, '#fff2c0', 'opacity=".14"') +
    oval(1014, 84, 38, 38, '#fff2c0') +
    oval(1002, 76, 8, 7, '#eadb9c') +
    g(0, 262, skyline(WIDTH, 7, '#47407a', '#3c3670', 110)) +
    path('M0 268Q360 224 720 262T1440 246V576H0Z', '#4d5a78') +
    path('M0 330Q360 292 780 322T1440 312V576H0Z', '#56627e') +
    path('M0 420Q340 384 720 412T1440 402V576H0Z', '#626a86') +
    path('M-20 520Q420 450 780 486T1460 440V540Q980 560 580 566T-20 590Z', '#8a8096') +
    many(36, (i) => line(`M${(i * 157) % 1430} ${350 + ((i * 61) % 200)}q3-9 1-14m3 14q3-6 7-9`, '#7f8aa4', 3)) +
    line('M-10 150Q240 236 500 176T980 190T1460 130', '#e8d8b8', 2.5, 'opacity=".7"') +
    [
      [84, 180],
      [220, 202],
      [366, 198],
      [600, 168],
      [748, 176],
      [888, 187],
      [1264, 172],
      [1376, 152],
    ]
      .map(
        ([x = 0, y = 0]) =>
          halo(x, y + 12, 34, 34, 0.8) +
          rect(x - 6, y, 12, 5, '#b9a06a', 2) +
          rect(x - 7, y + 4, 14, 17, '#ffe9a0', 5) +
          path(`M${x} ${y + 7}q5 6 0 11q-5-5 0-11Z`, '#ff9a3d'),
      )
      .join('') +
    g(342, 372, halo(0, -60, 190, 130, 0.5) + tent(210, 196, '#e0793f', true, g(0, -5, driver))) +
    g(640, 352, halo(0, -56, 180, 120, 0.5) + tent(250, 204, '#4f93b8', true, g(0, -5, players))) +
    g(96, 396, halo(0, -50, 150, 100, 0.4) + tent(180, 160, '#6fa05a', false)) +
    g(1360, 380, halo(0, -50, 150, 100, 0.4) + tent(190, 170, '#b98ac0', false)) +
    // The player's tent, in which a neighbour already sleeps
    g(
      1028,
      420,
      halo(0, -70, 260, 170, 0.75) +
        tent(
          300,
          236,
          '#d8493f',
          true,
          rect(-139, -128, 66, 126, '#fff6d8') + path('M-139-128H-104Q-110-60-139-6Z', dark('#d8493f', 0.2)) + g(40, -6, sleeper),
        ),
    ) +
    path('M892 418L954 418L898 506L748 500Z', '#ffe9a0', 'opacity=".3"') +
    text(284, 150, '踩……刹车……', 20, '#fff6d8') +
    text(552, 150, '要不起！', 20, '#fff6d8') +
    text(1134, 222, '呼噜……', 30, '#fff6d8') +
    puddle(538, 470, 74, '#8f9cc4') +
    puddle(848, 540, 60, '#8f9cc4') +
    thing('hiking-boot', 984, 424, 34) +
    thing('hiking-boot', 962, 430, 34, -8),
);
/**
 * The dark plate lies 4 lower and shows as an edge below. Time and words are fixed in the picture.
 */
const night = drawn(
  200,
  50,
  rect(0, 4, 200, 46, C.plateDark, 10) +
    rect(0, 0, 200, 46, C.plate, 10) +
    `<rect x="4" y="4" width="192" height="38" rx="7" fill="none" stroke="#fff" stroke-width="2"/>` +
    text(100, 33, '夜间 21:50', 26, '#fff'),
);

// ——— the ceremony of thanks

const doors = ['#4f93b8', '#d9825b', '#8fbf8a', '#e8c060', '#b98ac0', '#d8604a', '#6fa8b8', '#c9a06a'];
/**
 * Holds just sky and houses, as the layer behind platform. The houses stand at 318 and the ground
 * of the platform begins at 316, so their feet are covered. The flood line in platform stops
 * between 640 and 908, in the gap between the two groups of houses; move them together.
 */
const square = drawn(
  WIDTH,
  HEIGHT,
  '<linearGradient id="clear" x2="0" y2="1"><stop offset="0" stop-color="#7cc8f2"/><stop offset="1" stop-color="#fff0cc"/></linearGradient>' +
    rect(0, 0, WIDTH, 320, 'url(#clear)') +
    oval(1068, 84, 80, 80, '#fff6c8', 'opacity=".5"') +
    oval(1068, 84, 48, 48, '#fff3b0') +
    ['flats', 'noodles', 'store', 'flats'].map((kind, i) => g(-30 + i * 176, 318, building(kind, 3 + i), 0, 0.88)).join('') +
    ['express', 'phones', 'store'].map((kind, i) => g(908 + i * 180, 318, building(kind, 5 + i), 0, 0.88)).join(''),
);
/** The platform for speeches after the flood, in front of muddy houses. */
const platform = drawn(
  WIDTH,
  HEIGHT,
  glow +
    // The stain that the flood left on the walls, higher than a person
    line('M0 236H640M908 236H1440', '#c9a05a', 5, 'opacity=".75"') +
    g(884, 320, tree(2), 0, 0.9) +
    g(286, 352, tent(120, 92, '#4f93b8', false)) +
    g(1158, 352, tent(120, 92, '#e0793f', false)) +
    rect(0, 316, WIDTH, 264, '#f1e1c6') +
    many(17, (i) => line(`M${720 + (i - 8) * 90} 316L${720 + (i - 8) * 180} 576`, '#e2cdaa', 3)) +
    [346, 400, 476].map((y) => rect(0, y, WIDTH, 3, '#e2cdaa')).join('') +
    halo(778, 260, 220, 170, 0.9) +
    g(
      208,
      0,
      oval(516, 442, 340, 26, C.shade, 'opacity=".22"') +
        rect(206, 360, 620, 24, '#e8b078', 6) +
        rect(206, 380, 620, 58, '#a8683a', 6) +
        doors
          .map(
            (c, i) =>
              rect(216 + i * 76, 386, 68, 50, c, 4) + rect(223 + i * 76, 392, 26, 38, dark(c, 0.14), 3) + oval(272 + i * 76, 412, 4, 4, '#ffe08a'),
          )
          .join('') +
        line('M232 362V34M800 362V34', '#8a5a3c', 12) +
        path('M226 30Q516 62 806 30V96Q516 128 226 96Z', '#d8433a') +
        path('M226 88Q516 120 806 88V96Q516 128 226 96Z', dark('#d8433a', 0.2)) +
        text(516, 86, '耕地开垦，坐船赶海', 36, '#fff3c4') +
        rect(349, 260, 6, 104, '#5b6c9c', 3) +
        oval(352, 364, 18, 5, '#4a5884') +
        thing('studio-microphone', 352, 252, 36, 10),
    ),
);
/** The medal for helping after the flood, made from a shower head. */
const medal = drawn(
  100,
  130,
  g(
    50,
    76,
    path('M-22-64H-4L6-20L-8-14ZM22-64H4L-6-20L8-14Z', '#e8492f') +
      path('M4-64H22L8-14L-2-20Z', '#2f74c0') +
      many(12, (i) => g(0, 10, oval(0, -34, 9, 9, '#e8a52a'), i * 30)) +
      oval(0, 10, 35, 35, '#ffc53a') +
      oval(0, 10, 27, 27, '#ffe08a') +
      thing('shower', 0, 10, 36),
  ),
);
const paper = drawn(10, 6, rect(0, 0, 10, 6, '#ffffff', 1.5));

// ——— the flood mark on houses of the map, always at the same height

const [STAIN, FOOT, SPILL] = [104, 40, 30] as const;
/**
 * Here w is the width of the house wall, and the seed chooses the outline. The mud reaches SPILL
 * beyond both sides of w.
 */
const stained = (w: number, seed: number): Drawing => {
  // A generator of its own for this stain, so one stain does not change another. Within it, the
  // order of the calls decides the shape.
  const r = rng(seed);
  // Picks a whole number of waves of about 46: 5 for a width of 230, 7 for 320 and 10 for 450.
  const n = Math.round(w / 46);
  // Stretches the waves a little so that they end at the wall: 320 / 7 is about 45.7.
  const step = w / n;
  // Returns relative curves that end at the height where they began, so a path can go on from the
  // right end of the wall. The range is for the control points; negative values bend the line
  // upwards, and the line itself moves by half as much. A new call draws new numbers and gives a
  // different outline.
  const edge = (low: number, high: number) =>
    many(n, () => `q${(step / 2).toFixed(1)} ${(low + r() * (high - low)).toFixed(1)} ${step.toFixed(1)} 0`);
  // The mud rises from 108 at the left, runs along the wall from 64, and falls by FOOT + 4 = 44
  // back to 108 at the right. The darker layer starts 18 lower and falls by 26, to the same level.
  // The last argument leaves room for the mud beside the wall.
  return drawn(
    w,
    STAIN + 10,
    path(`M0 8${edge(-8, 8)}V${STAIN}H0Z`, MUD, 'opacity=".42"') +
      path(`M0 8${edge(-6, 10)}`, 'none', `stroke="${dark(MUD, 0.1)}" stroke-width="4" opacity=".7"`) +
      // Mud that has run out beyond the walls on both sides
      path(
        `M-${SPILL} ${STAIN + 4}C-${SPILL - 6} ${STAIN - 8} -12 ${STAIN - FOOT + 6} 0 ${STAIN - FOOT}${edge(-26, -6)}q14 4 ${SPILL} ${FOOT + 4}Z`,
        MUD,
      ) +
      path(
        `M-${SPILL - 8} ${STAIN + 4}C-${SPILL - 14} ${STAIN - 4} -6 ${STAIN - FOOT + 20} 0 ${STAIN - FOOT + 18}${edge(-12, 2)}q10 4 ${SPILL - 8} ${FOOT - 14}Z`,
        dark(MUD, 0.16),
      ) +
      many(Math.round(w / 90), (i) => oval(40 + i * 88 + r() * 20, STAIN - 26 - r() * 12, 9, 4, light(MUD, 0.35))) +
      // Boards over broken places
      g(w * 0.3, 52, rect(-34, -6, 68, 12, '#c98d5c', 2) + rect(-34, -6, 68, 4, '#e0a875', 2), -12) +
      g(w * 0.3, 56, rect(-34, -6, 68, 12, '#b97d4c', 2), 14) +
      g(w * 0.74, 50, rect(-30, -6, 60, 12, '#c98d5c', 2) + rect(-30, -6, 60, 4, '#e0a875', 2), 9),
    [SPILL, 0, SPILL, 0],
  );
};

// ——— the barter stall

const roofs = [
  [-20, 190, '#7a6aa8'],
  [150, 150, '#8a76b0'],
  [330, 210, '#74669f'],
  [520, 170, '#8572aa'],
  [700, 200, '#75679f'],
  [880, 160, '#8a76b0'],
  [1060, 190, '#7a6aa8'],
  [1240, 150, '#8572aa'],
] as const;
/**
 * The mud on a house is made of waves of 44, 44, 44 and 46, together 178, the width of the house;
 * change both together. It comes after the windows and may cover them. The middle window of a
 * house is the lit one.
 */
const stall = drawn(
  WIDTH,
  HEIGHT,
  glow +
    '<linearGradient id="dusk" x2="0" y2="1"><stop offset="0" stop-color="#5d5aa0"/><stop offset="1" stop-color="#ffb08a"/></linearGradient>' +
    rect(0, 0, WIDTH, 330, 'url(#dusk)') +
    rect(0, 300, WIDTH, 280, '#b9a9b4') +
    many(17, (i) => line(`M${720 + (i - 8) * 90} 300L${720 + (i - 8) * 190} 576`, '#c9bbc4', 3)) +
    [340, 400, 480].map((y) => rect(0, y, WIDTH, 3, '#c9bbc4')).join('') +
    roofs
      .map(
        ([x, y, c]) =>
          rect(x, y, 178, 320 - y, c) +
          many(3, (i) => rect(x + 22 + i * 46, y + 22, 24, 26, i % 2 ? '#ffdf7e' : dark(c, 0.2), 3)) +
          path(`M${x} 262q20 8 44 0t44 0t44 0t46 0V320H${x}Z`, MUD, 'opacity=".7"'),
      )
      .join('') +
    line('M200 60Q378 130 548 66T898 66T1248 50', '#e8d8b8', 2.5) +
    [
      [278, 88],
      [384, 98],
      [484, 86],
      [628, 62],
      [728, 72],
      [818, 74],
    ]
      .map(([x = 0, y = 0]) => halo(x, y + 16, 46, 46, 0.7) + thing('red-paper-lantern', x, y + 16, 42))
      .join(''),
);
/**
 * The group moves the coordinates by -40, -360, so the counter at 60, 372 lands at 20, 12. Give
 * new parts in the larger coordinates too.
 */
const counter = drawn(
  640,
  140,
  g(
    -40,
    -360,
    oval(360, 470, 330, 26, C.shade, 'opacity=".24"') +
      rect(60, 372, 600, 92, '#b9743e', 8) +
      rect(60, 372, 600, 18, '#e0a066', 8) +
      many(9, (i) => rect(76 + i * 66, 398, 54, 60, '#a8683a', 6)) +
      rect(192, 402, 336, 50, '#fff4dc', 8) +
      text(360, 438, '钱？先收着吧。', 30, '#a8452f'),
  ),
);
/**
 * Post, beam and pan are separate drawings and have to be put together by whoever shows them. The
 * middle of the knob is at 105, 26 in this picture.
 */
const post = drawn(
  210,
  230,
  g(
    105,
    222,
    oval(6, 0, 96, 12, C.shade, 'opacity=".25"') +
      path('M-64 0Q-50-26-12-30V-196H12V-30Q50-26 64 0Z', '#8a5a3c') +
      path('M4-196H12V-30Q50-26 64 0H20Q16-24 4-30Z', '#6d452e') +
      oval(0, -196, 15, 15, '#ffd76a') +
      oval(0, -196, 7, 7, '#b9822a'),
  ),
);
const beam = drawn(280, 16, rect(4, 2, 272, 13, '#8a5a3c', 6) + rect(6, 2, 268, 4, '#b98a5c', 2));
/**
 * The cords meet at 82, 4, the point from which the pan hangs.
 */
const pan = drawn(
  164,
  130,
  g(
    82,
    104,
    line('M0-100L-66-6M0-100L66-6', '#8a7a98', 3) +
      path('M-74-6H74Q56 20 0 20T-74-6Z', '#e0a83a') +
      path('M10-6H74Q56 20 0 20Q40 14 10-6Z', '#b9822a') +
      rect(-78, -10, 156, 8, '#ffd76a', 4),
  ),
);

/** Ground after the flood: mud, a broken fence, a fallen tree. */
const patch = drawn(
  360,
  130,
  path('M20 76C-6 44 60 18 116 26C160 2 240 6 262 24C330 20 372 54 340 84C350 116 250 126 190 116C120 132 40 120 20 76Z', MUD) +
    path('M190 116C250 126 350 116 340 84C372 54 330 20 300 22C330 60 280 100 190 116Z', dark(MUD, 0.14)) +
    oval(110, 52, 44, 10, light(MUD, 0.3)) +
    oval(230, 78, 30, 7, light(MUD, 0.22)),
);
/**
 * Odd pickets start 16 lower and are 16 shorter, so they end at 90 like the others. The rails are
 * turned in opposite directions and come last, across the pickets.
 */
const fence = drawn(
  220,
  100,
  many(5, (i) => rect(14 + i * 42, 24 + (i % 2) * 16, 13, 66 - (i % 2) * 16, i % 2 ? '#b97d4c' : '#c98d5c', 3)) +
    g(110, 48, rect(-108, -6, 210, 12, '#a8683a', 3), 9) +
    g(110, 74, rect(-96, -6, 120, 11, '#a8683a', 3), -6),
);
const trunk = drawn(
  260,
  90,
  rect(20, 38, 200, 28, '#8a5a3c', 12) +
    oval(220, 52, 12, 15, '#e0b080') +
    oval(220, 52, 6, 8, '#c98d5c') +
    line('M60 40L40 10M96 40L110 12M96 40L84 20', '#8a5a3c', 8) +
    oval(34, 12, 16, 10, '#7d9a5a'),
);
/** A piece of the flooded river, 100 units high. Pieces follow each other without a seam. */
const yellow = drawn(
  300,
  100,
  rect(0, 0, 300, 100, WATER) +
    rect(0, 0, 16, 100, '#d3ac6b') +
    rect(284, 0, 16, 100, '#d3ac6b') +
    many(5, (i) => flow(26 + ((i * 97) % 190), 14 + i * 18, 46 + (i % 3) * 14, '#f6e2b4', 4)),
);
/**
 * The shadow lies 4 lower than the disc, and the smaller yellow disc leaves a white ring of 4.
 */
const bank = drawn(
  60,
  60,
  oval(30, 33, 29, 27, C.shade, 'opacity=".25"') + oval(30, 29, 28, 28, '#fff') + oval(30, 29, 24, 24, C.sun) + thing('bank', 30, 28, 30),
);

/** Eyes for a heap of mud in the street: asleep, smug or scared. */
const eyes = {
  asleep: line('M-20-26q7 6 14 0M10-26q7 6 14 0', dark(MUD, 0.6), 4) + oval(4, -10, 4, 4, dark(MUD, 0.6)),
  smug:
    [-13, 17].map((x) => oval(x, -27, 10, 10, '#fff') + oval(x + 3, -25, 4.5, 5.5, '#3a2a30')).join('') +
    path('M-25-40H-1V-28Q-13-32-25-28ZM5-40H29V-28Q17-32 5-28Z', dark(MUD, 0.12)) +
    line('M-8-9Q4 0 16-10', dark(MUD, 0.6), 4),
  scared: [-13, 17].map((x) => oval(x, -27, 10, 13, '#fff') + oval(x + 3, -25, 4.5, 5.5, '#3a2a30')).join('') + oval(3, -6, 8, 7, dark(MUD, 0.6)),
} as const;
/**
 * The mood must be a key of eyes, so a new one needs its entry there first. The eyes share the
 * origin of the heap and come last, on top of the mud. Size and heap are the same in the three
 * moods, so they can be exchanged in place.
 */
const lump = (mood: keyof typeof eyes): Drawing =>
  drawn(
    180,
    92,
    g(
      88,
      70,
      path('M-70 8C-92-4-60-16-52-22C-50-52-22-62 2-56C24-66 50-50 54-24C64-16 92-4 70 8C40 18-40 18-70 8Z', MUD) +
        path('M20-58C40-58 52-44 54-24C64-16 92-4 70 8C52 14 34 15 16 15C40 4 46-26 20-58Z', dark(MUD, 0.18)) +
        g(-28, -44, oval(0, 0, 13, 7, light(MUD, 0.35)), -28) +
        oval(-64, 10, 10, 4, light(MUD, 0.2)) +
        oval(78, 12, 9, 4, dark(MUD, 0.1)) +
        eyes[mood],
    ),
  );
/** The water gun of the truck that washes the streets. It sits on its tank and points to the right. */
const gun = drawn(
  100,
  50,
  g(
    38,
    25,
    rect(-34, -15, 84, 30, '#ffc53a', 12) +
      rect(44, -10, 14, 20, '#e8492f', 5) +
      rect(-26, -10, 60, 7, '#ffe08a', 3) +
      oval(-30, 0, 8, 15, '#e8942a'),
  ),
);
/**
 * An empty tent without light. With a width of 112 the ropes reach about 76 to both sides, and the
 * flag ends 102 above the ground, so the tent fits into 170 by 124.
 */
const pitched = (color: string): Drawing => drawn(170, 124, g(85, 112, tent(112, 84, color, false)));

// ——— building sites

const site = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, 330, '#bfe6f7') +
    many(
      5,
      (i) =>
        oval(150 + i * 290, 60 + (i % 3) * 30, 76, 16, '#fff', 'opacity=".85"') +
        oval(182 + i * 290, 48 + (i % 3) * 30, 40, 17, '#fff', 'opacity=".85"'),
    ) +
    path(`M0 300Q420 262 760 292T${WIDTH} 280V576H0Z`, '#c7b07e') +
    path(`M0 386Q440 350 820 380T${WIDTH} 376V576H0Z`, '#d9c294') +
    rect(0, 470, WIDTH, 110, '#e8d6b0') +
    many(42, (i) => oval((i * 211) % WIDTH, 490 + ((i * 37) % 80), 7, 2.6, '#cdb586')),
);
/** Cranes and materials in front of a house that is being rebuilt. */
const works = drawn(
  WIDTH,
  HEIGHT,
  g(790, 452, crane(360, 200), 0, 0.92) +
    puddle(820, 468, 70, MUD) +
    g(
      481,
      468,
      line('M-16 0V-196M212 0V-196M-24-190H220M-16-118L40-190M212-118L156-190', '#b98a5c', 5) + rect(-26, -196, 250, 8, '#e3b681', 3),
      0,
      1.5,
    ) +
    g(
      281,
      446,
      path('M-12 2Q0-34 30-30Q52-58 84-40Q112-56 138-38Q168-48 186-26Q206-22 212 2Z', MUD) +
        line('M10-14Q40-30 70-16M120-22Q150-30 176-14', dark(MUD, 0.14), 4) +
        g(58, -30, rect(-30, -5, 60, 9, '#b98a5c', 3), -18),
      0,
      1.5,
    ),
);

/** Pictures of the flood and the time after it, as `game/flood/<name>`. */
export default {
  stain1: stained(230, 3),
  stain2: stained(320, 5),
  stain3: stained(450, 8),
  paper,
  medal,
  night,
  patch,
  fence,
  trunk,
  yellow,
  bank,
  gun,
  asleep: lump('asleep'),
  smug: lump('smug'),
  scared: lump('scared'),
  tent1: pitched('#d8493f'),
  tent2: pitched('#4f93b8'),
  tent3: pitched('#e0793f'),
} satisfies Record<string, Drawing>;

/** Scenes with a sheet of their own, which loads only when the scene is played. */
export const apart: Record<string, Record<string, Drawing>> = {
  escape: { street, wave, near, behind, bather, sofa },
  camp: { camp },
  thanks: { square, platform },
  site: { site, works },
  barter: { stall, counter, post, beam, pan },
};
