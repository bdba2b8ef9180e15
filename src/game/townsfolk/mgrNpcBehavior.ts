import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { GameManager } from '@/zvframework/GameManager';
import { game } from '@/zvframework/game';
import { isAwaitedAt, isSought } from '@/zvframework/leadTo';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { DialogBase } from '@/zvframework/view/DialogBase';
import type { FixNpcBehaviorRow } from './rows';

/**
 * Whether the player is on the way to this person, or a task leads there now. The person then stays at the usual place, because their lines are about
 * it.
 */
const isExpected = (name: string): boolean =>
  isAwaitedAt(name) || game.mgrPlot.getNeedNpcExecuteTasks(name).length > 0 || game.mgrPlot.getNeedNpcFinishedTasks(name).length > 0;
const isTime = ({ id, npcName, condition, bErrand }: FixNpcBehaviorRow): boolean =>
  Condition.holds(condition, `fix_NPC_behavior_db ${id}`) && !(bErrand && isExpected(npcName));

/** Tells neighbours when their scenes elsewhere in the town begin and end. */
export class mgrNpcBehavior extends GameManager {
  static override readonly RECORD_KEY = 'mgrNpcBehavior';

  /** Ids of the rows whose scene is running. */
  static executingIds = new Set<number>();

  static override onLoad(): void {
    mgrNpcBehavior.executingIds.clear();
  }

  static tryUpdata(): void {
    // Nobody leaves in the middle of a talk.
    if (game.mgrPerform.isPerforming() || DialogBase.CUR_VIEWS.vStoryDialog) return;
    cfg.forDb_fix_NPC_behavior_db((_id, row) => {
      const { id, npcName } = row;
      // A person to whom the player is on the way waits.
      if (mgrNpcBehavior.executingIds.has(id) || isSought(npcName) || !isTime(row)) return;
      mgrNpcBehavior.executingIds.add(id);
      MsgHandler.sendMsg('MSG_CHANGE_NPC_BEHAVIOR', { id });
    });
    for (const id of [...mgrNpcBehavior.executingIds]) {
      const row = cfg.get_fix_NPC_behavior_db(id)!;
      if (isSought(row.npcName) || isTime(row)) continue;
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
