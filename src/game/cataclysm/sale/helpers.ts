/*
 * Lets players help each other in the great sale by letters. A request notes the code in
 * `askedAccounts`; at the other player it lands in `inviterAccounts`, and their consent comes back
 * with their look and makes them a helper. A letter of thanks raises a count, which
 * `tryGetHelpReward` later turns into items. The sending half works on the record of the loaded
 * life and changes it only once a letter has gone out, while the receiving half goes through
 * `changeSonsRecord`.
 */
import { POST_TITLE_TYPE } from '#content/town/letters';
import { cfg } from '@/cfg';
import { SONS_SLOT } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';
import { inShape } from '@/zvframework/tools/shape';
import { disaster } from '../disaster';
import { type HelperLook, type NightmareRecord, newNightmareRecord } from '../record';

interface Mail {
  content: string;
}
/** Limits for lists that grow by letters from other players, so that a thousand letters do no harm. */
const MOST = { inviters: 50, helpers: 100, thanks: 20, asked: 200 } as const;
const KEY = 'mgrCataclysm';

// ——— letters to helpers

function write(type: number, to: string, content: object | '', sent: () => void, failed: () => void): void {
  const text = content === '' ? '' : JSON.stringify(content);
  game.mgrPostbox.httpSendEmail({ userIds: [to], content: text, title: JSON.stringify({ type }) }, sent, failed);
}

export const isFriendInvited = (code: string): boolean => getInvitedFriendInfo(code) !== undefined;
export const getInvitedFriendAccountIds = (): string[] => disaster.nightmares.invitedFriendInfos.map(({ accountId }) => accountId);
export const getInvitedFriendInfo = (code: string): HelperLook | undefined =>
  disaster.nightmares.invitedFriendInfos.find(({ accountId }) => accountId === code);
/**
 * `done` runs only after the letter was sent: not for a player who already helps, and not after a
 * failure.
 */
export function tryInviteFriend(code: string, done?: () => void): void {
  if (isFriendInvited(code)) return;
  // Held from before the sending, because the answer may come when another record has taken its
  // place.
  const { nightmares } = disaster;
  const asked = () => {
    // Keeps the newest 200 codes. The 201st pushes out the oldest, and `doAddAgreer` then ignores
    // a consent from that player.
    if (!nightmares.askedAccounts.includes(code)) nightmares.askedAccounts = [...nightmares.askedAccounts, code].slice(-MOST.asked);
    // Saves only if the changed record is still the current one; otherwise the save would concern
    // a different record.
    if (disaster.nightmares === nightmares) game.mgrCataclysm.saveRecord();
    game.mgrTip.showMsgTip('发送邀请成功，等待对方同意吧！');
    done?.();
  };
  const failed = () => game.mgrTip.showMsgTip('发送邀请失败，请检查网络或稍后再试');
  write(POST_TITLE_TYPE.inviteBigFlash, code, { inviterPostId: game.mgrAccount.getFullAccountId() }, asked, failed);
}

export const getAllInviterAccounts = (): readonly string[] => disaster.nightmares.inviterAccounts;
export const isHaveInviterAccount = (code: string): boolean => disaster.nightmares.inviterAccounts.includes(code);
export const isAgreedInviter = (code: string): boolean => disaster.nightmares.agreedInviterAccounts.includes(code);
export function agreeInviter(code: string, done?: () => void): void {
  if (!isHaveInviterAccount(code)) {
    console.log('不存在该邀请人', code);
    return;
  }
  if (isAgreedInviter(code)) {
    console.log('已接收过邀请', code);
    return;
  }
  const { mgrAccount, mgrGame, mgrHaircut, mgrTip } = game;
  const { nightmares } = disaster;
  const agreed = () => {
    // Tested again, since a second call may have sent its own letter before the first answer came.
    if (!nightmares.agreedInviterAccounts.includes(code)) nightmares.agreedInviterAccounts.push(code);
    if (disaster.nightmares === nightmares) game.mgrCataclysm.saveRecord();
    done?.();
  };
  // These field names must match those that `doAddAgreer` reads. The look is the one worn at the
  // moment of consent.
  const look = {
    agreerPostId: mgrAccount.getFullAccountId(),
    headwearId: mgrGame.getCurHeadwearId(),
    clothId: mgrGame.getCurClothId(),
    hairStyleId: mgrHaircut.getRoleHairStyle(),
    hairDyeId: mgrHaircut.getCurHairDyeId(),
  };
  write(POST_TITLE_TYPE.agreeBigFlash, code, look, agreed, () => mgrTip.showMsgTip('请检查网络或稍后再试'));
}

export function sendBigFlashHelpAward(code: string, done?: () => void): void {
  const sent = () => {
    console.warn('发送大抢购帮助奖成功');
    done?.();
  };
  write(POST_TITLE_TYPE.sendBigFlashHelpAward, code, '', sent, () => console.error('发送大抢购帮助奖失败，请检查网络或稍后再试'));
}
/** Pays out what the player has earned by helping others. Returns the sum of each item. */
export function tryGetHelpReward(): { itemId: number; amount: number }[] {
  const { nightmares } = disaster;
  const { helpDropId } = cfg.get_cataclysm_base_config_db(1)!;
  const sums = new Map<number, number>();
  // Each help is a draw of its own, and equal items are added up: draws of 2 and 3 pieces give one
  // entry of 5.
  for (let i = Math.min(MOST.thanks, nightmares.bUsedHelpCount); i > 0; i--)
    for (const { itemId, amount } of game.mgrDrop.drop(helpDropId)) sums.set(itemId, (sums.get(itemId) ?? 0) + amount);
  // If nothing was drawn, the count stays as it is and nothing is saved.
  if (sums.size === 0) return [];
  nightmares.bUsedHelpCount = 0;
  const all = [...sums].map(([itemId, amount]) => ({ itemId, amount }));
  for (const { itemId, amount } of all) game.mgrBag.addItemAmount(itemId, amount, '');
  game.mgrCataclysm.saveRecord();
  return all;
}

// ——— letters from helpers: untrusted, and always for the son's life

function changeSonsRecord(change: (record: NightmareRecord) => void): void {
  // While the son's life is loaded, the record in memory has to change, since play goes on with
  // that one.
  if (game.mgrGameTimer.loadedRoleId === SONS_SLOT) {
    change(disaster.nightmares);
    game.mgrCataclysm.saveRecord();
    return;
  }
  // Without a stored day there is no son's life to change, and the letter is dropped.
  if (!game.mgrRecord.getRoleData(SONS_SLOT, 'day')) return;
  const record = inShape(game.mgrRecord.getRoleData(SONS_SLOT, KEY), newNightmareRecord());
  change(record);
  game.mgrRecord.setRoleData(SONS_SLOT, KEY, record);
}
function read({ content }: Mail): Record<string, unknown> {
  try {
    // `Object` makes an object even of null or a number, so callers can read fields without a
    // test; text that isn't JSON ends as an empty object.
    return Object(JSON.parse(content)) as Record<string, unknown>;
  } catch {
    return {};
  }
}
/**
 * Accepts only text made of two groups of digits around an underscore, such as `3_142`. The number
 * 7 and `__proto__` both give undefined.
 */
const codeOf = (value: unknown): string | undefined => (typeof value === 'string' && /^\d+_\d+$/.test(value) ? value : undefined);

export function doAddInviter(mail: Mail): void {
  const code = codeOf(read(mail).inviterPostId);
  if (!code) return;
  changeSonsRecord((record) => {
    if (!record.inviterAccounts.includes(code)) record.inviterAccounts = [...record.inviterAccounts, code].slice(-MOST.inviters);
  });
}
export function doAddAgreer(mail: Mail): void {
  const { agreerPostId, ...look } = read(mail);
  const code = codeOf(agreerPostId);
  if (!code) return;
  // Clothes and hair that this game doesn't know become 0, the plain look.
  const worn = (value: unknown, row: (id: number) => unknown): number => (Number.isInteger(value) && row(value as number) ? (value as number) : 0);
  changeSonsRecord((record) => {
    // A code stays in `askedAccounts` after the consent, so the test that follows is what keeps a
    // second letter from adding the same helper twice.
    if (!record.askedAccounts.includes(code)) return;
    if (record.invitedFriendInfos.some(({ accountId }) => accountId === code)) {
      console.log('已邀请成功了：', code);
      return;
    }
    const helper: HelperLook = {
      accountId: code,
      headwearId: worn(look.headwearId, cfg.get_role_headwear_db),
      clothId: worn(look.clothId, cfg.get_role_cloth_db),
      hairStyleId: worn(look.hairStyleId, cfg.get_hair_style_db),
      hairDyeId: worn(look.hairDyeId, cfg.get_hair_dye_db),
    };
    record.invitedFriendInfos = [...record.invitedFriendInfos, helper].slice(-MOST.helpers);
  });
}
export function doAddBigFlashHelpAward(): void {
  changeSonsRecord((record) => {
    // At 20 further thanks add nothing, until `tryGetHelpReward` sets the count back to 0.
    record.bUsedHelpCount = Math.min(MOST.thanks, record.bUsedHelpCount + 1);
  });
}
