/*
 * Shows one theme and reports taps on it. The cell doesn't decide whether it is selected: the
 * list's owner passes the chosen id to `fillData`, and a tap only calls back.
 */
import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vProducerFlowThemeItem.prefab';

export class vProducerFlowThemeItem extends view<typeof prefab, { fOnClick?(themeId: number): void }>() {
  private themeId = 0;

  @requireResourceLoaded
  fillData(themeId: number, selectId: number): void {
    // Kept for the touch handler, which must report the theme that the cell shows now.
    this.themeId = themeId;
    const { name, icon, hero } = cfg.get_producer_game_theme_db(themeId)!;
    this.labelName.string = name;
    show(this.spriteIcon, icon);
    this.nodeSelect.active = themeId === selectId;
    this.figureHero.show(hero, themeId === selectId ? 'run' : 'idle');
  }
  onTouchButtonItem(): void {
    this.context.fOnClick?.(this.themeId);
  }
}
