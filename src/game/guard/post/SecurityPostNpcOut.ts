/*
 * Drives a person who enters at an edge of the map, as a chain of walks whose arrival callbacks
 * choose the next state. After the first walk the chain splits: a person without a dog goes to a
 * door, waits there and later passes inside and leaves, while the owner of a dog keeps strolling
 * outside and goes off without using a door. A warning by the guard cuts the stroll short, pays
 * the guard and sends the owner to the mess. The dog is borrowed from a pool, so `destroy()` has
 * to give it back.
 */
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { Node } from '@/engine/node';
import { speech } from '@/kit/speech';
import { flat, icon } from '@/kit/words';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import type { vSecurityPostDialog } from '../views/vSecurityPostDialog';
import { SecurityPostNpc } from './SecurityPostNpc';
import { special_npc_type } from './special_npc_type';
import { edgeOf } from './ways';

const ST_MOVE_TO_OUT = 2;
const ST_MOVE_TO_OUT_DOOR = 3;
const ST_MOVE_TO_INSIDE_DOOR = 5;
const ST_MOVE_TO_INSIDE = 6;
const ST_GET_SHIT = 8;
const ST_LEAVE = 9;

const DOG = 'dogWhite';
/** Distance between the dog and its owner. */
const LEASH = 62;

/** A person from the street who goes home, or only walks a dog. */
export class SecurityPostNpcOut extends SecurityPostNpc {
  readonly leadDogMoveCount = 5;
  protected readonly reasons = { right: ITEM_REASON_DB_ID.guardOutsideRight, wrong: ITEM_REASON_DB_ID.guardOutsideWrong };
  private moveCount = 0;
  private dog: Spine | null = null;
  private leash: Node | null = null;

  constructor(npcId: string, panel: vSecurityPostDialog, layer: Node) {
    super(npcId, panel, layer);
    // The first person created while the flag is set uses it up, so the next one gets no dog
    // unless the panel raises it again. The owner of a dog is made honest, whatever was set
    // before.
    if (panel.canGenerateLeadDog) {
      panel.canGenerateLeadDog = false;
      this.specialType = special_npc_type.leadDog;
      this.bBadGuy = false;
    }
    this.dress();
    if (this.bLeadsDog) this.takeDog();
    this.position = edgeOf(layer);
    const go = (state: number) => () => this.FSM.setNextState(state);
    this.rgCommon(ST_MOVE_TO_OUT, ST_MOVE_TO_INSIDE_DOOR);
    this.rgWay(
      ST_MOVE_TO_OUT,
      () => panel.randomGetOutPos(),
      () => (this.bLeadsDog ? this.stroll() : this.FSM.setNextState(ST_MOVE_TO_OUT_DOOR)),
    );
    this.rgWay(
      ST_MOVE_TO_OUT_DOOR,
      () => this.chooseDoor(0),
      () => this.waitAtDoor(),
    );
    this.rgWay(
      ST_MOVE_TO_INSIDE_DOOR,
      () => this.doorPoint(1),
      () => {
        this.closeDoor();
        this.FSM.setNextState(ST_MOVE_TO_INSIDE);
      },
    );
    this.rgWay(ST_MOVE_TO_INSIDE, () => panel.randomGetInsidePos(), go(ST_LEAVE));
    this.FSM.rgState(ST_GET_SHIT, () => this.cleanUp(), null, null);
    this.rgWay(
      ST_LEAVE,
      () => panel.randomGetInsideLeavePos(),
      () => this.finish(),
    );
  }
  protected override mayBe(): boolean {
    return true;
  }

  // ——— walks with a dog

  private get bLeadsDog(): boolean {
    return this.specialType === special_npc_type.leadDog;
  }
  private takeDog(): void {
    const bubble = this.addChild(speech(icon('paw-prints', 28)), 100).setPosition(30, 112);
    bubble.scale = 0.8;
    this.leash = this.addChild(flat(0xe8492f, { width: 46, height: 2.5 }).build());
    this.dog = game.mgrPool.get('spine', DOG);
    if (!this.dog) return;
    this.addChild(this.dog);
    this.dog.scale = 0.36;
    this.dog.play('walk');
  }
  /** Turns the person and the dog, which walks ahead. */
  override look(side: -1 | 1): void {
    super.look(side);
    // Facing left, `side` is -1: the dog stands at x = -62, and the leash at -36 with an angle of
    // 16.
    this.dog?.setPosition(side * LEASH, -4);
    this.leash?.setPosition(side * 36, 34);
    if (this.leash) this.leash.angle = side * -16;
    // The absolute value keeps the dog facing the right way when the same side is set twice;
    // multiplying `scaleX` by `side` alone would turn it round again.
    if (this.dog) this.dog.scaleX = side * Math.abs(this.dog.scaleX);
  }
  private stroll(): void {
    // The first call comes on arrival at the first outside point. With five moves, calls one to
    // four pick another point and the fifth goes home.
    this.moveCount++;
    if (this.moveCount < this.leadDogMoveCount) this.goTo(this.panel.randomGetOutPos(), () => this.stroll());
    else this.goHome();
  }
  private goHome(): void {
    this.goTo(this.panel.randomGetOutLeavePos(), () => this.destroy());
  }
  protected override ask(): void {
    if (!this.bLeadsDog) {
      super.ask();
      return;
    }
    const { warningStoryId } = this.row;
    if (warningStoryId) game.GameProxy.playStory(warningStoryId, '', [{ content: '警告' }], (option) => option === 1 && this.warn());
  }
  private warn(): void {
    // The answer comes later than the question, and meanwhile the owner may have gone or been
    // warned already. Clearing the title flag makes a second warning pay nothing.
    if (!this.bShowTitle || !this.isValid) return;
    this.bShowTitle = false;
    const reward = this.pays.leadDogReward || 30;
    this.panel.earn(reward, ITEM_REASON_DB_ID.guardWarning, this);
    game.mgrTip.showMsgTip(`干的不错,维护社区环境,奖励${reward}`);
    this.FSM.setNextState(ST_GET_SHIT);
  }
  private cleanUp(): void {
    // The mess is taken off the panel only when the owner reaches it. If there is none, the owner
    // goes home at once.
    const mess = this.panel.getDogShitPos();
    if (!mess) {
      this.goHome();
      return;
    }
    this.goTo(mess, () => {
      this.panel.takeDogShit();
      this.goHome();
    });
  }

  override destroy(): void {
    // Validity is tested before the base class is destroyed, and the field is emptied, so a second
    // call doesn't put the dog into the pool again.
    if (this.isValid && this.dog) game.mgrPool.put(this.dog);
    this.dog = null;
    super.destroy();
  }
}
