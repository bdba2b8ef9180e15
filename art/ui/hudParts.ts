import { dark, light, line, oval, path, rect, rim } from '../gen/svg';
import { C } from '../gen/tokens';
import type { Drawing, Sides } from '../picture';

/** Size of the button that opens and closes a panel at the edge of the screen. */
const flap = { width: 44, height: 44, bleed: [0, 0, 0, 4] as Sides };

const DIAL = { width: 150, height: 60 } as const;
/** The white frame of the clock, with its shadow. It hangs from the screen's upper edge. */
const frame = rect(0, -20, 150, 84, C.shade, 18, 'opacity=".26"') + rect(0, -20, 150, 80, '#fff', 18);

const dot = (x: number, y: number) => oval(x, y, 1.6, 1.6, '#fff');
const clouds = oval(45, 27, 14, 5, '#fff', 'opacity=".8"') + oval(108, 18, 12, 4, '#fff', 'opacity=".7"');
const heavy = (color: string) => [22, 52, 82, 112, 132].map((x, i) => oval(x, i % 2 ? 8 : 3, 24, 11, color)).join('');
const places = [18, 36, 54, 72, 90, 108, 128];
const drops = places.map((x, i) => line(`M${x} ${i % 2 ? 20 : 26}l-4 9`, '#dff0ff', 2.4)).join('');
const flakes = places.map((x, i) => oval(x, i % 2 ? 20 : 30, 2.6, 2.6, '#fff')).join('');
const stars = dot(30, 14) + dot(52, 26) + dot(96, 12) + dot(122, 24) + dot(74, 18);

const sky = (name: string, color: string, above: string): Record<string, Drawing> => ({
  [`sky${name}`]: { ...DIAL, svg: frame + rect(4, -16, 142, 72, color, 14) + above, bleed: [1, 0, 1, 6] },
  // The houses are a picture of their own, because sun and moon move behind them.
  [`town${name}`]: {
    ...DIAL,
    svg:
      `<clipPath id="dial${name}">${rect(4, -16, 142, 72, '#000', 14)}</clipPath><g clip-path="url(#dial${name})">` +
      path('M0 60V40h14v-8h12v10h10v-14h12v16h16v-9h14v7h10v-15h14v14h12v-8h16v10h10v-6h20V60Z', light(dark(color, 0.42), 0.08)) +
      '</g>',
  },
});

const tinyApps = (x: number, y: number): string =>
  ['#ff8f7a', '#ffb04d', '#7fd08a', '#ffd65a', '#c9b6f2', '#f7b3c6']
    .map((color, i) => rect(x + (i % 2) * 7.5, y + Math.floor(i / 2) * 7, 5.5, 5.5, color, 1.6))
    .join('');

/** Pictures of the display that lies over the town (clock, weather, buttons): `2d/ui/hud/<name>`. */
export const hudParts: Record<string, Drawing> = {
  ...sky('Day', '#8fd4f5', clouds),
  ...sky('Dusk', '#ffb980', clouds),
  ...sky('Night', '#45509c', stars),
  ...sky('Rain', '#8fa6c4', heavy('#70819f') + drops),
  ...sky('RainNight', '#3b4480', heavy('#2f3667') + drops),
  ...sky('Snow', '#b4c8de', heavy('#98adc8') + flakes),
  ...sky('SnowNight', '#4a5592', heavy('#3a4379') + flakes),
  sun: { width: 28, height: 28, svg: oval(14, 14, 14, 14, '#fff', 'opacity=".45"') + oval(14, 14, 10, 10, '#ffcf3f') },
  moon: { width: 22, height: 22, svg: path('M15 1.8A10 10 0 1 0 20.4 15A8.4 8.4 0 0 1 15 1.8Z', '#fff3c4') },
  fold: { ...flap, svg: flapSvg(-1) },
  unfold: { ...flap, svg: flapSvg(1) },
  // The ring that closes round the large button.
  closing: { width: 124, height: 124, svg: rim([62, 62, 57, 57], '#ff7a3d', 5) },
  oldPhone: {
    width: 40,
    height: 40,
    svg: rect(9, 1, 22, 38, '#5b6c9c', 5) + rect(11.5, 6, 17, 24, '#dff0d0', 1.5) + rect(15, 32, 10, 4, C.paper, 2) + tinyApps(13.5, 9),
  },
  newPhone: { width: 40, height: 40, svg: rect(9, 1, 22, 38, '#35305a', 6) + rect(11, 3, 18, 34, '#6fc3ea', 4) + tinyApps(13.5, 10) },
};

function flapSvg(direction: 1 | -1): string {
  const [back, tip] = direction > 0 ? [18, 26] : [26, 18];
  const arrow = `<path d="M${back} 14L${tip} 22L${back} 30" fill="none" stroke="${C.ink}" stroke-width="4.5" stroke-linecap="round" stroke-linejoin="round"/>`;
  return rect(0, 4, 44, 44, C.edge, 14) + rect(0, 0, 44, 44, C.paper, 14) + arrow;
}
