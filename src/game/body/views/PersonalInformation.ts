/*
 * Fills the player's page once, when its resources are loaded, from the managers for attributes,
 * opening and tasks. After that only the two detail boxes change: both buttons go through
 * `showDetails`, which keeps at most one of them open.
 */
import { Sprite } from '@/engine/sprite';
import { show } from '@/kit/build';
import { game } from '@/zvframework/game';
import { dialog } from '@/zvframework/view/view';
import { PLAYER_ATTRI } from '../mgrPlayerAttribute';
import type prefab from './vPersonallnformationDialog.prefab';

/** Badges that are stamped from the start; the others are grey. */
const STAMPED = 2;

/** The player's page: body values, life so far, debts, power and skill. The pages of both lives extend it. */
export abstract class PersonalInformation extends dialog<typeof prefab>() {
  override onResourceLoaded(): void {
    const { mgrPlayerAttribute: attributes, mgrGameRole } = game;
    show(this.spriteHead, `portrait/${mgrGameRole.figure}/face`);
    this.nodeStates.addChild(game.mgrDirector.createView('vBodyStates'));
    // Relies on a sprite in the first child of each badge after the first two.
    for (const badge of this.nodeBadge.children.slice(STAMPED)) game.mgrShader.setGray(badge.children[0]!.getComponent(Sprite)!);
    this.labelPhysicalPower.string = String(attributes.getAttri(PLAYER_ATTRI.power));
    this.labelSkill.string = String(attributes.getAttri(PLAYER_ATTRI.skill));
    this.labelPowerDesc.string = attributes.getAttriData(PLAYER_ATTRI.power)?.desc ?? '';
    this.labelSkillDesc.string = attributes.getAttriData(PLAYER_ATTRI.skill)?.desc ?? '';
    this.labelPowerNumber.string = attributes.getEffectDesc(PLAYER_ATTRI.power);
    this.labelSkillNumber.string = attributes.getEffectDesc(PLAYER_ATTRI.skill);
    // The second part of the story so far is left out here.
    const [who, , living] = game.mgrOpening.tellSoFar();
    // Empty parts are dropped, so that a player without debts to tell gets no blank line.
    this.labelLife.string = [who, living, game.mgrTask.tellDebts()].filter(Boolean).join('\n');
    this.showDetails(false, false);
  }

  /**
   * Sets both boxes at once, so opening one closes the other.
   */
  private showDetails(power: boolean, skill: boolean): void {
    this.nodePowerDetail.active = power;
    this.nodeSkillDetail.active = skill;
  }
  /**
   * A second tap closes the box again, since the new state is the opposite of the current one.
   */
  onTouchButtonPhysicalPower(): void {
    this.showDetails(!this.nodePowerDetail.active, false);
  }
  onTouchButtonSkill(): void {
    this.showDetails(false, !this.nodeSkillDetail.active);
  }
}
