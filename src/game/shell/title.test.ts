import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('the title shows a life that can be continued with its present hair and clothes, and the other in its first ones', async () => {
  const [PLAITS, SUIT] = [124_001_010, 104_005_011];
  const play = await newGame({ slot: 2, gold: 500 });
  play.game.mgrHaircut.doHaircut(PLAITS);
  play.game.mgrGame.setClothId(SUIT);
  play.game.mgrRecord.forceRecord();
  const next = await newGame({ storage: play.machine.storage });
  await next.live({ seconds: 3 });
  const { nodeHero1, nodeHero2 } = next.view('vHubScene');
  const skinOf = (hero: typeof nodeHero1) => hero.children.map((one) => (one as { skeleton?: { skin: string } }).skeleton?.skin);
  expect([skinOf(nodeHero1), skinOf(nodeHero2)]).toEqual([[undefined], ['suit']]);
  // A tap on the sister's face continues her life.
  await next.tap('vGameRoleSelectDialog/buttonRole2');
  await next.appears('vHud', 60);
  expect(next.game.mgrHaircut.getRoleHairStyle()).toBe(PLAITS);
});

it.each([0, 1])('a save can be moved only where the host has turned it on: %i', async (on) => {
  const play = await newGame();
  for (const way of ['record_move_in', 'record_move_out']) if (on) play.game.mgrCop.setRemoteValue(way, on);
  await play.tap('vHubScene/buttonSetting');
  expect(play.shows('vSettingDialog/buttonRecordMove')).toBe(on === 1);
  if (!on) return;
  await play.tap('vSettingDialog/buttonRecordMove');
  await play.live({ seconds: 1 });
  expect(['兑换凭证', '发送请求', '验证请求', 'buttonCopy'].map((part) => play.shows(`vRecordMoveDialog/${part}`))).toEqual([
    true,
    false,
    true,
    true,
  ]);
});
