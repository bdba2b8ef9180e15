import { beforeAll, beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';
import { ItemConst } from '@/zvframework/ItemConst';

let play: Play;
beforeAll(async () => {
  play = await newGame({ slot: 1 });
});
beforeEach(() => play.closeAll());

it('opens from the town, says what is not there yet, and is put away again', async () => {
  await play.tap('buttonPhone');
  await play.settle();
  expect(play.texts()).toContain('择恋');
  await play.tap('vPhoneDialog/择恋');
  expect(play.tips.at(-1)).toContain('择恋');
  await play.tap('vPhoneDialog/buttonOldCloseMain');
  await play.step(0.5);
  expect(play.dialogs()).toEqual([]);
});

it('chooses the look and the music on the new phone, and goes back to the apps', async () => {
  const { mgrBag, mgrPhone, mgrSound } = play.game;
  mgrBag.addItemAmount(ItemConst.ITEM_ID_NEW_PHONE, 1, '');
  await play.open('vPhoneDialog');
  await play.tap('设置');
  await play.settle();
  await play.tap('公园下午');
  expect([mgrPhone.getCurMusicId(), mgrSound.getPlayingMusicSoundId()]).toEqual([2, 8]);
  await play.tap('vPhoneSetting/buttonBack');
  expect(play.texts()).toContain('骑手台');
  mgrBag.addItemAmount(ItemConst.ITEM_ID_NEW_PHONE, -1, '');
});
