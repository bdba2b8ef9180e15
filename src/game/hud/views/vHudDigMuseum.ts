import { stopTweens, tween } from '@/engine/tween';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { hudDigging } from '../HudDigging';
import type prefab from './vHudDigMuseum.prefab';

/** Map units in a 尺. */
const FOOT = 10;

/** The search below the museum: the detector finds one place, and then points the way. */
export class vHudDigMuseum extends hudDigging<typeof prefab>() {
  protected readonly ground = {
    detect: () => game.mgrMuseum.openDetector(),
    dig: () => game.mgrMuseum.digTreasure(),
    hoes: { bChangeDigOreTool: true },
  };
  private bPulsing = false;

  protected override refresh(): void {
    const { mgrMuseum, mgrBag } = game;
    const bFound = mgrMuseum.getPitInfo() !== null;
    const bNear = bFound && mgrMuseum.bNearPit;
    this.nodeMuseumOpen.active = !bFound;
    this.nodeMuseumDis.active = bFound;
    this.labelMuseumDistance.string = bNear ? '已靠近' : `${Math.ceil(mgrMuseum.getDistance() / FOOT)}尺`;
    this.labelMuseumDistance.node.y = bNear ? 2 : -17;
    this.nodePointerMuseum.active = !bNear;
    this.nodePointerMuseum.angle = mgrMuseum.getAngle();
    this.labelDetectorMuseumNum.string = `剩余${mgrBag.getItemAmount(ItemConst.ITEM_ID_CULTURAL_RELIC_DETECTOR)}个`;
    this.pulse(bNear);
  }
  /** Lets the digging button pulse once the player is at the right place. */
  private pulse(on: boolean): void {
    if (on === this.bPulsing) return;
    this.bPulsing = on;
    const { node } = this.buttonDig;
    stopTweens(node);
    node.scale = 1;
    if (on) tween(node).to(0.5, { scale: 1.05 }).to(0.5, { scale: 0.95 }).repeat().start();
  }
}
