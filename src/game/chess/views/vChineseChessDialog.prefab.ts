/*
 * Fills the common chess screen with the park's title and picture.
 */
import { chessScreen } from './chessScreen';

export default chessScreen('街心公园', 'game/chess/park');
