/*
 * Draws the firework tubes, their rack, and a cloud in three moods. The three clouds share a size
 * and a body, and differ in face and cheeks, so one can replace another without a jump. Colours
 * are derived from a few base tones by dark and light.
 */
import { dark, g, light, line, many, oval, path, rect } from '../gen/svg';
import { C } from '../gen/tokens';
import { drawn } from '../picture';

const smoke = '#d9d0f2';
const ink = '#4a3f78';
const [WIDE, HIGH] = [300, 190];

/**
 * A negative grow shrinks the puffs. With -9, a radius of 46 becomes 37 across and 38.8 in height,
 * because the height takes 0.8 of the change.
 */
const puffs = (color: string, grow = 0): string =>
  [
    [62, 118, 46],
    [118, 78, 56],
    [190, 74, 60],
    [242, 116, 46],
    [150, 128, 62],
    [100, 132, 46],
    [204, 134, 48],
  ]
    .map(([x, y, r]) => oval(x!, y!, r! + grow, r! + grow * 0.8, color))
    .join('');
/**
 * Three layers, whose order matters: a dark one 5 lower as the shaded underside, the cloud, and a
 * smaller light one. The nested groups shift the light one by 14, 4 and scale it by 0.86, which
 * moves the middle of the big puff from 150, 128 to about 143, 114. The underside reaches 195,
 * hence the extra 6 below the clouds.
 */
const body = g(0, 5, puffs(dark(smoke, 0.22))) + puffs(smoke) + g(-6, -10, g(20, 14, puffs(light(smoke, 0.55), -9), 0, 0.86));
/**
 * The two centres lie evenly around x 151, the middle of the face. The size rises from 13 to 19 to
 * 22 towards the sneeze.
 */
const cheeks = (size: number): string =>
  oval(96, 122, size, size * 0.7, '#ff9fbd', 'opacity=".75"') + oval(206, 122, size, size * 0.7, '#ff9fbd', 'opacity=".75"');

const wood = '#a9764a';
/**
 * The dark shape is 6 wider and 3 longer than the coloured one and shows as shade at the right and
 * below. The two ovals of the mouth come last, over the upper end.
 */
const tube = (color: string): string =>
  rect(0, 12, 64, 150, dark(color, 0.26), 9) +
  rect(0, 12, 58, 147, color, 9) +
  rect(7, 20, 7, 130, light(color, 0.4), 3.5) +
  rect(0, 50, 62, 12, '#ffc53a') +
  rect(0, 126, 62, 12, '#ffc53a') +
  oval(31, 13, 31, 10, dark(color, 0.45)) +
  oval(31, 13, 24, 6.5, '#2a1f3f');

/** Things on the square with the fireworks, and the cloud above it: `game/fireworks/<name>`. */
export default {
  // The cloud of smoke above the fireworks. Here it sleeps
  cloud: drawn(
    WIDE,
    HIGH,
    body + cheeks(13) + line('M108 104q11 9 22 0M172 104q11 9 22 0', ink, 5) + line('M144 126q7 5 14 0', ink, 4),
    [0, 0, 0, 6],
  ),
  // The cloud just before it sneezes
  cloudTickled: drawn(
    WIDE,
    HIGH,
    body +
      cheeks(19) +
      line('M106 96l20 9l-20 8M196 96l-20 9l20 8', ink, 5) +
      path('M136 124q15-9 30 0q-2 13-15 13t-15-13Z', ink) +
      oval(151, 133, 7, 3.5, '#ff8fa8'),
    [0, 0, 0, 6],
  ),
  // The cloud while it sneezes
  cloudSneezes: drawn(
    WIDE,
    HIGH,
    body +
      cheeks(22) +
      line('M104 106q12-13 24 0M174 106q12-13 24 0', ink, 5.5) +
      oval(151, 138, 25, 21, ink) +
      oval(151, 149, 15, 8, '#ff8fa8') +
      line('M92 160l-16 16M151 170v16M210 160l16 16', '#fff6d8', 6),
    [0, 0, 0, 6],
  ),
  tubeRed: drawn(64, 164, tube('#d9402f')),
  tubeBlue: drawn(64, 164, tube('#2f74c0')),
  // The front of the rack, which hides the lower ends of the tubes
  rack: drawn(
    560,
    74,
    rect(0, 8, 560, 62, dark(wood, 0.3), 12) +
      rect(0, 4, 560, 60, wood, 12) +
      rect(10, 11, 540, 5, light(wood, 0.4), 2.5) +
      line('M40 38h150M250 46h210', dark(wood, 0.16), 4) +
      many(6, (i) => oval(48 + i * 93, 34, 15, 15, dark(wood, 0.2)) + oval(47 + i * 93, 33, 12.5, 12.5, C.sun)),
    [0, 0, 0, 4],
  ),
};
