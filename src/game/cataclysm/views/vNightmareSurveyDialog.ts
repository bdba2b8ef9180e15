import { cfg } from '@/cfg';
import { COP_DB_ID } from '@/cfgIds';
import { show } from '@/kit/build';
import { lookLike } from '@/kit/words';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import type prefab from './vNightmareSurveyDialog.prefab';

const STAGES = 5;
const ROW = 4;
const [PRESENT, LATER] = [0xc85510, 0x8b8683];
const [SHORT, ENOUGH] = [0xf87d57, 0x35dc60];
const slots = [1, 2, 3, 4, 5, 6, 7, 8] as const;

/** The doctor's survey: the player hands in materials, he comments on each, and the reward can be taken. */
export class vNightmareSurveyDialog extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrCataclysm, mgrSdk } = game;
    if (mgrSdk.getCopNumberValueByKey(COP_DB_ID.kb_driving_douyin_switch) === 1) mgrCataclysm._debugAddNightmareMaterial();
    for (const [slot, n] of slots.entries()) {
      this[`buttonSubmit${n}`].registerOnTouchCallback(() => this.submit(slot));
      this[`buttonReceive${n}`].registerOnTouchCallback(() => this.receive(slot));
    }
    this.fillStage();
  }
  private get stage(): number {
    return game.mgrCataclysm.getCurNightmareStage();
  }

  private fillStage(): void {
    const { stage } = this;
    const { mgrCataclysm } = game;
    const row = cfg.get_nightmare_stage_db(stage);
    if (!row) {
      this.closeDialog();
      return;
    }
    for (const n of [1, 2, 3, 4, 5] as const) {
      this[`active${n}`].active = stage >= n;
      this[`labelStage${n}`].node.color = stage >= n ? PRESENT : LATER;
    }
    this.progressBarStage.progress = stage / STAGES;
    this.labelMaterialProgress.string = String(mgrCataclysm.getStageRewardedNum(stage));
    const bDone = mgrCataclysm.isReceivedAllReward(stage);
    this.nodeStageMaterial.active = !bDone;
    this.nodeStageTask.active = bDone;
    const bTwoRows = row.materialIds.length > ROW;
    this.nodeStageMaterial.setContentSize(this.nodeStageMaterial.width, bTwoRows ? 310 : 150);
    for (const n of slots.slice(0, ROW)) this[`nodeMaterial${n}`].y = bTwoRows ? 80 : 0;
    this.labelStageTask.string = row.task;
    if (!bDone) for (const slot of slots.keys()) this.fillSlot(slot, row.materialIds[slot]);
  }
  private fillSlot(slot: number, taskId = 0): void {
    const n = slots[slot]!;
    const task = cfg.get_nightmare_task_material_db(taskId);
    this[`nodeMaterial${n}`].active = task !== undefined;
    if (!task) return;
    const { getRewardState, reward_state } = game.mgrCataclysm;
    const state = getRewardState(this.stage, slot);
    this[`canNotReward${n}`].active = state === reward_state.none;
    this[`canReward${n}`].active = state === reward_state.submitted;
    this[`rewarded${n}`].active = state === reward_state.received;
    if (state !== reward_state.none) return;
    const [itemId, amount] = task.material;
    const item = cfg.get_item_template_db(itemId)!;
    const [held, needed] = [game.mgrItems.getItemAmount(itemId), game.mgrCataclysm2.calcDiscountValue(amount)];
    show(this[`icon${n}`], item.icon);
    this[`name${n}`].string = item.name;
    this[`leftNum${n}`].string = String(held);
    this[`leftNum${n}`].node.color = held < needed ? SHORT : ENOUGH;
    lookLike(this[`buttonSubmit${n}`], held < needed ? 'off' : 'ok');
    this[`rightNum${n}`].string = `/${needed}`;
  }

  private submit(slot: number): void {
    const { stage } = this;
    if (!game.mgrCataclysm.submitMaterial(stage, slot)) return;
    const taskId = cfg.get_nightmare_stage_db(stage)!.materialIds[slot]!;
    game.mgrTip.showMsgTip('提交成功！');
    this.keeper.say(cfg.get_nightmare_task_material_db(taskId)?.npcWord || '没有找到对话!');
    this.fillStage();
  }
  private receive(slot: number): void {
    if (game.mgrCataclysm.receiveReward(this.stage, slot)) this.fillStage();
  }
}
