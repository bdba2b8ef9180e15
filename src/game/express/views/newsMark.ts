import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';

/** Shows on a tab, card or button of the station how many new things are behind it. */
export const newsMark = (node: Node, count: number): void => game.mgrTip.setCountBadgeValue(node, count, 'vMark', undefined, undefined, 1.25);
