/*
 * Lays out the ladder of prizes for saving one's own boards.
 */
import { ladderDialog } from './rung';

export default ladderDialog('出题奖励', 'ChessOwner', '出得越多，我越回不了家。', '新存一盘自己的残局算一次');
