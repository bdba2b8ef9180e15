/*
 * Draws the things that people hold or wear as SVG strings, built once when the module loads. The
 * hand is at the origin and negative y is up, so a tool reaches upward from the grip. Small
 * functions draw the things that come in several states, such as open and shut scissors or two
 * phases of a sparkler; a motion makes them move by showing such pictures in turn. Pieces joined
 * later lie on top, so the order within an entry matters.
 */
import { dark, g, light, line, oval, path, rect } from '../gen/svg';

const wood = '#c98d52';
const steel = '#b8c2d6';
/**
 * `from` is the lower end and `to` the upper one: `shaft(40, -66)` reaches 40 below the hand and
 * 66 above it.
 */
const shaft = (from: number, to: number, color = wood, width = 7) => line(`M0 ${from}V${to}`, color, width);

/** Draws the upper part of an umbrella, which lies over the head. */
const canopy = (color: string, pattern = ''): string =>
  g(
    0,
    -16,
    path('M-76-106C-66-168 66-168 76-106C63-117 45-117 38-106C27-117 11-117 0-106C-11-117-27-117-38-106C-45-117-63-117-76-106Z', color) +
      path('M-38-106C-32-148-10-155 0-156C10-155 32-148 38-106C27-117 11-117 0-106C-11-117-27-117-38-106Z', light(color, 0.22)) +
      pattern +
      line('M0-155V-163', '#8a5a3c', 5),
    0,
    1.22,
  );

/**
 * The mouth of the spout lies at about (59, 5). `pouredBy` starts its water at (58, 8), so the two
 * have to be moved together. The three pictures of the can share this drawing, so the can itself
 * stays still while the streams change.
 */
const can = g(
  0,
  0,
  path('M-2 2C-2-16 26-16 26 2', 'none', `stroke="#3f9a94" stroke-width="6"`) +
    rect(-6, 2, 38, 34, '#58b8a8', 6) +
    path('M30 24L56 4L60 8L34 34Z', '#3f9a94') +
    oval(59, 5, 6, 9, '#8fd0c4'),
);
/** Draws water that falls straight down, although the watering can is tilted. */
const pouredBy = (streams: string): string => g(58, 8, line(streams, '#7cc8f0', 3.4), -30);
/**
 * The nozzle ends at y -78. The nearest drop of `mist` lies at -85, just beyond it.
 */
const sprayer = shaft(10, -66, '#5b6c9c', 5) + rect(-6, -4, 12, 24, '#e8492f', 4) + path('M-7-66H7L11-78H-11Z', '#8fa6d0');
/**
 * Draws twelve drops in a widening cone above the nozzle. Nothing in it is random: the same `turn`
 * gives the same picture, so the pictures for 0 and 1 can be shown in turn without further
 * changes.
 */
const mist = (turn: number): string =>
  Array.from({ length: 12 }, (_, i) => {
    // Distance from the nozzle: from 5 to 54.5 for `turn` 0. With `turn` 1 each drop is 2 further
    // out, so the mist seems to stream when the two pictures alternate.
    const away = 5 + i * 4.5 + turn * 2;
    // Steps of 2.4 radians throw neighbouring drops to different sides. The bracket sets how far
    // they may go: 5 for the first drop and about 25 for the last, which makes the cone.
    const aside = Math.sin(i * 2.4 + turn) * (3 + away * 0.4);
    // Drops grow as they fly, from a radius of 2.85 to about 5.3.
    const size = 2.6 + away * 0.05;
    return oval(aside, -80 - away, size, size, '#c2e6f8', 'opacity=".85"');
  }).join('');
/**
 * Draws eight rays, 45 degrees apart, round a bright core at the tip of the stick. `turn` 0 and 1
 * are two phases of the same sparkler. The second is turned by 22 degrees, about half the gap
 * between two rays, so its rays appear where the first picture had gaps.
 */
const sparkler = (colors: readonly [string, string], turn: number): string =>
  line('M0 10V-40', '#8f8da6', 3.5) +
  Array.from({ length: 8 }, (_, i) => {
    // Long rays measure 20 and short ones 10. In phase 0 those with an even number are long, in
    // phase 1 those with an odd one. The colour depends on the number alone, so the long rays
    // change from the first colour to the second.
    const long = (i + turn) % 2 === 0;
    return `<path d="M0-8V${long ? -28 : -18}" transform="translate(0 -46) rotate(${i * 45 + turn * 22})" stroke="${colors[i % 2]}" stroke-width="4" stroke-linecap="round"/>`;
  }).join('') +
  oval(0, -46, 7, 7, '#fff6d8');

/** Draws a blade of a pair of scissors. `open`: degrees by which it is turned. */
const blade = (side: -1 | 1, open: number): string =>
  g(
    0,
    -18,
    path(`M${-2.5 * side} 2L${-4 * side}-34Q0-42 ${2 * side}-34L${3 * side} 2Z`, side < 0 ? steel : light(steel, 0.4)) +
      `<circle cx="${5 * side}" cy="15" r="6.5" fill="none" stroke="#e8492f" stroke-width="4.5"/>`,
    side * open,
  );
/**
 * Both blades turn about the same point, 18 above the hand, in opposite directions, so the angle
 * between them is twice `open`: 6 degrees for `scissors(3)` and 40 for `scissors(20)`. The right
 * blade is joined last and lies on top.
 */
const scissors = (open: number): string => g(0, 0, blade(-1, open) + blade(1, open), 0, 1.5);

/**
 * The band round the middle is joined last, because it hides the seam where the lid, ending at y
 * -18, meets the cup, starting at -16. The whole drawing is moved up by 30, so that the hand grips
 * the cup below that band and not the seam.
 */
const shaker = g(
  0,
  -30,
  path('M-25-16H25L18 46Q0 54-18 46Z', '#b4bfd6') +
    path('M-25-16H-10L-8 50Q-14 49-18 46Z', '#eef3fb') +
    path('M12-16H25L18 46Q14 49 10 49Z', '#8794b4') +
    path('M-25-18Q-24-46-11-48H11Q24-46 25-18Z', '#ccd5e6') +
    rect(-9, -60, 18, 14, '#98a4c2', 4) +
    rect(-28, -21, 56, 9, '#8794b4', 4),
);

/** Things that people hold. Each is drawn upright around the hand; the motion in which it is used turns it. */
export const handTools = {
  axe:
    shaft(40, -66) +
    path('M-4-68H22C34-62 36-46 30-36C20-42 8-44-4-44Z', steel) +
    path('M22-68C34-62 36-46 30-36L25-39C30-48 28-60 18-68Z', '#e8eef8'),
  hoe: shaft(60, -74) + path('M-4-78H12L40-58L36-52L8-66H-4Z', steel),
  shovel:
    shaft(52, -40) +
    line('M-9 52H9', dark(wood, 0.25), 7) +
    path('M-15-42H15V-62C15-78 6-84 0-90C-6-84-15-78-15-62Z', steel) +
    line('M0-48V-72', '#e8eef8', 3),
  pick: shaft(52, -62) + path('M-40-46C-26-70 26-70 40-46C24-58 8-58 0-58S-24-58-40-46Z', steel),
  broom: shaft(90, -34, '#d9a86c', 6) + path('M-9-34H9L20-82H-20Z', '#f2cc74') + line('M-9-38H9M-8-50L-12-78M0-48V-80M8-50L12-78', '#d99a3a', 3),
  hammer: shaft(26, -44) + rect(-24, -62, 48, 24, '#e8492f', 7) + rect(14, -62, 12, 24, '#b53321', 5),
  can,
  canPours: can + pouredBy('M-4 6C2 18 4 34 4 52M4 2C14 14 18 30 19 50M12 0C24 10 31 26 33 46'),
  canDrips: can + pouredBy('M-2 12C3 22 4 30 4 40M7 6C15 16 18 30 19 56M14 2C26 12 32 28 34 52'),
  sprayer,
  sprayerOn: sprayer + mist(0),
  sprayerOn2: sprayer + mist(1),
  net:
    shaft(48, -56, '#d9a86c', 5) +
    path('M-24-80C-24-30 24-30 24-80Z', '#dcecfb', 'opacity=".75"') +
    `<ellipse cx="0" cy="-80" rx="25" ry="12" fill="none" stroke="#4fae7a" stroke-width="5"/>`,
  rod: line('M0 22V-150', '#8a5a3c', 6) + line('M0-150V-230', '#c98d52', 3) + oval(5, -4, 8, 8, '#5b6c9c') + oval(5, -4, 3, 3, '#dcecfb'),
  leaflets:
    path('M-16-34H18V6H-16Z', '#ffe08a', 'transform="rotate(8)"') +
    rect(-17, -36, 34, 42, '#fffaf0', 2) +
    rect(-12, -31, 24, 12, '#ff8fa8', 2) +
    line('M-11-13H11M-11-5H5', '#d8b078', 3),
  phone: rect(-9, -30, 18, 34, '#35305a', 4) + rect(-6.5, -26, 13, 24, '#8fd4f5', 2),
  slingshot: line('M0 16V-10M0-10L-15-34M0-10L15-34', wood, 7) + line('M-15-34L0-24L15-34', '#e8492f', 3),
  spatula: shaft(20, -40, '#a86a3a', 6) + rect(-11, -68, 22, 30, steel, 5) + rect(-6, -62, 12, 4, '#eef3f9', 2),
  bowl: path('M-18-12H18C18 6 8 10 0 10S-18 6-18-12Z', '#f0563f') + oval(0, -12, 18, 5, '#ffe9bd') + line('M6-14L20-44M0-14L10-46', '#b98d58', 3),
  cup: path('M-9-22H9L7 6H-7Z', '#fff8e9') + rect(-8, -16, 16, 10, '#4fae7a', 1) + line('M2-22L6-36', '#e8492f', 3),
  plate:
    oval(0, -8, 40, 8, '#cfc8dc') +
    oval(0, -11, 40, 8, '#ffffff') +
    path('M-24-12C-20-32 20-32 24-12Z', '#ffb347') +
    oval(-6, -20, 7, 5, '#4fae7a') +
    oval(9, -18, 6, 5, '#e8492f'),
  bouquet:
    path('M-14-12L0 26L14-12Z', '#fff3dc') +
    [
      [-14, -22],
      [0, -32],
      [14, -22],
      [-6, -14],
      [8, -13],
    ]
      .map(([x, y], i) => oval(x!, y!, 10, 10, i % 2 ? '#ff5f7a' : '#ff8fa8') + oval(x!, y!, 4, 4, '#ffd0da'))
      .join('') +
    line('M-8 4H8', '#e8492f', 4),
  paddle: shaft(70, -60, '#d9a86c', 7) + path('M-13-56H13L16-118C8-126-8-126-16-118Z', '#c8423a') + line('M0-64V-112', '#ffe08a', 4),
  // For an auction: the paddle with which a bidder raises the price, and the hammer that ends the sale
  bidPaddle:
    shaft(18, -76, '#b98d58', 7) +
    g(
      0,
      -100,
      oval(0, 3, 29, 29, '#b53321') +
        oval(0, 0, 29, 29, '#e8492f') +
        oval(0, 0, 23, 23, '#fff0dc') +
        path('M0-16L5-5L16-4L7 4L10 15L0 9L-10 15L-7 4L-16-4L-5-5Z', '#ffb03a'),
    ),
  gavel:
    shaft(16, -38, '#c98d5c', 9) + rect(-26, -60, 52, 27, '#a8553f', 7) + rect(-26, -60, 9, 27, '#ffc53a', 3) + rect(17, -60, 9, 27, '#ffc53a', 3),
  gong: oval(0, -34, 28, 28, '#d99a1e') + oval(0, -34, 21, 21, '#ffc53a') + oval(0, -34, 7, 7, '#ffe08a') + line('M-10-60L0-4L10-60', '#e8492f', 3),
  spade: shaft(26, -12, '#4a86d0', 7) + path('M-10-12H10L8-38C4-44-4-44-8-38Z', '#8fc0f0'),
  bag: path('M-20-2C-24-16 24-16 20-2L24 40H-24Z', '#e8c890') + line('M-16-2C-16-14 16-14 16-2', '#b98d58', 5) + oval(0, 20, 10, 10, '#6fbf4f'),
  umbrella: line('M0 12V-142', '#8a5a3c', 5),
  // The upper part of an umbrella lies in front of the head, its stick behind it
  canopy: canopy('#8d65c5'),
  canopyTinger: canopy('#58b868', oval(-46, -120, 5, 5, '#fff3dc') + oval(0, -128, 6, 6, '#fff3dc') + oval(46, -120, 5, 5, '#fff3dc')),
  canopyRain: canopy('#38a8a0', line('M-52-122l-4 9M-18-134l-4 9M16-134l-4 9M50-122l-4 9', '#e8dcf8', 3.5)),
  sparkler: sparkler(['#ffe066', '#ff9f3d'], 0),
  sparkler2: sparkler(['#ffe066', '#ff9f3d'], 1),
  sparklerBlue: sparkler(['#a8e4ff', '#b48cff'], 0),
  sparklerBlue2: sparkler(['#a8e4ff', '#b48cff'], 1),
  rag: path('M-20-8C-10-16 10-14 20-6L16 12C4 6-8 8-18 12Z', '#7cc0e8') + line('M-12-4L10-2', '#b5e0f5', 3),
  bundle: oval(4, -30, 30, 26, '#b98d58') + path('M-12-50L4-36L20-52L12-60L4-50L-6-58Z', '#d9a86c'),
  baton: shaft(24, -44, '#33304a', 8) + rect(-5, -2, 10, 14, '#5b6c9c', 3),
  stethoscope:
    line('M-8-30C-14-8-4 4 4 8', '#5b6c9c', 4) +
    oval(8, 12, 7, 7, '#b8c2d6') +
    rect(-18, -8, 22, 18, '#ffffff', 4) +
    rect(-9, -5, 4, 12, '#e8492f') +
    rect(-13, -1, 12, 4, '#e8492f'),
  mic: shaft(16, -14, '#4a4a68', 8) + oval(0, -24, 12, 12, '#9aa0b8') + line('M-8-20H8', '#6b7090', 3),
  shaker,
  // A wheelbarrow. Its tray is as high as the hands that push it, because carried things are drawn at the hands and have to lie in the tray
  barrow:
    line('M-46 12L-8 6', wood, 7) +
    line('M-2 34L-14 96M52 34L46 84', '#5b6c9c', 7) +
    path('M-26-6H84L68 42H-8Z', '#58b8a8') +
    path('M-26-6H84L81 4H-23Z', light('#58b8a8', 0.35)) +
    oval(50, 86, 23, 23, '#4a4a68') +
    oval(50, 86, 11, 11, steel),
  // A basket worn on the back. Its origin lies between the shoulders
  pannier:
    path('M-84-12H-14L-24 84Q-50 92-74 84Z', '#d9a86c') +
    line('M-80 12H-17M-78 34H-19M-76 56H-21', '#a8753f', 4) +
    line('M-66-8L-60 86M-49-8V88M-32-8L-38 86', '#b98550', 4) +
    path('M-90-18H-8V-4H-90Z', '#c98d52'),
  straps: line('M-18-6Q-2 20-14 58M16-6Q24 22 12 56', '#8a5a3c', 6),
  scissors: scissors(3),
  scissorsOpen: scissors(20),
  rope: line('M0 0C50 10 104 60 156 100', '#c98d52', 5),
} satisfies Record<string, string>;
/**
 * Motions name their tools with this type, so a misspelt or removed tool fails when types are
 * checked instead of leaving a hand empty.
 */
export type HandTool = keyof typeof handTools;
