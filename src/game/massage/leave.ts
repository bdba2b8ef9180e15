import type { ItemReason } from '@/cfgIds';
import { game } from '@/zvframework/game';
import type { DialogBase } from '@/zvframework/view/DialogBase';

/** Asks whether to leave the parlour. */
export function askToLeave(dialog: DialogBase, fOnBack?: () => void): void {
  game.mgrTip.alertPrompt2('提示', '确定要离开吗?', '再呆一会儿', '是的', null, () => {
    fOnBack?.();
    dialog.closeDialog(true);
  });
}
/** Asks before paying; refuses when the money is short. */
export function payFor(title: string, words: string, price: number, reason: ItemReason, done: () => void): void {
  const { mgrBag, mgrTip } = game;
  const refuse = () => mgrTip.showMsgTip('金钱不足!');
  if (mgrBag.gold < price) refuse();
  else mgrTip.alertPrompt2(title, words, '否', '是', null, () => (mgrBag.pay(price, reason) ? done() : refuse()));
}
