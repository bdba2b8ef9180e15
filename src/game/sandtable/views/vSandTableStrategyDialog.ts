/*
 * Fills in the text of the mood rule and lists a skill for each fighter; a tap on a skill shows
 * its description as a tip.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vSandTableStrategyDialog.prefab';
import type { vSelfStudyItem } from './vSelfStudyItem';

/**
 * Only text for the player: the 15% here changes nothing in a fight.
 */
const RULE =
  '<color=#9E4633>克制：</c>对<color=#4a79a5>被克制方</c>的攻击提升<color=#4a79a5>15%</c>，对<color=#944695>克制方</c>的 攻击降低<color=#944695>15%</c>';

export class vSandTableStrategyDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.richText.string = RULE;
    const { mgrSandTable } = game;
    // The skill ids come from the rows of level 1, whatever level a fighter has, so each fighter
    // needs such a row.
    this.nodeSkills
      .setCells('vSelfStudyItem', (cell: vSelfStudyItem, id: number) => {
        cell.fOnClick = () => game.mgrTip.showMsgTip(cfg.get_skill_boss_db(id)!.desc);
        cell.fillData(id);
      })
      .setDatas(mgrSandTable.getAllFighterIds().map((id) => mgrSandTable.getFighterLevelConfig(id, 1)!.skillId));
  }
}
