/*
 * Draws a skill with its level and reports taps with the place of the card and the skill's id. It
 * also listens for upgrades, so it redraws itself without help from its owner. The callbacks can
 * come from the context or be set later, as the strategy dialog does.
 */
import { cfg } from '@/cfg';
import type { Point } from '@/engine/geometry';
import type { Node } from '@/engine/node';
import { game } from '@/zvframework/game';
import { MsgHandler } from '@/zvframework/MsgHandler';
import { requireResourceLoaded } from '@/zvframework/view/requireResourceLoaded';
import { view } from '@/zvframework/view/view';
import type prefab from './vSelfStudyItem.prefab';

interface Context {
  fOnClick?(at: Point, skillId: number): void;
  /** Called after an upgrade, to celebrate it. */
  fOnUpgrade?(at: Point, node: Node, skillId: number): void;
}

export class vSelfStudyItem extends view<typeof prefab, Context>() {
  fOnClick = this.context.fOnClick ?? null;
  fOnUpgrade = this.context.fOnUpgrade ?? null;
  private skillId = 0;

  override onResourceLoaded(): void {
    MsgHandler.registerListeners(this, {
      SKILL_UPGRADE: ({ skillId }) => {
        // The message names one skill, while each item on screen listens, so the others ignore it.
        if (skillId !== this.skillId) return;
        // Redraws first, so the new level is already set when the owner celebrates.
        this.fillData(skillId);
        this.fOnUpgrade?.(this.nodeTouch.toWorld(), this.nodeTouch, skillId);
      },
    });
  }
  @requireResourceLoaded
  fillData(skillId: number): void {
    this.skillId = skillId;
    const row = cfg.get_skill_boss_db(skillId);
    if (!row) return;
    const level = game.mgrSandTable.getSkillLevel(skillId);
    this.spriteSkillIcon.loadSpriteFrameAdaptDouble(row.icon);
    // Level 0 turns the icon grey.
    this.spriteSkillIcon.material = level === 0 ? 'grey' : 'normal';
    this.labelSkillName.string = row.name;
    this.labelLevel.string = `Lv.${level}`;
    const bTop = game.mgrSandTable.checkIfMaxLevel(skillId);
    // Exactly one of the two marks shows: the crown at the highest level, the arrow below it.
    this.spriteMaxLevel.active = bTop;
    this.spriteLevel.active = !bTop;
  }
  onTouchButtonTouch(): void {
    this.fOnClick?.(this.nodeTouch.toWorld(), this.skillId);
  }
}
