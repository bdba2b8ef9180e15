/*
 * Lays out the screen on which a maker has to beat the board before publishing it.
 */
import { area, bubble, group, icon, mainButton, plainButton, say } from '@/kit/words';
import { boardWithWayOut, WIDTH } from './chessScreen';

/**
 * The upload button, its grey cover and the tick share one area; the view switches cover and tick,
 * while the button itself stays.
 */
export default boardWithWayOut('自己先解', 'game/chessClub/bench', [
  plainButton('buttonRegret', '悔一步', { width: WIDTH }),
  plainButton('buttonReset', '重新摆好', { width: WIDTH }),
  area({ width: WIDTH, height: 56 }, [
    mainButton('buttonUpload', '挂出去', { width: WIDTH, height: 56, x: 0, y: 0 }),
    // Shown until the player has beaten the board.
    group('nodeCanNotUpload', bubble('button-off', [say('赢了才能挂', 'title')], { width: WIDTH, height: 56, padding: { top: 12 } }), { x: 0, y: 0 }),
    group('nodeCanUpload', icon('check-mark-button', 28), { x: 78, y: 18 }),
  ]),
]);
