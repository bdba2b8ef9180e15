/*
 * Draws the pictures for a fishing scene: sky, two states of the sea, the boat, the tackle and the
 * fish. Backgrounds are only half a screen wide because the other half is their mirror image, so
 * their right-hand edge has to meet itself without a seam. Every fish comes from one function,
 * `fish`, which is steered by the entries of `kinds`; `swimmer` scales it and picks the mood, and
 * the export makes two pictures from each entry. Random details use generators with constant
 * seeds, so the number and order of calls decide what they look like.
 */
import { skyline } from '../gen/city';
import { dark, g, light, line, many, oval, path, rect, rng, text } from '../gen/svg';
import { type Drawing, drawn } from '../picture';
import { thing } from '../things/thing';

/** `WIDTH`: half the width of the widest screen; the other half is the same picture, mirrored. `AIR`, `SEA`: heights of the sky and of the water. */
const [WIDTH, AIR, SEA] = [720, 210, 400] as const;

/**
 * The gradient is defined in the same string that fills from it, so the picture carries its own
 * sky colours. The skyline stands 20 above the lower edge.
 */
const air = drawn(
  WIDTH,
  AIR,
  `<linearGradient id="air" x2="0" y2="1"><stop offset="0" stop-color="#8fd6f5"/><stop offset="1" stop-color="#fff2d4"/></linearGradient>` +
    rect(0, 0, WIDTH, AIR, 'url(#air)') +
    g(0, AIR - 20, skyline(WIDTH, 5, '#a8d4e4', '#e4f4f8', 74)),
);
/**
 * The two ovals overlap and each is slightly transparent, so the cloud is denser where they meet.
 */
const cloud = drawn(150, 60, oval(66, 38, 62, 14, '#fff', 'opacity=".85"') + oval(96, 26, 38, 17, '#fff', 'opacity=".85"'));

/** The sea under the boat while a light is switched on. */
const lit = drawn(
  WIDTH,
  SEA,
  `<linearGradient id="lit" x2="0" y2="1"><stop offset="0" stop-color="#b6ebf7"/><stop offset="1" stop-color="#6cc4e2"/></linearGradient>` +
    rect(0, 0, WIDTH, SEA, 'url(#lit)') +
    path(`M0 346Q180 318 360 344T${WIDTH} 336V${SEA}H0Z`, '#ecd094') +
    path(`M0 372Q180 352 360 374T${WIDTH} 366V${SEA}H0Z`, '#dcb878') +
    (() => {
      // Shared by bubbles and weeds. The 30 bubbles take four numbers each before the first weed
      // takes one, so changing the number of bubbles also moves the weeds.
      const r = rng(7);
      return (
        many(30, () => oval(r() * WIDTH, r() * 320, 3 + r() * 4, 3 + r() * 4, '#fff', 'opacity=".6"')) +
        many(13, (i) => {
          // One weed in every 55 units with up to 20 of scatter: the last, with `i` 12, stands
          // between 690 and 710 and so still inside the 720. Each rises 64 from its foot at 356.
          const x = 30 + i * 55 + r() * 20;
          return line(`M${x} 356q-8-18 2-34q8-14 0-30`, i % 2 ? '#4fae7a' : '#6fc08a', 6);
        })
      );
    })() +
    thing('home-bedside', 210, 338, 44) +
    thing('hermit-crab', 420, 356, 28) +
    thing('alarm-clock', 560, 346, 30, 16),
);
/** The sea under the boat in the dark. Fish are drawn apart from it. */
const night = drawn(
  WIDTH,
  SEA,
  `<linearGradient id="deep" x2="0" y2="1"><stop offset="0" stop-color="#2d76ac"/><stop offset=".35" stop-color="#1f4f86"/><stop offset="1" stop-color="#182f5e"/></linearGradient>` +
    rect(0, 0, WIDTH, SEA, 'url(#deep)') +
    [
      [40, 0.36],
      [88, 0.28],
      [140, 0.22],
      [198, 0.18],
      [258, 0.14],
      [318, 0.12],
    ]
      // In the middle of the screen, where the mirrored half begins, each wave has a crest or a trough, so that no seam shows
      .map(([y, o], k) => line(`M${-60 + (k % 2) * 40} ${y}${many(10, () => 'q20-13 40 0t40 0')}`, '#8fd4ee', 6, `opacity="${o}"`))
      .join(''),
);
/** The surface of the sea, in front of the boat. */
const surface = drawn(
  800,
  44,
  `<linearGradient id="swell" x2="0" y2="1"><stop offset=".72" stop-color="#4c9ccc"/><stop offset="1" stop-color="#4c9ccc" stop-opacity="0"/></linearGradient>` +
    path(`M0 20${many(10, () => 'q20-14 40 0t40 0')}V44H0Z`, 'url(#swell)'),
  [0, 2, 0, 0],
);

/**
 * Drawn around a point at 156, 124, so that the hull has x from -150 to 156 and the mast rises
 * into negative y. Planks, mast and buoy come after the hull because they lie on top of it.
 */
const hull = drawn(
  320,
  164,
  g(
    156,
    124,
    path('M-150-22C-120-8 120-8 156-30L124 34H-116Z', '#e8604a') +
      path('M60-14C100-18 130-22 156-30L124 34H60Z', dark('#e8604a', 0.16)) +
      path('M-150-22C-120-8 120-8 156-30L153-20C120 2-120 2-147-12Z', '#fff4dc') +
      text(-16, 18, '永兴一号', 21, '#fff4dc') +
      // The boat is built from wreckage of the flood
      rect(74, 2, 34, 18, '#b5743a', 2, 'transform="rotate(-8 90 10)"') +
      [78, 102].map((x) => oval(x, 10, 2, 2, '#5a3a20')).join('') +
      g(110, -20, rect(-4, -54, 7, 54, '#8a5a3c', 3) + thing('satellite-antenna', 0, -66, 40)) +
      thing('ring-buoy', -106, 8, 30),
  ),
);
/**
 * The same curve is stroked twice, 8 wide in dark and 4.5 wide in light, which leaves an outline
 * of 1.75 on either side. A change of shape has to be made in both.
 */
const hook = drawn(34, 38, g(20, 12, line('M0-8V6Q0 20-12 18Q-20 16-18 6', '#5b6c9c', 8) + line('M0-8V6Q0 20-12 18Q-20 16-18 6', '#eef3fb', 4.5)));
/**
 * Three lower half-circles that hang from y 8 around x 160. The smaller the arc, the stronger:
 * radius 150 has opacity 0.3, 104 has 0.46 and 60 has 0.62.
 */
const ring = drawn(
  320,
  170,
  [150, 104, 60]
    .map((r, i) => `<path d="M${160 - r} 8A${r} ${r} 0 0 0 ${160 + r} 8" fill="none" stroke="#bfeaf8" stroke-width="5" opacity="${0.3 + i * 0.16}"/>`)
    .join(''),
);
/**
 * The wide stroke reaches 154 + 5.5 = 159.5 from the centre, just inside the 160 that the picture
 * offers; a thicker one would be cut at the edges.
 */
const rim = drawn(
  320,
  320,
  `<circle cx="160" cy="160" r="154" fill="none" stroke="#bfeaf8" stroke-width="11" opacity=".3"/><circle cx="160" cy="160" r="149" fill="none" stroke="#fff" stroke-width="5" opacity=".9"/>`,
);
/**
 * The pupils sit one unit left of and below the middle of the whites, so the eyes look to the left
 * as the fish do.
 */
const eyes = drawn(
  44,
  20,
  oval(13, 10, 7, 8, '#fff', 'opacity=".85"') +
    oval(30, 10, 7, 8, '#fff', 'opacity=".85"') +
    oval(12, 11, 3, 4, '#182f5e') +
    oval(29, 11, 3, 4, '#182f5e'),
);
const ice = drawn(
  WIDTH,
  SEA,
  rect(0, 0, WIDTH, SEA, '#dff4ff', 0, 'opacity=".42"') +
    (() => {
      // A generator of its own, so the flakes don't depend on how many numbers other pictures use.
      const r = rng(3);
      return many(8, (i) => {
        // Columns 90 apart with up to 30 of scatter spread the eight flakes over the width; height
        // and size, 0.6 to 1.5, are free.
        const [x, y, k] = [40 + i * 90 + r() * 30, 40 + r() * 320, 0.6 + r() * 0.9];
        // Six arms at steps of 60 degrees make a flake that looks the same after each such turn,
        // so a random turn below 60 covers all positions.
        return g(
          x,
          y,
          many(6, (n) => g(0, 0, line('M0 0V-34M0-18L-9-27M0-18L9-27', '#ffffff', 4, 'opacity=".8"'), n * 60)),
          r() * 60,
          k,
        );
      });
    })(),
);

// ——— fish in nightclothes; they look to the left

interface Nightwear {
  /**
   * Colours of the clothes. Where one is left out, that piece isn't drawn.
   */
  cap?: string;
  pyjamas?: string;
  /** Whether the fish holds a toothbrush. */
  brushes?: boolean;
}
/**
 * `shut` closes the eye and keeps the mouth small; the other two open the eye and differ in brow
 * and mouth.
 */
type Mood = 'shut' | 'wide' | 'angry';
/**
 * Returns a fragment around 0, 0 with the snout near x -74 and the tail out to 90, unscaled. All
 * parts share these coordinates, so moving the body means moving eye, clothes and brush too.
 */
const fish = (c: string, mood: Mood, { cap, pyjamas, brushes }: Nightwear): string => {
  const eye =
    mood === 'shut'
      ? line('M-46-8q8 7 16 0', '#33203a', 4)
      : oval(-38, -10, 13, mood === 'angry' ? 11 : 14, '#fff') +
        oval(-41, -8, 5.5, 7, '#33203a') +
        oval(-39, -11, 2, 2, '#fff') +
        (mood === 'angry' ? line('M-54-24L-28-16', dark(c, 0.55), 5) : line('M-50-30Q-38-37-26-30', dark(c, 0.45), 4));
  const mouth =
    mood === 'angry'
      ? path('M-74 4Q-58-6-52 10Q-60 26-72 18Z', '#7a2f3a') + rect(-66, 3, 8, 5, '#fff', 1)
      : mood === 'wide'
        ? oval(-62, 10, 6, 8, '#7a2f3a')
        : oval(-62, 8, 4, 4, '#7a2f3a');
  // Order matters: tail and back fin go behind the body, pyjamas over the belly, the side fin over
  // the pyjamas, and the cap last over the head.
  return (
    path('M48-4L88-38Q80-4 90 32L48 8Z', dark(c, 0.14)) +
    path('M-10-38Q12-66 38-30Z', dark(c, 0.14)) +
    path('M-72 2C-58-42 14-56 60-4C18 50-54 42-72 2Z', c) +
    path('M-72 2C-50 12 20 26 60-4C18 50-54 42-72 2Z', light(c, 0.45)) +
    (pyjamas
      ? path('M-12-40C16-40 44-22 60-4C44 16 22 30-6 35C-16 10-18-16-12-40Z', pyjamas) +
        line('M4-38Q-4 0 8 32M22-32Q16 0 26 24M40-20Q36 0 42 12', '#fff', 5) +
        oval(-10, -6, 3.4, 3.4, '#ffc53a') +
        oval(-9, 12, 3.4, 3.4, '#ffc53a')
      : '') +
    path('M-8 12Q14 10 20 30Q0 34-8 12Z', dark(c, 0.1)) +
    eye +
    mouth +
    (brushes
      ? line('M-92 22L-64 8', '#e8492f', 6) +
        rect(-74, -2, 12, 8, '#fff', 2, 'transform="rotate(-26 -68 2)"') +
        oval(-80, 4, 4, 4, '#fff') +
        oval(-86, 10, 3, 3, '#fff')
      : '') +
    (cap
      ? path('M-58-28C-44-54-14-54-6-38L30-66Q16-44-2-34Q-30-42-58-28Z', cap) + line('M-60-26Q-30-44-2-34', '#fff', 8) + oval(31, -66, 8, 8, '#fff')
      : '')
  );
};
/**
 * The keys become the exported names. `asleep` is the mood off the hook, which for two of them is
 * `wide`, and `size` scales both fish and picture: the grump gets 200 by 130, the brusher 104 by
 * 67.6.
 */
const kinds: Record<string, { color: string; size: number; wears: Nightwear; asleep: Mood }> = {
  sleeper: { color: '#ff9a5a', size: 0.62, wears: { cap: '#5a74c4', pyjamas: '#7a9be0' }, asleep: 'shut' },
  brusher: { color: '#f6c445', size: 0.52, wears: { brushes: true }, asleep: 'wide' },
  reader: { color: '#7cc98a', size: 0.58, wears: { cap: '#c8506a' }, asleep: 'wide' },
  grump: { color: '#5b8fd6', size: 1, wears: { cap: '#e8604a', pyjamas: '#f08a7a' }, asleep: 'shut' },
};
/**
 * On the hook the grump turns `angry` and the others `wide`, so brusher and reader look the same
 * in both states. `name` must be a key of `kinds`; any other would throw on destructuring.
 */
const swimmer = (name: string, bHooked: boolean): Drawing => {
  const { color, size, wears, asleep } = kinds[name]!;
  return drawn(
    200 * size,
    130 * size,
    g(104 * size, 76 * size, fish(color, bHooked ? (name === 'grump' ? 'angry' : 'wide') : asleep, wears), 0, size),
  );
};

/** Fishing at night, as `game/boat/<name>`. A fish on the hook is `…Hooked`. */
export default {
  air,
  cloud,
  lit,
  night,
  surface,
  hull,
  hook,
  ring,
  rim,
  eyes,
  ice,
  box: drawn(56, 56, thing('wrapped-gift', 28, 28, 54)),
  boxHooked: drawn(56, 56, thing('wrapped-gift', 28, 28, 54, -14)),
  ...Object.fromEntries(
    Object.keys(kinds).flatMap((name) => [
      [name, swimmer(name, false)],
      [`${name}Hooked`, swimmer(name, true)],
    ]),
  ),
} satisfies Record<string, Drawing>;
