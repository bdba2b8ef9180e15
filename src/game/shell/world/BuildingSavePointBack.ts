import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import { BuildingBase } from '@/world/actors/BuildingBase';
import type { BuildingSavePoint, StarAnimation } from './BuildingSavePoint';

/** How bright it is while each of them plays. */
const LIGHTS: Record<`${StarAnimation}_b`, number> = { idle01_b: 0, bianda_b: 255, idle02_b: 190, bianxiao_b: 0 };

/** The light that rises behind whoever stands on the star. */
export class BuildingSavePointBack extends BuildingBase {
  private animation: keyof typeof LIGHTS = 'idle01_b';

  /** Its place is that of the star. */
  override loadBaseData(): void {}
  standBehind({ x, y, width, height, anchorX, anchorY }: BuildingSavePoint, distance: number): void {
    this.setContentSize(width, height);
    this.setAnchorPoint(anchorX, anchorY);
    this.setPosition(x, y + distance);
  }

  override loadRes(): void {
    super.loadRes();
    if (this.resNode) this.resNode.opacity = LIGHTS[this.animation];
  }
  /** What is asked before the picture is there holds when it comes. */
  setAnimation(name: keyof typeof LIGHTS): void {
    this.animation = name;
    const picture = this.resNode;
    if (!picture) return;
    stopTweens(picture);
    tween(picture).to(0.5, { opacity: LIGHTS[name] }, ease.quadOut).start();
  }
}
BuildingBase.registerNpcLogicEntity('BuildingSavePointBack', BuildingSavePointBack);
