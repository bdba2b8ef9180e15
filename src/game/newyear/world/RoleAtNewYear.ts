import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import { GameController } from '@/world/control/GameController';
import { addRolePart, RolePart } from '@/world/role/roleParts';
import { roleWays } from '@/world/role/roleWays';
import { trips } from '@/world/trips';
import { AnimNode } from '@/zvframework/AnimNode';
import { game } from '@/zvframework/game';
import { MESSAGE } from '@/zvframework/MESSAGE';
import { MsgHandler } from '@/zvframework/MsgHandler';

const SEAT_TAG = 'GALASEAT2024';
/** The view from the first row: over the heads, up to the roof of the stage. */
const FIRST_ROW = { up: 348, zoom: 1 } as const;
/** Animations for sparklers that the player holds. Other fireworks burn beside the player. */
const SPARKLERS: Record<number, string> = { 10000268: 'xiannvbang', 10000269: 'xiannvbang2' };

/** The player's sparkler, and their seat at the gala. */
class RoleAtNewYear extends RolePart {
  /** `fireworksDur`: seconds that the sparkler still burns. `sparklerMotion`: the animation for holding it. */
  fireworksDur = 0;
  sparklerMotion = '';
  private fireworksEff: AnimNode | null = null;
  private seatId = 0;

  override begin(): void {
    MsgHandler.registerListeners(this, { [MESSAGE.MSG_YEAR2024_FIREWORKS_PLAY_XIANNVBANG]: this.onMsgYear2024FireworksPlayXiannvbang });
  }

  onMsgYear2024FireworksPlayXiannvbang({ itemId }: { itemId: number }): void {
    const row = cfg.get_year2024_fireworks_db(itemId);
    this.endSparkler();
    if (!row || !this.role.resNode) return;
    this.fireworksDur = row.effDurTime;
    this.sparklerMotion = SPARKLERS[itemId] ?? '';
    this.fireworksEff = this.role.resNode.addChild(new AnimNode(row.animName), 3);
    this.fireworksEff.setPosition(0, 70);
  }
  private endSparkler(): void {
    this.fireworksDur = 0;
    this.fireworksEff?.destroy();
    this.fireworksEff = null;
  }
  override update(dt: number): void {
    if (this.fireworksDur <= 0) return;
    this.fireworksDur -= dt;
    if (this.fireworksDur <= 0) this.endSparkler();
  }

  /** Seats the player for the show and turns the view to the stage. Walking makes them stand up. */
  seat2024GalaSeat(seatId: number, seatPos: Readonly<Point>): void {
    this.role.setPosition(seatPos.x, seatPos.y);
    this.seatId = seatId;
    game.mgrNewYear2024.setMySeat(seatId);
    const stage = game.mgrNewYear2024.nodeWuTai?.parent?.parent?.parent;
    const world = GameController.ins;
    if (stage) world?.changeShiftingY(stage.x - this.role.x, stage.y - this.role.y - 200);
    if (world) world.wantedView = FIRST_ROW;
    game.mgrGame.setVehicleNoneTag(SEAT_TAG, true);
    this.role.playIdleAnim();
  }
  get bSeated(): boolean {
    return this.seatId !== 0;
  }
  leaveGalaSeat(): void {
    if (!this.seatId) return;
    this.seatId = 0;
    game.mgrNewYear2024.setMySeat(0);
    GameController.ins?.changeShiftingY(0, 0);
    GameController.ins?.lookAsUsual();
    game.mgrGame.setVehicleNoneTag(SEAT_TAG, false);
  }
  override leave(): void {
    this.leaveGalaSeat();
  }
}

addRolePart('newYear', RoleAtNewYear);
roleWays.add({
  name: 'sparkler',
  isOn: ({ parts }) => parts.newYear.fireworksDur > 0,
  idle: ({ parts }) => parts.newYear.sparklerMotion,
});
const atGala = (): RoleAtNewYear | undefined => GameController.ins?.role?.parts.newYear;
trips.add({ name: 'gala', isOn: () => atGala()?.bSeated ?? false, hud: 'bAtGala', end: () => atGala()?.leaveGalaSeat() });
trips.add({ name: 'galaShow', isOn: () => game.mgrNewYear2024.isWatching(), bHoldsClock: true });

declare module '@/world/role/roleParts' {
  interface RoleParts {
    newYear: RoleAtNewYear;
  }
}
