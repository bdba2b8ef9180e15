import { Actor } from '@/world/actors/Actor';
import { GameController } from '@/world/control/GameController';
import { workWay } from '@/world/role/errands';
import { addRolePart, RolePart } from '@/world/role/roleParts';
import { roleWays } from '@/world/role/roleWays';
import { trips } from '@/world/trips';
import { DelegateVec2 } from '@/zvframework/DelegateVec2';
import { game } from '@/zvframework/game';
import { lend } from '@/zvframework/lend';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { pDistance } from '@/zvframework/tools/geometry';
import { answerLeaflet, isAskedLately, isPestered, type LeafletGiver } from './answerLeaflet';

/** So far away the role looks for somebody to give a leaflet to, and so far from him it stops. */
const STREET = { width: 260, height: 160 } as const;
/** Nearly to the edges of the screen. */
const IN_SIGHT = { width: 480, height: 260 } as const;
const ARM = 70;

/** The role with a stack of leaflets. */
class RoleWithLeaflets extends RolePart implements LeafletGiver {
  /** Where it goes to give one away. */
  private beside: DelegateVec2 | null = null;

  override begin(): void {
    MsgHandler.registerListeners(this, {
      [MESSAGE.LOVE_HANDOUT_FLYER]: this.onMsgHandoutFlyer,
      [MESSAGE.LOVE_DISCARD_FLYER]: this.onMsgDiscardFlyer,
    });
  }

  private somebodyNear(): readonly Actor[] {
    return GameController.ins?.getNearbyActorsFlyer(STREET.width, STREET.height) ?? [];
  }
  /** The nearest who has not been asked, if need be across the street; then somebody who can be asked a second time, but no third. */
  private findFlyerActor(): Actor | null {
    const bFresh = (actor: Actor) => !isAskedLately(actor);
    const near = this.somebodyNear();
    const across = () => GameController.ins?.getNearbyActorsFlyer(IN_SIGHT.width, IN_SIGHT.height, bFresh)[0];
    return near.find(bFresh) ?? across() ?? near.find((actor) => !isPestered(actor)) ?? null;
  }
  get bBringingFlyer(): boolean {
    return this.beside !== null && this.role.target === this.beside;
  }
  canHandOutFlyer(): boolean {
    return game.mgrLove.isLeafleting() && !this.bBringingFlyer && this.findFlyerActor() !== null;
  }
  canDiscardFlayer(): boolean {
    return game.mgrLove.isLeafleting() && this.somebodyNear().length > 0;
  }
  onMsgHandoutFlyer(): void {
    if (this.canHandOutFlyer()) this.bringFlyer(this.findFlyerActor(), (actor) => answerLeaflet(actor, this));
  }
  /** Put down beside somebody: nobody asks him. */
  onMsgDiscardFlyer(): void {
    if (this.canDiscardFlayer()) this.bringFlyer(this.somebodyNear()[0], () => this.endFlyer('discard'));
  }
  private bringFlyer(actor: Actor | null | undefined, give: (actor: Actor) => void): void {
    if (!actor) return;
    // On the side on which the role stands, wherever he walks.
    const side = () => Math.sign(this.role.x - actor.x) || 1;
    this.beside = new DelegateVec2(
      () => actor.x + ARM * side(),
      () => actor.y,
    );
    this.role.move2Pos(this.beside, (bArrived) => {
      if (!actor.isVailed()) return;
      // Some stand so close to a wall that there is no room beside them: an arm is long enough.
      if (!bArrived && pDistance(actor, this.role) > 2 * ARM) {
        game.mgrTip.showMsgTip('递不到他手里，换个人吧。');
        return;
      }
      this.role.forward(actor.x - this.role.x);
      give(actor);
    });
  }
  receiveFlyer(): void {
    this.endFlyer('finish');
  }
  rejectFlyer(): void {
    this.role.act('fachuandan_beiju', () => {});
  }
  private endFlyer(how: 'finish' | 'discard'): void {
    game.mgrLove.countFlyer(how);
  }
}

addRolePart('leaflets', RoleWithLeaflets);
// The same for code that has the actor at hand: `npc.tryLeafletEnd()`.
lend(Actor.prototype, (actor) => ({ tryLeafletEnd: () => answerLeaflet(actor, GameController.ins!.role!.parts.leaflets) }));
roleWays.add(workWay('leaflets', () => game.mgrLove.isLeafleting(), 'roleMoveAnimLoveLeaflet', 'fachuandan_walk', 'fachuandan_idle'));
trips.add({ name: 'leaflets', isOn: () => game.mgrLove.isLeafleting(), hud: 'isLeafleting' });

declare module '@/world/role/roleParts' {
  interface RoleParts {
    leaflets: RoleWithLeaflets;
  }
}
