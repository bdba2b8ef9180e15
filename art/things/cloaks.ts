import { g } from '../gen/svg';
import { cloaks } from '../people/cloaks';

/** Cloaks on a peg, as icons: `cloak-red` and the others. */
export const hangingCloaks: Record<string, string> = Object.fromEntries(
  Object.entries(cloaks).map(([name, { hanging, clasp }]) => [`cloak-${name}`, g(16.6, 5, hanging + clasp, 0, 0.215)]),
);
