/*
 * Builds a skill card and reports taps on it. selectSkill makes the nodes, attaches the component
 * and hands it its parts through use; the view then calls fillBySkillId with a skill, a state and
 * a callback. Both buttons lead to that one callback, which gets the id and state of the latest
 * fill.
 */
import { cfg } from '@/cfg';
import { Component } from '@/engine/component';
import type { Label } from '@/engine/label';
import type { Node } from '@/engine/node';
import type { Sprite } from '@/engine/sprite';
import { name, type Place, settle } from '@/kit/build';
import { partsOf } from '@/kit/partsOf';
import { type Piece, piece } from '@/kit/piece';
import { color } from '@/kit/style';
import { area, bubble, group, image, mainButton, okButton, say, text } from '@/kit/words';
import type { ScleableButton } from '@/zvframework/component/ScleableButton';

/** Whether the skill is taken already, can be taken, or can be taken for a video. */
export type SkillState = 'geted' | 'canGet' | 'adGet';

const CARD = { width: 176, height: 202 } as const;

/** A card with a skill to choose: its picture, its effect, and whether it can be taken. The view that shows it handles taps. */
export class ComSelectSkill extends Component {
  icon!: Sprite;
  labelSkillName!: Label;
  labelSkillDesc!: Label;
  nodeGeted!: Node;
  nodeGet!: Node;
  nodeAdGet!: Node;
  private skillId = 0;
  private state: SkillState = 'canGet';
  /**
   * Null until the first fill, and taps do nothing until then.
   */
  private callback: ((skillId: number, state: SkillState) => void) | null = null;

  /**
   * Must run before fillBySkillId, which writes to these parts. The buttons are registered once
   * here and read the fields at the time of the tap, so a card can be filled again without
   * registering anew.
   */
  use(
    parts: Pick<ComSelectSkill, 'icon' | 'labelSkillName' | 'labelSkillDesc' | 'nodeGeted' | 'nodeGet' | 'nodeAdGet'>,
    buttons: readonly ScleableButton[],
  ): void {
    Object.assign(this, parts);
    for (const button of buttons) button.registerOnTouchCallback(() => this.callback?.(this.skillId, this.state));
  }
  fillBySkillId(skillId: number, state: SkillState, callback: (skillId: number, state: SkillState) => void): void {
    Object.assign(this, { skillId, state, callback });
    const row = cfg.get_skill_boss_db(skillId);
    // An id without a row leaves the picture and texts as they were, while the state below still
    // changes.
    if (row) {
      this.icon.loadSpriteFrameAdaptDouble(row.icon);
      this.labelSkillName.string = row.name;
      this.labelSkillDesc.string = row.desc;
    }
    // The three groups share one place on the card and start hidden, so just the one that matches
    // the state may be active.
    this.nodeGeted.active = state === 'geted';
    this.nodeGet.active = state === 'canGet';
    this.nodeAdGet.active = state === 'adGet';
  }
}

/**
 * The field name becomes the key in the type of the piece, so a layout that uses
 * selectSkill('skill1') gets a typed skill1.
 */
export const selectSkill = <const N extends string>(field: N, place: Place = {}): Piece<{ [K in N]: ComSelectSkill }> =>
  piece(() => {
    const parts = partsOf(
      area(CARD, [
        bubble('card', [], { ...CARD, x: 0, y: 0 }),
        image('icon', 56, { x: 0, y: 64 }),
        text('labelSkillName', 'name', { size: 21, lineHeight: 26, x: 0, y: 21 }),
        text('labelSkillDesc', 'note', { width: 156, textAlign: 'center', x: 0, y: -16 }),
        group('nodeGeted', say('学会了', 'title', { color: color.leafDark }), { x: 0, y: -70, hidden: true }),
        group('nodeGet', okButton('buttonGet', '就这招', { width: 130 }), { x: 0, y: -70, hidden: true }),
        group('nodeAdGet', mainButton('buttonAdGet', '也要', { width: 130, icon: 'video' }), { x: 0, y: -70, hidden: true }),
      ]),
    );
    const skill = parts.node.addComponent(ComSelectSkill);
    skill.use(parts, [parts.buttonGet, parts.buttonAdGet]);
    // The piece exposes the component under the field name, not the node, so that a view can call
    // fillBySkillId directly.
    return name(settle(parts.node, place), field, skill, place);
  });
