import type { Point } from '@/engine/geometry';
import { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { BuildingBase } from './BuildingBase';

/** A house whose picture changes once, by a sign, a scaffold or flags. */
export abstract class ChangingBuilding extends BuildingBase {
  private before: Node | null = null;
  private since: Node | null = null;

  /** Pictures before and since the change, and their place; without a path nothing is shown. */
  protected abstract readonly pictures: { before?: string; since?: string; at: Readonly<Point> };
  protected abstract hasChanged(): boolean;

  override loadRes(): void {
    super.loadRes();
    this.resNode?.registerInstallEndCallback(() => {
      const { before, since, at } = this.pictures;
      const hang = (name: string, path: string) => {
        const node = new Node(name);
        node.addComponent(Sprite).loadSpriteFrame(path);
        return this.resNode!.addChild(node, 1).setPosition(at.x, at.y);
      };
      this.before = before ? hang('iconOld', before) : null;
      this.since = since ? hang('iconNew', since) : null;
      this.showPresent();
    }, 1);
  }
  override updateInSight(): void {
    super.updateInSight();
    this.showPresent();
  }
  private showPresent(): void {
    const changed = this.hasChanged();
    if (this.before) this.before.active = !changed;
    if (this.since) this.since.active = changed;
  }
}
