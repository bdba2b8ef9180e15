import { ASSET, assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { Spine } from '@/zvframework/Spine';

/** Figures are drawn twice as large as they stand on the map. */
const SCALE = 0.5;

/** One half of a star on the pavement: what moves is the child "spine" of its picture. */
export abstract class SavePointPart extends BuildingBase {
  protected spine: Spine | null = null;
  private wanted: { name: string; loop: boolean } | null = null;

  override loadRes(): void {
    super.loadRes();
    this.resNode!.registerInstallEndCallback(() => {
      this.spine = this.resNode!.renderNode.getChildByName('spine') as Spine;
      if (this.wanted) this.spine.play(this.wanted.name, this.wanted.loop);
    });
  }
  /** What is asked before the picture is there holds when it comes. */
  setAnimation(name: string, loop = true, onEnd?: () => void): void {
    this.wanted = { name, loop };
    const { spine } = this;
    if (!spine?.isLoaded()) {
      super.playAnim(name, 0, loop, onEnd);
      return;
    }
    if (spine.getCurAnimation() === name) return;
    spine.skeleton.setCompleteListener(
      loop || !onEnd
        ? null
        : () => {
            spine.unregisterEventCallback();
            onEnd();
          },
    );
    spine.play(name, loop);
  }
}

/** The picture of a half, as it stands until something else is asked of it. */
export function registerPart(name: string, figure: string, animation: string, prepare?: (spine: Spine) => void): void {
  assets.register(`game/prefabs/${name}`, ASSET.prefab, () => () => {
    const node = new Node(name);
    const spine = new Spine(figure);
    spine.name = 'spine';
    spine.scale = SCALE;
    prepare?.(spine);
    spine.play(animation);
    node.addChild(spine);
    return node;
  });
}
