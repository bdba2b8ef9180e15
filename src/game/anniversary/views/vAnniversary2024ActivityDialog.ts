import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { color } from '@/kit/style';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { ItemConst as Item } from '@/zvframework/ItemConst';
import { Timer } from '@/zvframework/Timer';
import { exact } from '@/zvframework/tools/data';
import { registerTouchHandler } from '@/zvframework/touchHandler';
import { dialog } from '@/zvframework/view/view';
import type { Card, RoundCard } from '../mgrAnniversary2024';
import type prefab from './vAnniversary2024ActivityDialog.prefab';

const MENUS = [1, 2, 3, 4] as const;
const KINDS = [1, 4, 5, 6, 7] as const;

/** The balloons, the rounds of cards, the festive clothes made of scraps, and the special pool with three main prizes. */
export class vAnniversary2024ActivityDialog extends dialog<typeof prefab>() {
  selectMenuIdx = 0;
  curRound = 1;
  roundRewards: RoundCard[] = [];
  specialRewards: Card[] = [];

  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { mgrAnniversary2024: feast } = game;
    this.refreshLabels();
    Timer.callLoop(0.1, () => this.refreshLabels(), this);
    const listen = (cells: readonly { node: Node }[], click: (index: number) => void): void => {
      for (const [i, { node }] of cells.entries()) registerTouchHandler(node, () => !this.bClosing && click(i));
    };
    listen(this.nodeRewards, (i) => this.openCard(i));
    listen(this.nodeBigRewards, (i) => this.selectRound(i + 1));
    listen(this.nodeRewards2, (i) => this.openSpecial(i));
    this.labelTime.string = feast.getDates();
    this.labelTicketCost.string = String(feast.baseConfig.costTicket);
    this.labelTicketCost2.string = String(feast.baseConfig.costTicket2);
    for (const k of KINDS) {
      const { name, desc } = cfg.get_balloon_type_db(k)!;
      this[`labelName${k}`].string = name;
      this[`labelDesc${k}`].string = desc;
    }
    this.selectMenu(0);
    this.curRound = feast.getCurMaxRewardRound();
    this.refreshRounds();
    this.refreshCards();
    this.refreshSpecial();
  }
  private refreshLabels(): void {
    const { mgrBag } = game;
    const tickets = String(mgrBag.getItemAmount(Item.ITEM_ID_ANNIVERSARY_2024_TICKET));
    this.labelTicketAmount.string = this.labelTicketAmount2.string = tickets;
    this.labelFragmentAmount.string = `${mgrBag.getItemAmount(Item.ITEM_ID_ANNIVERSARY_2024_CLOTHES_FRAGMENT)}个`;
  }

  // ——— pages

  private selectMenu(index: number): void {
    this.selectMenuIdx = index;
    for (const n of MENUS) {
      const bShown = index === n - 1;
      this[`nodeContent${n}`].active = bShown;
      this[`active${n}`].active = bShown;
      this[`labelMenu${n}`].node.color = bShown ? color.white : color.ink;
    }
  }
  onTouchButtonMenu1(): void {
    this.selectMenu(0);
  }
  onTouchButtonMenu2(): void {
    this.selectMenu(1);
  }
  onTouchButtonMenu3(): void {
    this.selectMenu(2);
  }
  onTouchButtonMenu4(): void {
    this.selectMenu(3);
  }
  onTouchButtonChange(): void {
    game.mgrAnniversary2024.changeClothes();
  }

  // ——— rounds

  private refreshRounds(): void {
    const reached = game.mgrAnniversary2024.getCurMaxRewardRound();
    for (const [i, cell] of this.nodeBigRewards.entries()) {
      const round = i + 1;
      const row = cfg.get_anniversary2024_lottery_round_db(round);
      cell.node.active = row !== undefined;
      if (!row) continue;
      cell.icon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(row.bigRewardId)!.icon);
      cell.round.string = `奖池${round}`;
      cell.lock.active = round > reached;
      cell.active.active = round === this.curRound;
    }
    this.labelCurRound.string = `当前第${this.curRound}轮`;
    const big = cfg.get_item_template_db(cfg.get_anniversary2024_lottery_round_db(this.curRound)?.bigRewardId ?? 0);
    this.labelDesc.string = big?.desc ?? '';
    if (big) this.spriteBigRewardIcon.loadSpriteFrameAdaptDouble(big.icon);
  }
  private showCards(cells: vAnniversary2024ActivityDialog['nodeRewards'], cards: readonly Card[]): void {
    for (const [i, { node, nodeRewarded, icon, amount }] of cells.entries()) {
      const card = cards[i];
      node.active = card !== undefined;
      if (!card) continue;
      const bNew = card.bRewarded && !nodeRewarded.active;
      nodeRewarded.active = card.bRewarded;
      if (!card.bRewarded) continue;
      icon.loadSpriteFrameAdaptDouble(cfg.get_item_template_db(card.itemId)?.icon ?? '');
      amount.string = `x${card.amount}`;
      if (bNew) CustomTween.callOut(node);
    }
  }
  private refreshCards(): void {
    this.roundRewards = game.mgrAnniversary2024.getRewardArrByRound(this.curRound);
    this.showCards(this.nodeRewards, this.roundRewards);
  }
  private selectRound(round: number): void {
    if (round > game.mgrAnniversary2024.getCurMaxRewardRound()) {
      game.mgrTip.showMsgTip('需要先获得上一个奖池得大奖才能开启！');
      return;
    }
    this.curRound = round;
    this.refreshRounds();
    this.refreshCards();
  }
  private openCard(i: number): void {
    const { mgrAnniversary2024: feast, mgrTip } = game;
    const card = this.roundRewards[i];
    const reached = feast.getCurMaxRewardRound();
    const then = (): void => {
      const next = feast.getCurMaxRewardRound();
      if (!this.isValid || this.curRound !== reached || !feast.isRewardedBigReward(this.curRound) || next === reached) return;
      mgrTip.alertPrompt2(
        '提示',
        '已经开启了本轮大奖,要进入下一奖池吗？',
        '暂不前往',
        '立即前往',
        () => this.isValid && this.refreshRounds(),
        () => this.isValid && this.selectRound(next),
      );
    };
    if (card && feast.tryOpenReward(card, then)) this.refreshCards();
  }

  // ——— the special pool

  private refreshSpecial(): void {
    const { mgrAnniversary2024: feast, mgrBag } = game;
    this.labelCurRound2.string = `当前已刷新${feast.getSpecialRefreshCount()}轮`;
    for (const n of [1, 2, 3] as const) {
      const itemId = feast.baseConfig.specialRewardIds[n - 1];
      const item = cfg.get_item_template_db(itemId ?? 0);
      this[`nodeSpecialReward${n}`].active = item !== undefined;
      if (!itemId || !item) continue;
      this[`bigRewardIcon${n}`].loadSpriteFrameAdaptDouble(item.icon);
      this[`desc${n}`].string = item.name;
      const bHave = mgrBag.getItemAmount(itemId) > 0;
      const bIn = !bHave && feast.isHaveRewardInSpecial(itemId);
      this[`nodeHave${n}`].active = bHave;
      this[`nodeShow${n}`].active = bIn;
      this[`nodeShowRatio${n}`].active = !bHave && !bIn;
      this[`labelShowRatio${n}`].string = `${Math.floor(exact(100 * feast.getSpecialRewardRatio(itemId)))}%`;
    }
    this.refreshSpecialCards();
  }
  private refreshSpecialCards(): void {
    this.specialRewards = game.mgrAnniversary2024.getSpecialReward();
    this.showCards(this.nodeRewards2, this.specialRewards);
  }
  private openSpecial(i: number): void {
    const card = this.specialRewards[i];
    if (card && game.mgrAnniversary2024.tryOpenSpecialReward(card, () => this.isValid && this.refreshSpecial())) this.refreshSpecialCards();
  }
}
