import { boardGame } from '@/kit/BoardGame';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { type Camp, GoBangPlay, pebbles } from '../GoBangPlay';
import { SEES, sidesOf } from './GoBangGame';
import type prefab from './vGoBangDialog.prefab';

const results: Record<Camp, string> = { 1: '黑棋胜利!', [-1]: '白棋胜利!', 0: '和棋!' };
/** What the boy says when a game begins: he does his homework meanwhile. */
const homework = ['您先下，我写两行作业。', '这题选C……哦，我说作业。', '您下慢点，我作文还差三百字。'];

/** Gomoku without a reward: moves are taken back for free, and one game follows the other. */
export class vGoBangDialog extends boardGame<typeof prefab>() {
  private board!: GoBangPlay;
  private told: Timer | null = null;
  private games = 0;

  override onResourceLoaded(): void {
    super.onResourceLoaded();
    this.seat({ name: '小枰', who: 'NPCGoBangGenius' });
    const { black, white } = sidesOf(pebbles);
    this.takeSides(white, black);
    this.nodeReward.active = false;
    game.mgrTask.commitData('MSG_FINISH_FUN_ANY', 1);
    this.board = new GoBangPlay(this.nodeGoBang);
    this.begin();
  }
  private begin(): void {
    this.told?.stop();
    this.opponent.say(homework[this.games++ % homework.length]!, 'smile');
    this.board.tryStart((camp) => {
      this.told = Timer.callLater(SEES, () => game.mgrTip.showMsgTip(results[camp]), this);
    });
  }

  onTouchButtonRegret(): void {
    this.board.regret();
  }
  onTouchButtonRestart(): void {
    this.begin();
  }
  onTouchButtonGiveUp(): void {
    this.closeDialog();
  }
  /** Closing needs no settlement, because nothing was at stake. */
  override onForcedClose(): void {}
  protected override onDestroy(): void {
    super.onDestroy();
    game.mgrTask.commitData('MSG_GOBANG', 1);
  }
}
