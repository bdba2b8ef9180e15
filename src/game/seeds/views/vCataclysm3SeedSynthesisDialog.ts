import { cfg } from '@/cfg';
import { stopTweens, tween } from '@/engine/tween';
import { show } from '@/kit/build';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { Timer } from '@/zvframework/Timer';
import { dialog } from '@/zvframework/view/view';
import type { Forecast, vCata3SeedSynthesisPreItem } from './vCata3SeedSynthesisPreItem';
import type { vCata3SeedSynthesisSelectItem } from './vCata3SeedSynthesisSelectItem';
import type prefab from './vCataclysm3SeedSynthesisDialog.prefab';

const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
/** Seconds that the drum turns. */
const ROCKS = 2;
const SECRET = '里头是谁，出来才知道。';

/** Turns crops into seeds in a drum. The crops stay in the bag until the drum turns. */
export class vCataclysm3SeedSynthesisDialog extends dialog<typeof prefab>() {
  selectItemId = 0;
  curAmount = 0;
  bInProcessing = false;
  putItemInfos: { itemId: number; amount: number }[] = [];

  override onResourceLoaded(): void {
    this.picker.fOnChanged = (amount) => {
      this.curAmount = this.selectItemId ? amount : 0;
      this.labelSelectAmount.string = String(this.curAmount);
    };
    this.nodeListSelect.setCells('vCata3SeedSynthesisSelectItem', (cell: vCata3SeedSynthesisSelectItem, itemId: number) => {
      cell.context.fOnClick = (id) => this.onClickItem(id);
      cell.fillData(itemId, this.selectItemId);
    });
    this.nodeListPre.setCells('vCata3SeedSynthesisPreItem', (cell: vCata3SeedSynthesisPreItem, forecast: Forecast) => {
      cell.context.fOnClick = (id) => this.onClickForecast(id);
      cell.fillData(forecast);
    });
    this.nodeTitleProcessing.active = false;
    this.fillData();
    this.refreshPutItemInfo();
  }

  // ——— choice of the crops

  /** Item ids of crops in the bag that have seeds or belong to a recipe. */
  private get crops(): number[] {
    const ripe = Object.values(cfg.get_farm_seed_db_map()).map(({ ripeItemId }) => ripeItemId);
    const mixed = Object.values(cfg.get_seed_synthesis_db_map()).flatMap(({ combination }) => combination.map(([itemId]) => itemId));
    return [...new Set([...ripe, ...mixed])].filter((itemId) => itemId > 0 && game.mgrItems.getItemAmount(itemId) > 0);
  }
  private fillData(): void {
    const { crops } = this;
    this.nodeListSelect.setDatas(crops);
    this.onClickItem(crops.includes(this.selectItemId) ? this.selectItemId : (crops[0] ?? 0));
    if (crops.length === 0) this.keeper.say('背包里一棵都没有，先去地里看看。', 'sad');
  }
  private left(itemId: number): number {
    const put = this.putItemInfos.find((info) => info.itemId === itemId)?.amount ?? 0;
    return Math.max(0, game.mgrItems.getItemAmount(itemId) - put);
  }
  onClickItem(itemId: number): void {
    if (this.bInProcessing) return;
    this.selectItemId = itemId;
    const row = cfg.get_item_template_db(itemId);
    this.spriteSelectIcon.node.active = row !== undefined;
    if (row) show(this.spriteSelectIcon, row.icon);
    this.labelSelectName.string = row?.name ?? '先选一样菜';
    this.refreshRange();
    this.nodeListSelect.refreshActiveCells();
  }
  private refreshRange(): void {
    const most = this.left(this.selectItemId);
    this.labelMin.string = String(Math.min(1, most));
    this.labelMax.string = String(most);
    this.picker.setRange(Math.min(1, most), most);
  }

  putItem(): void {
    const { selectItemId: itemId, curAmount: amount, putItemInfos: put } = this;
    if (this.bInProcessing || amount <= 0 || itemId <= 0) return;
    const info = put.find((one) => one.itemId === itemId);
    if (!info && put.length >= SLOTS.length) {
      game.mgrTip.showMsgTip('最多放入10种作物材料！');
      return;
    }
    if (this.left(itemId) < amount) {
      game.mgrTip.showMsgTip('数量不足！');
      return;
    }
    if (info) info.amount += amount;
    else put.push({ itemId, amount });
    this.keeper.say(`${cfg.get_item_template_db(itemId)?.name ?? ''}，进去要听话。`, 'smile');
    this.refreshRange();
    this.refreshPutItemInfo();
    this.refreshPredictedOutput();
  }
  private refreshPutItemInfo(): void {
    for (const n of SLOTS) {
      const info = this.putItemInfos[n - 1];
      this[`nodePut${n}`].active = info !== undefined && info.amount > 0;
      if (!info) continue;
      show(this[`putIcon${n}`], cfg.get_item_template_db(info.itemId)?.icon ?? '');
      this[`putAmount${n}`].string = `x${info.amount}`;
    }
    this.labelPutAmount.string = `${this.putItemInfos.length}/`;
    lookLike(this.buttonStart, this.putItemInfos.length > 0 ? 'main' : 'off');
  }
  private refreshPredictedOutput(): void {
    const forecast = game.mgrFarm.getPredictedOutput(this.putItemInfos);
    this.nodeListPre.setDatas(forecast);
    if (this.putItemInfos.length > 0 && forecast.length === 0) this.keeper.say('同样的两棵，才出一粒种子。一棵只会转晕。', 'sad');
  }
  private onClickForecast(itemId: number): void {
    if (itemId < 0) game.mgrTip.showMsgTip(SECRET);
    else game.mgrDirector.openDialog('vBagDetailDialog', { itemId });
  }

  // ——— the drum

  doSynthesis(): void {
    if (this.bInProcessing) return;
    if (this.putItemInfos.length === 0) {
      game.mgrTip.showMsgTip('先放入作物吧！');
      return;
    }
    const put = this.putItemInfos;
    this.setProcessing(true);
    // Runs even if the dialog is closed, so that the player gets the seeds.
    Timer.callLater(ROCKS, () => {
      const bDone = game.mgrFarm.seedSynthesis(put);
      if (!this.isValid || this.bClosing) return;
      this.setProcessing(false);
      // The drum is emptied even after a refusal, because single crops can't be taken out.
      this.putItemInfos = [];
      if (!bDone) game.mgrTip.showMsgTip('数量不足！');
      this.keeper.say(bDone ? '停了。别吵，看看谁睁眼了。' : '背包里的不够了，少放一点。', bDone ? 'happy' : 'sad');
      this.fillData();
      this.refreshPutItemInfo();
      this.refreshPredictedOutput();
    });
  }
  private setProcessing(bOn: boolean): void {
    this.bInProcessing = bOn;
    this.buttonStart.node.active = !bOn;
    this.nodeTitle.active = !bOn;
    this.nodeTitleProcessing.active = bOn;
    for (const n of SLOTS) {
      const node = this[`nodePut${n}`];
      stopTweens(node);
      node.angle = 0;
      if (bOn) tween(node).to(0.1, { angle: 12 }).to(0.2, { angle: -12 }).to(0.1, { angle: 0 }).repeat().start();
    }
  }

  onTouchButtonPut(): void {
    this.putItem();
  }
  onTouchButtonStart(): void {
    this.doSynthesis();
  }
  /** Closes the dialog, but not while the drum turns. */
  override onTouchButtonClose(): void {
    if (!this.bInProcessing) super.onTouchButtonClose();
  }
}
