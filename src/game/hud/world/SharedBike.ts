import { ITEM_REASON_DB_ID } from '@/cfgIds';
import type { Point } from '@/engine/geometry';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { InteractiveDecorate } from '@/world/actors/InteractiveDecorate';
import { GameController } from '@/world/control/GameController';
import { trips } from '@/world/trips';
import { spend } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { pDistance } from '@/zvframework/tools/geometry';

/** 元 for a ride. */
const FARE = 1;
/** Map units in a game minute: three times the walking speed. */
const PACE = 300;
/** Distance from the other bike at which the player gets off. */
const OFF_DISTANCE = 60;

/** A shared bike, which takes the player to any other one. */
class SharedBike extends InteractiveDecorate {
  override updateInSight(): void {
    this.showSpecialInteractiveTitle({
      label: '共享单车',
      kind: 'bike',
      place: { interactiveDisX: 70, interactiveDisY: 60, titleOffsetX: 0, titleOffsetY: 74 },
      onClick: () => this.unlock(),
    });
  }

  /** Free for members of the bicycle club. */
  private get fare(): number {
    return game.mgrGame.isBycycleVip() ? 0 : FARE;
  }
  private unlock(): void {
    const { mgrTip, mgrBag, GameProxy } = game;
    const refusal = trips.busyTip ?? (!mgrBag.affords(this.fare) && '没有钱了');
    if (refusal) {
      mgrTip.showMsgTip(refusal);
      return;
    }
    mgrTip.showMsgTip(this.fare ? `选一辆车停过去，${this.fare}块钱` : '选一辆车停过去，会员免费');
    GameProxy.openSmallMap(true, (to) => to && spend(this.fare, () => this.rideTo(to)));
  }
  private rideTo(to: Readonly<Point>): void {
    const minutes = Math.ceil(pDistance(to, this) / PACE);
    // The player has chosen the same bike.
    if (minutes === 0) return;
    const stop = game.mgrGame.nearestFree({ x: to.x - OFF_DISTANCE, y: to.y }) ?? to;
    game.mgrBag.charge(this.fare, ITEM_REASON_DB_ID.sharedBike);
    GameController.ins?.transmitToPos(stop.x, stop.y);
    game.mgrGameTimer.trySkipTime(60 * minutes);
  }
}

BuildingBase.registerNpcLogicEntity('NPCBike', SharedBike);
