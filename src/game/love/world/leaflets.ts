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

/** Area around the player in which a passer-by can be asked. */
const STREET = { width: 260, height: 160 } as const;
/** A larger area, nearly to the edges of the screen. */
const IN_SIGHT = { width: 480, height: 260 } as const;
const ARM = 70;

/** The player's job with leaflets. */
class RoleWithLeaflets extends RolePart implements LeafletGiver {
  /** The place beside a passer-by to which the player is going. */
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
  /** Returns the next person to ask: the nearest who was not asked lately, also farther away, or else one who can be asked a second time. */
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
  /** Throws a leaflet away beside a passer-by, without asking them. */
  onMsgDiscardFlyer(): void {
    if (this.canDiscardFlayer()) this.bringFlyer(this.somebodyNear()[0], () => this.endFlyer('discard'));
  }
  private bringFlyer(actor: Actor | null | undefined, give: (actor: Actor) => void): void {
    if (!actor) return;
    // The player stays on the same side of the passer-by, wherever that person walks.
    const side = () => Math.sign(this.role.x - actor.x) || 1;
    this.beside = new DelegateVec2(
      () => actor.x + ARM * side(),
      () => actor.y,
    );
    this.role.move2Pos(this.beside, (bArrived) => {
      if (!actor.isVailed()) return;
      // Near a wall there may be no room beside the passer-by, so being close is enough.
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
// For code that has only the actor: `npc.tryLeafletEnd()`.
lend(Actor.prototype, (actor) => ({ tryLeafletEnd: () => answerLeaflet(actor, GameController.ins!.role!.parts.leaflets) }));
roleWays.add(workWay('leaflets', () => game.mgrLove.isLeafleting(), 'roleMoveAnimLoveLeaflet', 'fachuandan_walk', 'fachuandan_idle'));
trips.add({ name: 'leaflets', isOn: () => game.mgrLove.isLeafleting(), hud: 'isLeafleting' });

declare module '@/world/role/roleParts' {
  interface RoleParts {
    leaflets: RoleWithLeaflets;
  }
}
