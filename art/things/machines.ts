import { dark, g, light, line, oval, path, rect } from './shapes';

const [COPPER, STEEL, BRASS, BOARD, NIGHT] = ['#d98552', '#aab8cc', '#e0ae54', '#2f8f5c', '#33304a'] as const;

/** Draws eyes for the machines that 小光, the robot of the robot shop, builds. They look in the direction in which the machine moves. */
const eyes = (x: number, y: number, apart = 5.4, size = 2.5): string =>
  [0, apart]
    .map((dx) => oval(x + dx, y, size, size * 1.1, '#ffffff') + oval(x + dx - size * 0.25, y + 0.2, size * 0.55, size * 0.62, NIGHT))
    .join('');

const coil = [12.5, 9.2, 6]
  .map((r, i) => `<ellipse cx="16" cy="16" rx="${r}" ry="${r * 0.94}" fill="none" stroke="${['#b5613a', COPPER, '#f0a873'][i]}" stroke-width="3.4"/>`)
  .join('');
const flame = (x: number, y: number, k: number): string =>
  g(x, y, path('M0-4.500C7-5 11-2 14 0C11 2 7 5 0 4.500Z', '#ff9a3d') + path('M0-2.600C4-3 7-1 9 0C7 1 4 3 0 2.600Z', '#ffe08a'), 0, k);

/** Parts of old machines, and machines built from them. */
export const machines: Record<string, string> = {
  'copper-wire': coil + line('M27 20Q31 23 28 28', COPPER, 2.6) + line('M7.500 9.500Q10.500 5.500 15.500 5', '#ffd0a8', 1.4),
  'circuit-board':
    rect(4, 5, 24, 23, dark(BOARD, 0.3), 2.5) +
    rect(4, 4, 24, 22.5, BOARD, 2.5) +
    line('M7 9H14V13H20M7 22H12V18M25 22H19V17M25 9V13', '#9fe0a8', 1.4) +
    rect(12, 12.5, 8, 6.5, NIGHT, 1) +
    line('M13.500 14.500H17', '#7a76a0', 1) +
    [
      ['#e8492f', 7, 15],
      ['#ffc53a', 22.5, 8],
      ['#47bfe6', 22.5, 19.5],
    ]
      .map(([c, x, y]) => rect(Number(x), Number(y), 3.2, 3.2, String(c), 0.8))
      .join(''),
  'small-motor':
    rect(23, 14, 7, 4, '#8794b4', 1) +
    rect(5, 8, 19, 17, dark(STEEL, 0.22), 4) +
    rect(5, 7, 19, 16.5, STEEL, 4) +
    rect(7, 9, 15, 3, light(STEEL, 0.6), 1.5) +
    rect(10, 7, 8, 16.5, COPPER) +
    line('M10 10.500H18M10 14H18M10 17.500H18M10 21H18', dark(COPPER, 0.25), 1.1) +
    line('M6 20C1 20 2 27 6 28M8 23C5 25 7 29 11 28.500', '#e8492f', 1.7),
  'tiny-bulb':
    oval(16, 12, 9, 9.5, '#ffd75e') +
    oval(16, 11.5, 7.4, 7.8, '#fff0a8') +
    line('M12.500 12L14.500 15L16 11L17.500 15L19.500 12', '#e08a2a', 1.4) +
    path('M11.500 19H20.500L19.500 27Q16 30 12.500 27Z', '#9aa8c4') +
    line('M11.800 21.800H20.200M12.200 24.600H19.800', '#6f7f9c', 1.4) +
    oval(12, 8, 1.8, 2.4, '#ffffff'),
  lens:
    oval(16, 17, 13, 13, dark(BRASS, 0.3)) +
    oval(16, 16, 13, 13, BRASS) +
    oval(16, 16, 10, 10, '#8fd0ea') +
    oval(16, 16, 7, 7, '#c4ecf8') +
    path('M9 13Q11 8.500 16 8L13 16Z', '#ffffff', 'opacity=".8"') +
    oval(20, 20, 2, 1.6, '#ffffff', 'opacity=".7"'),
  mainspring:
    line('M16 16C16 13 20 13 20 16.500C20 21 12 21 12 15.500C12 9 24 9 24 16.500C24 26 8 26 8 15C8 3.500 28 3.500 28 17', dark(BRASS, 0.25), 3.2) +
    line(
      'M16 15.500C16 12.500 20 12.500 20 16C20 20.500 12 20.500 12 15C12 8.500 24 8.500 24 16C24 25.500 8 25.500 8 14.500C8 3 28 3 28 16.500',
      BRASS,
      2,
    ) +
    oval(28, 18.5, 2.2, 2.2, dark(BRASS, 0.25)),

  'module-key':
    rect(3, 14, 14, 5, '#8794b4', 1.5) +
    rect(3, 14, 14, 1.8, '#c9d4e4', 0.9) +
    path('M16 16.500C12 5 22 2 24 9C31 5 32 15 25 16.500C32 18 31 28 24 24C22 31 12 28 16 16.500Z', dark(BRASS, 0.26)) +
    path('M16 15.500C12 4 22 1 24 8C31 4 32 14 25 15.500C32 17 31 27 24 23C22 30 12 27 16 15.500Z', BRASS) +
    eyes(18.4, 14, 5.6, 2.4) +
    line('M19.500 18.500Q21.500 20.500 23.500 18.500', '#8a5a1c', 1.3),
  'module-fan':
    rect(2, 14, 9, 5, '#8794b4', 1.5) +
    oval(19, 16, 12, 12.5, dark('#6f9fd8', 0.3)) +
    oval(19, 15.3, 12, 12.3, '#6f9fd8') +
    oval(19, 15.3, 9.6, 9.8, '#dcecfb') +
    [0, 120, 240].map((turn) => g(19, 15.3, path('M0 0C-5-4-4-10 1-9.500C5-9 4-3 0 0Z', '#47bfe6'), turn)).join('') +
    oval(19, 15.3, 4.6, 4.6, '#ffc53a') +
    eyes(17.4, 14.8, 3.2, 1.5),
  'module-rocket':
    flame(22.5, 16, 0.72) +
    path('M24 8L29 5L27 14ZM24 24L29 27L27 18Z', '#b53321') +
    path('M1 16C7 8 15 7 24 8.500V23.500C15 25 7 24 1 16Z', '#f4f0ea') +
    path('M1 16C7 24 15 25 24 23.500V17.500C15 19 7 18.500 1 16Z', '#d4cce0') +
    path('M1 16C3.500 12.600 6.500 10.500 9.500 9.300V22.700C6.500 21.500 3.500 19.400 1 16Z', '#e8492f') +
    eyes(12.5, 14.2, 5.4, 2.4) +
    line('M13.500 18.500Q15.500 20.500 17.500 18.500', NIGHT, 1.3),
  'module-trunk':
    line('M13 15C5 13 4 19 5 24C5.500 27 9 28 10 25.500', dark('#8fb4d0', 0.24), 6) +
    line('M13 14.500C5 12.500 4 18.500 5 23.500C5.500 26.500 9 27.500 10 25', '#a8c8e0', 4.4) +
    line('M5.500 17.500L9 18.500M4.600 21L8 21.300', '#7a9cbc', 1.1) +
    rect(11, 7, 19, 18, dark('#a8c8e0', 0.26), 8) +
    rect(11, 6, 19, 17.5, '#a8c8e0', 8) +
    oval(25, 12, 5.2, 6.4, dark('#a8c8e0', 0.12)) +
    oval(25, 12, 3.4, 4.6, '#ffc4cc') +
    eyes(14.4, 12.4, 5, 2.3) +
    oval(16, 26, 3, 3, NIGHT) +
    oval(26, 26, 3, 3, NIGHT),
  'module-shovel':
    line('M26 5L16 16', '#c98d52', 4) +
    line('M23.500 3L28.500 8', '#a8683a', 3.2) +
    path('M4 17L15 9.500L22 17.500L15 28.500C9 30 3 25 4 17Z', dark('#74b083', 0.28)) +
    path('M4 15.500L15 8L22 16L15 27C9 28.500 3 23.500 4 15.500Z', '#74b083') +
    eyes(9.5, 16, 5.4, 2.4) +
    line('M11 20.500Q12.500 22.500 14.500 20.800', '#2c5a3c', 1.4) +
    path('M15.500 25.500L20.500 23.500L19 28L23 29.500L17.500 30.500Z', '#e8492f'),
  'module-claw':
    path('M4 4H12V15C12 21 20 21 20 15V4H28V15C28 32 4 32 4 15Z', dark('#e8492f', 0.28)) +
    path('M4 3H12V14C12 20 20 20 20 14V3H28V14C28 31 4 31 4 14Z', '#e8492f') +
    rect(4, 2.5, 8, 5, '#eef2f8', 1) +
    rect(20, 2.5, 8, 5, '#eef2f8', 1) +
    eyes(12.8, 21.2, 6.2, 2.5) +
    path('M19 25.500C22 25 21.500 29 20 30.500C18.500 29 18 27 19 25.500Z', '#8fd0ea'),
  'module-pillow':
    path('M4 8C10 11 22 11 28 8C26 14 26 20 28 26C22 23 10 23 4 26C6 20 6 14 4 8Z', dark('#c9a0e8', 0.24), 'transform="translate(0 1.500)"') +
    path('M4 8C10 11 22 11 28 8C26 14 26 20 28 26C22 23 10 23 4 26C6 20 6 14 4 8Z', '#d8bcf0') +
    line('M10 16Q12 18 14 16M18 16Q20 18 22 16', '#5a4a7a', 1.6) +
    oval(16, 20, 1.5, 1.2, '#e8709a') +
    line('M8 11Q16 13.500 24 11', '#f4e6fc', 1.4) +
    line('M22.500 2H26L22.500 5.500H26M27.500 6H30L27.500 8.500H30', '#7a6aa8', 1.3),
  'module-top':
    line('M3 22Q16 29 29 22', '#ffe08a', 1.6) +
    rect(14.4, 2, 3.2, 8, '#a8683a', 1.4) +
    path('M4 13C4 8 28 8 28 13C28 19 20 23 16 30C12 23 4 19 4 13Z', dark('#ffc53a', 0.24)) +
    path('M4 12C4 7 28 7 28 12C28 18 20 22 16 29C12 22 4 18 4 12Z', '#ffc53a') +
    path('M5.500 15.500C12 19 20 19 26.500 15.500C25 18 23 20 21 22C17.500 23.300 14.500 23.300 11 22C9 20 7 18 5.500 15.500Z', '#e8492f') +
    eyes(12.6, 12.2, 6.8, 3),
};
