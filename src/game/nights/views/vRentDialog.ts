import { priced, purseText } from '@/kit/purse';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import { dialog } from '@/zvframework/view/view';
import { MONTH, RENT_CONFIG, RENT_LOW } from '../mgrRentHouse';
import { showRest } from '../rest';
import { rentLook } from '../roomLooks';
import type prefab from './vRentDialog.prefab';

/** The landlady's words for each room. */
const praises: Record<number, string> = {
  1: '四面墙，一张床，一个凳子。凳子会晃，墙不会。',
  2: '有窗帘，有柜子。柜门关不严，衣服好透气。',
  3: '地毯软，书有一架。书比房客听话。',
};

/** The three rooms to rent by the month. */
export class vRentDialog extends dialog<typeof prefab>() {
  private selectHouseId = RENT_LOW;

  override onResourceLoaded(): void {
    for (const [i, label] of [this.labelPrice01, this.labelPrice02, this.labelPrice03].entries())
      label.string = formatNumToStr(game.mgrRentHouse.getRentConsume(i + 1));
    // Selects a room that the player doesn't rent yet.
    this.select(
      Object.keys(RENT_CONFIG)
        .map(Number)
        .find((id) => !game.mgrRentHouse.isRent(id)) ?? RENT_LOW,
    );
    priced(this.buttonRent, () => game.mgrRentHouse.getRentConsume(this.selectHouseId));
  }
  /** The rooms that the player rents, each with the days that are left. */
  private get own(): string[] {
    return Object.entries(RENT_CONFIG)
      .filter(([id]) => game.mgrRentHouse.isRent(Number(id)))
      .map(([id, { name }]) => `${name}还剩${game.mgrRentHouse.getLeftRentDay(Number(id))}天`);
  }
  private select(id: number): void {
    this.selectHouseId = id;
    const rest = this.own.length === 1 ? '。另租一间，这间照算，不退钱' : '';
    this.labelOwn.string = this.own.length ? `你租着：${this.own.join('，')}${rest}` : '你还没租房';
    for (const [i, frame] of [this.select1, this.select2, this.select3].entries()) frame.active = i + 1 === id;
    this.labelDesc.string = RENT_CONFIG[id]!.desc;
    showRest(this, rentLook, id);
    this.labelPrice.string = formatNumToStr(game.mgrRentHouse.getRentConsume(id));
    this.labelTerm.string = `住${MONTH}天，一天合${Math.round(game.mgrRentHouse.getRentConsume(id) / MONTH)}块`;
    this.labelMoney.string = purseText();
  }
  private look(id: number): void {
    this.select(id);
    this.keeper.say(praises[id]!);
  }
  onTouchButtonRent1(): void {
    this.look(1);
  }
  onTouchButtonRent2(): void {
    this.look(2);
  }
  onTouchButtonRent3(): void {
    this.look(3);
  }
  onTouchButtonRent(): void {
    if (this.bClosing) return;
    const id = this.selectHouseId;
    if (game.mgrRentHouse.isRent(id)) {
      game.mgrTip.showMsgTip('已经租过这个房间了!');
      return;
    }
    const { name, price } = RENT_CONFIG[id]!;
    if (game.mgrBag.gold < price) {
      // `rentHose` tells the player that the money isn't enough.
      game.mgrRentHouse.rentHose(id);
      return;
    }
    // Other rooms that the player rents stay theirs until the last day that is paid.
    const rest = this.own.length ? `\n${this.own.join('，')}：给你留到期满，日子照算，不退钱。` : '';
    const voucher = id === RENT_LOW && game.mgrRentHouse.hasVoucher() ? '\n背包里那张十日券也能住进去，不收钱。' : '';
    const risk = game.mgrTask.tellRisk(price);
    game.mgrTip.alertPrompt2(name, `是否花费${price}块, 租${name}一个月?${voucher}${rest}${risk && `\n${risk}`}`, '取消', '确定', null, () => {
      if (!game.mgrRentHouse.rentHose(id)) return;
      this.select(id);
      const words = game.mgrRentHouse.takeFirstWords(id);
      if (words) this.keeper.meet({ ...words, face: 'happy' });
    });
  }
}
