/*
 * Fills the opponent's card from a battle or a boss, and lists the fighters with the first one
 * proposed. A tap on a cell comes back through `fOnClick` to `choose`, which keeps the id in
 * `selectedFighterId` and refreshes the cells, so the highlight follows that one field. The fight
 * button reads the same field, lets `takeTime` run, and then opens the fight and closes this
 * dialog.
 */
import { cfg } from '@/cfg';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { takeTime } from '@/world/work/takeTime';
import { CustomTween } from '@/zvframework/CustomTween';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vGameZintSelectFighterDialog.prefab';
import type { vGameZintSelectFighterItem } from './vGameZintSelectFighterItem';

interface Context {
  stageId?: number;
  battleId?: number;
  /** A boss, if the opponent is one. */
  bossId?: number;
}

/** Shows the opponent of a battle and their moods, and chooses the player's fighter. */
export class vGameZintSelectFighterDialog extends dialog<typeof prefab, Context>() {
  /**
   * 0 means that nobody is chosen yet. It changes only in `choose`, so it holds 0 or a fighter the
   * player had when choosing.
   */
  selectedFighterId = 0;

  override onResourceLoaded(): void {
    CustomTween.scaleForever(this.buttonCheckPress.node, 0.5, 0.05);
    this.buttonFight.node.active = false;
    this.showEnemy();
    this.nodeList
      .setCells('vGameZintSelectFighterItem', (cell: vGameZintSelectFighterItem, id: number) => {
        cell.fOnClick = (fighterId) => this.choose(fighterId);
        cell.fillData(id, this.selectedFighterId);
      })
      .setDatas(game.mgrSandTable.getAllFighterIds());
    // The proposal goes through the same check as a tap. If the player doesn't have the first
    // fighter, the tip appears and the fight button stays hidden.
    this.choose(game.mgrSandTable.getAllFighterIds()[0]!);
    this.labelTime.string = `吵一架${game.mgrSandTable.baseConfig.costTime}分钟`;
  }
  private showEnemy(): void {
    const { battleId = 0, bossId = 0 } = this.context;
    const battle = cfg.get_sand_table_battle_db(battleId);
    // A battle goes before a boss when both rows exist. Below, a missing `battle` is what marks
    // the opponent as a boss.
    const row = battle ?? cfg.get_boss_db(bossId);
    if (!row) return;
    this.labelEnemyName.string = row.name;
    this.spriteEnemy.loadSpriteFrameAdaptDouble(row.image);
    this.labelDesc.string = battle?.skillDesc ?? '他会长大四回。每长一回，你也能学一招。';
    this.spritePreview.loadSpriteFrameAdaptDouble(battle?.stagePreImage ?? `game/sandboards/boss${bossId}`);
    // The pieces count from 1 and `emotionIds` from 0. With two ids, n = 3 reads index 2, finds
    // nothing and looks up id 0; without a row for that, the third mood is hidden.
    for (const n of [1, 2, 3]) {
      const emotion = cfg.get_sand_table_emotion_db(row.emotionIds[n - 1] ?? 0);
      (Reflect.get(this, `nodeEnemyEmotion${n}`) as Node).active = emotion !== undefined;
      if (!emotion) continue;
      (Reflect.get(this, `labelEnemyEmotioin${n}`) as Label).string = emotion.name;
      (Reflect.get(this, `spriteEmotionType${n}`) as Sprite).loadSpriteFrameAdaptDouble(cfg.get_sand_table_emotion_type_db(emotion.type)!.smallIcon);
    }
    // First-pass rewards come first, and their number tells `show` where they end: two of them and
    // three normal ones give five slots and the number 2. A boss has neither, so the list is
    // empty.
    const first = !battle || game.mgrSandTable.checkIfRubClass(battleId) ? [] : battle.firstPassRewards;
    this.rewards.show([...first, ...(battle?.normalRewards ?? [])], first.length);
  }
  private choose(fighterId: number): void {
    if (!game.mgrSandTable.isHaveFighter(fighterId)) {
      game.mgrTip.showMsgTip('还未获得该战士!');
      return;
    }
    this.selectedFighterId = fighterId;
    // The cells compare their id with `selectedFighterId` when they are filled, so the field has
    // to be set before this.
    this.nodeList.refreshActiveCells();
    this.buttonFight.node.active = true;
  }
  onTouchButtonFight(): void {
    if (this.bClosing) return;
    if (!this.selectedFighterId) {
      game.mgrTip.showMsgTip('请先选择出战的战士！');
      return;
    }
    const { stageId, battleId, bossId } = this.context;
    // Kept apart from the field, so the fight gets the fighter chosen at the tap, however late the
    // callback runs.
    const fighterId = this.selectedFighterId;
    takeTime({ minutes: game.mgrSandTable.baseConfig.costTime, price: 0 }, () => {
      game.mgrDirector.openDialog('vGameZintDialog', bossId ? { bBossMode: true, bossId, fighterId } : { stageId, battleId, fighterId });
      this.closeDialog(true);
    });
  }
  onTouchButtonCheckPress(): void {
    game.mgrDirector.openDialog('vSandTableStrategyDialog');
  }
}
