/*
 * Draws the parts from which a driving scene is put together: cars seen from above, the dashboard
 * with its controls, things that lie or sit on it, and the yard with its painted words. Parts that
 * move or change are drawings of their own, such as the steering wheel, the gear knob, the lamps
 * and the dog's head. Small helpers build the variants, so that two states of one control have the
 * same size and can replace each other in place. The default export merges all groups into one
 * flat object, where a name used in two groups would silently keep the later drawing.
 */
import { fence } from '../gen/city';
import { outlineText } from '../gen/outline';
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import * as ui from '../gen/ui';
import { centred, type Drawing, drawn } from '../picture';
import { body, brakeLights, hull, reversingLights, roofSign, signal, wheel } from '../vehicles/carAbove';

/**
 * The y value is the baseline of the text, so labels meant to look centred pass a y somewhat below
 * the middle, such as 6 for size 17.
 */
const words = (x: number, y: number, says: string, size: number, color: string): string => outlineText(text(x, y, says, size, color));

// ——— cars that drive upward

const upward = (svg: string): Drawing => centred(72, 144, g(0, 0, svg, -90));
const WHITE = '#fffaf0';
const sign = (says: string, color: string, ink: string): Drawing => centred(44, 44, roofSign(words(0, 6, says, 17, ink), color));
/**
 * Each key ends up in the name of a drawing: Yellow becomes bodyYellow. Renaming a key therefore
 * renames the picture for whoever asks for it.
 */
const colours = {
  Yellow: '#ffc53a',
  Green: '#4fae7a',
  Pink: '#f48fb1',
  Blue: '#63b8e0',
  Sand: '#f2cc74',
  Red: '#e8604a',
  Teal: '#38b0c8',
  Violet: '#8f7ad0',
};
/** The sign of the taxi company: a raindrop. */
const drop = path('M0-13C8-2 11 3 11 8A11 11 0 0 1-11 8C-11 3-8-2 0-13Z', '#ffffff');

/**
 * Hull, wheel, bodies and lights all go through the same quarter turn into a frame of 72 × 144.
 * The car parts that are drawn around a common middle keep their places when these frames are laid
 * on top of each other. The roof signs are not turned, so their words stay readable.
 */
const cars = {
  hull: upward(hull),
  wheel: upward(wheel),
  bodySchool: upward(body(WHITE)),
  signSchool: sign('学员', '#ffc53a', '#5c3510'),
  signExam: sign('考试', C.tomato, '#ffffff'),
  signDiDi: centred(44, 44, oval(0, 2, 19, 19, '#146a80') + oval(0, 0, 18, 18, '#1f8fa8') + drop),
  ...Object.fromEntries(Object.entries(colours).map(([name, color]) => [`body${name}`, upward(body(color))])),
  brakeLights: upward(brakeLights),
  reversingLights: upward(reversingLights),
  signalLeft: upward(signal(-1)),
  signalRight: upward(signal(1)),
};

// ——— the dashboard

const DASH = '#4a86b8';
const SLEEVE = C.tomato;
const SKIN = '#ffd2a6';
/**
 * Outline of the dashboard. Its two pictures lie at the left and right edge of the screen; between them it is low, so that the road stays visible.
 */
const edge = (top: string): string => line(top, light(DASH, 0.42), 7);
/**
 * Runs from x = -400 to 340, which makes the 740 of the left picture. It ends at y = 176, the
 * height at which the right outline begins.
 */
const leftTop = 'M-400 112C-200 112-20 84 70 100C170 118 190 134 232 158C262 172 300 176 340 176';
/**
 * Runs from x = 0 to 760. The first point has to stay at y = 176, or the dashboard gets a step
 * where its pieces meet.
 */
const rightTop = 'M0 176C20 176 34 166 52 142C92 92 240 84 342 108C460 118 600 118 760 118';
/**
 * Closes the outline by going down to 300, back to x and up again. So top must start at x and end
 * at x + width, otherwise the side would slant or the band at 226 would not fit. The faint copy
 * comes first and lies 7 higher, which leaves a soft shadow along the edge.
 */
const dash = (top: string, x: number, width: number): string =>
  path(`${top}V300H${x}Z`, C.shade, 'opacity=".28" transform="translate(0 -7)"') +
  path(`${top}V300H${x}Z`, DASH) +
  edge(top) +
  rect(x, 226, width, 80, dark(DASH, 0.2));

/**
 * The wider dark ring under the narrower one leaves a rim of 3 on both sides. The ring reaches 79
 * + 9.5 = 88.5 from the middle and so fits the frame of 184, also when the wheel is turned.
 */
const spokes =
  `<circle r="79" fill="none" stroke="#33294a" stroke-width="19"/><circle r="79" fill="none" stroke="#574a74" stroke-width="13"/>` +
  `<path d="M-62-49A79 79 0 0 1 0-79" fill="none" stroke="#8d7fb0" stroke-width="4" stroke-linecap="round"/>` +
  path('M-74-9H74V9L26 15L10 74H-10L-26 15L-74 9Z', '#574a74') +
  oval(0, 0, 27, 27, '#33294a') +
  oval(0, -2, 25, 25, C.sun) +
  words(0, 8, '永', 27, '#5c3510');
/**
 * The hand is at the origin and the sleeve hangs down from it. The panel moves the hand to (24,
 * 22), so the sleeve ends at 252, just past the lower edge of 250, and shows no cuff there.
 */
const arm =
  line('M0 14C0 60 0 110 0 230', dark(SLEEVE, 0.24), 38) +
  line('M0 14C0 60 0 110 0 230', SLEEVE, 32) +
  line('M-9 24V230', light(SLEEVE, 0.25), 4, 'opacity=".7"') +
  oval(0, 0, 18, 17, dark(SKIN, 0.14)) +
  oval(0, -1.5, 17, 15.5, SKIN) +
  line('M-8-9Q-1-13 6-10M-10-2Q-2-6 7-3', dark(SKIN, 0.2), 2.4);

/**
 * color tints the lamp just while it is on; an unlit lamp has a paper face. The art brings its own
 * colour and must suit the state: white on a lit lamp, darker on an unlit one.
 */
const lamp = (on: boolean, art: string, color: string): Drawing =>
  centred(
    62,
    66,
    oval(0, 5, 27, 27, C.shade, 'opacity=".35"') +
      oval(0, 4, 27, 27, on ? dark(color, 0.35) : C.edge) +
      oval(0, 0, 27, 27, on ? color : C.paper) +
      oval(0, 0, 24.5, 24.5, 'none', 'stroke="#fff" stroke-width="2" opacity=".75"') +
      art,
  );
/**
 * Multiplying each x by dir mirrors the arrow: the tip is at 14 for 1 and at -14 for -1. In the
 * path, the minus of -12 also separates it from the number before.
 */
const arrow = (dir: 1 | -1, color: string): string => path(`M${14 * dir} 0L${dir}-12V-5H${-12 * dir}V5H${dir}V12Z`, color);
const belt = (color: string): string => oval(0, -9, 6, 6, color) + path('M-12 14C-12 1-6-1 0-1S12 1 12 14Z', color) + line('M-9 12L8-1', '#fff', 4);

/**
 * A pressed pedal moves its label and its three grip bars down by 5, while the frame keeps its
 * size. Positions are shares of the height, so both pedals use the same code: the first bar of the
 * brake lies at 104 × 0.52 = 54, that of the gas pedal at 130 × 0.52 = 67.6.
 */
const pedal = (width: number, height: number, says: string, kind: 'danger' | 'main', down: boolean): Drawing =>
  drawn(
    width,
    height,
    ui.button(width, height, kind, down, 18) +
      [0, 1, 2]
        .map((i) => rect(width * 0.24, height * 0.52 + i * 12 + (down ? 5 : 0), width * 0.52, 5, ui.buttonText(kind), 2.5, 'opacity=".28"'))
        .join('') +
      words(width / 2, height * 0.36 + (down ? 5 : 0), says, 22, ui.buttonText(kind)),
    [2, 2, 2, 8],
  );

/**
 * The middle piece shows the dashboard from y = 176 down: its height is 300 - 176 = 124, and its
 * dark band starts at 226 - 176 = 50. A change to these heights in dash has to be repeated here.
 * The left outline starts at -400 and is moved by 400 to begin at 0.
 */
const panel = {
  dashLeft: drawn(740, 300, g(400, 0, dash(leftTop, -400, 740))),
  dashMiddle: drawn(64, 124, rect(0, 0, 64, 124, DASH) + rect(0, 0, 64, 7, light(DASH, 0.42)) + rect(0, 50, 64, 74, dark(DASH, 0.2))),
  dashRight: drawn(760, 300, dash(rightTop, 0, 760)),
  steeringWheel: centred(184, 184, spokes),
  arm: drawn(48, 250, g(24, 22, arm)),
  beltOff: lamp(false, belt(C.ink2), C.leaf),
  beltOn: lamp(true, belt('#fff'), C.leaf),
  leftOff: lamp(false, arrow(-1, C.leaf), '#ff9f1f'),
  leftOn: lamp(true, arrow(-1, '#fff'), '#ff9f1f'),
  rightOff: lamp(false, arrow(1, C.leaf), '#ff9f1f'),
  rightOn: lamp(true, arrow(1, '#fff'), '#ff9f1f'),
  speed: drawn(108, 66, rect(0, 0, 108, 66, '#33294a', 17) + rect(5, 5, 98, 56, '#2a2342', 13)),
  gears: drawn(66, 146, rect(0, 0, 66, 146, '#33294a', 18) + rect(4, 4, 58, 138, dark(DASH, 0.3), 15) + rect(20, 20, 10, 106, '#33294a', 5)),
  gearKnob: centred(36, 36, oval(0, 3, 16, 14, dark(C.sun, 0.4)) + oval(0, -1, 16, 14, C.sun) + oval(-3, -6, 7, 4, '#fff', 'opacity=".7"')),
  brake: pedal(96, 104, '刹车', 'danger', false),
  brakeDown: pedal(96, 104, '刹车', 'danger', true),
  gas: pedal(102, 130, '油门', 'main', false),
  gasDown: pedal(102, 130, '油门', 'main', true),
};

// ——— things on the dashboard

const note = g(
  52,
  28,
  rect(-45, -20, 94, 44, C.shade, 3, 'opacity=".3"') + rect(-47, -23, 94, 44, '#ffe9a0', 3) + words(0, 5, '左脚没事做', 16, '#7a5a2a'),
  -5,
);
/**
 * The tea is slightly narrower than the glass, 36 against 38 at the top and 30 against 32 at the
 * bottom, so it fits inside when both stand on the same base. Glass and tea are separate, as are
 * the dog's head and body, so that one can move without the other.
 */
const passenger = {
  /** A dot of the line that shows where the wheels will go. */
  dot: centred(12, 12, oval(0, 0, 5, 5, '#fff')),
  note: drawn(104, 56, note),
  teaGlass: centred(
    48,
    70,
    g(
      0,
      30,
      path('M-19-54H19L16-3C16 2-16 2-16-3Z', '#e4f4f6', 'opacity=".4"') +
        line('M-13-48L-11-8', '#fff', 3, 'opacity=".8"') +
        rect(-21, -60, 42, 8, '#5b6c9c', 4),
    ),
  ),
  tea: drawn(
    36,
    40,
    path('M0 0H36L33 36C33 40 3 40 3 36Z', '#c98a35') + rect(0, 0, 36, 4, '#eab860') + line('M12 22l7-4M21 28l6 3M9 13l5 3', '#5f8f3a', 3.2),
  ),
  teaDrop: centred(10, 12, path('M0-6C4-1 5 1 5 3C5 6 2 6 0 6S-5 6-5 3C-5 1-4-1 0-6Z', '#eab860')),
  dogBody: centred(
    60,
    52,
    g(
      0,
      24,
      oval(2, 0, 26, 6, C.shade, 'opacity=".35"') +
        oval(0, -14, 22, 14, '#d99a58') +
        oval(0, -10, 13, 9, '#fff0dc') +
        line('M0-26V-34', '#8a98b8', 5),
    ),
  ),
  dogHead: centred(
    56,
    44,
    oval(0, 0, 20, 17, '#e0a868') +
      oval(-19, 3, 6.5, 12, '#b87a40', 'transform="rotate(14 -19 3)"') +
      oval(19, 3, 6.5, 12, '#b87a40', 'transform="rotate(-14 19 3)"') +
      oval(0, 6, 10, 7.5, '#fff0dc') +
      oval(0, 2, 4, 3, '#43261f') +
      oval(-8, -4, 2.4, 3, '#43261f') +
      oval(8, -4, 2.4, 3, '#43261f') +
      line('M-4 8q4 4 8 0', '#43261f', 2),
  ),
};

// ——— the yard

const around = {
  cone: centred(
    40,
    44,
    g(
      0,
      20,
      oval(3, 1, 15, 6, C.shade, 'opacity=".22"') +
        rect(-13, -5, 26, 7, dark('#ff7a2e', 0.25), 3) +
        path('M-9-4L-2-32H3L10-4Z', '#ff7a2e') +
        path('M-6.500-14L-4.500-21H5L7-14Z', '#fff6e4'),
    ),
  ),
  cat: centred(
    64,
    52,
    g(
      0,
      12,
      oval(2, 5, 25, 8, C.shade, 'opacity=".24"') +
        oval(2, -3, 22, 12, dark('#ff9f4a', 0.14)) +
        oval(2, -4.5, 21.5, 11, '#ff9f4a') +
        line('M18 2C30 4 26 10 4 7', '#ff9f4a', 6) +
        line('M2-14.500v6M8-14.500v6M14-12v5', '#e07a24', 2.6) +
        path('M-24-12l1-11l9 6ZM-11-17l8-6l2 10Z', '#ff9f4a') +
        oval(-13, -8, 12, 10.5, '#ffb25e') +
        oval(-13, -4.5, 5.5, 3.8, '#fff0dc') +
        line('M-20-9q2.500 2.500 5 0M-11-9q2.500 2.500 5 0', '#5a3326', 1.7) +
        oval(-13, -6.5, 1.5, 1.1, '#ff7a8a'),
    ),
  ),
  limit: centred(76, 110, `<g opacity=".8">${words(0, 20, '30', 56, '#fff4dc')}</g>`),
  fence: centred(420, 70, g(-210, 34, outlineText(fence(420, '永兴驾校')))),
  fencePlain: centred(300, 70, g(-150, 34, outlineText(fence(300, '')))),
  arrow: centred(60, 120, path('M-7 56V-14H-24L0-54L24-14H7V56Z', '#fff4dc', 'opacity=".5"')),
};

/** Names of the exercises, painted on the ground of the driving school. */
const painted = Object.fromEntries(
  Object.entries({ Start: '起点', Corner: '直角转弯', Kerb: '侧方停车', Bay: '倒车入库', Bends: '曲线行驶', End: '终点' }).map(([name, says]) => [
    `word${name}`,
    centred(132, 40, `<g opacity=".75">${words(0, 10, says, 28, '#fff4dc')}</g>`),
  ]),
);

/** Cars and the driver's panel, for all features with driving. */
export default { ...cars, ...panel, ...passenger, ...around, ...painted } satisfies Record<string, Drawing>;
