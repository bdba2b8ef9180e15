import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { picture } from '@/kit/build';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';
import { dialog } from '@/zvframework/view/view';
import { boundsOf } from '../props';
import { HAPPY_FIGHT_BAG_GRID_STATE as STATE } from '../rows';
import { fillRobotHead, shareOf } from './robotHead';
import type { vHappyFightPropItem } from './vHappyFightPropItem';
import type prefab from './vHappyFightRobotInfoDialog.prefab';

const [CELL, PITCH] = [40, 45];

/** The player's robot with its values, its skill and its props. */
export class vHappyFightRobotInfoDialog extends dialog<typeof prefab>() {
  private spine: Spine | null = null;
  private readonly cells: { x: number; y: number; node: Node }[] = [];
  private readonly props = new Map<number, vHappyFightPropItem>();
  private readonly idle: vHappyFightPropItem[] = [];

  override onResourceLoaded(): void {
    this.spine = fillRobotHead(this);
    const { mgrHappyFight } = game;
    const robotId = mgrHappyFight.getRobotId();
    const skill = cfg.get_happy_fight_robot_skill_db(cfg.get_robot_db(robotId)?.initSkill ?? 0);
    if (skill) this.spriteSkillIcon.loadSpriteFrameAndKeepSize(skill.icon);
    this.labelSkillName.string = skill?.name ?? '';
    this.labelSkillDesc.string = skill?.desc ?? '';
    const now = mgrHappyFight.getRobotLevelConfig(robotId, mgrHappyFight.getRobotLevel());
    const top = mgrHappyFight.getRobotMaxLevelConfig(robotId);
    for (const [label, bar, key] of [
      [this.labelHp, this.progressBarHp, 'hp'],
      [this.labelPower, this.progressBarPower, 'power'],
      [this.labelDodge, this.progressBarDodge, 'dodge'],
      [this.labelSpeed, this.progressBarSpeed, 'speed'],
    ] as const) {
      label.string = `${now?.[key] ?? ''}`;
      bar.progress = shareOf(now?.[key] ?? 0, top?.[key] ?? 1);
    }
    const { bagGridLenX, bagGridLenY } = mgrHappyFight.baseConfig;
    for (let y = 1; y <= bagGridLenY; y++)
      for (let x = 1; x <= bagGridLenX; x++) {
        const node = this.nodeCells.addChild(picture('game/robothall/ground', { width: CELL, height: CELL }));
        node.position = this.middleOf(x, y);
        this.cells.push({ x, y, node });
      }
    this.drawBag();
  }
  private middleOf(x: number, y: number): Point {
    const { width, height } = this.nodeBagRoot;
    return { x: PITCH * (x - 1) + CELL / 2 - width / 2, y: PITCH * (y - 1) + CELL / 2 - height / 2 };
  }
  private drawBag(): void {
    const { mgrHappyFight } = game;
    for (const { x, y, node } of this.cells) {
      node.active = mgrHappyFight.getBagGridInfo(x, y)?.propId === 0;
      node.color = mgrHappyFight.getBagGridState(x, y) === STATE.unlock ? 0xffffff : 0x8fc0d8;
    }
    for (const [propId, view] of this.props) {
      if (mgrHappyFight.getPropPutBagInfo(propId)) continue;
      view.active = false;
      this.idle.push(view);
      this.props.delete(propId);
    }
    for (const [id, { gridX, gridY }] of Object.entries(mgrHappyFight.getAllPropPutBagInfo())) {
      const propId = Number(id);
      const { gridMinX, gridMaxX, gridMinY, gridMaxY } = boundsOf(cfg.get_happy_fight_prop_db(propId)!);
      const view =
        this.props.get(propId) ??
        this.idle.pop() ??
        (game.mgrDirector.createView('vHappyFightPropItem', { gridW: CELL, gridSpacing: PITCH - CELL, bgIdx: 1 }) as vHappyFightPropItem);
      if (!view.parent) this.nodeBagRoot.addChild(view, 1000);
      view.active = true;
      view.fillData(propId);
      view.position = this.middleOf(gridX + (gridMaxX - gridMinX) / 2, gridY + (gridMaxY - gridMinY) / 2);
      this.props.set(propId, view);
    }
  }
  onTouchButtonProp(): void {
    game.mgrDirector.openDialog('vHappyFightBagDialog', { fOnDialogClose: () => this.isValid && this.drawBag() });
  }
  onTouchButtonTrain(): void {
    if (this.bClosing) return;
    const bRested = game.mgrHappyFight.getRestTrainCount() > 0;
    game.mgrHappyFight.tryEnterTrain();
    // Closes, because it wouldn't show what the robot has learned in training.
    if (bRested) this.closeDialog();
  }
  protected override onDestroy(): void {
    if (this.spine) game.mgrPool.put(this.spine);
    super.onDestroy();
  }
}
