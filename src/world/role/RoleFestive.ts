import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Actor } from '@/world/actors/Actor';
import { answerLeaflet, isAskedLately, type LeafletGiver } from '@/world/actors/leaflet';
import { LoveLine } from '@/world/actors/loveLine';
import { GameController } from '@/world/control/GameController';
import { trips } from '@/world/trips';
import { AnimNode } from '@/zvframework/AnimNode';
import { DelegateVec2 } from '@/zvframework/DelegateVec2';
import { game } from '@/zvframework/game';
import { RoleFishing } from './RoleFishing';

/** So far away the role looks for somebody to give a leaflet to, and so far from him it stops. */
const STREET = { width: 260, height: 160 } as const;
/** Nearly to the edges of the screen. */
const IN_SIGHT = { width: 480, height: 260 } as const;
const ARM = 70;
const REASON_GIFT = '39';
const SEAT_TAG = 'GALASEAT2024';
/** Those that burn in the hands; others burn beside them. */
const SPARKLERS: Record<number, string> = { 10000268: 'xiannvbang', 10000269: 'xiannvbang2' };

/** What the role does for love and on holidays. */
export abstract class RoleFestive extends RoleFishing implements LeafletGiver {
  /** What the present line makes the role do. */
  loveMotion = '';
  private readonly loveLine = new LoveLine(this, REASON_GIFT, {
    PLAY_ANIM: (motion) => {
      this.loveMotion = motion;
    },
  });
  /** Seconds that a sparkler still burns, and how it is held. */
  fireworksDur = 0;
  sparklerMotion = '';
  private fireworksEff: AnimNode | null = null;
  private seatId = 0;

  // ——— leaflets

  private somebodyNear(): readonly Actor[] {
    return GameController.ins?.getNearbyActorsFlyer(STREET.width, STREET.height) ?? [];
  }
  /** The nearest who has not been asked, if need be across the street; then somebody who can be asked a second time, but no third. */
  private findFlyerActor(): Actor | null {
    const bFresh = (actor: Actor) => !isAskedLately(actor);
    const near = this.somebodyNear();
    const across = () => GameController.ins?.getNearbyActorsFlyer(IN_SIGHT.width, IN_SIGHT.height, bFresh)[0];
    return near.find(bFresh) ?? across() ?? near.find(({ lastDealState }) => lastDealState !== 'annoyed') ?? null;
  }
  get bBringingFlyer(): boolean {
    return this.database.getData('bFlyerSending') === true;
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
    const side = () => Math.sign(this.x - actor.x) || 1;
    const beside = new DelegateVec2(
      () => actor.x + ARM * side(),
      () => actor.y,
    );
    this.move2Pos(beside, (bArrived) => {
      if (!bArrived || !actor.isVailed()) this.database.setData('bFlyerSending', false);
      else {
        this.forward(actor.x - this.x);
        give(actor);
      }
    });
    this.database.setData('bFlyerSending', true);
  }
  override stopWalk(): void {
    super.stopWalk();
    this.database.setData('bFlyerSending', false);
  }
  receiveFlyer(): void {
    this.endFlyer('finish');
  }
  rejectFlyer(): void {
    this.act('fachuandan_beiju', () => {});
  }
  private endFlyer(how: 'finish' | 'discard'): void {
    this.database.setData('bFlyerSending', false);
    game.mgrLove.countFlyer(how);
  }

  // ——— a meal for two

  /** Says a line of the talk and lets it work; `next` comes when it has been read. */
  playLoveDialogue(id: number, next: () => void): void {
    this.loveMotion = '';
    this.loveLine.say(id, next);
  }

  // ——— New Year

  onMsgYear2024FireworksPlayXiannvbang({ itemId }: { itemId: number }): void {
    const row = cfg.getDb('year2024_fireworks_db')[itemId] as { effDurTime: number; animName: string } | undefined;
    this.endSparkler();
    if (!row || !this.resNode) return;
    this.fireworksDur = row.effDurTime;
    this.sparklerMotion = SPARKLERS[itemId] ?? '';
    this.fireworksEff = this.resNode.addChild(new AnimNode(row.animName), 3);
    this.fireworksEff.setPosition(0, 70);
  }
  private endSparkler(): void {
    this.fireworksDur = 0;
    this.fireworksEff?.destroy();
    this.fireworksEff = null;
  }
  protected updateSparkler(dt: number): void {
    if (this.fireworksDur <= 0) return;
    this.fireworksDur -= dt;
    if (this.fireworksDur <= 0) this.endSparkler();
  }

  /** Sits down for the show: the camera looks to the stage. Whoever walks gets up again. */
  seat2024GalaSeat(seatId: number, seatPos: Readonly<Point>): void {
    this.setPosition(seatPos.x, seatPos.y);
    this.seatId = seatId;
    game.mgrNewYear2024.setMySeat(seatId);
    const stage = game.mgrNewYear2024.nodeWuTai?.parent?.parent?.parent;
    if (stage) GameController.ins?.changeShiftingY(stage.x - this.x, stage.y - this.y - 200);
    game.mgrGame.setVehicleNoneTag(SEAT_TAG, true);
    this.playIdleAnim();
  }
  get bSeated(): boolean {
    return this.seatId !== 0;
  }
  leaveGalaSeat(): void {
    if (!this.seatId) return;
    this.seatId = 0;
    game.mgrNewYear2024.setMySeat(0);
    GameController.ins?.changeShiftingY(0, 0);
    game.mgrGame.setVehicleNoneTag(SEAT_TAG, false);
  }
  override OnMsgMainRoleMove(direction: Readonly<Point>): void {
    this.leaveGalaSeat();
    super.OnMsgMainRoleMove(direction);
  }
  override move2Pos(point: Readonly<Point>, done?: (bArrived: boolean) => void): void {
    this.leaveGalaSeat();
    super.move2Pos(point, done);
  }
}

trips.add({ name: 'gala', isOn: () => GameController.ins?.role?.bSeated ?? false, end: () => GameController.ins?.role?.leaveGalaSeat() });
