import type { Node } from '@/engine/node';
import { tween } from '@/engine/tween';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { rollWheels } from '../truck';
import { tryEnterBaiMaVillage } from '../world/arrival';
import type prefab from './vPigBackDialog.prefab';

/** Width of a piece of road, and its speed in units per second. */
const SCREEN = 1280;
const PACE = 1160 / 3;
/** Place of the truck while the road moves, and its end outside the screen. */
const [MIDDLE, GONE] = [160, -1100] as const;
/** Position of the last sign, the one of the village, at which the truck drives off. */
const VILLAGE = -300;
const [DRIVES_IN, PASSES_SIGN, ROLLS, HURRIES, LEAVES] = [0, 1, 2, 3, 4] as const;

/** The way home with the first sow on a truck. */
export class vPigBackDialog extends dialog<typeof prefab>() {
  private readonly centerPosX = MIDDLE;
  private moveSpeed = PACE;
  private moveState: number = DRIVES_IN;
  private bMoveBegin = false;
  /** The right one of the two pieces of road. */
  private rightBg!: Node;

  override isShadowEnabled(): boolean {
    return false;
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { mgrPig } = game;
    this.rightBg = this.spriteLoad1;
    // The truck is mirrored: it is drawn driving to the right.
    this.nodeCar.scaleX = -1;
    this.nodeLettering.scaleX = -1;
    const sow = mgrPig.getPigByUid(mgrPig.getInitPigUid());
    const row = sow && mgrPig.getPigDbData(sow.pigId);
    if (sow && row) this.figurePig.show(row.spineId, mgrPig.getPigAnim('idle', sow.stage));
    tween(this.nodeMask).delay(0.5).to(1, { opacity: 0 }).start();
    this.drive(this.centerPosX, 1.5)
      .call(() => this.turn(PASSES_SIGN))
      .delay(4)
      .call(() => {
        this.moveSpeed = 5 * PACE;
        this.turn(HURRIES);
      })
      .start();
  }
  private turn(state: number): void {
    this.moveState = state;
  }
  private drive(x: number, wait = 0) {
    return tween(this.nodeCar)
      .delay(wait)
      .to(Math.abs(this.nodeCar.x - x) / this.moveSpeed, { x });
  }

  override update(dt: number): void {
    super.update?.(dt);
    if (!this.isResourceLoaded()) return;
    rollWheels(this, this.moveSpeed, dt);
    const way = this.moveSpeed * dt;
    if (this.moveState === LEAVES) this.leave();
    else if (this.moveState !== DRIVES_IN) this.roll(way);
    if (this.moveState === PASSES_SIGN) this.passSign(way);
    if (this.moveState !== HURRIES) return;
    this.nodePaizi2.x += way;
    if (this.nodePaizi2.x >= VILLAGE) this.turn(LEAVES);
  }
  /** Moves the road without end: a piece that leaves on the right comes again on the left. */
  private roll(way: number): void {
    const pieces = [this.spriteLoad1, this.spriteLoad2] as const;
    for (const piece of pieces) piece.x += way;
    for (const [i, piece] of pieces.entries()) {
      if (piece.x < SCREEN) continue;
      this.rightBg = pieces[1 - i]!;
      piece.x = this.rightBg.x - SCREEN;
    }
  }
  private passSign(way: number): void {
    const sign = this.nodePaizi;
    if (!sign.active) {
      sign.active = true;
      sign.x = -760;
    }
    sign.x += way;
    if (sign.x < SCREEN / 2 + 120) return;
    sign.active = false;
    this.turn(ROLLS);
  }
  private leave(): void {
    if (this.bMoveBegin) return;
    this.bMoveBegin = true;
    this.drive(GONE)
      .call(() =>
        tween(this.nodeMask)
          .to(1, { opacity: 255 })
          .call(() => {
            this.closeDialog(true);
            if (GameController.ins) tryEnterBaiMaVillage(GameController.ins);
          })
          .start(),
      )
      .start();
  }
}
