import { group, noteLine } from '@/kit/words';

/** A line of a bill. Its node is hidden if the line doesn't apply. */
export const billLine = <const N extends string, const F extends string>(node: N, says: string, field: F) => group(node, noteLine(says, field));
