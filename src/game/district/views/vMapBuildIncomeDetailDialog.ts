import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { formatMoney } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { passedText } from '../amounts';
import { ENOUGH } from '../street/adds';
import type prefab from './vMapBuildIncomeDetailDialog.prefab';
import type { vMapBuildIncomeDetailItem } from './vMapBuildIncomeDetailItem';

const MARKETING = 'vMapBuildEventDialog';
const [RED, GREEN, GREY] = ['#ae352c', '#187901', '#6e6e6e'];

/** Shows the income of a shop and the bonuses behind it, and empties its till. */
export class vMapBuildIncomeDetailDialog extends dialog<typeof prefab, { uid: number }>() {
  override onResourceLoaded(): void {
    this.nodeList.setCells('vMapBuildIncomeDetailItem', (cell: vMapBuildIncomeDetailItem, sold: { shopId: number; amount: number }) =>
      cell.fillData(sold),
    );
    this.fillData();
  }
  private fillData(): void {
    const { uid } = this.context;
    const { mgrMapBuild, mgrMapEvent, mgrGameTimer } = game;
    const info = mgrMapBuild.getBuildInfo(uid);
    const row = info && mgrMapBuild.getBuildDbData(info.buildId, info.lv);
    if (!info || !row) return;
    this.spriteIcon.loadSpriteFrameAdaptDouble(row.iconHead);
    this.labelEarningsAmount.string = formatMoney(mgrMapBuild.proceedsOf(info));
    this.labelTime.string = `(已累计${passedText(mgrGameTimer.elapsed(info.lastReceiveTime))})`;
    this.labelType.string = `建筑类型：${cfg.get_build_map_build_type_name_db(row.theme)?.name ?? ''}`;
    this.labelName.string = `建筑名称：${row.name}`;
    this.labelProsperity.string = String(Math.floor(mgrMapBuild.getBuildFlow(uid)));
    this.labelLv.string = `Lv.${row.lv}`;

    const strategies = mgrMapBuild.getCustomMarketingBuffIds().map((id) => cfg.get_build_map_market_db(id)!.name);
    this.tell(1, '营销', mgrMapBuild.calcBuildAddMarketing(uid, 0)[0], strategies);
    const [links, flow] = mgrMapBuild.calcBuildAddLink(uid);
    this.tell(
      2,
      '羁绊',
      flow,
      links.map((id) => cfg.get_build_map_link_db(id)!.name),
    );
    const events = mgrMapEvent.getAllEffectEvent();
    const [guests, income] = mgrMapBuild.getMapEventAllAdd(uid, events);
    this.tell(
      3,
      '事件',
      guests + income,
      events.map(({ eventId }) => cfg.get_build_map_environ_db(eventId)!.name),
    );
    const shops = mgrMapBuild.countBuilds();
    if (shops > ENOUGH) this.keeper.say(`${shops}家店分${ENOUGH}家店的客人，钱也跟着分。`);
    this.nodeList.setDatas(info.goods.map(({ itemId, countSelled }) => ({ shopId: itemId, amount: countSelled })));
  }
  private tell(n: 1 | 2 | 3, what: string, percent: number, names: readonly string[]): void {
    this[`richTextType${n}`].string = `${what}增幅：`;
    this[`richtext${n}`].string = `<color=${percent < 0 ? RED : percent > 0 ? GREEN : GREY}>${percent}%</c>`;
    this[`up${n}`].active = percent > 0;
    this[`down${n}`].active = percent < 0;
    const list = names.map((name) => `<color=#962e58>[${name}]  </c>`).join('');
    this[`richTextLink${n}`].string = ` 当前${what}：${list || '无'}`;
  }

  onTouchButtonChange(): void {
    this.stepTo(MARKETING);
  }
  onTouchButtonObitan(): void {
    if (this.bClosing || !game.mgrMapBuild.tryDoReceiveIncome(this.context.uid)) return;
    game.mgrSound.play(SOUND.coins);
    this.fillData();
    this.closeDialog();
  }
}
