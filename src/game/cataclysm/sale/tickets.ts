import { cfg } from '@/cfg';
import { ITEM_REASON_DB_ID } from '@/cfgIds';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { disaster } from '../disaster';

const config = () => cfg.get_cataclysm_base_config_db(1)!;

export const getRestFlashSaleCount = (): number => Math.max(0, config().dailyFlashSaleCount - disaster.nightmares.todayFlashSaleCount);
/** Uses up a ticket at the door of the sale. */
export function useFlashSaleCount(): boolean {
  if (game.mgrBag.getItemAmount(ItemConst.ITEM_ID_FLASH_SALE_TICKET) <= 0) return game.mgrTip.refuse('先去获取门票吧！');
  if (getRestFlashSaleCount() <= 0) return game.mgrTip.refuse('剩余次数不足！明天再来吧！');
  game.mgrBag.addItemAmount(ItemConst.ITEM_ID_FLASH_SALE_TICKET, -1, '');
  disaster.nightmares.todayFlashSaleCount++;
  // Saves the sale from here on: if the page closes before the player has taken anything, the ticket comes back.
  game.mgrShift.keep('mgrCataclysm', { selfBuyedItemInfo: {}, teamBuyedItemInfo: {}, helpers: [], passTime: 0 });
  game.mgrCataclysm.saveRecord();
  return true;
}
export function returnTicket(): void {
  disaster.nightmares.todayFlashSaleCount = Math.max(0, disaster.nightmares.todayFlashSaleCount - 1);
  game.mgrCataclysm.saveRecord();
  game.mgrBag.giveAndShow([[ItemConst.ITEM_ID_FLASH_SALE_TICKET, 1]]);
}

export const getRestRandomInviteCount = (): number => Math.max(0, config().dailyRandomInvite - disaster.nightmares.randomInviteCount);
export function useRandomInviteCount(): boolean {
  if (getRestRandomInviteCount() <= 0) return false;
  disaster.nightmares.randomInviteCount++;
  game.mgrCataclysm.saveRecord();
  return true;
}

/** Opens the places for helpers that cost nothing. */
export function openFreeSlots(): void {
  // Leaves out places that a damaged record names twice, and places that don't exist.
  const open = [...new Set(disaster.nightmares.unlockedFriendSlotIds)].filter((id) => cfg.get_flash_sale_friend_slot_db(id));
  disaster.nightmares.unlockedFriendSlotIds = open;
  cfg.forDb_flash_sale_friend_slot_db((_, { id, bUnlock }) => void (bUnlock && !open.includes(id) && open.push(id)));
}
export const isFriendSlotUnlocked = (slotId: number): boolean => disaster.nightmares.unlockedFriendSlotIds.includes(slotId);
/** Number of helpers who can come along. */
export const getUnlockedFriendSlotNum = (): number => disaster.nightmares.unlockedFriendSlotIds.length;
/** Opens a place for a helper. `bFree`: the player has watched a video for it. */
export function tryUnlockFriendSlot(slotId: number, bFree: boolean): boolean {
  const row = cfg.get_flash_sale_friend_slot_db(slotId);
  if (!row || isFriendSlotUnlocked(slotId)) return false;
  if (slotId > 1 && !isFriendSlotUnlocked(slotId - 1)) return game.mgrTip.refuse('需要先解锁前面的位置！');
  if (!bFree) {
    if (!game.mgrBag.pay(row.cost, ITEM_REASON_DB_ID.purchase)) return game.mgrTip.refuse('余额不足！');
    game.mgrTip.showMsgTip('解锁成功！');
  }
  disaster.nightmares.unlockedFriendSlotIds.push(slotId);
  game.mgrCataclysm.saveRecord();
  return true;
}
