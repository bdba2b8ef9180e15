import { dark, g, light, line, many, oval, path, rng } from './svg';

/** Raw stones come in five outlines, about 200 wide. */
export const outlines = [
  'M-98 8C-106-40-70-84-14-90C44-96 96-60 100-4C104 52 62 90 4 90C-52 90-90 62-98 8Z',
  'M-100 20C-102-30-64-76-4-78C58-80 102-36 102 14C102 60 60 84 0 86C-60 88-98 66-100 20Z',
  'M-96 30C-108-14-78-62-24-78C30-94 88-84 100-36C110 10 84 60 34 78C-20 96-84 78-96 30Z',
  'M-92-20C-90-66-52-88 0-88C50-88 88-70 96-26C104 24 92 72 42 86C-6 98-66 92-88 56C-100 34-94 4-92-20Z',
  'M-98 40C-104 0-72-60-28-84C10-104 60-84 84-40C102-8 108 40 78 68C42 96-30 92-62 82C-84 76-96 60-98 40Z',
] as const;
const scaled = (d: string, k: number): string => d.replace(/-?\d+(\.\d+)?/g, (value) => ` ${Math.round(Number(value) * k * 10) / 10}`);

export function skin(color: string, outline: number, seed: number): string {
  const r = rng(seed);
  const clip = `clip${seed}`;
  const d = outlines[outline]!;
  const speck = (i: number): string => {
    const [a, far] = [r() * Math.PI * 2, Math.sqrt(r()) * 88];
    const fill = i % 3 ? dark(color, 0.2) : light(color, 0.3);
    return oval(Math.round(Math.cos(a) * far), Math.round(Math.sin(a) * far * 0.9), 1.5 + r() * 2.5, 1.2 + r() * 1.6, fill, 'opacity=".7"');
  };
  return (
    `<clipPath id="${clip}">${path(d, '#000')}</clipPath>` +
    path(d, color) +
    `<g clip-path="url(#${clip})">` +
    path('M110-60C100 20 40 70-80 74L-60 110H120Z', dark(color, 0.17)) +
    path('M112 0C96 60 40 88-30 92L20 116H120Z', dark(color, 0.3)) +
    path('M-110 20C-100-40-60-74 10-82L-20-110H-120Z', light(color, 0.26)) +
    path('M-72-30L-44-58L-10-66L8-40L-26-18L-58-10Z', light(color, 0.42), 'opacity=".55"') +
    path('M8-40L52-54L78-22L44 2L14-8Z', light(color, 0.16), 'opacity=".6"') +
    path('M-84 18L-52 4L-30 26L-46 52L-72 46Z', dark(color, 0.1), 'opacity=".6"') +
    path('M14 30L52 18L70 36L44 60L16 54Z', dark(color, 0.12), 'opacity=".7"') +
    many(60, speck) +
    '</g>'
  );
}

/** Draws the cut face of a stone before it is known what is inside: the same grey for all stones. */
export const face = (outline: number): string =>
  path(scaled(outlines[outline]!, 0.84), '#a89d92') +
  path(scaled(outlines[outline]!, 0.74), '#b9aea0') +
  line('M-50-24q22-16 48 2M-36 28q32 14 68-6M22-46q18 6 26 22M-60 6q8 10 22 8', '#a3988c', 6);
const ring = (outline: number, from: number, to: number, fill: string): string =>
  path(scaled(outlines[outline]!, from) + scaled(outlines[outline]!, to), fill, 'fill-rule="evenodd"');
export const rim = (color: string, outline: number): string =>
  ring(outline, 1.04, 0.94, dark(color, 0.22)) +
  g(2, -2, ring(outline, 1.02, 0.94, color)) +
  ring(outline, 0.96, 0.86, '#e8dcc4') +
  ring(outline, 0.875, 0.81, '#cdbd9f');
