import { Component } from '@/engine/component';
import { Node } from '@/engine/node';
import { name, type Place, picture, settle } from '@/kit/build';
import { type Piece, piece } from '@/kit/piece';
import { addPlayer } from '@/world/role/addPlayer';
import { game } from '@/zvframework/game';
import type { Spine } from '@/zvframework/Spine';

const GLASS = { width: 176, height: 168 } as const;
const HEAD = 0.9;
/** Height from the feet to the tip of the nose. */
const NOSE = 186;
/** Faces of the reflection. Each style and colour gets its own. */
const faces = ['happy', 'wow', 'shy', 'cry', 'smile', 'tired'] as const;

/** The player in a mirror, already with the new hair. */
export class Reflection extends Component {
  private figure: Spine | null = null;

  /** Shows a style in a colour; 0 stands for the player's own. */
  show(styleId: number, dyeId = 0): void {
    this.figure ??= addPlayer(this.node, HEAD);
    const { figure } = this;
    figure.setPosition(0, -NOSE * HEAD);
    figure.play('idle');
    // Takes off the hat, which would cover the new hair.
    game.mgrGame.changeRoleHeadwear(figure.skeleton, 0);
    game.mgrHaircut.changeRoleHair(figure.skeleton, false, 'normal', styleId, dyeId);
    figure.trySetAttachment('face', faces[(styleId + dyeId) % faces.length]!);
  }
}

export const mirror = <const N extends string>(field: N, scale = 1, place: Place = {}): Piece<{ [K in N]: Reflection }> =>
  piece(() => {
    const node = new Node().setContentSize((GLASS.width + 42) * scale, (GLASS.height + 42) * scale);
    const inner = node.addChild(new Node());
    inner.scale = scale;
    const glass = inner.addChild(new Node()).setContentSize(GLASS.width, GLASS.height);
    glass.clip = glass.localBounds;
    glass.addChild(picture('2d/ui/_common/singleColor', GLASS), -2).color = 0xd5f0fa;
    inner.addChild(picture('game/hair/mirror'));
    return name(settle(node, place), field, glass.addComponent(Reflection));
  });
