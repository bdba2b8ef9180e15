import { cfg } from '@/cfg';
import { Condition } from '@/world/condition/Condition';
import { isSonsLife } from '@/world/role/whoseLife';
import { game } from '@/zvframework/game';
import { disaster } from '../disaster';

/** Returns the first urgent news that is true and that the player hasn't seen. */
export function getCanShowUrgentNews(): number | undefined {
  if (!isSonsLife()) return undefined;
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

/** Called in the morning: shows the urgent news, if there is any. */
export function tellUrgentNews(): void {
  const newsId = getCanShowUrgentNews();
  if (!newsId) return;
  game.mgrDirector.openDialog('vCataclysmUrgentNewsDialog', { newsId });
  showUrgentNews(newsId);
}
