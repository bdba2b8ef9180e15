import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { game } from '@/zvframework/game';
import { disaster, isHis } from '../disaster';

/** Of all that the town has to be told this morning, the first. */
export function getCanShowUrgentNews(): number | undefined {
  if (!isHis()) return undefined;
  const { showedUrgentNews } = disaster.nightmares;
  return Object.values(cfg.get_cataclysm_news_db_map()).find(
    ({ id, condition }) => !showedUrgentNews.includes(id) && Condition.holds(condition, `cataclysm_news_db ${id}`),
  )?.id;
}
export function showUrgentNews(newsId: number): void {
  const { showedUrgentNews } = disaster.nightmares;
  if (!showedUrgentNews.includes(newsId)) showedUrgentNews.push(newsId);
  game.mgrCataclysm.saveRecord();
}

/** The morning begins with it, if there is any. */
export function tellUrgentNews(): void {
  const newsId = getCanShowUrgentNews();
  if (!newsId) return;
  game.mgrDirector.openDialog('vCataclysmUrgentNewsDialog', { newsId });
  showUrgentNews(newsId);
}
