import { cfg } from '@/cfg';
import { show } from '@/kit/build';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { clamp } from '@/zvframework/tools/data';
import { dialog } from '@/zvframework/view/view';
import { FeedChoice } from '../feedPanel';
import type prefab from './vPigPutFoodsDialog.prefab';

/** Meals per day for the estimate: two, neither of them quite full. */
const MEALS = 1.75;

/** The trough from above, with the hungry pigs on both sides. */
export class vPigPutFoodsDialog extends dialog<typeof prefab>() {
  private choice!: FeedChoice;

  override isShadowEnabled(): boolean {
    return false;
  }
  override onResourceLoaded(): void {
    this.bFullScreen = true;
    const { mgrPig, mgrBag } = game;
    const held = (itemId: number) => Math.floor(mgrBag.getItemAmount(itemId));
    this.choice = new FeedChoice(this, {
      foods: () => {
        const all = Object.values(cfg.get_pig_food_db_map()).map(({ id }) => id);
        return [...all.filter((id) => held(id) >= 1), ...all.filter((id) => held(id) < 1)];
      },
      left: held,
      range: (itemId) => {
        const most = Math.min(held(itemId), mgrPig.config.troughFoodsLimit - Math.ceil(mgrPig.getCurTroughFoodsCount()));
        return most <= 0 ? [0, 0] : [1, most];
      },
      describe: (itemId) => cfg.get_pig_food_db(itemId)!.foodsDesc,
    });
    this.choice.fill();
    this.showHerd();
    this.showTrough();
  }
  private showHerd(): void {
    const herd = Object.values(game.mgrPig.getPigInfos());
    const need = herd.reduce((sum, { pigId, stage }) => sum + MEALS * (cfg.get_pig_anim_db(pigId)?.stageEatFoods[stage] ?? 0), 0);
    this.labelPigNum.string = `${herd.length}头`;
    this.labelPigCost.string = `${Math.floor(need + 0.5)}斤`;
  }
  private showTrough(): void {
    const { mgrPig } = game;
    const [there, limit] = [Math.ceil(mgrPig.getCurTroughFoodsCount()), mgrPig.config.troughFoodsLimit];
    this.labelPut.string = `${there}/${limit}`;
    this.progressBarPut.progress = clamp(there / limit, 0.01, 1);
    show(this.spriteTrough, `game/pigs/trough${Math.min(4, Math.ceil((there / limit) * 4))}`);
    const guests = Object.values(mgrPig.getPigInfos());
    for (const [i, figure] of [this.figureEat1, this.figureEat2, this.figureEat3, this.figureEat4].entries()) {
      const row = guests[i] && cfg.get_pig_anim_db(guests[i].pigId);
      if (row) figure.show(row.spineId, there > 0 ? 'eat' : 'hungry');
    }
  }
  onTouchButtonAdd(): void {
    const { current, amount } = this.choice;
    if (!current || amount <= 0 || !game.mgrPig.doPutFoods(current, amount)) return;
    game.mgrSound.play(SOUND.slopPours);
    CustomTween.scaleElastic(this.spriteTrough.node);
    this.choice.fill(current);
    this.showTrough();
  }
}
