import { tree } from '../gen/city';
import { oval, path } from '../gen/svg';
import { palm } from './props';

const crowns = ['#6fbf4f', '#8fcf5a', '#7cc75a'];

/** A dark one for the hills, in three layers. */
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

/** The trees of the map by their number: 1–6 of the streets, 7–12 of the woods, palms, autumn and peach trees. */
export function treeArt(kind: number): string {
  if (kind > 16) return tree(kind * 7, kind % 2 ? '#ff9fbd' : '#ffb6cc');
  if (kind > 14) return tree(kind * 7, kind % 2 ? '#f0914a' : '#f5b04e');
  if (kind > 12) return palm();
  if (kind > 9) return fir(kind);
  return tree(kind * 7, kind > 6 ? ['#58a94c', '#66b552', '#5fae5a'][kind % 3] : crowns[kind % 3]);
}
