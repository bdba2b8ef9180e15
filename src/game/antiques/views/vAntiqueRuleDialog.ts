/*
 * Fills the notebook from the table of flaws, filtered by `bGood` according to the tab. The cell
 * type is set before the first page supplies any data.
 */
import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import type { AntiqueFlawRow } from '../rows';
import type prefab from './vAntiqueRuleDialog.prefab';
import type { vAntiqueRuleItem } from './vAntiqueRuleItem';

/** Lists which marks are usually good, and which are usually bad. */
export class vAntiqueRuleDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.nodeList.setCells('vAntiqueRuleItem', (cell: vAntiqueRuleItem, flaw: AntiqueFlawRow) => cell.fillData(flaw));
    this.tabs.fOnChosen = (index) => this.showPage(index === 0);
    // Fills the list on opening, before the player has touched a tab.
    this.showPage(true);
  }
  private showPage(bGood: boolean): void {
    this.nodeList.setDatas(Object.values(cfg.get_antique_flaw_db_map()).filter((flaw) => flaw.bGood === bGood));
  }
}
