import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID, ITEM_REASON_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import { stopTweens, tween } from '@/engine/tween';
import { purseText } from '@/kit/purse';
import { spend } from '@/world/work/takeTime';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import type { VideoSeen } from '@/zvframework/messages';
import { Spine } from '@/zvframework/Spine';
import { randomOne } from '@/zvframework/tools/random';
import { catchSecondTap } from '@/zvframework/view/lateTap';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vClothDialog.prefab';
import type { vClothItem } from './vClothItem';

const SOLD_HERE = 1;
const SCALE = 1.12;
/** 元 from which the first tap only tries a thing on. */
const DEAR = 100;
const greetings = ['这面镜子瘦人，别告诉它。', '贵的先照镜子，再点才算买。', '今天想当谁？', '橱窗那位也没下班，不急。'];
// Bought clothes lie in the bag, so each line tells the player to put them on there.
const praise = [
  '转一圈！……出门前，去背包里换上。',
  '你看，它认得你。去背包里穿上吧。',
  '镜子都往前凑了。背包里点“穿上”。',
  '标签我剪了，别退。背包里换上就走。',
];

/** The clothes shop. It shows the player in what they have just bought; they put it on from the bag. */
export class vClothDialog extends dialog<typeof prefab>() {
  private reflection!: Spine;
  /** Item id of the expensive thing that is tried on and not bought yet; 0 for none. */
  private triedOn = 0;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.keeper.say(randomOne(greetings)!);
    this.reflection = new Spine(game.mgrGameRole.getRoleRes('spineBase') ?? 'spine/role');
    this.reflection.scale = SCALE;
    game.mgrGame.tryUpdateRoleAppearance(this.reflection);
    this.reflection.play('idle');
    this.nodeMirror.addChild(this.reflection);
    this.nodeList.setCells('vClothItem', (item: vClothItem, clothId: number) => {
      item.context.fOnClick = (id) => this.choose(id);
      item.fillData(clothId);
    });
    const sold = Object.values(cfg.get_role_cloth_db_map())
      .filter(({ type, adEventId }) => type === SOLD_HERE && (!adEventId || game.mgrAd.preCheckAdNoCd(adEventId)))
      .map(({ id }) => id);
    this.nodeList.setDatas(sold);
    // Scrolls to the thing that a step asks for.
    this.nodeList.jumpToData(game.mgrPlot.getSoughtItems().find((itemId) => sold.includes(itemId)) ?? 0);
    this.refreshMoney();
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId, userData }: VideoSeen<{ id?: number }>) => {
        if (adEventId === AD_EVENT_DB_ID.kvideo_cloth_free && userData?.id && this.isFree(userData.id)) this.give(userData.id);
      },
    });
  }
  private refreshMoney(): void {
    this.labelMoney.string = purseText();
  }
  /** Whether this item can still be had for a video: only if it is on offer for one, and only once. */
  private isFree(clothId: number): boolean {
    return cfg.get_role_cloth_db(clothId)?.adEventId !== undefined && game.mgrBag.getItemAmountIncludeWarehouse(clothId) === 0;
  }

  private choose(clothId: number): void {
    const { mgrAd, mgrBag, mgrTip } = game;
    const { adEventId, price } = cfg.get_role_cloth_db(clothId)!;
    if (mgrBag.getItemAmountIncludeWarehouse(clothId) > 0) return;
    if (adEventId) mgrAd.triggerAdEvent(adEventId, { id: clothId }, true);
    else if (mgrBag.gold < price) mgrTip.showMsgTip('金钱不足!');
    else if (price >= DEAR && this.triedOn !== clothId) {
      this.triedOn = clothId;
      this.keeper.say(`转一圈看看。${price}块，再点一下才是你的。`);
      this.tryOn(cfg.get_role_cloth_db(clothId)!.skinName);
      catchSecondTap(this);
    } else
      spend(price, () => {
        if (!this.isValid || mgrBag.getItemAmountIncludeWarehouse(clothId) > 0) return;
        if (mgrBag.pay(price, ITEM_REASON_DB_ID.clothesPaid)) this.give(clothId);
      });
  }
  private give(clothId: number): void {
    game.mgrBag.addItemAmount(clothId, 1, ITEM_REASON_DB_ID.clothesBought);
    game.mgrTip.addGotItemTip(clothId, 1);
    this.nodeList.refreshActiveCells();
    this.refreshMoney();
    this.keeper.say(randomOne(praise)!);
    this.tryOn(cfg.get_role_cloth_db(clothId)!.skinName);
  }
  /** Turns the mirror image round once and changes its clothes meanwhile. */
  private tryOn(skinName: string): void {
    const { reflection } = this;
    stopTweens(reflection);
    tween(reflection as Spine)
      .to(0.14, { scaleX: 0 })
      .call(() => {
        reflection.trySetSkin(skinName);
        reflection.play(['happy', 'idle']);
      })
      .to(0.3, { scaleX: SCALE }, ease.backOut)
      .start();
  }
}
