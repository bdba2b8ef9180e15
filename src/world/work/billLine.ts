import { group, noteLine } from '@/kit/words';

/** A line of a bill that is there only for whom it is so. */
export const billLine = <const N extends string, const F extends string>(node: N, says: string, field: F) => group(node, noteLine(says, field));
