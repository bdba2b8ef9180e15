import { g, oval, rect, text } from './svg';
import { C } from './tokens';

/** Draws one of three pictures that explain a job, 240 × 300: its number, what happens, and the words below it. */
export const lesson = (n: number, says: string, scene: string): string =>
  g(
    (n - 1) * 256,
    0,
    `<clipPath id="lesson${n}"><rect width="240" height="300" rx="18"/></clipPath><g clip-path="url(#lesson${n})">${scene}` +
      rect(0, 244, 240, 56, C.paper2) +
      '</g>' +
      oval(26, 26, 17, 17, C.plate) +
      text(26, 34, String(n), 22, '#fff') +
      text(120, 280, says, 21, C.ink),
  );
