import { cfg } from '@/cfg';
import type { NPCBase } from '@/world/actors/NPCBase';
import { CallbackAction } from '@/world/behaviour/actions/CallbackAction';
import { PathFindingAction } from '@/world/behaviour/actions/PathFindingAction';
import type { TreeList } from '@/world/behaviour/BTNode';
import { BTSequence } from '@/world/behaviour/BTSequence';
import { CustomBTAction } from '@/world/behaviour/CustomBTAction';
import { BTPreconditionBool } from '@/world/behaviour/preconditions/BTPreconditionBool';
import { BTPreconditionFun } from '@/world/behaviour/preconditions/BTPreconditionFun';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { pDistance } from '@/zvframework/tools/geometry';
import { random, randomOne } from '@/zvframework/tools/random';

/** `NEAR`: map units from the tables within which a passer-by may want to play. `TEMPTED`: chance of that. */
const NEAR = 1500;
const TEMPTED = 1 / 4;
/** Seconds between two remarks at the board. */
const QUIET = 9;
const remarks = ['将！', '等一下，我没看见。', '落子无悔。', '你这马，腿真长。', '吃了。', '……让我想想。', '再来一盘，最后一盘。'];
/** Seconds for which the passer-by tells why they have stopped. */
const BEGINS = 2;

/** Lets a passer-by play chess: at the tables in the park, or a lost game that they remember. */
export class ChessLover {
  private until = 0;
  private quiet = 0;
  /** Whether the remembered game has been opened. It isn't opened again when a talk interrupts the passer-by. */
  private bLaidOut = false;

  constructor(
    private readonly walker: NPCBase,
    private readonly id: number,
  ) {
    MsgHandler.registerListeners(walker, {
      MSG_ENTER_MEMORY_CHESS: (payload) => {
        if (payload.id !== id) return;
        this.bLaidOut = false;
        walker.database?.setData('bMemory', true);
      },
    });
  }

  get branches(): TreeList {
    const { walker } = this;
    return [
      new BTSequence(new BTPreconditionBool('bMemory', true)),
      [new CustomBTAction(this.remember, () => true, null, this)],
      new BTSequence(new BTPreconditionFun(() => this.stool !== undefined)),
      [
        new CallbackAction(() => walker.database!.setData('target', this.stool)),
        new PathFindingAction(walker),
        new CustomBTAction(this.sitDown, this.isSitting, null, this),
      ],
    ];
  }

  // ——— at the tables

  /** The stool on which the passer-by sits, or to which they are going; undefined for none. */
  get stool() {
    return game.mgrChessCommunicationPart.getStoolOf(this.id);
  }
  /** Sometimes books a stool. Called at the corners of the round. */
  tryBook(): void {
    const table = game.mgrGame.getNpcPos('NPCChessTable', 1);
    const bNear = pDistance(table, this.walker) < NEAR;
    if (bNear && random() < TEMPTED) game.mgrChessCommunicationPart.wantBookSomePos(this.id);
  }
  private sitDown(): void {
    this.until = game.mgrChessCommunicationPart.sitDown(this.id);
  }
  private isSitting(dt: number): boolean {
    const { walker, stool } = this;
    // Another person has taken the place.
    if (!stool) return false;
    const opponent = game.mgrChessCommunicationPart.getOpponentOf(this.id);
    // The figure may have loaded only now.
    if (walker.resNode?.spine && walker.resNode.spine.getCurAnimation() !== 'sit') {
      walker.playAnim('sit', 0, true);
      walker.forward(stool.faces);
    }
    this.quiet += dt;
    if (opponent > 0 && this.quiet > QUIET) {
      this.quiet = 0;
      walker.playBubble(randomOne(remarks)!);
    }
    // Nobody leaves a game against the player. All others end when it rains.
    if (opponent < 0 || (game.mgrGameTimer.getCurTime() < this.until && !game.mgrWeather.isRainOrSnow())) return true;
    game.mgrChessCommunicationPart.getUp(this.id);
    return false;
  }

  // ——— a remembered game

  /** Opens a game that the passer-by once lost. The player makes their moves now. */
  private remember(): void {
    const { walker, id } = this;
    walker.playIdleAnim();
    if (this.bLaidOut) return;
    this.bLaidOut = true;
    const { id: npcId, mapName, begins, wins, loses } = randomOne(Object.values(cfg.get_memory_chess_bishop_ending_db_map()))!;
    const fOnSettlement = (bWin: boolean) => {
      walker.database!.setData('bMemory', false);
      walker.playBubble(bWin ? wins : loses, bWin ? 'pink' : 'normal');
    };
    const play = () => void game.mgrDirector.openDialog('vChineseChessFightDialog', { npcId, mapName, player2: id, fOnSettlement });
    walker.playBubble(begins, 'normal', { seconds: BEGINS, onEnd: play });
  }
}
