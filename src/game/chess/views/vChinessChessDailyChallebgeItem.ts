/*
 * Shows one of the day's opponents, either with a button to fight or as beaten. The dialog hears
 * of a fight through the context, first when it is started and again through the callback given to
 * the manager.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { seatMember, showEnding } from './member';
import type prefab from './vChinessChessDailyChallebgeItem.prefab';

interface CellContext {
  /** Called when a game begins, and when it has ended. */
  fOnFight(): void;
  /**
   * Handed to the manager as the callback of the challenge.
   */
  funRefresh(): void;
}

/** One of today's three opponents. */
export class vChinessChessDailyChallebgeItem extends view<typeof prefab, CellContext>() {
  /**
   * Kept as the string that the config is asked with; the manager's challenge takes a number.
   */
  private npcId = '';

  @requireResourceLoaded
  fillData(npcId: string): void {
    this.npcId = npcId;
    const member = cfg.get_chiness_chess_challenge_db(npcId)!;
    const { mapId, bBeaten } = game.mgrChinessChessChallenge.getDailyNpcInfor(npcId);
    seatMember(this, member, bBeaten);
    showEnding(this, mapId);
    this.buttonFight.node.active = !bBeaten;
    this.nodeBeaten.active = bBeaten;
  }
  onTouchButtonFight(): void {
    // Told before the challenge starts, so the dialog can act ahead of the game.
    this.context.fOnFight();
    game.mgrChinessChessChallenge.tryToChallengeNpc(Number(this.npcId), () => this.context.funRefresh());
  }
}
