import type { Node } from '@/engine/node';
import { type Tween, tween } from '@/engine/tween';

/** Fills "%s", "%d", "%02d", "%.1f" and "%%", as in texts of tables. */
function format(pattern: string, ...values: (string | number)[]): string {
  let next = 0;
  return pattern.replace(/%(?:(%)|(0?)(\d*)(?:\.(\d+))?([sdf]))/g, (_all, percent, zero, width, decimals, kind) => {
    if (percent) return '%';
    const value = values[next++] ?? '';
    const text = kind === 's' ? String(value) : kind === 'd' ? String(Math.trunc(Number(value))) : Number(value).toFixed(Number(decimals ?? 6));
    return text.padStart(Number(width), zero ? '0' : ' ');
  });
}

/**
 * Calls `step` with a number that runs from one value to another, for sums that count up. The caller starts the tween, or adds further steps first.
 */
const actionFloat = (node: Node, seconds: number, from: number, to: number, step: (value: number) => void): Tween<Node> =>
  tween(node).over(seconds, (part) => step(part === 1 ? to : from + (to - from) * part));

export const zv = {
  /** A deep copy of plain data. */
  clone: <T>(value: T): T => structuredClone(value),
  format,
  actionFloat,
} as const;
