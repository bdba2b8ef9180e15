import { group, noteLine } from '@/kit/words';

/** A line of a bill that is shown only if it applies. */
export const billLine = <const N extends string, const F extends string>(node: N, says: string, field: F) => group(node, noteLine(says, field));
