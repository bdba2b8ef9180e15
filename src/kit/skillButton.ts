import { Component } from '@/engine/component';
import type { Label } from '@/engine/label';
import { Mask } from '@/engine/mask';
import { Node } from '@/engine/node';
import { CustomTween } from '@/zvframework/CustomTween';
import { ScleableButton } from '@/zvframework/component/ScleableButton';
import { game } from '@/zvframework/game';
import { name, type Place, picture, settle, words } from './build';
import { type Piece, piece } from './piece';
import { color } from './style';
import { type ButtonKind, roundButton } from './words';

/** A button that can be used again only after a pause. */
export class SkillButton extends Component {
  /** Seconds of the pause. */
  duration = 0;
  /** Seconds that are left of the pause. */
  cd = 0;
  fOnUse: (() => void) | null = null;
  private veil!: Node;
  private time!: Label;
  private height = 0;

  use(button: ScleableButton, veil: Node, time: Label): void {
    Object.assign(this, { veil, time, height: veil.height });
    button.registerOnTouchCallback(() => this.tap());
    this.show();
  }
  /** Begins a pause of this many seconds. They pass in `tryUpdate`, in the game's own time. */
  coolDown(seconds = this.duration): void {
    this.duration = Math.max(seconds, this.duration);
    this.cd = seconds;
    this.show();
  }
  tryUpdate(dt: number): void {
    if (this.cd <= 0) return;
    this.cd = Math.max(0, this.cd - dt);
    this.show();
    if (this.cd === 0) CustomTween.scaleElastic(this.node);
  }
  tap(): void {
    if (this.cd > 0) {
      game.mgrTip.showMsgTip('正在冷却中！');
      return;
    }
    this.coolDown();
    this.fOnUse?.();
  }
  private show(): void {
    this.veil.active = this.cd > 0;
    this.veil.height = this.duration > 0 ? (this.height * this.cd) / this.duration : 0;
    this.time.node.active = this.cd > 0;
    this.time.string = String(Math.ceil(this.cd));
  }
}

/**
 * A round button that has a pause after each use. Meanwhile a veil covers it, which sinks with `tryUpdate(dt)`, in the game's own time. Each use
 * calls `fOnUse`.
 * @piece screens
 */
export const skillButton = <const N extends string>(
  field: N,
  which: string,
  says = '',
  look: Place & { size?: 60 | 76 | 104; kind?: ButtonKind } = {},
): Piece<{ [K in N]: SkillButton }> =>
  piece(() => {
    const { size = 76, kind = 'plain' } = look;
    const node = roundButton(field, which, says, { size, kind }).build();
    const veil = new Node('progressBarCd').setContentSize(size, size);
    veil.setAnchorPoint(0.5, 0);
    veil.y = -size / 2;
    veil.addComponent(Mask);
    const cover = veil.addChild(picture(`2d/ui/kit/round${size}-plain`));
    cover.y = size / 2;
    // The icon stays visible through the veil, which is dark on a white button and pale on a coloured one.
    cover.color = kind === 'plain' ? color.shade : color.paper;
    cover.opacity = kind === 'plain' ? 100 : 150;
    node.addChild(veil);
    // The number is at the edge, where it doesn't cover the icon.
    const { node: time, label } = words('', 'bigNumber', {
      color: color.white,
      outline: { color: color.ink, width: 4 },
      size: Math.max(18, size / 4),
      x: -size * 0.32,
      y: size * 0.3,
    });
    time.name = 'time';
    node.addChild(time);
    const skill = node.addComponent(SkillButton);
    skill.use(node.getComponent(ScleableButton)!, veil, label);
    return name(settle(node, look), field, skill, look);
  });
