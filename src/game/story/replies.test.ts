import { expect, it } from 'vitest';
import { newGame } from '@/headless';
import type { StoryRow } from './rows';

it('the reply to an answer comes from the other person, and waits until it is read', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrStory } = play.game;
  const stories = Object.values(play.table('story_db'));
  const row = stories.find(({ optionReplies, optionJumpId }) => optionReplies?.[0]?.talker && optionJumpId?.[0])!;
  mgrStory.playStory(row.id, null, null, () => {});
  await play.appears(`vStoryDialog/${row.textOptionTitles![0]}`);
  await play.tap(`vStoryDialog/${row.textOptionTitles![0]}`);
  await play.live({ seconds: 20 });
  expect(play.texts()).toEqual(expect.arrayContaining([`我：${row.textOptions![0]}`, row.optionReplies![0]!.words]));
  expect(play.shows('vStoryDialog/buttonContinue')).toBe(true);
});

it('what the player says beyond the words on the button stays until it is read', async () => {
  const play = await newGame({ slot: 1 });
  const stories = Object.values(play.table('story_db'));
  const isLonger = (row: StoryRow) => row.textOptions![0]!.length > row.textOptionTitles![0]!.length + 8;
  const row = stories.find((one) => one.optionReplies?.[0]?.talker && isLonger(one))!;
  const [says, title] = [row.textOptions![0]!, row.textOptionTitles![0]!];
  play.game.mgrStory.playStory(row.id, null, null, () => {});
  await play.appears(`vStoryDialog/${title}`);
  await play.tap(`vStoryDialog/${title}`);
  await play.until('his own words', () => play.texts().includes(`我：${says}`), 20);
  await play.step(0.1 * says.length);
  expect(play.view('vStoryDialog').nodePlate.active, 'nobody else speaks yet').toBe(false);
});

it('the reply to the last answer stays long enough to be read', async () => {
  const play = await newGame({ slot: 1 });
  const { mgrStory } = play.game;
  const stories = Object.values(play.table('story_db'));
  const row = stories.find(({ optionReplies, optionJumpId, continueJumpId }) => optionReplies?.[0] && !optionJumpId?.[0] && !continueJumpId)!;
  mgrStory.playStory(row.id, null, null, () => {});
  await play.appears(`vStoryDialog/${row.textOptionTitles![0]}`);
  await play.tap(`vStoryDialog/${row.textOptionTitles![0]}`);
  await play.until('the reply', () => play.texts().includes(row.optionReplies![0]!.words), 20);
  await play.live({ seconds: 2 });
  expect(play.texts()).toContain(row.optionReplies![0]!.words);
});

it.each([
  { reply: '（宋姐笑得把夹子都掉了。）有人出价你就卖！', plate: '宋姐' },
  // 老七 hasn't spoken before, and comes with his own face.
  { reply: '嗯。那就再坐会儿。', plate: '老七' },
  { reply: '（小满在本子上写：不要钱，要九秒。）', plate: null },
])('the reply "$reply" shows the name and the face of its speaker', async ({ reply, plate }) => {
  const play = await newGame({ slot: 2 });
  const stories = Object.values(play.table('story_db'));
  const row = stories.find(({ optionReplies }) => optionReplies?.some((one) => one?.words === reply))!;
  const before = stories.find(({ continueJumpId, optionJumpId = [] }) => [continueJumpId, ...optionJumpId].includes(row.id));
  play.game.mgrStory.playStory((before ?? row).id, null, null, () => {});
  const answer = `vStoryDialog/${row.textOptionTitles![row.optionReplies!.findIndex((one) => one?.words === reply)]}`;
  for (let taps = 0; taps < 30 && !play.shows(answer); taps++) await play.tap({ x: 512, y: 60 });
  await play.tap(answer);
  expect(play.shows('vStoryDialog/nodePlate'), 'an answer says itself whose it is').toBe(false);
  await play.until('the reply', () => play.texts().includes(reply), 20);
  expect(play.shows('vStoryDialog/nodePlate') ? play.view('vStoryDialog').labelTalkerName.string : null).toBe(plate);
  expect(play.view('vStoryDialog').spriteHeadIcon.node.scale, 'the speaker stands in the light').toBe(plate ? 1 : 0.93);
});
