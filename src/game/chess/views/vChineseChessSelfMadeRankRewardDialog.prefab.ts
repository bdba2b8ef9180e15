/*
 * Gives the common ladder layout its title, host and words.
 */
import { ladderDialog } from './rung';

export default ladderDialog('解题奖励', 'ChessOldMan', '输的也算。我一半是输来的。', '下完一盘街坊的残局算一次，输赢都算');
