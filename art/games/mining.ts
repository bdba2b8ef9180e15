/*
 * Draws one mole with a yellow helmet and raised paws by joining shape strings into a single
 * picture, and exports it under its name.
 */
import { g, line, oval, path, rect } from '../gen/svg';
import { type Drawing, drawn } from '../picture';

/**
 * Later shapes cover earlier ones, so the helmet comes after the eyes: its brim, y -34 to -29,
 * hides their tops at -33.
 */
const mole = drawn(
  150,
  120,
  g(
    74,
    72,
    path('M-30 34C-40-10-24-42 2-42C30-42 44-10 34 34Q2 46-30 34Z', '#6b5a80') +
      path('M-14 36C-20 8-10-8 4-8C18-8 26 10 20 36Z', '#cbb6d8') +
      line('M-30 6Q-56-4-60-24', '#6b5a80', 12) +
      line('M34 6Q58-6 62-26', '#6b5a80', 12) +
      [-62, 64].map((x) => oval(x, -31, 11, 9, '#ffb9c0')).join('') +
      [-10, 16].map((x) => oval(x, -20, 12, 13, '#33304a') + oval(x, -20, 10, 11, '#fff') + oval(x + 1, -19, 4.5, 5.5, '#2f2a3d')).join('') +
      oval(3, -4, 10, 7, '#ff8fa0') +
      oval(4, 10, 5, 6, '#8e2f2f') +
      path('M-30-34Q-28-62 2-62T34-34Z', '#ffc53a') +
      path('M-36-34H40V-29H-36Z', '#dd9322') +
      oval(2, -46, 8, 8, '#fff6c8') +
      [-14, 18].map((x) => rect(x - 10, 27, 20, 9, '#ff9fb4', 4)).join(''),
  ),
);
export default { mole } satisfies Record<string, Drawing>;
