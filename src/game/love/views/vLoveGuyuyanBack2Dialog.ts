/*
 * Plays a visit in two scripts. `arrive` holds the opening talk and then lets the player walk;
 * near the empty place the sign appears, and its touch runs `ask`, which tells the story and leads
 * on to the next scene.
 */
import { playlet, type Script } from '@/world/playlet/Playlet';
import type prefab from './vLoveGuyuyanBack2Dialog.prefab';

/** The player visits 雨烟's parents, who live in a hut after the flood. */
export class vLoveGuyuyanBack2Dialog extends playlet<typeof prefab>() {
  protected override buildUi(): void {
    this.castPlayer(this.nodeRole).trySetAttachment('face', 'sad');
    this.look(this.nodeRole, 'right');
    this.cast(this.nodeFa, 'YuyanFather').play('sad');
    this.look(this.nodeFa, 'right');
    this.cast(this.nodeMa, 'YuyanMother').play('cry');
    this.sortIn(this.nodeElement, this.nodeElement2);
    this.letWalk(this.nodeRole, { left: -690, right: 690, top: -50, bottom: -180 });
    // The target is the empty place at the table and not a parent, so the sign belongs to the
    // middle of the group.
    this.nearButtons = [{ button: this.buttonPaoRole.node, target: this.nodeGuyuyan }];
    this.act(this.arrive());
  }
  private *arrive(): Script {
    yield this.talk(
      [this.nodeRole, '当地人跟我说雨烟的父母暂时住在这里，找他们打听一下情况吧'],
      [this.nodeFa, '女儿....呜呜呜'],
      [this.nodeMa, '我的女儿啊！呜呜呜你在哪里'],
    );
    // Walking starts only here, so the player can't reach the sign during the opening talk.
    this.setFree(true);
  }
  protected override updateAnimation(dt: number): void {
    super.updateAnimation(dt);
    this.sortIn(this.nodeGuyuyan);
  }
  onTouchButtonPaoRole(): void {
    this.answer(this.ask());
  }
  private *ask(): Script {
    yield this.tell(19026110);
    this.leadOn(18, 'vLoveGuyuyanBack3Dialog');
  }
}
