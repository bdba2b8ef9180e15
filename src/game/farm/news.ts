import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { random, randomGotArrayDatas, randomOne } from '@/zvframework/tools/random';
import { season_type } from './codes';
import { type FarmNewsInfo, farm } from './record';
import type { FarmNewsRow } from './rows';

const isOfSeason = ({ seasonId }: FarmNewsRow): boolean => seasonId === season_type.all || seasonId === game.mgrGameTimer.getSeason();

export function initNewsCommentConfig(): void {
  farm.newsCommentConfig = {};
  for (const { id, newsId } of Object.values(cfg.get_farm_news_comment_db_map())) (farm.newsCommentConfig[newsId] ??= []).push(id);
}
export const getCurNewsInfo = (): FarmNewsInfo | null => farm.record.newsInfo.curNewsInfo;

/** Prints new farm news if the current ones are from another season or too old. */
export function refreshNewsInfo(): void {
  const current = getCurNewsInfo();
  const row = current && cfg.get_farm_news_db(current.newsId);
  const age = current ? game.mgrGameTimer.getCurDayIndex() - current.startDay : 0;
  if (!current || !row || !isOfSeason(row) || age < 0 || age >= current.duration) generateNewsInfo();
}

/** Chooses the farm news: first the latest whose condition holds, then each other story once a season, and then the default one. */
export function generateNewsInfo(): void {
  const { newsInfo } = farm.record;
  const stories = Object.values(cfg.get_farm_news_db_map()).filter(isOfSeason);
  const shown = newsInfo.showedSeasonNewsIds.filter((id) => stories.some((story) => story.id === id));
  const fresh = stories.filter(
    ({ id, bDefault, Condition: when = '' }) => !bDefault && !shown.includes(id) && Condition.holds(when, `farm news ${id}`),
  );
  const news =
    fresh.findLast(({ Condition: when }) => when) ?? randomOne(fresh) ?? stories.find(({ bDefault }) => bDefault) ?? cfg.get_farm_news_db(1);
  newsInfo.showedSeasonNewsIds = shown;
  newsInfo.curNewsInfo = null;
  if (news) {
    if (!shown.includes(news.id)) shown.push(news.id);
    newsInfo.curNewsInfo = {
      newsId: news.id,
      startDay: game.mgrGameTimer.getCurDayIndex(),
      duration: news.duration,
      priceRatio: news.priceRatio,
      commentIds: randomGotArrayDatas(farm.newsCommentConfig[news.id] ?? [], random(...news.commentNumRange)),
    };
  }
  game.mgrFarm.saveRecord();
}
