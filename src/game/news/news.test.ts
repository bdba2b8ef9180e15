/*
 * Tests the newspaper and the encyclopedia on the phone in a headless game. Some tests go through
 * the screens by taps and compare the visible texts with the tables; others move the calendar and
 * look at which article the farm manager picks. All of them share one game, so days, finished
 * deeds and replaced methods carry over from one test to the next.
 */
import { beforeAll, beforeEach, expect, it } from 'vitest';
import { newGame, type Play } from '@/headless';

let play: Play;
/**
 * A function, because the current article changes with each refresh.
 */
const paper = () => play.game.mgrFarm.getCurNewsInfo()!;
/** Returns the article in the newspaper of that day. */
const readOn = (day: number) => {
  // The refresh has to follow the change of day, since the article is read directly afterwards.
  play.game.mgrGameTimer.setDayAndTime(day, 36_000);
  play.game.mgrFarm.refreshNewsInfo();
  return play.table('farm_news_db')[paper().newsId]!;
};

beforeAll(async () => {
  play = await newGame({ slot: 1 });
});
// Resets only the open windows and the scene, not the progress of the game.
beforeEach(async () => {
  await play.closeAll();
  await play.scene('town');
});

it('an article is shown with its comments, and the back button leaves it before the newspaper', async () => {
  await play.open('vPhoneNews');
  const { title } = play.table('farm_news_db')[paper().newsId]!;
  expect(play.texts()).toContain(title);
  await play.tap('街坊');
  await play.tap('农事');
  await play.tap('buttonDetail1');
  const said = play.texts().join('\n');
  for (const id of paper().commentIds) expect(said).toContain(play.table('farm_news_comment_db')[id]!.comment);
  await play.tap('vPhoneNews/buttonBack');
  // The first step back leads to the newspaper's menu, and only the second closes it.
  expect(play.shows('vPhoneNews/buttonMenu2')).toBe(true);
  await play.tap('vPhoneNews/buttonBack');
  expect(play.shows('vPhoneNews')).toBe(false);
});

it("each article comes once a season, and after the last one the season's default article stays", () => {
  // Days 1 to 58 are all read as winter; day 59, checked at the end, already belongs to spring.
  const winter = Array.from({ length: 58 }, (_, i) => readOn(i + 1));
  const told = [...new Set(winter)];
  const { season_type } = play.game.mgrFarm;
  // Articles with a Condition depend on deeds and are left out; the default article is part of the
  // list.
  const expected = Object.values(play.table('farm_news_db')).filter(({ seasonId, Condition }) => seasonId === season_type.winter && !Condition);
  expect(told.map(({ id }) => id).sort()).toEqual(expected.map(({ id }) => id).sort());
  expect(winter.at(-1)!.bDefault).toBe(true);
  expect(readOn(59).seasonId).toBe(season_type.spring);
});

it('an article about something the player has done comes once', () => {
  const deed = Object.values(play.table('farm_news_db')).find(({ title }) => title.includes('砖头表示'))!;
  const { mgrTask } = play.game;
  // Thirty days without the deed come first, to show that the article does not appear by itself.
  expect(Array.from({ length: 30 }, (_, i) => readOn(i + 1))).not.toContain(deed);
  mgrTask.commitData('MSG_MOVE_A_BRICK', 100);
  // Reads every second day from 31 to 69. The article must be among these twenty readings exactly
  // once.
  const later = Array.from({ length: 20 }, (_, i) => readOn(31 + 2 * i));
  expect(later.filter((news) => news === deed)).toHaveLength(1);
});

it('the newspaper writes about the flood from the first morning after it until the fields are back', () => {
  const { mgrCataclysm, mgrCataclysm2, mgrStory } = play.game;
  // Replaced so that starting the flood plays no story.
  mgrStory.playStory = () => null;
  mgrCataclysm2.setNewStartDay();
  const first = play.game.mgrGameTimer.getCurDayIndex();
  // Reads the first day and the third and sixth day after it; each has its own headline.
  const told = [0, 3, 6].map((day) => readOn(first + day).title);
  expect(told).toEqual(['本报编辑部在三楼，照常出报', '泥里捞出一堆鞋，都是左脚', '帐篷街编了门牌，猫不认']);
  // Moves on to stage 4, after which none of the three flood headlines may come back.
  mgrCataclysm._debugEnterStage(4);
  expect(told).not.toContain(readOn(first + 10).title);
});

it('the encyclopedia is installed at the job centre, and opens at the last entry', async () => {
  const option = Object.values(play.table('fix_NPC_option_db')).find(({ name }) => name === '装万事通，好查事')!;
  play.game.GameProxy.useOption(option);
  await play.settle();
  await play.tap('vPhoneDialog/万事通');
  await play.settle();
  await play.tap('vPhoneQianDu/招聘板');
  expect(play.texts()).toContain(play.table('phone_qiandu_db')[707_001_006]!.desc2);
  // Leaves and opens the encyclopedia again without choosing an entry, so the same text can only
  // come from the remembered one.
  await play.tap('vPhoneQianDu/buttonBack');
  await play.tap('vPhoneDialog/万事通');
  expect(play.texts()).toContain(play.table('phone_qiandu_db')[707_001_006]!.desc2);
});
