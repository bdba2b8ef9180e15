/*
 * Compares the present mining level with the next one. Experience comes from mgrPeachGarden, while
 * the figures of a level come from its table row, which fill writes into sheet 1 or 2.
 */
import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type { OreCell, vPeachGardenOreCell } from './vPeachGardenOreCell';
import type prefab from './vPeachGardenUpgradeDialog.prefab';

/** The miner's abilities at the present level and at the next. */
export class vPeachGardenUpgradeDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrPeachGarden } = game;
    const [exp, need] = [mgrPeachGarden.getCurExp(), mgrPeachGarden.getCurNeedExp()];
    // The bar stops at full, but the label does not: 130 of 100 fills the bar and reads 130/100.
    this.barExp.progress = Math.min(1, exp / need);
    this.labelExp.string = `${exp}/${need}`;
    this.fill(1, mgrPeachGarden.getMiningLevel());
    this.nodeLevel2.active = !mgrPeachGarden.isMaxLevel();
    // At the top level the second sheet is hidden and not filled, because fill requires a table
    // row for the level it gets.
    if (this.nodeLevel2.active) this.fill(2, mgrPeachGarden.getMiningLevel() + 1);
  }
  private fill(n: 1 | 2, level: number): void {
    const { digSpeed, digMoveSpeed, oreWeight, digSpecialRatio, oreIds, header } = cfg.get_peach_garden_mining_level_db(level)!;
    this[`spriteHeader${n}`].loadSpriteFrameAdaptDouble(header);
    this[`labelLevel${n}`].string = `${level}级`;
    this[`labelDigSpeed${n}`].string = String(digSpeed);
    this[`labelMoveSpeed${n}`].string = `+${digMoveSpeed}`;
    this[`labelOreWeight${n}`].string = `${oreWeight}%`;
    // The ratio is a fraction, unlike oreWeight above, which is already a percent. Rounding hides
    // float noise: 0.07 * 100 is slightly over 7 and shows as 7%.
    this[`labelSpecial${n}`].string = `${Math.round(digSpecialRatio * 100)}%`;
    const ores = this[`nodeOres${n}`].setCells('vPeachGardenOreCell', (cell: vPeachGardenOreCell, ore: OreCell) => cell.fillData(ore));
    ores.setDatas(
      oreIds.map((oreId) => {
        const { icon, name, pureness } = cfg.get_peach_garden_ore_db(oreId)!;
        // Here the note carries the ore's purity from the table, as these are kinds of ore and not
        // finds.
        return { icon, name, note: `纯度${pureness}%` };
      }),
    );
  }
}
