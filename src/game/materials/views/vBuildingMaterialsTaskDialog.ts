import { cfg } from '@/cfg';
import { game } from '@/zvframework/game';
import { SOUND } from '@/zvframework/sounds';
import { coverAnswers } from '@/zvframework/view/lateTap';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vBuildingMaterialsTaskDialog.prefab';

/** 祁厂长's present list of materials. */
export class vBuildingMaterialsTaskDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    this.refresh();
  }
  private refresh(): void {
    const { mgrBag, mgrBuildingMaterialsTask: tasks } = game;
    const row = cfg.get_building_materials_task_db(tasks.getCurTask());
    this.labelFor.string = row?.purpose ?? '单子都交齐了。明天再来，我再想想盖点什么。';
    this.buttonCommit.node.active = row !== undefined;
    for (const n of [1, 2, 3] as const) {
      const [itemId, need] = row?.taskDemands[n - 1] ?? [0, 0];
      this[`nodeDemand${n}`].active = itemId > 0;
      if (!itemId) continue;
      const { name, icon } = cfg.get_item_template_db(itemId)!;
      const given = tasks.getCurTaskProgress(itemId) ?? 0;
      this[`spriteDemand${n}`].loadSpriteFrameAdaptDouble(icon);
      this[`labelDemand${n}`].string = given < need ? `${name}（手上${Math.floor(mgrBag.getItemAmount(itemId))}）` : name;
      this[`labelProgress${n}`].string = `${given}/${need}`;
      this[`bar${n}`].progress = given / need;
    }
    for (const n of [1, 2] as const) {
      const [itemId, amount] = row?.rewardItems[n - 1] ?? [0, 0];
      this[`nodeReward${n}`].active = itemId > 0;
      if (!itemId) continue;
      this[`spriteReward${n}`].loadSpriteFrameAdaptDouble(cfg.get_item_template_db(itemId)!.icon);
      this[`labelReward${n}`].string = `×${amount}`;
    }
  }

  onTouchButtonCommit(): void {
    const { mgrBuildingMaterialsTask: tasks, mgrSound } = game;
    if (this.bClosing || !tasks.canCommitData()) return;
    const bDone = tasks.commitData();
    mgrSound.play(bDone ? SOUND.levelUp : SOUND.brick);
    this.keeper.say(bDone ? '齐了！这个我自己签字。' : '收到，码那边。', bDone ? 'happy' : 'smile');
    this.refresh();
    // Blocks the button for a moment, because the next list asks for other things.
    if (bDone) coverAnswers([this.buttonCommit.node]);
  }
}
