import type { Node } from '@/engine/node';
import { playlet, type Script } from '@/world/playlet/Playlet';
import { person, stage } from '@/world/playlet/playletStage';
import { game } from '@/zvframework/game';
import type { ViewName } from '@/zvframework/view/view';
import type { LOVER_NPC_ID } from '../LOVER_NPC_ID';
import type { Heroine } from './encounters';

export const thoughts = (ground: string, her: Heroine, x = -165) => stage({ ground }, [person(her, { x, y: -116 })]);

/** A scene with the thoughts of one person, without any choice. */
export abstract class Thoughts extends playlet<ReturnType<typeof thoughts>>() {
  /** Name of the person's node. The person can also be the player. */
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

/** A heroine's last thoughts, after which she leaves the town. */
export abstract class LastThoughts extends Thoughts {
  protected abstract readonly figure: string;
  /** The text after the heroine has left, her id, the message for tasks, and the next scene. */
  protected abstract readonly end: {
    blackId: number;
    npcId: (typeof LOVER_NPC_ID)[keyof typeof LOVER_NPC_ID];
    event: 'MSG_FINISH_GUYUYAN_DIARY_MEMORY' | 'MSG_FINISH_QIYUE_DIARY_MEMORY';
    view: ViewName;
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
