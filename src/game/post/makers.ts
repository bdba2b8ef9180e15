/*
 * Hands out compensation in two ways: as a letter to one postal code, or through a prompt that
 * puts items straight into the player's own bag. The prompt depends on a flag in the postbox
 * record, which is set when the player takes the items or doesn't qualify. Until then, each call
 * offers them again.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import type { Gift, Letter } from './letter';
import { officeLetter } from './ownLetters';

const VOUCHER = 10000411;

/** Sends a letter with compensation to a player. The mail service marks it as official only if it recognises the developers. */
export function postFromMakers(season: number, rank: number, items: Gift[], success?: () => void, fail?: () => void, contentId = 201): void {
  const { mgrTip, mgrAccount } = game;
  const unknown = items.find(([id]) => !cfg.get_postbox_send_item_db(id));
  if (!season || !rank) mgrTip.showMsgTip('请完整填写邮政编码');
  else if (unknown) mgrTip.showMsgTip(`${unknown[0]}在寄件可选物品表中不存在`);
  if (!season || !rank || unknown) {
    fail?.();
    return;
  }
  const to = mgrAccount.jointFullAccountBySeasonAndRank(season, rank);
  // `readLetter` turns role 0 into 1, but `doAddPost` skips the comparison of lives for official
  // mail. A `contentId` of 0 would make the letter unreadable for the receiver.
  const letter: Letter = { ...officeLetter(to), titleId: 24, contentId, items, roleId: 0 };
  const tell = (result: string, call?: () => void) => () => {
    mgrTip.showMsgTip(`向用户 ${to} 发送邮件${result}`);
    call?.();
  };
  game.mgrPostbox.httpSendEmail({ userIds: [to], content: JSON.stringify(letter), bOfficial: true }, tell('成功', success), tell('失败', fail));
}

/** Offers compensation to players whose help group may have been lost. Returns whether it shows a question. */
export function tryCompensate(): boolean {
  const { record, config } = game.mgrPostbox;
  const { mgrPlot, mgrTip, mgrBag, mgrLoyalty } = game;
  if (record.bCompensate2024_04_11) return false;
  const settle = () => {
    record.bCompensate2024_04_11 = true;
    game.mgrPostbox.saveRecord();
  };
  // One finished task of the two is enough. With neither, the flag is set too, so finishing one
  // later brings no offer.
  if (![1057, 1021].some((task) => mgrPlot.isTaskFinished(task))) {
    settle();
    return false;
  }
  // Copied, because the voucher pushed below would otherwise stay in the shared config.
  const items = [...config.compensateItems];
  let text = items.map(([itemId, amount]) => `${cfg.get_item_template_db(itemId)?.name}x${amount}`).join('、');
  if (mgrLoyalty.getShopItemBuyCount(45) > 0) {
    items.push([VOUCHER, 1]);
    text += '、互助组创建凭证x1';
  }
  const says = [
    '',
    '尊敬的各位打工人：',
    '    大家好！之前因为一些问题导致部分互助组消失，对此我们深表歉意。',
    '    我们准备了如下补偿，希望有助于大家更好的经营互助组。',
    `    ${text}`,
    '',
  ];
  const take = () => {
    if (record.bCompensate2024_04_11) return;
    // Set before the items are handed out, so that a second call of `take` gives nothing.
    settle();
    for (const [itemId, amount] of items) {
      mgrBag.addItemAmount(itemId, amount, '');
      mgrTip.addGotItemTip(itemId, amount);
    }
  };
  mgrTip.alertPrompt('邮箱互助补偿', says.join('\n'), '收 下', take, 'left');
  return true;
}
