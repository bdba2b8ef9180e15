import { Node } from '@/engine/node';
import { bubble, icon, say } from '@/kit/words';
import type { GameController } from '@/world/control/GameController';
import { populate } from '@/world/control/population';
import { game } from '@/zvframework/game';

/** Map units above the player's feet, so that name and bubble have room below. */
const HEIGHT = 130;
const GAMES = 5;
/** A game of the chess job: still to come, won, lost. */
const results = { open: 'white-circle', 1: 'green-circle', 0: 'red-circle' } as const;

/** The sign over the player with the results of a sparring job. */
class ScoreSign {
  private board: Node | null = null;
  private score = '';

  constructor(private readonly world: GameController) {
    world.addStep('overlay', 'the score of who spars at chess', () => this.updateChessJobState());
  }

  private updateChessJobState(): void {
    const { mgrChessCommunicationPart } = game;
    const plays = mgrChessCommunicationPart.getJobState() !== 'LOCK';
    const score = plays ? `won and lost: ${mgrChessCommunicationPart.joinGameResults.join(' ')}` : '';
    if (score === this.score) return;
    this.score = score;
    this.board?.destroy();
    this.board = null;
    if (!plays) return;
    const marks = Array.from({ length: GAMES }, (_, i) => {
      const result = mgrChessCommunicationPart.joinGameResults[i];
      return icon(results[result === 0 || result === 1 ? result : 'open'], 20);
    });
    this.board = this.world.tips.addSign(new Node('chessJob'), HEIGHT);
    this.board.addChild(
      bubble('speech', [say('陪练', 'label'), ...marks], { row: true, gap: 4, padding: { left: 10, right: 10, top: 6, bottom: 10 } }).build(),
    );
  }
}

populate('game', (world) => void new ScoreSign(world));
