import { expect, it } from 'vitest';
import { newGame } from '@/headless';

it('keys read on and answer, and a press too many neither answers nor begins a talk anew', async () => {
  const play = await newGame({ slot: 1, day: 2, hour: 10, gold: 50 });
  await play.standBeside('NPCBaozi');
  const press = async (key: string, wait = 1) => {
    await play.key(key);
    await play.live({ seconds: wait });
  };
  for (let i = 0; i < 6; i++) await press(' ');
  expect(play.dialogs()).toEqual(['vStoryDialog']);
  const answers = play.view('vStoryDialog').nodeScrollview.children.length;
  await press(String(answers), 2);
  expect(play.dialogs()).toEqual([]);
  await press(' ');
  expect(play.dialogs(), 'it was to read on').toEqual([]);
  await press(' ', 2);
  await press(' ', 2);
  expect(play.dialogs(), 'now he means it').toEqual(['vStoryDialog']);
  await press('arrowdown');
  await press('enter', 2);
  expect(play.dialogs()).toEqual(['vGeneralShopDialog']);
  // The button that shines says 吃掉 2块: however long the key stays down, it is pressed once.
  await press('enter', 2);
  expect(play.gold).toBe(48);
  await play.key('enter', 4);
  expect(play.gold).toBe(46);
});

it('a question that comes up while somebody reads is not answered by the press that was to read on', async () => {
  const play = await newGame({ slot: 1, day: 2, hour: 10 });
  let paid = 0;
  await play.open('vStoryDialog');
  await play.key(' ');
  await play.open('vPromptDialog', { btnTexts: ['不了', '付钱'], callbacks: [() => {}, () => paid++] });
  await play.live({ seconds: 1 });
  await play.key(' ');
  expect(paid).toBe(0);
  await play.key(' ');
  expect(paid).toBe(1);
});
