/*
 * Draws a fighter's level, skill, speed and upgrade price, and handles the buttons of that cell.
 * `fillData` compares the rows of the current and the next level, and from them sets the price,
 * the button and the arrow. After an upgrade it runs again with the same id, so the cell moves on
 * to the following level.
 */
import { cfg } from '@/cfg';
import type { Node } from '@/engine/node';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { ItemConst } from '@/zvframework/ItemConst';
import { coverAnswers } from '@/zvframework/view/lateTap';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import { showFighter } from '../showFighter';
import type prefab from './vSandTableLevelUpFighterItem.prefab';

/** A fighter in the tent. */
export class vSandTableLevelUpFighterItem extends view<typeof prefab>() {
  private fighterId = 0;

  @requireResourceLoaded
  fillData(fighterId: number): void {
    this.fighterId = fighterId;
    const { mgrSandTable } = game;
    const row = cfg.get_sand_table_emotion_fighter_db(fighterId)!;
    const emotion = cfg.get_sand_table_emotion_db(row.emotionId)!;
    const level = mgrSandTable.getFighterLevel(fighterId);
    const now = mgrSandTable.getFighterLevelConfig(fighterId, level);
    // There is no row above the highest level. The missing `next` hides the price, changes the
    // button's text and turns its look off.
    const next = mgrSandTable.getFighterLevelConfig(fighterId, level + 1);
    this.labelLevel.string = `等级：${level}`;
    // The mood's colour goes straight after the `#`, so the table has to hold it without one.
    this.richTextName.string = `<color=#4e3924>${row.name}：</color><color=#${emotion.color}>${emotion.name}</color>`;
    for (const type of [1, 2, 3]) (Reflect.get(this, `nodeEmotion${type}`) as Node).active = type === emotion.type;
    this.labelSkill.string = now?.desc ?? '';
    this.labelValue.string = `${(now?.baseSpeed ?? 0).toFixed(2)}/秒`;
    this.nodeConsume.active = next !== undefined;
    // The price stands in the row of the current level, not in the row of the level it buys.
    this.labelConsume.string = `x${now?.upgradeNeedPointNum ?? 0}`;
    this.labelLevelButton.string = next ? '升级' : '已满级';
    showFighter(this.figureFighter, row.spine);
    // Has to come before `bReady`, which reads this node's state.
    this.nodeLock.active = !mgrSandTable.isHaveFighter(fighterId);
    const bReady =
      next !== undefined && !this.nodeLock.active && game.mgrBag.hasAll([[ItemConst.ITEM_ID_BELIEF_POINT, now?.upgradeNeedPointNum ?? 0]]);
    // The arrow also needs a gain in `value`: from 10 to 12 it shows, from 10 to 10 it doesn't,
    // though the button still looks ready.
    this.nodeTip.active = bReady && next.value > (now?.value ?? 0);
    // Changes only the look. A tap still reaches `upgradeFighter`, whose answer decides.
    lookLike(this.buttonLevelUp, bReady ? 'main' : 'off');
  }
  onTouchButtonLock(): void {
    game.mgrTip.showMsgTip('还未获得该战士,去关卡获得吧!');
  }
  onTouchButtonLevelUp(): void {
    if (!game.mgrSandTable.upgradeFighter(this.fighterId)) return;
    this.fillData(this.fighterId);
    // The button now buys the next level, which costs more. So it ignores taps for a moment.
    coverAnswers([this.buttonLevelUp.node]);
  }
  onTouchButtonStory(): void {
    game.mgrDirector.openDialog('vSandTableFighterStoryDialog', { fighterId: this.fighterId });
  }
}
