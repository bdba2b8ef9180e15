import { cfg } from '@/cfg';
import { color } from '@/kit/style';
import { bubble, row, say } from '@/kit/words';
import { house_type } from '@/zvframework/Const';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { dialog } from '@/zvframework/view/view';
import { statements } from '../mgrHouseBuy';
import type prefab from './vHouseBuyAccountFlowDialog.prefab';

const ROWS = 5;

/** The bank statement: what was left of each day. */
export class vHouseBuyAccountFlowDialog extends dialog<typeof prefab, { itemId: number }>() {
  override onResourceLoaded(): void {
    const { mgrHouseBuy } = game;
    const type = this.context.itemId === ItemConst.ITEM_ID_RECENT_TEN_DAY_BILL ? house_type.medium : house_type.small;
    const { days, least } = statements[type];
    const needed = mgrHouseBuy.getBaseConfig()[least];
    const count = mgrHouseBuy.countGoodDays(type);
    this.nodeTitle5.active = type === house_type.small;
    this.nodeTitle10.active = type === house_type.medium;
    this.labelName.string = `（${cfg.get_house_type_db(type)!.propertyName}）`;
    this.labelNeedValue.string = String(needed);
    this.labelConsecutiveDays.string = String(count);
    this.labelDesc.string = count >= days ? '已获得' : '暂未获得';
    this.nodeGet.active = count >= days;
    const statement = mgrHouseBuy.getStatement(days).reverse();
    this.nodeNone.active = statement.length === 0;
    for (const [i, { dayIndex, net }] of statement.entries()) this.addRow(i, dayIndex, net, net >= needed);
  }
  private addRow(i: number, dayIndex: number, net: number, bPasses: boolean): void {
    const line = bubble(
      bPasses ? 'cardDone' : 'cardOff',
      [
        row([say(String(i + 1).padStart(6, '0'), 'note', { size: 14 }), say(game.mgrGameTimer.getDataByDay(dayIndex), 'label')], { gap: 8 }),
        say(net.toFixed(2), 'number', { color: bPasses ? color.leafDark : color.ink2 }),
      ],
      { row: true, width: 274, height: 48, spread: true, padding: { left: 10, right: 12 } },
    ).build();
    this.nodeFlow.addChild(line).setPosition(i < ROWS ? -141 : 141, 108 - 54 * (i % ROWS));
  }
  onTouchButton1(): void {
    this.closeDialog();
  }
}
