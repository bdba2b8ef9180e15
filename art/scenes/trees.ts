import { tree } from '../gen/city';
import { line, oval, path, rect } from '../gen/svg';
import { palm } from './props';

const crowns = ['#6fbf4f', '#8fcf5a', '#7cc75a'];

/** Draws a dark fir for the hills, in three layers. */
const fir = (seed: number): string => {
  const k = 0.92 + (seed % 3) * 0.08;
  const layer = (y: number, w: number, h: number) =>
    path(
      `M${-w * k} ${y}Q${-w * 0.4 * k} ${y - h * 0.5} 0 ${y - h}Q${w * 0.4 * k} ${y - h * 0.5} ${w * k} ${y}Q0 ${y + 12} ${-w * k} ${y}Z`,
      '#4f9a52',
    ) + path(`M${-w * 0.8 * k} ${y - 2}Q${-w * 0.36 * k} ${y - h * 0.5} 0 ${y - h}Q${-w * 0.06} ${y - h * 0.4} ${-w * 0.1} ${y + 3}Z`, '#6bb564');
  return (
    oval(12, 0, 40, 9, '#3b2a6b', 'opacity=".18"') + path('M-6 0V-26H7V0Z', '#9a6a4c') + layer(-20, 40, 54) + layer(-50, 33, 48) + layer(-76, 25, 42)
  );
};

/** Draws a tree of the map by its number. 1–6: in streets. 7–12: in woods. 13–14: palms. 15–16: autumn trees. From 17 on: peach trees. */
export function treeArt(kind: number): string {
  if (kind > 16) return tree(kind * 7, kind % 2 ? '#ff9fbd' : '#ffb6cc');
  if (kind > 14) return tree(kind * 7, kind % 2 ? '#f0914a' : '#f5b04e');
  if (kind > 12) return palm();
  if (kind > 9) return fir(kind);
  return tree(kind * 7, kind > 6 ? ['#58a94c', '#66b552', '#5fae5a'][kind % 3] : crowns[kind % 3]);
}

/** Draws the shining parts of a peach tree: the upper side of its crown, a small lantern in it, and the grass below. */
export const blossoms = (kind: number): string =>
  `<radialGradient id="pool"><stop offset="0" stop-color="#ffe6ee" stop-opacity=".34"/><stop offset="1" stop-color="#ffe6ee" stop-opacity="0"/></radialGradient>` +
  '<linearGradient id="crown" x2="0" y2="1"><stop offset="0" stop-color="#ffd3e2"/><stop offset=".55" stop-color="#ffa9c6" stop-opacity=".75"/><stop offset="1" stop-color="#ff8fb4" stop-opacity="0"/></linearGradient>' +
  oval(6, 2, 92, 30, 'url(#pool)') +
  path('M-52-66C-56-92-34-98-34-100C-34-122-2-126 4-116C24-124 46-108 40-92C58-86 58-60 42-50C20-36-20-36-38-46C-48-50-52-58-52-66Z', 'url(#crown)') +
  (kind % 2
    ? ''
    : line('M34-56V-46', '#ffc53a', 2) + oval(34, -37, 9, 9, '#ff7a4a') + oval(32, -37, 4, 8, '#ffe3a0') + rect(29, -47, 10, 3, '#ffc53a', 1));
