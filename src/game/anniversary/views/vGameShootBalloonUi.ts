import type { Touch } from '@/engine/touch';
import { GameController } from '@/world/control/GameController';
import { hudPart } from '@/world/HudPart';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { time } from '@/zvframework/tools/texts';
import type prefab from './vGameShootBalloonUi.prefab';

/** Seconds after which a held button goes on turning the slingshot. */
const HELD = 0.5;
/** Map units after which a marble disappears. */
const [WIDE, HIGH] = [1280, 768];

/** Buttons for aiming, shooting and going back to the street. It also moves the marbles in the air. */
export class vGameShootBalloonUi extends hudPart<typeof prefab>() {
  protected override readonly every = 0;
  upTouchFlag = false;
  upTouchStartTime = 0;
  downTouchFlag = false;
  downTouchStartTime = 0;

  override update(dt: number): void {
    super.update(dt);
    if (!this.isResourceLoaded()) return;
    const { mgrAnniversary2024: feast } = game;
    if (this.upTouchFlag && time() - this.upTouchStartTime > HELD) feast.upAngle();
    if (this.downTouchFlag && time() - this.downTouchStartTime > HELD) feast.downAngle();
    for (const shot of [...feast.bullets].reverse()) {
      const [x, y] = [shot.xSpeed * dt, shot.ySpeed * dt];
      shot.bullet.setPosition(shot.bullet.x + x, shot.bullet.y + y);
      shot.movedX += Math.abs(x);
      shot.movedY += Math.abs(y);
      if (shot.movedX <= WIDE && shot.movedY <= HIGH) continue;
      GameController.ins?.role?.parts.slingshot.putBallonToPool(shot.bullet);
      feast.bullets.splice(feast.bullets.indexOf(shot), 1);
    }
  }
  protected override refresh(): void {
    this.labelAmount.string = `×${game.mgrBag.getItemAmount(ItemConst.ITEM_ID_SLINGSHOT_BULLET)}`;
  }
  protected override leave(): void {
    this.upTouchFlag = this.downTouchFlag = false;
  }

  /** Begins to turn the slingshot up. A short tap turns it by one step when the finger leaves. */
  onTouchButtonUp(touch: Touch): void {
    if (touch.bBegin) {
      this.upTouchFlag = true;
      this.upTouchStartTime = time();
    } else if (touch.bEnded || touch.bCancled) {
      this.upTouchFlag = false;
      this.upTouchStartTime = 0;
      game.mgrAnniversary2024.upAngle();
    }
  }
  onTouchButtonDown(touch: Touch): void {
    if (touch.bBegin) {
      this.downTouchFlag = true;
      this.downTouchStartTime = time();
    } else if (touch.bEnded || touch.bCancled) {
      this.downTouchFlag = false;
      this.downTouchStartTime = 0;
      game.mgrAnniversary2024.downAngle();
    }
  }
  onTouchButtonShoot(): void {
    game.mgrAnniversary2024.shoot();
  }
  onTouchButtonBack(): void {
    game.mgrAnniversary2024.exitShoot();
  }
}
