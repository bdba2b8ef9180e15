import type { Node } from '@/engine/node';
import { playlet, type Script } from '@/world/playlet/Playlet';
import { person, stage } from '@/world/playlet/playletStage';
import { game } from '@/zvframework/game';
import type { LOVER_NPC_ID } from '../LOVER_NPC_ID';
import type { Heroine } from './encounters';

export const thoughts = (ground: string, her: Heroine, x = -165) => stage({ ground }, [person(her, { x, y: -116 })]);

/** What goes through somebody's head on the way. Nobody can hold it up. */
export abstract class Thoughts extends playlet<ReturnType<typeof thoughts>>() {
  /** Her place; the player may be there in her stead. */
  protected abstract readonly her: Heroine;
  protected abstract readonly words: readonly string[];
  protected abstract afterwards(): void;

  protected override buildUi(): void {
    const place = this[this.her];
    this.dress(place);
    this.play(place, 'sad');
    this.look(place, 'right');
    this.act(this.think(place));
  }
  protected dress(place: Node): void {
    this.castPlayer(place);
  }
  private *think(place: Node): Script {
    for (const line of this.words) yield this.say(place, line);
    this.afterwards();
  }
}

/** She leaves. */
export abstract class LastThoughts extends Thoughts {
  protected abstract readonly figure: string;
  /** What is told when she is gone, who is gone, the task that waits for it, and what the phone says. */
  protected abstract readonly end: {
    blackId: number;
    npcId: (typeof LOVER_NPC_ID)[keyof typeof LOVER_NPC_ID];
    event: 'MSG_FINISH_GUYUYAN_DIARY_MEMORY' | 'MSG_FINISH_QIYUE_DIARY_MEMORY';
    view: string;
  };

  protected override dress(place: Node): void {
    this.cast(place, this.figure);
  }
  protected afterwards(): void {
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
