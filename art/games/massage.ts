/*
 * Draws a massage parlour in separate layers: the room, a customer on a bed, the staff, their
 * hands, a cat, a gauge and the things for cupping. Figures from `cast` pass through `stands`,
 * which scales them and can mirror them. Hands are pictures of their own, because they lie over
 * the customer's back while the masseur stands behind the bed. The cat and the staff come in
 * variants that differ in the head or face but share size and pose.
 */
import { beasts, drawBeast } from '../animals/beasts';
import { type Face, type Pose, person } from '../gen/person';
import { dark, g, light, line, oval, path, rect, text } from '../gen/svg';
import { C } from '../gen/tokens';
import { cast } from '../people/cast';
import { type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

// ——— the room, around the middle of the screen
const [WIDTH, HEIGHT, FLOOR] = [1640, 672, 380] as const;
/**
 * Three panels, 88 apart and 84 wide, so a screen takes up 260. The middle one shows a plant and
 * the outer ones a disc, yellow on the left and pink on the right. They end at 376, just above the
 * floor line at 380.
 */
const screen = (x: number): string =>
  [0, 1, 2]
    .map((i) =>
      g(
        x + i * 88,
        108,
        rect(0, 0, 84, 268, '#8f5f45', 5) +
          rect(7, 7, 70, 254, '#fff6e2', 3) +
          line('M7 90H77M7 176H77', '#d8b48a', 3) +
          (i === 1
            ? path('M20 230C30 180 26 130 44 96C50 130 60 190 64 230Z', '#c8dfb4') + line('M42 236V104', '#9cc08a', 3)
            : oval(42, 50, 16, 16, i ? '#ffd0c0' : '#f8e0a8')),
      ),
    )
    .join('');
/**
 * Floorboards are 35 high but 38 apart, so the brown beneath shows as a joint of 3. Eight are
 * needed: the last starts at 646 and runs past the lower edge at 672.
 */
const room = drawn(
  WIDTH,
  HEIGHT,
  rect(0, 0, WIDTH, FLOOR, '#f8dfc2') +
    rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, '#b98562') +
    Array.from({ length: 8 }, (_, i) => rect(0, FLOOR + i * 38, WIDTH, 35, i % 2 ? '#c2906c' : '#bb8965')).join('') +
    rect(0, FLOOR - 10, WIDTH, 12, '#8f5f45') +
    screen(60) +
    screen(344) +
    g(
      1012,
      362,
      rect(0, 0, 286, 12, '#a8683a', 4) +
        rect(0, 9, 286, 5, '#7a4a2e', 2) +
        rect(136, -46, 48, 44, '#e8c890', 6) +
        rect(134, -52, 52, 10, '#c8603a', 4) +
        text(160, -16, '艾草', 16, '#5a7a3a') +
        thing('lotion-bottle', 34, -22, 46) +
        thing('teapot', 94, -20, 46) +
        thing('potted-plant', 232, -24, 50),
    ),
);
const lantern = drawn(
  92,
  200,
  g(
    46,
    90,
    line('M0-90V0', '#8f5f45', 4) +
      rect(-18, -4, 36, 9, '#7a3a2a', 4) +
      path('M-34 8Q-44 36-34 64H34Q44 36 34 8Z', '#e8603a') +
      path('M-14 8Q-20 36-14 64H4Q0 36 4 8Z', '#ff9a6a') +
      rect(-18, 62, 36, 8, '#7a3a2a', 4) +
      line('M-6 72v18M0 72v22M6 72v18', '#ffc53a', 3),
  ),
);

// ——— the bed, customers and hands
const sheet = '#7cc0a8';
const skin = '#ffd2a6';
/**
 * The parts use coordinates of a larger scene, and the outer shift brings them into the picture:
 * the mattress at 150, 396 lands at 10, 86. The order matters, as the towel has to cover the legs
 * and the arm has to lie on the pillow. Bed legs lean in turn to the right and left, so each pair
 * crosses.
 */
const bed = drawn(
  760,
  230,
  g(
    -140,
    -310,
    oval(520, 520, 370, 20, C.shade, 'opacity=".24"') +
      [200, 250, 780, 830].map((x, i) => line(`M${x} 440L${x + (i % 2 ? -34 : 34)} 520`, '#8f5f45', 15)).join('') +
      rect(150, 404, 740, 48, dark(sheet, 0.2), 20) +
      rect(150, 396, 740, 44, sheet, 20) +
      rect(176, 402, 690, 7, light(sheet, 0.5), 3.5) +
      oval(874, 386, 15, 17, skin) +
      oval(886, 372, 12, 15, dark(skin, 0.08)) +
      path('M306 402C300 346 338 312 396 314C470 318 520 342 580 346C620 348 660 372 664 402Z', skin) +
      path('M306 402C304 388 306 376 310 366C330 386 420 394 664 394V402Z', dark(skin, 0.1)) +
      line('M404 336Q486 346 566 366', dark(skin, 0.14), 4) +
      path('M560 402C556 362 588 334 640 332C706 330 760 352 864 358Q884 380 870 402Z', '#fffaf0') +
      path('M560 402C559 390 560 382 564 374C640 392 760 390 876 386Q876 396 870 402Z', '#eadbc6') +
      path('M560 402C556 362 588 334 640 332L646 342C600 346 572 366 574 402Z', '#a8dccb') +
      rect(200, 378, 196, 28, '#ffffff', 14) +
      line('M344 366C312 402 250 400 222 388', skin, 29),
  ),
);
/** Draws a person of the parlour from head to foot, standing at the lower edge of the picture. */
const stands = (who: string, face: Face, pose: Pose, scale: number, width: number, bLeft = false): Drawing => {
  // Takes `size` out of a copy, so the height follows from `scale` and not from the cast entry,
  // which stays unchanged.
  const { size: _, ...look } = cast[who]!;
  // A scale of 1.3 gives 408 and 0.84 gives 264. The feet stand 2 above the lower edge.
  const height = Math.round(314 * scale);
  return drawn(width, height, g(width / 2, height - 2, person(look, pose, face), 0, `${bLeft ? -scale : scale} ${scale}`));
};
/** The pose of masseurs, who bend over the bed. Their own arms are drawn apart, over the customer's back. */
const bent: Pose = { armF: [-20, 10], armB: [10, 0], torso: -4, head: 4 };
/**
 * The number in a key comes from the place in this list, so a new order would give the same key to
 * another person. The result is nine pictures, from `therapist1smile` to `therapist3wow`.
 */
const people = Object.fromEntries(
  (['Masseur', 'Massage', 'NPCTingEr'] as const).flatMap((who, i) =>
    (['smile', 'talk', 'wow'] as const).map((face) => [`therapist${i + 1}${face}`, stands(who, face, bent, 1.3, 260, true)] as const),
  ),
);
const owner = stands('Massage', 'smile', { armF: [46, 92], armB: [30, 96], hold: g(38, -60, thing('teacup-without-handle', 0, 0, 38)) }, 0.84, 130);

/** Draws an arm from the elbow to the fingers. The right arm is the left one mirrored, except for its `mark`. */
const arm = (tone: string, mark: string, bRight = false): Drawing =>
  drawn(
    96,
    124,
    g(
      48,
      92,
      g(
        0,
        0,
        line('M26-62L6-24', dark(tone, 0.16), 39) +
          line('M26-62L6-24', tone, 35) +
          oval(0, -4, 25, 19, tone) +
          [-15, -5, 5, 15].map((x, i) => line(`M${x} 2L${x * 1.25} ${16 - Math.abs(i - 1.5) * 3}`, tone, 10)).join('') +
          line('M-10 8v7M0 9v8M10 8v7', dark(tone, 0.2), 2),
        0,
        bRight ? '-1 1' : 1,
      ) + mark,
    ),
  );
/**
 * Marks are placed from the wrist end of the arm and must lie on the forearm, which runs from 26,
 * -62 to 6, -24. At y -48 its middle is near x 18.6, hence 18 here.
 */
const dragon = g(
  18,
  -48,
  line('M-9-14Q8-12 2-3T8 9Q-2 16-8 8', '#4a6a9a', 3.6) + oval(-10, -15, 4.5, 3.6, '#4a6a9a') + line('M2-9l6-3M6 2l6 0M-3-18l-2-5', '#4a6a9a', 2.4),
  18,
);
/**
 * Meant for a mirrored arm, so x is negative. `arm` adds the mark after mirroring, which keeps the
 * character readable.
 */
const mum = g(-17, -46, path('M0 17C-22 2-16-15-7-14Q-1-13 0-7Q1-13 7-14C16-15 22 2 0 17Z', '#d8607a') + text(0, 6, '妈', 14, '#fff'), -14);
const jade = (x: number, turn: number): string => g(x, -34, rect(-21, -5, 42, 9, '#6fc49a', 4.5) + rect(-15, -4, 16, 3, '#c8f0dc', 1.5), turn);
/**
 * Five petals, each pushed 6 out from the centre and turned by a further 72 degrees.
 */
const flower = (x: number): string =>
  [0, 72, 144, 216, 288].map((turn) => g(x, -44, oval(0, -6, 4.5, 6.5, '#ff9fb4'), turn)).join('') + oval(x, -44, 3.4, 3.4, C.sun);
const hands = {
  hand1: arm('#f0b384', dragon),
  hand1b: arm('#f0b384', mum, true),
  hand2: arm('#ffd9b8', jade(10, 28)),
  hand2b: arm('#ffd9b8', '', true),
  hand3: arm('#ffdcc0', flower(17)),
  hand3b: arm('#ffdcc0', '', true),
};

/** The cat of the parlour. It sleeps on the towel, and wakes up when the player presses too hard. */
const { headShut, head: headOpen } = drawBeast(beasts.cat!);
/**
 * Paws and stripes fall back to the fur colour when the beast names none. `color` has to come
 * first, because the defaults read `fur`.
 */
const { color: fur, other: paws = fur, spots: stripes = fur } = beasts.cat!;
/**
 * Only the head is passed in, so the body does not jump when the cat wakes. Tail and paws are
 * drawn after the head and lie in front of it.
 */
const curled = (head: string): Drawing =>
  drawn(
    130,
    84,
    g(
      62,
      78,
      oval(4, 0, 56, 6, C.shade, 'opacity=".2"') +
        oval(0, -24, 56, 24, dark(fur, 0.16)) +
        oval(0, -27, 55, 25, fur) +
        line('M-26-48q-4 10 0 18M-8-51q-4 10 0 18M10-51q-3 10 0 18', stripes, 5) +
        g(30, -18, head, 10, 0.82) +
        line('M-46-12C-30 2 4 2 24-4', fur, 12) +
        line('M12-1L24-4', paws, 11),
    ),
  );

// ——— the gauge

const gauge = drawn(
  460,
  30,
  `<clipPath id="bar">${rect(0, 0, 460, 30, '#000', 15)}</clipPath><g clip-path="url(#bar)">${rect(0, 0, 161, 30, '#8fc4ea')}${rect(161, 0, 138, 30, '#5cbf52')}${rect(299, 0, 161, 30, '#f07a5a')}${rect(0, 0, 460, 9, '#fff', 0, 'opacity=".25"')}</g>` +
    [45, 90, 135, 325, 370, 415].map((x) => line(`M${x} 9V21`, '#fff', 3, 'opacity=".6"')).join(''),
);
/**
 * The middle of the knob is at 30, 30. On the gauge, the green part runs from 161 to 299, which is
 * 35 to 65 percent of its width.
 */
const needle = drawn(60, 60, oval(30, 33, 25, 25, C.shade, 'opacity=".3"') + oval(30, 30, 25, 25, '#fff') + oval(30, 30, 21, 21, C.sun));
const drift = drawn(28, 20, line('M4 10h17m-7-6l7 6l-7 6', '#ffffff', 5));

// ——— cupping
const jar = drawn(
  56,
  62,
  oval(28, 54, 24, 6, C.shade, 'opacity=".25"') +
    path('M8 52Q2 22 14 12Q28 2 42 12Q54 22 48 52Q28 60 8 52Z', '#bfe6f2', 'opacity=".8"') +
    path('M14 46Q9 24 19 15Q15 30 20 48Z', '#fff', 'opacity=".8"') +
    rect(22, 1, 12, 9, '#c8703a', 4),
);
/**
 * Both ovals carry the same opacity and add up where they overlap. With 0.4 the rim covers 40
 * percent and the centre 1 - 0.6 * 0.6 = 64 percent.
 */
const ringMark = (color: string, opacity: number): Drawing =>
  drawn(54, 30, oval(27, 15, 25, 13, color, `opacity="${opacity}"`) + oval(27, 15, 17, 8, dark(color, 0.16), `opacity="${opacity}"`));

export default {
  room,
  lantern,
  bed,
  ...hands,
  ...people,
  owner,
  cat: curled(headShut),
  catAwake: curled(headOpen),
  gauge,
  needle,
  drift,
  jar,
  skin1: ringMark('#ff9a8a', 0.4),
  skin2: ringMark('#f07a6a', 0.7),
  skin3: ringMark('#7a3a5a', 0.75),
} satisfies Record<string, Drawing>;
