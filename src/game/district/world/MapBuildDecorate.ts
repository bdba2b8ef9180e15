/*
 * Gives an ornament its size, picture and buttons, and in the street a title if one can do
 * something with it. As with shops, a missing `uid` marks a piece that is still being dragged.
 * Unlike shops, ornaments have no levels and no dialogs: confirming and removing go straight to
 * `mgrMapBuild`.
 */
import { assets } from '@/engine/assets';
import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import type { OperatePanel } from '@/world/building/OperatePanel';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { MAP_BUILD_TYPE, type MapBuildType } from '../rows';
import { DistrictThing } from './DistrictThing';

const messages = {
  installed: 'MSG_MAP_BUILD_DECORATE_LOAD_OVER_INSTALL',
  uninstalled: 'MSG_MAP_BUILD_DECORATE_LOAD_OVER_UNINSTALL',
  cancelled: 'MSG_MAP_BUILD_DECORATE_CANCEL',
  created: 'MSG_MAP_BUILD_DECORATE_CREATE_SUC',
} as const;

/** An ornament of the new district: one that stands there, or one that the player is dragging. */
export class MapBuildDecorate extends DistrictThing {
  protected override readonly messages = messages;

  constructor(decorateId: number, parent: Node) {
    super(game.mgrMapBuild.getDecorateDbData(decorateId)!.prefab, parent, decorateId);
  }
  override getType(): MapBuildType {
    return MAP_BUILD_TYPE.decorate;
  }
  private get texture(): string {
    // The name passed to the constructor is the row's `prefab`, so it also selects the picture
    // file.
    return `game/district/${this.name}`;
  }
  override loadBaseData(): void {
    super.loadBaseData();
    // The row gives the cells, the picture gives the height; 100 is used if the picture's size is
    // not known.
    this.measure(game.mgrMapBuild.getDecorateDbData(this.buildId)!.size, assets.pictureSize(this.texture)?.height ?? 100);
  }
  protected override dress(ui: Node): void {
    ui.addChild(picture(this.texture)).setAnchorPoint(0, 0);
  }

  protected override fillOperate(panel: OperatePanel): void {
    if (this.uid) panel.showDelete(this.width, this.height);
    else panel.showCancelAndSure(this.width, this.height);
  }
  override onClickSure(): void {
    // The message goes out only if the manager accepts the new piece; after a refusal nothing is
    // announced.
    if (game.mgrMapBuild.tryDoCreateDecorate(this.areaId, this.areaColIdx, this.areaRowIdx, this.buildId))
      MsgHandler.sendMsg(this.messages.created, this);
  }
  override onClickDelete(): void {
    game.mgrMapBuild.tryDoRemoveDecorate(this.uid);
  }

  // ——— in the street

  /** Shows the title of an ornament that offers a talk or an action, such as sitting on a bench. */
  override updateInSight(): void {
    const { uid, buildId, x, y, width, height } = this;
    const row = game.mgrGame.getNpcFeedbackConfig(this.interactiveName);
    // No title for a piece being dragged, one without a feedback row, or one that its own row
    // declares not interactive.
    if (!uid || !row || !game.mgrMapBuild.getDecorateDbData(buildId)!.bCanInteractive) return;
    // The row's offsets count from the middle of the piece, so half the size is added: a width of
    // 120 and an `interactiveDisX` of 10 give 70. `titleOffsetY` is taken as it is. The offsets
    // are relative to the piece, while `effX` and `effY` are map positions.
    const place = {
      interactiveDisX: width / 2 + row.interactiveDisX,
      interactiveDisY: height / 2 + row.interactiveDisY,
      titleOffsetX: width / 2 + row.titleOffsetX,
      titleOffsetY: row.titleOffsetY,
      effX: x + width / 2,
      effY: y + height / 2,
    };
    this.showSpecialInteractiveTitle({ label: row.npcName, place, onClick: () => this.startInteractive() });
  }
}
