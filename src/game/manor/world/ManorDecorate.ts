/*
 * Decorations use the placing and look of the base class, with the decoration calls of
 * `game.mgrHouseManor` and their own set of messages. The decoration's id is handed on as the
 * build id, so `buildingId` means a row among the decorations here.
 */
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { MANOR_BUILD_TYPE, type ManorBuildType } from '../rows';
import { ManorThing } from './ManorThing';

const messages = {
  installed: 'MSG_MAP_MANOR_DECORATE_LOAD_OVER_INSTALL',
  uninstalled: 'MSG_MAP_MANOR_DECORATE_LOAD_OVER_UNINSTALL',
  cancelled: 'MSG_MAP_MANOR_DECORATE_CANCEL',
  created: 'MSG_MAP_MANOR_DECORATE_CREATE_SUC',
} as const;

/** A decoration on the land. */
export class ManorDecorate extends ManorThing {
  protected override readonly messages = messages;

  constructor(decorateId: number, parent: Node) {
    super(game.mgrHouseManor.getDecorateDbData(decorateId)!, parent, decorateId);
  }
  override getType(): ManorBuildType {
    return MANOR_BUILD_TYPE.decorate;
  }
  override onClickSure(): void {
    // The message goes out only if the manager reports success.
    if (game.mgrHouseManor.tryDoCreateDecorate(this.areaColIdx, this.areaRowIdx, this.buildingId)) MsgHandler.sendMsg(this.messages.created, this);
  }
  override onClickDelete(): void {
    game.mgrHouseManor.tryDoRemoveDecorate(this.uid);
  }
}
