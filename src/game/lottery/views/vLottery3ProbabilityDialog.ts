/*
 * Turns the weights in the lottery tables into percentages when the window loads, so the text
 * follows the tables.
 */
import { cfg } from '@/cfg';
import { dialog } from '@/zvframework/view/view';
import { medals } from '../draws';
import type prefab from './vLottery3ProbabilityDialog.prefab';

/**
 * Rounds to one decimal: 1 of 3 gives 333 / 10, so 33.3%. `all` must not be 0.
 */
const percent = (part: number, all: number): string => `${Math.round((1000 * part) / all) / 10}%`;

/** The chances of the ticket with balls. */
export class vLottery3ProbabilityDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const chances = Object.values(cfg.get_lottery3_chance_db_map());
    const all = chances.reduce((sum, { weight }) => sum + weight, 0);
    this.labelBalls.string = chances.map(({ winCount, weight }) => `中${winCount}个球 ${percent(weight, all)}`).join('　');
    const { medalWeights, shareRatio } = cfg.get_lottery3_base_config_db(1)!;
    // Includes the weight of id 0, which gets no line below, so the chances listed may add up to
    // less than 100%.
    const medalsAll = medalWeights.reduce((sum, [, weight]) => sum + weight, 0);
    const shares = shareRatio.reduce((sum, [, ratio]) => sum + ratio, 0);
    this.labelMedals.string = medalWeights
      .filter(([id]) => id > 0)
      .map(([id, weight]) => {
        // Each medal id above 0 in `medalWeights` needs an entry in `shareRatio`, or this line
        // throws.
        const [, ratio, multiple] = shareRatio.find(([medalId]) => medalId === id)!;
        return `${medals[id]}奖章 ${percent(weight, medalsAll)}，分奖池的 ${percent(ratio * multiple, shares)}`;
      })
      .join('\n');
  }
}
