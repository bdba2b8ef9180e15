import { cfg } from '@/cfg';
import { AD_EVENT_DB_ID } from '@/cfgIds';
import { ease } from '@/engine/easing';
import { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { spoken } from '@/kit/speech';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { Timer } from '@/zvframework/Timer';
import { randomOne } from '@/zvframework/tools/random';
import { catchSecondTap } from '@/zvframework/view/lateTap';
import { dialog } from '@/zvframework/view/view';
import { ENOUGH, levels, SHORT } from '../barter/colors';
import type { BarterGoodsRow } from '../rows';
import { showInfluence } from '../standing/plate';
import type prefab from './vCataclysm2BarterDialog.prefab';

const REFRESH = AD_EVENT_DB_ID.kvideo_refresh_barter_count;
const TALK_INTERVAL = 10;
const SPEECH_TIME = 5;
const calls = ['来来来！以物换物啦！', '选择要交换的物品吧！'];
const SOLD_OUT = '今天的东西都换完了，明天再来吧！';
/** Degrees by which the beam of the scales tilts at first. */
const LEANS = 8;

/** The barter stall with its old scales, kept by 柴婶. */
export class vCataclysm2BarterDialog extends dialog<typeof prefab>() {
  /** Place of the chosen good; −1 for none. */
  private selected = -1;
  private pay = 0;
  private sinceTalk = TALK_INTERVAL;
  private saying: Timer | null = null;
  private bOffered = false;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    MsgHandler.registerListeners(this, {
      MSG_AD_EVENT_SUCCESSD: ({ adEventId }) => {
        if (adEventId !== REFRESH) return;
        game.mgrCataclysm2.resetRefreshBarterCount();
        this.changeGoods();
      },
    });
    this.figureKeeper.show('NPCRecycleWife', 'happy');
    this.figureRole.show(game.mgrGameRole.figure, 'ty_idle');
    for (const [place, { button }] of this.goods.entries()) button.registerOnTouchCallback(() => this.select(place));
    for (const [pay, { button }] of this.prices.entries()) button.registerOnTouchCallback(() => this.choose(pay));
    this.fill();
    const showPlate = () => showInfluence(this.labelInfluenceValue, this.spriteInfluenceBg);
    showPlate();
    Timer.callLoop(1, showPlate, this);
  }
  private get goods() {
    return ([1, 2, 3, 4, 5, 6] as const).map((n) => ({
      button: this[`buttonGood${n}`],
      icon: this[`icon${n}`],
      name: this[`name${n}`],
      amount: this[`amount${n}`],
      active: this[`active${n}`],
      buyed: this[`buyed${n}`],
      level: this[`level${n}`],
    }));
  }
  private get prices() {
    return ([1, 2, 3, 4] as const).map((n) => ({
      button: this[`buttonPrice${n}`],
      icon: this[`price${n}`],
      name: this[`priceName${n}`],
      have: this[`have${n}`],
      need: this[`need${n}`],
      active: this[`paid${n}`],
    }));
  }
  private rowAt(place: number): BarterGoodsRow | undefined {
    const shopId = game.mgrCataclysm2.getTodayBarterGoodsIds()[place];
    return Object.values(cfg.get_barter_goods_db_map()).find((row) => row.shopId === shopId);
  }

  // ——— goods and their prices

  private fill(): void {
    for (const [place, { button, icon, name, amount, level }] of this.goods.entries()) {
      const row = this.rowAt(place);
      button.node.active = row !== undefined;
      if (!row) continue;
      const thing = cfg.get_item_template_db(row.item[0])!;
      show(icon, thing.icon);
      name.string = thing.name;
      amount.string = `x${row.item[1]}`;
      level.string = `Lv${row.level}`;
      level.node.color = levels[row.level - 1]!;
    }
    this.drawGoods();
    this.select(game.mgrCataclysm2.getCanBuyBarterGoodsIdx());
    this.refreshAntiqueCount();
    const ratios = game.mgrCataclysm2.getBarterGoodsRatio();
    const all = ratios.reduce((sum, [, weight]) => sum + weight, 0);
    for (const [level, weight] of ratios) this[`labelRatio${level as 1 | 2 | 3 | 4}`].string = `${Math.floor((10_000 * weight) / all) / 100}%`;
  }
  private drawGoods(): void {
    for (const [place, { active, buyed }] of this.goods.entries()) {
      active.active = place === this.selected;
      buyed.active = game.mgrCataclysm2.isBuyedBarterGoods(place);
    }
  }
  private select(place: number): void {
    if (place < 0 || place === this.selected || game.mgrCataclysm2.isBuyedBarterGoods(place)) return;
    this.selected = place;
    this.pay = 0;
    this.drawGoods();
    this.drawPrices();
    this.nodeChange.active = true;
    this.weigh();
  }
  private drawPrices(): void {
    const changeItems = this.rowAt(this.selected)?.changeItems ?? [];
    const asked = changeItems[this.pay];
    lookLike(this.buttonChange, asked && game.mgrBag.hasAll([asked]) ? 'main' : 'off');
    for (const [i, { button, icon, name, have, need, active }] of this.prices.entries()) {
      const price = changeItems[i];
      button.node.active = price !== undefined;
      if (!price) continue;
      const [itemId, amount] = price;
      const held = Math.floor(game.mgrBag.getItemAmount(itemId));
      const thing = cfg.get_item_template_db(itemId)!;
      show(icon, thing.icon);
      name.string = thing.name;
      have.string = String(held);
      have.node.color = held < amount ? SHORT : ENOUGH;
      need.string = `/${amount}`;
      active.active = i === this.pay;
    }
  }
  private choose(pay: number): void {
    if (pay === this.pay) return;
    this.pay = pay;
    this.drawPrices();
    this.weigh();
  }
  private unselect(): void {
    this.selected = -1;
    this.nodeChange.active = false;
    this.weigh();
  }

  /** Puts the chosen good and its price on the scales, and swings the beam. */
  private weigh(): void {
    const row = this.rowAt(this.selected);
    const iconOf = (itemId?: number) => (itemId ? cfg.get_item_template_db(itemId)?.icon : undefined);
    const good = iconOf(row?.item[0]);
    const price = iconOf(row?.changeItems[this.pay]?.[0]);
    this.iconGood.node.active = good !== undefined;
    this.iconPrice.node.active = price !== undefined;
    if (good) show(this.iconGood, good);
    if (price) show(this.iconPrice, price);
    const { nodeBeam } = this;
    stopTweens(nodeBeam);
    const lean = (angle: number) => ({ angle });
    if (!row) {
      tween(nodeBeam).to(0.4, lean(0), ease.sineInOut).start();
      return;
    }
    tween(nodeBeam)
      .to(0.16, lean(-LEANS), ease.sineOut)
      .to(0.24, lean(LEANS * 0.7), ease.sineInOut)
      .to(0.3, lean(-3), ease.sineInOut)
      .start();
  }
  override update(dt: number): void {
    if (!this.isResourceLoaded()) return;
    const arm = 126;
    const fall = Math.sin((this.nodeBeam.angle * Math.PI) / 180) * arm;
    this.nodePanGood.y = this.nodeBeam.y + fall;
    this.nodePanPrice.y = this.nodeBeam.y - fall;
    this.sinceTalk += dt;
    if (this.sinceTalk <= TALK_INTERVAL) return;
    this.sinceTalk = 0;
    this.say(game.mgrCataclysm2.isBuyedAllBarterGoods() ? SOLD_OUT : randomOne(calls)!);
  }
  private say(text: string): void {
    const { nodePaopao } = this;
    this.saying?.stop();
    for (const old of [...nodePaopao.children]) old.destroy();
    const holder = nodePaopao.addChild(new Node());
    holder.addChild(spoken(text || '没有找到对话!'));
    holder.scale = 0;
    tween(holder).to(0.3, { scaleX: 1, scaleY: 1 }, ease.backOut).start();
    this.saying = Timer.callLater(SPEECH_TIME, () => holder.destroy(), this);
  }

  // ——— the exchange

  onTouchButtonChange(): void {
    const row = this.rowAt(this.selected);
    if (!row || game.mgrCataclysm2.isBuyedBarterGoods(this.selected)) return;
    const context = { selectedBuyGoodsId: row.id, selectedChangeGoodsIdx: this.pay, fOnClick: () => this.exchange() };
    game.mgrDirector.openDialog('vCataclysm2BarterConfirmDialog', context);
  }
  private exchange(): void {
    if (!game.mgrCataclysm2.buyBarterGoods(this.selected, this.pay)) return;
    this.unselect();
    this.drawGoods();
    this.select(game.mgrCataclysm2.getCanBuyBarterGoodsIdx());
  }

  // ——— new goods

  private refreshAntiqueCount(): void {
    const left = game.mgrCataclysm2.getRefreshbarterCount();
    const bAd = left <= 0 && game.mgrAd.preCheckCanTriggerAdEvent(REFRESH);
    this.labelRestChangeCount.string = String(left);
    if (bAd && !this.bOffered) game.mgrSdk.statisVideoPointEvent(REFRESH, 1);
    this.bOffered = bAd;
    this.buttonAdRefresh.node.active = bAd;
    this.buttonRefresh.node.active = !bAd;
  }
  onTouchButtonRefresh(): void {
    this.changeGoods();
  }
  onTouchButtonAdRefresh(): void {
    game.mgrAd.triggerAdEvent(REFRESH, {}, true);
  }
  private changeGoods(): void {
    if (!game.mgrCataclysm2.tryUseRefreshBarterCount()) {
      game.mgrTip.showMsgTip('今天的货都在这儿了，明天再换一批。');
      return;
    }
    game.mgrCataclysm2.tryGenerateTodayBarterGoods();
    this.unselect();
    this.fill();
    // Prevents that a double tap replaces new goods before the player has seen them.
    catchSecondTap(this);
  }
}
