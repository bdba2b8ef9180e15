/*
 * Feeds handmade letters to the game and checks what reaches the son's record, first while his
 * life is loaded, then while another is.
 */
import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const agrees = (agreerPostId: unknown, look: object = {}) => ({ content: JSON.stringify({ agreerPostId, ...look }) });

it("letters from other players are checked, and reach the son's life also while the sister is played", async () => {
  const play = await newGame({ slot: 1, day: 84 });
  const { mgrCataclysm, mgrPostbox, mgrRecord } = play.game;
  // Sending succeeds at once, so `3_12` is already noted as asked when the first letter arrives.
  mgrPostbox.httpSendEmail = (_mail: unknown, sent?: () => void) => sent?.();
  mgrCataclysm.tryInviteFriend('3_12');
  // Only the fifth letter adds a helper: `3_99` was never asked, the next three hold no valid
  // code, and the last is a repeat.
  for (const letter of [
    agrees('3_99'),
    agrees('__proto__'),
    agrees(7),
    { content: '{' },
    agrees('3_12', { clothId: 'x', headwearId: 5e9 }),
    agrees('3_12'),
  ])
    mgrCataclysm.doAddAgreer(letter);
  expect(mgrCataclysm.getInvitedFriendAccountIds()).toEqual(['3_12']);
  expect(mgrCataclysm.getInvitedFriendInfo('3_12')).toEqual({ accountId: '3_12', headwearId: 0, clothId: 0, hairStyleId: 0, hairDyeId: 0 });
  // Of 60 different codes the newest 50 stay, `1_10` to `1_59`.
  for (let i = 0; i < 60; i++) mgrCataclysm.doAddInviter({ content: JSON.stringify({ inviterPostId: `1_${i}` }) });
  expect(mgrCataclysm.getAllInviterAccounts()).toHaveLength(50);

  // While the sister is played, the son's life is only in the stored record.
  play.game.mgrGameTimer.loadedRoleId = 2;
  for (let i = 0; i < 30; i++) mgrCataclysm.doAddBigFlashHelpAward();
  expect(mgrRecord.getRoleData<{ bUsedHelpCount: number }>(1, 'mgrCataclysm')!.bUsedHelpCount).toBe(20);
}, 30_000);
