import { g } from '../gen/svg';
import { cloaks } from '../people/cloaks';

/** Icons of cloaks that hang on a peg: `cloak-red` and so on. */
export const hangingCloaks: Record<string, string> = Object.fromEntries(
  Object.entries(cloaks).map(([name, { hanging, clasp }]) => [`cloak-${name}`, g(16.6, 5, hanging + clasp, 0, 0.215)]),
);
