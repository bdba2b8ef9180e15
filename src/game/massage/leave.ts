/*
 * Asks the player before a visit is left or money is spent. Both questions act only on the second
 * button, and `done` runs only once the bag has accepted the price.
 */
import type { ItemReason } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { formatNumToStr } from '@/zvframework/tools/texts';
import type { DialogBase } from '@/zvframework/view/DialogBase';

/** Asks whether to leave the parlour. */
export function askToLeave(dialog: DialogBase, fOnBack?: () => void): void {
  const { paid = 0 } = game.mgrShift.kept('mgrMassage') ?? {};
  const words = `确定要离开吗?${paid > 0 ? `\n付过的${formatNumToStr(paid)}元不退。` : ''}`;
  game.mgrTip.alertPrompt2('提示', words, '再呆一会儿', '是的', null, () => {
    fOnBack?.();
    dialog.closeDialog(true);
  });
}
/** Asks before paying, unless `bAsked`; refuses if the player has too little money. */
export function payFor(title: string, words: string, price: number, reason: ItemReason, done: () => void, bAsked = false): void {
  const { mgrBag, mgrTip } = game;
  const refuse = () => mgrTip.showMsgTip('金钱不足!');
  const pay = () => (mgrBag.pay(price, reason) ? done() : refuse());
  // With 30 gold and a price of 60 the question is pointless, so `pay` runs at once and its
  // failure shows the tip.
  if (bAsked || mgrBag.gold < price) pay();
  else mgrTip.alertPrompt2(title, [words, game.mgrTask.tellRisks(price)].filter(Boolean).join('\n'), '否', '是', null, pay);
}
