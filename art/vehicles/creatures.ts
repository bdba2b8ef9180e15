/*
 * Builds ready-made SVG strings: round signs for feelings and needs, the parts of an insect, gusts
 * of wind, ribbons and a magnet. Everything is put together once, when the module loads, and users
 * only read the results. Within a string, later shapes are painted over earlier ones, so the order
 * of the terms is the order of the layers.
 */
import { mood } from '../gen/face';
import { line, oval, path } from '../gen/svg';

/** Draws the sign of a feeling, which is shown beside an animal's head. */
const face = (color: string, feeling: Parameters<typeof mood>[0]): string =>
  oval(0, 0, 44, 44, '#ffffff') + oval(0, 0, 38, 38, color) + `<g transform="translate(-8 31) scale(.76)">${mood(feeling, '#5a3a30')}</g>`;

/**
 * The first three share `face`, where a disc of 38 on one of 44 leaves a white rim of 6. `hungry`
 * and `ill` repeat only the white disc, while the rest stand without one.
 */
export const signs: Record<string, string> = {
  shufu: face('#ffd45e', 'happy'),
  shengqi: face('#ff8a5a', 'angry'),
  bushuang: face('#ffd45e', 'sad'),
  // A grey cloud of scribbles over the head of an animal that is fed up
  gloom:
    path('M-40 6C-52-10-34-30-18-24C-10-40 16-40 22-24C42-30 52-8 38 6C30 14-32 14-40 6Z', '#8a86a8') +
    line('M-26-4Q-16-16-6-4T14-4T32-6', '#c8c4dc', 4) +
    line('M-22 20L-26 34M0 20L-4 36M22 20L18 34', '#8fb4e8', 5),
  // An empty bowl with chopsticks
  hungry:
    oval(0, 0, 44, 44, '#ffffff') +
    line('M6-8L26-38M14-8L36-32', '#b98450', 5) +
    path('M-32-6H32C30 18 16 28 0 28S-30 18-32-6Z', '#4a86d0') +
    oval(0, -6, 32, 7, '#dcecfb') +
    line('M-14 8Q0 16 14 8', '#ffffff', 4),
  ill:
    oval(0, 0, 44, 44, '#ffffff') +
    `<g transform="rotate(38)">${line('M0-26V12', '#cfd6e6', 18) + line('M0-22V12', '#ffffff', 11) + line('M0-10V14', '#e8492f', 6) + oval(0, 20, 13, 13, '#e8492f')}</g>`,
  heart: path('M0 30C-44 2-36-30-14-28C-4-27 0-18 0-14C0-18 4-27 14-28C36-30 44 2 0 30Z', '#ff5f7a') + line('M-20-14Q-18-20-12-20', '#ffc0cc', 5),
  sleep: '<g fill="#4a86d0"><path d="M-34 30H-10L-28 6H-10V0H-36L-18 24H-34Z"/><path d="M-6 2H24L4-28H24V-36H-8L12-6H-6Z" opacity=".8"/></g>',
};

/**
 * The feelers come first so that the head covers their roots at 34 -14. The leg starts at 0 0, so
 * turning it swings it about its upper end.
 */
export const cockroach = {
  body:
    line('M34-14Q56-30 74-24M34-14Q58-18 76-8', '#6b3a28', 4) +
    path('M-56-12C-50-34 20-36 36-14C24 2-40 4-56-12Z', '#a8582f') +
    path('M-56-12C-50-30 6-34 18-18C4-10-30-6-56-12Z', '#c8744a') +
    oval(38, -14, 14, 12, '#7a3f28') +
    oval(43, -18, 4, 4, '#ffffff') +
    oval(44, -18, 2, 2, '#2f2a3d') +
    line('M-44-16Q-20-26 4-22', '#e8a87a', 3),
  leg: line('M0 0L-6 10L-12 16', '#6b3a28', 5),
};

/**
 * Each gust starts 30 further right and 44 lower than the one before, but its bend moves only 20,
 * so the straight parts shrink: 210, 200, 190. For i = 1 the line runs from -120 -16 to x = 80,
 * with opacity 0.65.
 */
export const wind = [0, 1, 2]
  .map((i) =>
    line(
      `M${-150 + i * 30} ${-60 + i * 44}H${60 + i * 20}C${110 + i * 20} ${-60 + i * 44} ${110 + i * 20} ${-110 + i * 44} ${70 + i * 20} ${-106 + i * 44}`,
      '#ffffff',
      9,
      `opacity="${0.8 - i * 0.15}"`,
    ),
  )
  .join('');

/** Ribbons that fly behind a dancer in a lion costume. */
export const ribbons = ['#e8492f', '#ffc53a', '#4fae7a']
  .map((color, i) =>
    line(`M-70 ${-22 - i * 12}C-100 ${-44 - i * 12} -120 ${-4 - i * 12} -150 ${-24 - i * 12}S-196 ${-40 - i * 10} -212 ${-20 - i * 14}`, color, 9),
  )
  .join('');

/**
 * The second path shades the right half. The tips reach down to -38, over the ends of the arms at
 * -44, and so hide the joint.
 */
export const magnet =
  path('M-34-44V-10A34 34 0 0 0 34-10V-44H14V-10A14 14 0 0 1-14-10V-44Z', '#e8492f') +
  path('M14-44H34V-10A34 34 0 0 1 0 24V4A14 14 0 0 0 14-10Z', '#b53321') +
  '<rect x="-34" y="-54" width="20" height="16" rx="3" fill="#dfe4ee"/><rect x="14" y="-54" width="20" height="16" rx="3" fill="#b9c2d4"/>';
