import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { bubble, icon } from '@/kit/words';
import { game } from '@/zvframework/game';
import type { GameController } from './GameController';

/** Over the role's feet: its name and what it says go below. */
const HEIGHT = 130;
const GAMES = 5;
/** A game of the chess job: still to come, won, lost. */
const results = { open: 'white-circle', 1: 'green-circle', 0: 'red-circle' } as const;

/** What everybody can see of the player's work: the box of who delivers, and the score of who spars at chess. */
export class RoleSigns {
  private delivery: Node | null = null;
  private board: Node | null = null;
  private score = '';

  constructor(private readonly world: GameController) {
    world.addStep('overlay', 'role signs', () => {
      this.updateDeliverIcon();
      this.updateChessJobState();
    });
  }

  private updateDeliverIcon(): void {
    const { mgrDelivery } = game;
    const works = mgrDelivery.isWorking();
    if (works && !this.delivery) {
      this.delivery = this.world.tips.addTip(new Node('delivery'), HEIGHT);
      const box = this.delivery.addChild(bubble('speech', [icon('bento-box', 38)], { padding: { left: 9, right: 9, top: 7, bottom: 10 } }).build());
      box.scale = 0;
      tween(box).to(0.3, { scale: 1 }, ease.backOut).start();
    } else if (!works && this.delivery) {
      const { delivery } = this;
      this.delivery = null;
      const box = delivery.children[0]!;
      stopTweens(box);
      tween(box)
        .to(0.3, { scale: 0 }, ease.backIn)
        .call(() => delivery.destroy())
        .start();
    }
    if (this.delivery) game.mgrTip.setCountBadgeValue(this.delivery.children[0]!, mgrDelivery.getReceivedOrders().length);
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
    this.board = this.world.tips.addTip(new Node('chessJob'), HEIGHT);
    this.board.addChild(bubble('speech', marks, { row: true, gap: 4, padding: { left: 10, right: 10, top: 6, bottom: 10 } }).build());
  }
}
