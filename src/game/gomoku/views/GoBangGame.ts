import { type BoardSide, boardGame } from '@/kit/BoardGame';
import { WORK } from '@/world/work/kinds';
import { tellFestivals } from '@/world/work/tellFestivals';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import type { DialogContext } from '@/zvframework/view/DialogBase';
import { dialogOn } from '@/zvframework/view/view';
import { GO_BANG_CAMP_WHITE, GoBangPlay, pebbles, type Stones } from '../GoBangPlay';
import type { gobangScreen } from './gobangScreen';

/** Returns how the screen presents both sides: a stone, and who begins. */
export const sidesOf = ({ black, white }: Stones): { black: BoardSide; white: BoardSide } => ({
  black: { mark: `game/gomoku/${black}`, says: '黑棋，先走' },
  white: { mark: `game/gomoku/${white}`, says: '白棋' },
});
/** Seconds for which the winning row stays in view. */
export const SEES = 3;
/** Seconds until the opponent says the first words. */
const GREETING_DELAY = 1;

/** One game of gomoku for a reward. A full board counts as won. */
export class GoBangGame<C extends object = object> extends boardGame<ReturnType<typeof gobangScreen>>() {
  declare readonly context: C & DialogContext;
  protected board!: GoBangPlay;
  /** What the opponent says about four stones in a row: about their own, and about the player's. */
  protected readonly fourth: readonly [own: string, other: string] = ['第四颗了哦。', '……我还以为只是下雨。'];

  protected play(depth?: number, stones = pebbles, laid?: readonly number[]): void {
    this.board = new GoBangPlay(this.nodeGoBang, stones);
    this.board.fOnRow = (camp, length) => this.react(camp === GO_BANG_CAMP_WHITE, length);
    this.board.tryStart(
      (camp) => {
        tellFestivals({ workId: WORK.gomoku });
        this.finish(camp !== GO_BANG_CAMP_WHITE, SEES);
      },
      depth,
      laid,
    );
    const { black, white } = sidesOf(stones);
    this.takeSides(white, black);
    Timer.callLater(GREETING_DELAY, () => this.bOver || this.opponent.say(this.board.getDifficultyDesc()), this);
    this.showGridAd('vChessDialog', 'gridAdRadio4', '10004');
    this.sell(
      this.buttonRegret,
      'video_chess_regrat',
      () => this.board.regret(),
      () => (this.board.bCanRegret ? null : '还没有棋可以悔呢！'),
    );
    this.sell(
      this.buttonRestart,
      'video_chess_restart',
      () => {
        this.board.bAdPiece = true;
        game.mgrTip.showMsgTip('接下来你可以连续下两步!');
      },
      () => (this.board.bAdPiece ? '你已经可以连下两步了!' : null),
    );
  }
  /** Saves the game, so that closing the page doesn't lose it: the player has paid for this game, or has only one a day. */
  protected keepBoard(which: Partial<typeof game.mgrChessParkFight.freshShift>): void {
    const { mgrChessParkFight, mgrShift } = game;
    const keep = () => {
      const { depth, laid } = this.board;
      mgrShift.keep('mgrChessParkFight', { ...mgrChessParkFight.freshShift, ...which, depth, laid });
    };
    this.board.fOnTurn = keep;
    keep();
  }
  /** Shows in the opponent's face and words how the game stands. */
  private react(bOwn: boolean, length: number): void {
    if (length === 4) this.opponent.say(this.fourth[bOwn ? 0 : 1], bOwn ? 'shy' : 'cry');
    else if (length >= 3) this.opponent.say('', bOwn ? 'happy' : 'wow');
  }
  protected override mayAct(): boolean {
    return this.board.bPlaying;
  }
  onTouchButtonGiveUp(): void {
    this.askGiveUp();
  }
  protected override settle(_bWin: boolean): void {
    this.board.stop();
  }
  protected override onDestroy(): void {
    super.onDestroy();
    game.mgrTask.commitData('MSG_GOBANG', 1);
  }
}

/** Returns the base class of a gomoku dialog, with the fields of its own prefab. */
export const goBangGame = <P, C extends object = object>() => dialogOn<GoBangGame<C>, P, C>(GoBangGame);
