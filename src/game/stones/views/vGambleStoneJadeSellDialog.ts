import { cfg } from '@/cfg';
import { padded } from '@/kit/list';
import { purseText } from '@/kit/purse';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { vGambleStoneJade } from './vGambleStoneJade';
import type prefab from './vGambleStoneJadeSellDialog.prefab';
import type { vGambleStoneJadeSellItem } from './vGambleStoneJadeSellItem';

const CELLS = 20;

/** The counter that buys the player's jades. */
export class vGambleStoneJadeSellDialog extends dialog<typeof prefab>() {
  private selected = 0;
  private jade!: vGambleStoneJade;

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    this.jade = this.nodeJade.addChild(new vGambleStoneJade());
    this.jade.fillTargetSize(250, 228);
    this.nodeJades.setCells('vGambleStoneJadeSellItem', (cell: vGambleStoneJadeSellItem, uuid: number) => {
      cell.context.fOnClick = (chosen) => this.choose(chosen);
      cell.fillData(uuid, this.selected);
    });
    this.refresh();
  }
  private refresh(): void {
    const jades = game.mgrGambleStones.getAllJade().map(({ param }) => param.uuid);
    this.nodeJades.setDatas(padded(jades, CELLS, 0));
    this.nodeInfo.active = false;
    this.nodeAll.active = jades.length > 1;
    this.labelMoney.string = purseText();
    if (jades.length === 0) this.keeper.say('空手来也行，坐。石头在隔壁架上。', 'smile');
  }
  private choose(uuid: number): void {
    const jade = game.mgrGambleStones.getJadeByUid(uuid);
    if (!jade) return;
    const price = game.mgrGambleStones.proceedsOf(uuid);
    const more = Math.round(price - game.mgrGambleStones.calcJadePriceByUid(uuid));
    this.selected = uuid;
    this.nodeJades.refreshActiveCells();
    this.nodeInfo.active = true;
    this.nodeAll.active = false;
    this.jade.fillJade(uuid);
    this.labelBreed.string = cfg.get_gamble_jade_type_db(jade.param.jadeite_typeId)?.name ?? '';
    this.labelColor.string = cfg.get_gamble_jade_effect_db(jade.param.jadeite_colorId)?.name ?? '';
    this.labelPrice.string = formatNumToStr(price);
    const bWon = price > jade.param.jadeite_buyPrice;
    const says = bWon ? '一口价。……行，两口也是这个价。' : '一口价。别难过，它也不容易。';
    this.keeper.say(more > 0 ? `一口价。……你今天顺，里头多给了${more}块。` : says, bWon ? 'happy' : 'talk');
  }

  onTouchButtonSell(): void {
    if (!this.nodeInfo.active || !game.mgrGambleStones.tryDoSellJadeByUid(this.selected)) return;
    this.selected = 0;
    this.refresh();
    game.mgrTip.showMsgTip('售出翡翠成功');
  }
  onTouchButtonSellAll(): void {
    if (!this.nodeAll.active) return;
    const uuids = game.mgrGambleStones.getAllJade().map(({ param }) => param.uuid);
    const sum = uuids.reduce((all, uuid) => all + game.mgrGambleStones.proceedsOf(uuid), 0);
    game.mgrTip.alertPrompt2('提示', `${uuids.length}块翡翠，一共${formatNumToStr(sum)}元，都卖掉？`, '再看看', '都卖', null, () => {
      for (const uuid of uuids) game.mgrGambleStones.tryDoSellJadeByUid(uuid);
      this.refresh();
      game.mgrTip.showMsgTip('售出翡翠成功');
    });
  }
}
