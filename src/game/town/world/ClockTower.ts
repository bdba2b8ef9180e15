import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { game } from '@/zvframework/game';

/** Height of the middle of the dial above the ground. */
const DIAL = 304;

/** The clock tower, whose hands show the time of the game. */
class ClockTower extends BuildingBase {
  private readonly hour = this.hand('hour', 0.68);
  private readonly minute = this.hand('minute', 1);

  private hand(name: string, length: number): Node {
    const hand = new Node(name).setAnchorPoint(0.5, 0.1);
    hand.scaleY = length;
    hand.addComponent(Sprite).loadSpriteFrame('map/clockHand');
    return hand;
  }
  override loadRes(): void {
    super.loadRes();
    this.resNode?.registerInstallEndCallback(() => {
      for (const hand of [this.hour, this.minute]) this.resNode!.addChild(hand, 1).setPosition(0, DIAL);
    }, 1);
  }
  override updateInSight(): void {
    super.updateInSight();
    const now = game.mgrGameTimer.getHour();
    this.setHour(30 * now);
    this.setMin(360 * (now % 1));
  }
  /** Degrees clockwise from twelve. */
  setHour(rotation: number): void {
    this.hour.angle = -rotation;
  }
  setMin(rotation: number): void {
    this.minute.angle = -rotation;
  }
}

BuildingBase.registerNpcLogicEntity('BuildingZhongLou', ClockTower);
