/*
 * A table of drawings for the general parts of the screens is put together here, most of them from
 * rectangles, ovals and paths, others from the shared shapes in `gen/ui`. Parts that must fit
 * different sizes go through `sliced`, the rest through `fixed`, and a loop over `kinds` adds the
 * buttons. The table is filled while the module loads: the arrow functions and constants must
 * stand above it, whereas the function declarations below it can already be called. Other code
 * takes entries by name, as `sdkParts` does with `pixel`, `panel`, `button-ok` and `close`, so a
 * renamed key must be changed there too.
 */
import { g, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import * as ui from '../gen/ui';
import type { Drawing, Sides } from '../picture';

/**
 * Room for a shadow beyond the nominal size: 1 on the left, top and right, 8 at the bottom. The
 * toast, for example, is 48 high, but its shadow reaches down to 52. Many entries share this one
 * array, so it must not be changed in place.
 */
const shadow: Sides = [1, 1, 1, 8];
/**
 * The slices are left, top, right and bottom, and must leave a middle: `pageHead` measures 80 by
 * 48 and its slices 38, 38, 38, 4 leave 4 by 6. Without a `bleed` the key is missing altogether
 * instead of being present as undefined.
 */
const sliced = (width: number, height: number, svg: string, slice: Sides, bleed?: Sides): Drawing => ({
  width,
  height,
  svg,
  slice,
  ...(bleed && { bleed }),
});
const fixed = (width: number, height: number, svg: string, bleed?: Sides): Drawing => ({ width, height, svg, ...(bleed && { bleed }) });

/**
 * Each kind yields ten pictures: a sliced button and round ones in four sizes, each normal and
 * pressed. From `ok` come `button-ok`, `button-ok-down`, `round48-ok` and so on. The words are
 * thus both an argument for `ui.button` and a part of the picture names.
 */
const kinds: ui.Kind[] = ['main', 'ok', 'blue', 'danger', 'plain', 'off'];

/** Draws the background of a card: a colour with a border, without a shadow. */
const card = (face: string, border: string, width: number, radius = 14) =>
  rect(0, 0, 60, 60, border, radius) + rect(width, width, 60 - 2 * width, 60 - 2 * width, face, radius - width);

/**
 * A stroke lies half inside and half outside its rectangle. On the edge at 4, a width of 8 covers
 * 0 to 8 and just fits the picture of 48; a width of 4 covers 2 to 6. `keyMark` puts the narrow
 * one over the wide one, which leaves a white line of 2 on either side of the red.
 */
const outline = (color: string, width: number) => rect(4, 4, 40, 40, 'none', 12, `stroke="${color}" stroke-width="${width}"`);

/**
 * Takes the rivets off a plate, because they would be stretched or pulled apart with the sliced
 * background; `rivet` is a picture of its own. Every ellipse is removed, so this works only as
 * long as a plate uses ellipses for nothing else.
 */
const plateWithout = (svg: string) => svg.replace(/<ellipse[^>]*>/g, '');
/**
 * The counterpart of `plateWithout`: keeps just the ellipses. The entry `rivet` cuts this text at
 * `/>`, takes the first two pieces and puts the lost ending back on each, so the plate must
 * contain at least two ellipses, with those of one rivet coming first.
 */
const rivets = (svg: string) => svg.match(/<ellipse[^>]*>/g)?.join('') ?? '';

/**
 * It has the same colour as the bubble `speech` and no border, so the two join without a seam. It
 * is separate because the bubble is stretched and the tail must keep its shape.
 */
const bubbleTail = path('M0 0H30L16 24Z', C.paper);

/** All parts of the game's screens, by name: `2d/ui/kit/<name>`. */
export const skins: Record<string, Drawing> = {
  // A white square. It is sliced, because it would fade at its edges when it is stretched over a screen.
  pixel: sliced(4, 4, rect(0, 0, 4, 4, '#fff'), [1, 1, 1, 1]),
  panel: sliced(64, 64, ui.panel(64, 64), [26, 26, 26, 30], shadow),
  panelSmall: sliced(56, 56, ui.panel(56, 56, 18), [22, 22, 22, 26], shadow),
  inset: sliced(48, 48, rect(0, 0, 48, 48, C.paper2, 14), [16, 16, 16, 16]),
  insetLight: sliced(48, 48, rect(0, 0, 48, 48, '#fff', 14), [16, 16, 16, 16]),
  card: sliced(60, 60, card('#fff5df', C.line, 2), [18, 18, 18, 18]),
  cardOn: sliced(60, 60, card(C.plateLight, C.plate, 3.5), [18, 18, 18, 18]),
  cardDone: sliced(60, 60, card('#eef7e4', '#b9dba0', 2), [18, 18, 18, 18]),
  cardOff: sliced(60, 60, card('#eee6de', '#d8cbc2', 2), [18, 18, 18, 18]),
  chalk: sliced(60, 60, card('#7fbfa4', '#7fbfa4', 0) + rect(2.5, 2.5, 55, 55, '#3f8069', 11.5), [18, 18, 18, 18]),
  chalkOn: sliced(60, 60, card('#ffe08a', '#ffe08a', 0) + rect(3.5, 3.5, 53, 53, '#4f9479', 10.5), [18, 18, 18, 18]),
  slot: sliced(74, 74, ui.slot(74), [18, 18, 18, 18]),
  slotOn: sliced(74, 74, ui.slot(74, true), [18, 18, 18, 18]),
  plate: sliced(60, 46, plateWithout(ui.plate(60)), [20, 16, 20, 18], shadow),
  plateRed: sliced(60, 46, plateWithout(ui.plate(60, 46, C.tomato)), [20, 16, 20, 18], shadow),
  rivet: fixed(6, 6, g(-10, -18, rivets(ui.plate(200)).split('/>')[0] + '/>' + rivets(ui.plate(200)).split('/>')[1] + '/>')),
  tab: sliced(48, 48, rect(0, 0, 48, 48, C.paper2, 14), [16, 16, 16, 16]),
  tabOn: sliced(48, 52, rect(0, 0, 48, 52, C.plateDark, 14) + rect(0, 0, 48, 48, C.plate, 14), [16, 16, 16, 20]),
  tabPaper: sliced(48, 52, rect(0, 0, 48, 52, C.edge, 14) + rect(0, 0, 48, 48, C.paper, 14), [16, 16, 16, 20], shadow),
  track: sliced(20, 14, ui.bar(20, 14, 0, '#000'), [8, 6, 8, 6]),
  fill: sliced(20, 11, rect(0, 0, 20, 11, '#fff', 5.5), [6, 5, 6, 5]),
  knob: fixed(
    32,
    32,
    oval(16, 19, 15, 14, C.shade, 'opacity=".3"') + oval(16, 16, 16, 16, C.ink) + oval(16, 16, 13, 13, C.paper) + oval(16, 16, 5, 5, C.sun),
  ),
  glint: sliced(10, 3, rect(0, 0, 10, 3, '#fff', 1.5, 'opacity=".55"'), [2, 1, 2, 1]),
  pill: sliced(40, 34, ui.pill(40), [18, 16, 18, 16], [1, 1, 1, 5]),
  toast: sliced(56, 48, rect(0, 4, 56, 48, C.shade, 24, 'opacity=".26"') + rect(0, 0, 56, 48, C.ink, 24), [26, 22, 26, 22], shadow),
  badge: sliced(26, 26, rect(0, 0, 26, 26, '#fff', 13) + rect(3, 3, 20, 20, C.tomato, 10), [12, 12, 12, 12]),
  pageDot: fixed(12, 12, oval(6, 6, 5, 5, C.line)),
  pageDotOn: fixed(12, 12, oval(6, 6, 6, 6, C.plate)),
  badgeSun: sliced(34, 22, rect(0, 0, 34, 22, '#fff', 11) + rect(2.5, 2.5, 29, 17, C.sun, 8.5), [11, 10, 11, 10]),
  ribbon: sliced(40, 24, rect(0, 0, 40, 24, C.tomato, 12), [12, 11, 12, 11]),
  chip: sliced(28, 26, rect(0, 0, 28, 26, C.paper, 13), [13, 12, 13, 12]),
  close: fixed(44, 44, ui.close(), shadow),
  back: fixed(48, 44, ui.button(48, 44, 'plain') + line('M15 20H34M22 12L14 20L22 28', C.ink, 5), shadow),
  rule: sliced(8, 2, rect(0, 0, 8, 2, C.line), [2, 0, 2, 0]),
  speech: sliced(56, 56, rect(0, 4, 56, 56, C.shade, 18, 'opacity=".2"') + rect(0, 0, 56, 56, C.paper, 18), [22, 22, 22, 22], shadow),
  speechTail: fixed(30, 24, bubbleTail),
  callTask: fixed(34, 42, callSign(C.sun), [1, 1, 1, 4]),
  callProblem: fixed(34, 42, callSign(C.tomato), [1, 1, 1, 4]),
  callTalk: fixed(34, 42, callSign(C.plate), [1, 1, 1, 4]),
  storyPanel: sliced(80, 80, ui.panel(80, 80, 24), [30, 30, 30, 34], shadow),
  switchOn: fixed(76, 40, rect(0, 0, 76, 40, C.leafDark, 20) + rect(0, 0, 76, 37, C.leaf, 18.5) + oval(56, 18.5, 16, 16, C.paper)),
  switchOff: fixed(76, 40, rect(0, 0, 76, 40, '#b8aaa8', 20) + rect(0, 0, 76, 37, '#ddd3cf', 18.5) + oval(20, 18.5, 16, 16, C.paper)),
  checkOff: fixed(40, 36, rect(0, 0, 40, 36, C.line, 10) + rect(2, 2, 36, 32, '#fff', 8)),
  checkOn: fixed(40, 36, rect(0, 0, 40, 36, C.line, 10) + rect(2, 2, 36, 32, '#fff', 8) + line('M10 18L17 26L31 10', C.leaf, 6)),
  stamp: fixed(56, 56, stamp()),
  joystick: fixed(128, 128, ui.joystick().replace(/(<ellipse cx="64" cy="6[84]" rx="29"[\s\S]*)$/, '')),
  joystickKnob: fixed(
    58,
    62,
    oval(29, 33, 29, 29, C.shade, 'opacity=".3"') + oval(29, 29, 29, 29, C.edge) + oval(29, 26, 29, 26, C.paper) + oval(29, 21, 18, 11, '#fff'),
  ),
  // The head and the background of a page on a phone. Their corners have the roundness of the phone's screen
  pageHead: sliced(80, 48, path('M0 48V36A36 36 0 0 1 36 0H44A36 36 0 0 1 80 36V48Z', '#fff'), [38, 38, 38, 4]),
  pagePaper: sliced(80, 48, path('M0 0V12A36 36 0 0 0 36 48H44A36 36 0 0 0 80 12V0Z', '#fff'), [38, 4, 38, 38]),
  input: sliced(48, 44, rect(0, 0, 48, 44, C.edge, 12) + rect(2, 2, 44, 40, '#fff', 10), [14, 14, 14, 14]),
  keyMark: sliced(48, 48, outline('#fff', 8) + outline(C.tomato, 4), [18, 18, 18, 18]),
  age12: ageSign('12+'),
  age16: ageSign('16+'),
  age18: ageSign('18+'),
  ground: fixed(128, 64, oval(64, 34, 64, 30, C.sunDark) + oval(64, 29, 64, 29, C.sun) + oval(64, 28, 50, 21, '#ffd873')),
  ring: fixed(64, 30, oval(32, 15, 32, 15, '#fff') + oval(32, 15, 28, 12, C.sun, 'opacity=".9"')),
  shadow: fixed(64, 20, oval(32, 10, 32, 10, C.shade, 'opacity=".2"')),
  rays: fixed(160, 160, rays()),
  arrowLeft: fixed(30, 30, line('M24 15H7M14 6L6 15L14 24', C.ink, 5)),
  arrowRight: fixed(30, 30, line('M6 15H23M16 6L24 15L16 24', C.ink, 5)),
  arrowDown: fixed(30, 30, line('M6 11L15 20L24 11', C.ink, 5)),
  pointer: fixed(48, 56, path('M24 56L4 28H14V2H34V28H44Z', C.sunDark) + path('M24 50L9 29H17V4H31V29H39Z', C.sun)),
  plus: fixed(26, 26, oval(13, 13, 13, 13, C.leaf) + line('M13 7V19M7 13H19', '#fff', 3.6)),
  minus: fixed(26, 26, oval(13, 13, 13, 13, C.tomato) + line('M7 13H19', '#fff', 3.6)),
  stripes: fixed(128, 128, rect(0, 0, 128, 128, '#ffe9bd') + path('M0 128L64 0H128L64 128Z', '#fff3d6')),
  topBar: sliced(16, 66, rect(0, 0, 16, 62, C.plate) + rect(0, 54, 16, 3, '#fff') + rect(0, 60, 16, 4, C.plateDark), [2, 8, 2, 14]),
  ...Object.fromEntries(
    kinds.flatMap((kind) => [
      [`button-${kind}`, sliced(48, 46, ui.button(48, 46, kind), [20, 18, 20, 20], [1, 1, 1, 5])],
      [`button-${kind}-down`, sliced(48, 46, ui.button(48, 46, kind, true), [20, 18, 20, 20], [1, 1, 1, 5])],
      ...[48, 60, 76, 104].flatMap((size) => [
        [`round${size}-${kind}`, fixed(size, size, ui.button(size, size, kind, false, size / 2), [1, 1, 1, 5])],
        [`round${size}-${kind}-down`, fixed(size, size, ui.button(size, size, kind, true, size / 2), [1, 1, 1, 5])],
      ]),
    ]),
  ),
};

/**
 * The size is fixed and made for three characters such as `12+`; a longer text doesn't widen the
 * sign.
 */
function ageSign(years: string): Drawing {
  return fixed(60, 44, rect(0, 0, 60, 44, C.plate, 8) + text(30, 33, years, 30, '#fff'));
}

/**
 * The sign fills a picture of 34 by 42, and the tip of its tail at y 41 just fits. Size and tail
 * must be changed together with the three entries that use them.
 */
function callSign(color: string): string {
  // The order matters: the white box covers the upper part of the tail, from y 28 to 32, so that
  // box and tail look like one shape. The coloured face comes last and leaves a white border of 3.
  return (
    rect(0, 3, 34, 32, C.shade, 11, 'opacity=".25"') +
    path('M10 28L17 41L24 28Z', '#fff') +
    rect(0, 0, 34, 32, '#fff', 11) +
    rect(3, 3, 28, 26, color, 8)
  );
}

/** Draws the print of a stamp in red ink, slightly turned as if a person had put it there. */
function stamp(): string {
  // Ten corners, 36 degrees apart, alternate between five tips at radius 14 and five notches at
  // radius 6.5.
  const star = Array.from({ length: 10 }, (_, i) => {
    const [far, turn] = [i % 2 ? 6.5 : 14, (Math.PI * i) / 5];
    // Sine for x and minus cosine for y start the star at the top, since y grows downwards in SVG.
    // Corner 0 lies at 28 14, and corner 5, a notch, at 28 34.5.
    return `${28 + far * Math.sin(turn)} ${28 - far * Math.cos(turn)}`;
  });
  // The outer ring covers the radii 22 to 26 and stays inside the picture, whose half width is 28.
  // The inner one ends at 19.8, which leaves a gap between them.
  const ring = (radius: number, width: number) => `<circle cx="28" cy="28" r="${radius}" fill="none" stroke="${C.tomato}" stroke-width="${width}"/>`;
  // The turn is about the centre 28 28, so the rings stay where they are and only the star shows
  // the tilt.
  return `<g transform="rotate(-14 28 28)" opacity=".85">${ring(24, 4)}${ring(19, 1.6)}${path(`M${star.join('L')}Z`, C.tomato)}</g>`;
}

function rays(): string {
  // A ray has its point in the centre and is 20 wide at the upper edge, about 14 degrees. With one
  // ray every 30 degrees, the gaps are slightly wider than the rays, and the half transparent
  // colours don't overlap.
  const wedge = (turn: number) => `<path d="M80 80L70 0H90Z" transform="rotate(${turn} 80 80)" fill="${C.sun}" opacity=".45"/>`;
  // Twelve steps of 30 degrees make a full circle. The last ray stands at 330, so none is drawn
  // twice.
  return Array.from({ length: 12 }, (_, i) => wedge(i * 30)).join('');
}
