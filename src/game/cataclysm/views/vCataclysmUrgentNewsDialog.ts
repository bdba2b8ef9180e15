import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vCataclysmUrgentNewsDialog.prefab';

/** News that the player must read in the morning. */
export class vCataclysmUrgentNewsDialog extends dialog<typeof prefab, { newsId: number }>() {
  override onResourceLoaded(): void {
    const { title, text } = cfg.get_cataclysm_news_db(this.context.newsId)!;
    this.labelTitle.string = title;
    this.labelNews.string = text;
  }
  onTouchButtonOk(): void {
    this.closeDialog();
  }
}
