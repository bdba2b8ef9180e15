import { expect, it } from 'vitest';
import { newGame } from '@/headless';

const DIARY = 104002405;
const GIFTS = 2;

it('the player can turn the pages of a book from the bag, up to its last one and back', async () => {
  const play = await newGame({ slot: 1, day: 5, hour: 9 });
  play.game.mgrBag.addItemAmount(DIARY, 1, '', true);
  await play.open('vBagDialog', { typeId: GIFTS });
  await play.tap('翻一翻');
  await play.appears('vBookInfoDialog');
  await play.step(0.5);
  for (let page = 2; page <= 4; page++) await play.tap('vBookInfoDialog/buttonBackPage');
  expect([play.shows('十二月三十一日'), play.tips]).toEqual([true, []]);
  await play.tap('vBookInfoDialog/buttonBackPage');
  for (let page = 4; page >= 1; page--) await play.tap('vBookInfoDialog/buttonPageForward');
  await play.step(0.5);
  expect([play.shows('一月一日'), play.tips]).toEqual([true, ['已经是最后一页了！', '前面没有了！']]);
  // A swipe turns on from the page that is open.
  await play.drag('vBookInfoDialog/nodePageView', { x: -400, y: 0 }, 0.2);
  await play.step(0.5);
  await play.tap('vBookInfoDialog/buttonPageForward');
  await play.step(0.5);
  expect({ page: play.view('vBookInfoDialog').nodePageView.currentPage, tips: play.tips.length }).toEqual({ page: 0, tips: 2 });
});
