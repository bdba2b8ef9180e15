/*
 * Gives buildings and decorations their size, picture, buttons and chalk outline, while the
 * subclasses supply the row, the type and what the buttons do. loadBaseData turns the cells of
 * `look` into a content size, and dress later scales the picture to that width. showPlan can come
 * before the thing has loaded, so `bPlan` keeps the wish and loadRes carries it out.
 */
import { assets } from '@/engine/assets';
import { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { depthOf } from '@/world/actors/Actor';
import { theWorld } from '@/world/actors/theWorld';
import type { OperatePanel } from '@/world/building/OperatePanel';
import { Placeable } from '@/world/building/Placeable';
import { DOORSTEP } from '@/world/building/walls';
import { type Cells, MANOR_GRID_W, type ManorBuildType } from '../rows';

/** The part of a row that describes a thing's look. */
export interface Look {
  prefab: string;
  img: string;
  icon: string;
  size: Cells;
}
const ICON = 64;
const FADED = 150;

/** Common parts of buildings and decorations on the land. */
export abstract class ManorThing extends Placeable {
  protected override readonly operateView = 'vManorOperate';
  private plan: Node | null = null;
  private bPlan = false;
  abstract override getType(): ManorBuildType;

  constructor(
    protected readonly look: Look,
    parent: Node,
    override buildId: number,
  ) {
    // `look` and `buildId` are set only after super returns, so loadBaseData, which reads `look`,
    // must not run within the base constructor.
    super(look.prefab, 0, parent);
  }
  get buildingId(): number {
    return this.buildId;
  }
  override loadBaseData(): void {
    super.loadBaseData();
    [this.colLen, this.rowLen] = this.look.size;
    const width = this.colLen * MANOR_GRID_W;
    // The height follows the picture's proportions: a picture of 400 by 300 on cells 200 wide is
    // scaled by 0.5 and gives 150. If the picture's size is unknown, the thing is as high as it is
    // wide.
    this.setContentSize(width, (assets.pictureSize(this.look.img)?.height ?? width) * this.scaleOf(width));
  }
  /** Scales a picture to the width of its cells. */
  private scaleOf(width: number): number {
    return width / (assets.pictureSize(this.look.img)?.width ?? width);
  }
  override loadRes(): void {
    super.loadRes();
    if (this.bPlan) this.showPlan(true);
  }
  protected override dress(ui: Node): void {
    const drawing = ui.addChild(picture(this.look.img));
    drawing.setAnchorPoint(0, 0);
    drawing.scale = this.scaleOf(this.width);
  }
  protected override fillOperate(panel: OperatePanel): void {
    // A uid means that the thing already stands on the land; without one it is still being placed.
    if (this.uid) panel.showDeleteAndUpgrade(this.width, this.height);
    else panel.showCancelAndSure(this.width, this.height);
  }

  /** Shows only a chalk outline while the player clears the wood. */
  showPlan(bPlan: boolean): void {
    this.bPlan = bPlan;
    this.setUiOpacity(bPlan ? 0 : 255);
    // Drawn once, when first needed, and then only switched on and off. Without a `resNode` it has
    // to wait for loadRes.
    if (bPlan && !this.plan && this.resNode) this.plan = this.resNode.addChild(this.drawPlan());
    if (this.plan) this.plan.active = bPlan;
  }
  private drawPlan(): Node {
    // The outline covers the ground the thing occupies, so its height comes from the rows of cells
    // and not from the picture.
    const size = { width: this.width, height: this.rowLen * MANOR_GRID_W };
    const plan = new Node('plan');
    const outline = plan.addChild(picture('game/manor/chalk', size, 'sliced'));
    outline.setAnchorPoint(0, 0);
    const icon = plan.addChild(picture(this.look.icon, { width: ICON, height: ICON }));
    icon.setPosition(size.width / 2, size.height / 2);
    icon.opacity = FADED;
    return plan;
  }

  /** Draws a house behind people who stand at its door. */
  override tryUpdateZIndex(): void {
    super.tryUpdateZIndex();
    // The minimum keeps the depth line at least 20 units below the upper edge of the cells, even
    // for things with few rows.
    if (theWorld.current?.bGameMode) this.zIndex = depthOf(this.y + Math.min(DOORSTEP, this.rowLen * MANOR_GRID_W - 20));
  }
}
