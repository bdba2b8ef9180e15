/*
 * Gives a shop its size, picture, buttons and dialogs, both while it is being dragged and once it
 * stands on the ground. A shop without a `uid` is the dragged one: it is dressed with `MovingIn`
 * and offers cancel and confirm, whereas a standing one has a level picture and offers removal and
 * upgrade. In the street, `updateInSight` hands over to `ShopFront`, which chooses between
 * building site and shop and calls back `refreshLevel` for the latter.
 */
import { assets } from '@/engine/assets';
import type { Node } from '@/engine/node';
import { Sprite } from '@/engine/sprite';
import { picture, show } from '@/kit/build';
import { depthOf } from '@/world/actors/Actor';
import { theWorld } from '@/world/actors/theWorld';
import type { OperatePanel } from '@/world/building/OperatePanel';
import { DOORSTEP } from '@/world/building/walls';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { MovingIn } from '../build/MovingIn';
import { type BuildMapBuildRow, MAP_BUILD_TYPE, type MapBuildType } from '../rows';
import { DistrictThing } from './DistrictThing';
import { ShopFront } from './ShopFront';

/**
 * Must have the same keys as the messages of `MapBuildDecorate`, since the common base declares
 * the field that both override.
 */
const messages = {
  installed: 'MSG_MAP_BUILD_BUILD_LOAD_OVER_INSTALL',
  uninstalled: 'MSG_MAP_BUILD_BUILD_LOAD_OVER_UNINSTALL',
  cancelled: 'MSG_MAP_BUILD_BUILD_CANCEL',
  created: 'MSG_MAP_BUILD_BUILD_CREATE_SUC',
} as const;

/** A shop of the new district: one that is built, or one that the player is dragging. */
export class MapBuildBuild extends DistrictThing {
  protected override readonly messages = messages;
  private lv!: Node;
  private movingIn: MovingIn | null = null;

  constructor(buildId: number, parent: Node) {
    // The row is looked up from the argument, as `this` cannot be used before `super` returns.
    super(game.mgrMapBuild.getBuildDbData(buildId)!.prefab, parent, buildId);
  }
  override getType(): MapBuildType {
    return MAP_BUILD_TYPE.build;
  }
  /** The shop's row at its present level. A new shop has level 1. */
  get row(): BuildMapBuildRow {
    const { mgrMapBuild } = game;
    return mgrMapBuild.getBuildDbData(this.buildId, mgrMapBuild.getBuildInfo(this.uid)?.lv)!;
  }
  override loadBaseData(): void {
    super.loadBaseData();
    // The width follows from the cells, the height from the picture; 300 stands in if the
    // picture's size is not known.
    this.measure(this.row.areaSize, assets.pictureSize(this.row.texture)?.height ?? 300);
  }

  protected override dress(ui: Node): void {
    if (!this.uid) {
      // Drops the last character of the texture path, so "shop1" would give "shop".
      this.movingIn = ui.addChild(new MovingIn(this.row.texture.slice(0, -1)));
      return;
    }
    this.lv = ui.addChild(picture(this.row.texture));
    this.lv.name = 'lv';
    this.lv.setAnchorPoint(0, 0);
  }
  protected override refreshUiOpacity(): void {
    // While dragged, only the shell of `MovingIn` takes the opacity, so its other parts are left
    // as they are.
    if (this.movingIn) this.movingIn.shell.opacity = this.uiOpacity;
    else super.refreshUiOpacity();
  }
  override showFit(bFits: boolean): void {
    this.movingIn?.showFit(bFits);
  }
  refreshLevel(): void {
    // `lv` exists only after `dress` has run for a shop with a `uid`, so this must not be called
    // on a dragged one.
    show(this.lv.getComponent(Sprite)!, this.row.texture);
  }

  protected override fillOperate(panel: OperatePanel): void {
    if (this.uid) panel.showDeleteAndUpgrade(this.width, this.height);
    else panel.showCancelAndSure(this.width, this.height);
  }
  override onClickSure(): void {
    // Sent only when the dialog calls back, not at the tap itself.
    const fOnCb = () => MsgHandler.sendMsg(messages.created, this);
    game.mgrDirector.openDialog('vMapBuildSureDialog', { buildRef: this, type: MAP_BUILD_TYPE.build, fOnCb });
  }
  override onClickDelete(): void {
    if (game.mgrMapBuild.getBuildInfo(this.uid)?.bRemoveIng) game.mgrTip.showMsgTip('正在拆除中，请耐心等待');
    else game.mgrDirector.openDialog('vMapBuildDeleteDialog', { buildRef: this, type: MAP_BUILD_TYPE.build, fOnCb: () => this.hideOperate() });
  }
  override onClickUpgrade(): void {
    const { mgrMapBuild, mgrTip, mgrDirector } = game;
    const info = mgrMapBuild.getBuildInfo(this.uid);
    if (!info) return;
    // The order matters: a shop that is being built or removed is turned away before its level is
    // looked at. The top level is the one without a following row: if rows end at level 3, a level
    // 3 shop asks for row 4 and gets none.
    if (info.bBuildIng) mgrTip.showMsgTip('正在建设中，请耐心等待建设完毕');
    else if (info.bRemoveIng) mgrTip.showMsgTip('正在拆除中，不可进行升级操作');
    else if (!mgrMapBuild.getBuildDbData(this.buildId, info.lv + 1)) mgrTip.showMsgTip('已经最高级了');
    else mgrDirector.openDialog('vMapBuildUpgradeDialog', { buildRef: this, fOnCb: () => this.hideOperate() });
  }

  // ——— in the street

  private readonly front = new ShopFront(this);
  override fitPanels(scale: number): void {
    super.fitPanels(scale);
    this.front.fitPanels(scale);
  }
  override updateInSight(): void {
    // The refresh needs the loaded nodes and a record, and a dragged shop has no record.
    if (!this.uid || !this.isResLoaded()) return;
    // Comes before the check for the player, so the site and its remaining time are kept up even
    // in a world without a role.
    this.refreshViewUnderConstruction();
    const role = theWorld.current?.role;
    if (!role) return;
    this.opacity = this.front.opacityFor(role);
    this.front.showTitle();
  }
  /** Shows the building site with its remaining time, or the shop at its level. */
  refreshViewUnderConstruction(): void {
    this.front.refresh(this.nodeUi);
  }
  checkContent(): void {
    this.front.checkContent();
  }
  /** Sorts the house so that people on its doorstep are drawn in front of it. */
  override tryUpdateZIndex(): void {
    super.tryUpdateZIndex();
    if (theWorld.current?.bGameMode) this.zIndex = depthOf(this.y + DOORSTEP);
  }
}
