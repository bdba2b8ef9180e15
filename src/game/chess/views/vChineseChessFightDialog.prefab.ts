import { chessScreen } from './chessScreen';

export default chessScreen('残局', 'game/chess/park');
