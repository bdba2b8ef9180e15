/*
 * Shows a place in the grass and turns touches on it into calls to `mgrParkDecoration`. The
 * manager keeps the chosen place and its item and answers changes with messages, after which
 * `refresh` reads both again. The parts are looked up when the picture is first installed, and
 * until then the drawing methods do nothing.
 */
import type { Node } from '@/engine/node';
import { color } from '@/kit/style';
import { say } from '@/kit/words';
import { depthOf } from '@/world/actors/Actor';
import { BuildingBase } from '@/world/actors/BuildingBase';
import { GameController } from '@/world/control/GameController';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { registerTouchHandler, unregisterTouchHandler } from '@/zvframework/touchHandler';
import { loadGridParkDecoration } from './BuildingParkDecoration';
import { part, registerParts } from './pieces';

type Part = 'bg' | 'bgSelect' | 'add' | 'takeOff';

/** A place for a decoration in the grass, visible only while decorating. */
class BuildingParkDecGrid extends BuildingBase {
  private parts: Record<Part, Node> | null = null;

  override loadBaseData(): void {
    super.loadBaseData();
    this.opacity = 0;
  }
  /** Takes the depth of its upper edge, so that its sign hides only figures behind it. */
  override tryUpdateZIndex(): void {
    this.zIndex = depthOf(this.y + this.height / 2);
  }
  override loadRes(): void {
    super.loadRes();
    const node = this.resNode!;
    node.registerInstallEndCallback(() => {
      // `begins` runs for the first installation only, so the decoration and the message listeners
      // are added once. The touch handlers are registered at each installation, matching their
      // removal at each uninstallation.
      const { bg, takeOff } = (this.parts ??= this.begins(node.renderNode));
      registerTouchHandler(bg, () => game.mgrParkDecoration.setCurGridId(this.id));
      registerTouchHandler(takeOff, () => {
        // Item 0 stands for an empty place, so taking off means setting 0, and a place that is
        // already empty is left alone.
        if (game.mgrParkDecoration.getGridItemId(this.id)) game.mgrParkDecoration.setGridItemId(this.id, 0);
      });
    });
    node.registerUninstallEndCallback(() => {
      if (!this.parts) return;
      unregisterTouchHandler(this.parts.bg);
      unregisterTouchHandler(this.parts.takeOff);
    });
  }
  private begins(picture: Node): Record<Part, Node> {
    const find = (name: Part): Node => picture.getChildByName(name)!;
    // The decoration is an actor of its own with the same id as the place, and it stays visible
    // when the place is hidden.
    if (GameController.ins) loadGridParkDecoration(GameController.ins, this.id);
    const onChange = () => this.refresh();
    MsgHandler.registerListeners(this, { MSG_PARK_CUR_GRID_CHANGE: onChange, MSG_PARK_GRID_DEC_CHANGE: onChange });
    return { bg: find('bg'), bgSelect: find('bgSelect'), add: find('add'), takeOff: find('takeOff') };
  }

  override updateInSight(): void {
    if (!this.parts) return;
    if (game.mgrParkDecoration.isDecoration()) {
      this.refresh();
      return;
    }
    this.opacity = 0;
    // Opacity 0 alone would leave the parts active, so they are switched off as well.
    for (const node of Object.values(this.parts)) node.active = false;
  }
  private refresh(): void {
    if (!this.parts) return;
    const { bg, bgSelect, add, takeOff } = this.parts;
    const bSelected = game.mgrParkDecoration.getCurGridId() === this.id;
    const bEmpty = game.mgrParkDecoration.getGridItemId(this.id) === 0;
    this.opacity = 255;
    bg.active = true;
    bgSelect.active = bSelected;
    add.active = bEmpty;
    // A chosen place with an item offers to take it off. If the place is chosen but empty, it
    // shows the plus instead, and if it is filled but not chosen, it shows neither.
    takeOff.active = bSelected && !bEmpty;
  }
}

BuildingBase.registerNpcLogicEntity('BuildingParkDecGrid', BuildingParkDecGrid);

// The names given to the parts must match those that `begins` looks up, since a missing child
// would only be noticed when it is used.
registerParts('BuildingParkDecGrid', () => {
  const takeOff = part('takeOff', 'takeOff', 0, 128);
  takeOff.addChild(say('取下', 'title', { color: color.white, size: 20 }).build()).setPosition(0, 5);
  return [part('bg', 'place', 0, 0), part('bgSelect', 'placeChosen', 0, 0), part('add', 'plus', 0, 0), takeOff];
});
