/*
 * Stacks three rows for mood, fullness and health, each with an icon, a bar and a number.
 */
import { bar } from '@/kit/controls';
import { color } from '@/kit/style';
import { column, icon, row, text } from '@/kit/words';

/**
 * The `const` type parameter keeps the literal name, so `Feel` yields parts typed as `barFeel` and
 * `labelFeel`.
 */
const state = <const N extends string>(which: string, name: N, fill: number) =>
  row([icon(which, 24), bar(`bar${name}`, { width: 200, height: 15, fill }), text(`label${name}`, 'number', { width: 36, textAlign: 'right' })]);

export default column([state('mood', 'Feel', color.mood), state('food', 'Full', color.food), state('health', 'Healthy', color.health)], { gap: 4 });
