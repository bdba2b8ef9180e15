import { boardScreen } from '@/kit/boardScreen';
import { plainButton } from '@/kit/words';
import { gobangBoard } from './gobangScreen';

const WIDTH = 190;

export default boardScreen({ title: '随便下下', ground: 'game/gomoku/table' }, gobangBoard, [
  plainButton('buttonRegret', '悔棋', { width: WIDTH }),
  plainButton('buttonRestart', '再来一盘', { width: WIDTH }),
  plainButton('buttonGiveUp', '不下了', { width: WIDTH }),
]);
