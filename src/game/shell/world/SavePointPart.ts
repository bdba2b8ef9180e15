import { ASSET, assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { Spine } from '@/zvframework/Spine';

/** Scale of the figure, which is drawn twice as large as it stands on the map. */
const SCALE = 0.5;

/** One half of the save star. Its animation is the child "spine" of the picture. */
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
  /** Plays an animation. If the picture isn't loaded yet, it begins as soon as that is there. */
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

/** Registers the picture of a half, with the animation that it plays at first. */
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
