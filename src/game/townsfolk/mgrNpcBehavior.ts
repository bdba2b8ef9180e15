import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';

/** Tells people of the town when it is time to be somewhere else, and when to go back. */
export class mgrNpcBehavior extends GameManager {
  static override readonly RECORD_KEY = 'mgrNpcBehavior';

  /** Rows whose scene is on, as those on the map have heard. */
  static executingIds = new Set<number>();

  static override onLoad(): void {
    mgrNpcBehavior.executingIds.clear();
  }

  static tryUpdata(): void {
    if (game.mgrPerform.isPerforming()) return;
    cfg.forDb_fix_NPC_behavior_db((_id, { id, condition }) => {
      if (mgrNpcBehavior.executingIds.has(id) || !Condition.holds(condition, `fix_NPC_behavior_db ${id}`)) return;
      mgrNpcBehavior.executingIds.add(id);
      MsgHandler.sendMsg('MSG_CHANGE_NPC_BEHAVIOR', { id });
    });
    for (const id of [...mgrNpcBehavior.executingIds]) {
      if (Condition.holds(cfg.get_fix_NPC_behavior_db(id)?.condition, `fix_NPC_behavior_db ${id}`)) continue;
      mgrNpcBehavior.executingIds.delete(id);
      MsgHandler.sendMsg('MSG_RESET_NPC_BEHAVIOR', { id });
    }
  }
}

declare module '@/zvframework/game' {
  interface Game {
    mgrNpcBehavior: typeof mgrNpcBehavior;
  }
}
