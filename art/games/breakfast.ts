/*
 * Draws everything for a breakfast stall: the street behind it, the counter, the cooking places,
 * the food in its several stages and the tools. Street and counter are larger than the screen but
 * are written in screen coordinates, which `wide` shifts into place. Pancake fillings go through
 * small framing functions, so that all pictures of one stage share a size and an origin and can be
 * laid over each other. `named` and the spreads in the export turn the groups into one flat list
 * of names, which is why keys must stay unique across groups.
 */
import { bench, building, lamp, pavement, skyline, tree } from '../gen/city';
import { dark, g, light, line, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { type Drawing, drawn } from '../picture';
import { grilled, type Skewer } from '../things/grilled';
import { thing } from '../things/thing';

// ——— the street at seven, wider than the screen of 1024 × 576

const [WIDTH, HEIGHT] = [1640, 900];
/**
 * Shifts the drawing by 308 and 162, half of what the picture has more than the screen. Inside, 0,
 * 0 is therefore the screen's upper left corner, and x runs from -308 to 1332.
 */
const wide = (svg: string): Drawing => drawn(WIDTH, HEIGHT, g((WIDTH - 1024) / 2, (HEIGHT - 576) / 2, svg));
/**
 * The picture's upper left corner in screen coordinates, the negative of the shift in `wide`.
 * These are plain numbers, so they must be changed along with `WIDTH` and `HEIGHT`, or backgrounds
 * would no longer begin at the edge.
 */
const [LEFT, TOP] = [-308, -162];
/**
 * The line on which houses and trees stand. The pavement starts 4 above it and is painted later,
 * so it covers their feet.
 */
const HOUSES = 158;
/**
 * Upper edge of the counter. The pavement runs on to 344, so the counter overlaps it and no gap
 * opens between them.
 */
const COUNTER = 318;

const street = wide(
  '<linearGradient id="dawn" x2="0" y2="1"><stop offset="0" stop-color="#ffd9a8"/><stop offset="1" stop-color="#fff0cf"/></linearGradient>' +
    rect(LEFT, TOP, WIDTH, 370, 'url(#dawn)') +
    oval(236, 60, 74, 74, '#fff6d8', 'opacity=".5"') +
    oval(236, 60, 42, 42, '#ffe08a') +
    g(LEFT, HOUSES, skyline(WIDTH, 8, '#f3cfae', '#fff3dc', 150)) +
    (
      [
        ['noodles', 2, -250],
        ['store', 4, -54],
        ['phones', 7, 122],
        ['flats', 5, 640],
        ['express', 6, 790],
        ['noodles', 3, 958],
        ['store', 9, 1130],
      ] as const
    )
      .map(([kind, seed, x]) => g(x, HOUSES, building(kind, seed), 0, 0.8))
      .join('') +
    g(284, HOUSES, tree(4, '#8fcf5a', 1)) +
    g(
      352,
      HOUSES,
      building('hospital', 3)
        .replace(/永兴医院/g, '永兴学校')
        .replace(/#43b99a/g, '#2f74c0')
        .replace(/#2f9c80/g, '#2a5ea3'),
      0,
      0.84,
    ) +
    g(598, HOUSES, tree(9, '#6fbf4f', 0.95)) +
    rect(LEFT, TOP, WIDTH, HOUSES + 4 - TOP, '#fff0d0', 0, 'opacity=".22"') +
    pavement(LEFT, HOUSES - 4, WIDTH, 190, 't', 5) +
    rect(LEFT, HOUSES - 4, WIDTH, 190, '#ffb35a', 0, 'opacity=".1"') +
    g(618, HOUSES + 20, lamp()) +
    g(1090, HOUSES + 26, bench()),
);

/** Draws a folding table at which customers eat standing. Its foot is in the middle of the picture's lower edge. */
const desk = (more: string): Drawing =>
  drawn(
    88,
    90,
    g(
      44,
      84,
      oval(3, 0, 40, 8, C.shade, 'opacity=".2"') +
        line('M-22-40L20 0M22-40L-20 0', '#8a98b8', 5) +
        rect(-42, -52, 84, 14, dark('#e8b878', 0.25), 5) +
        rect(-42, -55, 84, 12, '#e8b878', 5) +
        rect(-42, -55, 84, 4, light('#e8b878', 0.5), 2) +
        more,
    ),
    [2, 6, 6, 6],
  );

// ——— the stall

const steel = '#cdd7e6';
/**
 * One container in the row on the counter. The light inside begins 4 below the upper rim but ends
 * 2 above the lower one, so the dark rim looks thicker at the top.
 */
const box = (x: number, y: number, width: number, height: number): string =>
  rect(x, y, width, height, dark(steel, 0.35), 7) + rect(x + 2, y + 4, width - 4, height - 6, '#eef3f9', 6);

/**
 * The same ellipse at 472 and at 464 gives the plate a thickness of 8. The cooking surface over it
 * has radii of 160 and 70, which leaves a margin around pancake batter of 128 and 55.
 */
const griddle =
  oval(524, 480, 178, 76, C.shade, 'opacity=".22"') +
  oval(520, 472, 172, 78, '#2f2a3d') +
  oval(520, 464, 172, 78, '#5a5672') +
  oval(520, 462, 160, 70, '#454058') +
  line('M400 440Q430 412 486 404', '#6b6688', 5);
/**
 * The unlit grill. Its dark tray at 754, 352 measures 242 by 36, the size of `embers`, and coals
 * and bars have the same spacing there: the coal at 766, 378 matches the glowing one at 12, 26.
 * Moving one without the other would show both sets.
 */
const grill =
  oval(876, 410, 138, 14, C.shade, 'opacity=".2"') +
  rect(744, 350, 262, 56, dark('#5b6c9c', 0.35), 10) +
  rect(744, 346, 262, 50, '#5b6c9c', 10) +
  rect(754, 352, 242, 36, '#3d2f45', 6) +
  Array.from({ length: 18 }, (_, i) => oval(766 + i * 13, 378 + (i % 3) * 3, 8, 6, ['#8a4a3a', '#6b3a3f', '#a05a3a'][i % 3]!)).join('') +
  rect(750, 360, 250, 3.5, '#b8c2d6') +
  rect(750, 380, 250, 3.5, '#b8c2d6');
/**
 * Planks and grain come first, then the trays, then what stands in them. Nine boxes at steps of
 * 45.4 run from 318 to about 723, inside their tray from 312 to 730. The grain marks are scattered
 * by remainders instead of random numbers: mark 10 gets 1730 % 1610 = 120 and 670 % 380 = 290.
 */
const counter = wide(
  rect(LEFT, COUNTER + 2, WIDTH, 560, dark('#f0c890', 0.12)) +
    rect(LEFT, COUNTER, WIDTH, 20, '#fff3dc') +
    rect(LEFT, COUNTER + 20, WIDTH, 540, '#f0cb98') +
    rect(LEFT, COUNTER + 20, WIDTH, 7, C.shade, 0, 'opacity=".13"') +
    Array.from({ length: 8 }, (_, i) => line(`M${LEFT} ${382 + i * 56}H${LEFT + WIDTH}`, '#e3b981', 2.5)).join('') +
    Array.from({ length: 24 }, (_, i) => rect(LEFT + ((i * 173) % 1610), 340 + ((i * 67) % 380), 44, 3, '#e3b981', 1.5)).join('') +
    rect(18, 342, 214, 22, steel, 8) +
    rect(18, 338, 214, 14, light(steel, 0.5), 7) +
    grill +
    rect(312, 330, 418, 62, dark(steel, 0.22), 10) +
    rect(312, 326, 418, 58, steel, 10) +
    Array.from({ length: 9 }, (_, i) => box(318 + i * 45.4, 332, 42, 44)).join('') +
    griddle +
    [0, 1, 2, 3].map((i) => rect(734 + i * 54, 498, 50, 44, dark(steel, 0.2), 10) + rect(734 + i * 54, 495, 50, 43, '#eef3f9', 10)).join(''),
);
/** The light behind the box with the ingredient that goes onto the pancake next. */
const boxLit = drawn(48, 50, rect(0, 0, 48, 50, C.sunDark, 10) + rect(0, 0, 48, 47, C.sun, 10) + rect(5, 5, 38, 37, '#fff3cf', 6));
/**
 * The 35 stripes of 48 start at -20 and end at 1660, so they overlap the width of 1640 by 20 at
 * both ends. As the number is odd, the first and the last have the same colour.
 */
const awning = drawn(
  WIDTH,
  40,
  Array.from({ length: 35 }, (_, i) => path(`M${i * 48 - 20} 0h48v16a24 12 0 0 1-48 0Z`, i % 2 ? '#fff8e9' : '#f0563f')).join('') +
    rect(0, 0, WIDTH, 3, C.shade, 0, 'opacity=".12"'),
);
/**
 * The glowing counterpart of the coals in `grill`. Coals and bars repeat that layout less 754,
 * 352, and the bars come last so that they lie over the glow.
 */
const embers = drawn(
  242,
  36,
  '<radialGradient id="glow"><stop offset="0" stop-color="#ffb02e" stop-opacity=".8"/><stop offset="1" stop-color="#ff6a2b" stop-opacity="0"/></radialGradient>' +
    oval(121, 22, 130, 22, 'url(#glow)') +
    Array.from({ length: 18 }, (_, i) => oval(12 + i * 13, 26 + (i % 3) * 3, 8, 6, ['#ff8a2b', '#e8492f', '#ffc53a'][i % 3]!)).join('') +
    rect(-4, 8, 250, 3.5, '#b8c2d6') +
    rect(-4, 28, 250, 3.5, '#b8c2d6'),
  [10, 10, 10, 10],
);

/**
 * Shared by steamer and lid, so that both change colour together.
 */
const bamboo = '#d9a45c';
/** Draws an open steamer from above. */
const steamer = (inside: string): Drawing =>
  drawn(
    84,
    60,
    g(
      42,
      30,
      oval(2, 24, 42, 11, C.shade, 'opacity=".2"') +
        path('M-40 0V16A40 15 0 0 0 40 16V0Z', dark(bamboo, 0.16)) +
        line('M-39 9A40 15 0 0 0 39 9', dark(bamboo, 0.36), 2.5) +
        oval(0, 0, 40, 15, bamboo) +
        oval(0, 0, 34, 11.5, '#f4dca8') +
        inside,
    ),
    [2, 10, 4, 8],
  );
/**
 * Places five buns, three below and then two on top of them; the order of the list is the order of
 * painting. `more` is drawn around the middle of each bun, so a topping is described once and
 * appears five times.
 */
const fiveBuns = (color: string, more: string): string =>
  [
    [-17, -1],
    [0, 3],
    [17, -1],
    [-8, -7],
    [9, -7],
  ]
    .map(([x, y]) => g(x!, y!, oval(0, 1, 10.5, 8, dark(color, 0.14)) + oval(0, -0.5, 10.5, 7.5, color) + more))
    .join('');
/**
 * Three short strokes from one point at 0, -5, meant to be passed as `more`, so their coordinates
 * are those of a single bun.
 */
const pleats = (color: string): string => line('M0-5l-4 4M0-5l4 4M0-5v5', color, 1.5);
/**
 * Has the same 84 by 60 as an open steamer, so one picture can take the other's place. The dome is
 * 82 wide and just covers the rim of 80.
 */
const lid = drawn(
  84,
  60,
  g(
    42,
    36,
    path('M-41-2C-40-24 40-24 41-2A41 14 0 0 1-41-2Z', light(bamboo, 0.25)) +
      line('M-36-6A38 12 0 0 0 36-6M-28-14A30 8 0 0 0 28-14', dark(bamboo, 0.14), 2.5) +
      oval(0, -20, 8, 4, dark(bamboo, 0.3)),
  ),
  [2, 2, 2, 2],
);
/**
 * Each wisp is x, y and a scale that governs height, bend and thickness alike. With scale 1 it
 * rises 30, from 34 to 4; with 0.7 it rises 21 and is 3.5 thick. The `t` mirrors the first bend,
 * which gives the S shape.
 */
const steam = drawn(
  46,
  44,
  [
    [11, 34, 0.8],
    [25, 28, 1],
    [37, 36, 0.7],
  ]
    .map(([x, y, k]) => line(`M${x} ${y! + 6}q${7 * k!} ${-8 * k!} 0 ${-16 * k!}t0 ${-14 * k!}`, '#ffffff', 5 * k!, 'opacity=".8"'))
    .join(''),
  [2, 4, 2, 4],
);

// ——— pancake fillings: in the box, on the griddle, in the pancake

const dough = '#ffe9b8';
/**
 * Frame for whatever lies on the griddle: 0, 0 is the middle of the pancake. All layers share it,
 * so laid at the same place they line up without further offsets.
 */
const spread = (svg: string): Drawing => drawn(256, 112, g(128, 56, svg), [2, 2, 2, 4]);
/**
 * Spreads `count` items evenly over the pancake without random numbers, so the result is the same
 * on each run. `reach` is the share of the pancake's radius they may use, and a count of 0 gives
 * an empty string.
 */
const scattered = (draw: (x: number, y: number, i: number) => string, count: number, reach = 0.74): string =>
  Array.from({ length: count }, (_, i) => {
    // About 137.5 degrees, the golden angle, so that successive items don't line up in spokes.
    const turn = i * 2.4;
    // The square root gives each item about the same area; without it they would crowd in the
    // middle. With 9 items and reach 0.74 the first lies at 0.19 of the radius and the last at
    // 0.72. The fraction stays below 1, so `reach` is never attained.
    const far = Math.sqrt((i + 0.6) / count) * reach;
    // 128 and 55 are the radii of the batter, so the circle is flattened just as the pancake is.
    // Item 0 of 9 lands near 24.5, 0.
    return draw(128 * far * Math.cos(turn), 55 * far * Math.sin(turn), i);
  }).join('');
const inside = (svg: string): Drawing => drawn(100, 100, g(50, 54, svg, 0, 2.1));
/**
 * The size of one container in the counter's row, 42 by 44, so the picture fits over it.
 */
const boxed = (svg: string): Drawing => drawn(42, 44, svg, [0, 8, 0, 0]);
/**
 * A bare fragment and not yet a picture, so that the batter can add its ladle handle before
 * framing.
 */
const ladled = (color: string): string => oval(21, 23, 17, 13, color) + oval(17, 19, 8, 4, light(color, 0.45));
const bowlOf = (color: string): Drawing => boxed(ladled(color));
/**
 * 21 is half the box's width; 23 sets the icon a little below the middle.
 */
const iconBox = (name: string): Drawing => boxed(thing(name, 21, 23, 34));

/**
 * Six arcs of 32 each, from x -96 to 96. Every `t` mirrors the arc before, so they swing up and
 * down in turn.
 */
const wave = (y: number): string => `M-96 ${y}q16-16 32 0t32 0t32 0t32 0t32 0t32 0`;
/**
 * Makes the three stages of a sauce. The keys are capitalised because `named` puts the
 * ingredient's name in front of them. The darker, wider line shifted down by 2 serves as the
 * shadow.
 */
const sauce = (color: string) => ({
  Spread: spread(line(`${wave(-14)}${wave(10)}`, dark(color, 0.2), 9, 'transform="translate(0 2)"') + line(`${wave(-14)}${wave(10)}`, color, 7)),
  Inside: inside(line('M-14 1q14 6 27 0', color, 3.4)),
  Box: bowlOf(color),
});
/**
 * Three stages of a filling with its own icon. If `lying` is empty, a plain rounded bar is drawn
 * in `color`; otherwise `color` has no effect, and `lying` and `looksOut` must bring their own
 * colours.
 */
const meat = (name: string, color: string, lying: string, looksOut: string) => ({
  Spread: spread(
    lying || rect(-84, -12, 168, 24, dark(color, 0.2), 12) + rect(-84, -15, 168, 23, color, 12) + line('M-70-9H20', light(color, 0.4), 4),
  ),
  Inside: inside(looksOut),
  Box: iconBox(name),
});
/**
 * Puts the ingredient's name before each stage: `bacon` with `Spread` becomes `baconSpread`. Other
 * code has to ask for the joined name.
 */
const named = (name: string, pictures: Record<string, Drawing>): Record<string, Drawing> =>
  Object.fromEntries(Object.entries(pictures).map(([kind, drawing]) => [`${name}${kind}`, drawing]));
/**
 * Three wavy strips, the middle one darker so that they stand apart. The stripe is shorter than
 * its strip at both ends and therefore stays within the rounded tips.
 */
const slices = (color: string, stripe: string): string =>
  [-26, 2, 28]
    .map(
      (y, i) =>
        line(`M-78 ${y - 4}q20-14 40 0t40 0t40 0t36 0`, i % 2 ? dark(color, 0.1) : color, 17) +
        line(`M-74 ${y - 4}q20-14 40 0t40 0t40 0t30 0`, stripe, 4),
    )
    .join('');

/**
 * The keys here are exported as they stand. Batter and egg have only a box and a spread; the other
 * ingredients also have an `Inside` picture. `crisp` borrows the icon of a waffle, so its name and
 * its icon's name differ.
 */
const cake = {
  batterBox: boxed(ladled('#fff0cc') + line('M24 19L36-4', '#8a98b8', 5)),
  batterSpread: spread(
    oval(0, 3, 128, 55, dark('#f7d58e', 0.2)) +
      oval(0, 0, 128, 55, '#f9dc9c') +
      oval(0, 0, 116, 48, dough) +
      line('M-90-11q28-24 62-24M-74 27q28 14 62 14M76-23q16 8 20 20M40 31q24-5 36-16', '#f3cb82', 4),
  ),
  eggBox: iconBox('egg'),
  eggSpread: spread(
    oval(0, 0, 112, 45, '#ffd75a', 'opacity=".9"') +
      oval(-20, -6, 74, 26, '#ffe58a') +
      line('M-70-6q30-20 64-14M10 22q34 2 56-14', '#fff6d8', 6) +
      scattered((x, y, i) => oval(x, y, 6 + (i % 3) * 2, 3 + (i % 2), '#f2b53a'), 9),
  ),
  ...named('scallion', {
    Box: iconBox('scallion'),
    Spread: spread(
      scattered((x, y, i) => g(x, y, oval(0, 0, 5, 3.4, ['#57a34a', '#7cc75a'][i % 2]!) + oval(0, 0, 2, 1.2, '#d9edbc'), i * 40), 34, 0.8),
    ),
    Inside: inside(line('M-14-8l-4-13M-9-8l-1-15M-4-8l3-13', dark('#57a34a', 0.2), 4.4) + line('M-14-8l-4-13M-9-8l-1-15M-4-8l3-13', '#6dbb52', 3)),
  }),
  ...named('crisp', {
    Box: iconBox('waffle'),
    Spread: spread(
      path('M-74-18L66-26L78 14L-64 24Z', dark('#f0b34a', 0.2), 'transform="translate(0 3)"') +
        path('M-74-18L66-26L78 14L-64 24Z', '#f5c25e') +
        line('M-50-8L48-14M-46 8L58 2', '#ffe0a0', 4) +
        scattered((x, y) => oval(x * 0.7, y * 0.5, 5, 3, '#e09a3f'), 9),
    ),
    Inside: inside(path('M3-8L5-23L17-21L17-7Z', dark('#f0b34a', 0.2)) + path('M4-8L6-22L16-20L16-7Z', '#f5c25e') + line('M6-17l9 1', '#ffe0a0', 2)),
  }),
  ...named('beanSauce', sauce('#8a4a2c')),
  ...named('chiliSauce', sauce('#e8321f')),
  ...named('hotDog', meat('hot-dog', '#e8705a', '', rect(-17, -15, 34, 8, '#e0563f', 4) + line('M-12-13h10', '#ff9a80', 2))),
  ...named(
    'bacon',
    meat(
      'bacon',
      '#d8644c',
      slices('#d8644c', '#ffd9c0'),
      path('M-16-14q5-5 10 0t10 0t10 0v6h-30Z', '#d8644c') + line('M-14-12q5-4 9 0t9 0t9 0', '#ffd9c0', 2),
    ),
  ),
  ...named(
    'cutlet',
    meat(
      'poultry-leg',
      '#e0a04a',
      path('M-80 4C-84-30 10-38 60-24C96-12 80 26 30 26C-10 28-76 30-80 4Z', dark('#e0a04a', 0.25), 'transform="translate(0 4)"') +
        path('M-80 4C-84-30 10-38 60-24C96-12 80 26 30 26C-10 28-76 30-80 4Z', '#e8ac52') +
        scattered((x, y, i) => oval(x * 0.62, y * 0.5, 5, 3, i % 2 ? '#ffd08a' : '#c9803a'), 22),
      path('M-18-9C-18-18 16-20 18-10V-4H-18Z', '#e0a04a') + line('M-10-12h5M2-13h6', '#ffd08a', 2),
    ),
  ),
};

/** A burnt pancake with an unhappy face. */
const burnt = spread(
  oval(0, 4, 118, 50, '#1f1a2a') +
    oval(0, 0, 118, 50, '#3a3040') +
    oval(-10, -6, 90, 32, '#4a3c48') +
    scattered((x, y, i) => oval(x, y, 7, 3.5, i % 2 ? '#2a2230' : '#6b4a44'), 14) +
    line('M-40-16l14 9M-26-16l-14 9M22-16l14 9M36-16l-14 9', '#ffcf9a', 5) +
    line('M-18 20q16-13 32 0', '#ffcf9a', 5),
);

// ——— the player's hands and tools

const skin = '#ffd2a6';
/**
 * The sleeve's colour; its shaded and lit sides are derived from it.
 */
const red = '#f0563f';
/** An arm that reaches up from the lower edge; the fist is at 60, 40. */
const arm = drawn(
  150,
  300,
  line('M18 300Q28 170 58 52', dark(red, 0.22), 50) +
    line('M18 300Q28 170 58 52', red, 45) +
    line('M6 290Q16 170 44 66', light(red, 0.25), 7, 'opacity=".6"') +
    oval(62, 46, 21, 20, dark(skin, 0.16)) +
    oval(62, 43, 21, 20, skin) +
    line('M74 34Q86 28 87 20', skin, 12),
  [10, 4, 4, 4],
);
/**
 * Both paths share the same jagged upper edge, so a change to the teeth must be made in each, or
 * the light inside would no longer meet the rim.
 */
const shellHalf = drawn(
  44,
  38,
  g(
    22,
    10,
    path('M-20 0L-12-7L-5 1L3-7L11 0L20-6C21 20 10 28 0 28S-21 20-20 0Z', '#f3cfa8') +
      path('M-20 0L-12-7L-5 1L3-7L11 0L12 2C6 8-12 8-20 4Z', '#fff3e2'),
  ),
);
/**
 * The white lies lowest. The darker yolk is 2 below the lighter one and shows as its shaded
 * underside.
 */
const yolk = drawn(
  90,
  40,
  oval(45, 22, 43, 16, '#ffffff', 'opacity=".95"') +
    oval(47, 15, 17, 12, '#f08a1c') +
    oval(46, 13, 17, 11.5, '#ffb02e') +
    oval(40, 9, 6, 3, '#ffe9a8'),
);
/**
 * The handle is painted first, so the crossbar covers its upper end.
 */
const spreader = drawn(
  90,
  130,
  line('M45 16V124', '#c98d52', 9) +
    line('M42 24V118', light('#c98d52', 0.4), 2.5) +
    rect(2, 4, 86, 13, dark('#e0b070', 0.2), 6) +
    rect(2, 2, 86, 11, '#e0b070', 6),
  [2, 2, 2, 2],
);
/**
 * The handle starts inside the bowl's outline and comes first, so the bowl hides its end. The
 * filling has the colour of the batter in `batterBox`.
 */
const ladle = drawn(
  80,
  110,
  line('M52 34L72 4', '#8a98b8', 7) + oval(36, 44, 30, 20, dark(steel, 0.3)) + oval(36, 40, 30, 19, steel) + oval(36, 40, 24, 14, '#fff0cc'),
);
/**
 * Bristles point up and the handle down to 104. The metal band is painted over the handle and
 * partly covered by the bristles, which reach down to 24 as the band begins.
 */
const brush = drawn(
  60,
  110,
  line('M30 40V104', '#c98d52', 10) +
    rect(14, 24, 32, 18, '#b8c2d6', 4) +
    path('M14 24H46L43 4Q30-4 17 4Z', '#f0d9a0') +
    line('M22 8V22M30 5V22M38 8V22', '#d9a45c', 2.5),
);

/**
 * Each name yields two exported pictures, such as `cornRaw` and `cornDone`. `satisfies` has the
 * compiler check the names against `Skewer` while keeping them literal.
 */
const skewers = ['sausage', 'corn', 'lamb', 'wing'] as const satisfies readonly Skewer[];
/**
 * In the export the position in the pair picks the state: index 0 is `raw`, index 1 `done`.
 * Swapping the two names there would swap the pictures.
 */
const skewerOf = (name: Skewer, state: 'raw' | 'done'): Drawing => drawn(30, 50, g(15, 26, grilled(name, state)), [2, 2, 2, 2]);

/** The breakfast stall, as `game/breakfast/<name>`. */
export default {
  street,
  counter,
  boxLit,
  awning,
  embers,
  desk1: desk(thing('soy-milk', 18, -68, 30) + thing('mantou', -14, -66, 28)),
  desk2: desk(thing('newspaper', -6, -66, 30, -8)),
  desk3: desk(thing('books', 2, -68, 32)),
  steamerEmpty: steamer(''),
  steamerShut: lid,
  mantouSteamer: steamer(fiveBuns('#fffaf0', line('M-5-2q2-3 5-3', '#ffffff', 2))),
  greenBunSteamer: steamer(fiveBuns('#e4f2c8', pleats('#8fbf5a'))),
  porkBunSteamer: steamer(fiveBuns('#fffaf0', pleats('#dcc6a4'))),
  siuMaiSteamer: steamer(fiveBuns('#ffe08a', oval(0, -3, 5, 3, '#e09a6a') + oval(1, -4, 2, 1.2, '#57a34a'))),
  steam,
  ...cake,
  burnt,
  arm,
  shellHalf,
  yolk,
  spreader,
  ladle,
  brush,
  ...Object.fromEntries(skewers.flatMap((name) => [`${name}Raw`, `${name}Done`].map((key, i) => [key, skewerOf(name, i ? 'done' : 'raw')]))),
} satisfies Record<string, Drawing>;
