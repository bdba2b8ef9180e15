import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';

/** How much there is behind a tab, a card or a button of the station that the player has not seen to. */
export const newsMark = (node: Node, count: number): void => game.mgrTip.setCountBadgeValue(node, count, 'vMark', undefined, undefined, 1.25);
