import { chessScreen } from './chessScreen';

export default chessScreen;
