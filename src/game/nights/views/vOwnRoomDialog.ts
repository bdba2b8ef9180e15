import { ASSET, type AssetKind } from '@/engine/assets';
import type { Touch } from '@/engine/touch';
import { scenePicture } from '@/kit/windowSky';
import { playlet, type Script } from '@/world/playlet/Playlet';
import { game } from '@/zvframework/game';
import { randomOne } from '@/zvframework/tools/random';
import type prefab from './vOwnRoomDialog.prefab';

const roomByDay = () => game.mgrRentHouse.getRoomByDay();
const FLOOR = { left: -440, right: 440, top: -130, bottom: -240 };
const alone = ['门一关，街就小了。', '水龙头在唱。今天唱得还行。', '墙有点空。空也是我的空。'];
/** What he says, and what she answers. */
const together = [
  ['姐，我数过了，从门到床七步。', '……明天买张地图。'],
  ['姐，隔壁咳嗽了两声，我也咳了两声。', '那就算认识了。'],
  ['姐，关着门，钱会不会少花一点？', '会。就是门也想出去。'],
] as const;

/** The room that is rented by the month, by day: one may come in, walk about, and go again. */
export class vOwnRoomDialog extends playlet<typeof prefab>() {
  override _getPreloadRess(): { path: string; assetType: AssetKind }[] {
    return [{ path: `scene/${roomByDay()}`, assetType: ASSET.spriteFrame }];
  }
  protected override buildUi(): void {
    const { nodeRole, nodeBrother } = this;
    this.spriteGround.node.addChild(scenePicture(roomByDay(), this.spriteGround.node.width));
    this.castPlayer(nodeRole);
    nodeBrother.active = game.mgrGameRole.gameRoleId === 2 && !game.mgrBrother.isInClass();
    if (nodeBrother.active) this.cast(nodeBrother, game.mgrBrother.look);
    this.look(nodeBrother, 'right');
    this.letWalk(nodeRole, FLOOR);
    this.setFree(true);
    this.act(this.comeHome());
  }
  private *comeHome(): Script {
    yield this.wait(0.6);
    if (!this.nodeBrother.active) yield this.say(this.nodeRole, randomOne(alone)!);
    else {
      const [says, answer] = randomOne(together)!;
      yield this.talk([this.nodeBrother, says], [this.nodeRole, answer]);
    }
  }
  onTouchButtonOut(touch: Touch): void {
    if (touch.isClick()) this.closeDialog();
  }
}
