import type { Node } from '@/engine/node';
import { playlet, type Script } from '@/world/playlet/Playlet';
import { person, stage } from '@/world/playlet/playletStage';
import { game } from '@/zvframework/game';
import type { LOVER_NPC_ID } from '../LOVER_NPC_ID';
import type { Heroine } from './encounters';

export const thoughts = (ground: string, her: Heroine) => stage({ ground }, [person(her, { x: -165, y: -116 })]);

/** What goes through her head as she leaves. Nobody can hold her up. */
export abstract class Thoughts extends playlet<ReturnType<typeof thoughts>>() {
  protected abstract readonly her: Heroine;
  protected abstract readonly figure: string;
  protected abstract readonly words: readonly string[];
  /** What is told when she is gone, who is gone, the task that waits for it, and what the phone says. */
  protected abstract readonly end: {
    blackId: number;
    npcId: (typeof LOVER_NPC_ID)[keyof typeof LOVER_NPC_ID];
    event: 'MSG_FINISH_GUYUYAN_DIARY_MEMORY' | 'MSG_FINISH_QIYUE_DIARY_MEMORY';
    view: string;
  };

  protected override buildUi(): void {
    const she = this[this.her];
    this.cast(she, this.figure).play('sad');
    this.look(she, 'right');
    this.act(this.think(she));
  }
  private *think(she: Node): Script {
    for (const line of this.words) yield this.say(she, line);
    const { blackId, npcId, event, view } = this.end;
    game.mgrDirector.openDialog('vBlackDescDialog', {
      blackId,
      fOnDialogClose: () => {
        game.mgrLove.disappear(npcId);
        game.mgrTask.commitData(event, 1);
        game.mgrDirector.openDialog(view, {}, true);
      },
    });
    this.closeDialog(true);
  }
}
